#include "watersort/player/notices/home_pop_ups.h"

#include "framework/log/c_log.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/ui_module.h"
#include "watersort/global_event_type.h"

#include <algorithm>

namespace watersort {

namespace {

struct PopUp {
    PopUIType type;
    std::string_view name;    ///< for the log
    std::string_view screen;  ///< none for a reward that is already taken
};
constexpr PopUp popUps[] = {
    {PopUIType::NTreasureOpenBoxUI, "NTreasureOpenBoxUI", "OpenNTreasurePopUI"},
    {PopUIType::WheelEvDayReward, "WheelEvDayReward", "WheelRewardUI"},
    {PopUIType::EvDayReward, "EvDayReward", "EvDayRewardUI"},
    {PopUIType::FirstPassFlagUI, "FirstPassFlagUI", "FirstPassLevelUI"},
    {PopUIType::UnlockDairlyModel, "UnlockDairlyModel", "DairlyModelUnlockPopUI"},
    {PopUIType::EndgameLevelSelectUI, "EndgameLevelSelectUI", "EndgameSelectUI"},
    {PopUIType::TrophyChallUI, "TrophyChallUI", "TrophyChallUI"},
    {PopUIType::EndgameLevelUnlockPopUI, "EndgameLevelUnlockPopUI", "EndgameLevelUnlockPopUI"},
    {PopUIType::StickLevelUnlockPopUI, "StickLevelUnlockPopUI", "StickModelUnlockPopUI"},
    {PopUIType::SavePortUnlockUI, "SavePortUnlockUI", "SavePortUnlockPopUI"},
    {PopUIType::RaceStartUI, "RaceStartUI", "RaceStartUI"},
    {PopUIType::RaceSucUI, "RaceSucUI", "RaceCompleSucUI"},
    {PopUIType::RaceFailUI, "RaceFailUI", "RaceCompleFailUI"},
    {PopUIType::GetTreaseBoxUI, "GetTreaseBoxUI", "TreasureTipUI"},
    {PopUIType::GetTreaseKeyUI, "GetTreaseKeyUI", "TreasureTipUI"},
    {PopUIType::LoseKeyUI, "LoseKeyUI", "TreasureTipUI"},
    {PopUIType::GetGiftUI, "GetGiftUI", "GiftGetUI"},
    {PopUIType::DairlyGiftGetUI, "DairlyGiftGetUI", ""},
    {PopUIType::DairlyLevelUI, "DairlyLevelUI", "EveryChallLevelUI"},
    {PopUIType::ValentineNoticeUI, "ValentineNoticeUI", "ValentineNoticeUI"},
    {PopUIType::NewYearNoticeUI, "NewYearNoticeUI", "NewYearNoticeUI"},
    {PopUIType::NewYearActivityUI, "NewYearActivityUI", "NewYearActivityUI"},
    {PopUIType::ValentineActivityUI, "ValentineActivityUI", "ValentineActivityUI"},
    {PopUIType::EndlessLevelUnlockUI, "EndlessLevelUnlockUI", "EndLessUnlockPopUI"},
    {PopUIType::EndlessEndUI, "EndlessEndUI", "EndLessEndUI"},
    {PopUIType::SpecialGiftUI, "SpecialGiftUI", "SpecialGiftUI"},
    {PopUIType::ChampionshipStartUI, "ChampionshipStartUI", "RaceStartUI"},
    {PopUIType::ChampionshipSucUI, "ChampionshipSucUI", "RaceCompleSucUI"},
    {PopUIType::ChampionshipFailUI, "ChampionshipFailUI", "RaceCompleFailUI"},
    {PopUIType::NTreasureFindBoxUI, "NTreasureFindBoxUI", "NTreasureBoxFindUI"},
    {PopUIType::NEveryChallUnlockPopUI, "NEveryChallUnlockPopUI", "EveryChallUnlockPopUI"},
    {PopUIType::EnterH5UnlockPopUI, "EnterH5UnlockPopUI", "EnterH5UnlockPopUI"},
    {PopUIType::TrophyChallUnlockPopUI, "TrophyChallUnlockPopUI", "TrophyChallUnlockPopUI"},
    {PopUIType::OnlineLevelStartUI, "OnlineLevelStartUI", "OnlineLevelUI"},
    {PopUIType::OnlineLevelPuzzleUI, "OnlineLevelPuzzleUI", "OnlineLevelPuzzleUI"},
};
const PopUp& Of(PopUIType type) { return *std::ranges::find(popUps, type, &PopUp::type); }

/// What the screen is opened with.
Args ArgsOf(PopUIType type) {
    using enum PopUIType;
    switch (type) {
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
    if (Screens::Find(Of(type).screen))
        waiting.insert(type);
    else
        CLog::Log(Of(type).name, " never comes: its screen isn't registered");
}

void HomePopUps::ShowPopUI() {
    if (!isShowing && !waiting.empty() && UIModule::GetUI("HomeMenuUI")) Show(TakeNext());
}

PopUIType HomePopUps::TakeNext() {
    using enum PopUIType;
    PopUIType next = *waiting.begin();
    if (std::exchange(isGreeting, false))
        for (const PopUIType reward : {GetGiftUI, WheelEvDayReward, EvDayReward})
            if (waiting.contains(reward)) next = reward;
    waiting.erase(next);
    return next;
}

void HomePopUps::Show(PopUIType type) {
    CLog::LogByColor("00FF00", fmt::format("ShowPopUI:{}", Of(type).name));
    shown = UIModule::Open(Of(type).screen, ArgsOf(type));
    isShowing = true;
}

void HomePopUps::OnScreenClosed(const Args*) {
    if (shown) return;
    isShowing = false;
    onGone();
}

}  // namespace watersort
