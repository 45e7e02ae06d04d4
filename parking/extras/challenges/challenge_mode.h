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

/// What is left of the swipes and seconds of a challenge: a rule on plain numbers.
struct ChallengeLimits {
    int steps = 0;
    std::optional<int> seconds;  ///< none: no clock
    bool runs = false;           ///< the clock begins with the first swipe
    float passed = 0;            ///< of the present second

    void OnSwipe() {
        runs = true;
        --steps;
    }
    /// True when another second is over.
    bool Step(float time);
    std::optional<ChallengeFailReason> Exhausted() const;
};

/// A yard that is played with a few swipes, or against the clock.
class ChallengeMode : public LevelMode {
public:
    /// False while another yard is on its way. A retry is no new mode for the statistics.
    bool Start(int id, bool isHard, bool isRetry = false);
    /// On to the numbered levels.
    void Leave();
    /// With some more swipes or seconds, for a video.
    void GoOn();
    /// That would do for the cars that are left.
    bool IsNearlyWon() const;

    /// For developers; not below one.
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
    int prize = 0;  ///< of the last one that was won
    ChallengeLimits limits;
    std::optional<InputBlock> lastDrive;  ///< nothing is left; what drives may still win
    TaskScope tasks;
};

/// The one of the running game.
ChallengeMode& CurrentChallenge();

}  // namespace parking
