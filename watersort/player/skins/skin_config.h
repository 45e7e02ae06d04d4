#pragma once
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "watersort/watersort.h"

namespace watersort {

/// The kinds of skins, with the numbers used in tables and reports.
enum class SkinType { cupSkin = 0, bgSkin = 1, headSkin = 2, headFramSkin = 3, comEffectSkin = 4 };
constexpr NameTable<SkinType, 5> NamesOf(SkinType) {
    using enum SkinType;
    return {{{cupSkin, "cupSkin"},
             {bgSkin, "bgSkin"},
             {headSkin, "headSkin"},
             {headFramSkin, "headFramSkin"},
             {comEffectSkin, "comEffectSkin"}}};
}
constexpr int skinTypes = 5;

/// How a skin is won, with the numbers used in tables.
enum class UnlockType { Coin = 0, SpecialActivity = 1, Task = 2, EveryChall = 3 };
constexpr NameTable<UnlockType, 4> NamesOf(UnlockType) {
    using enum UnlockType;
    return {{{Coin, "Coin"}, {SpecialActivity, "SpecialActivity"}, {Task, "Task"}, {EveryChall, "EveryChall"}}};
}

/// A skin of any kind. Where there are two columns, ProcessDyConfig chooses one.
struct NewSkinConfig {
    int id = 0;
    SkinType skinType = SkinType::cupSkin;
    int rawIndex01 = 0, rawIndex02 = 0;  ///< position on its page, from 1
    UnlockType unlockType = UnlockType::Coin;
    int unlockParam01 = 0, unlockParam02 = 0;      ///< price in coins (0: free), task, or number of daily flowers
    int isDefaultSkin01 = 0, isDefaultSkin02 = 0;  ///< 1: default skin of its kind
    int resIndex = 0;                              ///< number in the names of its images
    int typeParam = 0;                             ///< tone of a background: 0 light, 1 dark

    int UniqueID() const { return id; }
};
DESCRIBE(NewSkinConfig, id, skinType, rawIndex01, rawIndex02, unlockType, unlockParam01, unlockParam02, isDefaultSkin01,
         isDefaultSkin02, resIndex, typeParam)

}  // namespace watersort
