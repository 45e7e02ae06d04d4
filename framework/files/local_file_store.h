#pragma once
#include "framework/framework.h"

#include <optional>
#include <string>
#include <string_view>

namespace framework {

/// Files under the application's cipher: what the player's games keep, and content that was packed like that.
class LocalFileStore {
public:
    /// Which of the application's keys. Files can only be read under the key that wrote them; each key is a setting
    /// ("cipher.save", "cipher.file", "cipher.bundle").
    enum class Key { Save, File, Bundle };

    static std::string Encrypt(std::string_view bytes, Key key);
    /// None when it was written under another key or is damaged.
    static std::optional<std::string> Decrypt(std::string_view bytes, Key key);

    /// How a bundle is shipped when its list names a key: those of tables enciphered as a whole, the others behind a
    /// head that means nothing. Without a key of its own it is the application's.
    static std::string EncryptAssetBundle(std::string_view name, std::string_view bytes, const std::string& key = "");

    // ---- what a game keeps: UTF-8 texts

    static void SaveGameData(const std::string& path, std::string_view text, Key key = Key::Save);
    /// Empty when there is no such file. One that can't be read is set aside, and the game begins anew.
    static std::string ReadGameData(const std::string& path, Key key = Key::Save);

    /// The player has left for good: every file of the running game and all user variables go, and with them what is
    /// still in memory.
    static void ClearLocalData();
};

}  // namespace framework
