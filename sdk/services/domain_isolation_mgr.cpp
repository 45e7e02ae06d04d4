/*
 * Reads the table of server addresses once, on construction, and answers look-ups from memory. If
 * the file is missing or unreadable, the table stays empty, so every look-up logs an error and
 * returns an empty string.
 */
#include "sdk/services/domain_isolation_mgr.h"

#include "engine/content/content.h"
#include "engine/core/json.h"
#include "framework/log/c_log.h"

namespace sdk {

DomainIsolationMgr::DomainIsolationMgr() {
    std::string reason = "the file is missing";
    const std::optional<std::string> text = Content::Instance().Read("Domain");
    if (std::optional<GameDonmainInfo> read = text ? ReadRecord<GameDonmainInfo>(*text, &reason) : std::nullopt)
        info = std::move(*read);
    else
        CLog::Error("域名文件加载异常:" + reason);
}

std::string DomainIsolationMgr::GetGameDonmain(std::string_view game, std::string_view purpose) const {
    if (purpose.empty()) purpose = "default";
    // Both the game and the purpose must match, and the first match wins. A purpose that isn't
    // listed doesn't fall back to "default"; only an empty one does.
    for (const GameDonmainInfo::Game& each : info.game)
        for (const GameDonmainInfo::Domain& domain : each.domains)
            if (each.game_key == game && domain.biz == purpose) return domain.domain;
    CLog::Error(fmt::format("未找到[{}]游戏对应[{}]业务的游戏域名", game, purpose));
    return "";
}

std::string DomainIsolationMgr::GetSDKDomain(std::string_view purpose) const {
    // Unlike in GetGameDonmain(), an empty purpose isn't replaced here but looked up as it is.
    if (const auto found = info.sdk.find(std::string(purpose)); found != info.sdk.end()) return found->second.domain;
    CLog::Error(fmt::format("未找到[{}]公共SDK对应域名", purpose));
    return "";
}

}  // namespace sdk
