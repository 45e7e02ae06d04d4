#pragma once

namespace engine {}
namespace framework {}
namespace sdk {}

/// What the games share above the bridge to the platform.
///
///     from one game to another               start/games.h              GameFrameEntry::StartGame("Proj_Orvo")
///     a table's rows, or its single record   tables/ table.h, record.h  TableOf<SkinRow>(), RecordOf<SettingConfig>()
///     what the player has, and what he buys  items/                     GlobalItemManager, GameProductBase, AddedTo
///     what a running game has one of         base/single_class.h        SingleClass
///     the game's clock, spans between days   base/utility_ways.h        UtilityWays
///     one handler in place of all others     base/button_extension.h    AddRemoveListener
///
/// The rows, grids, scroll areas and outlines of a template (content/common/ui/README.md) are plainer, and often do.
/// Its words come in the player's language by themselves: text="@Key". The rest lies in widgets/; a template takes it
/// by its class, as in <Add type="StateComponent"/>. The gallery (./play --gallery) shows some at work.
///
///     thousands of rows, made of a few       u_scroll_rect.h            UScrollRect
///     a queue that slides by, as of ranks    circle_list.h              CircleListCtrlMono
///     any number of pages to turn            nor_slider.h               NorSliderHorMono
///     pages side by side in a scroll area    nor_slider_scroll_rect.h   NorSliderScrollRect
///     a list in one of the other direction   drag_event_pass.h          UIDragEventPass
///
///     a row of a list for each thing         dynamic_list.h             DynamicList
///     children of one size, spread in a row  mid_layout.h               MidLayoutMono
///     children of one size, in lines         grid_layout.h              GridLayout_M
///     children of any height, in a column    vertical_layout.h          VerticalLayout_M
///
///     one widget with several looks          state_component.h          StateComponent
///     to hide what goes on running           activie_ctrl.h             ActivieCtrlMono, WaitFrameShow
///     words with a shadow, or on a bow       text_outline.h             Text2DOutline, FontOutline
///     scenery that fills any window          scenery_zoom.h             SceneryZoom
///     coins that fly, a number that runs     fly_coin_anima.h           FlyCoinAnima; running_number.h  RunningNumber
///     a rewarded video, and what it brings   ui_video_btn.h             UIVideoBtn; watched_videos.h  AddWatched
///     the strip of ads, sound on and off     banner.h                   Banner; base/player_switches.h  SoundSwitch
///     a screen on a page of another one      embedded_screen.h          MoveIntoHost
///
/// What no screen uses at the moment lies in spare/.
namespace common {
using namespace engine;
using namespace framework;
using namespace sdk;
}  // namespace common
