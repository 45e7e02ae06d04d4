/*
 * Kills the game at random moments, starts it again from the same folder and checks that no
 * payment is made twice. The test forks a child for each life, in which Play() taps its way
 * through the game while Journal appends a line to a file at each start and at each save that
 * changed something. The parent counts these lines to choose the moment of the kill, and in the
 * end Check() replays the whole file. Journal::file must be open before the first game is built,
 * because the children inherit it.
 */
#include "engine/platform/temporary_folder.h"
#include "framework/data/data_manager_pool.h"
#include "tests/watersort/game.h"
#include "watersort/extras/day_reward/day_reward_data.h"
#include "watersort/extras/drops/endgame_level_control.h"
#include "watersort/extras/gifts/gift_level_ctrl.h"
#include "watersort/extras/hunts/n_treasure_level_ctrl.h"
#include "watersort/extras/races/race_data.h"
#include "watersort/extras/sticks/stick_level_control.h"
#include "watersort/extras/trophies/trophy_level_ctrl.h"
#include "watersort/player/progress/level_manager.h"
#include "watersort/player/tasks/task_manager.h"

#include <fcntl.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <cstdio>
#include <fstream>
#include <random>
#include <string>
#include <thread>
#include <vector>

namespace watersort {
namespace {

// Marks the line of a start. What follows it must match an earlier line letter by letter.
constexpr std::string_view beginning = "begins with ";

/// Records what the player has whenever the game saves it, and again whenever the game starts.
class Journal : public DataManagerBase {
public:
    Journal() : DataManagerBase("Journal") {}
    // Written even if nothing has changed, since Check() has to see where each life began.
    void OnInit() override { Write(fmt::format("{}{}", beginning, Account())); }
    void OnSave() override {
        // std::exchange keeps the new account and returns the old one, so a save that changes
        // nothing leaves no line. After a start, last is empty, so the first save of a life is
        // written even if it equals the line of the start.
        if (const std::string account = Account(); std::exchange(last, account) != account) Write(account);
    }

    static inline int file = -1;

private:
    /// Returns the player's coins, and everything that can still bring some.
    static std::string Account() {
        const LevelData& progress = SavedProgress();
        const NTreasureLevelData& hunt = DataManagerPool::Of<NTreasureLevelManager>().data;
        const WheelEvDayRewardData& wheel = DataManagerPool::Of<WheelEvDayRewardManager>().data;
        // Check() relies on this form: the coins must come first, and the first semicolon must
        // separate them from the rest.
        return fmt::format("{} coins; level {}, gifts {}, prize {}, keys {}, boxes {}, spins {}+{} after {}, videos {}",
                           progress.coinNum, progress.curMaxLevelIndex,
                           DataManagerPool::Of<GiftLevelManager>().data.giftNum,
                           DataManagerPool::Of<RaceLevelManager>().data.resultRank, hunt.haveKeyNum,
                           std::ranges::count(hunt.curBoxStates, 1), wheel.isCanFreeGet, wheel.canVideoGetCount,
                           wheel.getDayLimitTimeSpam_Max, DataManagerPool::Of<TaskManager>().data.videoPlayTimes);
    }
    /// Writes without a buffer, so that the line survives a sudden end.
    static void Write(std::string line) {
        // The newline goes out in the same call as the text, so that no kill can come between
        // them.
        line += '\n';
        if (write(file, line.data(), line.size()) < 0) _exit(1);
    }

