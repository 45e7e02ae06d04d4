#pragma once
#include "watersort/extras/races/contest.h"

namespace watersort {

/// A race between the player and generated gardeners over some levels of the main path. Each gardener needs a certain
/// time for each level.
class RaceLevelCtrl : public Contest {
public:
    RaceLevelCtrl() : Contest(ActivityLevelType::RaceLevel) {}

    void CheckStartActivityLevel() override;
    std::vector<PathMark> MarksAt(int level) const override;

    int Finish() const override { return EndLevelIndex() - StartLevelIndex() + 1; }
    const std::vector<int>& Prizes() const override;

private:
    RaceLevelData* Record() const override;
    const std::vector<int>& Paces() const override;
    int PlayerProgress() const override;
    int ProgressOf(int steps) const override { return steps; }
    const PopUIType& ResultPopUp(bool hasWon) const override;

    void BeginEvent() override;
    void OnEventLevelStarted() override;
    void OnEventLevelPassed() override { onRanksChanged(); }
    void EndEvent() override;
    void SkipMissedRace();
};

}  // namespace watersort
