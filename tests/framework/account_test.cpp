/*
 * Tests how a player's progress travels between devices and the account service, with the client
 * code running against an AccountServer. Start() restarts the application on a named device, whose
 * files outlast the restart, and LogIn() brings that device in sync with the service. PlayTo()
 * sets and saves a level; the tests then compare Level() on the device with the saves on the
 * server. Many tests lose, delay or spoil answers and check which save wins afterwards. Both sides
 * count versions of a save, so a device that counts too many or too few of its own would keep old
 * progress or lose new progress.
 */
#include "engine/core/json.h"
#include "engine/platform/private_address.h"
#include "framework/account/game_data_version_mgr.h"
#include "framework/account/guest_login.h"
#include "framework/account/http_manager.h"
#include "framework/account/player_saves.h"
#include "framework/controllers/mine_game_logic_module.h"
#include "framework/data/data_manager_pool.h"
#include "framework/data/login_state.h"
#include "framework/files/file_manager.h"
#include "framework/files/game_path.h"
#include "framework/files/local_file_store.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"
#include "framework/settings/user_data_prefs.h"
#include "tests/framework/account_server.h"
#include "tests/framework/game_test.h"

namespace framework {

struct Progress {
    int level = 1;
};
DESCRIBE(Progress, level)

namespace {

class LevelDataManager : public DataManagerBase {
public:
    LevelDataManager() : DataManagerBase("LevelDataManager") {}
    void OnInit() override { UpdataData(true); }
    void OnSave() override { SaveLocalData(ToJson(progress).dump()); }
    void UpdateDataCallBack(const std::string& text) override {
        // Lets a test make the loading itself fail: one of the bad answers carries a save with
        // this word in it.
        if (text.find("broken") != std::string::npos) throw std::runtime_error("no progress");
        // Text that is no valid record gives level 1, so a spoiled save that gets this far shows
        // up as a lost level.
        progress = ReadRecord<Progress>(text).value_or(Progress());
    }
    Progress progress;
};

/// Has no data of its own any more.
class OldDataManager : public DataManagerBase {
public:
    // Tests call DeleteLocalData() and SaveLocalData() on it directly, to cause an upload under a
    // second key, Garden.OldDataManager, without touching the level.
    OldDataManager() : DataManagerBase("OldDataManager") {}
    void OnInit() override {}
    void OnSave() override {}
};

// The key of a save on the service: the name of the game, a dot, and the name of the manager.
// Tests of other games have to build their own.
constexpr const char* levelKey = "Garden.LevelDataManager";

class Account : public GameTest {
protected:
    Account() { Start("phone"); }

    /// Restarts the application on a device, with one of its games.
    void Start(const std::string& device, const std::string& game = "Garden") {
        Restart();
        // Each device has its own folder. Starting "phone" again finds the files it left behind,
        // while "tablet" knows nothing of them.
        Files::SetDataFolder(folder + "/" + device);
        AppSetting::Instance().MineGameName = game;
        UserDataPrefs::OnInit();
        GamePath::Instance().FindMineGamePath();
        DataManagerPool::Instance().Register<OldDataManager>(game);
        DataManagerPool::Instance().Register<LevelDataManager>(game);
        GuestLogin::Instance().Init(server.At(), "");
        DataManagerPool::Instance().OnInit();
    }
    void BeginLogin(const std::string& guest) {
        // Only begins the login. Frames have to run before it can end, which lets a test step in
        // between.
        GuestLogin::Instance().Init(server.At(), guest);
        GuestLogin::Instance().Login();
    }
    /// Returns true if the device and the service are in sync afterwards.
    bool LogIn(const std::string& guest) {
        BeginLogin(guest);
        EXPECT_TRUE(RunUntil([] { return !GuestLogin::Instance().IsLogining(); }))
            << "a login must end, successful or not";
        return GuestLogin::Instance().IsComplete();
    }
    // A reference, so that PlayTo() can set the level. Don't keep it across a Start(), which
    // registers the managers anew.
    static int& Level() { return DataManagerPool::Instance().GetModel<LevelDataManager>()->progress.level; }
    static void Save() {
        UserDataPrefs::OnSave();
        DataManagerPool::Instance().SaveData();
        FileManager::Finish();
    }
    void PlayTo(int level) {
        Level() = level;
        Save();
    }
    bool IsUploaded(const std::string& guest, int level) {
        // Works on the exact text, because OnSave() writes the level with the same ToJson() and
        // dump(). It looks at the game Garden only.
        return server.SavesOf(guest)[levelKey].text == ToJson(Progress{level}).dump();
    }
    bool HasArrived(const std::string& guest, int level) {
        // True means that the service has stored the save, not that the device has received the
        // answer. Several tests quit between the two.
        return RunUntil([&] { return IsUploaded(guest, level); });
    }
    /// Anna, who is known to the service, plays these levels on her phone, which isn't logged in.
    void PlayOffline(std::initializer_list<int> levels) {
        LogIn("anna");
        // The restart ends the login, so the levels below are saved on the phone but not uploaded
        // yet.
        Start("phone");
        for (const int level : levels) PlayTo(level);
    }
    /// Anna plays these levels on her tablet, and comes back to the phone.
    void GoOnElsewhere(std::initializer_list<int> levels) {
        Start("tablet");
        EXPECT_TRUE(LogIn("anna"));
        // Waiting for each level keeps the uploads apart, so that each level raises the version on
        // the service. How many levels a test passes therefore matters as much as their values.
        for (const int level : levels) {
            PlayTo(level);
            ASSERT_TRUE(HasArrived("anna", level));
        }
        Start("phone");
        EXPECT_TRUE(LogIn("anna"));
    }

    /// Waits until the service is asked for a path, not counting the first `before` calls.
    bool IsAsked(const std::string& path, size_t before = 0) {
        return RunUntil([&] {
            const std::vector<WebCall> calls = server.Calls();
            // The count must come from an earlier look at Calls(). That list only grows, so
            // skipping this many entries stays within it.
            return std::any_of(calls.begin() + before, calls.end(),
                               [&](const WebCall& call) { return call.path == path; });
        });
    }