    std::string last;
};

/// Plays by taps until the process is killed: wins each level with one pour, and accepts whatever opens.
[[noreturn]] void Play(const std::string& folder, int64_t time) {
    const auto build = [] {
        DataManagerPool::Instance().Register<Journal>(std::string(gameName));
        BuildMainScene();
    };
    constexpr int wherePlayerIs = 0;
    Game game(wherePlayerIs, folder, false, time, build);
    // The guides of these modes would lead away from the path.
    StickLevelControl::Instance().EndGuide();
    EndgameLevelControl::Instance().EndGuide();
    TrophyLevelCtrl::Instance().EndGuide();

    // Returns false for a button that is not shown, so that the search below goes on to the next
    // one.
    const auto tap = [&](std::string_view button) { return game.driver.IsShown(button) && game.driver.Tap(button); };
    constexpr std::string_view waysOn[] = {
        // clang-format off
        "HostVideo/btnCollect", "HostInterstitial/btnClose", "NewBtnNext", "LipstickStartPopUI/texNo",
        "GetButton", "btnOpen", "btnOpenAD", "btnGet", "btnFindKey", "btnLoseKey",
        "RaceStartUI/btnStart", "WheelRewardUI/btnStart", "btnStarAD", "WheelRewardUI/btnClose",
        "btnOK", "btnExit", "FirstPassLevelUI/imgMask", "btnNext",
        // clang-format on
    };
    // Each round makes at most one move and then lets .2 seconds pass, also after a continue. The
    // buttons are tried in the order of the list, and an open window goes before the board, the
    // treasure box and the start button.
    for (;; game.driver.Run(.2)) {
        if (std::ranges::any_of(waysOn, tap)) continue;
        if (game.IsReady()) {
            // Four units fill a tube, so pouring the single 3 of tube 3 onto 3/3/3 in tube 2
            // completes the last colour and wins.
            LevelControl::Instance().curLevelConfig.cupWaterNum = 4;
            game.Deal({"1/1/1/1", "2/2/2/2", "3/3/3", "3"});
            game.Pour({3, 2});
            continue;
        }
        const NTreasureLevelCtrl* hunt = NTreasureLevelCtrl::Current();
        const bool hasKeys = hunt->IsInActivity() && hunt->IsCanOpenBox();
        tap(hasKeys ? "btnTreasureBox" : "HomeMenuUI/btnStart");
    }
}

/// Checks that each gain of coins changes something else: a level, a gift, a key. The latest saves may be lost, but
/// each only as a whole.
void Check(const std::vector<std::string>& journal) {
    // The states that the device may still hold, oldest first. The journal's first line comes from
    // a start, so the list has an entry before any save is compared with its last one.
    std::vector<std::string> saved;
    for (const std::string& line : journal) {
        if (line.starts_with(beginning)) {
            const std::string account = line.substr(beginning.size());
            // Searches from the end, so the latest equal state counts. found.base() points just
            // behind it: with A, B, C saved and a start from B, C is erased as lost and B becomes
            // the last one.
            const auto found = std::ranges::find(saved.rbegin(), saved.rend(), account);
            ASSERT_TRUE(saved.empty() || found != saved.rend()) << "This was never saved: " << account;
            saved.erase(found.base(), saved.end());
            if (saved.empty()) saved.push_back(account);
            continue;
        }
        // std::stoi stops at the first letter: "120 coins; level 3" gives 120, and the claims are
        // "; level 3".
        const auto coins = [](const std::string& account) { return std::stoi(account); };
        const auto claims = [](const std::string& account) { return account.substr(account.find(';')); };
        ASSERT_TRUE(coins(line) <= coins(saved.back()) || claims(line) != claims(saved.back()))
            << "Paid for nothing: from " << saved.back() << " to " << line;
        saved.push_back(line);
    }
}

std::vector<std::string> ReadLines(const std::string& path) {
    // Reads the file from its start at each call. A file that cannot be opened gives an empty
    // list.
    std::vector<std::string> lines;
    std::ifstream file(path);
    for (std::string line; std::getline(file, line);) lines.push_back(line);
    return lines;
}

/// Plays through races, gifts, a hunt and several days.
TEST(SuddenEnd, LosesAndRepeatsNoPayment) {
    constexpr int lives = 20, firstLevel = 28, livesOfADay = 6;
    constexpr int64_t minute = 60'000, day = 1440 * minute;
    const TemporaryFolder device;
    const std::string path = device.path + "/journal.txt", log = device.path + "/log.txt";
    // With O_APPEND, each write goes to the end of the file, whichever process makes it.
    Journal::file = open(path.c_str(), O_WRONLY | O_APPEND | O_CREAT, 0600);
    const auto lastWords = [&] {
        std::vector<std::string> lines = ReadLines(log);
        // Keeps the last ten lines. Of 25 lines the first 15 go; the minimum keeps a shorter log
        // whole.
        lines.erase(lines.begin(), lines.end() - std::min<std::ptrdiff_t>(10, std::ssize(lines)));
        return testing::PrintToString(lines);
    };

    Game(firstLevel, device.path, false).driver.SetFocused(false);  // everything is saved
    std::mt19937 chance(1);
    int64_t time = Driver::Options().time;
    // life is raised before the time is, so a day passes before lives 6, 12 and 18, and ten
    // minutes before the others.
    for (int life = 1; life <= lives; ++life, time += life % livesOfADay ? 10 * minute : day) {
        // Asks for one to eight new lines, the first of which is the line of the start.
        const size_t enough = ReadLines(path).size() + 1 + chance() % 8;
        const pid_t player = fork();
        if (player == 0) {
            // The child never returns from Play(). The signal ends it even if a failed assertion
            // makes the parent leave without killing it.
            prctl(PR_SET_PDEATHSIG, SIGKILL);
            if (!freopen(log.c_str(), "a", stderr) || !freopen(log.c_str(), "a", stdout)) _exit(1);
            Play(device.path, time);
        }
        for (int wait = 0; ReadLines(path).size() < enough; ++wait) {
            ASSERT_LT(wait, 6000) << "The player is stuck: " << lastWords();
            // waitpid() with WNOHANG returns 0 as long as the child is running.
            ASSERT_EQ(waitpid(player, nullptr, WNOHANG), 0) << "The game has ended by itself: " << lastWords();
            std::this_thread::sleep_for(std::chrono::milliseconds(10));
        }
        // Waits up to 50 ms more, so that the kill does not always follow directly upon a written
        // line.
        std::this_thread::sleep_for(std::chrono::microseconds(chance() % 50'000));
        kill(player, SIGKILL);
        // Waits until the child is gone, so that two games never use the folder at once.
        waitpid(player, nullptr, 0);
    }
    Check(ReadLines(path));
}

}  // namespace
}  // namespace watersort
