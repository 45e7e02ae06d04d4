#pragma once
#include "sdk/sdk.h"

#include <string>
#include <string_view>

namespace sdk {

/// Writes every event that the games report to a readable file: one line each, with time, name and content. A full file
/// is renamed and kept until the next one is full.
class EventLog {
public:
    EventLog();
    void Write(std::string_view event, std::string_view content);

private:
    std::string path;
    size_t size = 0;
};

}  // namespace sdk
