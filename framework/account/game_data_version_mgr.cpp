#include "framework/account/game_data_version_mgr.h"

#include "engine/core/json.h"
#include "framework/account/http_manager.h"
#include "framework/data/data_manager_pool.h"
#include "framework/files/game_path.h"
#include "framework/files/local_file_store.h"
#include "framework/log/c_log.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/platform/platform_services.h"
#include "framework/settings/global_data.h"

#include <algorithm>

namespace framework {

/// A row of the version file.
struct GameDataVersion {
    std::string dataKey;
    int versionNumber = -1;
};
DESCRIBE(GameDataVersion, dataKey, versionNumber)

namespace {
/// "A*B*", as the analytics want it.
std::string ToReport(const std::vector<std::string>& keys) {
    std::string text;
    for (const std::string& key : keys) text += key + "*";
    return text;
}

int VersionOf(const std::map<std::string, int>& versions, const std::string& key) {
    const auto found = versions.find(key);
    return found == versions.end() ? -1 : found->second;
}

/// A save is JSON, or the framework's own form of it, of which only the ends are sure.
bool IsWhole(std::string_view text) {
    text = Trim(text);
    return (text.starts_with('{') && text.ends_with('}')) || (text.starts_with('[') && text.ends_with(']')) ||
           ParseJson(text);
}

/// Null when there is none.
Json MemberOf(const Json& data, const std::string& list, const std::string& key) {
    const auto all = data.find(list);
    if (all == data.end()) return {};
    const auto found = all->find(key);
    return found == all->end() ? Json() : *found;
}
}  // namespace

GameDataVersionMgr::GameDataVersionMgr() {
    DataManagerPool::Instance().cloud = this;
    MsgDispatcher::AddLastingListener(GlobalEventType::ExitGame, Bind<&GameDataVersionMgr::OnExitGame>(this));
}

void GameDataVersionMgr::Report(std::string_view event, LoginReport report) {
    report.login_uid = GlobalData::LoginUserID();
    PlatformServices::Current().ReportLogin(event, report);
}

// ---- a login

void GameDataVersionMgr::UserLogin(int64_t uid, bool isFocusUpdate, bool isNewPlayer) {
    if (uid <= 0) return CLog::Error("a login without a user id");
    DataManagerPool& pool = DataManagerPool::Instance();
    GamePath& paths = GamePath::Instance();
    const std::string user = std::to_string(uid), last = GlobalData::LoginUserID();
    const bool isBinding = isNewPlayer && !GlobalData::IsSynLocalData.Get();

    if (user != last) pool.SaveData(true);  // belongs to the player before
    CloseSynData();
    if (isBinding && !last.empty()) {
        paths.MineGameDataPath = paths.MineGameDataBasePath;
        pool.ReadAnew();
    }
    if (user != last && !isBinding) playerBefore = last;
    GlobalData::SetLoginUserID(user);
    paths.ReshMineGameDataPath();
    paths.CreateUserFolder(user);
    LoadVersions();
    if (isBinding)
        pool.SaveData(true);  // from now on it lies in the player's folder
    else if (user != last || isFocusUpdate)
        pool.ReadAnew();

    Report("login_startsyndata", {.login_isnewplayer = isNewPlayer, .login_isfocusupdate = isFocusUpdate});
    if (user != last) Report("login_SynDatachangeuser", {.login_lastuid = last});
    if (isFocusUpdate) Report("login_focusupdate");
    if (isBinding) Report("login_focusupload");
    isClosed = false;
    isSyncing = true;
    tasks.Run(&GameDataVersionMgr::Synchronise, this, isFocusUpdate, isBinding);
}

void GameDataVersionMgr::ForgetPlayer() { HttpManager::Instance().ForgetLogin(); }

/// The service knows the player, but not all of his progress has come, and this device had none of it: whoever played
/// here before goes on, and the next login tries again.
void GameDataVersionMgr::ReturnToPlayerBefore() {
    const auto before = std::exchange(playerBefore, std::nullopt);
    const bool isLacking =
        std::ranges::any_of(undecided, [this](const std::string& key) { return VersionOf(local, key) < 0; });
    if (!before || !isLacking) return;
    CLog::Warning("GameData: the progress of this login did not come; the one before goes on");
    GlobalData::SetLoginUserID(*before);
    GamePath::Instance().ReshMineGameDataPath();
    DataManagerPool::Instance().ReadAnew();
    isClosed = true;
    uploads.clear();
}

void GameDataVersionMgr::CloseSynData() {
    if (isSyncing) ReturnToPlayerBefore();
    isClosed = true;
    isSyncing = isUploading = false;
    uploads.clear();
    server.clear();
    undecided.clear();
    tasks.Cancel();
}

Task<> GameDataVersionMgr::Synchronise(bool isFocusUpdate, bool isBinding) {
    const bool isComplete = co_await MoveData(isFocusUpdate, isBinding);
    isSyncing = false;
    SaveVersions();
    if (isComplete)
        playerBefore.reset();
    else
        ReturnToPlayerBefore();
    if (isComplete && isBinding) GlobalData::IsSynLocalData.Set(1);
    if (isComplete) Report("login_syndata_actionsuccess");
    CLog::Log(LogTAG::Login, isComplete ? "同步数据完成" : "not synchronised, the data of this device stay");
    std::erase_if(uploads, [this](const auto& each) { return undecided.contains(each.first); });
    if (!uploads.empty()) StartUploading();
    MsgDispatcher::SendMessage(GlobalEventType::LoginSynDataOver, isComplete);
}

/// Each key moves one way only. False when one of them could not.
Task<bool> GameDataVersionMgr::MoveData(bool isFocusUpdate, bool isBinding) {
    const Versions before = local;  // what is saved while the service thinks doesn't count
    RequestList request;
    for (const auto& [key, version] : before) {
        undecided.insert(key);
        request.keys.push_back(HttpManager::ToServiceKey(key));
    }
    const auto reply = co_await HttpManager::Instance().Ask(HttpProtocolType::Version, request);
    if (!reply.IsGood()) co_return false;
    const std::optional<Versions> answered = ReadVersions(reply.data);
    if (!answered) co_return false;
    server = *answered;

    Keys down, up;
    for (const auto& [key, version] : before) {
        const auto there = server.find(key);
        if (isBinding || there == server.end() || (there->second < version && !isFocusUpdate))
            up.push_back(key);
        else if (there->second > version || isFocusUpdate)
            down.push_back(key);
    }
    undecided = {down.begin(), down.end()};
    bool isComplete = true;
    if (!down.empty()) isComplete = co_await Download(down);
    if (!up.empty() && !co_await Upload(up)) isComplete = false;
    co_return isComplete;
}

// ---- from the service

Task<bool> GameDataVersionMgr::Download(Keys keys) {
    if (isSyncing) Report("login_synData_needUpdateData", {.login_keys = ToReport(keys)});
    RequestList request;
    for (const std::string& key : keys) request.keys.push_back(HttpManager::ToServiceKey(key));
    const auto reply = co_await HttpManager::Instance().Ask(HttpProtocolType::GetPlayerData, request);
    if (!reply.IsGood()) co_return false;
    bool isComplete = true;
    for (const std::string& key : keys) isComplete = Take(key, reply.data) && isComplete;
    co_return isComplete;
}

/// False, and nothing has changed, when the answer has no sound text for the key, or an older one than was announced.
/// After a login the service may be wanted in place of a newer state of this device; later it never is.
bool GameDataVersionMgr::Take(const std::string& dataKey, const Json& data) {
    const std::string key = HttpManager::ToServiceKey(dataKey);
    std::string text;
    if (!FromJson(MemberOf(data, "data", key), text) || !IsWhole(text)) {
        CLog::Warning("GameData:[" + dataKey + "] did not come whole");
        return false;
    }
    int version = -1;
    FromJson(MemberOf(data, "version", key), version);
    const int newest = std::max(VersionOf(server, dataKey), isSyncing ? -1 : VersionOf(local, dataKey));
    if (version < 0 ? !isSyncing : version < newest) {
        CLog::Warning(fmt::format("GameData:[{}] came in version {}, but {} exists", dataKey, version, newest));
        return false;
    }
    if (version < 0) CLog::Warning("GameData:[" + dataKey + "]数据的服务器版本未找到");
    try {
        DataManagerPool::Instance().OnServerData(dataKey, text);
    } catch (const std::exception& error) {
        CLog::Warning("GameData:[" + dataKey + "] came in a form that can't be read: " + error.what());
        return false;
    }
    uploads.erase(dataKey);
    undecided.erase(dataKey);
    if (version >= 0) local[dataKey] = server[dataKey] = version;
    return true;
}

void GameDataVersionMgr::RequestPlayerData(const std::string& dataKey) {
    if (isClosed) return CLog::Log(LogTAG::GameModel, "数据同步模块被关闭");
    tasks.Run(&GameDataVersionMgr::Refresh, this, dataKey);
}

Task<> GameDataVersionMgr::Refresh(std::string dataKey) {
    if (co_await Download({dataKey})) SaveVersions();
}

// ---- to the service

Task<bool> GameDataVersionMgr::Upload(Keys keys) {
    Report("login_syndata_needuploaddata", {.login_keys = ToReport(keys)});
    DataManagerPool::Instance().UploadKeys(keys);  // some have nothing to give
    co_return uploads.empty() || co_await SendUploads();
}

void GameDataVersionMgr::QueueUpload(const std::string& dataKey, const std::string& text) {
    // It stays newer than what the service has, and leaves with the next login.
    if (isClosed || (!isSyncing && undecided.contains(dataKey))) return;
    uploads[dataKey] = text;
    if (!isSyncing) StartUploading();
}

void GameDataVersionMgr::StartUploading() {
    if (!std::exchange(isUploading, true)) tasks.Run(&GameDataVersionMgr::UploadWaiting, this);
}

/// One batch after the other, so that none overtakes a newer one.
Task<> GameDataVersionMgr::UploadWaiting() {
    constexpr int frames = 4;
    while (!uploads.empty()) {
        for (int i = 0; i < frames; ++i) co_await NextFrame();
        co_await SendUploads();
    }
    isUploading = false;
}

/// The service numbers what it has taken. What was saved again meanwhile is newer than that.
Task<bool> GameDataVersionMgr::SendUploads() {
    const auto texts = std::exchange(uploads, {});
    RequestSendGameData request;
    for (const auto& [key, text] : texts) request.Datas[HttpManager::ToServiceKey(key)] = text;
    const auto reply = co_await HttpManager::Instance().Ask(HttpProtocolType::UpLoadPlayerData, request);
    if (!reply.IsGood()) co_return false;
    const std::optional<Versions> versions = ReadVersions(reply.data);
    if (!versions) co_return false;

    bool isComplete = true;
    for (const auto& [key, text] : texts) {
        const auto taken = versions->find(key);
        if (taken == versions->end()) {
            CLog::Warning("GameData:[" + key + "] was not taken by the service");
            isComplete = false;
            continue;
        }
        server[key] = taken->second;
        local[key] = taken->second + (uploads.contains(key) ? 1 : 0);
    }
    SaveVersions();
    co_return isComplete;
}

// ---- versions

void GameDataVersionMgr::AddGameVer(const std::string& dataKey) {
    if (GlobalData::LoginUserID().empty()) return;
    if (versionFile != VersionFile()) LoadVersions();
    ++local.try_emplace(dataKey, -1).first->second;
    SaveVersions();
}

void GameDataVersionMgr::ForgetGameVer(const std::string& dataKey) {
    if (GlobalData::LoginUserID().empty()) return;
    if (versionFile != VersionFile()) LoadVersions();
    local[dataKey] = -1;
    SaveVersions();
}

std::string GameDataVersionMgr::VersionFile() { return GamePath::Instance().MineGameDataPath + "GameDataVer.txt"; }

/// A data key that isn't known yet is older than anything that the service has.
void GameDataVersionMgr::LoadVersions() {
    versionFile = VersionFile();
    Versions read;
    const std::string text = LocalFileStore::ReadGameData(versionFile);
    std::vector<GameDataVersion> rows;
    if (const std::optional<Json> json = ParseJson(text); !json || !FromJson(*json, rows))
        CLog::Warning("Login:用户[" + GlobalData::LoginUserID() + "] 本地为拥有版本文件");
    for (const GameDataVersion& row : rows) read.emplace(row.dataKey, row.versionNumber);

    local.clear();
    for (const DataManagerBase* manager : DataManagerPool::Instance().Managers())
        if (manager->AutoSyn) local[manager->DataKey()] = VersionOf(read, manager->DataKey());
    SaveVersions();
}

void GameDataVersionMgr::SaveVersions() const {
    std::vector<GameDataVersion> rows;
    for (const auto& [key, version] : local) rows.push_back({key, version});
    LocalFileStore::SaveGameData(versionFile, ToJson(rows).dump());
}

/// None when there is a single number that can't be read: taken for "the service has nothing", it would let this
/// device's data replace newer ones.
std::optional<GameDataVersionMgr::Versions> GameDataVersionMgr::ReadVersions(const Json& data) {
    std::map<std::string, std::optional<int>> numbers;
    const auto found = data.find("version");
    Versions versions;
    bool isSound = found != data.end() && FromJson(*found, numbers);
    for (const auto& [serviceKey, number] : numbers) {
        isSound = isSound && number;
        if (const std::string key = HttpManager::FromServiceKey(serviceKey); number && !key.empty())
            versions[key] = *number;
    }
    if (isSound) return versions;
    CLog::Warning("GameData: the service's versions can't be read");
    return std::nullopt;
}

}  // namespace framework
