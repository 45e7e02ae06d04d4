#pragma once

#include <string_view>

namespace engine {

/// Whether nobody on the way can read what is sent there: https, or this machine itself. Secrets go nowhere else.
bool IsPrivateAddress(std::string_view url);

}  // namespace engine
