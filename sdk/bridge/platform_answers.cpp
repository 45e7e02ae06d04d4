#include "sdk/bridge/platform_answers.h"

#include "framework/log/c_log.h"

namespace sdk {

void PlatformAnswers::Listen(std::string_view name, Delegate<void(const Payload&)> handler) {
    Instance().withData.insert_or_assign(std::string(name), std::move(handler));
}

void PlatformAnswers::Listen(std::string_view name, Delegate<void()> handler) {
    Instance().plain.insert_or_assign(std::string(name), std::move(handler));
}

void PlatformAnswers::Send(std::string_view name, std::string data) {
    CLog::Log(LogTAG::SDK, fmt::format("{}: {} bytes", name, data.size()));
    const auto found = Instance().withData.find(name);
    if (found == Instance().withData.end() || !found->second) return Reject(name, "no handler is registered for it");
    const Delegate<void(const Payload&)> handler = found->second;
    handler(Payload(std::move(data)));
}

void PlatformAnswers::Send(std::string_view name) {
    CLog::Log(LogTAG::SDK, name);
    const auto found = Instance().plain.find(name);
    if (found == Instance().plain.end() || !found->second) return Reject(name, "no handler is registered for it");
    const Delegate<void()> handler = found->second;
    handler();
}

void PlatformAnswers::Reject(std::string_view name, std::string_view reason) {
    if (Instance().rejected.insert(std::string(name)).second)
        CLog::Warning(fmt::format("the platform's answer '{}' is ignored: {}", name, reason));
}

}  // namespace sdk
