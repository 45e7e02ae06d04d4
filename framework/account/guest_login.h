#pragma once
#include "engine/core/args.h"
#include "framework/data/login_state.h"

#include <string>

namespace framework {

/// Logs the player in under a name that needs no password, so that a game begins with the progress of all devices that
/// use the name. Without an answer within a few seconds it begins with what is here, and the next start tries again.
class GuestLogin : public ILoginProcedure, public Single<GuestLogin> {
public:
    /// From now on every game begins with a login.
    void Init(const std::string& service, const std::string& guest) override;
    Task<> BeforeGame() override;
    /// Guests don't log in on the platform.
    void loginCallback(int code, const std::string& userInfo) override {}

    void Login();
    /// The last login brought everything in step.
    bool IsComplete() const { return isComplete; }

private:
    void GiveUp();
    void OnLogin(const Args* args);
    void OnRefusal(const Args* args);
    void OnSynchronised(const Args* args);

    std::string guest;
    bool isAccepted = false, isComplete = false;
    double restsUntil = 0;  ///< after a login that nobody has answered
};

}  // namespace framework
