/*
 * Queues the pop-ups of the home screen and shows them one at a time. AddInPopUI accepts a type if
 * its screen is registered, and ShowPopUI takes the next one when the home screen is open and no
 * other pop-up is showing. When that pop-up has gone, OnScreenClosed frees the place and turns to
 * the home screen again. ScreenOf and ArgsOf translate a type into the screen to open and its
 * arguments, so a new type needs an entry in the first and perhaps one in the second.
 */
#include "watersort/home/home_pop_ups.h"

#include "framework/log/c_log.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/ui_module.h"
#include "watersort/home/home_menu_ui.h"
#include "watersort/start/global_event_type.h"

namespace watersort {

namespace {

/// The screen that a pop-up opens. A reward that is already taken has none.
std::string_view ScreenOf(PopUIType type) {
    using enum PopUIType;
    switch (type) {
        case NTreasureOpenBoxUI: return "OpenNTreasurePopUI";
        case WheelEvDayReward: return "WheelRewardUI";
        case EvDayReward: return "EvDayRewardUI";
        case FirstPassFlagUI: return "FirstPassLevelUI";
        case UnlockDairlyModel: return "DairlyModelUnlockPopUI";
        case EndgameLevelSelectUI: return "EndgameSelectUI";
        case TrophyChallUI: return "TrophyChallUI";
        case EndgameLevelUnlockPopUI: return "EndgameLevelUnlockPopUI";
        case StickLevelUnlockPopUI: return "StickModelUnlockPopUI";
        case SavePortUnlockUI: return "SavePortUnlockPopUI";
        case RaceStartUI:
        case ChampionshipStartUI: return "RaceStartUI";
        case RaceSucUI:
        case ChampionshipSucUI: return "RaceCompleSucUI";
        case RaceFailUI:
        case ChampionshipFailUI: return "RaceCompleFailUI";
        case GetTreaseBoxUI:
        case GetTreaseKeyUI:
        case LoseKeyUI: return "TreasureTipUI";
        case GetGiftUI: return "GiftGetUI";
        case DairlyGiftGetUI: return "";
        case DairlyLevelUI: return "EveryChallLevelUI";
        case ValentineNoticeUI: return "ValentineNoticeUI";
        case NewYearNoticeUI: return "NewYearNoticeUI";
        case NewYearActivityUI: return "NewYearActivityUI";
        case ValentineActivityUI: return "ValentineActivityUI";
        case EndlessLevelUnlockUI: return "EndLessUnlockPopUI";
        case EndlessEndUI: return "EndLessEndUI";
        case SpecialGiftUI: return "SpecialGiftUI";
        case NTreasureFindBoxUI: return "NTreasureBoxFindUI";
        case NEveryChallUnlockPopUI: return "EveryChallUnlockPopUI";
        case EnterH5UnlockPopUI: return "EnterH5UnlockPopUI";
        case TrophyChallUnlockPopUI: return "TrophyChallUnlockPopUI";
        case OnlineLevelStartUI: return "OnlineLevelUI";
        case OnlineLevelPuzzleUI: return "OnlineLevelPuzzleUI";
    }
    // Reached by a value that no case covers. The switch has no default, so a compiler can warn
    // about a type that was forgotten above.
    return "";
}

/// What the screen is opened with.
Args ArgsOf(PopUIType type) {
    using enum PopUIType;
    switch (type) {
        // These three types share TreasureTipUI, and the argument tells the screen which tip to
        // show.
        case GetTreaseBoxUI: return Args(BoxTip::BoxFind);
        case GetTreaseKeyUI: return Args(BoxTip::FindKey);
        case LoseKeyUI: return Args(BoxTip::LoseKey);
        case GetGiftUI: return Args(GiftGetType::GiftLevel);
        case TrophyChallUI: return Args(nullptr, -1, -1, false);
        case OnlineLevelStartUI: return Args(false);
        default: return {};
    }
}

}  // namespace

HomePopUps::HomePopUps() {
    MsgDispatcher::AddEventListener(GlobalEventType::CloseUI, Bind<&HomePopUps::OnScreenClosed>(this));
}

void HomePopUps::AddInPopUI(PopUIType type) {
    // A type without a registered screen is logged and dropped here. If it were queued, Show would
    // set isShowing with no screen to close, and the pop-ups behind it would be held up.
    if (Screens::Find(ScreenOf(type)))
        waiting.insert(type);
    else
        CLog::Log(ToName(type), " never comes: its screen isn't registered");
}

void HomePopUps::ShowPopUI() {
    // TakeNext reads the first waiting element without a test, so the check that the queue isn't
    // empty has to come before it.
    if (!isShowing && !waiting.empty() && UIModule::GetUI<HomeMenuUI>()) Show(TakeNext());
}

PopUIType HomePopUps::TakeNext() {
    using enum PopUIType;
    PopUIType next = *waiting.begin();
    // The flag is used up by the first pop-up taken, whether or not a reward is waiting. The loop
    // doesn't stop at a match, so the last reward in the list wins: if GetGiftUI and EvDayReward
    // both wait, EvDayReward comes first.
    if (std::exchange(isGreeting, false))
        for (const PopUIType reward : {GetGiftUI, WheelEvDayReward, EvDayReward})
            if (waiting.contains(reward)) next = reward;
    waiting.erase(next);
    return next;
}

void HomePopUps::Show(PopUIType type) {
    CLog::LogByColor("00FF00", fmt::format("ShowPopUI:{}", ToName(type)));
    shown = UIModule::Open(ScreenOf(type), ArgsOf(type));
    isShowing = true;
}

void HomePopUps::OnScreenClosed(const Args*) {
    // The message also arrives for other screens. As long as the pop-up still exists, something
    // else was closed and its place stays taken.
    if (shown) return;
    // Cleared before the home screen is told, because ShowPopUI does nothing while it is set.
    isShowing = false;
    if (HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>()) home->CheckShowPopUI(false);
}

}  // namespace watersort
