#include "framework/account/guest_login.h"

#include "engine/core/clock.h"
#include "framework/account/game_data_version_mgr.h"
#include "framework/account/http_manager.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/platform/platform_services.h"

namespace framework {

namespace {
constexpr double patience = 5;  ///< seconds that a game waits for its login
constexpr double rest = 300;    ///< seconds without a login after the service hasn't answered
}  // namespace

void GuestLogin::Init(const std::string& service, const std::string& newGuest) {
    guest = newGuest;
    HttpManager::Instance().Init(service);
    LoginState& state = LoginState::Instance();
    if (state.procedure == this) return;
    state.procedure = this;
    MsgDispatcher::AddLastingListener(GlobalEventType::ReceiveLogin, Bind<&GuestLogin::OnLogin>(this));
    MsgDispatcher::AddLastingListener(GlobalEventType::HttpServerErrorCode, Bind<&GuestLogin::OnRefusal>(this));
    MsgDispatcher::AddLastingListener(GlobalEventType::HttpWebRequestError, Bind<&GuestLogin::OnRefusal>(this));
    MsgDispatcher::AddLastingListener(GlobalEventType::LoginSynDataOver, Bind<&GuestLogin::OnSynchronised>(this));
}

Task<> GuestLogin::BeforeGame() {
    if (Clock::SteadyTime() < restsUntil) co_return;
    Login();
    const double end = Frame::Current().realTime + patience;
    const GameDataVersionMgr& exchange = GameDataVersionMgr::Instance();
    co_await Until([&] { return !IsLogining() || exchange.IsOpen() || Frame::Current().realTime >= end; });
    if (!IsLogining()) co_return;
    if (exchange.IsOpen()) co_return SetLogining(false);  // newer data of this device are uploaded while the game runs
    // Gives up, since data that arrive later would change a running game.
    restsUntil = Clock::SteadyTime() + rest;
    GiveUp();
}

void GuestLogin::Login() {
    GameDataVersionMgr::Instance().CloseSynData();
    isAccepted = isComplete = false;
    SetLogining(true);
    PlatformServices& platform = PlatformServices::Current();
    HttpManager::Instance().Send(
        HttpProtocolType::Login,
        RequestLogin{.userId = guest, .packVersion = platform.VersionName(), .deviceID = platform.DeviceId()});
}

void GuestLogin::GiveUp() {
    GameDataVersionMgr::Instance().CloseSynData();
    if (IsLogining()) SetLogining(false);
}

void GuestLogin::OnLogin(const Args* args) {
    if (!IsLogining()) return;
    isAccepted = true;
    LoginState& state = LoginState::Instance();
    state.accountType = AccountType::Tourist;
    state.IsLoginInvalid = false;
    const auto info = args->Get<ResponseLoginInfo>();
    GameDataVersionMgr::Instance().UserLogin(info.uid, false, info.isNewPlayer);
}

/// Ends a login that was refused. Once a login is accepted, the synchronisation reports its end itself.
void GuestLogin::OnRefusal(const Args*) {
    if (IsLogining() && !isAccepted) GiveUp();
}

void GuestLogin::OnSynchronised(const Args* args) {
    if (!IsLogining()) return;
    isComplete = args->Get<bool>(0);
    SetLogining(false);
}

}  // namespace framework
