#include "app/start.h"
#include "common/start/games.h"
#include "engine/core/clock.h"
#include "engine/core/strings.h"
#include "engine/debug/driver.h"
#include "engine/platform/process.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/scenes/transition_anima.h"
#include "framework/start/game_start_entry.h"

#include <fmt/format.h>

#include <algorithm>
#include <chrono>
#include <csignal>
#include <cstdio>
#include <functional>
#include <map>
#include <thread>
#include <vector>

namespace {

using namespace engine;
using framework::GameFrameEntry;
using framework::GameStartEntry;
using framework::TransitionAnima;
using std::chrono::steady_clock;

constexpr std::string_view usage = R"(Goes round the games, and plays a little in each.

  rounds 50 [FOLDER]        prints how long the changes take, and the memory
  rounds 50 FOLDER killed   the same, killed in the last game without a word
)";

struct Tour {
    const Driver::Options options;
    Driver driver{options};
    std::map<std::string, std::vector<double>> changes;  ///< seconds until the game is seen
    std::string last = "start";

    /// In frames that last as long as in a window, and with pictures unpacked beside them.
    double SecondsUntil(const std::function<bool()>& condition) {
        constexpr double frame = 1. / 60, most = 10;
        const auto begin = steady_clock::now();
        const auto passed = [&] { return std::chrono::duration<double>(steady_clock::now() - begin).count(); };
        Clock::Release();
        for (double next = frame; !condition() && next < most; next = std::max(next, passed()) + frame) {
            driver.RunFrames(1);
            std::this_thread::sleep_for(std::chrono::duration<double>(next - passed()));
        }
        Clock::Set(Clock::WallTime());
        return passed();
    }

    bool Enter(const common::Game& game) {
        GameFrameEntry::StartGame(std::string(game.name));
        double seconds = SecondsUntil([] { return !GameStartEntry::EnterGame(); });
        seconds += SecondsUntil([] { return !TransitionAnima::Instance().IsHidden(); });
        changes[fmt::format("from {} to {}", last, game.room)].push_back(seconds);
        last = game.room;
        return driver.RunUntil([] { return GameStartEntry::EnterGame(); });
    }

    void Play() {
        driver.Run(2);
        for (const double x : {.3, .5, .7})
            for (const double y : {.35, .5, .65}) driver.TapAt(x, y);
        driver.Run(1);
    }
};

void Print(std::string_view name, double value, std::string_view unit) {
    fmt::print("{:<40} {:8.3f} {}\n", name, value, unit);
}

}  // namespace

int main(int count, char** words) {
    const int rounds = count > 1 ? ParseNumber<int>(words[1]).value_or(0) : 0;
    if (rounds < 1) {
        fmt::print(stderr, "{}", usage);
        return 2;
    }
    Tour tour{.options = {.start = [] { app::StartGame(); }, .dataFolder = count > 2 ? words[2] : ""}};
    tour.driver.Run(3);
    constexpr int early = 5;
    for (int round = 1; round <= rounds; ++round) {
        for (const common::Game& game : common::Games::Instance().All()) {
            if (!tour.Enter(game)) {
                fmt::print(stderr, "{} did not begin in round {}\n", game.room, round);
                return 1;
            }
            tour.Play();
        }
        if (round == early || round == rounds)
            Print(fmt::format("memory after {} rounds", round), double(ResidentMemory()) / 1e6, "MB");
    }
    for (auto& [change, seconds] : tour.changes) {
        std::ranges::sort(seconds);
        Print(change, seconds[seconds.size() / 2], "s");
        Print("  at most", seconds.back(), "s");
    }
    if (count > 3) {
        std::fflush(stdout);
        std::raise(SIGKILL);
    }
    return tour.driver.log.Count("", Severity::Error) > 0;
}
