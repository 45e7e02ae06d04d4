#pragma once
#include "engine/core/task.h"

#include <functional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

struct WebRequest {
    std::string address;  ///< http, https, file:, or a plain path
    std::string body;     ///< posts it unless it is empty
    bool posts = false;   ///< an empty one too
    std::vector<std::pair<std::string, std::string>> headers;
    double timeout = 30;  ///< seconds
    size_t largest = 64 << 20;
    /// Redirections hand the headers on to another place: no for those that hold a secret.
    bool followsRedirections = true;
    /// Given, the answer is handed over piece by piece on the main thread in place of being collected. False ends it.
    std::function<bool(std::string_view piece)> receive;
};

struct WebAnswer {
    int status = 0;  ///< 0 when nobody answered
    std::string body;
    std::string error;  ///< empty when all went well
    bool IsGood() const { return error.empty(); }
};

/// Asks and waits beside the running game; dropped with its task.
Task<WebAnswer> Fetch(WebRequest request);

}  // namespace engine
