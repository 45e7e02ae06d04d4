/*
 * Turns save texts and content bundles into encrypted bytes and back, and wipes the local data of
 * a player. A save passes through a UTF-8 repair and the cipher before FileManager writes it;
 * reading runs the other way and falls back on the backup copy if decryption or the UTF-8 check
 * fails. The key names used by callers are resolved to texts in one place, TextOf.
 */
#include "framework/files/local_file_store.h"

#include "engine/platform/settings.h"
#include "framework/data/data_manager_pool.h"
#include "framework/data/login_state.h"
#include "framework/files/file_manager.h"
#include "framework/files/game_path.h"
#include "framework/log/c_log.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/user_data_prefs.h"
#include "framework/tools/md5.h"
#include "framework/tools/xxtea.h"

#include <algorithm>

namespace framework {

namespace {
// The second arguments apply where a setting is absent. Changing one makes the files that were
// written with it unreadable.
struct CipherKeys {
    std::string save = Settings::Instance().Get<std::string>("cipher.save", "rubFen");
    std::string file = Settings::Instance().Get<std::string>("cipher.file", "FoGuNarv");
    std::string bundle = Settings::Instance().Get<std::string>("cipher.bundle", "TolvaRemik");
};

const std::string& TextOf(LocalFileStore::Key key) {
    const CipherKeys& keys = Session::Current().Get<CipherKeys>();
    return key == LocalFileStore::Key::Save ? keys.save : key == LocalFileStore::Key::File ? keys.file : keys.bundle;
}

/// Returns the index of the first byte from `i` on that isn't valid UTF-8, or the size of the text.
size_t FindBroken(std::string_view text, size_t i = 0) {
    while (i < text.size()) {
        const auto lead = uint8_t(text[i]);
        // The first byte tells how many must follow. A character cut off by the end counts as
        // broken: 0xE4 at index 4 of 6 bytes needs 2 more, and 4 + 2 >= 6, so 4 is returned.
        const int more = lead < 0x80 ? 0 : lead >= 0xF0 ? 3 : lead >= 0xE0 ? 2 : 1;
        if (lead > 0xF4 || (lead >= 0x80 && lead < 0xC2) || i + more >= text.size()) return i;
        for (int k = 1; k <= more; ++k)
            if ((uint8_t(text[i + k]) & 0xC0) != 0x80) return i;
        i += 1 + more;
    }
    return i;
}

bool IsUtf8(std::string_view text) { return FindBroken(text) == text.size(); }
}  // namespace

std::string LocalFileStore::Encrypt(std::string_view bytes, Key key) {
    return XXTEAHelper::Encrypt(bytes, TextOf(key));
}

std::optional<std::string> LocalFileStore::Decrypt(std::string_view bytes, Key key) {
    return XXTEAHelper::Decrypt(bytes, TextOf(key));
}

std::string LocalFileStore::EncryptAssetBundle(std::string_view name, std::string_view bytes, const std::string& key) {
    if (name.starts_with("data/")) return XXTEAHelper::Encrypt(bytes, key.empty() ? TextOf(Key::Bundle) : key);
    const std::string digest = MD5(bytes);
    // Repeats the digest until it covers BundleOffset bytes, then reverses, encrypts and cuts it
    // to that length. The content follows unencrypted, starting exactly at BundleOffset.
    std::string head;
    while (head.size() < AppSetting::BundleOffset) head += digest;
    std::ranges::reverse(head);
    head = XXTEAHelper::Encrypt(head, key.empty() ? TextOf(Key::File) : key);
    return head.substr(0, AppSetting::BundleOffset).append(bytes);
}

void LocalFileStore::SaveGameData(const std::string& path, std::string_view text, Key key) {
    // Replaces invalid bytes: a name that was cut within a character must not make the whole file unreadable.
    std::string whole(text);
    for (size_t i = FindBroken(whole); i < whole.size(); i = FindBroken(whole, i)) whole[i] = '?';
    FileManager::SaveFile(path, Encrypt(whole, key));
}

std::string LocalFileStore::ReadGameData(const std::string& path, Key key) {
    // Repeats only when a backup copy has taken the place of the damaged file, and then reads that
    // copy in the same way.
    do {
        const std::optional<std::string> bytes = FileManager::ReadFile(path);
        if (!bytes) return "";
        if (bytes->empty()) CLog::Warning("'" + path + "' is empty");
        std::optional<std::string> text = Decrypt(*bytes, key);
        if (text && IsUtf8(*text)) return *std::move(text);
    } while (FileManager::RenameDamaged(path, "damaged, or not a save file of this application"));
    return "";
}

void LocalFileStore::ClearLocalData() {
    const std::string& game = AppSetting::Instance().MineGameName;
    // Without a name the path cleared below would be RootPath itself, with the logs and the data
    // of all games.
    if (game.empty()) return CLog::Error("can't clear the saves, because no game is running");
    DataManagerPool& pool = DataManagerPool::Instance();
    if (CloudSaves* cloud = pool.cloud.Get()) cloud->ForgetPlayer();
    LoginState::Instance().accountType = AccountType::None;
    UserDataPrefs::Instance().Forget();
    // Asks for the user id again, so it must follow the reset of the login and the variables.
    GamePath::Instance().ReshMineGameDataPath();
    // Clears the folder of the whole game rather than MineGameDataPath, so the subfolders of other
    // players go too.
    FileManager::ClearFolder(GamePath::Instance().RootPath + game);
    FileManager::ClearFolder(GamePath::Instance().UserDataPath);
    CLog::GFDefaultLog("清空本地数据文件夹");
    pool.ResetAll();
}

}  // namespace framework
