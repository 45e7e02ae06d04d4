#pragma once
#include "framework/framework.h"

#include <string_view>

namespace framework {

/// Whether nobody on the way can read what is sent there: https, or this machine itself. Secrets go nowhere else.
bool IsPrivateAddress(std::string_view url);

}  // namespace framework
