/*
 * Reads the link to the web game from the operators' online values. Read returns an empty, closed
 * entry on other platforms than RPAndroid. Elsewhere the texts are filled in even if the settings
 * don't want the entry, but isOpen then stays false.
 */
#include "watersort/extras/web_game/h5_game_entry.h"

#include "engine/platform/settings.h"
#include "framework/settings/global_data.h"
#include "watersort/base/switches/process_control.h"

namespace watersort {

namespace {
// The numbers after Switches follow on from it: Url is 1007, Name 1008 and CenterUrl 1009.
// Inserting or reordering names changes which value is read.
enum Parameter { Switches = 1006, Url, Name, CenterUrl };

/// Whether the settings allow the entry, which only the application's main game can have.
bool IsWanted() {
    const Settings& settings = Settings::Instance();
    return settings.Get("MainGamName_mv", std::string()) == GlobalData::Instance().MineAppName &&
           settings.Get("IsOpenH5Ctrl", 0) != 0;
}
}  // namespace

H5GameEntry H5GameEntry::FromSwitches(const OnlineValue& value) {
    H5GameEntry entry;
    int open = 0, hint = 0;
    if (!value.ReadNumbers({&open, &entry.unlockLv, &hint, &entry.perTipGuideLv})) return entry;
    // Just 1 counts as yes; a 2 leaves the link closed as surely as a 0.
    entry.isOpen = open == 1;
    entry.isOpenTipGuide = hint == 1;
    return entry;
}

H5GameEntry H5GameEntry::Read() {
    if (ProcessControl::Instance().platform != EReleasePlatform::RPAndroid) return {};
    H5GameEntry entry;
    if (IsWanted()) entry = FromSwitches(OnlineValue::Read(Switches));
    entry.h5GameName = OnlineValue::Read(Name).text;
    entry.h5GameUrl = OnlineValue::Read(Url).text;
    entry.gameCenterUrl = OnlineValue::Read(CenterUrl).text;
    return entry;
}

}  // namespace watersort
