#pragma once

namespace engine {}
namespace framework {}
namespace sdk {}

/// Everything that the games share above the SDK.
///
///     changing from one game to another      start/games.h              GameFrameEntry::StartGame("Proj_Orvo")
///     a table's rows, or its single record   tables/ table.h, record.h  TableOf<SkinRow>(), RecordOf<SettingConfig>()
///     the player's items and purchases       items/                     GlobalItemManager, GameProductBase, ClampedSum
///     singletons of a running game           base/single_class.h        SingleClass
///     the games' clock, time spans           base/utility_ways.h        UtilityWays
///     switches that all games share          base/player_switches.h     SoundSwitch, VibrationSwitch
///     one handler in place of all others     base/button_extension.h    AddRemoveListener
///
/// The rows, grids, scroll areas and outlines of templates (content/common/ui/README.md) are simpler and often enough.
/// Texts of templates are translated by themselves: text="@Key". Everything else is in widgets/. A template uses it by
/// its class, as in <Add type="StateComponent"/>. The gallery (./play --gallery) shows some of it in action.
///
///     thousands of rows, with few objects    u_scroll_rect.h            UScrollRect
///     a list that slides by, as of ranks     circle_list.h              CircleListCtrlMono
///     any number of pages to turn            nor_slider.h               NorSliderHorMono
///     pages side by side in a scroll area    nor_slider_scroll_rect.h   NorSliderScrollRect
///     a list in one that scrolls crosswise   drag_event_pass.h          UIDragEventPass
///
///     a row for each element of a list       dynamic_list.h             DynamicList
///     children of one size, spread in a row  mid_layout.h               MidLayoutMono
///     children of one size, in lines         grid_layout.h              GridLayout_M
///     children of any height, in a column    vertical_layout.h          VerticalLayout_M
///
///     one widget with several looks          state_component.h          StateComponent
///     hiding what keeps running              activie_ctrl.h             ActivieCtrlMono, WaitFrameShow
///     text with a shadow, or on a curve      text_outline.h             Text2DOutline, FontOutline
///     scenery that fills any window          scenery_zoom.h             SceneryZoom
///     flying coins, a number that counts up  fly_coin_anima.h           FlyCoinAnima; running_number.h  RunningNumber
///     a rewarded video, and its reward       ui_video_btn.h             UIVideoBtn; watched_videos.h  AddWatched
///     the ad banner                          banner.h                   Banner
///     a screen on a page of another one      embedded_screen.h          MoveIntoHost
///
/// Everything that no screen uses at the moment is in spare/.
namespace common {
using namespace engine;
using namespace framework;
using namespace sdk;
}  // namespace common
