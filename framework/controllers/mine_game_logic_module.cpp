/*
 * Takes the registered controllers through initialisation, updates and disposal. InitCtrl prepares
 * the save data first and waits for the login procedure, so that controllers find both ready in
 * OnInit.
 */
#include "framework/controllers/mine_game_logic_module.h"

#include "engine/core/guarded.h"
#include "framework/data/data_manager_pool.h"
#include "framework/data/login_state.h"
#include "framework/exception.h"
#include "framework/log/c_log.h"

#include <algorithm>

namespace framework {

void MineGameLogicModule::RegisterLogicCtr(IControl& control, bool initNow) {
    // A second registration is ignored entirely, even with `initNow`.
    if (std::ranges::find(controls, &control) != controls.end())
        return Console::Warning("逻辑控制类[{}]已经被注册", ClassName(ClassOf(control)));
    controls.push_back(&control);
    if (initNow) control.OnInit();
}

Task<> MineGameLogicModule::InitCtrl(bool initControls) {
    // Also called in fast mode, with false passed on.
    DataManagerPool::Instance().OnInit(initControls);
    if (!initControls) {
        CLog::Log("框架急速模式启动");
        co_return;
    }
    if (ILoginProcedure* login = LoginState::Instance().procedure.Get()) co_await login->BeforeGame();
    // Uses an index because OnInit may register further controllers: push_back could invalidate
    // iterators, and the loop reaches the new ones too.
    for (size_t i = 0; i < controls.size(); ++i)
        Guarded([&] { controls[i]->OnInit(); }, "OnInit() of {}", ClassName(ClassOf(*controls[i])));
}

void MineGameLogicModule::Update(float seconds, float realSeconds) {
    for (size_t i = 0; i < controls.size(); ++i)
        Guarded([&] { controls[i]->Updata(seconds, realSeconds); }, "Updata() of {}", ClassOf(*controls[i]).name());
}

void MineGameLogicModule::Shutdown() {
    DataManagerPool::Instance().OnRelease();
    // The list is emptied first, so a controller registered during OnDispose isn't touched by this
    // loop.
    for (IControl* control : std::exchange(controls, {}))
        Guarded([&] { control->OnDispose(); }, "OnDispose() of {}", ClassName(ClassOf(*control)));
}

}  // namespace framework
