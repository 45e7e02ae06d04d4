#pragma once
#include "engine/core/handlers.h"
#include "watersort/extras/races/race_data.h"
#include "watersort/extras/races/race_joint_data.h"
#include "watersort/player/events/activity_level_ctrl.h"
#include "watersort/player/notices/pop_ui_type.h"

#include <optional>

namespace watersort {

/// The player among generated gardeners, with a prize for the first three: a race or a championship.
class Contest : public ActivityLevelCtrl {
public:
    using ActivityLevelCtrl::ActivityLevelCtrl;
    /// The one of the two that this build has.
    static Contest* Current();

    /// Everybody, the leader first.
    std::vector<RaceJointData> Racers() const;
    /// The player's line among them.
    RaceJointData Player() const;
    /// Progress at which nobody gets any further.
    virtual int Finish() const = 0;
    /// Coins for the first places.
    virtual const std::vector<int>& Prizes() const = 0;

    /// Draws those who will take part.
    virtual void UpdateRaceInfo();
    /// The player joins in.
    virtual void StartActivity();
    /// Somebody has got further.
    Handlers<> onRanksChanged;

    struct Result {
        int rank = 0, progress = 0;
        int coins = 0;
    };
    /// How the last one ended for the player, who gets his prize with that. None when he knows it already.
    std::optional<Result> TakeResult();

    void OnSecond() override;
    /// Takes a gardener elsewhere, for testers.
    void Move(const RaceJointData& gardener, int progress);

protected:
    RaceLevelData* Record() const override = 0;
    virtual const std::vector<int>& Paces() const = 0;
    virtual int PlayerProgress() const = 0;
    /// So many steps of a gardener.
    virtual int ProgressOf(int steps) const = 0;

    /// Keeps how far the gardeners are.
    void SetRacers(const std::vector<RaceJointData>& racers);
    /// It is over. Home says how it went, now or at a later visit.
    void EndEvent() override;
    /// Whether there is something left to be said.
    bool AnnounceResult() const;
    /// Who among the first three and who behind them.
    virtual const PopUIType& ResultPopUp(bool hasWon) const = 0;
};

}  // namespace watersort
