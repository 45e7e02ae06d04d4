#pragma once
#include "framework/framework.h"

#include <string>
#include <string_view>

namespace framework {

/// Returns the MD5 digest as 32 lowercase hexadecimal digits. It detects changes, but doesn't prove authenticity.
std::string MD5(std::string_view bytes);

}  // namespace framework
