#pragma once
#include "framework/framework.h"

#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>

namespace framework {

/// The cipher of the player's files. It keeps them from being edited by chance; it protects no secret. Of a key the
/// first eight letters count, or the first 16 bytes of one that is no text.
class XXTEAHelper {
public:
    /// 4 * (ceil(n / 4) + 1) bytes; nothing stays nothing.
    static std::string Encrypt(std::string_view bytes, std::string_view key);
    static std::string Encrypt(std::string_view bytes, std::span<const uint8_t> key);
    /// None when the length inside doesn't fit: another key, or damaged data.
    static std::optional<std::string> Decrypt(std::string_view bytes, std::string_view key);
    static std::optional<std::string> Decrypt(std::string_view bytes, std::span<const uint8_t> key);
};

}  // namespace framework
