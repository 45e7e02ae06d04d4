#pragma once
#include "engine/core/args.h"
#include "framework/data/login_state.h"

#include <string>

namespace framework {

/// Logs the player in under a name without a password, so that a game starts with the progress of all devices that use
/// this name. If there is no answer within a few seconds, the game starts with the data of this device, and a later
/// start tries again.
class GuestLogin : public ILoginProcedure, public Single<GuestLogin> {
public:
    /// Sets the service's address and the guest's name. From then on, every game begins with a login.
    void Init(const std::string& service, const std::string& guest) override;
    Task<> BeforeGame() override;
    /// Does nothing, since guests don't log in on the platform.
    void loginCallback(int code, const std::string& userInfo) override {}

    void Login();
    /// Returns true if the last login has synchronised all data.
    bool IsComplete() const { return isComplete; }

private:
    void GiveUp();
    void OnLogin(const Args* args);
    void OnRefusal(const Args* args);
    void OnSynchronised(const Args* args);

    std::string guest;
    bool isAccepted = false, isComplete = false;
    double restsUntil = 0;  ///< time on the steady clock until which no login is tried, after one got no answer
};

}  // namespace framework
