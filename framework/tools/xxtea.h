#pragma once
#include "framework/framework.h"

#include <optional>
#include <string>
#include <string_view>

namespace framework {

/// The cipher of the player's files. It keeps them from being edited by chance; it protects no secret.
class XXTEAHelper {
public:
    /// 4 * (ceil(n / 4) + 1) bytes; nothing stays nothing. Of the key the first eight characters count.
    static std::string Encrypt(std::string_view bytes, std::string_view key);
    /// None when the length inside doesn't fit: another key, or damaged data.
    static std::optional<std::string> Decrypt(std::string_view bytes, std::string_view key);
};

}  // namespace framework
