#pragma once
#include "sdk/sdk.h"

#include <string>
#include <string_view>

namespace sdk {

/// Every event that the games report, one a line in a readable file: when, which, and what it tells. A full file makes
/// room for a new one and is kept until that is full too.
class EventLog {
public:
    EventLog();
    void Write(std::string_view event, std::string_view content);

private:
    std::string path;
    size_t size = 0;
};

}  // namespace sdk
