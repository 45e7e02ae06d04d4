/*
 * Checks that saves come back from the disk after a normal end, a damaged file, a failed write or
 * a killed process. The tests change the data of two small managers, write them with Save and call
 * Start, which begins the application anew on the same folder, so what they compare afterwards was
 * read from files. The variables of UserDataPrefs have a file of their own beside those of the
 * managers. The tests near the end fork processes and kill them while they save.
 */
#include "engine/core/json.h"
#include "framework/data/data_manager_pool.h"
#include "framework/data/login_state.h"
#include "framework/files/file_manager.h"
#include "framework/files/game_path.h"
#include "framework/files/local_file_store.h"
#include "framework/json/json.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"
#include "tests/framework/game_test.h"

#include <sys/resource.h>
#include <sys/wait.h>

#include <algorithm>
#include <chrono>
#include <csignal>
#include <fstream>
#include <random>
#include <thread>

namespace framework {

// A new purse has 10 gold, so a 10 in the tests means that no save was read. The ballast serves to
// make the file large.
struct Purse {
    int gold = 10;
    std::string ballast;
};
DESCRIBE(Purse, gold, ballast)

namespace {

class PurseDataManager : public DataManagerBase {
public:
    PurseDataManager() : DataManagerBase("PurseDataManager") {}
    // Starts from a new purse, so a second call doesn't keep values from before. An empty text
    // means that there is no save yet; a text that is no purse throws, and the file is then
    // treated as damaged.
    void OnInit() override {
        purse = Purse();
        const std::string text = ReadLocalData();
        if (text.empty()) return;
        const std::optional<Purse> read = Tools::Json::ToObject<Purse>(text);
        if (!read) throw std::runtime_error("no purse");
        purse = *read;
    }
    void OnSave() override {
        // Lets a test see what the pool does when a manager fails.
        if (isBroken) throw std::runtime_error("torn");
        SaveLocalData(Tools::Json::ToJson(purse));
    }
    void OnRelease() override {
        if (isBroken) throw std::runtime_error("torn");
    }
    void UpdateDataCallBack(const std::string& text) override { purse = *Tools::Json::ToObject<Purse>(text); }

    Purse purse;
    bool isBroken = false;
};

// Has the same save name as its base class but is registered for another game, so the pool must
// tell the two apart by the game.
class OtherDataManager : public PurseDataManager {};
// Stores a bare text without JSON, so it has no form of its own that a test would have to respect.
class SkinDataManager : public DataManagerBase {
public:
    SkinDataManager() : DataManagerBase("SkinDataManager") {}
    void OnInit() override { skin = ReadLocalData(); }
    void OnSave() override { SaveLocalData(skin); }
    std::string skin;
};

struct Login : ILoginProcedure {
    void Init(const std::string&, const std::string&) override {}
    void loginCallback(int, const std::string&) override {}
};

// Writes down the calls in their order, so a test can compare the whole course with one text.
struct Cloud : CloudSaves {
    void AddGameVer(const std::string& key) override { calls += "version "; }
    void ForgetGameVer(const std::string& key) override { calls += "lost "; }
    void QueueUpload(const std::string& key, const std::string& text) override { calls += "upload "; }
    void RequestPlayerData(const std::string& key) override { calls += "request "; }
    void ForgetPlayer() override { calls += "forget "; }
    std::string calls;
};

class SavedData : public GameTest {
protected:
    SavedData() { Start(); }

