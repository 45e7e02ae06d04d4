#include "engine/platform/folder_lock.h"

#include "engine/core/strings.h"
#include "engine/platform/event_sleep.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
#include <csignal>
#include <utility>

namespace engine {

namespace {
volatile std::sig_atomic_t isWanted = 0;

void NoteCaller(int) {
    isWanted = 1;
    EventSleep::End();
}

/// Signals the process that has the lock. Its id is in the locked file.
void TellOwner(int file) {
    char text[32];
    const ssize_t length = read(file, text, sizeof text);
    const auto owner = length > 0 ? ParseNumber<int>(std::string_view(text, size_t(length))) : std::nullopt;
    if (owner && *owner > 1) kill(*owner, SIGUSR1);
}
}  // namespace

FolderLock::~FolderLock() {
    if (file < 0) return;
    close(file);
    std::signal(SIGUSR1, SIG_DFL);
}

bool FolderLock::Take(const std::string& folder) {
    const int opened = open((folder + "/running").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
    if (opened < 0) return true;  // in a folder that can't be written to, nothing can be overwritten
    if (flock(opened, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK) {
        TellOwner(opened);
        close(opened);
        return false;
    }
    std::signal(SIGUSR1, NoteCaller);
    const std::string number = std::to_string(getpid());
    if (ftruncate(opened, 0) == 0) (void)!write(opened, number.data(), number.size());
    file = opened;
    return true;
}

bool FolderLock::WasWanted() { return std::exchange(isWanted, 0); }

}  // namespace engine
