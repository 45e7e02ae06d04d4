#pragma once
#include "engine/core/describe.h"
#include "framework/framework.h"

#include <optional>
#include <string>

namespace framework {

/// What is reported to the analytics about a step of the login. Fields that don't apply to the step are absent.
struct LoginReport {
    std::string login_uid;
    std::optional<std::string> login_lastuid, login_keys;
    std::optional<int> login_errorcode, login_isnewplayer, login_isfocusupdate;
};
DESCRIBE(LoginReport, login_uid, login_lastuid, login_keys, login_errorcode, login_isnewplayer, login_isfocusupdate)

}  // namespace framework