    /// Restarts the application on the same device.
    void Start() {
        Restart();
        AppSetting::Instance().MineGameName = "Garden";
        // The variables come first because they hold the user's ID, on which the folder of the
        // saves depends. The managers must be registered before the pool's OnInit, which reads
        // their saves from that folder.
        UserDataPrefs::OnInit();
        GamePath::Instance().FindMineGamePath();
        DataManagerPool& pool = DataManagerPool::Instance();
        pool.Register<PurseDataManager>("Garden");
        // With false, the save stays out of the player's account and is the same before and after
        // a login.
        pool.Register<SkinDataManager>("Garden", false);
        pool.Register<OtherDataManager>("Closet");
        pool.OnInit();
    }
    static PurseDataManager& Purses() { return *DataManagerPool::Instance().GetModel<PurseDataManager>(); }
    static SkinDataManager& Skins() { return *DataManagerPool::Instance().GetModel<SkinDataManager>(); }
    static void Save() {
        UserDataPrefs::OnSave();
        DataManagerPool::Instance().SaveData();
        // Files may still be waiting when SaveData returns; Finish has them written before the
        // test looks at them.
        FileManager::Finish();
    }
    std::string FileOf(std::string_view name) const { return folder + "/LocalFile/" + std::string(name); }
    /// Overwrites a file in place, as a faulty disk does. Also deletes its copy, unless `keepsCopy`.
    static void Overwrite(const std::string& path, std::string_view bytes, bool keepsCopy = false) {
        if (!keepsCopy) Files::DropCopy(path);
        std::ofstream(path, std::ios::binary).write(bytes.data(), std::streamsize(bytes.size()));
    }
};

TEST_F(SavedData, OutlivesTheApplication) {
    Purses().purse.gold = 75;
    Skins().skin = "rose";
    GlobalData::MusicGameVolume.Set(.25f);
    GlobalData::CommonGold.Set(3);
    GlobalData::SetLoginUserID("42");
    GlobalData::IsSynLocalData.Set(1);
    Save();
    EXPECT_EQ(DataManagerPool::Instance().GetModel<OtherDataManager>(), nullptr)
        << "this save manager belongs to another game";
    EXPECT_THROW(DataManagerPool::Of<OtherDataManager>(), GameFrameException);

    Start();
    // The skins come back in spite of the login, unlike the purse below, because they don't belong
    // to an account.
    EXPECT_EQ(Skins().skin, "rose");
    EXPECT_EQ(GlobalData::MusicGameVolume.Get(), .25f);
    EXPECT_EQ(GlobalData::SoundGameVolume.Get(), 1);
    EXPECT_EQ(GlobalData::CommonGold.Get(), 3);
    EXPECT_EQ(GlobalData::LoginUserID(), "42");
    EXPECT_EQ(GlobalData::IsSynLocalData.Get(), 1);
    EXPECT_EQ(Purses().purse.gold, 10) << "after the login, the player has a separate folder";
    // Without the ID, the path leads back to the folder from before the login, where the 75 gold
    // still are. The path has to be found again before OnInit reads from it.
    GlobalData::SetLoginUserID("");
    GamePath::Instance().ReshMineGameDataPath();
    Purses().OnInit();
    EXPECT_EQ(Purses().purse.gold, 75);
}

TEST_F(SavedData, SurvivesATextThatWasCutWithinALetter) {
    Purses().purse.gold = 75;
    // C3 begins a letter of two bytes whose second one is missing. Such a byte must become a
    // question mark, or the text would make the whole save unreadable; the complete ë in the other
    // text must stay.
    Purses().purse.ballast = "Zo\xC3";
    Skins().skin = "ros\xE9 Zoë";
    Save();
    Start();
    EXPECT_EQ(Purses().purse.gold, 75);
    EXPECT_EQ(Purses().purse.ballast, "Zo?");
    EXPECT_EQ(Skins().skin, "ros? Zoë");
}

TEST_F(SavedData, DamagedFilesAreSetAsideAndNothingElseIsLost) {
    const std::string purse = FileOf("Garden/PurseDataManager.txt"), prefs = FileOf("UserData/UserData.txt");
    Skins().skin = "rose";
    Purses().purse.gold = 75;
    Save();
    const std::string good = *Files::Read(purse);
    // Never saved. Start must give 10 gold, neither these 5 from memory nor the 75 from the
    // damaged file.
    Purses().purse = Purse{5, "x"};

    // The first three can't be deciphered as a save. The last two are properly encrypted but hold
    // no purse, so the fault shows only when the text is read.
    const std::pair<const char*, std::string> damages[] = {
        {"truncated", good.substr(0, good.size() - 4)},
        {"cut within a word", good.substr(0, 7)},
        {"foreign", "just a letter to a friend"},
        {"another record", LocalFileStore::Encrypt("[]x", LocalFileStore::Key::File)},
        {"a text of another kind", LocalFileStore::Encrypt("rose", LocalFileStore::Key::Save)},
        {"a value that doesn't fit", LocalFileStore::Encrypt(R"({"gold":"much"})", LocalFileStore::Key::Save)},
    };
    int count = 0;
    for (const auto& [name, bytes] : damages) {
        Overwrite(purse, bytes);
        Overwrite(prefs, bytes);
        const int before = log.Count("is unreadable");
        Start();
        // Writes new files in place of the damaged ones, which must have been moved away by then.
        Save();
        EXPECT_EQ(log.Count("is unreadable") - before, 2) << name;
        EXPECT_EQ(Purses().purse.gold, 10) << name;
        EXPECT_EQ(Skins().skin, "rose") << name;
        // The files set aside end in .damaged, .damaged2 and so on up to .damaged6, so a later one
        // doesn't replace an earlier one.
        const std::string number = ++count == 1 ? "" : std::to_string(count);
        EXPECT_EQ(Files::Read(purse + ".damaged" + number), bytes) << name;
        EXPECT_EQ(Files::Read(prefs + ".damaged" + number), bytes) << name;
    }
}

TEST_F(SavedData, ADamagedFileIsReplacedByItsCopy) {
    const std::string purse = FileOf("Garden/PurseDataManager.txt"), prefs = FileOf("UserData/UserData.txt");
    // Can be deciphered, but the value doesn't fit. The copy must step in for this fault too, not
    // just for unreadable bytes.
    const std::string foreign = LocalFileStore::Encrypt(R"({"gold":"much"})", LocalFileStore::Key::Save);
    int gold = 20;
    for (const std::string& damage : {std::string(), std::string("noise"), foreign}) {
        Purses().purse.gold = ++gold;
        GlobalData::CommonGold.Set(gold);
        // The second pass shows that the copy can be used more than once: after a repair, the next
        // save has to provide a copy again.
        for (int times = 1; times <= 2; ++times) {
            Save();  // also makes a new copy
            Overwrite(purse, damage, true);
            Overwrite(prefs, damage, true);
            Start();
            EXPECT_EQ(Purses().purse.gold, gold) << damage << times;
            EXPECT_EQ(GlobalData::CommonGold.Get(), gold) << damage << times;
        }
    }
}

TEST_F(SavedData, AFileThatIsUnreadableForAWhileIsNotOverwritten) {
    const std::string purse = FileOf("Garden/PurseDataManager.txt");
    Purses().purse.gold = 75;
    Save();
    std::filesystem::rename(purse, purse + "2");
    std::filesystem::create_directory(purse);  // the device refuses to read it
    EXPECT_EQ(FileManager::FindUnreadable(folder), "") << "only unreadable files count, not folders";
    Start();
    EXPECT_EQ(Purses().purse.gold, 75) << "the save must be restored from its backup";
    // Without the copy, nothing can be restored. The save must then be left alone, because what
    // can't be read now may be readable later; writing a new purse would destroy the 75 gold.
    Files::DropCopy(purse);
    Start();
    Save();
    EXPECT_TRUE(std::filesystem::is_directory(purse));
    EXPECT_FALSE(FileManager::IsSaved(purse));
    std::filesystem::remove(purse);
    std::filesystem::rename(purse + "2", purse);
    Start();
    EXPECT_EQ(Purses().purse.gold, 75);

    // A link to itself can't be opened, so it counts as unreadable.
    std::filesystem::create_symlink("loop", FileOf("loop"));
    EXPECT_EQ(FileManager::FindUnreadable(folder), FileOf("loop"));
}

TEST_F(SavedData, IntactVariablesOfADamagedFileAreKept) {
    const std::string path = FileOf("UserData/UserData.txt");
    UserDataPrefs::DeleteAll();
    for (const std::string key : {"a", "b", "c"}) UserDataPrefs::SetString(key, "a rose of " + key);
    Save();
    const std::string whole = *Files::Read(path);
    int most = 0;
    // Cuts the file at lengths 1, 4, 7 and so on. Each round logs one more unreadable file, which
    // (length + 2) / 3 counts: 1, 2, 3.
    for (size_t length = 1; length < whole.size(); length += 3) {
        Overwrite(path, whole.substr(0, length));
        Start();
        EXPECT_EQ(log.Count("UserData.txt' is unreadable"), int(length + 2) / 3) << length;
        EXPECT_FALSE(Files::Exists(path)) << "the damaged file must be renamed";
        int found = 0;
        for (const std::string key : {"a", "b", "c"}) {
            if (!UserDataPrefs::HasKey(key)) continue;
            // A variable that is found must be complete; a cut one has to be missing rather than
            // shortened.
            EXPECT_EQ(UserDataPrefs::GetString(key), "a rose of " + key);
            ++found;
        }
        most = std::max(most, found);
    }
    // Every cut takes at least the last byte, so the last variable is lost, but the best cut must
    // still yield the two before it.
    EXPECT_EQ(most, 2);
}

TEST_F(SavedData, AnEmptyFileIsAFreshStart) {
    // The copy is deleted as well; with a copy, an empty file would be restored from it.
    Overwrite(FileOf("Garden/PurseDataManager.txt"), "");
    Start();
    EXPECT_EQ(Purses().purse.gold, 10);
    EXPECT_EQ(log.Count("PurseDataManager.txt' is empty"), 1);
}

TEST_F(SavedData, AFailedWriteIsTriedAgain) {
    Login login;
    LoginState::Instance().procedure = &login;
    const std::string path = FileOf("Garden/SkinDataManager.txt");
    std::filesystem::create_directories(path + "/taken");  // a folder with content can't be overwritten
    Skins().skin = "rose";
    Save();
    EXPECT_EQ(log.Count("Cannot write " + path), 1);
    std::filesystem::remove_all(path);
    // The skin hasn't changed since the failed attempt. It must be written all the same, so a
    // failed write must not count as saved.
    Save();
    EXPECT_TRUE(Files::Exists(path));
    EXPECT_EQ(log.Count("[SkinDataManager]"), 0);
    const int lines = log.Count("数据没有发生变化，不存储");
    DataManagerPool::Instance().SaveData();
    EXPECT_EQ(log.Count("[SkinDataManager]"), 1) << "unchanged data must not be written again";
    EXPECT_EQ(log.Count("数据没有发生变化，不存储"), lines + 1) << "one line must name all unchanged saves";
}

TEST_F(SavedData, OneBrokenManagerDoesNotStopTheOthers) {
    Purses().isBroken = true;
    Skins().skin = "rose";
    Save();
    EXPECT_EQ(log.Count("保存数据[PurseDataManager]时发生异常=torn"), 1);
    EXPECT_TRUE(Files::Exists(FileOf("Garden/SkinDataManager.txt")));
    // The purse throws here too, and the pool must catch it as it does when saving.
    EXPECT_NO_THROW(DataManagerPool::Instance().OnRelease());
    DataManagerPool::Instance().OnInit();
    EXPECT_EQ(Skins().skin, "rose") << "the save must be readable when the next game starts";
}

TEST_F(SavedData, WaitsForALoginButNotAtTheEnd) {
    Login login;
    const std::string path = FileOf("Garden/SkinDataManager.txt");
    login.SetLogining(true);
    Save();
    // Even Finish must leave the file unwritten while the login is running.
    EXPECT_FALSE(Files::Exists(path));
    login.SetLogining(false);
    FileManager::Finish();
    EXPECT_TRUE(Files::Exists(path)) << "saves requested during the login must be written after it";

    Skins().skin = "rose";
    login.SetLogining(true);
    // With true, the saves are written in spite of the login, as the application is about to end
    // and there is no later chance.
    DataManagerPool::Instance().SaveData(true);
    Start();
    EXPECT_EQ(Skins().skin, "rose");
}

TEST_F(SavedData, GoesToTheAccountsServiceToo) {
    Cloud cloud;
    DataManagerPool& pool = DataManagerPool::Instance();
    pool.cloud = &cloud;
    pool.SaveData();
    EXPECT_EQ(cloud.calls, "") << "nobody is logged in";

    LoginState::Instance().accountType = AccountType::Tourist;
    Purses().purse.gold = 1;
    pool.SaveData();
    // The exchange also empties the record for the next step. The version must be announced before
    // the upload.
    EXPECT_EQ(std::exchange(cloud.calls, ""), "version upload ") << "the skins are not stored in the account";
    Purses().purse.gold = 2;
    // Uploads just the named saves, without a new version; a name that no manager has is passed
    // over.
    pool.UploadKeys({"PurseDataManager", "SomethingElse"});
    EXPECT_EQ(cloud.calls, "upload ");
    // Start follows without a Save, so the pool itself must have stored what the server sent.
    pool.OnServerData("PurseDataManager", R"({"gold":99})");
    Start();
    EXPECT_EQ(Purses().purse.gold, 99);
}

TEST_F(SavedData, CanBeDeletedByThePlayer) {
    Skins().skin = "rose";
    GlobalData::CommonGold.Set(3);
    Save();
    // A reference rather than a copy, so it shows whether the object was emptied in place or
    // replaced.
    const SkinDataManager& held = Skins();
    LocalFileStore::ClearLocalData();
    EXPECT_EQ(&Skins(), &held) << "the running game must keep using the same object";
    EXPECT_EQ(held.skin, "");
    // Saving after the deletion must not bring the old values back.
    Save();
    Start();
    EXPECT_EQ(Skins().skin, "");
    EXPECT_EQ(GlobalData::CommonGold.Get(), 0);
}

/// The payment and what is bought with it are saved in two files.
TEST_F(SavedData, AKilledSaveNeverTearsAPurchase) {
    std::mt19937 chance(1);
    int old = 0, fresh = 0;
    double wait = 3000;
    for (int round = 0, last = 0; round < 100; ++round) {
        Purses().purse.gold = last;
        Skins().skin = std::to_string(last);
        // Finishes all writing before the fork, so the round begins with a known state on the
        // disk.
        Save();
        const pid_t child = fork();
        if (child == 0) {
            Purses().purse.gold = last + 1;
            Skins().skin = std::to_string(last + 1);
            DataManagerPool::Instance().SaveData();
            // Keeps the child there until it is killed. It must not return into the test, where it
            // would run the remaining rounds as well.
            pause();
            _exit(0);
        }
        // Sleeps between half and one and a half times `wait`: 3000 gives 1500 to 4499
        // microseconds.
        std::this_thread::sleep_for(std::chrono::microseconds(int(wait) / 2 + chance() % int(wait)));
        kill(child, SIGKILL);
        // The child must be gone before the files are read.
        waitpid(child, nullptr, 0);

        Start();
        ASSERT_EQ(std::to_string(Purses().purse.gold), Skins().skin) << "round " << round;
        const bool isOld = Purses().purse.gold == last;
        (isOld ? old : fresh)++;
        // Waits longer after an old state and shorter after a new one, for example 3300 or 2700
        // after 3000. So the kills gather around the moment of writing, where a torn save would
        // show. The minimum of 1 keeps the modulo above from dividing by zero.
        wait = std::max(wait * (isOld ? 1.1 : .9), 1.);
        last = Purses().purse.gold;
    }
    EXPECT_GT(old, 10) << "too few processes were killed before they had saved";
    EXPECT_GT(fresh, 10) << "too few processes had saved before they were killed";
}

TEST_F(SavedData, AFullDiskNeverTearsAPurchase) {
    const auto save = [](int gold) {
        Purses().purse = {gold, std::string(20'000, 'x')};
        Skins().skin = std::to_string(gold);
        Save();
    };
    save(1);
    rlimit usual;
    getrlimit(RLIMIT_FSIZE, &usual);
    // No file may grow beyond 10,000 bytes. The purse with its 20,000 letters can't be written
    // then, but the small skin file could, and that is the half purchase which must not happen.
    // The hard limit stays, so the soft one can be raised again.
    const rlimit full{10'000, usual.rlim_max};
    // The system sends this signal when a file passes the limit, and it would end the test.
    // Ignored, the write just fails with an error.
    const auto before = std::signal(SIGXFSZ, SIG_IGN);
    setrlimit(RLIMIT_FSIZE, &full);
    save(2);
    setrlimit(RLIMIT_FSIZE, &usual);
    std::signal(SIGXFSZ, before);
    Start();
    EXPECT_EQ(Purses().purse.gold, 1);
    EXPECT_EQ(Skins().skin, "1");
    // After the failure, a later save must work normally again.
    save(3);
    Start();
    EXPECT_EQ(Purses().purse.gold, 3);
    EXPECT_EQ(Skins().skin, "3");
}

TEST_F(SavedData, SaveSoonWritesWithinHalfASecond) {
    Purses().purse.gold = 75;
    DataManagerPool::Instance().SaveSoon();
    // Nothing else asks for the save, so these 30 frames must start it; Finish merely waits for
    // the file.
    RunFrames(30);
    FileManager::Finish();
    EXPECT_TRUE(Files::Exists(FileOf("Garden/PurseDataManager.txt")));
}

/// Kills a process at any moment while it saves. Afterwards the file has its old or its new content.
TEST_F(SavedData, AKilledSaveLeavesTheOldOrTheNewState) {
    // A long text keeps the writing busy for longer, so more kills fall into it.
    const std::string ballast(20'000, 'x');
    std::mt19937 chance(1);
    int old = 0, fresh = 0;
    double wait = 1000;  // microseconds; adapts to the moment of writing, however busy the machine is
    Purses().purse = {0, ballast};
    // The first round needs an old state on the disk, because its child may be killed before it
    // has written anything.
    Purses().OnSave();
    FileManager::Finish();

    for (int round = 0, last = 0; round < 150; ++round) {
        const pid_t child = fork();
        if (child == 0) {
            Purses().purse = {last + 1, ballast};
            Purses().OnSave();
            pause();
            _exit(0);
        }
        std::this_thread::sleep_for(std::chrono::microseconds(int(wait) / 2 + chance() % int(wait)));
        kill(child, SIGKILL);
        waitpid(child, nullptr, 0);

        // Reads the file again without a restart; the parent's memory still has the old purse, as
        // the child changed its own.
        Purses().OnInit();
        // The full length shows that the file isn't cut, and the gold then tells which of the two
        // saves it is.
        ASSERT_EQ(Purses().purse.ballast.size(), ballast.size()) << "round " << round;
        ASSERT_THAT(Purses().purse.gold, testing::AnyOf(last, last + 1)) << "round " << round;
        const bool isOld = Purses().purse.gold == last;
        (isOld ? old : fresh)++;
        wait = std::max(wait * (isOld ? 1.1 : .9), 1.);
        last = Purses().purse.gold;
    }
    EXPECT_GT(old, 10) << "too few processes were killed before they had saved";
    EXPECT_GT(fresh, 10) << "too few processes had saved before they were killed";
}

}  // namespace
}  // namespace framework
