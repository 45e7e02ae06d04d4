#pragma once
#include "engine/core/args.h"
#include "engine/core/json_node.h"
#include "engine/core/session.h"
#include "engine/core/task.h"
#include "framework/account/login_report.h"
#include "framework/data/cloud_saves.h"

#include <cstdint>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

namespace framework {

/// Keeps the save data of a player in step with the account's service, so that he finds his progress on every device.
/// Each data key has a version number here and one there; after a login the newer side gives its text to the other.
///
/// It ends in any case with "GF_LoginSynDataOver". When the service fails, the game goes on with the data of this
/// device, and the next login tries again.
class GameDataVersionMgr : public CloudSaves, public Single<GameDataVersionMgr> {
public:
    GameDataVersionMgr();

    /// The service has accepted a login, and LoginState knows the account. `isFocusUpdate` takes everything from the
    /// service. The first player brings along what was played without an account.
    void UserLogin(int64_t uid, bool isFocusUpdate, bool isNewPlayer);
    /// Nothing more is exchanged until the next login; what comes back late is dropped.
    void CloseSynData() override;
    bool IsSyncing() const { return isSyncing; }

    // ---- called by the save data

    void AddGameVer(const std::string& dataKey) override;
    void ForgetGameVer(const std::string& dataKey) override;
    /// Leaves a few frames later, together with what the other managers save meanwhile.
    void QueueUpload(const std::string& dataKey, const std::string& text) override;
    void RequestPlayerData(const std::string& dataKey) override;
    void ForgetPlayer() override;

private:
    using Versions = std::map<std::string, int>;
    using Keys = std::vector<std::string>;

    void ReturnToPlayerBefore();
    void OnExitGame(const Args*) { CloseSynData(); }
    static std::string VersionFile();
    void LoadVersions();
    void SaveVersions() const;
    static void Write(const Versions& versions, const std::string& path);
    static std::optional<Versions> ReadVersions(const Json& data);
    static std::optional<Versions> ReadServiceVersions(const Json& data);

    Task<> Synchronise(bool isFocusUpdate);
    Task<bool> MoveData(bool isFocusUpdate);
    static std::map<std::string, std::string> FindOfflineSaves();
    Task<bool> TakeAlong();
    static std::string PathOf(std::string_view key);
    void SaveOfflineVersions(const Versions& versions);
    Task<bool> Download(Keys keys);
    bool Take(const std::string& dataKey, const Json& data);
    Task<bool> Upload(Keys keys);
    Task<> Refresh(std::string dataKey);

    void StartUploading();
    Task<> UploadWaiting();
    Task<bool> SendUploads();

    static void Report(std::string_view event, LoginReport report = {});

    Versions local, server;                      ///< `server` as last heard in this login
    std::string versionFile;                     ///< which `local` belongs to
    std::map<std::string, std::string> uploads;  ///< save texts that wait, by data key
    std::set<std::string> undecided;  ///< data keys of which the service may have a newer state: they aren't uploaded
    std::optional<std::string> playerBefore;  ///< while it isn't sure that the present one's progress comes
    bool isClosed = true, isSyncing = false, isUploading = false;
    TaskScope tasks;
};

}  // namespace framework
