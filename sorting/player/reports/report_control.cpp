/*
 * Turns game events into statistics records: a record is fetched for the event's schema, stamped
 * with the current level, filled in and sent. Game start and completion have sender methods of
 * their own, while the other events go through NewReport.
 */
#include "sorting/player/reports/report_control.h"

#include "sdk/report/report_manager.h"
#include "sorting/player/progress/level_data.h"

namespace sorting {

namespace {

ReportManager& Reports() { return ReportManager::Instance(); }

EventRecord& LevelRecord(const EventSchema& event) {
    EventRecord& record = Reports().GetNewReportJsonData(event);
    record.mode_level = Progress().CurrentLevel;
    return record;
}

void ReportItem(const EventSchema& event, int item) {
    EventRecord& record = LevelRecord(event);
    // An item of 0 leaves item_id unset, as when the player uses the tool for taking things out.
    if (item != 0) record.item_id = item;
    Reports().NewReport(record);
}

}  // namespace

void ReportControl::Report_game_start() { Reports().NewReportGameStart(LevelRecord(events::game_start)); }
void ReportControl::Report_game_complete() { Reports().NewReportGameComplete(LevelRecord(events::game_complete)); }
void ReportControl::Report_item_use(int item) { ReportItem(events::item_use, item); }
void ReportControl::Report_item_get(int item) { ReportItem(events::item_get, item); }
void ReportControl::Report_item_cost(int item) { ReportItem(events::item_cost, item); }

void ReportControl::Report_archive_enter() {
    // Sets the flag and reads its old value in one step, so a second call returns here without a
    // report.
    if (std::exchange(Progress().IsArchiveEnter, true)) return;
    EventRecord& record = LevelRecord(events::activity_enter);
    record.activity_name = "Archive_enter";
    record.activity_param1 = "Level" + std::to_string(Progress().CurrentLevel);
    Reports().NewReport(record);
}

}  // namespace sorting
