#include "watersort/player/notices/home_pop_ups.h"

#include "framework/log/c_log.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/ui_module.h"
#include "watersort/global_event_type.h"

#include <algorithm>

namespace watersort {

namespace {

/// What goes before others.
enum class Turn { Later, Reward, Return };

struct PopUp {
    PopUIType type;
    std::string_view name;    ///< for the log
    std::string_view screen;  ///< none for a reward that is already taken
    Turn turn = Turn::Later;
};
constexpr PopUp popUps[] = {
    {PopUIType::NTreasureOpenBoxUI, "NTreasureOpenBoxUI", "OpenNTreasurePopUI"},
    {PopUIType::WheelEvDayReward, "WheelEvDayReward", "WheelRewardUI", Turn::Reward},
    {PopUIType::EvDayReward, "EvDayReward", "EvDayRewardUI", Turn::Reward},
    {PopUIType::FirstPassFlagUI, "FirstPassFlagUI", "FirstPassLevelUI"},
    {PopUIType::UnlockDairlyModel, "UnlockDairlyModel", "DairlyModelUnlockPopUI"},
    {PopUIType::EndgameLevelSelectUI, "EndgameLevelSelectUI", "EndgameSelectUI", Turn::Return},
    {PopUIType::TrophyChallUI, "TrophyChallUI", "TrophyChallUI", Turn::Return},
    {PopUIType::EndgameLevelUnlockPopUI, "EndgameLevelUnlockPopUI", "EndgameLevelUnlockPopUI"},
    {PopUIType::StickLevelUnlockPopUI, "StickLevelUnlockPopUI", "StickModelUnlockPopUI"},
    {PopUIType::SavePortUnlockUI, "SavePortUnlockUI", "SavePortUnlockPopUI"},
    {PopUIType::RaceStartUI, "RaceStartUI", "RaceStartUI"},
    {PopUIType::RaceSucUI, "RaceSucUI", "RaceCompleSucUI", Turn::Reward},
    {PopUIType::RaceFailUI, "RaceFailUI", "RaceCompleFailUI"},
    {PopUIType::GetTreaseBoxUI, "GetTreaseBoxUI", "TreasureTipUI"},
    {PopUIType::GetTreaseKeyUI, "GetTreaseKeyUI", "TreasureTipUI", Turn::Reward},
    {PopUIType::LoseKeyUI, "LoseKeyUI", "TreasureTipUI"},
    {PopUIType::GetGiftUI, "GetGiftUI", "GiftGetUI", Turn::Reward},
    {PopUIType::DairlyGiftGetUI, "DairlyGiftGetUI", ""},
    {PopUIType::DairlyLevelUI, "DairlyLevelUI", "EveryChallLevelUI", Turn::Return},
    {PopUIType::ValentineNoticeUI, "ValentineNoticeUI", "ValentineNoticeUI"},
    {PopUIType::NewYearNoticeUI, "NewYearNoticeUI", "NewYearNoticeUI"},
    {PopUIType::NewYearActivityUI, "NewYearActivityUI", "NewYearActivityUI", Turn::Return},
    {PopUIType::ValentineActivityUI, "ValentineActivityUI", "ValentineActivityUI", Turn::Return},
    {PopUIType::EndlessLevelUnlockUI, "EndlessLevelUnlockUI", "EndLessUnlockPopUI"},
    {PopUIType::EndlessEndUI, "EndlessEndUI", "EndLessEndUI"},
    {PopUIType::SpecialGiftUI, "SpecialGiftUI", "SpecialGiftUI"},
    {PopUIType::ChampionshipStartUI, "ChampionshipStartUI", "RaceStartUI"},
    {PopUIType::ChampionshipSucUI, "ChampionshipSucUI", "RaceCompleSucUI", Turn::Reward},
    {PopUIType::ChampionshipFailUI, "ChampionshipFailUI", "RaceCompleFailUI"},
    {PopUIType::NTreasureFindBoxUI, "NTreasureFindBoxUI", "NTreasureBoxFindUI"},
    {PopUIType::NEveryChallUnlockPopUI, "NEveryChallUnlockPopUI", "EveryChallUnlockPopUI"},
    {PopUIType::EnterH5UnlockPopUI, "EnterH5UnlockPopUI", "EnterH5UnlockPopUI"},
    {PopUIType::TrophyChallUnlockPopUI, "TrophyChallUnlockPopUI", "TrophyChallUnlockPopUI"},
    {PopUIType::OnlineLevelStartUI, "OnlineLevelStartUI", "OnlineLevelUI"},
    {PopUIType::OnlineLevelPuzzleUI, "OnlineLevelPuzzleUI", "OnlineLevelPuzzleUI", Turn::Return},
    {PopUIType::DairlyChallLevelUI, "DairlyChallLevelUI", "DairlyChallLevelUI", Turn::Return},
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

void HomePopUps::AddAtOnce(PopUIType type) {
    AddInPopUI(type);
    isGreeting = true;
    onGone();
}

void HomePopUps::Greet() {
    onGreet();
    isGreeting = true;
}

void HomePopUps::ShowPopUI() {
    if (isShowing || !IsWaiting() || !UIModule::GetUI("HomeMenuUI")) return;
    isGreeting = false;
    Show(TakeNext());
}

PopUIType HomePopUps::TakeNext() {
    const PopUIType next = *std::ranges::max_element(waiting, {}, [](PopUIType type) { return Of(type).turn; });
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
