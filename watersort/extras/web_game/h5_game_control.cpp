/*
 * Decides when to invite the player to the web game, opens the pages and reports each visit.
 * OnInit reads the operators' configuration and, if the link is open, counts levels through
 * CountLevel, which queues the invitation. The pop-up calls NoteInvitation, which marks the player
 * as guided and restarts the count. Visit reads that mark for its report, and it lasts until the
 * web game is opened or the home screen calls OnHomeOpened.
 */
#include "watersort/extras/web_game/h5_game_control.h"

#include "framework/data/data_manager_pool.h"
#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "sdk/tools/sdk_tool_manager.h"
#include "watersort/base/screens/remote_pictures.h"
#include "watersort/home/settlement/game_settle_ui_ctrl.h"
#include "watersort/player/levels/game_reports.h"
#include "watersort/player/notices/home_pop_ups.h"
#include "watersort/player/progress/level_manager.h"

namespace watersort {

namespace {
constexpr PopUIType invitation{31, "EnterH5UnlockPopUI"};
constexpr std::string_view green = "00FF00";
/// Other addresses could start any program on the player's machine.
bool IsWebPage(const std::string& address) { return address.starts_with("https://") || address.starts_with("http://"); }
}  // namespace

void H5GaneEntryControl::OnInit() {
    entry = H5GameEntry::Read();
    if (entry.isOpen) GameSettleUICtrl::Instance().onBooked.Add(Bind<&H5GaneEntryControl::CountLevel>(this));
}

H5GaneEntryData& H5GaneEntryControl::Data() { return DataManagerPool::Of<H5GaneEntryManager>().data; }

// The button stays hidden until the player has been invited or has opened the game, even if the
// link is open.
bool H5GaneEntryControl::IsShown() const {
    return entry.isOpen && IsWebPage(entry.h5GameUrl) && (Data().isUnlockH5Enter || Data().havePopH5UnlockPopUI);
}

/// Invites the player once, and again from time to time if the player has opened the web game.
void H5GaneEntryControl::CountLevel() {
    if (!IsWebPage(entry.h5GameUrl) && !IsWebPage(entry.gameCenterUrl)) return;
    H5GaneEntryData& data = Data();
    // With unlockLv at 20, the first invitation needs a reached level of at least 21.
    const bool isInvited = !data.isUnlockH5Enter && !data.havePopH5UnlockPopUI && ReachedLevel() > entry.unlockLv;
    const bool isReminded =
        data.isUnlockH5Enter && entry.isOpenTipGuide && ++data.curCulTipGuideLv >= entry.perTipGuideLv;
    if (isInvited || isReminded) HomePopUps::Instance().AddInPopUI(invitation);
}

void H5GaneEntryControl::NoteInvitation() {
    isGuiding = true;
    Data().havePopH5UnlockPopUI = true;
    Data().curCulTipGuideLv = 0;
    GameReports::ReportActivityStart(ActivityLevelType::H5GameGuidance, 0, 0);
}

bool H5GaneEntryControl::Visit(const std::string& address) const {
    if (!IsWebPage(address)) return false;
    if (isGuiding)
        CLog::LogByColor(green, "H5活动上报——上报引导进入h5");
    else
        CLog::Log("H5活动上报——上报主动进入h5");
    GameReports::ReportAcitivityEnter(isGuiding ? ActivityLevelType::EnterH5GameByGuide
                                                : ActivityLevelType::EnterH5Game);
    SDKToolManager::OpenUrl(address);
    return true;
}

void H5GaneEntryControl::EnterH5GameEntry() {
    CLog::LogByColor(green, "进入H5游戏url：" + entry.h5GameUrl);
    if (!Visit(entry.h5GameUrl)) return;
    // Cleared after Visit, which still needs the mark for its report. If the address was refused,
    // neither the mark nor the saved state changes.
    isGuiding = false;
    Data().isUnlockH5Enter = true;
}

// Unlike EnterH5GameEntry, this leaves isUnlockH5Enter alone, so a visit to the game centre
// doesn't count as having opened the web game.
void H5GaneEntryControl::EnterH5GameCenterEntry() const {
    CLog::LogByColor(green, "进入H5游戏中心url：" + entry.gameCenterUrl);
    Visit(entry.gameCenterUrl);
}

// ---- at home

std::string H5Entry::Words() {
    const std::string& name = H5GaneEntryControl::Instance().entry.h5GameName;
    return name.empty() ? LangModule::Get("HomeMenu_WebGame") : name;
}

void H5Entry::OnHomeOpened(Object& button) {
    H5GaneEntryControl::Instance().isGuiding = false;
    ShowRemotePicture(button.FindBelow("imgH5Icon"), "h5GameIcon.png");
}

}  // namespace watersort
