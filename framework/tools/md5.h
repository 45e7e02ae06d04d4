#pragma once
#include "framework/framework.h"

#include <string>
#include <string_view>

namespace framework {

/// The MD5 digest as 32 small hexadecimal digits: tells whether something has changed, never whether it is genuine.
std::string MD5(std::string_view bytes);

}  // namespace framework
