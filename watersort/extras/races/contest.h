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

    /// Returns all racers, the leader first.
    std::vector<RaceJointData> Racers() const;
    /// Returns the player's entry among them.
    RaceJointData Player() const;
    /// Returns the progress with which a racer has finished.
    virtual int Finish() const = 0;
    /// Returns the coins for the first places.
    virtual const std::vector<int>& Prizes() const = 0;

    /// Draws the gardeners who take part.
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
    /// Converts steps of a gardener to progress.
    virtual int ProgressOf(int steps) const = 0;

    /// Saves the progress of the gardeners.
    void SetRacers(const std::vector<RaceJointData>& racers);
    /// Ends the contest. The player is told the result at home, now or on the next visit.
    void EndEvent() override;
    /// Announces the result at home, if the player hasn't seen it yet. Returns false if there is none.
    bool AnnounceResult() const;
    /// Returns the pop-up with the result. `hasWon`: the player is among the first three.
    virtual const PopUIType& ResultPopUp(bool hasWon) const = 0;
};

}  // namespace watersort
