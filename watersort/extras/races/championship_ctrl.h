#pragma once
#include "watersort/extras/races/contest.h"

namespace watersort {

/// A contest of one day, won by completing the most tubes. The player's generated rivals complete some from time to
/// time, and sometimes also when the player has won a level.
class ChampionshipCtrl : public Contest {
public:
    ChampionshipCtrl();

    /// Returns the seconds left in the championship, or 0 if there is none.
    int CurShowTimeCount() const { return IsOpen() ? Data().curShowTimeCount : 0; }

    void CheckStartActivityLevel() override;
    void CheckEndActivityLevel() override;
    void OnSecond() override;
    std::vector<int> NoticeLevels() const override { return {}; }

    void UpdateRaceInfo() override;
    void StartActivity() override;
    int Finish() const override;
    const std::vector<int>& Prizes() const override;

private:
    static ChampionshipData& Data();
    RaceLevelData* Record() const override;
    const std::vector<int>& Paces() const override;
    int PlayerProgress() const override { return Data().playerGetNum; }
    int ProgressOf(int steps) const override;
    const PopUIType& ResultPopUp(bool hasWon) const override;

    void EndEvent() override;
    bool IsNextDue() const;
    void AnswerPlayer(int tubes);
    /// Shows the number of completed tubes above the board, in levels that count for the championship.
    void ShowTubes();
};

}  // namespace watersort
