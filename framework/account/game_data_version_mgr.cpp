#include "framework/account/game_data_version_mgr.h"

#include "engine/core/json.h"
#include "engine/platform/file_writer.h"
#include "framework/account/http_manager.h"
#include "framework/data/data_manager_pool.h"
#include "framework/files/game_path.h"
#include "framework/log/c_log.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/platform/platform_services.h"
#include "framework/settings/global_data.h"
#include "framework/settings/user_data_prefs.h"

#include <algorithm>

namespace framework {

namespace {
using Keys = std::vector<std::string>;
using Versions = PlayerSaves::Versions;

void Report(std::string_view event, LoginReport report) { PlatformServices::Current().ReportLogin(event, report); }

bool IsOfRunningGame(const std::string& key) { return !HttpManager::FromServiceKey(key).empty(); }

/// Returns the keys of everything that the running game saves for an account.
Keys RunningKeys() {
    Keys keys;
    for (const DataManagerBase* manager : DataManagerPool::Instance().Managers())
        if (manager->AutoSyn) keys.push_back(HttpManager::ToServiceKey(manager->DataKey()));
    return keys;
}

/// Returns the keys as "A*B*", the form that the analytics expect.
std::string ToReport(const Keys& keys) {
    std::string text;
    for (const std::string& key : keys) text += key.substr(PlayerSaves::GameOf(key).size() + 1) + "*";
    return text;
}

/// Returns true if a save looks complete: as JSON, or in the framework's own format, of which only both ends can be
/// checked. A deleted save is empty.
bool IsWhole(std::string_view text) {
    text = Trim(text);
    return text.empty() || (text.starts_with('{') && text.ends_with('}')) ||
           (text.starts_with('[') && text.ends_with(']')) || ParseJson(text);
}

/// Reads one value of a list in an answer. Returns false if it is missing or has the wrong type.
template <class T>
bool ReadMember(JsonNode data, std::string_view list, const std::string& key, T& value) {
    const std::optional<JsonNode> all = data.Find(list), found = all ? all->Find(key) : std::nullopt;
    return found && FromJson(*found, value);
}

/// Returns nullopt if even one version can't be read. If it counted as missing, the data of this device would replace
/// newer ones at the service.
std::optional<Versions> ReadVersions(const HttpManager::Reply& reply) {
    if (!reply.IsGood()) return std::nullopt;
    std::map<std::string, std::optional<int>> numbers;
    const auto found = reply.data.find("version");
    Versions versions;
    bool isSound = found != reply.data.end() && FromJson(*found, numbers);
    for (const auto& [key, number] : numbers) {
        isSound = isSound && number;
        if (number) versions[key] = *number;
    }
    if (isSound) return versions;
    CLog::Warning("GameData: can't read the versions sent by the account service");
    return std::nullopt;
}

/// Returns the saves made here before the first login, in games in which the player has none.
std::map<std::string, PlayerSaves::Save> FindOfflineSaves(const PlayerSaves& saved) {
    std::map<std::string, PlayerSaves::Save> found;
    if (GlobalData::IsSynLocalData.Get()) return found;
    const PlayerSaves offline("");
    for (const auto& [key, version] : offline.GetVersions())
        if (!PlayerSaves::HasGameOf(saved.GetVersions(), key)) found[key] = {offline.Read(key), 0};
    std::erase_if(found, [](const auto& save) { return save.second.text.empty(); });
    return found;
}
}  // namespace

GameDataVersionMgr::GameDataVersionMgr() {
    DataManagerPool::Instance().cloud = this;
    MsgDispatcher::AddLastingListener(GlobalEventType::ExitGame, Bind<&GameDataVersionMgr::OnExitGame>(this));
}

// ---- a login

void GameDataVersionMgr::UserLogin(int64_t uid, bool isFocusUpdate, bool isNewPlayer) {
    if (uid <= 0) return CLog::Error("the login has no user id");
    const std::string player = std::to_string(uid), last = GlobalData::LoginUserID();
    CloseSynData();
    if (player != last) DataManagerPool::Instance().SaveData(true);  // these data belong to the previous player

    Report("login_startsyndata",
           {.login_uid = player, .login_isnewplayer = isNewPlayer, .login_isfocusupdate = isFocusUpdate});
    if (player != last) Report("login_SynDatachangeuser", {.login_uid = player, .login_lastuid = last});
    if (isFocusUpdate) Report("login_focusupdate", {.login_uid = player});
    isSyncing = true;
    tasks.Run(&GameDataVersionMgr::LogIn, this, player, isFocusUpdate);
}

void GameDataVersionMgr::CloseSynData() {
    isSyncing = isOpen = false;
    uploads.clear();
    leaving.clear();
    tasks.Cancel();
    expiry.Cancel();
}

void GameDataVersionMgr::ForgetPlayer() { HttpManager::Instance().ForgetLogin(); }

Task<> GameDataVersionMgr::LogIn(std::string player, bool isFocusUpdate) {
    bool isComplete = false;
    if (const std::optional<Saves> fresh = co_await Ask(player, isFocusUpdate)) {
        Enter(player, *fresh);
        QueueNewer();
        isComplete = co_await Upload();
    }
    isSyncing = false;
    if (isComplete) Report("login_syndata_actionsuccess", {.login_uid = player});
    CLog::Log(LogTAG::Login, isComplete ? "同步数据完成" : "not synchronised: this device keeps its own data");
    if (isOpen) tasks.Run(&GameDataVersionMgr::KeepUploading, this);
    MsgDispatcher::SendMessage(GlobalEventType::LoginSynDataOver, isComplete);
}

/// Returns the saves that the player doesn't have on this device yet, or nullopt if the service doesn't deliver all of
/// them.
Task<std::optional<GameDataVersionMgr::Saves>> GameDataVersionMgr::Ask(std::string player, bool isFocusUpdate) {
    const PlayerSaves saved(player);
    Saves fresh = FindOfflineSaves(saved);
    Versions here = saved.GetVersions();
    for (const auto& [key, save] : fresh) here.try_emplace(key, PlayerSaves::None);
    for (const std::string& key : RunningKeys()) here.try_emplace(key, PlayerSaves::None);
    RequestList request;
    for (const auto& [key, version] : here) request.keys.push_back(key);

    const std::optional<Versions> answer =
        ReadVersions(co_await HttpManager::Instance().Ask(HttpProtocolType::Version, request));
    if (!answer) co_return std::nullopt;
    there = *answer;
    std::erase_if(fresh, [this](const auto& save) { return PlayerSaves::HasGameOf(there, save.first); });
    if (!fresh.empty()) Report("login_focusupload", {.login_uid = player});

    Keys down;
    for (const auto& [key, version] : here)
        if (IsOfRunningGame(key) && there.contains(key) && (there[key] > version || isFocusUpdate)) down.push_back(key);
    if (down.empty()) co_return fresh;
    Report("login_synData_needUpdateData", {.login_uid = player, .login_keys = ToReport(down)});
    std::optional<Saves> newer = co_await Download(down);
    if (!newer || !CanRead(*newer)) co_return std::nullopt;
    newer->merge(fresh);
    co_return newer;
}

/// Returns true if the running game can load these saves.
bool GameDataVersionMgr::CanRead(const Saves& saves) {
    DataManagerPool& pool = DataManagerPool::Instance();
    for (DataManagerBase* manager : pool.Managers()) {
        const auto save = saves.find(HttpManager::ToServiceKey(manager->DataKey()));
        if (save == saves.end()) continue;
        try {
            manager->UpdateDataCallBack(save->second.text);
        } catch (const std::exception& error) {
            CLog::Warning("GameData:[" + save->first + "] from the account service can't be read: " + error.what());
            pool.ReloadAccountData();
            return false;
        }
    }
    return true;
}

/// Makes the player the current one of this device. After a crash either all of these changes exist or none.
void GameDataVersionMgr::Enter(const std::string& player, const Saves& fresh) {
    const bool isAnother = player != GlobalData::LoginUserID();
    own = PlayerSaves(player);
    const FileWriter::Together together;
    GlobalData::SetLoginUserID(player);
    GlobalData::IsSynLocalData.Set(1);
    GamePath::Instance().ReshMineGameDataPath();
    GamePath::Instance().CreateUserFolder(player);

    DataManagerPool& pool = DataManagerPool::Instance();
    if (isAnother) pool.ReloadAccountData();
    for (const auto& [key, save] : fresh)
        if (IsOfRunningGame(key)) pool.OnServerData(HttpManager::FromServiceKey(key), save.text);
    own.Take(fresh);
    UserDataPrefs::OnSave(true);
    isOpen = true;
}

// ---- downloads

/// Returns all requested saves, or nullopt if one is damaged or older than announced.
Task<std::optional<GameDataVersionMgr::Saves>> GameDataVersionMgr::Download(Keys keys) {
    const HttpManager::Reply reply =
        co_await HttpManager::Instance().Ask(HttpProtocolType::GetPlayerData, RequestList{keys});
    if (!reply.IsGood()) co_return std::nullopt;
    Saves saves;
    for (const std::string& key : keys) {
        const int announced = there.try_emplace(key, PlayerSaves::None).first->second;
        auto& [text, version] = saves[key] = {"", announced};
        if (!ReadMember(reply.data, "data", key, text) || !IsWhole(text)) {
            CLog::Warning("GameData:[" + key + "] from the account service is incomplete");
            co_return std::nullopt;
        }
        if (!ReadMember(reply.data, "version", key, version))
            CLog::Warning("GameData:[" + key + "]数据的服务器版本未找到");
        if (version < announced) {
            CLog::Warning(fmt::format("GameData:[{}] arrived in version {}, but the account service has version {}",
                                      key, version, announced));
            co_return std::nullopt;
        }
    }
    for (const auto& [key, save] : saves) there[key] = save.version;
    co_return saves;
}

void GameDataVersionMgr::RequestPlayerData(const std::string& dataKey) {
    if (!isOpen) return CLog::Log(LogTAG::GameModel, "数据同步模块被关闭");
    tasks.Run(&GameDataVersionMgr::Refresh, this, dataKey);
}

Task<> GameDataVersionMgr::Refresh(std::string dataKey) {
    const std::string key = HttpManager::ToServiceKey(dataKey);
    const std::optional<Saves> saves = co_await Download({key});
    if (!saves || saves->at(key).version <= own.VersionOf(key) || !CanRead(*saves)) co_return;
    uploads.erase(key);
    leaving.erase(key);
    own.SetVersions({{key, saves->at(key).version}});
    DataManagerPool::Instance().OnServerData(dataKey, saves->at(key).text);
}

// ---- uploads

/// Returns true if the save on this device is newer than the service's. A newer one there must not be replaced: the
/// next login downloads it.
bool GameDataVersionMgr::IsNewer(const std::string& key) const {
    const auto known = there.find(key);
    return known == there.end() || known->second < own.VersionOf(key);
}

void GameDataVersionMgr::QueueUpload(const std::string& dataKey, const std::string& text) {
    const std::string key = HttpManager::ToServiceKey(dataKey);
    // A save that is sent again must be sent in its latest state.
    if (isOpen && (IsNewer(key) || leaving.contains(key))) uploads[key] = text;
}

/// Queues newer saves of all games. Those of games that aren't running are read from their files.
void GameDataVersionMgr::QueueNewer() {
    Keys keys, running;
    for (const std::string& key : RunningKeys())
        if (IsNewer(key)) running.push_back(HttpManager::FromServiceKey(key));
    DataManagerPool::Instance().UploadKeys(running);  // fills `uploads`; managers without data add nothing
    for (const auto& [key, version] : own.GetVersions())
        if (!IsOfRunningGame(key) && version > PlayerSaves::None && IsNewer(key)) uploads[key] = own.Read(key);
    for (const auto& [key, text] : uploads) keys.push_back(key);
    if (!keys.empty())
        Report("login_syndata_needuploaddata", {.login_uid = own.Player(), .login_keys = ToReport(keys)});
}

/// Uploads one batch after the other, so that none overtakes a newer one.
Task<> GameDataVersionMgr::KeepUploading() {
    constexpr int frames = 4;
    for (;;) {
        co_await Until([this] { return !uploads.empty(); });
        for (int i = 0; i < frames; ++i) co_await NextFrame();
        co_await Upload();
    }
}

/// Checks whether uploads without an answer have arrived. If the service has the text, it isn't sent again.
Task<bool> GameDataVersionMgr::Recount() {
    RequestList request;
    for (const auto& [key, text] : leaving) request.keys.push_back(key);
    const std::optional<Versions> counted =
        ReadVersions(co_await HttpManager::Instance().Ask(HttpProtocolType::Version, request));
    if (!counted) co_return false;
    Keys newer;
    for (const auto& [key, version] : *counted)
        if (version > std::exchange(there[key], version)) newer.push_back(key);
    if (newer.empty()) co_return true;
    const std::optional<Saves> saves = co_await Download(std::move(newer));
    if (!saves) co_return true;
    Versions arrived;
    for (const auto& [key, save] : *saves) {
        const auto left = leaving.find(key);
        if (left == leaving.end() || left->second != save.text) continue;  // it came from another device
        leaving.erase(left);
        arrived[key] = save.version + uploads.contains(key);
    }
    own.SetVersions(arrived);
    co_return true;
}

/// Restores the version numbers from before an upload that may not have arrived. They count every save, so that a few
/// saves on another device don't seem newer.
void GameDataVersionMgr::RestoreVersions(Versions before) {
    std::erase_if(before, [this](const auto& each) { return !leaving.contains(each.first); });
    for (auto& [key, version] : before) version = std::max(version, own.VersionOf(key));
    own.SetVersions(before);
}

/// Treats an upload as failed if it isn't answered within some seconds, unless the service has the data.
Task<> GameDataVersionMgr::ExpireUpload(Versions before) {
    constexpr double patience = 3;
    co_await RealSeconds(patience);
    RestoreVersions(std::move(before));
    co_await Recount();
}

/// Uploads all waiting saves. Those that don't arrive are sent again with the next batch.
Task<bool> GameDataVersionMgr::Upload() {
    if (uploads.empty()) co_return true;
    std::erase_if(leaving, [this](const auto& each) {  // another device has uploaded newer data
        return !uploads.contains(each.first) && there[each.first] > own.VersionOf(each.first);
    });
    const bool leavesAgain = !leaving.empty();
    uploads.merge(leaving);
    leaving = std::exchange(uploads, {});
    if (leavesAgain && !co_await Recount()) co_return false;
    if (leaving.empty()) co_return true;
    Versions before, sent, taken;
    for (const auto& [key, text] : leaving) {
        before[key] = own.VersionOf(key);
        // The service counts from 1, and counts several saves between two uploads as one.
        sent[key] = std::max(there[key], 0) + 1 + uploads.contains(key);
    }
    own.SetVersions(sent);  // before the answer, which a player who quits now won't get
    expiry.Run(&GameDataVersionMgr::ExpireUpload, this, before);

    const HttpManager::Reply reply =
        co_await HttpManager::Instance().Ask(HttpProtocolType::UpLoadPlayerData, RequestSendGameData{leaving});
    expiry.Cancel();
    if (!reply.IsGood()) RestoreVersions(std::move(before));
    if (reply.code == HttpErrorCode::NoAnswer) {
        if (!leaving.empty()) co_await Recount();  // at once, since the player may quit before the next batch
        co_return false;
    }
    leaving.clear();
    const std::optional<Versions> answer = ReadVersions(reply);
    if (!answer) co_return false;
    for (const auto& [key, version] : sent) {
        const auto number = answer->find(key);
        if (number == answer->end()) {
            CLog::Warning("GameData:[" + key + "] was not accepted by the account service");
            continue;
        }
        there[key] = number->second;
        taken[key] = number->second + uploads.contains(key);  // a save made meanwhile is newer
    }
    own.SetVersions(taken);
    co_return taken.size() == sent.size();
}

// ---- versions

/// Finds the data of this device's player, also without a login. Returns false if there is no player.
bool GameDataVersionMgr::FindOwn() {
    const std::string player = GlobalData::LoginUserID();
    if (player.empty()) return false;
    if (own.Player() != player) own = PlayerSaves(player);
    return true;
}

void GameDataVersionMgr::AddGameVer(const std::string& dataKey) {
    const std::string key = HttpManager::ToServiceKey(dataKey);
    // A save that still waits is replaced, so the service counts both as one.
    if (FindOwn() && !uploads.contains(key)) own.SetVersions({{key, own.VersionOf(key) + 1}});
}

void GameDataVersionMgr::ForgetGameVer(const std::string& dataKey) {
    if (FindOwn()) own.SetVersions({{HttpManager::ToServiceKey(dataKey), PlayerSaves::Lost}});
}

}  // namespace framework
