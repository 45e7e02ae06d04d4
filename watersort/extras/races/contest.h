#pragma once
#include "engine/core/handlers.h"
#include "watersort/extras/races/race_data.h"
#include "watersort/extras/races/race_joint_data.h"
#include "watersort/player/events/activity_level_ctrl.h"
#include "watersort/player/notices/pop_ui_type.h"

#include <optional>

namespace watersort {

/// Base class of races and championships, in which the player competes with generated gardeners. The first three get a
/// prize.
class Contest : public ActivityLevelCtrl {
public:
    using ActivityLevelCtrl::ActivityLevelCtrl;
    /// Returns the race or the championship, whichever this build has.
    static Contest* Current();

    /// Returns the player and all rivals, the leader first.
    std::vector<RaceJointData> Racers() const;
    /// Returns the player's own entry in the contest, with the current place.
    RaceJointData Player() const;
    /// Returns the progress with which a racer has finished: the number of levels of a race, or INT_MAX in a
    /// championship.
    virtual int Finish() const = 0;
    /// Returns the coins for the first places, beginning with the winner's.
    virtual const std::vector<int>& Prizes() const = 0;

    /// Generates new rivals for the player. Called before the contest starts.
    virtual void UpdateRaceInfo();
    /// Starts the contest. Called when the player joins.
    virtual void StartActivity();
    /// Called when a racer has made progress.
    Handlers<> onRanksChanged;

    struct Result {
        int rank = 0, progress = 0;
        int coins = 0;
    };
    /// Returns the player's result in the last contest, and pays the prize. Returns nothing if that has already
    /// happened.
    std::optional<Result> TakeResult();

    void OnSecond() override;
    /// For testers: sets the progress of a gardener.
    void Move(const RaceJointData& gardener, int progress);

protected:
    RaceLevelData* Record() const override = 0;
    virtual const std::vector<int>& Paces() const = 0;
    virtual int PlayerProgress() const = 0;
    /// Returns the progress that a gardener makes in `steps` steps: levels in a race, tubes in a championship.
    virtual int ProgressOf(int steps) const = 0;

    /// Saves the gardeners among `racers` with their progress. The player's entry is left out.
    void SetRacers(const std::vector<RaceJointData>& racers);
    /// Ends the contest. The player is shown the result on the home screen, now or on the next visit.
    void EndEvent() override;
    /// Shows the result of the last contest on the home screen, if the player hasn't seen it yet. Returns false if
    /// there is none to show.
    bool AnnounceResult() const;
    /// Returns the pop-up with the result. `hasWon`: the player is among the first three.
    virtual const PopUIType& ResultPopUp(bool hasWon) const = 0;
};

}  // namespace watersort
