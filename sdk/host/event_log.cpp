#include "sdk/host/event_log.h"

#include "engine/core/clock.h"
#include "engine/platform/files.h"

#include <fmt/chrono.h>

#include <filesystem>

namespace sdk {

namespace {
constexpr size_t fullSize = 1 << 20;
}

EventLog::EventLog() : path(Files::DataFolder() + "/events.log") {
    std::error_code error;
    const auto known = std::filesystem::file_size(path, error);
    if (!error) size = known;
}

void EventLog::Write(std::string_view event, std::string_view content) {
    if (size > fullSize) {
        std::error_code error;
        std::filesystem::rename(path, path + ".old", error);
        size = 0;
    }
    const std::string line =
        fmt::format("{:%Y-%m-%d %H:%M:%S}  {} {}\n", Clock::ToLocal(Clock::WallTime()), event, content);
    size += line.size();
    Files::Append(path, line);
}

}  // namespace sdk
