#pragma once
#include "engine/core/session.h"
#include "engine/core/task.h"
#include "framework/framework.h"

#include <string>

namespace framework {

enum class AccountType { TryGame = 1, OnlyLogin = 2, None = 10, Tourist = 11, Account = 12 };

/// Base class for the way in which games log the player in. The user service passes on what the platform reports.
class ILoginProcedure : public Tracked {
public:
    virtual void Init(const std::string& first, const std::string& second) = 0;
    virtual void loginCallback(int code, const std::string& userInfo) = 0;
    virtual void SdkLinginOutCallBack() {}
    /// Called when the service no longer accepts the login.
    virtual void LoginInvalid(int code) {}
    /// Runs between loading a game's save data and their first use. The game waits until this ends.
    virtual Task<> BeforeGame() { co_return; }

    /// Returns true while a login is running. Saving is disabled meanwhile.
    bool IsLogining() const { return isLogining; }
    void SetLogining(bool logining);

private:
    bool isLogining = false;
};

/// The login state, which decides where data are saved.
class LoginState : public Single<LoginState> {
public:
    AccountType accountType = AccountType::None;
    bool IsLoginInvalid = false;
    Ref<ILoginProcedure> procedure;  ///< how players are logged in; empty without accounts

    /// Returns true if saves are also uploaded to the account service.
    bool IsUseServer() const { return accountType >= AccountType::Tourist && !IsLoginInvalid; }
    bool IsSavedHere() const { return accountType >= AccountType::None; }
};

}  // namespace framework
