#include "sdk/services/login_user.h"

#include "engine/core/json.h"
#include "engine/core/random.h"
#include "engine/core/strings.h"
#include "engine/platform/settings.h"
#include "framework/files/file_manager.h"
#include "framework/files/game_path.h"
#include "framework/tools/xxtea.h"

#include <map>

namespace sdk {

namespace {
std::string Path() { return GamePath::Instance().UserDataPath + "LoginUserInfo.txt"; }

/// Returns the encryption key, which is generated on first use.
std::string Key() {
    constexpr std::string_view name = "login.key";
    Settings& settings = Settings::Instance();
    std::string key = settings.Get<std::string>(name, "");
    if (!key.empty()) return key;
    for (int i = 0; i < 8; ++i) key += char(Random::Shared().Int('a', 'z'));
    settings.Set(name, key);
    settings.Save();
    return key;
}
}  // namespace

std::optional<LoginUserData> LoginUserData::Parse(std::string_view userInfo) {
    if (userInfo.empty()) return std::nullopt;
    const size_t begin = std::min(userInfo.find_first_not_of('{'), userInfo.size());
    userInfo = userInfo.substr(begin, userInfo.find_last_not_of('}') + 1 - begin);
    std::map<std::string_view, std::string_view> values;
    for (const std::string_view piece : Split(userInfo, ','))
        if (const size_t middle = piece.find('='); middle != std::string_view::npos)
            values.try_emplace(Trim(piece.substr(0, middle)), piece.substr(middle + 1));
    LoginUserData user;
    ForEachField<LoginUserData>([&](std::string_view name, auto field) { user.*field = values[name]; });
    return user;
}

std::optional<LoginUserData> LoginUserData::Load() {
    const std::optional<std::string> bytes = FileManager::ReadFile(Path());
    const std::optional<std::string> text = bytes ? XXTEAHelper::Decrypt(*bytes, Key()) : std::nullopt;
    std::optional<LoginUserData> user = text ? ReadRecord<LoginUserData>(*text) : std::nullopt;
    if (bytes && !user) FileManager::RenameDamaged(Path(), "it is damaged or belongs to another installation");
    return user;
}

void LoginUserData::Save() const { FileManager::SaveFile(Path(), XXTEAHelper::Encrypt(ToJson(*this).dump(), Key())); }

void LoginUserData::Forget() { FileManager::DelFile(Path()); }

}  // namespace sdk
