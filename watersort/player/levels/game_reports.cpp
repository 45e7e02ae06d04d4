/*
 * Builds the statistics records for levels, items and activities and hands them to ReportManager.
 * Small helpers fetch a record for an event and fill in the shared fields: the level for reports
 * about levels and items, the name for those about activities. The public methods add what is
 * special to their event and then send the record.
 */
#include "watersort/player/levels/game_reports.h"

#include "framework/modules/game_frame_entry.h"
#include "sdk/report/report_manager.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/items/item_config.h"
#include "watersort/player/levels/level_control.h"

#include <cstdlib>
#include <string>

namespace watersort {

namespace {
// The record comes by reference from ReportManager, so the helpers and their callers fill in the
// same object before it is sent.
EventRecord& Record(const EventSchema& event) { return ReportManager::Instance().GetNewReportJsonData(event); }
EventRecord& LevelRecord(const EventSchema& event) {
    EventRecord& record = Record(event);
    // This is the number within the running mode, or the level of the path if no mode is running.
    record.mode_level = LevelControl::Instance().CurModelLevelIndex();
    return record;
}
EventRecord& ActivityRecord(const EventSchema& event, ActivityLevelType type) {
    EventRecord& record = Record(event);
    // An activity that has not registered a name is reported with an empty one.
    record.activity_name = ActivityTypeToStr(type, Setting());
    return record;
}

void ReportActivity(const EventSchema& event, ActivityLevelType type, int level = 0) {
    EventRecord& record = ActivityRecord(event, type);
    // Level 0 means that there is no level to report, so the parameter is left unset instead of
    // being sent as "0".
    if (level > 0) record.activity_param1 = std::to_string(level);
    ReportManager::Instance().NewReport(record);
}
}  // namespace

// ---- the level in play

void GameReports::ReportStartLeve() { ReportManager::Instance().NewReportGameStart(LevelRecord(events::game_start)); }
void GameReports::ReportLevelSucceed() {
    ReportManager::Instance().NewReportGameComplete(LevelRecord(events::game_complete));
}
void GameReports::ReportLevelFail() { ReportManager::Instance().NewReportGameFail(LevelRecord(events::game_fail)); }
void GameReports::ReportLevelRelive() {
    ReportManager::Instance().NewReportGameRevive(LevelRecord(events::game_revive));
}

void GameReports::ReportGameQuit() {
    // The quit report is sent without a record from here, so no level is filled in.
    if (GameFrameEntry::IsPauseGame()) ReportManager::Instance().NewReportGameQuit();
}

// Runs as a listener of ItemChanges, so each win or spending of coins and props arrives here
// without a call from the code that caused it.
void GameReports::ReportItem(const ItemChange& change) {
    const bool isCoin = change.type == ItemType::Coin;
    const ItemConfig* prop = GetItemConfigByItemType(change.type);
    // An item that is neither the coin nor in the item table has no ID to report and is skipped.
    // The test also protects the use of prop below.
    if (!isCoin && !prop) return;
    // The sign chooses the event; an amount of 0 counts as item_get.
    EventRecord& record = LevelRecord(change.amount < 0 ? events::item_cost : events::item_get);
    // The coin's ID comes from the settings, not from the item table.
    record.item_id = isCoin ? Setting().CoinItem : prop->ItemID;
    record.item_type1 = int(change.type);
    // Coins are sent without their sign, props with it: spending 50 coins gives 50, using one prop
    // gives -1, both as item_cost.
    record.item_number = isCoin ? std::abs(change.amount) : change.amount;
    record.item_count = change.left;
    ReportManager::Instance().NewReport(record);
}

namespace {
// Skins have no amount or remaining number, so only their ID and the two types are filled in.
void ReportSkin(const EventSchema& event, const NewSkinConfig& skin) {
    EventRecord& record = LevelRecord(event);
    record.item_type1 = int(ItemType::Skin);
    record.item_id = skin.id;
    record.item_type2 = int(skin.skinType);
    ReportManager::Instance().NewReport(record);
}
}  // namespace

void GameReports::ReportWonSkin(const NewSkinConfig& skin) { ReportSkin(events::item_get, skin); }
void GameReports::ReportUsedSkin(const NewSkinConfig& skin) { ReportSkin(events::item_use, skin); }

// ---- activities

void GameReports::ReportActivityWarmUp(ActivityLevelType type) { ReportActivity(events::activity_warmup, type); }
void GameReports::ReportAcitivityEnter(ActivityLevelType type) { ReportActivity(events::activity_enter, type); }
void GameReports::ReportActivityCom(ActivityLevelType type) { ReportActivity(events::activity_complete, type); }
void GameReports::ReportActivitySuc(ActivityLevelType type, int level) {
    ReportActivity(events::activity_success, type, level);
}
void GameReports::ReportActivityFail(ActivityLevelType type, int level) {
    ReportActivity(events::activity_fail, type, level);
}

void GameReports::ReportActivityStart(ActivityLevelType type, int firstLevel, int lastLevel) {
    EventRecord& record = ActivityRecord(events::activity_start, type);
    // Activities are tied to CurLevelIndex() here, not to the number within the running mode that
    // LevelRecord() would store.
    record.mode_level = LevelControl::Instance().CurLevelIndex();
    record.activity_mode1 = std::to_string(int(type));
    record.activity_param1 = std::to_string(firstLevel);
    record.activity_param2 = std::to_string(lastLevel);
    ReportManager::Instance().NewReport(record);
}
// The meaning of the two parameters is up to the activity; they are passed on as text.
void GameReports::ReportActivityReset(ActivityLevelType type, int param1, int param2) {
    EventRecord& record = ActivityRecord(events::activity_reset, type);
    record.mode_level = LevelControl::Instance().CurLevelIndex();
    record.activity_mode = std::to_string(int(type));
    record.activity_param1 = std::to_string(param1);
    record.activity_param2 = std::to_string(param2);
    ReportManager::Instance().NewReport(record);
}
void GameReports::ReportActivityUnlock(ActivityLevelType type) {
    EventRecord& record = ActivityRecord(events::activity_unlock, type);
    record.activity_mode1 = std::to_string(int(type));
    ReportManager::Instance().NewReport(record);
}
void GameReports::ReportActivityReward(ActivityLevelType type, int value) {
    EventRecord& record = ActivityRecord(events::activity_reward, type);
    // A value of 0 or less is sent as an empty text, not as "0".
    const std::string reward = value >= 1 ? std::to_string(value) : "";
    record.activity_mode1 = std::to_string(int(type));
    // The online time activity puts the reward in activity_param. All others use that field for a
    // level and move the reward to activity_param1.
    if (type == ActivityLevelType::OnlineTimeActivity) {
        record.activity_param = reward;
    } else {
        // One less than the highest level index: an index of 21 is sent as "20".
        record.activity_param = std::to_string(LevelControl::Instance().CurMaxLevelIndex() - 1);
        record.activity_param1 = reward;
    }
    ReportManager::Instance().NewReport(record);
}

}  // namespace watersort
