#pragma once
#include "framework/framework.h"

#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>

namespace framework {

/// Encrypts the player's files. This only prevents casual editing and protects no secrets. Only the first eight
/// characters of a text key count, or the first 16 bytes of a binary one.
class XXTEAHelper {
public:
    /// Returns the encrypted data, which have 4 * (ceil(n / 4) + 1) bytes, or nothing for empty input.
    static std::string Encrypt(std::string_view bytes, std::string_view key);
    static std::string Encrypt(std::string_view bytes, std::span<const uint8_t> key);
    /// Returns the decrypted data, or nullopt if the length stored in them is wrong, because the key doesn't fit or the
    /// data are damaged.
    static std::optional<std::string> Decrypt(std::string_view bytes, std::string_view key);
    static std::optional<std::string> Decrypt(std::string_view bytes, std::span<const uint8_t> key);
};

}  // namespace framework
