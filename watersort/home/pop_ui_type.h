/*
 * Defines the kinds of things that can wait at home, along with their names as text and two small
 * enums for the treasure and gift screens. The position of an entry in PopUIType is also its
 * priority, so the order of the lines matters. NamesOf() repeats the entries and has to be kept in
 * step with them.
 */
#pragma once
#include "engine/core/enum_names.h"
#include "watersort/watersort.h"

namespace watersort {

/// What may wait for the player at home. The least number comes first.
enum class PopUIType {
    // Numbers start at 0 and follow the order of the lines: this one is 0, RaceStartUI is 10 and
    // OnlineLevelPuzzleUI is 34. If RaceStartUI and EvDayReward (2) both wait, EvDayReward comes
    // first. An entry inserted in the middle moves all later ones back by one.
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
    // An entry added after this one gets the lowest priority and leaves the other numbers
    // unchanged.
    OnlineLevelPuzzleUI,
};
// The parameter has no name because only its type matters: it selects the table for this enum. 35
// is the number of entries, from 0 to 34, so a new one needs a larger size as well as its own pair
// below.
constexpr NameTable<PopUIType, 35> NamesOf(PopUIType) {
    using enum PopUIType;
    // Each text repeats its enumerator letter for letter, unusual spellings included, and the
    // pairs stand in the order of the enum. Renaming an enumerator doesn't change its text, so
    // both have to be edited.
    return {{{NTreasureOpenBoxUI, "NTreasureOpenBoxUI"},
             {WheelEvDayReward, "WheelEvDayReward"},
             {EvDayReward, "EvDayReward"},
             {FirstPassFlagUI, "FirstPassFlagUI"},
             {UnlockDairlyModel, "UnlockDairlyModel"},
             {EndgameLevelSelectUI, "EndgameLevelSelectUI"},
             {TrophyChallUI, "TrophyChallUI"},
             {EndgameLevelUnlockPopUI, "EndgameLevelUnlockPopUI"},
             {StickLevelUnlockPopUI, "StickLevelUnlockPopUI"},
             {SavePortUnlockUI, "SavePortUnlockUI"},
             {RaceStartUI, "RaceStartUI"},
             {RaceSucUI, "RaceSucUI"},
             {RaceFailUI, "RaceFailUI"},
             {GetTreaseBoxUI, "GetTreaseBoxUI"},
             {GetTreaseKeyUI, "GetTreaseKeyUI"},
             {LoseKeyUI, "LoseKeyUI"},
             {GetGiftUI, "GetGiftUI"},
             {DairlyGiftGetUI, "DairlyGiftGetUI"},
             {DairlyLevelUI, "DairlyLevelUI"},
             {ValentineNoticeUI, "ValentineNoticeUI"},
             {NewYearNoticeUI, "NewYearNoticeUI"},
             {NewYearActivityUI, "NewYearActivityUI"},
             {ValentineActivityUI, "ValentineActivityUI"},
             {EndlessLevelUnlockUI, "EndlessLevelUnlockUI"},
             {EndlessEndUI, "EndlessEndUI"},
             {SpecialGiftUI, "SpecialGiftUI"},
             {ChampionshipStartUI, "ChampionshipStartUI"},
             {ChampionshipSucUI, "ChampionshipSucUI"},
             {ChampionshipFailUI, "ChampionshipFailUI"},
             {NTreasureFindBoxUI, "NTreasureFindBoxUI"},
             {NEveryChallUnlockPopUI, "NEveryChallUnlockPopUI"},
             {EnterH5UnlockPopUI, "EnterH5UnlockPopUI"},
             {TrophyChallUnlockPopUI, "TrophyChallUnlockPopUI"},
             {OnlineLevelStartUI, "OnlineLevelStartUI"},
             {OnlineLevelPuzzleUI, "OnlineLevelPuzzleUI"}}};
}

/// What TreasureTipUI says.
enum class BoxTip { FindKey, LoseKey, BoxFind };
/// Where the gifts of GiftGetUI come from.
enum class GiftGetType { GiftLevel, TreaseBoxLevel };

}  // namespace watersort
