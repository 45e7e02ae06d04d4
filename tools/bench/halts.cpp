/*
 * Plays the games through a driver and records how long the worst frame takes at moments when much
 * is loaded or built. A benchmark brings its game to a starting point, creates a Watched, triggers
 * the change and lets it run on for a while. KeepFastest then stores the result in a counter.
 * These counters are the results to read, since the library's own times also include the
 * preparation and the waiting inside the loop.
 */
#include "app/start.h"
#include "framework/scenes/transition_anima.h"
#include "framework/start/game_start_entry.h"
#include "parking/level/play/game_parts.h"
#include "parking/player/village/build_areas.h"
#include "tests/parking/game.h"
#include "tests/sorting/game.h"
#include "tests/watersort/game.h"
#include "tools/bench/watched.h"

#include <SDL_keycode.h>
#include <benchmark/benchmark.h>

using bench::Watched;
using engine::Clock, engine::Driver;

// Measures the slowest frame while something new appears. Other programs on this machine delay some tries but not all,
// so only the fastest try counts.

namespace {

constexpr int tries = 3;

// A counter that does not exist yet reads as zero, so the first try sets it and later ones can
// only lower it. Tries of 30, 25 and 28 leave 25. A time of zero or less stops the benchmark,
// because it would otherwise win as the fastest.
void KeepFastest(benchmark::State& state, const std::string& what, double time) {
    if (time <= 0) return state.SkipWithError("no frame was drawn");
    benchmark::Counter& fastest = state.counters[what];
    fastest = fastest == 0 ? time : std::min(double(fastest), time);
}

void Yard(benchmark::State& state) {
    parking::Game game;
    // Start on the real date. Watched switches to it, and a new day would show its gift before the next yard.
    Clock::Release();
    Clock::Set(Clock::WallTime());
    game.GoTo(20);
    for (auto _ : state) {
        parking::Game::Yard().Win();
        game.driver.RunUntil([&] { return game.driver.IsShown("btn_continue"); });
        // Lets the win screen settle before the watch begins, so that its frames are not taken for
        // those of the new yard.
        game.driver.Run(2);
        Watched watched(game.driver);
        game.driver.Tap("btn_continue");
        if (!watched.RunUntil([] { return parking::Game::IsReady(); }))
            return state.SkipWithError("the yard did not open");
        // Watches a little longer, because slow frames can still follow once the yard is ready.
        watched.Run(.5);
        KeepFastest(state, "slowest picture", watched.SlowestPicture());
    }
}
BENCHMARK(Yard)->Name("a yard is built")->Iterations(tries);

void Village(benchmark::State& state) {
    using parking::GamePart, parking::GameParts;
    constexpr int level = 60;
    parking::Game game;
    game.GoTo(level);
    // Opens the village as far as the level reached, so that there is something to build.
    parking::Village().OpenUpTo(level);
    for (auto _ : state) {
        {
            // The inner block ends the watch before the way back to the levels, which is not part
            // of the result.
            Watched watched(game.driver);
            GameParts::Instance().Change(GamePart::Village);
            watched.Run(2);
            KeepFastest(state, "slowest picture", watched.SlowestPicture());
        }
        GameParts::Instance().Change(GamePart::Levels);
        game.driver.Run(1);
    }
}
BENCHMARK(Village)->Name("the village is built")->Iterations(tries);

void Cupboard(benchmark::State& state) {
    int level = 20;
    sorting::Shed shed(level, "", true);
    for (auto _ : state) {
        Watched watched(shed.driver);
        // Each try goes one level further, to 21, 22 and 23, so none builds the same cupboard
        // twice.
        sorting::Shed::Levels().SkipLevel(++level);
        watched.Run(1.5);
        KeepFastest(state, "slowest picture", watched.SlowestPicture());
    }
}
BENCHMARK(Cupboard)->Name("a cupboard is built")->Iterations(tries);

void Level(benchmark::State& state) {
    int level = 20;
    watersort::Game game(level);
    for (auto _ : state) {
        Watched watched(game.driver);
        // Moves on by one level in each try, as Cupboard does.
        watersort::LevelControl::Instance().PlayLevel(++level);
        watched.Run(1.5);
        KeepFastest(state, "slowest picture", watched.SlowestPicture());
    }
}
BENCHMARK(Level)->Name("a level is built")->Iterations(tries);

/// Measures the first start of the application and the first visit to each game.
void FirstTimes(benchmark::State& state) {
    for (auto _ : state) {
        Driver driver({.start = [] { app::StartGame(); }});
        Watched watched(driver);
        // Stores the slowest picture under the name of the stage that has just ended, so it must
        // be called right after that stage has run.
        const auto passed = [&](const char* what) { KeepFastest(state, what, watched.SlowestPicture()); };
        const auto enter = [&](std::string_view game) {
            framework::GameFrameEntry::StartGame(std::string(game));
            watched.Run(4);
        };
        watched.Run(3);
        passed("start");
        // The first tap chooses the cup to pour from and the second the cup to pour into, with
        // half a second between them.
        driver.Tap("cup0");
        watched.Run(.5);
        driver.Tap("cup1");
        watched.Run(6);
        passed("first pour");
        driver.Press(SDLK_ESCAPE);
        watched.Run(1);
        passed("first pop-up");
        enter(parking::gameName);
        passed("first yard");
        // Takes the first swipe of a solution, so that the car has a free way. If no solution is
        // found, no car is sent.
        const std::vector<parking::Swipe> way = Solve(parking::Game::Yard().Rules()->YardWithParkedCars());
        if (!way.empty()) parking::Game::Yard().Send(way.front());
        watched.Run(2);
        passed("first car");
        enter(sorting::gameName);
        passed("first cupboard");
        enter(watersort::gameName);
        passed("way home");
    }
}
// Runs once, because a second run would find the shader programs that the first one compiled.
BENCHMARK(FirstTimes)->Name("first time")->Iterations(1);

/// Measures the time until the next game is visible.
void Changes(benchmark::State& state) {
    Driver driver({.start = [] { app::StartGame(); }});
    // The start of the application is over before the watch begins.
    driver.Run(3);
    Watched watched(driver);
    for (auto _ : state)
        for (const common::Game& game : common::Games::Instance().All()) {
            const double begin = Clock::SteadyTime();
            framework::GameFrameEntry::StartGame(std::string(game.name));
            watched.RunUntil([] { return !framework::GameStartEntry::EnterGame(); });
            watched.RunUntil([] { return !framework::TransitionAnima::Instance().IsHidden(); });
            // Each room has its own counter, so a slow change to one game does not hide a fast one
            // to another.
            KeepFastest(state, "to " + std::string(game.room), Clock::SteadyTime() - begin);
            // Runs after the time has been taken, so the next change begins from a game that has
            // settled.
            watched.Run(2);
        }
}
BENCHMARK(Changes)->Name("from game to game")->Iterations(tries);

}  // namespace
