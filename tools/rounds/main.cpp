/*
 * Runs the real game through a driver and switches from game to game for a given number of rounds,
 * tapping a little in each one. Tour owns the driver: Enter starts a game and waits for it, then
 * Play taps. The loop in main prints the memory in use early and at the end, so that growth
 * between the two shows. A game that doesn't start ends the run at once with 1, and logged errors
 * also lead to 1.
 */
#include "app/start.h"
#include "common/start/games.h"
#include "engine/core/strings.h"
#include "engine/debug/driver.h"
#include "engine/platform/process.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/start/game_start_entry.h"

#include <fmt/format.h>

#include <csignal>
#include <cstdio>

namespace {

using namespace engine;
using framework::GameFrameEntry;
using framework::GameStartEntry;

constexpr std::string_view usage = R"(Starts all games one after the other, again and again, and plays a little in each.

  rounds 50 [FOLDER]        prints the memory in use after 5 and after 50 rounds. FOLDER keeps the player's files
  rounds 50 FOLDER killed   kills itself at the end, to test what was saved until then
)";

// The driver is built from options, so options must stay declared before it: members are
// initialized in the order of their declaration.
struct Tour {
    const Driver::Options options;
    Driver driver{options};

    bool Enter(const common::Game& game) {
        GameFrameEntry::StartGame(std::string(game.name));
        // EnterGame may still be true from the game before. Waiting until it is false first keeps
        // that old state from passing for the start of the new game.
        return driver.RunUntil([] { return !GameStartEntry::EnterGame(); }) &&
               driver.RunUntil([] { return GameStartEntry::EnterGame(); });
    }

    void Play() {
        driver.Run(2);
        // Nine taps, at three heights for each of three places across.
        for (const double x : {.3, .5, .7})
            for (const double y : {.35, .5, .65}) driver.TapAt(x, y);
        driver.Run(1);
    }
};

}  // namespace

int main(int count, char** words) {
    // A missing or unreadable number becomes 0 and leads to the usage, like a negative one.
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
                fmt::print(stderr, "{} did not start in round {}\n", game.room, round);
                return 1;
            }
            tour.Play();
        }
        // With 50 rounds this prints after 5 and 50; with 5 or fewer it prints once.
        if (round == early || round == rounds)
            fmt::print("{:<40} {:8.3f} MB\n", fmt::format("memory after {} rounds", round),
                       double(ResidentMemory()) / 1e6);
    }
    if (count > 3) {
        // SIGKILL ends the process without emptying its buffers, so the lines about memory would
        // be lost if the output goes to a file or pipe.
        std::fflush(stdout);
        std::raise(SIGKILL);
    }
    return tour.driver.log.Count("", Severity::Error) > 0;
}