    // Lives as long as the test, so the accounts stay while Start() restarts the application.
    AccountServer server;
};

TEST_F(Account, TwoDevicesShareOnePlayersProgress) {
    PlayTo(7);
    EXPECT_TRUE(LogIn("anna"));
    EXPECT_EQ(Level(), 7) << "this level was reached before the player had an account";
    EXPECT_TRUE(HasArrived("anna", 7));
    PlayTo(8);
    EXPECT_TRUE(HasArrived("anna", 8));

    // Deleting has to reach the service too: the key appears there although this manager never
    // saved anything.
    DataManagerPool::Instance().GetModel<OldDataManager>()->DeleteLocalData();
    ASSERT_TRUE(RunUntil([&] { return server.SavesOf("anna").contains("Garden.OldDataManager"); }));

    Start("tablet");
    // Played on the tablet before anna ever logged in there, so it must give way to the level 8 of
    // her account.
    PlayTo(3);
    EXPECT_TRUE(LogIn("anna"));
    EXPECT_EQ(Level(), 8);
    // The levels follow each other without waiting for an upload; only the last one has to arrive.
    for (const int level : {9, 10, 11}) PlayTo(level);
    EXPECT_TRUE(HasArrived("anna", 11));

    Start("phone");
    // Without a login the phone still has its own last level, as the tablet's levels 9 to 11 are
    // known to the service alone.
    EXPECT_EQ(Level(), 8);
    EXPECT_TRUE(LogIn("anna"));
    EXPECT_EQ(Level(), 11);
    Save();
    Start("phone");
    EXPECT_EQ(Level(), 11) << "the device must know the progress without the account service";
    PlayTo(12);
    EXPECT_TRUE(LogIn("anna"));
    EXPECT_EQ(Level(), 12) << "this progress is newer, although it was made before the login";
    EXPECT_TRUE(HasArrived("anna", 12));
}

TEST_F(Account, ANewPlayerBringsAllGamesAlong) {
    PlayTo(7);
    Start("phone", "Shed");
    PlayTo(9);
    // The server handles the login before this answer replaces the correct one. The account
    // therefore exists, and the second login reports isNewPlayer as false although nothing has
    // been uploaded yet.
    server.ReplaceAnswers("/auth/login", [](const std::string&, const WebServer::Line& line) { line.Answer("oops"); });
    EXPECT_FALSE(LogIn("anna"));
    server.RestoreAnswers();
    EXPECT_TRUE(LogIn("anna"));
    EXPECT_EQ(Level(), 9) << "the service had created the account, but its answer was lost";
    Save();
    // The tablet has no files of its own, so its level 7 can only come from an upload that the
    // phone made while it was running Shed.
    Start("tablet", "Garden");
    EXPECT_TRUE(LogIn("anna"));
    EXPECT_EQ(Level(), 7) << "the phone had not opened that game since its upload";
    Start("phone", "Garden");
    EXPECT_EQ(Level(), 7) << "the device must know the progress without the account service";
    EXPECT_TRUE(LogIn("anna"));
    EXPECT_TRUE(LogIn("ben"));
    EXPECT_EQ(Level(), 1) << "the progress on this device belongs to anna";
}

TEST_F(Account, NewerProgressIsRecognised) {
    // Like IsUploaded(), but for any game of anna.
    const auto has = [&](const std::string& game, int level) {
        return server.SavesOf("anna")[game + ".LevelDataManager"].text == ToJson(Progress{level}).dump();
    };
    LogIn("anna");
    Save();
    Start("phone", "Shed");
    // The service stores the first save of Shed, but the phone can't tell. The level 2 played next
    // must still count as newer than that save.
    server.ReplaceAnswers("/data/private/update",
                          [](const std::string&, const WebServer::Line& line) { line.Answer("oops"); });
    EXPECT_FALSE(LogIn("anna"));
    server.RestoreAnswers();
    PlayTo(2);
    Start("phone", "Shed");
    EXPECT_TRUE(LogIn("anna"));
    EXPECT_TRUE(has("Shed", 2)) << "the service had taken the earlier save, but its answer was lost";

    Start("phone", "Yard");
    LogIn("anna");
    // Saves the starting level without playing. Such a save must not win over the level 5 that the
    // tablet reaches afterwards.
    Save();
    Start("tablet", "Yard");
    LogIn("anna");
    PlayTo(5);
    ASSERT_TRUE(RunUntil([&] { return has("Yard", 5); }));
    Start("phone", "Yard");
    EXPECT_TRUE(LogIn("anna"));
    EXPECT_EQ(Level(), 5) << "on this device anna had not played";
}

TEST_F(Account, ADeviceKnowsItsPlayerAlsoAfterASuddenEnd) {
    server.Put("anna", levelKey, R"({"level":30})");
    EXPECT_TRUE(LogIn("anna"));
    // There is no Save() since the login, so the login itself must have stored the downloaded
    // level on the device.
    Start("phone");
    EXPECT_EQ(Level(), 30) << "the device must know the progress without the account service";
}

TEST_F(Account, ProgressThatTheDeviceCannotSaveCanBePlayed) {
    server.Put("anna", levelKey, R"({"level":30})");
    // A folder with the name of the save file makes writing that file fail. The 1001 in the path
    // is anna's uid, as Put() has just made her the first player.
    FileManager::MakeFolder(GamePath::Instance().RootPath + "Garden/1001/LevelDataManager.txt");
    EXPECT_TRUE(LogIn("anna"));
    EXPECT_EQ(Level(), 30);
    PlayTo(31);
    EXPECT_TRUE(HasArrived("anna", 31));
}

TEST_F(Account, QuittingDuringALoginLosesNothing) {
    // Each case stops the login at another call. A levelThere of 0 means that the service has no
    // save, so the phone's level 7 stays; with 30 there, the phone has to download, and 30 wins
    // once a login succeeds.
    const struct {
        std::string path;
        int levelThere, levelAfterLogin;
    } cases[] = {{"/data/private/version", 0, 7}, {"/data/private/get", 30, 30}, {"/data/private/update", 0, 7}};
    for (const auto& each : cases) {
        // Every case gets its own guest and device, so nothing is left over from the case before.
        // The substr(1) drops the leading slash.
        const std::string guest = "guest" + each.path, device = each.path.substr(1);
        if (each.levelThere) server.Put(guest, levelKey, ToJson(Progress{each.levelThere}).dump());
        Start(device);
        PlayTo(7);
        server.ReplaceAnswers(
            each.path, [](const std::string&, const WebServer::Line& line) { line.WaitFor([] { return false; }); });
        // Earlier cases have asked for the same paths, so only calls from here on count.
        const size_t before = server.Calls().size();
        BeginLogin(guest);
        ASSERT_TRUE(IsAsked(each.path, before));
        DataManagerPool::Instance().SaveData(true);
        FileManager::Finish();
        server.RestoreAnswers();
        Start(device);
        // Before a new login the device must show its own level, even in the case where the
        // service has 30.
        EXPECT_EQ(Level(), 7) << each.path;
        EXPECT_TRUE(LogIn(guest));
        EXPECT_EQ(Level(), each.levelAfterLogin) << each.path;
    }
}

TEST_F(Account, FailedUploadsAreRepeatedLater) {
    LogIn("anna");
    server.isOutOfReach = true;
    DataManagerPool::Instance().GetModel<OldDataManager>()->DeleteLocalData();
    // The log entry is the sign that the upload has failed. Without this wait, the service could
    // be back in reach before the upload was tried.
    ASSERT_TRUE(RunUntil([&] { return log.Count("NetHtpp") == 1; }));
    server.isOutOfReach = false;
    PlayTo(2);
    EXPECT_TRUE(HasArrived("anna", 2));
    EXPECT_TRUE(server.SavesOf("anna").contains("Garden.OldDataManager"))
        << "the failed upload must be repeated with the next save";

    // The restart follows at once, without waiting for the upload. The login in Shed then has to
    // deliver what Garden left behind, and IsUploaded() demands that this is done by the time the
    // login ends.
    PlayTo(3);
    Start("phone", "Shed");
    EXPECT_TRUE(LogIn("anna"));
    EXPECT_TRUE(IsUploaded("anna", 3)) << "anna had left the other game right after playing";
}

TEST_F(Account, RequestedSavesArriveWhileTheGameRuns) {
    LogIn("anna");
    // Stands for an upload of another device after the login; the phone learns of it only by
    // asking.
    server.Put("anna", levelKey, R"({"level":30})");
    DataManagerPool::Instance().GetModel<LevelDataManager>()->UpdataData(true);
    EXPECT_TRUE(RunUntil([] { return Level() == 30; }));
    PlayTo(31);
    // The request races with the upload of level 31, so its answer may still contain level 30.
    DataManagerPool::Instance().GetModel<LevelDataManager>()->UpdataData(true);
    EXPECT_TRUE(HasArrived("anna", 31));
    EXPECT_EQ(Level(), 31) << "an older save of the service must not replace this one";
}

TEST_F(Account, SavesUploadedTogetherCountAsOne) {
    LogIn("anna");
    server.ReplaceAnswers("/data/private/update",
                          [](const std::string&, const WebServer::Line& line) { line.Answer("oops"); });
    // The phone saves three times, but the service may receive fewer uploads than that, and no
    // usable answer tells the phone how many were counted.
    for (const int level : {2, 3, 4}) PlayTo(level);
    ASSERT_TRUE(HasArrived("anna", 4));
    server.RestoreAnswers();
    // The tablet adds a single level. If the phone had counted its saves 2, 3 and 4 one by one,
    // its version would be ahead and level 4 would come back.
    GoOnElsewhere({5});
    EXPECT_EQ(Level(), 5) << "quitting before the answer raised the version of an older save";
}

TEST_F(Account, RepeatedUploadsDoNotMakeASaveNewer) {
    LogIn("anna");
    server.ReplaceAnswers("/data/private/update",
                          [](const std::string&, const WebServer::Line& line) { line.Answer("oops"); });
    PlayTo(2);
    // An upload without a valid answer is sent again with the next one. Each round thus makes the
    // service raise the version of the unchanged level 2 as well.
    for (const std::string text : {"[1]", "[2]", "[3]"}) {
        DataManagerPool::Instance().GetModel<OldDataManager>()->SaveLocalData(text);
        ASSERT_TRUE(RunUntil([&] { return server.SavesOf("anna")["Garden.OldDataManager"].text == text; }));
    }
    server.RestoreAnswers();
    Start("phone");
    // One offline save must outweigh all those raises, since the service holds nothing but
    // repetitions of level 2.
    PlayTo(3);
    EXPECT_TRUE(LogIn("anna"));
    EXPECT_EQ(Level(), 3) << "the service had raised its version each time, but its answers were lost";
}

TEST_F(Account, UploadsThatArrivedWithoutAnAnswerAreNotRepeated) {
    PlayOffline({2, 3, 4});
    // The upload is stored, its answer is useless, and from then on the service is silent. The
    // phone therefore can't ask whether its save has arrived.
    server.ReplaceAnswers("/data/private/update", [this](const std::string&, const WebServer::Line& line) {
        server.isOutOfReach = true;
        line.Answer("oops");
    });
    EXPECT_FALSE(LogIn("anna"));
    server.isOutOfReach = false;
    const int before = log.Count("NetHtpp");
    // Causes another upload while the replacement is still in place, so that one fails in the same
    // way.
    DataManagerPool::Instance().GetModel<OldDataManager>()->SaveLocalData("[1]");
    ASSERT_TRUE(RunUntil([&] { return log.Count("NetHtpp") > before; }));
    // The answers are restored before the service comes back into reach, because the replacement
    // would cut it off again at the next upload.
    server.RestoreAnswers();
    server.isOutOfReach = false;
    GoOnElsewhere({5});
    EXPECT_EQ(Level(), 5) << "the phone had raised its version for each save and each failed upload";
}

TEST_F(Account, OfflineSavesCountAsOneOnceTheyHaveArrived) {
    PlayOffline({2, 3, 4});
    // The upload is stored, but the answer is held back until the phone gives up the connection.
    server.ReplaceAnswers("/data/private/update", [](const std::string&, const WebServer::Line& line) {
        line.WaitFor([&] { return line.HasHungUp(); });
    });
    BeginLogin("anna");
    ASSERT_TRUE(HasArrived("anna", 4));
    // The restart has to hit the phone between the arrival of the upload and its answer; after a
    // finished login this test would prove nothing.
    ASSERT_TRUE(GuestLogin::Instance().IsLogining()) << "anna must quit before the service answers";
    server.RestoreAnswers();
    // Say the service was at version n. The upload makes it n + 1 and the tablet's level n + 2,
    // while three offline saves have brought the phone to n + 3. Unless the phone corrects its
    // count, level 4 would win over 5.
    GoOnElsewhere({5});
    EXPECT_EQ(Level(), 5) << "the phone had raised its version three times, the service only once";
}

TEST_F(Account, UploadsThatArrivedWithoutAnAnswerAreCountedAtOnce) {
    PlayOffline({2, 3, 4});
    server.ReplaceAnswers("/data/private/update",
                          [](const std::string&, const WebServer::Line& line) { line.Answer("oops"); });
    // The failed login must already settle the version, as the phone is restarted without another
    // save.
    EXPECT_FALSE(LogIn("anna"));
    server.RestoreAnswers();
    GoOnElsewhere({5});
    EXPECT_EQ(Level(), 5) << "anna had quit without saving again";
}

TEST_F(Account, OfflineProgressIsKeptIfItDidNotArrive) {
    PlayOffline({10, 11, 12, 13});
    // The phone learns the versions, and then the service falls silent, so the upload that should
    // follow never arrives.
    server.ReplaceAnswers("/data/private/version", [this](const std::string& answer, const WebServer::Line& line) {
        server.isOutOfReach = true;
        line.Answer(answer);
    });
    EXPECT_FALSE(LogIn("anna"));
    server.RestoreAnswers();
    server.isOutOfReach = false;
    // Four offline saves stand against two levels of the tablet. If the phone counted its saves as
    // one, as it does after an arrival, the tablet would win with level 3.
    GoOnElsewhere({2, 3});
    EXPECT_EQ(Level(), 13);
}

TEST_F(Account, OfflineProgressIsKeptIfItsUploadIsStuck) {
    PlayOffline({10, 11, 12, 13});
    // Unlike a replaced answer, this keeps the upload from being stored at all. The phone must not
    // take it for one that has arrived.
    server.isStuck = true;
    BeginLogin("anna");
    // The exchange has to be open before the frames run, so that the login has got past its first
    // calls.
    ASSERT_TRUE(RunUntil([] { return GameDataVersionMgr::Instance().IsOpen(); }));
    RunFrames(10, 1);
    server.isStuck = false;
    GoOnElsewhere({2, 3});
    EXPECT_EQ(Level(), 13);
}

TEST_F(Account, AnUploadThatOnlySeemsStuckCountsAsOne) {
    PlayOffline({2, 3, 4});
    // To the phone this looks like an upload that is stuck, but here the service has stored the
    // save. The phone has to find that out by itself.
    server.ReplaceAnswers("/data/private/update", [](const std::string&, const WebServer::Line& line) {
        line.WaitFor([&] { return line.HasHungUp(); });
    });
    BeginLogin("anna");
    ASSERT_TRUE(HasArrived("anna", 4));
    RunFrames(10, 1);
    // Compares the version that the phone has on file with the one of the service. Finish() comes
    // first, since the version is read from the saved data.
    const auto isCounted = [&] {
        FileManager::Finish();
        return PlayerSaves(GlobalData::LoginUserID()).VersionOf(levelKey) == server.SavesOf("anna")[levelKey].version;
    };
    // Limits the wait, so that the count must be right before the held upload ends with a failure,
    // which could correct it as well.
    constexpr int beforeItFails = 2000;
    EXPECT_TRUE(RunUntil(isCounted, beforeItFails))
        << "the phone had raised its version three times, the service only once";
}

TEST_F(Account, AnUploadOfAnotherDeviceIsNotTakenForOnesOwn) {
    PlayOffline({10, 11, 12, 13});
    server.isStuck = true;
    BeginLogin("anna");
    ASSERT_TRUE(RunUntil([] { return GameDataVersionMgr::Instance().IsOpen(); }));
    // Raises the version on the service just as the phone's own upload would have done. Only the
    // content shows that it came from another device, so the phone must not go by the version
    // alone.
    server.Put("anna", levelKey, R"({"level":2})");
    RunFrames(40, 1);
    ASSERT_TRUE(RunUntil([] { return !GuestLogin::Instance().IsLogining(); })) << "the upload has failed";
    server.isStuck = false;
    // Together with Put() the tablet side has raised the version twice, against four offline saves
    // on the phone. Level 13 is lost if the phone believes that its upload arrived and counts it
    // as one.
    GoOnElsewhere({3});
    EXPECT_EQ(Level(), 13);
}

TEST_F(Account, ARepeatedUploadDoesNotReplaceNewerProgress) {
    LogIn("anna");
    OldDataManager& other = *DataManagerPool::Instance().GetModel<OldDataManager>();
    for (const bool playsOn : {true, false}) {
        // Runs after the server has stored the phone's level 2, so level 30 gets the higher
        // version. The phone sees only a failed upload and still has level 2 to repeat.
        server.ReplaceAnswers("/data/private/update", [this](const std::string&, const WebServer::Line& line) {
            server.Put("anna", levelKey, R"({"level":30})");
            line.Answer("oops");
        });
        const size_t before = server.Calls().size();
        PlayTo(2);
        ASSERT_TRUE(IsAsked("/data/private/get", before)) << "the phone must fetch the newer save of the tablet";
        RunFrames(10);
        server.RestoreAnswers();
        // The first round plays on, which makes level 3 the newest save; the second does not, so
        // level 30 must stay.
        if (playsOn) PlayTo(3);
        // The text differs between the rounds, as the wait below would otherwise be satisfied by
        // the save of the round before.
        const std::string text = playsOn ? "[1]" : "[2]";
        other.SaveLocalData(text);
        ASSERT_TRUE(RunUntil([&] { return server.SavesOf("anna")["Garden.OldDataManager"].text == text; }));
        EXPECT_TRUE(IsUploaded("anna", playsOn ? 3 : 30)) << "an earlier upload had replaced the newer save";
    }
}

TEST_F(Account, RestoresWhatADamagedDeviceHasLost) {
    LogIn("anna");
    PlayTo(9);
    ASSERT_TRUE(HasArrived("anna", 9));
    // Taken after the login, when the path leads to the data of anna. Both rounds damage this same
    // file.
    const std::string file = GamePath::Instance().MineGameDataPath + "LevelDataManager.txt";
    for (const bool hasCopy : {true, false}) {
        Files::Write(file, "damaged");
        // With the copy the device can repair the save itself; without it, only the service still
        // knows level 9.
        if (!hasCopy) Files::DropCopy(file);
        Start("phone");
        EXPECT_EQ(Level(), hasCopy ? 9 : 1);
        Save();
        // Plays levels 2 to 8, which makes seven more saves on the damaged device. However many
        // they are, they must not outweigh the level 9 of the service.
        for (int level = 2; !hasCopy && level < 9; ++level) PlayTo(level);
        EXPECT_TRUE(LogIn("anna"));
        EXPECT_EQ(Level(), 9);
        EXPECT_TRUE(IsUploaded("anna", 9)) << "the damaged save had replaced the one of the service";
        // Plays on and comes back to level 9, from which the next round starts.
        PlayTo(10);
        PlayTo(9);
        ASSERT_TRUE(HasArrived("anna", 9));
    }
}

TEST_F(Account, AFailedDownloadLeavesTheProgressOfTheDevice) {
    server.Put("anna", levelKey, R"({"level":30})");
    LogIn("anna");
    Start("tablet");
    PlayTo(12);
    // The tablet learns that the service has a save, but can't download it.
    server.ReplaceAnswers("/data/private/get",
                          [](const std::string&, const WebServer::Line& line) { line.Answer("oops"); });
    EXPECT_FALSE(LogIn("anna"));
    EXPECT_EQ(Level(), 12);
    // Playing on after the failed login must not make the tablet's progress count as newer: it was
    // never based on anna's level 30, which therefore wins in the end.
    PlayTo(13);
    Start("tablet");
    EXPECT_EQ(Level(), 13);
    server.RestoreAnswers();
    EXPECT_TRUE(LogIn("anna"));
    EXPECT_EQ(Level(), 30);
}

TEST_F(Account, EachPlayerHasSeparateProgress) {
    LogIn("anna");
    PlayTo(20);
    // Ben logs in right after the save, perhaps before the upload of level 20 has gone out. It
    // must then wait on the device for anna and not be sent with ben's token.
    EXPECT_TRUE(LogIn("ben"));
    EXPECT_EQ(Level(), 1);
    PlayTo(5);
    EXPECT_TRUE(HasArrived("ben", 5));
    EXPECT_TRUE(LogIn("anna"));
    EXPECT_EQ(Level(), 20) << "this was saved just before the other player logged in";
    EXPECT_TRUE(HasArrived("anna", 20));
    EXPECT_TRUE(HasArrived("ben", 5));
}

TEST_F(Account, LateAnswersOfAnEarlierLoginAreDropped) {
    server.Put("anna", levelKey, R"({"level":30})");
    server.Put("ben", levelKey, R"({"level":40})");
    std::atomic<bool> isReleased = false, isSent = false;
    // Holds back anna's download in the first round and the answer to her login in the second. In
    // both, ben is already playing when it comes.
    for (const std::string path : {"/data/private/get", "/auth/login"}) {
        isReleased = isSent = false;
        server.ReplaceAnswers(path, [&](const std::string& answer, const WebServer::Line& line) {
            line.WaitFor([&] { return isReleased.load(); });
            line.Answer(answer);
            isSent = true;
        });
        const size_t before = server.Calls().size();
        BeginLogin("anna");
        ASSERT_TRUE(IsAsked(path, before));
        // Ben's calls get normal answers again. The held call goes on with its own copy of the
        // replacement, and still waits for isReleased.
        server.RestoreAnswers();
        EXPECT_TRUE(LogIn("ben"));
        isReleased = true;
        // Waits until the late answer is really on its way; the frames after it give the client
        // the chance to take it by mistake.
        ASSERT_TRUE(RunUntil([&] { return isSent.load(); }));
        RunFrames(50);
        EXPECT_EQ(Level(), 40) << path;
        // Anna was created first, by Put(), and has uid 1001; ben has 1002.
        EXPECT_EQ(GlobalData::LoginUserID(), "1002") << path;
        PlayTo(41);
        EXPECT_TRUE(HasArrived("ben", 41));
        // Puts level 40 back with a higher version than the 41 just uploaded, so the next round
        // expects the same level.
        server.Put("ben", levelKey, R"({"level":40})");
    }
    // Neither round may have uploaded any of ben's levels for anna.
    EXPECT_EQ(server.SavesOf("anna")[levelKey].text, R"({"level":30})");
}

TEST_F(Account, ALoginUnderWayEndsWithAnotherToken) {
    LogIn("ben");
    PlayTo(5);
    ASSERT_TRUE(HasArrived("ben", 5));
    server.Put("anna", levelKey, R"({"level":30})");
    std::atomic<bool> isReleased = false;
    // Holds anna's login between her token and her saves, so that the token can change in the
    // meantime.
    server.ReplaceAnswers("/data/private/version", [&](const std::string& answer, const WebServer::Line& line) {
        line.WaitFor([&] { return isReleased.load(); });
        line.Answer(answer);
    });
    // Here ben logged in first and has uid 1001, so this answer switches the client from anna back
    // to ben.
    server.ReplaceAnswers("/data/bind", [](const std::string&, const WebServer::Line& line) {
        line.Answer(R"({"code":0,"data":{"uid":1001,"token":"secret-1001"}})");
    });
    const size_t before = server.Calls().size();
    BeginLogin("anna");
    ASSERT_TRUE(IsAsked("/data/private/version", before));
    HttpManager::Instance().RequestCutoverLoginData("ben", "", 1001);
    ASSERT_TRUE(RunUntil([&] { return log.Count("[CutoverLogin]收到服务器响应") == 1; }));
    isReleased = true;
    // Waits for something that must not happen, so running into the limit is the good outcome, and
    // the result is checked separately below.
    RunUntil([] { return GlobalData::LoginUserID() != "1001"; }, 100);
    EXPECT_EQ(GlobalData::LoginUserID(), "1001") << "otherwise anna would get the progress of the other player";
    EXPECT_EQ(Level(), 5);
}

TEST_F(Account, TheTokenGoesToTheServiceAlone) {
    std::string stolen;
    std::atomic<int> visits = 0;
    WebServer other([&](const WebCall& call, const WebServer::Line& line) {
        // The token is noted before the visit is counted, so a test that has seen the count can
        // read the string.
        stolen += call.Header("token");
        ++visits;
        line.Answer(R"({"code":0,"data":{}})");
    });
    LogIn("anna");
    PlayTo(2);
    EXPECT_TRUE(HasArrived("anna", 2));
    // The login is the one call without a token, as it is the call that fetches it.
    for (const WebCall& call : server.Calls())
        EXPECT_EQ(call.Header("token"), call.path == "/auth/login" ? "" : "secret-1001") << call.path;

    // Sends the client on to the other server. A client that followed would repeat its request
    // there, possibly with the token.
    const auto redirect = [&](const std::string&, const WebServer::Line& line) {
        line.Send("HTTP/1.1 307 Elsewhere\r\nContent-Length: 0\r\nConnection: close\r\nLocation: " + other.At("/") +
                  "\r\n\r\n");
    };
    server.ReplaceAnswers("/data/user/uploaded", redirect);
    HttpManager::Instance().RequestDataUploaded();
    EXPECT_TRUE(RunUntil([&] { return log.Count("status 307") == 1; }));
    EXPECT_EQ(visits, 0);
    EXPECT_EQ(stolen, "");

    constexpr auto ownCall = HttpProtocolType(100);
    HttpManager::Instance().AddUrl(ownCall, other.At("/garden"), false);
    // A second address for the same type is refused and logged. The visit below shows that the
    // first address stays in force.
    HttpManager::Instance().AddUrl(ownCall, "/garden");
    EXPECT_EQ(log.Count("重复定义的协议Url100"), 1);
    HttpManager::Instance().Send(ownCall);
    EXPECT_TRUE(RunUntil([&] { return visits == 1; }));
    EXPECT_EQ(stolen, "");
    // In contrast to the call above, this address is only a path, so the request goes to the
    // service and has to carry the token.
    HttpManager::Instance().AddUrl(HttpProtocolType::Heart, "/heart");
    HttpManager::Instance().Send(HttpProtocolType::Heart);
    EXPECT_TRUE(IsAsked("/heart"));
    EXPECT_EQ(server.Calls().back().Header("token"), "secret-1001");

    // The code 1006 refuses the token. The next request must go out without it, though nobody has
    // logged out.
    server.ReplaceAnswers("/data/user/ext", [](const std::string&, const WebServer::Line& line) {
        line.Answer(R"({"code":1006,"msg":"expired"})");
    });
    HttpManager::Instance().UploadUserExtNet("hat");
    EXPECT_TRUE(RunUntil([&] { return log.Count("Code:1006 Msg:expired") == 1; }));
    HttpManager::Instance().GetUserAttachment();
    EXPECT_TRUE(IsAsked("/data/attachment/get"));
    EXPECT_EQ(server.Calls().back().Header("token"), "")
        << "a token that the service has refused must not be sent again";
    // Every token that the server hands out begins with this word, so one search covers them all.
    EXPECT_EQ(log.Count("secret"), 0);
    EXPECT_EQ(log.Count("\"level\""), 0) << "the log must not contain the player's data either";
}

TEST(PrivateAddress, IsHttpsOrThisMachine) {
    for (const auto url : {"https://a.example", "http://127.0.0.1:80/x", "http://localhost", "http://[::1]:9/"})
        EXPECT_TRUE(IsPrivateAddress(url)) << url;
    for (const auto url : {"http://a.example", "http://127.0.0.1.example", "http://127.0.0.1:80@a.example/",
                           "http://localhost@a.example", "file:///x", ""})
        EXPECT_FALSE(IsPrivateAddress(url)) << url;
}

TEST_F(Account, TheTokenIsNotSentWhereOthersCouldReadIt) {
    HttpManager& http = HttpManager::Instance();
    http.Dispose();
    // Takes the port from the real address, from its last colon on. The calls still reach the
    // server, but by an address that doesn't count as this machine.
    http.Init("http://0.0.0.0" + server.At().substr(server.At().rfind(':')));
    EXPECT_FALSE(LogIn("anna"));
    // The login itself is sent, and so is one more call. That one has no token, so the server
    // answers it with code 1004.
    EXPECT_EQ(server.Calls().size(), 2u);
    EXPECT_EQ(server.Calls().back().Header("token"), "");
    EXPECT_EQ(log.Count("Code:1004"), 1) << "the log must say why the login failed";
}

TEST_F(Account, BadAnswersChangeNothingAndAreNamedOnce) {
    LogIn("anna");
    PlayTo(5);
    EXPECT_TRUE(HasArrived("anna", 5));
    RunFrames(30);
    // Makes the service newer than the phone, so that each login has to ask for the versions and
    // then download. Otherwise the cases for the download would never be reached.
    server.Put("anna", levelKey, R"({"level":9})");

    const std::string versions = "/data/private/version", get = "/data/private/get";
    // The first text is 9 << 20 = 9,437,184 spaces. The second opens 1 << 20 = 1,048,576 arrays
    // inside each other, which would exhaust the stack of a parser that descends recursively
    // without a limit.
    const std::string huge(9 << 20, ' '), deep = std::string(1 << 20, '[') + std::string(1 << 20, ']');
    // Each case spoils one answer, of the versions or of the download. The saves among them are
    // chosen to leave a trace if accepted: level 2 from the replayed one, level 1 from the one cut
    // off, and an exception in UpdateDataCallBack() from the one of another kind.
    const struct {
        const char* name;
        std::string path, answer;
    } cases[] = {
        {"garbage", versions, "<html>busy</html>"},
        {"cut off", versions, R"({"code":0,"data":{"version":{"Gar)"},
        {"empty", versions, ""},
        {"oversized", versions, huge},
        {"of a million levels", versions, R"({"code":0,"data":)" + deep + "}"},
        {"without a code", versions, R"({"data":{"version":{}}})"},
        {"without versions", versions, R"({"code":0,"data":{}})"},
        {"a version that is no number", versions, R"({"code":0,"data":{"version":{"Garden.LevelDataManager":"x"}}})"},
        {"a refusal", versions, R"({"code":77,"msg":"no"})"},
        {"garbage", get, "oops"},
        {"without data", get, R"({"code":0,"data":null})"},
        {"another key", get, R"({"code":0,"data":{"data":{"Garden.../../x":"{}"},"version":{"Garden.../../x":9}}})"},
        {"a save of a million levels", get, R"({"code":0,"data":{"data":{"Garden.LevelDataManager":)" + deep + "}}}"},
        {"replayed", get,
         R"({"code":0,"data":{"data":{"Garden.LevelDataManager":"{\"level\":2}"},
             "version":{"Garden.LevelDataManager":1}}})"},
        {"a save cut off", get,
         R"({"code":0,"data":{"data":{"Garden.LevelDataManager":"{\"lev"},"version":{"Garden.LevelDataManager":99}}})"},
        {"a save of another kind", get,
         R"({"code":0,"data":{"data":{"Garden.LevelDataManager":"[\"broken\"]"},
             "version":{"Garden.LevelDataManager":99}}})"},
    };
    // A bad answer may be noticed by the network layer or by the code that reads the saves. The
    // sum must rise by one, so the two must not both complain.
    const auto complaints = [&] { return log.Count("GameData", Severity::Warning) + log.Count("NetHtpp"); };
    for (const auto& each : cases) {
        server.ReplaceAnswers(each.path,
                              [&](const std::string&, const WebServer::Line& line) { line.Answer(each.answer); });
        const int before = complaints();
        EXPECT_FALSE(LogIn("anna")) << each.name;
        EXPECT_EQ(complaints() - before, 1) << each.name;
        EXPECT_EQ(Level(), 5) << each.name;
        server.RestoreAnswers();
    }
    server.ReplaceAnswers(get, [](const std::string& answer, const WebServer::Line& line) {
        // The body is complete and correct, but shorter than the 1000 bytes announced. The client
        // must reject it because of its length alone.
        line.Send("HTTP/1.1 200 OK\r\nContent-Length: 1000\r\n\r\n" + answer);
    });
    EXPECT_FALSE(LogIn("anna")) << "the connection was interrupted";
    EXPECT_EQ(Level(), 5);
    EXPECT_EQ(server.SavesOf("anna")[levelKey].text, R"({"level":9})") << "the older save must not be uploaded either";

    server.RestoreAnswers();
    // Also shows that no version from the bad answers was kept: after a stored 99, the true save
    // of the service would look older than the one on the phone.
    EXPECT_TRUE(LogIn("anna"));
    EXPECT_EQ(Level(), 9);

    for (const std::string& path : {versions, get}) {
        server.Put("anna", levelKey, R"({"level":15})");
        server.ReplaceAnswers(path, [](const std::string&, const WebServer::Line& line) { line.Answer("oops"); });
        EXPECT_FALSE(LogIn("anna"));
        // The phone knows that its sync has failed, so these levels must stay on the device
        // instead of going out over level 15.
        PlayTo(10);
        PlayTo(11);
        // Gives a wrong upload time to arrive; normally this runs into its limit.
        RunUntil([&] { return IsUploaded("anna", 11); }, 100);
        EXPECT_EQ(server.SavesOf("anna")[levelKey].text, R"({"level":15})")
            << "the newer save of the service must not be replaced";
        server.RestoreAnswers();
        EXPECT_TRUE(LogIn("anna"));
    }
}

