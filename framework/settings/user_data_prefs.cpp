/*
 * Holds the variables in a vector, in file order, and a map from each key to its index in that
 * vector. Load fills both from the file, and Save writes the vector back if its text has changed.
 * OnInit has to come first: until then Set drops its values and Save writes nothing, so an unread
 * file can't be replaced by an empty list.
 */
#include "framework/settings/user_data_prefs.h"

#include "engine/core/json.h"
#include "framework/data/data_manager_pool.h"
#include "framework/data/unchanged_saves.h"
#include "framework/files/file_manager.h"
#include "framework/files/game_path.h"
#include "framework/json/json.h"
#include "framework/log/c_log.h"
#include "framework/platform/platform_services.h"
#include "framework/settings/global_data.h"
#include "framework/tools/md5.h"

namespace framework {

namespace {
struct UserData {
    std::vector<UserVariable> UserDataList;
};
DESCRIBE(UserData, UserDataList)

std::string Path() { return GamePath::Instance().UserDataPath + "UserData.txt"; }
}  // namespace

void UserDataPrefs::OnInit() {
    UserDataPrefs& prefs = Instance();
    // The flag is set on the first call; reading the file again later would overwrite values
    // changed in memory.
    if (std::exchange(prefs.isInit, true)) return CLog::GFDefaultLog("UserDataPrefs已经初始化");
    prefs.Load();
}

void UserDataPrefs::Load() {
    Files::Trouble trouble = Files::Trouble::None;
    const std::optional<std::string> text = FileManager::ReadFile(Path(), &trouble);
    // Also ends the retry below when there is no further copy to read.
    if (trouble == Files::Trouble::Missing) return PlatformServices::Current().ReportClientError(1001, "文件不存在");

    std::string reason = "it does not contain a list of user variables";
    try {
        if (auto data = text ? Tools::Json::ToObject<UserData>(*text) : std::nullopt) {
            std::vector<UserVariable>& read = data->UserDataList;
            // The list and the object around it close with "]}". If the text was cut off and still
            // gave a list, its last number may have lost digits, such as 12 instead of 1250.
            const bool isWhole = Trim(*text).ends_with("]}");
            if (!isWhole && !read.empty()) read.pop_back();  // the last variable may be incomplete
            for (const UserVariable& variable : read)
                if (!variable.Key.empty()) Add(variable);
            if (isWhole) return;
            reason = "it is incomplete";
        }
    } catch (const std::exception& error) {
        reason = error.what();
    }
    PlatformServices::Current().ReportClientError(1001, "数据解析失败");
    // If the file can't be renamed, what was read from an incomplete one stays in use. Otherwise
    // it is dropped first, so that values from two files don't mix.
    if (!FileManager::RenameDamaged(Path(), reason)) return;
    DeleteAll();
    Load();
}

void UserDataPrefs::OnSave(bool isLast) { Instance().Save(isLast); }

void UserDataPrefs::Save(bool isLast) {
    if (DataManagerPool::Instance().IsSaveDisabled() && !isLast)
        return CLog::Warning("UserDataPrefs数据存储功能被禁用了");
    if (!isInit) return;
    const std::string text = Tools::Json::ToJson(UserData{variables});
    std::string digest = MD5(text);
    // Load doesn't set savedDigest, so the first save of a run writes the file even if nothing has
    // changed.
    if (digest == savedDigest && FileManager::IsSaved(Path())) return UnchangedSaves::Instance().Add("UserData");
    FileManager::SaveFile(Path(), text);
    savedDigest = std::move(digest);

    const std::string user = GlobalData::LoginUserID();
    // IsSynLocalData stores its integer under the same key, so the key can exist while the user's
    // text is empty.
    PlatformServices::Current().ReportUserDataSaved(!HasKey("GF_LoginUserID") ? "空"
                                                    : user.empty()            ? "userId空"
                                                                              : user);
}

UserVariable* UserDataPrefs::Find(std::string_view key) {
    const auto found = places.find(key);
    return found == places.end() ? nullptr : &variables[found->second];
}

UserVariable& UserDataPrefs::Add(UserVariable variable) {
    // emplace leaves a known key alone and returns its place, so a key that occurs twice in the
    // file keeps its first position and its last value. A new key gets the index that the append
    // below will fill: 3 if there are three variables.
    const auto [place, isNew] = places.emplace(variable.Key, variables.size());
    if (isNew) return variables.emplace_back(std::move(variable));
    return variables[place->second] = std::move(variable);
}

int UserDataPrefs::GetInt(std::string_view key, int otherwise) {
    const UserVariable* known = Instance().Find(key);
    return known ? known->IntVar : otherwise;
}

float UserDataPrefs::GetFloat(std::string_view key, float otherwise) {
    const UserVariable* known = Instance().Find(key);
    return known ? known->FloatVar : otherwise;
}

std::string UserDataPrefs::GetString(std::string_view key, std::string otherwise) {
    const UserVariable* known = Instance().Find(key);
    // Unlike the numbers, a variable without a text gives `otherwise`, because StrVar can be
    // empty.
    return known && known->StrVar ? *known->StrVar : std::move(otherwise);
}

void UserDataPrefs::DeleteKey(std::string_view key) {
    UserDataPrefs& prefs = Instance();
    const auto found = prefs.places.find(key);
    if (found == prefs.places.end()) return;
    const size_t gone = found->second;
    prefs.places.erase(found);
    prefs.variables.erase(prefs.variables.begin() + gone);
    // Closes the gap in the indices, as the comparison counts as 0 or 1: after removing index 2, 4
    // becomes 3 and 1 stays. Without this, later keys would lead to the wrong variables.
    for (auto& [name, place] : prefs.places) place -= place > gone;
}

void UserDataPrefs::DeleteAll() {
    Instance().variables.clear();
    Instance().places.clear();
}

void UserDataPrefs::Forget() {
    DeleteAll();
    // Makes the next Save write the file whatever the list then contains. isInit stays set, so
    // OnInit won't load the old values again.
    savedDigest.clear();
}

}  // namespace framework
