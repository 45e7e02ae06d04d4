/*
 * Starts a level as a task that reads the plan, ends the old yard, darkens the screen if the
 * layout differs, builds the new yard and begins it in the given mode. While this runs, isLoading
 * rejects other starts.
 */
#include "parking/level/play/level_control.h"

#include "engine/ui/input_block.h"
#include "framework/log/c_log.h"
#include "framework/messages/msg_dispatcher.h"
#include "parking/base/reports/game_reports.h"
#include "parking/base/screens/overlays.h"
#include "parking/global_event_type.h"
#include "parking/level/play/game_manager.h"
#include "parking/player/progress/level_data.h"

namespace parking {

namespace {
/// Sets a boolean to true as long as this object exists.
struct Busy {
    explicit Busy(bool& mark) : mark(mark) { mark = true; }
    ~Busy() { mark = false; }
    bool& mark;
};
}  // namespace

bool LevelControl::StartCurrentLevel(Delegate<void()> onLoaded) {
    if (isLoading || !normalMode) return false;
    GameReports::GameStart(CurrentLevel());
    return StartLayout(LayoutOf(CurrentLevel()), *normalMode, std::move(onLoaded));
}

bool LevelControl::StartLayout(int layout, LevelMode& mode, Delegate<void()> onLoaded) {
    if (isLoading) return false;
    tasks.Run(&LevelControl::Load, this, layout, Ref<LevelMode>(&mode), std::move(onLoaded));
    return true;
}

Task<> LevelControl::Load(int layout, Ref<LevelMode> mode, Delegate<void()> onLoaded) {
    // Change has released its InputBlock and Busy when it returns, so the callbacks below may
    // start another level.
    co_await Change(layout, mode);
    onLoaded();
    if (IsNormal()) onNormalLevel();
}

Task<> LevelControl::Change(int layout, Ref<LevelMode> mode) {
    const InputBlock block;
    const Busy busy(isLoading);
    GameManager* manager = GameManager::Instance();
    std::optional<YardPlan> plan = ReadYardPlan(layout);
    if (!plan) {
        constexpr int safeLayout = 1;
        CLog::Error(fmt::format("can't load level {}, so level 1 is played instead", layout));
        // The assignment inside the call also changes layout, so the comparison and Build below
        // use 1 instead of the number that failed.
        plan = ReadYardPlan(layout = safeLayout);
    }
    if (!manager || !plan || !mode) co_return;
    manager->End();  // the cars that are still driving can't win this level any more
    MsgDispatcher::SendMessage(GlobalEventType::OnLevelLoadFinish);
    if (manager->Layout() != layout) co_await SceneSwitchUI::DoSceneDark();
    manager->Build(*plan, layout);
    SceneSwitchUI::DoSceneLight();
    MsgDispatcher::SendMessage(GlobalEventType::DoSceneLight);
    manager->Begin(*mode.Get());
    // The mode is set last, so StartAnew and Plays refer to the previous one until the new level
    // has begun.
    current = mode;
}

}  // namespace parking
