#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// What may wait for the player at home, in the order in which it comes. HomePopUps knows the screens.
enum class PopUIType {
    NTreasureOpenBoxUI,
    WheelEvDayReward,
    EvDayReward,
    FirstPassFlagUI,
    UnlockDairlyModel,
    EndgameLevelSelectUI,
    TrophyChallUI,
    EndgameLevelUnlockPopUI,
    StickLevelUnlockPopUI,
    SavePortUnlockUI,
    RaceStartUI,
    RaceSucUI,
    RaceFailUI,
    GetTreaseBoxUI,
    GetTreaseKeyUI,
    LoseKeyUI,
    GetGiftUI,
    DairlyGiftGetUI,
    DairlyLevelUI,
    ValentineNoticeUI,
    NewYearNoticeUI,
    NewYearActivityUI,
    ValentineActivityUI,
    EndlessLevelUnlockUI,
    EndlessEndUI,
    SpecialGiftUI,
    ChampionshipStartUI,
    ChampionshipSucUI,
    ChampionshipFailUI,
    NTreasureFindBoxUI,
    NEveryChallUnlockPopUI,
    EnterH5UnlockPopUI,
    TrophyChallUnlockPopUI,
    OnlineLevelStartUI,
    OnlineLevelPuzzleUI,
    DairlyChallLevelUI,
};

/// What TreasureTipUI says.
enum class BoxTip { FindKey, LoseKey, BoxFind };
/// Where the gifts of GiftGetUI come from.
enum class GiftGetType { GiftLevel, TreaseBoxLevel };

}  // namespace watersort
