#pragma once
#include "framework/framework.h"

#include <string>
#include <string_view>

namespace framework {

/// The framework's own texts in the language of the application.
class GameFrameLang {
public:
    static std::string Get(std::string_view key) { return std::string(key); }
};

}  // namespace framework
