#pragma once
#include "engine/core/delegate.h"
#include "engine/core/session.h"
#include "sdk/bridge/payload.h"

#include <map>
#include <set>
#include <string>
#include <string_view>

namespace sdk {

/// Passes the platform's reports, which are identified by name, to the services that handle them:
///
///     PlatformAnswers::Listen("afterVideo", Bind<&AdsManager::AfterVideo>(this));
///     PlatformAnswers::Send("afterVideo", R"({"videoFlag":0,"result":0})");
///
/// A name can have one handler with data and one without.
class PlatformAnswers : public Single<PlatformAnswers> {
public:
    static void Listen(std::string_view name, Delegate<void(const Payload&)> handler);
    static void Listen(std::string_view name, Delegate<void()> handler);

    static void Send(std::string_view name, std::string data);
    static void Send(std::string_view name);

    /// Logs why an answer is invalid or unexpected, once for each name.
    static void Reject(std::string_view name, std::string_view reason);

private:
    std::map<std::string, Delegate<void(const Payload&)>, std::less<>> withData;
    std::map<std::string, Delegate<void()>, std::less<>> plain;
    std::set<std::string> rejected;
};

}  // namespace sdk
