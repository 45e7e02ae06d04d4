#pragma once
#include "engine/core/describe.h"
#include "framework/framework.h"

#include <optional>
#include <string>

namespace framework {

/// What the analytics learn of a step of the login. Absent fields don't belong to that step.
struct LoginReport {
    std::string login_uid;
    std::optional<std::string> login_lastuid, login_keys;
    std::optional<int> login_errorcode, login_isnewplayer, login_isfocusupdate;
};
DESCRIBE(LoginReport, login_uid, login_lastuid, login_keys, login_errorcode, login_isnewplayer, login_isfocusupdate)

}  // namespace framework
