/*
 * Turns events in the village into reports. OnInit subscribes to new pieces and to changes of the
 * lessons, while Updata compares the date at each call. The functions for boosts are static and
 * only look up a name in the table.
 */
#include "parking/home/village/village_reports.h"

#include "engine/core/clock.h"
#include "parking/base/reports/game_reports.h"
#include "parking/player/lessons/guide_data.h"
#include "parking/player/record/user_data.h"
#include "parking/player/village/build_areas.h"
#include "parking/player/village/village_purse.h"

namespace parking {

namespace {

// The numeric value of a Boost is the index here, so the rows have to keep the order of that enum,
// and a new boost needs a row.
constexpr struct {
    const char *shown, *watched;
} boostEvents[] = {{"Day0_Buff1_Show_AD", "Day0_Buff1_Click_AD"},
                   {"Day0_Buff2_Show_AD", "Day0_Buff2_Click_AD"},
                   {"Day0_AdGold_Show_AD", "Day0_AdGold_Click_AD"}};

}  // namespace

void VillageReports::OnInit() {
    Village().onAdded.Add(Bind<&VillageReports::OnPiece>(this));
    Lessons().onChanged.Add(Bind<&VillageReports::OnLessons>(this));
}

/// Reports once a day how much gold the player has.
void VillageReports::Updata(float, float) {
    // tm_yday counts from 0, so 1 January becomes 1 and the number is never 0.
    const int today = Clock::ToLocal(Clock::WallTime()).tm_yday + 1;
    // Stores today and compares the number from before, so later calls on the same day stop here.
    // The day counts as reported even if the step below is 0 and nothing is sent.
    if (std::exchange(Village().data.dayNumber, today) == today) return;
    if (const int step = PlayerDataManager::StepOf(Player().GetGold())) GameReports::Event("Day0_Gold_Mag_1_", step);
}

void VillageReports::OnPiece(int piece) {
    const DecorateConfig* row = TableOf<DecorateConfig>().Find(piece);
    if (!row) return;
    GameReports::Unlock(row->id, row->reporeType_2);
    // Compares addresses: the piece is a house if it is the very table row that HouseOf finds for
    // its type.
    if (HouseOf(row->type) == row)
        GameReports::FirstTime("_Area_Progress_", row->type);
    else
        GameReports::Event("Day0_Gear_People_", row->id);
}

void VillageReports::OnLessons() {
    const GuideConfig* step = Lessons().Current();
    const int now = step && Lessons().StateOf(step->id) == GuideState::Runing ? step->id : 0;
    // The exchange stands first so that `lesson` is also updated when no step is running. The
    // sequence 3, 0, 3 therefore sends two events, but 3, 3 only one.
    if (now != std::exchange(lesson, now) && now != 0) GameReports::Event("Day0_Guide_Progress_", now);
}

void VillageReports::BoostShown(Boost boost) { GameReports::Event(boostEvents[int(boost)].shown); }
void VillageReports::BoostWatched(Boost boost) { GameReports::Event(boostEvents[int(boost)].watched); }

}  // namespace parking
