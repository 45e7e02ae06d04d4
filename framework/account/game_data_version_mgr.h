#pragma once
#include "engine/core/args.h"
#include "engine/core/session.h"
#include "engine/core/task.h"
#include "framework/account/login_report.h"
#include "framework/account/player_saves.h"
#include "framework/data/cloud_saves.h"

#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <vector>

namespace framework {

/// Keeps the saves of a player in step with the account's service, so that he finds his progress on every device.
///
/// - A login asks first: until all that the player needs has come, nothing changes here, and whoever played before goes
///   on. Then it takes place at once.
/// - The newer save wins. What is newer here goes up, of all games; what is newer there comes down for the running one.
/// - What was played without an account becomes the first player's, in every game of which he has nothing yet.
/// - From then on each save goes up, until the game ends or somebody else logs in.
///
/// A login ends in any case with "GF_LoginSynDataOver". When it fails, the next one tries again.
class GameDataVersionMgr : public CloudSaves, public Single<GameDataVersionMgr> {
public:
    GameDataVersionMgr();

    /// The service has accepted a login, and LoginState knows the account. `isFocusUpdate` takes everything from the
    /// service.
    void UserLogin(int64_t uid, bool isFocusUpdate, bool isNewPlayer);
    /// Nothing more is exchanged until the next login; what comes back late is dropped.
    void CloseSynData();
    bool IsSyncing() const { return isSyncing; }
    /// The last login has taken place: the player's data are here, and what he saves goes to the service.
    bool IsOpen() const { return isOpen; }

    // ---- called by the save data

    void AddGameVer(const std::string& dataKey) override;
    void ForgetGameVer(const std::string& dataKey) override;
    /// Leaves a few frames later, together with what the other managers save meanwhile.
    void QueueUpload(const std::string& dataKey, const std::string& text) override;
    void RequestPlayerData(const std::string& dataKey) override;
    void ForgetPlayer() override;

private:
    using Keys = std::vector<std::string>;
    using Versions = PlayerSaves::Versions;
    using Saves = std::map<std::string, PlayerSaves::Save>;

    void OnExitGame(const Args*) { CloseSynData(); }

    Task<> LogIn(std::string player, bool isFocusUpdate);
    Task<std::optional<Saves>> Ask(std::string player, bool isFocusUpdate);
    static bool CanRead(const Saves& saves);
    void Enter(const std::string& player, const Saves& fresh);

    Task<std::optional<Saves>> Download(Keys keys);
    Task<> Refresh(std::string dataKey);
    bool IsNewer(const std::string& key) const;
    void QueueNewer();
    Task<> KeepUploading();
    Task<bool> Recount();
    Task<bool> Upload();
    void CountAgain(Versions before);
    Task<> Doubt(Versions before);

    bool FindOwn();

    PlayerSaves own;                             ///< of the player of this device
    Versions there;                              ///< at the service, as far as this login has heard
    std::map<std::string, std::string> uploads;  ///< save texts that wait
    std::map<std::string, std::string> leaving;  ///< those that the service hasn't answered yet
    bool isSyncing = false;                      ///< a login is under way
    bool isOpen = false;
    TaskScope tasks, doubts;
};

}  // namespace framework
