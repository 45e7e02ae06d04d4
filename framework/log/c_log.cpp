#include "framework/log/c_log.h"

#include "engine/core/clock.h"
#include "engine/core/console.h"
#include "engine/core/main_thread.h"
#include "engine/core/session.h"
#include "engine/core/task.h"

namespace framework {

namespace {
/// Returns the local time, and on the main thread also the frame number.
std::string Stamp() {
    const int64_t now = Clock::WallTime();
    const std::tm local = Clock::ToLocal(now);
    const std::string frame = IsMainThread() ? std::to_string(Frame::Current().number) : "";
    return fmt::format("[{:02}:{:02}:{:02}:{:03}-{}]", local.tm_hour, local.tm_min, local.tm_sec, now % 1000, frame);
}

/// Switches the log on again at the end of the application, or of a test.
struct LogSwitch : Single<LogSwitch> {
    ~LogSwitch() { CLog::IsShowLog = true; }
};
}  // namespace

void CLog::SetIsShowLog(bool on) {
    LogSwitch::Instance();
    WritePlain(on ? "开启日志" : "关闭日志");
    IsShowLog = on;
}

void CLog::WriteTagged(LogTAG tag, std::string_view colour, const std::string& message) {
    WritePlain(colour.empty() ? fmt::format("{}<color=#F1EB0C>[{}:] </color>{}", Stamp(), ToName(tag), message)
                              : fmt::format("{}<color=#{}>[{}:]{}</color>", Stamp(), colour, ToName(tag), message));
}

void CLog::WritePlain(std::string line) { Console::Write(Severity::Info, std::move(line)); }
void CLog::WriteWarning(const std::string& message) { Console::Write(Severity::Warning, Stamp() + message); }
void CLog::WriteError(const std::string& message) { Console::Write(Severity::Error, Stamp() + message); }

}  // namespace framework
