#pragma once

#include <string_view>

namespace engine {

/// Whether nobody can intercept what is sent to this address: https, or this machine itself. Secrets go nowhere else.
bool IsPrivateAddress(std::string_view url);

}  // namespace engine
