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

/// The phase in which the game runs, until the player returns to the menu. Each game derives a class from it, which
/// also does what is needed at the game's start.
class ProcedureRunning : public ProcedureBase {
protected:
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
    void OnLeave(Fsm<ProcedureManager>& fsm, bool isShutdown) override;

private:
    void OnReadyExitGame(const Args* args);
    Ref<Fsm<ProcedureManager>> machine;
};

/// Saves the player's data and lets the framework end the game.
class ProcedureExitGame : public ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
};

/// Starts a game when the framework is ready for it: shows the loading screen, reads the tables, creates the
/// controllers, and then starts the first procedure, which leads to the running game.
template <class Loading, class First, class Running>
class GameStartBase : public IGameStart {
protected:
    /// Reads the game's tables. Returns false if something is missing that the game can't run without.
    virtual bool ReadTables() = 0;
    virtual bool HasLoadingScreen() const { return true; }

private:
    void InitPatchManager() override {
        // After a change from another game the screen is still dark, and loading takes only a moment.
        if (!TransitionAnima::Instance().IsHidden())
            ShowLoading();
        else if (LoginState::Instance().procedure)
            waiting.Run(&GameStartBase::WatchLogin, this);
        LoadingUIShow();
    }
    void ShowLoading() {
        TransitionAnima::Instance().Show();
        if (HasLoadingScreen()) UIModule::Show<Loading>();
    }
    /// Shows the loading screen if the login takes long.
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
        if (!ReadTables()) return StartFailure::Show(Bind<&GameStartBase::LoadingUIShow>(this));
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

/// Creates the object from which a game starts, with `Parts` as its components. The first of them is the game's
/// GameStartBase. `id` is the number of the game for the platform, from 3000 to 5000; no two games have the same.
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
