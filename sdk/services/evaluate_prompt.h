#pragma once
#include "engine/core/delegate.h"
#include "engine/core/task.h"
#include "sdk/services/evaluate_style.h"

#include <optional>
#include <string_view>

namespace sdk {

/// A game's own request to rate the application, which brings the player a reward.
class IDriveEvaluateProcedure : public Tracked {
public:
    virtual void OpenDirveEvaluateUI() = 0;
    virtual void SendReward() = 0;
    virtual void CloseDirveEvaluateUI() = 0;

    /// The style is "3.4" or "3.5": the reward comes from four stars on, or from five.
    void StartDriveEvaluate(std::string_view style);
    /// Only the first choice counts.
    void OnUserChoice(int stars);

private:
    Task<> Reward();

    int leastStars = 4;
    bool hasChosen = false;
    TaskScope tasks;
};

/// Asks the player now and then to rate the application: at most once a day and three times in all, and never again
/// once he has.
class EvaluatePrompt {
public:
    static constexpr int mostOpenings = 3;

    float firstTime = 0;  ///< seconds that the application has to run before
    Ref<IDriveEvaluateProcedure> driven;

    bool MayShow() const;
    bool Show(Delegate<void()> onClosed);

private:
    /// Whether the request with a reward is to open too.
    static bool WantsDriven(std::string_view online);
    bool MayShowDriven() const;

    std::optional<EvaluateStyle> style;  ///< from the first opening on, as long as the application runs
};

/// The player has rated, or doesn't want to be asked again.
void MarkRated();

}  // namespace sdk
