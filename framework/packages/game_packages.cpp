/*
 * Reads the table of games into a map by name, and answers from it whether a game's content is on
 * the device. Load() must run first, since until then every state is Missing and no download
 * starts. DownGameAsset() marks a game as downloading, and GetGameAssetState() clears that mark
 * once the platform reports a folder for it.
 */
#include "framework/packages/game_packages.h"

#include "engine/content/content.h"
#include "engine/core/json.h"
#include "framework/log/c_log.h"
#include "framework/platform/platform_services.h"
#include "framework/settings/global_data.h"

#include <algorithm>

namespace framework {

void GamePackages::Load() {
    // Set before reading, so a failed attempt isn't repeated by a later call.
    if (std::exchange(isLoaded, true)) return;
    const std::optional<std::string> text = Content::Instance().Read("GADConfig");
    std::string reason = "it is missing";
    const std::optional<Json> json = text ? ParseJson(*text, &reason) : std::nullopt;
    std::vector<GameInfo> rows;
    isKnown = json && FromJson(*json, rows);
    if (!isKnown) return CLog::Warning("can't read GADConfig, the table of games: " + reason);

    const bool isSplit = std::ranges::any_of(rows, [](const GameInfo& row) { return row.GPAssetPackType != 0; });
    if (isSplit && !GlobalData::IsReleaseVersion())
        PlatformServices::Current().ShowToast("警告：，请确认是否开启谷歌资源分包");

    for (GameInfo& row : rows) {
        // Copied because the row is moved into the map, while the warning still needs the name. Of
        // two rows with the same name, the first one stays.
        const std::string name = row.GameName;
        if (!games.emplace(name, std::move(row)).second) CLog::Warning("多玩法信息表中有重复的GameName=[" + name + "]");
    }
    // The text exists here, as isKnown can't be true without it.
    CLog::GFDefaultLog("加载多玩法信息配置表成功" + *text);
}

// A game that isn't in the table gives 0, like one delivered with the application.
// GetGameAssetState() therefore calls it Ready.
int GamePackages::GetGPAssetPackType(std::string_view game) const {
    const auto found = games.find(game);
    return found == games.end() ? 0 : found->second.GPAssetPackType;
}

GamePackages::State GamePackages::GetGameAssetState(std::string_view game) {
    if (!isKnown) {
        CLog::Warning("GameInfo集合未null");
        return State::Missing;
    }
    if (GetGPAssetPackType(game) == 0) return State::Ready;
    const auto started = downloading.find(game);
    if (PlatformServices::Current().AssetPackPath(game).empty())
        return started == downloading.end() ? State::Missing : State::Downloading;
    if (started != downloading.end()) downloading.erase(started);
    return State::Ready;
}

void GamePackages::DownGameAsset(std::string_view game) {
    const std::string name = "[" + std::string(game) + "]";
    if (GetGPAssetPackType(game) == 0) return CLog::GFDefaultLog(name + "不进行资源分包,不触发下载");
    if (!PlatformServices::Current().AssetPackPath(game).empty())
        return CLog::GFDefaultLog("本地拥有" + name + "资源包,不进行重复下载");
    // A repeated call for a game already marked still passes the request on; only the log differs.
    const bool isFirst = downloading.emplace(game).second;
    CLog::GFDefaultLog(isFirst ? "开始下载" + name + "资源" : name + " 重新下载");
    PlatformServices::Current().DownloadAssetPack(game);
}

}  // namespace framework
