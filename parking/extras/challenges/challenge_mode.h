#pragma once
#include "engine/core/enum_names.h"
#include "engine/core/task.h"
#include "engine/ui/input_block.h"
#include "parking/level/play/level_mode.h"
#include "parking/player/progress/challenge_data.h"

#include <optional>

namespace parking {

/// Why a challenge is lost: no swipes are left, a car has hit a walker, or the time is up.
enum class ChallengeFailReason { OutStep, HitNPC, OutTime };
constexpr NameTable<ChallengeFailReason, 3> NamesOf(ChallengeFailReason) {
    return {{{ChallengeFailReason::OutStep, "OutStep"},
             {ChallengeFailReason::HitNPC, "HitNPC"},
             {ChallengeFailReason::OutTime, "OutTime"}}};
}

/// Counts down the swipes and seconds that are left in a challenge.
struct ChallengeLimits {
    int steps = 0;
    std::optional<int> seconds;  ///< empty: no time limit
    bool runs = false;           ///< whether the clock is running; it starts with the first swipe
    float passed = 0;            ///< part of the current second that has passed

    void OnSwipe() {
        runs = true;
        --steps;
    }
    /// Advances the clock by `time` seconds. Returns true when the number of seconds left has changed.
    bool Step(float time);
    std::optional<ChallengeFailReason> Exhausted() const;
};

/// The mode of the challenges: a yard with a limited number of swipes, and in hard mode also a time limit.
class ChallengeMode : public LevelMode {
public:
    /// Starts a challenge. Returns false if it doesn't exist or another yard is loading. A retry isn't reported as a
    /// change of mode.
    bool Start(int id, bool isHard, bool isRetry = false);
    /// Ends the challenge and returns to the numbered levels.
    void Leave();
    /// Continues a lost challenge with more swipes or seconds, after the player has watched a video for them.
    void GoOn();
    /// Whether the swipes that the player can get for a video would be enough for the cars that are left.
    bool IsNearlyWon() const;

    /// Adds swipes to those that are left, or removes some if the number is negative. At least one remains. For
    /// testers.
    void AddSteps(int steps);
    bool IsPlayed() const;

    const ChallengeLimits& Limits() const { return limits; }
    int Id() const { return id; }
    bool IsHard() const { return isHard; }

    void OnSwipe() override;
    void OnStep(float seconds) override;
    void OnWon() override;
    void OnCleared() override;
    void OnHitWalker() override { Fail(ChallengeFailReason::HitNPC); }
    void StartAnew() override { Start(id, isHard, true); }
    GameReports::Mode Kind() const override {
        return isHard ? GameReports::Mode::HardChallenge : GameReports::Mode::Challenge;
    }

private:
    void Begin();
    void Fail(ChallengeFailReason reason);

    int id = 0;
    bool isHard = false;
    int prize = 0;  ///< gold for the last challenge that was won
    ChallengeLimits limits;
    std::optional<InputBlock> lastDrive;  ///< blocks input once the limits are used up; moving cars may still win
    TaskScope tasks;
};

/// Returns the mode of the challenges, which exists once while the game runs.
ChallengeMode& CurrentChallenge();

}  // namespace parking
