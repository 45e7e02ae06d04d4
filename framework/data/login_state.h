#pragma once
#include "engine/core/session.h"
#include "engine/core/task.h"
#include "framework/framework.h"

#include <string>

namespace framework {

enum class AccountType { TryGame = 1, OnlyLogin = 2, None = 10, Tourist = 11, Account = 12 };

/// How a game logs its player in. The user service calls it with what the platform reports.
class ILoginProcedure : public Tracked {
public:
    virtual void Init(const std::string& first, const std::string& second) = 0;
    virtual void loginCallback(int code, const std::string& userInfo) = 0;
    virtual void SdkLinginOutCallBack() {}
    /// The service doesn't accept the login any more.
    virtual void LoginInvalid(int code) {}
    /// The save data of a game are there, but nobody uses them yet. The game waits until this ends.
    virtual Task<> BeforeGame() { co_return; }

    /// While it logs in, saving waits.
    bool IsLogining() const { return isLogining; }
    void SetLogining(bool logining);

private:
    bool isLogining = false;
};

/// Who plays, as far as saving is concerned.
class LoginState : public Single<LoginState> {
public:
    AccountType accountType = AccountType::None;
    bool IsLoginInvalid = false;
    Ref<ILoginProcedure> procedure;  ///< of a game that has accounts

    /// Data also go to the account's service.
    bool IsUseServer() const { return accountType >= AccountType::Tourist && !IsLoginInvalid; }
    bool IsSavedHere() const { return accountType >= AccountType::None; }
};

}  // namespace framework
