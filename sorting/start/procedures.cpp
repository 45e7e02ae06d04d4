#include "sorting/start/procedures.h"

#include "common/console/test_functions.h"
#include "common/start/first_level.h"
#include "engine/core/text.h"
#include "framework/log/c_log.h"
#include "framework/scenes/transition_anima.h"
#include "framework/screens/ui_module.h"
#include "sdk/report/report_manager.h"
#include "sorting/base/sound/audio_help.h"
#include "sorting/home/title/fly_ui.h"
#include "sorting/home/title/title_ui.h"
#include "sorting/level/flow/level_control.h"
#include "sorting/level/flow/mask_ray_ui.h"
#include "sorting/level/guide/guide_ui.h"
#include "sorting/level/hud/main_ui.h"
#include "sorting/player/coins/item_manager.h"
#include "sorting/start/loading_ui.h"

namespace sorting {

void ProcedurePreLoad::OnEnter(Fsm<ProcedureManager>& fsm) {
    ProcedureBase::OnEnter(fsm);
    CLog::Log("预加载完成");
}

void ProcedurePreLoad::OnUpdate(Fsm<ProcedureManager>& fsm, float, float) { ChangeState<ProcedureStarGame>(fsm); }

// ---- the game

namespace {
/// A text that is no number changes nothing.
void AddTestFunction(std::string name, void (*change)(int number)) {
    TestFunctions::Add(std::move(name), [change](const std::string& value) {
        if (const auto number = ParseNumber<int>(value)) change(*number);
    });
}

void AddTestFunctions() {
    AddTestFunction("增加金币", [](int amount) { ItemManager::Instance().AddGoldCount(amount); });
    AddTestFunction("解锁关卡数", [](int level) {
        Progress().unlockLevel = std::max(level, 1);
        DataManagerPool::Instance().SaveSoon();
    });
    TestFunctions::Add("下一关",
                       [](const std::string&) { LevelControl::Instance().SkipLevel(Progress().CurrentLevel + 1); });
}
}  // namespace

void ProcedureStarGame::OnEnter(Fsm<ProcedureManager>& fsm) {
    ProcedureRunning::OnEnter(fsm);
    ReportManager::Instance().StartGameModel(MineGameModel::LevelModel);
    AddTestFunctions();
    tasks.Run(&ProcedureStarGame::Home, this);
}

Task<> ProcedureStarGame::Home() {
    AudioHelp::Play(Sound::Music);
    LevelControl& levels = LevelControl::Instance();
    if (const int level = std::exchange(FirstLevel::Instance().level, 0)) {
        Progress().unlockLevel = std::max(Progress().unlockLevel, level);
        levels.SkipLevel(level);
    } else {
        levels.StartGameCheckSkinUI();
    }
    levels.SetSceneSkin();
    Task<> title = UIModule::Show<TitleUI>().Await();
    co_await UIModule::Show<MainUI>().Await();
    UIModule::Show<GuideUI>();
    UIModule::Show<FlyUI>();
    UIModule::Show<MaskRayUI>();
    co_await std::move(title);
    co_await Until([] {
        const LoadingUI* loading = UIModule::GetUI<LoadingUI>();
        return !loading || loading->SliderFinished;
    });
    UIModule::Close<LoadingUI>();
    TransitionAnima::Instance().Show();
}

void ProcedureStarGame::OnLeave(Fsm<ProcedureManager>& fsm, bool isShutdown) {
    tasks.Cancel();
    ProcedureRunning::OnLeave(fsm, isShutdown);
}

}  // namespace sorting
