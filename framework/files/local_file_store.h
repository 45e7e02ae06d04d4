#pragma once
#include "framework/framework.h"

#include <optional>
#include <string>
#include <string_view>

namespace framework {

/// Reads and writes encrypted files: the games' save data and encrypted content.
class LocalFileStore {
public:
    /// The encryption keys, each with a setting of its own ("cipher.save", "cipher.file", "cipher.bundle"). Files can
    /// only be read with the key that wrote them.
    enum class Key { Save, File, Bundle };

    static std::string Encrypt(std::string_view bytes, Key key);
    /// Returns nullopt if the data are damaged or were encrypted with another key.
    static std::optional<std::string> Decrypt(std::string_view bytes, Key key);

    /// Encrypts a bundle for a list of bundles that has a key. Bundles in "data/" are encrypted as a whole, others only
    /// get a meaningless header. An empty key stands for the application's own.
    static std::string EncryptAssetBundle(std::string_view name, std::string_view bytes, const std::string& key = "");

    // ---- save data of games, as UTF-8 text

    static void SaveGameData(const std::string& path, std::string_view text, Key key = Key::Save);
    /// Returns an empty string if there is no such file. A damaged file is renamed; without a backup copy the result is
    /// empty too.
    static std::string ReadGameData(const std::string& path, Key key = Key::Save);

    /// Deletes all files of the running game and all user variables, also in memory. Called when the player's account
    /// has ended.
    static void ClearLocalData();
};

}  // namespace framework
