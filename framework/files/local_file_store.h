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
    /// Returns the decrypted data, or nullopt if they are damaged or were encrypted with another key.
    static std::optional<std::string> Decrypt(std::string_view bytes, Key key);

    /// Encrypts a content bundle, for games whose list of bundles contains a key. Bundles in "data/" are encrypted as a
    /// whole, others only get a meaningless header. An empty key stands for the application's own.
    static std::string EncryptAssetBundle(std::string_view name, std::string_view bytes, const std::string& key = "");

    // ---- save data of games, as UTF-8 text

    static void SaveGameData(const std::string& path, std::string_view text, Key key = Key::Save);
    /// Reads and decrypts a save. A damaged file is renamed and replaced by its backup copy. Returns an empty string if
    /// the file is missing, or damaged without a backup copy.
    static std::string ReadGameData(const std::string& path, Key key = Key::Save);

    /// Deletes all files of the running game and all user variables, also in memory. Called when the player logs out or
    /// the account has ended.
    static void ClearLocalData();
};

}  // namespace framework
