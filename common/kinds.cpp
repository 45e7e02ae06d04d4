/*
 * Makes the component classes of this library known to ComponentKinds. Each call names its class
 * as a template argument, so the header that declares the class has to be included here.
 * RegisterMenu() runs this after the framework's own registration and before it registers the
 * scene, whose builder instantiates the menu's template. A new component that templates should
 * contain needs both its header and a call in this list.
 */
#include "common/kinds.h"

#include "common/menu/channel_difference.h"
#include "common/menu/collection_menu.h"
#include "common/menu/damage_notice.h"
#include "common/menu/game_entry.h"
#include "common/menu/setting_panel.h"
#include "common/spare/async_objects.h"
#include "common/spare/lang_switcher.h"
#include "common/spare/lang_widgets.h"
#include "common/spare/path_sections.h"
#include "common/spare/red_dot_test.h"
#include "common/spare/screen_adaptation.h"
#include "common/spare/scroll_bar.h"
#include "common/spare/small_animations.h"
#include "common/spare/small_widgets.h"
#include "common/spare/sound_mixing.h"
#include "common/widgets/activie_ctrl.h"
#include "common/widgets/anti_addiction.h"
#include "common/widgets/circle_list.h"
#include "common/widgets/drag_event_pass.h"
#include "common/widgets/dynamic_list.h"
#include "common/widgets/dynamic_resolution.h"
#include "common/widgets/grid_layout.h"
#include "common/widgets/load_cup_anim.h"
#include "common/widgets/mid_layout.h"
#include "common/widgets/nor_slider.h"
#include "common/widgets/nor_slider_scroll_rect.h"
#include "common/widgets/scenery_zoom.h"
#include "common/widgets/state_component.h"
#include "common/widgets/text_outline.h"
#include "common/widgets/u_scroll_rect.h"
#include "common/widgets/ui_video_btn.h"
#include "common/widgets/under_age_limit.h"
#include "common/widgets/vertical_layout.h"

namespace common {

// Has to run before a template that uses one of these classes is instantiated. The groups only
// help the reader: no call uses the result of another.
void RegisterCommonKinds() {
    // Lists and layouts
    ComponentKinds::Register<CircleListCtrlMono>();
    ComponentKinds::Register<DynamicList>();
    ComponentKinds::Register<GridLayout_M>();
    ComponentKinds::Register<MidLayoutMono>();
    ComponentKinds::Register<NorSliderHorMono>();
    ComponentKinds::Register<NorSliderScrollRect>();
    ComponentKinds::Register<PageShow>();
    ComponentKinds::Register<ScrollBarAutoRaw>();
    ComponentKinds::Register<UIDragEventPass>();
    ComponentKinds::Register<UScrollRect>();
    ComponentKinds::Register<UScrollRectGrid>();
    ComponentKinds::Register<VerticalLayout_M>();

    // Texts and languages
    ComponentKinds::Register<FitTextTool>();
    ComponentKinds::Register<FontBold>();
    ComponentKinds::Register<FontOutline>();
    // Looks its words up by key in GameFrameLang, whereas TextLangSwitcher carries the words for
    // each language in its own fields.
    ComponentKinds::Register<GFUILangText>();
    ComponentKinds::Register<LangFontFit>();
    ComponentKinds::Register<MLangImage>();
    ComponentKinds::Register<OutlineEx>();
    ComponentKinds::Register<OutlineScript>();
    ComponentKinds::Register<Text2DOutline>();
    ComponentKinds::Register<TextLangSwitcher>();
    ComponentKinds::Register<UILangText>();

    // Fitting the window
    ComponentKinds::Register<CanvasAdaptive>();
    ComponentKinds::Register<DynamicResolution>();
    ComponentKinds::Register<SafeAreaPanel>();
    ComponentKinds::Register<ScreenFitCamera>();
    ComponentKinds::Register<SceneryZoom>();
    ComponentKinds::Register<UIBGScaler>();

    // Buttons and taps
    ComponentKinds::Register<BtnChildGray>();
    ComponentKinds::Register<BtnGoGame>();
    ComponentKinds::Register<ModelVideoBtn>();
    ComponentKinds::Register<UIPolygonImage>();
    ComponentKinds::Register<UIVideoBtn>();
    ComponentKinds::Register<ZelVideoBtn>();

    // Looks
    ComponentKinds::Register<ActivieCtrlMono>();
    // AsyncEffectNode takes its path from the described field LoadPath and loads whenever it is
    // enabled. AsyncSceneObject describes no field, so it shows nothing until code calls Setup().
    ComponentKinds::Register<AsyncEffectNode>();
    ComponentKinds::Register<AsyncSceneObject>();
    ComponentKinds::Register<AtlasSprite>();
    ComponentKinds::Register<BgMaskDeal>();
    ComponentKinds::Register<BgSkinChange>();
    ComponentKinds::Register<StateComponent>();
    ComponentKinds::Register<WaitFrameShow>();

    // The garden from which the games are entered
    ComponentKinds::Register<ChannelDifference>();
    // EngineMineGameEntry searches upwards for this component to reach the garden that it zooms
    // and the damage notice, so a template must place the houses below it.
    ComponentKinds::Register<CollectionMenu>();
    // Finds the settings panel and the health notice by name below its own object, so a template
    // that uses it must keep the names objSettingUI and antiAddiction.
    ComponentKinds::Register<CollectionMenuUI>();
    // This class and SettingUI describe no fields, but templates need them all the same, because
    // their Created() gives the buttons their actions.
    ComponentKinds::Register<DamageNotice>();
    ComponentKinds::Register<EngineMineGameEntry>();
    ComponentKinds::Register<SettingUI>();

    // Notices that the platform requires
    ComponentKinds::Register<AntiAddiction>();
    ComponentKinds::Register<UnderAgeLimitLevel>();

    // Animations
    ComponentKinds::Register<LoadCupAnim>();
    ComponentKinds::Register<RealTimeAnimation>();
    ComponentKinds::Register<SetParSystemCol>();
    ComponentKinds::Register<WaterWave>();

    // Sounds
    ComponentKinds::Register<SoundMixing>();

    // Demos
    ComponentKinds::Register<CircleScript>();
    ComponentKinds::Register<HandleSection>();
    ComponentKinds::Register<LineScript>();
    ComponentKinds::Register<RedDotTest>();
}

}  // namespace common