TEST_F(Account, RequestsWithoutTheirRecordAreNotSent) {
    using enum HttpProtocolType;
    for (const HttpProtocolType type : {UpLoadPlayerData, Version, CutoverLogin}) {
        HttpManager::Instance().Send(type);
        // The type is part of the message, so each request must be refused under its own number.
        EXPECT_EQ(log.Count(fmt::format("请求数据不合法协议号[{}]", int(type))), 1);
    }
    HttpManager::Instance().RequestServerTime();
    EXPECT_TRUE(IsAsked("/sys/nowTime")) << "this request needs no record";
    // The one recorded call is the server time, which shows that none of the refused requests went
    // out.
    EXPECT_EQ(server.Calls().size(), 1u);
    HttpManager::Instance().Dispose();
    // The function decides for each type whether it may go without a record. Here that is Version
    // alone, so CutoverLogin is still held back and the total rises by one.
    HttpManager::Instance().Init(server.At(), [](HttpProtocolType type) { return type == Version; });
    HttpManager::Instance().Send(CutoverLogin);
    HttpManager::Instance().Send(Version);
    EXPECT_TRUE(IsAsked("/data/private/version")) << "Init() was told that this request may be sent without a record";
    EXPECT_EQ(server.Calls().size(), 2u);
}

TEST_F(Account, ALogoutEndsTheExchange) {
    LogIn("anna");
    HttpManager::Instance().RequestLoginOut(1, "anna");
    EXPECT_TRUE(RunUntil([&] { return log.Count("[LoginOut]收到服务器响应") == 1; }));
    // Counted after the answer to the logout, so the logout itself is not among the calls that
    // follow.
    const size_t before = server.Calls().size();
    PlayTo(3);
    // This request needs no login and is sent last. If it is the only new call, the save before it
    // was not uploaded.
    HttpManager::Instance().RequestServerTime();
    EXPECT_TRUE(IsAsked("/sys/nowTime", before));
    EXPECT_EQ(server.Calls().size(), before + 1);
    EXPECT_EQ(server.Calls().back().Header("token"), "");
}

