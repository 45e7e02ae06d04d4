/*
 * Keeps a contest between the player and generated rivals, from drawing the rivals to paying the
 * prize. Rivals are saved as texts, while the player is added anew at each reading, so changes
 * follow one pattern: read with Racers(), change, rank, and write back with SetRacers().
 * EndEvent() stores the player's rank, which stays as an open result until TakeResult() collects
 * it. Derived contests supply the record, paces, prizes and finish.
 */
#include "watersort/extras/races/contest.h"

#include "common/base/utility_ways.h"
#include "framework/data/data_manager_pool.h"
#include "framework/messages/msg_dispatcher.h"
#include "watersort/base/tools/countdown.h"
#include "watersort/global_event_type.h"
#include "watersort/player/events/activity_level_factory.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/levels/game_reports.h"
#include "watersort/player/notices/home_pop_ups.h"
#include "watersort/player/ranks/rivals.h"
#include "watersort/player/skins/head_skin_control.h"
#include "watersort/player/skins/skin_table.h"
#include "watersort/player/tasks/task_control.h"

#include <algorithm>

namespace watersort {

Contest* Contest::Current() {
    const ActivityLevelFactory& events = ActivityLevelFactory::Instance();
    ActivityLevelCtrl* race = events.Event(ActivityLevelType::RaceLevel);
    // A race comes first, and the championship is used only if there is no race event. Both must
    // be derived from Contest, as the cast isn't checked.
    return static_cast<Contest*>(race ? race : events.Event(ActivityLevelType::ChampionshipLevel));
}

// ---- racers

std::vector<RaceJointData> Contest::Racers() const {
    std::vector<RaceJointData> racers;
    // Texts that can't be read as a rival are skipped, so the list can be shorter than the saved
    // one.
    for (const std::string& text : Record()->raceAiInfos)
        if (auto rival = ReadRival(text)) {
            // A rival saved without a pace gets the one for its place in the list, as long as
            // there are enough paces. This and the frame below are set in the copy only, and last
            // only if the caller writes the list back.
            if (rival->raceSp < 1 && racers.size() < Paces().size()) rival->raceSp = Paces()[racers.size()];
            if (rival->imgFramName.empty()) rival->imgFramName = SkinTable::Instance().GetAIRandomHeadFrameName();
            racers.push_back(std::move(*rival));
        }
    racers.push_back({.infoName = GetPlayerInfo(HeadSkinControl::Instance().CurSkinName()),
                      .racePro = PlayerProgress(),
                      .isPlayer = true});
    RankRacers(racers, Finish());
    return racers;
}

RaceJointData Contest::Player() const {
    const std::vector<RaceJointData> racers = Racers();
    // Racers() always adds the player, so the search can't fail.
    return *std::ranges::find_if(racers, &RaceJointData::isPlayer);
}

void Contest::SetRacers(const std::vector<RaceJointData>& racers) {
    std::vector<std::string>& saved = Record()->raceAiInfos;
    saved.clear();
    // Saving the player too would make a second one appear at the next reading.
    for (const RaceJointData& racer : racers)
        if (!racer.isPlayer) saved.push_back(WriteRival(racer));
}

void Contest::UpdateRaceInfo() {
    std::vector<RaceJointData> racers;
    const std::vector<std::string> names = RandAIInfo(int(Paces().size()), HeadSkinControl::Instance().CurSkinName());
    // Names and paces are matched by index, so there must not be more names than paces.
    for (size_t i = 0; i < names.size(); ++i)
        racers.push_back({.infoName = names[i],
                          .imgFramName = SkinTable::Instance().GetAIRandomHeadFrameName(),
                          .raceSp = Paces()[i]});
    SetRacers(racers);
}

void Contest::StartActivity() {
    Record()->isInActivity = true;
    // The rivals' minutes are counted from here, not from an earlier contest.
    Record()->lastTimeSpan = UtilityWays::GetCurTimeSpan();
    DataManagerPool::Instance().SaveData();
}

// ---- progress

/// Moves the gardeners by the minutes that have passed, also while the game was closed.
void Contest::OnSecond() {
    if (!IsInActivity()) return;
    const int minutes = PassedTime(Record()->lastTimeSpan, 60);
    if (minutes == 0) return;
    std::vector<RaceJointData> racers = Racers();
    bool hasMoved = false;
    for (RaceJointData& racer : racers)
        if (const int steps = racer.isPlayer ? 0 : racer.Run(minutes)) {
            // A rival stops at the finish: 9 plus 3 with a finish of 10 gives 10.
            racer.racePro = std::min(racer.racePro + ProgressOf(steps), Finish());
            hasMoved = true;
        }
    RankRacers(racers, Finish());
    // Written back even if no one moved, because Run() works on copies, and whatever it changes in
    // them would be lost.
    SetRacers(racers);
    if (hasMoved) onRanksChanged();
}

void Contest::Move(const RaceJointData& gardener, int progress) {
    std::vector<RaceJointData> racers = Racers();
    // The list is read anew, so the rival is found by name. It must still be among the racers, as
    // the result of the search is used without a test.
    std::ranges::find(racers, gardener.infoName, &RaceJointData::infoName)->racePro = std::clamp(progress, 0, Finish());
    RankRacers(racers, Finish());
    SetRacers(racers);
    onRanksChanged();
}

// ---- the end

void Contest::EndEvent() {
    // A rank above 0 marks a result that hasn't been taken yet.
    Record()->resultRank = Player().raceRank;
    Record()->isInActivity = false;
    AnnounceResult();
}

bool Contest::AnnounceResult() const {
    const int rank = Record()->resultRank;
    // There is one prize for each winning place: with three prizes, rank 3 has won and rank 4 has
    // lost. The rank isn't cleared, so the notice can come again until the result is taken.
    if (rank > 0) HomePopUps::Instance().AddAndShow(ResultPopUp(rank <= int(Prizes().size())));
    return rank > 0;
}

std::optional<Contest::Result> Contest::TakeResult() {
    // Reading the rank also clears it, so a second call returns nothing and can't pay the prize
    // twice.
    const int rank = std::exchange(Record()->resultRank, 0);
    if (rank == 0) return std::nullopt;
    Result result{.rank = rank, .progress = PlayerProgress()};
    if (rank == 1) TaskControl::Instance().AddCount(TaskType::RaceFirstTask);
    const bool hasPrize = rank <= int(Prizes().size());
    if (hasPrize) {
        result.coins = Prizes()[size_t(rank - 1)];
        Purse::AddCoin(result.coins);
    }
    // For races, every place is reported.
    if (hasPrize || activityLevelType == ActivityLevelType::RaceLevel)
        GameReports::ReportActivityReward(activityLevelType, rank);
    // Saves the cleared rank right after the coins were added, so that the two don't come apart if
    // the game is closed.
    DataManagerPool::Instance().SaveData();
    MsgDispatcher::SendMessage(GlobalEventType::RefreshCoinShow);
    return result;
}

}  // namespace watersort
