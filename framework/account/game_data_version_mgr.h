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

/// Synchronises a player's saves with the account service, so that players find their progress on every device.
///
/// - A login first downloads all data that the player needs. Until they are complete nothing changes on the device, and
///   the previous player goes on. Then the login takes effect at once.
/// - The newer save wins. Newer saves on the device are uploaded for all games. Newer ones at the service are only
///   downloaded for the running game.
/// - Progress made without an account goes to the first player who logs in, in every game in which they have none yet.
/// - After the login each save is uploaded, until the game ends or another player logs in.
///
/// Each login ends with the message "GF_LoginSynDataOver". If it has failed, the next one tries again.
class GameDataVersionMgr : public CloudSaves, public Single<GameDataVersionMgr> {
public:
    GameDataVersionMgr();

    /// Starts to synchronise a player's saves after the service has accepted the login. Set LoginState first.
    /// `isFocusUpdate` also downloads saves that aren't newer than those on this device.
    void UserLogin(int64_t uid, bool isFocusUpdate, bool isNewPlayer);
    /// Stops all uploads and downloads until the next login. Answers that arrive later are ignored.
    void CloseSynData();
    bool IsSyncing() const { return isSyncing; }
    /// Returns true if the last login has taken effect: the player's data are loaded, and new saves are uploaded.
    bool IsOpen() const { return isOpen; }

    // ---- called by the save data

    void AddGameVer(const std::string& dataKey) override;
    void ForgetGameVer(const std::string& dataKey) override;
    /// Uploads a save a few frames later, in one request with everything else that is saved meanwhile.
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
    void RestoreVersions(Versions before);
    Task<> ExpireUpload(Versions before);

    bool FindOwn();

    PlayerSaves own;                             ///< saves on this device of the player who last logged in
    Versions there;                              ///< versions of the saves at the service, as far as known
    std::map<std::string, std::string> uploads;  ///< save texts that wait to be sent
    std::map<std::string, std::string> leaving;  ///< save texts that were sent and not answered yet
    bool isSyncing = false;                      ///< a login is running
    bool isOpen = false;
    TaskScope tasks, expiry;
};

}  // namespace framework