TEST_F(Account, ClearingTheDeviceKeepsTheProgressOfTheAccount) {
    LogIn("anna");
    PlayTo(5);
    EXPECT_TRUE(HasArrived("anna", 5));
    LocalFileStore::ClearLocalData();
    EXPECT_EQ(Level(), 1);
    PlayTo(2);
    // Ends early only if the save on the service changes, which is the mistake this test looks
    // for.
    RunUntil([&] { return !IsUploaded("anna", 5); }, 100);
    EXPECT_TRUE(IsUploaded("anna", 5)) << "the progress of the next player must not be uploaded for anna";
    Start("phone");
    // The level played after clearing belongs to the device and must survive a restart, though it
    // went to no account.
    EXPECT_EQ(Level(), 2);
}

TEST_F(Account, AGameBeginsWithTheProgressOfAllDevices) {
    // Notes the level at the moment the game begins. As a level is at least 1 here, 0 means that
    // the game hasn't begun.
    struct Home : IControl {
        void OnInit() override { level = Level(); }
        int level = 0;
    } home;
    MineGameLogicModule module;
    module.RegisterLogicCtr(home);
    TaskScope starts;
    const auto start = [&] {
        home.level = 0;
        starts.Run(&MineGameLogicModule::InitCtrl, &module, true);
    };
    server.Put("anna", levelKey, R"({"level":30})");
    // Names the guest without logging in; that is left to the start of the game.
    GuestLogin::Instance().Init(server.At(), "anna");
    start();
    EXPECT_EQ(home.level, 0) << "the game must wait for the account service";
    EXPECT_TRUE(RunUntil([&] { return home.level > 0; }));
    EXPECT_EQ(home.level, 30);

    server.Put("anna", levelKey, R"({"level":31})");
    std::atomic<bool> isReleased = false, isSent = false;
    server.ReplaceAnswers("/data/private/get", [&](const std::string& answer, const WebServer::Line& line) {
        line.WaitFor([&] { return isReleased.load(); });
        line.Answer(answer);
        isSent = true;
    });
    start();
    ASSERT_TRUE(IsAsked("/data/private/get", server.Calls().size()));
    // Lets the game give up waiting for the download, which is still held back.
    RunFrames(6, 1);
    EXPECT_EQ(home.level, 30) << "without an answer, the game starts with the progress of this device";
    isReleased = true;
    EXPECT_TRUE(RunUntil([&] { return isSent.load(); }));
    RunFrames(10);
    EXPECT_EQ(Level(), 30) << "a late answer must not change the progress of a running game";

    Start("phone");
    PlayTo(32);
    // The service has level 31 at version 2, and the phone has level 30 from version 1. Two
    // offline saves take the phone to 3, while a single one would only draw level.
    PlayTo(33);
    server.RestoreAnswers();
    isReleased = false;
    // Holds back only the answers to uploads. The versions arrive, so the game can know that its
    // own progress is the newest, and has no reason to wait longer.
    server.ReplaceAnswers("/data/private/update", [&](const std::string& answer, const WebServer::Line& line) {
        line.WaitFor([&] { return isReleased.load(); });
        line.Answer(answer);
    });
    GuestLogin::Instance().Init(server.At(), "anna");
    start();
    EXPECT_TRUE(RunUntil([&] { return home.level == 33; }, 4000)) << "the game must not wait for uploads";
    RunFrames(6, 1);
    isReleased = true;
    PlayTo(34);
    EXPECT_TRUE(HasArrived("anna", 34));
}

TEST_F(Account, ASilentServiceDoesNotHoldUpTheGame) {
    LogIn("anna");
    PlayTo(5);
    server.ReplaceAnswers("/data/private/version",
                          [](const std::string&, const WebServer::Line& line) { line.WaitFor([] { return false; }); });
    const size_t before = server.Calls().size();
    BeginLogin("anna");
    ASSERT_TRUE(IsAsked("/data/private/version", before));
    // Long enough for the login to give up by itself. It then counts as ended but not as complete,
    // and the game keeps the level of the device.
    RunFrames(31, 1);
    EXPECT_FALSE(GuestLogin::Instance().IsLogining());
    EXPECT_FALSE(GuestLogin::Instance().IsComplete());
    EXPECT_EQ(Level(), 5);
    EXPECT_EQ(log.Count("Timeout"), 1);
}

}  // namespace
}  // namespace framework
