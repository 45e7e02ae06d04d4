#pragma once

namespace engine {}
namespace framework {}
namespace sdk {}
namespace common {}

/// The water-sort game. It uses the names of the layers below without a prefix. Code and tables have other names for
/// many things than the texts of the game:
///
///     a level                  LevelControl; its screen is MainFunUI          LevelConfig
///     tube                     CupItemCtrl, in CupCtrl; its record: Tube, in Board
///     undo, hint, extra tube   RevoItem, TipItem, AddCupItem                  ItemConfig
///     bottom tap, shuffle      TapItem, RearrItem                             ItemConfig
///     fast pouring             ThreeRatio
///     last drops               EndgameLevelControl                            EndgameLevelConfig
///     bead garden              StickLevelControl; a bead: PickItem            StickLevelConfig
///     lip balms                LipstickLevelControl                           LipstickLevelConfig
///     season                   OnlineALevelCtrl; its picture: Mvpuzzle        OnlineLvActivityConfig
///     calendar                 TrophyLevelCtrl                                TrophyLevelConfig
///     flower of the day        EveryChallLevelCrtl                            LevelChallConfig
///     daily run                DairlyLevelControl                             LevelChallConfig
///     endless night            EndlessLevelControl; by the clock: EndLessTLevelControl
///     treasure hunt            Hunt: TreasureLevelCtrl, NTreasureLevelCtrl
///     gardener's basket        SpecialGiftUIControl                           SpecialGiftConfig
///     coin jar                 SavePort
namespace watersort {
using namespace engine;
using namespace framework;
using namespace sdk;
using namespace common;
}  // namespace watersort
