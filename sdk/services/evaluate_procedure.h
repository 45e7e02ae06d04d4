#pragma once
#include "engine/core/ref.h"
#include "engine/core/task.h"
#include "sdk/sdk.h"

#include <string_view>

namespace sdk {

/// A game's own request to rate the application, which brings the player a reward.
class IDriveEvaluateProcedure : public Tracked {
public:
    virtual void OpenDirveEvaluateUI() = 0;
    virtual void SendReward() = 0;
    virtual void CloseDirveEvaluateUI() = 0;

    /// Opens the game's request. The player gets the reward for at least four stars with style "3.4", and for five with
    /// "3.5".
    void StartDriveEvaluate(std::string_view style);
    /// Called with the stars that the player has chosen. If they are enough, opens the store and grants the reward.
    /// Later calls are ignored.
    void OnUserChoice(int stars);

protected:
    int leastStars = 4;  ///< minimum for the reward

private:
    Task<> Reward();

    bool hasChosen = false;
    TaskScope tasks;
};

}  // namespace sdk
