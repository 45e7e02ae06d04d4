#include "sdk/host/crash_report.h"

#include <execinfo.h>
#include <fcntl.h>
#include <unistd.h>

#include <csignal>
#include <cstring>

namespace sdk {

namespace {
char file[4096];  ///< a fixed size, because nothing can be allocated in a crash

void OnCrash(int signal) {
    if (const int handle = open(file, O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600); handle >= 0) {
        void* calls[64];
        const char* name = signal == SIGSEGV ? "SIGSEGV\n" : signal == SIGABRT ? "SIGABRT\n" : "crash\n";
        if (write(handle, name, std::strlen(name)) > 0) backtrace_symbols_fd(calls, backtrace(calls, 64), handle);
        close(handle);
    }
    std::raise(signal);  // ends the program by the default handler, which SA_RESETHAND has restored
}
}  // namespace

void WriteCrashesTo(const std::string& path) {
    if (path.size() >= sizeof file) return;
    std::strcpy(file, path.c_str());
    void* call;
    backtrace(&call, 1);  // loads the library that backtrace() needs, because a crash is too late for that
    for (const int signal : {SIGSEGV, SIGABRT, SIGFPE, SIGBUS, SIGILL}) {
        struct sigaction known{};
        sigaction(signal, nullptr, &known);
        if (known.sa_handler != SIG_DFL) continue;  // a sanitizer or debugger reports more
        struct sigaction ours{};
        ours.sa_handler = OnCrash;
        ours.sa_flags = SA_RESETHAND;
        sigaction(signal, &ours, nullptr);
    }
}

}  // namespace sdk
