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

/// Plays as no tester would: presses whatever can be pressed, up to three times in a row, drags, goes back, resizes the
/// window or takes its focus, lets midnight pass, goes to another game, ends a game and starts it again from its files.
/// Now and then it waits until everything has come to rest, and checks what must hold then.
///
/// The same seed plays the same way. When something fails, it prints its last steps and saves a screenshot.
class RestlessPlayer {
public:
    /// The playgrounds of all games, by the names of their folders.
    using Grounds = std::map<std::string_view, std::unique_ptr<common::Playground>>;

    RestlessPlayer(std::string_view game, uint64_t seed, const Grounds& grounds);
    void Play(int steps);

private:
    // ---- what it does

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

    // ---- how it does that

    void Start(int64_t time, const std::string& folder);
    void AwaitGarden();
    void AwaitGame();
    /// Something that a finger can reach at this moment, on a screen or in the scene.
    struct Target {
        std::string name;
        Vec2 place;  ///< as a share of the window
    };
    std::vector<Target> Reachable() const;
    /// Returns the targets that lead from the garden into a game.
    std::vector<Target> Doors() const;
    const Target& AnyOf(const std::vector<Target>& targets);
    void Tap(const Target& target);
    void Pause(int mostFrames) { driver->RunFrames(chance.Int(0, mostFrames)); }
    bool Happens(int times, int of) { return chance.Int(1, of) <= times; }

    /// Returns the playground of the running game, or nullptr in the garden and between two games.
    common::Playground* Ground() const;
    Task<> Watch();
    void Note(std::string_view step);
    void Tell();

    const std::string home;
    const uint64_t seed;
    const std::string traces;  ///< path of its log and its screenshot, without their extensions
    const Grounds& grounds;
    Random chance;
    const bool wanders;  ///< often goes to another game
    const TemporaryFolder device;
    int starts = 0;
    std::string room;  ///< folder of the game that the next start begins; empty: it begins in the garden
    std::set<const common::Playground*> known;
    RestRules rules;
    std::optional<Driver> driver;
    TaskScope tasks;
    std::ofstream trail;
};

}  // namespace app
