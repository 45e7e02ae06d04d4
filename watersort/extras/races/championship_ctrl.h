#pragma once
#include "watersort/extras/races/contest.h"

namespace watersort {

/// Who completes most tubes in a day. The gardeners have some from time to time, and now and then they answer a level
/// of the player.
class ChampionshipCtrl : public Contest {
public:
    ChampionshipCtrl();

    /// Seconds that are left.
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
    /// Above the board of a level that counts.
    void ShowTubes();
};

}  // namespace watersort
