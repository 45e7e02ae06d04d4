/*
 * Defines which properties each statistics event may carry. Lists of names become bit sets during
 * compilation, and shared groups are joined to them with |. At run time EventRecord::ToJson() asks
 * the set of its schema about each field, so a value missing from the list here is dropped without
 * a message. To let an event send one more property, add its name to that event, or to a group if
 * all events that use the group should have it.
 */
#include "sdk/report/events.h"

namespace sdk::events {

namespace {
// Groups of properties that several events share.
constexpr PropertySet activity =
    "activity_name activity_mode activity_mode1 activity_mode2 activity_mode3 activity_param activity_param1 "
    "activity_param2 activity_param3";
// Events that need only part of a group name the properties singly: mode_start takes mode_maxscore
// and mode_difficulty without the skin and the error.
constexpr PropertySet difficulty = "mode_level_skin mode_level_error mode_maxscore mode_difficulty";
// develop_type4 isn't part of the group; game_complete and develop_use add it themselves.
constexpr PropertySet develop = "develop_type develop_lv develop_type2 develop_type3 develop_name";
// Describes which item it is. Amounts are separate: events that report them add item_number and
// item_count.
constexpr PropertySet item =
    "item_id item_type1 item_type2 item_type3 item_type4 item_type5 item_name item_game item_uid";
// Kept apart from oldSteps because some events have only old steps, such as activity_reset, and
// others add just activity_step_new, such as activity_start.
constexpr PropertySet newSteps = "activity_step_new activity_step_new2 activity_step_new3";
// Names in a list are separated by exactly one space. A second space would make an empty name,
// which doesn't compile.
constexpr PropertySet oldSteps = "activity_step_old activity_step_old2 activity_step_old3";
// Names must be spelled like the fields of EventRecord, comat_effectiveness included, and appear
// in the JSON in the same spelling.
constexpr PropertySet combat = "_duration comat_effectiveness combat_attribute";
// Events that may send only one of the two name it directly: start_first has mode_level,
// mode_gaming has mode_name.
constexpr PropertySet mode = "mode_level mode_name";
// Not part of `level`, because level_gaming goes without it while the other level events add it.
constexpr PropertySet purse = "_current_diamond _current_gold";
// Base of all level events: 21 properties from five groups and 13 named here make 34. A name added
// here is allowed in each of those events. Long lists are split into literals that the compiler
// joins, so each piece but the last must end with a space; otherwise two names run together into
// an unknown one.
constexpr PropertySet level =
    mode | activity | difficulty | oldSteps | combat |
    "mode_level_progress mode_level_score mode_startnum mode_currentnum mode_maxnum mode_level_answer mode_level_name "
    "model_level_param1 model_level_param2 model_level_param3 model_level_param4 model_level_param5 model_level_param6";
}  // namespace

// ---- sub-game and mode events

constinit const EventSchema start{
    "start", difficulty | combat | "mode_name activity_name activity_mode game_total game_name_last game_lang"};
// The smallest sum of groups: five properties. Anything else set on the record, such as
// activity_name, is left out.
constinit const EventSchema gaming{"gaming", combat | mode};
// The plain text can stand to the right of | because it converts to a PropertySet. It couldn't
// stand on the left with another text, as one operand must already be a set.
constinit const EventSchema start_first{"start_first", combat | "mode_level activity_name activity_mode game_total"};
// Takes only the second and third old step; a value in activity_step_old isn't sent.
constinit const EventSchema mode_start{
    "mode_start", combat | mode |
                      "activity_name activity_mode mode_maxscore mode_difficulty game_name_last activity_step_old2 "
                      "activity_step_old3 mode_startnum mode_currentnum mode_maxnum"};
// Without mode_level, unlike gaming and mode_start.
constinit const EventSchema mode_gaming{
    "mode_gaming", combat | "mode_name mode_maxscore mode_difficulty mode_startnum mode_currentnum mode_maxnum"};

// ---- level events

constinit const EventSchema game_start{"game_start",
                                       level | purse |
                                           "ui_name_last mode_level_index mode_level_rangzi mode_level_player "
                                           "word_index_list theme_index mode_level_maxscore mode_level_maxstar"};
// The only level event without `purse`: _current_gold and _current_diamond are dropped even if
// they are set.
constinit const EventSchema level_gaming{"level_gaming", level | "mode_level_index word_index_list theme_index"};
// The only level event with the `develop` group. A property that is named twice, in a group and in
// the text, would do no harm, since both set the same bit.
constinit const EventSchema game_complete{
    "game_complete",
    level | develop | purse |
        "type_keyboard mode_level_index mode_level_rangzi mode_level_player develop_type4 word_index_list theme_index "
        "steps_num steps_cnt collision_cnt player_rank mode_level_maxscore mode_level_maxstar mode_level_star"};
// The only event with fail_type. Unlike game_start and game_complete it doesn't accept
// word_index_list and theme_index.
constinit const EventSchema game_fail{
    "game_fail", level | purse |
                     "type_keyboard mode_level_index mode_level_rangzi mode_level_player fail_type steps_num steps_cnt "
                     "collision_cnt mode_level_maxscore mode_level_maxstar mode_level_star"};
constinit const EventSchema game_draw{"game_draw",
                                      level | purse | "mode_level_maxscore mode_level_maxstar mode_level_star"};
// Of the level events, only this one and game_complete accept player_rank.
constinit const EventSchema game_revive{"game_revive", level | purse | "player_rank mode_level_star"};
// Differs from game_continue in the details of the level: this one takes mode_level_index,
// word_index_list and theme_index, the other mode_level_rangzi and mode_level_player. Code that
// fills both alike loses some values in each.
constinit const EventSchema game_pause{
    "game_pause",
    level | purse | "ui_name_last mode_progress mode_level_index word_index_list theme_index mode_level_star"};
constinit const EventSchema game_continue{
    "game_continue", level | purse | "ui_name_last mode_progress mode_level_rangzi mode_level_player mode_level_star"};
// mode_progress is a field of its own, apart from mode_level_progress, which `level` already
// contains.
constinit const EventSchema game_quit{"game_quit", level | purse | "mode_progress mode_level_star"};
// steps_num is a text and steps_cnt a number, so 5 steps appear as "5" in the first and as 5 in
// the second.
constinit const EventSchema game_skip{
    "game_skip", level | purse | "mode_level_index steps_num steps_cnt collision_cnt mode_level_star"};
// Has the same properties as game_foul; the two differ only in the name of the event.
constinit const EventSchema game_progress{"game_progress", level | purse | "mode_level_star"};
constinit const EventSchema game_foul{"game_foul", level | purse | "mode_level_star"};
// This event and the four after it carry just the 36 properties of `level` and `purse`.
constinit const EventSchema game_foreground{"game_foreground", level | purse};
constinit const EventSchema game_background{"game_background", level | purse};
constinit const EventSchema game_unlock{"game_unlock", level | purse};
constinit const EventSchema game_loadstart{"game_loadstart", level | purse};
constinit const EventSchema game_loadover{"game_loadover", level | purse};
// The load events share one set, and only the failure adds _case.
constinit const EventSchema game_loadfail{"game_loadfail", level | purse | "_case"};

// ---- item and tool events

constinit const EventSchema item_get{
    "item_get", activity | difficulty | develop | item | oldSteps | combat | mode |
                    "item_number item_count economy_type element_name mode_level_progress mode_level_score item_system "
                    "mode_currentnum element_usetimes mode_level_index"};
// Unlike item_get it has no element_name and element_usetimes, but it accepts word_index_list and
// theme_index.
constinit const EventSchema item_cost{"item_cost",
                                      activity | difficulty | develop | item | oldSteps | combat | mode |
                                          "item_number item_count economy_type mode_level_progress mode_level_score "
                                          "item_system mode_currentnum mode_level_index word_index_list theme_index"};
// Without mode_level_progress and item_system, which item_get and item_cost accept.
constinit const EventSchema item_use{"item_use",
                                     activity | difficulty | develop | item | oldSteps | combat | mode |
                                         "item_number item_count economy_type mode_level_score mode_currentnum "
                                         "mode_level_index mode_level_rangzi mode_level_player"};
// Only the three properties of `combat`, so even mode_level isn't sent.
constinit const EventSchema tools_unlock{"tools_unlock", combat};
// _case is a text field, so a numeric code must be converted before it is assigned.
constinit const EventSchema tools_fail{"tools_fail", combat | mode | "_case"};
// Accepts both mode_level_progress and mode_progress; they are reported side by side under their
// own names.
constinit const EventSchema tools_use{"tools_use", combat | mode | "mode_maxscore mode_level_progress mode_progress"};

// ---- activity events

constinit const EventSchema activity_warmup{
    "activity_warmup", activity | mode | "comat_effectiveness combat_attribute activity_father_name"};
// Has all six steps, new and old, so that a change can be reported as a pair: activity_step_old 2
// and activity_step_new 3.
constinit const EventSchema activity_unlock{"activity_unlock",
                                            activity | newSteps | oldSteps | combat | mode | "activity_father_name"};
// The only activity event with mode_level_index.
constinit const EventSchema activity_enter{"activity_enter", activity | difficulty | newSteps | oldSteps | combat |
                                                                 mode | "mode_level_index activity_father_name"};
// Of the new steps only the first is accepted; activity_step_new2 and activity_step_new3 are
// dropped.
constinit const EventSchema activity_start{
    "activity_start",
    activity | difficulty | oldSteps | combat | mode | "activity_step_new mode_level_name activity_father_name"};
// Has mode_level_progress like activity_success, but not the `difficulty` group.
constinit const EventSchema activity_fail{
    "activity_fail", activity | newSteps | oldSteps | combat | mode | "mode_level_progress activity_father_name"};
constinit const EventSchema activity_success{
    "activity_success", activity | difficulty | newSteps | oldSteps | combat | mode |
                            "mode_level_progress mode_currentnum mode_level_name activity_father_name"};
// economy_type is the only addition to what activity_unlock sends.
constinit const EventSchema activity_reward{
    "activity_reward", activity | newSteps | oldSteps | combat | mode | "economy_type activity_father_name"};
// Old steps only: a value in activity_step_new isn't sent.
constinit const EventSchema activity_reset{"activity_reset",
                                           activity | oldSteps | combat | mode | "activity_father_name"};
// Like activity_reset, with activity_step_new in addition.
constinit const EventSchema activity_giveup{
    "activity_giveup", activity | oldSteps | combat | mode | "activity_step_new activity_father_name"};
// Takes item_id and item_type1 singly, so the other item types and item_name are left out.
// game_name_last is an ordinary property that must be listed, unlike game_name.
constinit const EventSchema activity_complete{
    "activity_complete", activity | difficulty | newSteps | oldSteps | combat | mode |
                             "item_number item_count item_id item_type1 economy_type ui_name video_name game_total "
                             "game_name_last ui_name_last element_type element_name activity_father_name"};
// The four live_activity events share this list. It is written out because the `activity` group
// would also admit activity_mode, activity_mode3 and the parameters. Change all four together if
// they should stay alike.
constinit const EventSchema live_activity_start{"live_activity_start",
                                                "activity_name activity_mode1 activity_mode2 game_id"};
constinit const EventSchema live_activity_click{"live_activity_click",
                                                "activity_name activity_mode1 activity_mode2 game_id"};
constinit const EventSchema live_activity_update{"live_activity_update",
                                                 "activity_name activity_mode1 activity_mode2 game_id"};
constinit const EventSchema live_activity_complete{"live_activity_complete",
                                                   "activity_name activity_mode1 activity_mode2 game_id"};

// ---- development and skin events

constinit const EventSchema develop_trail{
    "develop_trail",
    develop | combat |
        "mode_level economy_type mode_level_progress model_level_param1 model_level_param2 model_level_param3"};
// Adds mode_maxscore and mode_difficulty to the properties of develop_trail.
constinit const EventSchema develop_unlock{
    "develop_unlock", develop | combat |
                          "mode_level mode_maxscore mode_difficulty economy_type mode_level_progress "
                          "model_level_param1 model_level_param2 model_level_param3"};
// Takes mode_level without mode_name, so it names the property and doesn't use the `mode` group.
constinit const EventSchema develop_use{"develop_use",
                                        develop | item | combat |
                                            "mode_level economy_type mode_level_progress item_system develop_type4 "
                                            "model_level_param1 model_level_param2 model_level_param3"};
// Has the whole `mode` group, so mode_name is sent here, unlike in the other develop events.
constinit const EventSchema develop_levelup{
    "develop_levelup",
    develop | item | combat | mode |
        "economy_type mode_level_progress item_system model_level_param1 model_level_param2 model_level_param3"};
// Of the `develop` group only develop_type2 is accepted, and of `item` only item_id.
constinit const EventSchema skin_unlock{"skin_unlock",
                                        combat | "mode_name item_number item_count item_id item_system develop_type2"};
constinit const EventSchema skin_use{"skin_use", combat | "mode_name"};

// ---- element and screen events

constinit const EventSchema element_show{"element_show", "mode_level ui_name"};
// ui_name_last and ui_last_name are two different fields, and both are accepted; a value in one
// doesn't fill the other.
constinit const EventSchema ui_open{
    "ui_open",
    difficulty | mode |
        "activity_name activity_mode activity_param ui_name ui_name_last ui_mode ui_mode_last ui_last_name _duration"};
// Without the `difficulty` group and the fields for the previous screen, which only ui_open
// accepts of the two.
constinit const EventSchema ui_close{"ui_close",
                                     mode | "activity_name activity_mode activity_param ui_name ui_mode _duration"};
// Takes mode_maxscore and mode_level_progress, but not activity_mode, which element_result has.
constinit const EventSchema element_use{
    "element_use", mode |
                       "activity_name activity_param mode_maxscore ui_name element_type element_name "
                       "mode_level_progress element_usetimes element_event _duration"};
// The only event with `result`. It has place 0 in the description of EventRecord, so it comes
// first in the JSON.
constinit const EventSchema element_result{"element_result",
                                           mode |
                                               "result activity_name activity_mode activity_param ui_name element_type "
                                               "element_name element_usetimes element_event _duration"};
constinit const EventSchema game_ui_sort{"game_ui_sort", "game_sort"};

// ---- resource and mail events

constinit const EventSchema res_downloadstart{"res_downloadstart", "gameres_name _duration res_name"};
// The three events with an outcome add _case to the properties of res_downloadstart.
constinit const EventSchema res_downloadover{"res_downloadover", "_case gameres_name _duration res_name"};
constinit const EventSchema res_downloadfail{"res_downloadfail", "_case gameres_name _duration res_name"};
constinit const EventSchema res_read_fail{"res_read_fail", "_case gameres_name _duration res_name"};
// The mail events carry only mail_id, a text, and the game_name that ToJson() adds to any event if
// it is set.
constinit const EventSchema mail_check{"mail_check", "mail_id"};
constinit const EventSchema mail_delete{"mail_delete", "mail_id"};
constinit const EventSchema mail_receive{"mail_receive", "mail_id"};

// ---- video and interstitial events

constinit const EventSchema video_show{
    "video_show", activity | difficulty | develop | oldSteps | combat | mode |
                      "ui_name video_name mode_level_progress ui_mode_last video_param video_param1 video_param2"};
// video_show, video_noAds and video_fail have equal lists, so one way of filling the record suits
// all three.
constinit const EventSchema video_noAds{
    "video_noAds", activity | difficulty | develop | oldSteps | combat | mode |
                       "ui_name video_name mode_level_progress ui_mode_last video_param video_param1 video_param2"};
constinit const EventSchema video_fail{
    "video_fail", activity | difficulty | develop | oldSteps | combat | mode |
                      "ui_name video_name mode_level_progress ui_mode_last video_param video_param1 video_param2"};
// The widest of the video events: it adds mode_level_score, mode_level_name and mode_level_index
// to the list of video_show.
constinit const EventSchema video_click{"video_click",
                                        activity | difficulty | develop | oldSteps | combat | mode |
                                            "ui_name video_name mode_level_progress mode_level_score ui_mode_last "
                                            "video_param mode_level_name video_param1 video_param2 mode_level_index"};
// Without `difficulty` and mode_level_progress, so these values disappear between the click and
// the start of the video.
constinit const EventSchema video_play{"video_play",
                                       activity | develop | oldSteps | combat | mode |
                                           "ui_name video_name ui_mode_last video_param video_param1 video_param2"};
// The list of video_show and mode_level_index.
constinit const EventSchema video_success{
    "video_success",
    activity | difficulty | develop | oldSteps | combat | mode |
        "ui_name video_name mode_level_progress ui_mode_last video_param video_param1 video_param2 mode_level_index"};
// Keeps `difficulty`, but not mode_level_progress.
constinit const EventSchema video_unable{"video_unable",
                                         activity | difficulty | develop | oldSteps | combat | mode |
                                             "ui_name video_name ui_mode_last video_param video_param1 video_param2"};
// insert_all, insert_nonet and insert_select share one set; insert_show adds mode_level_progress
// and video_param1.
constinit const EventSchema insert_all{"insert_all", combat | mode | "video_name"};
constinit const EventSchema insert_nonet{"insert_nonet", combat | mode | "video_name"};
constinit const EventSchema insert_select{"insert_select", combat | mode | "video_name"};
constinit const EventSchema insert_show{"insert_show", combat | mode | "video_name mode_level_progress video_param1"};
// Only `combat`: neither video_name nor mode_level is sent. The same holds for inters_click.
constinit const EventSchema insert_show_level{"insert_show_level", combat};
constinit const EventSchema inters_click{"inters_click", combat};

// ---- login, sync and user events

constinit const EventSchema tcp_delay{"tcp_delay", "login_uid login_delaytime login_ip"};
// login_result is a number, so a result of 0 is sent as long as it was set.
constinit const EventSchema login_register{"login_register", "login_uid login_result"};
// From here to login_upload_fail the events carry only login_uid. A message set in login_errormsg
// is dropped, also for the failures; login_fail, login_sdk and login_server accept it.
constinit const EventSchema login_bind{"login_bind", "login_uid"};
constinit const EventSchema login_success{"login_success", "login_uid"};
constinit const EventSchema login_focusupdate{"login_focusupdate", "login_uid"};
constinit const EventSchema login_focusupload{"login_focusupload", "login_uid"};
constinit const EventSchema login_syndata_actionsuccess{"login_syndata_actionsuccess", "login_uid"};
constinit const EventSchema login_syndata_fsmsuccess{"login_syndata_fsmsuccess", "login_uid"};
constinit const EventSchema login_download_request{"login_download_request", "login_uid"};
constinit const EventSchema login_download_success{"login_download_success", "login_uid"};
constinit const EventSchema login_download_fail{"login_download_fail", "login_uid"};
constinit const EventSchema login_upload_request{"login_upload_request", "login_uid"};
constinit const EventSchema login_upload_success{"login_upload_success", "login_uid"};
constinit const EventSchema login_upload_fail{"login_upload_fail", "login_uid"};
constinit const EventSchema login_request{"login_request", "login_uid login_result login_delaytime login_type"};
constinit const EventSchema login_fail{"login_fail", "login_uid login_errormsg"};
// The times and intervals are int fields, so their values have to fit into an int.
constinit const EventSchema login_enterfsm{"login_enterfsm",
                                           "login_fsmname login_uid login_result login_delaytime login_verify "
                                           "login_sendtime login_receivetime login_interval1 login_interval2"};
constinit const EventSchema login_leavefsm{"login_leavefsm", "login_fsmname login_uid"};
constinit const EventSchema login_sdk{"login_sdk", "login_uid login_errormsg login_result"};
// login_usreid is separate from login_uid, and this is the only event that accepts it.
constinit const EventSchema login_startserver{"login_startserver", "login_uid login_usreid"};
constinit const EventSchema login_server{"login_server",
                                         "login_uid login_errormsg login_result login_isnewplayer login_isnewdevice"};
constinit const EventSchema login_startsyndata{
    "login_startsyndata", "login_uid login_isnewplayer login_isfocusupdate login_delaytime login_verify"};
// The quoted key is written apart from the variable's name, and the compiler doesn't compare them.
// Only the property names are checked, so keep the two alike by hand, including upper and lower
// case.
constinit const EventSchema login_SynDatachangeuser{"login_SynDatachangeuser", "login_uid login_lastuid"};
constinit const EventSchema login_userid_change{"login_userid_change", "login_uid login_lastuid"};
// login_keys is one text, so several keys have to be joined before they are assigned.
constinit const EventSchema login_synData_needUpdateData{"login_synData_needUpdateData", "login_uid login_keys"};
constinit const EventSchema login_syndata_needuploaddata{"login_syndata_needuploaddata", "login_uid login_keys"};
// Takes the numeric login_errorcode, but not the text login_errormsg.
constinit const EventSchema login_nethttperror{"login_nethttperror", "login_uid login_errorcode"};
constinit const EventSchema user_level_update{"user_level_update", ""};

// ---- diagnostics events

constinit const EventSchema kavra_error{"kavra_error", "kavra_errorid kavra_errormsg"};
// kavra_data_info is a text: JSON assigned to it arrives as an escaped string, not as a nested
// object.
constinit const EventSchema kavra_save_userdata{"kavra_save_userdata", "kavra_data_info"};

}  // namespace sdk::events
