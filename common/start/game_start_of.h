#pragma once
#include "common/common.h"
#include "common/tables/large_num_config.h"
#include "engine/core/task.h"
#include "engine/scene/object.h"
#include "framework/data/login_state.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/modules/start_failure.h"
#include "framework/scenes/transition_anima.h"
#include "framework/screens/ui_module.h"
#include "framework/start/game_start_entry.h"
#include "framework/start/i_game_start.h"
#include "framework/states/procedure_manager.h"
#include "framework/tables/config_read.h"

#include <string_view>

namespace common {

/// The game runs, until the player leaves for the garden. Each game derives what it does when it begins.
class ProcedureRunning : public ProcedureBase {
protected:
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
    void OnLeave(Fsm<ProcedureManager>& fsm, bool isShutdown) override;

private:
    void OnReadyExitGame(const Args* args);
    Ref<Fsm<ProcedureManager>> machine;
};

/// Saves, and leaves the rest to the framework.
class ProcedureExitGame : public ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
};

/// Brings a game to life when the framework is ready for it: its loading screen, its tables, its controllers, then its
/// first procedure, which leads on to the running game.
template <class Loading, class First, class Running>
class GameStartOf : public IGameStart {
protected:
    /// False when the game can't do without what is missing.
    virtual bool ReadTables() = 0;
    virtual bool HasLoadingScreen() const { return true; }

private:
    void InitPatchManager() override {
        // Who comes from another game has only a moment to wait, in the dark.
        if (!TransitionAnima::Instance().IsHidden())
            ShowLoading();
        else if (LoginState::Instance().procedure)
            waiting.Run(&GameStartOf::WatchLogin, this);
        LoadingUIShow();
    }
    void ShowLoading() {
        TransitionAnima::Instance().Show();
        if (HasLoadingScreen()) UIModule::Show<Loading>();
    }
    /// An account's service may take its time.
    Task<> WatchLogin() {
        const auto isUnderWay = [] {
            const ILoginProcedure* login = LoginState::Instance().procedure.Get();
            return login && login->IsLogining();
        };
        co_await Until(isUnderWay);
        co_await RealSeconds(.5);
        if (isUnderWay()) ShowLoading();
    }
    void InitConfig(ResourcesInfo& config) override {
        ConfigRead::Instance().configRes = &config;
        if (!ReadTables()) return StartFailure::Show(Bind<&GameStartOf::LoadingUIShow>(this));
        SetLargeNumUnits();
        InitConfigOver();
    }
    void RegisterProcedure() override {
        GameFrameEntry::GetModule<ProcedureManager>().Register<First, Running, ProcedureExitGame>();
    }
    void StartGame() override {
        waiting.Cancel();
        GameFrameEntry::GetModule<ProcedureManager>().StartProcedure<First>();
    }

    TaskScope waiting;
};

/// Makes the object from which a game starts; the first of its parts is its GameStartOf.
template <class... Parts>
void BuildGame(std::string_view name, int id) {
    Object& object = Object::Create("MineGameMain");
    object.SetActive(false);  // until all parts are there
    (object.Add<Parts>(), ...);
    auto& entry = object.Add<GameStartEntry>();
    entry.AppName = name;
    entry.gameId = id;
    object.SetActive(true);
}

}  // namespace common
