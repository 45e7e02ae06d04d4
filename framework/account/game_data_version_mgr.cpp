#include "framework/account/game_data_version_mgr.h"

#include "engine/core/json.h"
#include "framework/account/http_manager.h"
#include "framework/data/data_manager_pool.h"
#include "framework/files/file_manager.h"
#include "framework/files/game_path.h"
#include "framework/files/local_file_store.h"
#include "framework/log/c_log.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/platform/platform_services.h"
#include "framework/settings/global_data.h"
#include "framework/settings/user_data_prefs.h"
#include "framework/tools/file_path_helper.h"

#include <algorithm>

namespace framework {

/// A row of the version file.
struct GameDataVersion {
    std::string dataKey;
    int versionNumber = -1;
};
DESCRIBE(GameDataVersion, dataKey, versionNumber)

namespace {
constexpr std::string_view versionFileName = "GameDataVer";

/// Of a key of the service.
std::string_view GameOf(std::string_view key) { return key.substr(0, key.find('.')); }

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

/// A save is JSON, or the framework's own form of it, of which only the ends are sure. One that was deleted is empty.
bool IsWhole(std::string_view text) {
    text = Trim(text);
    return text.empty() || (text.starts_with('{') && text.ends_with('}')) ||
           (text.starts_with('[') && text.ends_with(']')) || ParseJson(text);
}

/// False when there is none, or none that fits.
template <class T>
bool ReadMember(JsonNode data, std::string_view list, const std::string& key, T& value) {
    const std::optional<JsonNode> all = data.Find(list), found = all ? all->Find(key) : std::nullopt;
    return found && FromJson(*found, value);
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

    if (user != last) pool.SaveData(true);  // belongs to the player before
    CloseSynData();
    if (user != last) playerBefore = last;
    GlobalData::SetLoginUserID(user);
    paths.ReshMineGameDataPath();
    paths.CreateUserFolder(user);
    LoadVersions();
    if (user != last || isFocusUpdate) pool.ReadAnew();

    Report("login_startsyndata", {.login_isnewplayer = isNewPlayer, .login_isfocusupdate = isFocusUpdate});
    if (user != last) Report("login_SynDatachangeuser", {.login_lastuid = last});
    if (isFocusUpdate) Report("login_focusupdate");
    isClosed = false;
    isSyncing = true;
    tasks.Run(&GameDataVersionMgr::Synchronise, this, isFocusUpdate);
}

// ---- what was played without an account

/// By the keys of the service, "Garden.LevelManager". Games of which the player has something here are left out.
std::map<std::string, std::string> GameDataVersionMgr::FindOfflineSaves() {
    const GamePath& paths = GamePath::Instance();
    std::map<std::string, std::string> saves;
    std::set<std::string, std::less<>> his;
    for (const std::string& path : FileManager::GetAllFiles(paths.RootPath, "txt")) {
        if (path.starts_with(paths.UserDataPath) || path.starts_with(paths.LogPath)) continue;
        const auto place = Split(FilePathHelper::RemoveExName(path).substr(paths.RootPath.size()), '/');
        if (place.size() == 2)
            saves[fmt::format("{}.{}", place[0], place[1])] = LocalFileStore::ReadGameData(path);
        else if (place.size() == 3 && place[1] == GlobalData::LoginUserID() && place[2] != versionFileName)
            his.emplace(place[0]);
    }
    std::erase_if(saves, [&](const auto& each) { return each.second.empty() || his.contains(GameOf(each.first)); });
    return saves;
}

/// Becomes the player's, in every game of which he has nothing yet. Through the service it comes to his other devices,
/// also when they open that game first. False when the service doesn't say what it has.
Task<bool> GameDataVersionMgr::TakeAlong() {
    RequestSendGameData offline{FindOfflineSaves()};
    RequestList request;
    for (const auto& [key, text] : offline.Datas) request.keys.push_back(key);
    const auto reply = co_await HttpManager::Instance().Ask(HttpProtocolType::Version, request);
    const std::optional<Versions> there = reply.IsGood() ? ReadServiceVersions(reply.data) : std::nullopt;
    if (!there) co_return false;
    for (const auto& known : *there)
        std::erase_if(offline.Datas, [&](const auto& each) { return GameOf(each.first) == GameOf(known.first); });

    GlobalData::IsSynLocalData.Set(1);
    if (offline.Datas.empty()) co_return true;

    Versions versions;
    for (const auto& [key, text] : offline.Datas) {
        LocalFileStore::SaveGameData(PathOf(key), text);
        versions[key] = 1;
    }
    SaveOfflineVersions(versions);
    UserDataPrefs::OnSave(true);
    playerBefore.reset();  // his progress is here now
    DataManagerPool::Instance().ReadAnew();
    Report("login_focusupload");
    const auto answer = co_await HttpManager::Instance().Ask(HttpProtocolType::UpLoadPlayerData, offline);
    const std::optional<Versions> taken = answer.IsGood() ? ReadServiceVersions(answer.data) : std::nullopt;
    for (auto& [key, version] : versions) version = std::max(version, taken ? VersionOf(*taken, key) : 0);
    SaveOfflineVersions(versions);
    co_return true;
}

/// Of the player's file, by its key at the service.
std::string GameDataVersionMgr::PathOf(std::string_view key) {
    const std::string_view game = GameOf(key);
    return fmt::format("{}{}/{}/{}.txt", GamePath::Instance().RootPath, game, GlobalData::LoginUserID(),
                       key.substr(game.size() + 1));
}

void GameDataVersionMgr::SaveOfflineVersions(const Versions& versions) {
    std::map<std::string, Versions> files;
    for (const auto& [key, version] : versions) {
        const std::string game(GameOf(key));
        files[PathOf(fmt::format("{}.{}", game, versionFileName))][key.substr(game.size() + 1)] = version;
    }
    for (const auto& [path, own] : files) Write(own, path);
    LoadVersions();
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

Task<> GameDataVersionMgr::Synchronise(bool isFocusUpdate) {
    const bool isComplete = co_await MoveData(isFocusUpdate);
    isSyncing = false;
    SaveVersions();
    if (isComplete) {
        playerBefore.reset();
        UserDataPrefs::OnSave(true);  // whose device it is, also after a sudden end
        Report("login_syndata_actionsuccess");
    } else {
        ReturnToPlayerBefore();
    }
    CLog::Log(LogTAG::Login, isComplete ? "同步数据完成" : "not synchronised, the data of this device stay");
    std::erase_if(uploads, [this](const auto& each) { return undecided.contains(each.first); });
    if (!uploads.empty()) StartUploading();
    MsgDispatcher::SendMessage(GlobalEventType::LoginSynDataOver, isComplete);
}

/// Each key moves one way only. False when one of them could not.
Task<bool> GameDataVersionMgr::MoveData(bool isFocusUpdate) {
    for (const auto& [key, version] : local) undecided.insert(key);
    if (!GlobalData::IsSynLocalData.Get() && !co_await TakeAlong()) co_return false;

    const Versions before = local;  // what is saved while the service thinks doesn't count
    RequestList request;
    for (const auto& [key, version] : before) request.keys.push_back(HttpManager::ToServiceKey(key));
    const auto reply = co_await HttpManager::Instance().Ask(HttpProtocolType::Version, request);
    if (!reply.IsGood()) co_return false;
    const std::optional<Versions> answered = ReadVersions(reply.data);
    if (!answered) co_return false;
    server = *answered;

    Keys down, up;
    for (const auto& [key, version] : before) {
        const auto there = server.find(key);
        if (there == server.end() || (there->second < version && !isFocusUpdate)) {
            up.push_back(key);
            local[key] = std::max(version, 1);  // the answer may get lost, and then only this tells that it is here
        } else if (there->second > version || isFocusUpdate) {
            down.push_back(key);
        }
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
    if (!ReadMember(data, "data", key, text) || !IsWhole(text)) {
        CLog::Warning("GameData:[" + dataKey + "] did not come whole");
        return false;
    }
    int version = -1;
    ReadMember(data, "version", key, version);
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
    // What still waits is replaced, so the service will count both as one.
    if (GlobalData::LoginUserID().empty() || uploads.contains(dataKey)) return;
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

std::string GameDataVersionMgr::VersionFile() {
    return fmt::format("{}{}.txt", GamePath::Instance().MineGameDataPath, versionFileName);
}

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

void GameDataVersionMgr::SaveVersions() const { Write(local, versionFile); }

void GameDataVersionMgr::Write(const Versions& versions, const std::string& path) {
    std::vector<GameDataVersion> rows;
    for (const auto& [key, version] : versions) rows.push_back({key, version});
    LocalFileStore::SaveGameData(path, ToJson(rows).dump());
}

/// Those of the running game.
std::optional<GameDataVersionMgr::Versions> GameDataVersionMgr::ReadVersions(const Json& data) {
    const std::optional<Versions> all = ReadServiceVersions(data);
    if (!all) return std::nullopt;
    Versions versions;
    for (const auto& [serviceKey, number] : *all)
        if (const std::string key = HttpManager::FromServiceKey(serviceKey); !key.empty()) versions[key] = number;
    return versions;
}

/// None when there is a single number that can't be read: taken for "the service has nothing", it would let this
/// device's data replace newer ones.
std::optional<GameDataVersionMgr::Versions> GameDataVersionMgr::ReadServiceVersions(const Json& data) {
    std::map<std::string, std::optional<int>> numbers;
    const auto found = data.find("version");
    Versions versions;
    bool isSound = found != data.end() && FromJson(*found, numbers);
    for (const auto& [key, number] : numbers) {
        isSound = isSound && number;
        if (number) versions[key] = *number;
    }
    if (isSound) return versions;
    CLog::Warning("GameData: the service's versions can't be read");
    return std::nullopt;
}

}  // namespace framework
