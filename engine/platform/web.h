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
    std::string body;     ///< sent by POST, unless it is empty
    bool posts = false;   ///< sends a POST request even if the body is empty
    std::vector<std::pair<std::string, std::string>> headers;
    double timeout = 30;  ///< seconds for the whole request
    size_t largest = 64 << 20;
    /// Whether to follow redirections. They pass the headers on to another address, so set this to false if the headers
    /// contain a secret.
    bool followsRedirections = true;
    /// If set, receives the answer piece by piece on the main thread, in place of WebAnswer::body. Return false to
    /// cancel the request.
    std::function<bool(std::string_view piece)> receive;
};

struct WebAnswer {
    int status = 0;  ///< 0 if there was no answer
    std::string body;
    std::string error;  ///< empty on success
    bool IsGood() const { return error.empty(); }
};

/// Sends a request and waits for the answer. Cancelling the task cancels the request.
Task<WebAnswer> Fetch(WebRequest request);

}  // namespace engine
