/*
 * Registers the game's screens, saved data and main scene, and defines how it starts. When the
 * scene is loaded, BuildGame sets up GameStart with its loading screen and two procedures. The
 * first passes straight on to the second, which opens the garden and then takes the loading screen
 * away.
 */
#include "tools/example_game/start.h"

#include "common/console/test_functions.h"
#include "common/kinds.h"
#include "common/start/game_start_base.h"
#include "engine/content/content.h"
#include "framework/controllers/mine_game_logic_module.h"
#include "framework/data/data_manager_pool.h"
#include "framework/scenes/scenes.h"
#include "tools/example_game/garden_ui.h"

namespace example {

namespace {

/// Is shown until the first screen is open. It needs only its template.
class LoadingUI : public BaseUI {
public:
    LoadingUI() : BaseUI(EUINode::UITip) { CloseAnim = EUIAnim::FadeOut; }
};

/// The state in which the game runs.
class ProcedureStarGame : public ProcedureRunning {
    void OnEnter(Fsm<ProcedureManager>& fsm) override {
        ProcedureRunning::OnEnter(fsm);
        tasks.Run(&ProcedureStarGame::Open, this);
    }
    Task<> Open() {
        // Waits until the garden is open before closing the loading screen, so there is no gap
        // between them.
        co_await UIModule::Show<GardenUI>().Await();
        UIModule::Close<LoadingUI>();
        TransitionAnima::Instance().Show();
    }
    TaskScope tasks;
};

/// A game that has to load something before its first screen does so here.
class ProcedurePreLoad : public ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override {
        ProcedureBase::OnEnter(fsm);
        ChangeState<ProcedureStarGame>(fsm);
    }
};

class GameStart : public GameStartBase<LoadingUI, ProcedurePreLoad, ProcedureStarGame> {
    // An empty flower table counts as a failed read, as there would be nothing to plant.
    bool ReadTables() override { return !TableOf<FlowerConfig>().IsEmpty(); }
    void RegisterLogicCtr() override {
        GameFrameEntry::GetModule<MineGameLogicModule>().RegisterLogicCtr(GardenControl::Instance());
        // Changes the saved gems directly, so an open garden shows the new amount only at its next
        // Refresh. A negative number takes gems away.
        TestFunctions::AddWithNumber("Add gems", [](int gems) { GardenControl::Instance().Saved().gems += gems; });
    }
};

}  // namespace

void RegisterGame() {
    Content::Instance().Enter("example");
    RegisterCommonKinds();
    Screens::Register<LoadingUI>("LoadingUI");
    Screens::Register<GardenUI>("GardenUI");
    DataManagerPool::Instance().Register<GardenManager>("Garden");
    // Only stores the function; the game is built when the scene is loaded.
    Scenes::Register("MineGameMain", [] { BuildGame<GameStart>("Garden", 3999); });
}

}  // namespace example
