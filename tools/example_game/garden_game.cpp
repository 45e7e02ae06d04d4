/*
 * Holds the rules of the purse and leads the game from the menu through its scenes and procedures
 * to its end. OpenGame registers scenes, data, templates and screens, then loads the menu. The
 * scene MineGameMain builds an object whose GardenStart registers the procedures and starts the
 * first one. From there control passes from preloading to the running game, and to the exit
 * procedure once ReadyExitGame is sent. GardenControl changes the purse held by the data manager,
 * and screens read it through State.
 */
#include "tools/example_game/garden_game.h"

#include "engine/content/content.h"
#include "framework/controllers/mine_game_logic_module.h"
#include "framework/data/data_manager_pool.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/pause/game_frame_mono.h"
#include "framework/scenes/scenes.h"
#include "framework/scenes/transition_anima.h"
#include "framework/screens/ui_module.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"
#include "framework/start/game_start_entry.h"
#include "framework/states/procedure_manager.h"
#include "framework/tables/config_read.h"
#include "tools/example_game/debug_pages.h"
#include "tools/example_game/garden_screens.h"
#include "tools/example_game/garden_templates.h"

namespace example {

namespace {
Purse& Saved() { return DataManagerPool::Of<PurseDataManager>().data; }
}  // namespace

const Purse& GardenControl::State() const { return Saved(); }

// Tests the gold before touching anything, so a refusal leaves the purse as it was. The first 10
// gold pay for two flowers at 5 each; a third attempt returns false.
bool GardenControl::Plant() {
    Purse& purse = Saved();
    if (purse.gold < price) return false;
    purse.gold -= price;
    ++purse.flowers;
    return true;
}

// Pays for all flowers at once: 3 flowers bring 6 gold, and an empty garden brings nothing.
void GardenControl::Water() { Saved().gold += reward * Saved().flowers; }

namespace {

/// The game is over: everything of it goes.
class ProcedureExitGame : public ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override {
        ProcedureBase::OnEnter(fsm);
        // Cleared before the message goes out, so listeners to ExitGame already find the game
        // marked as left.
        GameStartEntry::EnterGame() = false;
        MsgDispatcher::SendMessage(GlobalEventType::ExitGame);
    }
};

class ProcedureStarGame : public ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override {
        ProcedureBase::OnEnter(fsm);
        GameStartEntry::EnterGame() = true;
        GlobalData::CheckNewDay();
        // Leave gets only the message's arguments, so the machine is kept here, before the
        // listener that needs it is added.
        machine = &fsm;
        MsgDispatcher::AddEventListener(GlobalEventType::ReadyExitGame, Bind<&ProcedureStarGame::Leave>(this));
        UIModule::Show<GardenUI>();
        TransitionAnima::Instance().Show();
    }
    void Leave(const Args*) { ChangeState<ProcedureExitGame>(*machine.Get()); }

    Ref<Fsm<ProcedureManager>> machine;
};

class ProcedurePreLoad : public ProcedureBase {
    void OnUpdate(Fsm<ProcedureManager>& fsm, float, float) override {
        if (fsm.CurrentStateTime() > .2f) ChangeState<ProcedureStarGame>(fsm);
    }
};

class GardenStart : public IGameStart {
    void InitPatchManager() override { LoadingUIShow(); }
    void InitConfig(ResourcesInfo& config) override {
        // Only the address is kept, so config must stay alive as long as configRes is read.
        ConfigRead::Instance().configRes = &config;
        InitConfigOver();
    }
    void RegisterProcedure() override {
        GameFrameEntry::GetModule<ProcedureManager>()
            .Register<ProcedurePreLoad, ProcedureStarGame, ProcedureExitGame>();
    }
    void RegisterLogicCtr() override {
        GameFrameEntry::GetModule<MineGameLogicModule>().RegisterLogicCtr(GardenControl::Instance());
    }
    void StartGame() override { GameFrameEntry::GetModule<ProcedureManager>().StartProcedure<ProcedurePreLoad>(); }
};

void BeginGame() {
    Object& object = Object::Create("MineGameMain");
    // The object stays inactive until both components are on it, so it never becomes active with
    // just one of them.
    object.SetActive(false);
    object.Add<GardenStart>();
    object.Add<GameStartEntry>();
    object.SetActive(true);
}

/// Between two games nothing of the framework runs.
void BetweenGames() {
    GameFrameEntry::Shutdown();
    Scenes::Load(GameFrameEntry::Instance().IsGoGameMenu ? "Menu" : "MineGameMain");
}

}  // namespace

void OpenGame() {
    engine::Content::Instance().Enter("watersort");
    AppSetting::Instance().IsGameColletion = true;
    GameFrameMono::Init();
    Scenes::Register("Menu", ShowMenu);
    Scenes::Register("GameFrameLoad", BetweenGames);
    Scenes::Register("MineGameMain", BeginGame);
    DataManagerPool::Instance().Register<PurseDataManager>("Garden");
    AddTemplates();
    RegisterScreens();
    AddDebugPages();
    // Loaded last, because showing the menu needs the registered scene and the template that
    // AddTemplates supplies.
    Scenes::Load("Menu");
}

}  // namespace example
