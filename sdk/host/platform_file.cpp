/*
 * Serves settings from a JSON file and notices edits while the game runs. Each getter goes through
 * UpToDate(), which compares the file's modification time and calls Read() if it differs. Read()
 * checks the text before it replaces the content, so a half-finished edit leaves the last good
 * settings in use.
 */
#include "sdk/host/platform_file.h"

#include "engine/core/json.h"
#include "engine/core/strings.h"
#include "engine/platform/files.h"
#include "framework/log/c_log.h"
#include "sdk/bridge/payload.h"

namespace sdk {

namespace {
// Written only if there is no file yet, so a new key added here doesn't appear in files that
// already exist. The section names must match those that Read() looks up.
constexpr std::string_view firstContent = R"({
  "channel": "desktop",
  "country": "",
  "ads": false,
  "onlineParameters": {
    "ADOnlineConfig": "",
    "EnShare": "",
    "IDFA_touchtime": "",
    "InsertADOnlineConfig": "",
    "MvxEndlessInsertControl": "",
    "MvxEnterH5GameCenterURL": "",
    "MvxEnterH5GameName": "",
    "MvxEnterH5GameURL": "",
    "MvxEnterH5SwiftControl": "",
    "MvxGamingInsertControl": "",
    "MvxLevelListControl": "",
    "MvxTimingInsertControl": "",
    "NetDType": "",
    "Notice_touchtime": "",
    "common_ActivityConfig": "",
    "gm_tool_param": "",
    "pingjia2020": ""
  },
  "domains": {},
  "pages": {
    "feedback": "",
    "privacyPolicy": "",
    "share": "",
    "store": "",
    "termsOfService": ""
  },
  "redeemCodes": []
}
)";

std::string PlatformPath() { return Files::DataFolder() + "/platform.json"; }

// The map's std::less<> allows a search by string_view without building a string. The result is a
// copy, so it outlives the next reading of the file.
std::string Find(const std::map<std::string, std::string, std::less<>>& texts, std::string_view key) {
    const auto found = texts.find(key);
    return found == texts.end() ? "" : found->second;
}
}  // namespace

PlatformFile::PlatformFile() {
    if (!Files::Exists(PlatformPath())) Files::Write(PlatformPath(), firstContent);
}

std::string PlatformFile::Channel() { return UpToDate().channel; }
std::string PlatformFile::Country() { return ToLower(UpToDate().country); }
std::string PlatformFile::OnlineParameter(std::string_view key) { return Find(UpToDate().onlineParameters, key); }
std::string PlatformFile::Domain(std::string_view key) { return Find(UpToDate().domains, key); }
std::string PlatformFile::Page(std::string_view name) { return Find(UpToDate().pages, name); }
// The reference leads into `content`: a later call of any getter may read the file again and
// replace the list.
const std::vector<RedeemCode>& PlatformFile::RedeemCodes() { return UpToDate().redeemCodes; }
std::string PlatformFile::AllOnlineParameters() { return ToJson(UpToDate().onlineParameters).dump(); }

bool PlatformFile::HasAds() { return UpToDate().ads; }

// If the time can't be read, for example because the file was deleted, the settings and readTime
// stay as they are.
const PlatformFile::Content& PlatformFile::UpToDate() {
    std::error_code error;
    const std::string path = PlatformPath();
    const auto changed = std::filesystem::last_write_time(path, error);
    // Tests for a different time, not a later one, so that restoring an older copy counts too. The
    // time is stored before reading, so a broken file logs one error per change and not one per
    // call.
    if (!error && changed != std::exchange(readTime, changed)) Read(path);
    return content;
}

void PlatformFile::Read(const std::string& path) {
    std::string reason = "it is not a JSON object";
    const std::optional<std::string> text = Files::Read(path);
    const std::optional<Json> json = text ? ParseJson(*text, &reason) : std::nullopt;
    if (!json || !json->is_object())
        return CLog::Error(fmt::format("the changes in '{}' are ignored: {}", path, reason));

    // People write numbers with and without quotes.
    const auto texts = [&](const char* name) {
        Texts read;
        // A section that is missing or isn't an object becomes an empty map, without an error.
        if (const auto found = json->find(name); found != json->end() && found->is_object())
            for (const auto& [key, value] : found->items()) read[key] = Payload::ToText(value);
        return read;
    };
    // Types are checked first, so a wrong one falls back to the default: "channel": 5 gives
    // desktop. Ads need a real true; "true" in quotes counts as false.
    content = {json->value("channel", Json()).is_string() ? (*json)["channel"].get<std::string>() : "desktop",
               json->value("country", Json()).is_string() ? (*json)["country"].get<std::string>() : "",
               json->value("ads", Json()) == true,
               texts("onlineParameters"),
               texts("domains"),
               texts("pages"),
               {}};
    // A missing list counts as empty. The other settings of this reading apply even if the codes
    // can't be converted.
    if (!FromJson(json->value("redeemCodes", Json::array()), content.redeemCodes))
        CLog::Error(fmt::format("'{}': redeemCodes must be a list of codes", path));
}

}  // namespace sdk
