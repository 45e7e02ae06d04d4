#pragma once
#include "engine/core/random.h"
#include "engine/core/task.h"
#include "engine/debug/driver.h"
#include "engine/platform/temporary_folder.h"
#include "tests/app/rest_rules.h"
#include "tests/common/playground.h"

#include <fstream>
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <string_view>

namespace app {

using namespace engine;

/// Plays as no tester would: presses whatever can be pressed, twice and three times, drags, goes back, turns the window
/// and looks away, lets a midnight pass, goes to another game, ends this one and starts it from its files. Now and then
/// he waits until all has come to rest, and the game says what must hold then.
///
/// The same seed plays the same again. When something fails he prints his last steps and leaves a picture.
class RestlessPlayer {
public:
    /// Of all games, by their rooms.
    using Grounds = std::map<std::string_view, std::unique_ptr<common::Playground>>;

    RestlessPlayer(std::string_view game, uint64_t seed, const Grounds& grounds);
    void Play(int steps);

private:
    // ---- what he does

    void Act();
    void Move();
    void Press();
    void Drag();
    void Hold();
    void TurnWheel();
    void GoBack();
    void TurnWindow();
    void LookAway();
    void LetTimePass();
    void EndAndStart();
    void WatchAd();
    void LeaveForGarden();
    void ChooseGame();
    void Rest();

    // ---- and how

    void Start(int64_t time, const std::string& folder);
    void AwaitGarden();
    void AwaitGame();
    /// All that a finger would reach at this moment, on screens and in the scene.
    struct Target {
        std::string name;
        Vec2 place;  ///< as a share of the window
    };
    std::vector<Target> Reachable() const;
    /// Those that lead from the garden into a game.
    std::vector<Target> Doors() const;
    const Target& AnyOf(const std::vector<Target>& targets);
    void Tap(const Target& target);
    void Pause(int mostFrames) { driver->RunFrames(chance.Int(0, mostFrames)); }
    bool Happens(int times, int of) { return chance.Int(1, of) <= times; }

    /// Of the game that runs; none in the garden and on the way.
    common::Playground* Ground() const;
    Task<> Watch();
    void Note(std::string_view step);
    void Tell();

    const std::string home;
    const uint64_t seed;
    const std::string traces;  ///< path of the files that he leaves, without their ending
    const Grounds& grounds;
    Random chance;
    const bool wanders;  ///< he often goes to another game
    const TemporaryFolder device;
    int starts = 0;
    std::string room;  ///< of the game that the next start begins; none: it begins in the garden
    std::set<const common::Playground*> known;
    RestRules rules;
    std::optional<Driver> driver;
    TaskScope tasks;
    std::ofstream trail;
};

}  // namespace app
