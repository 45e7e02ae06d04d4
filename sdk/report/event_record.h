/*
 * Collects the values of one statistics event and turns them into JSON. A record is bound to the
 * schema of its event, callers assign plain fields, and the description below the struct lets
 * ToJson() walk through them by name. A field that the schema lacks can be assigned without an
 * error, but its value is left out of the output.
 */
#pragma once
#include "engine/core/describe.h"
#include "engine/core/json_node.h"
#include "sdk/sdk.h"

#include <optional>
#include <string>

namespace sdk {

// Only declared here, because event_schema.h includes this header: PropertySet needs the
// description of EventRecord to find the places of names.
class EventSchema;

/// A statistics event and its properties. Only properties that are set and belong to this event are sent.
///
///     EventRecord& start = ReportManager::Instance().GetNewReportJsonData(events::game_start);
///     start.mode_level = 12;
///     ReportManager::Instance().NewReportGameStart(start);
struct EventRecord {
    // Keeps the address and no copy, so the schema must outlive the record. Those in events.cpp
    // are globals and do.
    explicit EventRecord(const EventSchema& schema) : schema(&schema) {}

    // A pointer and not a reference, so that records stay assignable; ClearProperties() replaces
    // the whole record by assignment.
    const EventSchema* schema;
    std::string game_name;  ///< not cleared by ClearProperties()

    // Optional, so that 0 can be told from "not set": a score of 0 is sent, an untouched one
    // isn't. These are written as JSON numbers, without quotes.
    std::optional<int> mode_level, mode_level_error, mode_maxscore, item_number, item_count, item_id, mode_difficulty,
        item_type1, game_total, activity_step_new, activity_step_old, mode_level_progress, activity_step_old2,
        activity_step_old3, mode_level_score, develop_lv, mode_startnum, item_type2, activity_step_new2,
        activity_step_new3, mode_currentnum, mode_maxnum, mode_progress, item_type3, element_usetimes, _duration,
        mode_level_index, item_type4, item_type5, comat_effectiveness, item_uid, mode_level_rangzi, theme_index,
        _current_diamond, _current_gold, model_level_param1, model_level_param2, model_level_param3, model_level_param4,
        model_level_param5, model_level_param6, steps_cnt, collision_cnt, player_rank, mode_level_maxscore,
        mode_level_maxstar, mode_level_star, login_result, login_isnewplayer, login_isnewdevice, login_isfocusupdate,
        login_delaytime, login_type, login_sendtime, login_receivetime, login_interval1, login_interval2,
        login_errorcode, kavra_errorid;

    // Empty means "not set", so an empty text can't be reported. The contents are written as
    // quoted and escaped JSON strings, even if they look like numbers.
    std::string result, mode_name, activity_name, activity_mode, activity_mode1, activity_param, mode_level_skin,
        economy_type, ui_name, video_name, game_name_last, ui_name_last, activity_param1, element_type, element_name,
        activity_param2, activity_mode3, activity_mode2, activity_param3, item_game, item_system, develop_type,
        develop_type2, develop_type3, _case, develop_name, type_keyboard, game_id, ui_mode, ui_mode_last, ui_last_name,
        element_event, game_sort, gameres_name, mail_id, video_param, mode_level_answer, mode_level_name, res_name,
        video_param1, video_param2, item_name, combat_attribute, game_lang, mode_level_player, develop_type4,
        word_index_list, fail_type, steps_num, activity_father_name, login_fsmname, login_uid, login_errormsg,
        login_usreid, login_ip, login_verify, login_lastuid, login_keys, kavra_errormsg, kavra_data_info;

    // Resets the properties to "not set" and keeps the schema, so that the record can be filled
    // again for the same event.
    void ClearProperties();
    /// Returns a JSON object without spaces, or an empty string if no property is set.
    std::string ToJson() const;
};
// The order here, not that of the declarations, gives each property its place in PropertySet and
// in the JSON: result is 0, mode_level 1, mode_name 2, so the set "mode_level mode_name" has bits
// 1 and 2. A new field must be added here too, or no schema can name it and it is never sent.
// PropertySet has room for 128 places. game_name is left out on purpose of the list, as ToJson()
// writes it separately.
DESCRIBE(EventRecord, result, mode_level, mode_name, activity_name, activity_mode, activity_mode1, activity_param,
         mode_level_skin, mode_level_error, mode_maxscore, item_number, item_count, item_id, mode_difficulty,
         item_type1, economy_type, ui_name, video_name, game_total, game_name_last, ui_name_last, activity_step_new,
         activity_step_old, activity_param1, element_type, element_name, mode_level_progress, activity_step_old2,
         activity_step_old3, activity_param2, activity_mode3, activity_mode2, activity_param3, mode_level_score,
         item_game, item_system, develop_type, develop_lv, develop_type2, develop_type3, mode_startnum, item_type2,
         activity_step_new2, activity_step_new3, mode_currentnum, mode_maxnum, mode_progress, _case, item_type3,
         develop_name, type_keyboard, element_usetimes, game_id, ui_mode, ui_mode_last, ui_last_name, element_event,
         game_sort, gameres_name, mail_id, video_param, _duration, mode_level_answer, mode_level_name, res_name,
         video_param1, video_param2, mode_level_index, item_name, item_type4, item_type5, comat_effectiveness,
         combat_attribute, game_lang, item_uid, mode_level_rangzi, mode_level_player, develop_type4, word_index_list,
         theme_index, _current_diamond, _current_gold, model_level_param1, model_level_param2, model_level_param3,
         model_level_param4, model_level_param5, model_level_param6, fail_type, steps_num, steps_cnt, collision_cnt,
         player_rank, mode_level_maxscore, mode_level_maxstar, mode_level_star, activity_father_name, login_fsmname,
         login_uid, login_errormsg, login_result, login_usreid, login_isnewplayer, login_isnewdevice,
         login_isfocusupdate, login_delaytime, login_ip, login_type, login_verify, login_sendtime, login_receivetime,
         login_interval1, login_interval2, login_lastuid, login_keys, login_errorcode, kavra_errorid, kavra_errormsg,
         kavra_data_info)

/// Converts any record to the properties of a custom event. All values become strings; empty ones are left out.
///
///     reports.OnNewEvent("garden_visit", ToNewReportJsonProperties(ToJson(visit)));
std::string ToNewReportJsonProperties(const Json& record);

}  // namespace sdk
