/*
 * Names the schemas by which the reporting code asks for records. ReportManager looks records up
 * by the address of a schema, so these are extern declarations of single objects. A copy of a
 * schema would have another address and get a separate record.
 */
#pragma once
#include "sdk/report/event_schema.h"

/// All events that can be reported. Their properties are listed in events.cpp.
namespace sdk::events {

// start_first goes out through the send-once path, while start and mode_start repeat. gaming and
// mode_gaming carry played seconds in _duration.
extern const EventSchema start, gaming, start_first, mode_start, mode_gaming;
// LevelReport requests level_gaming, game_pause, game_continue, game_foreground and
// game_background without clearing them, so properties set earlier stay in later reports.
extern const EventSchema game_start, level_gaming, game_complete, game_fail, game_draw, game_revive, game_pause,
    game_continue, game_quit, game_skip, game_progress, game_foul, game_foreground, game_background, game_unlock,
    game_loadstart, game_loadover, game_loadfail;
extern const EventSchema item_get, item_cost, item_use, tools_unlock, tools_fail, tools_use;
extern const EventSchema activity_warmup, activity_unlock, activity_enter, activity_start, activity_fail,
    activity_success, activity_reward, activity_reset, activity_giveup, activity_complete, live_activity_start,
    live_activity_click, live_activity_update, live_activity_complete;
extern const EventSchema develop_trail, develop_unlock, develop_use, develop_levelup, skin_unlock, skin_use;
extern const EventSchema element_show, ui_open, ui_close, element_use, element_result, game_ui_sort;
extern const EventSchema res_downloadstart, res_downloadover, res_downloadfail, res_read_fail, mail_check, mail_delete,
    mail_receive;
extern const EventSchema video_show, video_noAds, video_fail, video_click, video_play, video_success, video_unable,
    insert_all, insert_nonet, insert_select, insert_show, insert_show_level, inters_click;
// ReportLogin() finds eight of these by their key, so an event added here must also enter its
// table. login_nethttperror also carries the errors of LevelReport.
extern const EventSchema tcp_delay, login_register, login_bind, login_success, login_focusupdate, login_focusupload,
    login_syndata_actionsuccess, login_syndata_fsmsuccess, login_download_request, login_download_success,
    login_download_fail, login_upload_request, login_upload_success, login_upload_fail, login_request, login_fail,
    login_enterfsm, login_leavefsm, login_sdk, login_startserver, login_server, login_startsyndata,
    login_SynDatachangeuser, login_userid_change, login_synData_needUpdateData, login_syndata_needuploaddata,
    login_nethttperror, user_level_update;
extern const EventSchema kavra_error, kavra_save_userdata;

}  // namespace sdk::events
