#include "watersort/start/loading_ui.h"

#include "common/widgets/load_cup_anim.h"
#include "engine/platform/frame_pace.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/screens/utility_helper.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/start/enter_game.h"

namespace watersort {

namespace {

constexpr float longestSeconds = 6;  ///< time in which the bar fills up to its last stretch
constexpr float leastSeconds = .5f;  ///< a shorter display would only flicker
constexpr float lastSeconds = .25f;
constexpr float lastStretch = 10;

/// Whether the next screen is ready.
bool HasArrived() {
    if (const HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>()) return home->IsReady();
    const BaseUI* level = UtilityHelper::LevelScreen();
    return level && level->isInstance;
}

}  // namespace

void LoadingUI::InitializeComponent() { imgProValue = Get("imgProValue"); }

void LoadingUI::OpenLater() {
    for (LoadCupAnim* tube : sceneObject->GetAll<LoadCupAnim>()) tube->StartMove();
    tasks.Run(&LoadingUI::Run, this);
}

Tween LoadingUI::FillTo(float width, float seconds) const {
    return WidthTo(*imgProValue.Get(), width, seconds).OnRealTime();
}

Task<> LoadingUI::Run() {
    const float full = imgProValue->Parent()->transform.Width();
    Tween bar = FillTo(full - lastStretch, longestSeconds);
    co_await RealSeconds(leastSeconds);
    co_await Until([this] { return isLoaded; });
    KillTween(bar);
    FillTo(full, lastSeconds);
    co_await RealSeconds(lastSeconds);
    EnterGame();
    const UnpacedFrames unpacedFrames;  // the next screen loads behind this one
    co_await Until(HasArrived);
    CloseSelf();
}

void LoadingUI::Dispose() {
    BaseUI::Dispose();
    framework::AssetBundleManager::Instance().UnloadAll();  // the large images of this screen aren't needed any more
}

}  // namespace watersort
