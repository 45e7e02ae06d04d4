/*
 * Translates events of the game into calls of ReportManager. The methods for items, skins,
 * activities, unlocks and levels, except GameQuit, take a record for an event schema from the
 * manager, fill in its fields and pass it back to a report method. Event, FirstTime and Once pass
 * only names. The helpers at the top fill the fields that several events have in common, and no
 * state is kept here.
 */
#include "parking/base/reports/game_reports.h"

#include "framework/settings/global_data.h"
#include "sdk/report/report_manager.h"

#include <fmt/format.h>

namespace parking {

namespace {

ReportManager& Reports() { return ReportManager::Instance(); }
// The manager hands out a reference; callers fill the record in place and then pass it to one of
// the report methods.
EventRecord& Record(const EventSchema& event) { return Reports().GetNewReportJsonData(event); }
EventRecord& LevelRecord(const EventSchema& event, int level) {
    EventRecord& record = Record(event);
    record.mode_level = level;
    return record;
}

// `count` goes to item_number and `total` to item_count, which is easily mixed up: 3 pieces with a
// total of 12 give item_number 3 and item_count 12.
void ReportItem(const EventSchema& event, int id, int kind, int count, int total, std::string_view reason) {
    EventRecord& record = Record(event);
    record.item_id = id;
    record.item_type1 = kind;
    record.item_number = count;
    record.item_count = total;
    record.economy_type = reason;
    Reports().NewReport(record);
}
// Leaves the reporting to the caller, so that SkinGet can still set its count. Skins share one
// item_type1 and are told apart by item_type2.
EventRecord& SkinRecord(const EventSchema& event, int skin, int skinType) {
    EventRecord& record = Record(event);
    record.item_id = skin;
    record.item_type1 = GameReports::skinKind;
    record.item_type2 = skinType;
    return record;
}

}  // namespace

// Each case returns, so a value without a case starts no mode. The literals are the mode names
// that the manager receives.
void GameReports::StartMode(Mode mode) {
    switch (mode) {
        case Mode::Level: return Reports().StartGameModel(MineGameModel::LevelModel);
        case Mode::Challenge: return Reports().StartGameModel("ChallengeLevelMode");
        case Mode::HardChallenge: return Reports().StartGameModel("ChallengeHardLevelMode");
        case Mode::Village: return Reports().StartGameModel("KelpGameLevelMode");
    }
}

void GameReports::GameStart(int level, std::string_view note) {
    EventRecord& record = LevelRecord(events::game_start, level);
    record.activity_param = note;
    Reports().NewReportGameStart(record);
}
void GameReports::GameFail(int level, std::string_view reason, std::string_view note) {
    EventRecord& record = LevelRecord(events::game_fail, level);
    record.fail_type = reason;
    record.activity_param = note;
    Reports().NewReportGameFail(record);
}
void GameReports::GameComplete(int level) {
    Reports().NewReportGameComplete(LevelRecord(events::game_complete, level));
}
void GameReports::GameProgress(int level, int progress) {
    // Progress outside a running level is dropped before a record is even requested.
    if (!Reports().IsLevelRunning()) return;
    EventRecord& record = LevelRecord(events::game_progress, level);
    record.mode_level_progress = progress;
    Reports().NewReportGameProgress(record);
}
void GameReports::GameSkip(int level) { Reports().NewReportGameSkip(LevelRecord(events::game_skip, level)); }
void GameReports::GameRelive(int level) { Reports().NewReportGameRevive(LevelRecord(events::game_revive, level)); }
// Unlike the other level events, this one passes neither a level nor a record.
void GameReports::GameQuit() { Reports().NewReportGameQuit(); }

void GameReports::ItemGet(int id, int kind, int count, int total, std::string_view reason) {
    ReportItem(events::item_get, id, kind, count, total, reason);
}
void GameReports::ItemCost(int id, int kind, int count, int total, std::string_view reason) {
    ReportItem(events::item_cost, id, kind, count, total, reason);
}
void GameReports::SkinGet(int skin, int skinType) {
    EventRecord& record = SkinRecord(events::item_get, skin, skinType);
    record.item_count = 1;
    Reports().NewReport(record);
}
void GameReports::SkinUse(int skin, int skinType) { Reports().NewReport(SkinRecord(events::item_use, skin, skinType)); }
// The skin goes into develop_type2 as text and the place into develop_lv: skin 12 at place 3 gives
// "12" and 3.
void GameReports::SkinTrial(int skin, int place) {
    EventRecord& record = Record(events::develop_trail);
    record.develop_type = "0";
    record.develop_lv = place;
    record.develop_type2 = std::to_string(skin);
    record.develop_type3 = "skin_trail";
    Reports().NewReport(record);
}

// One record carries the step before and after the change. `id` fills activity_param1 and `more`
// activity_param2; activity_param, which GameStart and GameFail use for their note, is not set.
void GameReports::Activity(const EventSchema& event, std::string_view name, std::string_view id, Steps steps,
                           std::string_view more) {
    EventRecord& record = Record(event);
    record.activity_name = name;
    record.activity_param1 = id;
    record.activity_param2 = more;
    record.activity_step_old = steps.before;
    record.activity_step_new = steps.now;
    Reports().NewReport(record);
}

// Both numbers become text: id 7 of kind 2 gives develop_name "7" and develop_type "2".
void GameReports::Unlock(int id, int kind) {
    EventRecord& record = Record(events::develop_unlock);
    record.develop_name = std::to_string(id);
    record.develop_type = std::to_string(kind);
    Reports().NewReport(record);
}

void GameReports::Event(std::string name) { Reports().ReportEvent(gameName, name); }

// The name contains the day, so it differs from one day to the next: day 3, "shop" and 2 give
// "Day3shop2". CheckNewDay runs before Day is read, so a change it makes is already in the name.
void GameReports::FirstTime(std::string_view name, int number) {
    GlobalData::CheckNewDay();
    Reports().OnEvenToOnlyOnce(gameName, fmt::format("Day{}{}{}", GlobalData::Day.Get(), name, number));
}

// Without the day the name stays the same: "shop" and 2 give "shop2". Nothing separates the parts,
// so avoid names that end in a digit: "a1" with 2 and "a" with 12 both give "a12".
void GameReports::Once(std::string_view name, int number) {
    Reports().OnEvenToOnlyOnce(gameName, fmt::format("{}{}", name, number));
}

}  // namespace parking
