#pragma once
#include "engine/core/enum_names.h"
#include "engine/core/task.h"
#include "engine/ui/input_block.h"
#include "parking/level/play/level_mode.h"
#include "parking/player/progress/challenge_data.h"

#include <optional>

namespace parking {

/// Why a challenge is lost.
enum class ChallengeFailReason { OutStep, HitNPC, OutTime };
constexpr NameTable<ChallengeFailReason, 3> NamesOf(ChallengeFailReason) {
    return {{{ChallengeFailReason::OutStep, "OutStep"},
             {ChallengeFailReason::HitNPC, "HitNPC"},
             {ChallengeFailReason::OutTime, "OutTime"}}};
}

/// The swipes and seconds that are left in a challenge, on plain numbers.
struct ChallengeLimits {
    int steps = 0;
    std::optional<int> seconds;  ///< empty: no time limit
    bool runs = false;           ///< the clock begins with the first swipe
    float passed = 0;            ///< part of the current second that has passed

    void OnSwipe() {
        runs = true;
        --steps;
    }
    /// Returns true when another second has passed.
    bool Step(float time);
    std::optional<ChallengeFailReason> Exhausted() const;
};

/// The mode of the challenges: a yard with a limited number of swipes, and in hard mode also a time limit.
class ChallengeMode : public LevelMode {
public:
    /// Returns false while another yard is loading. A retry isn't reported as a change of mode.
    bool Start(int id, bool isHard, bool isRetry = false);
    /// Returns to the numbered levels.
    void Leave();
    /// Continues a lost challenge with more swipes or seconds, for a watched video.
    void GoOn();
    /// Whether the additional swipes would be enough for the cars that are left.
    bool IsNearlyWon() const;

    /// Adds swipes, or removes them down to one. For developers.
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
    int prize = 0;  ///< of the last challenge that was won
    ChallengeLimits limits;
    std::optional<InputBlock> lastDrive;  ///< blocks input when nothing is left; the moving cars may still win
    TaskScope tasks;
};

/// Returns the mode of the running game.
ChallengeMode& CurrentChallenge();

}  // namespace parking
