#pragma once
#include "framework/data/record_manager.h"
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// The saved skins of one kind: those that the player has, and the one in use.
struct NewSkinData {
    int curUseSkinId = 0;  ///< 0: none was chosen yet
    std::vector<int> curUnlockSkinIds;

    bool operator==(const NewSkinData&) const = default;
};
DESCRIBE(NewSkinData, curUseSkinId, curUnlockSkinIds)

using NewSkinManager = RecordManager<NewSkinData>;

class CupSkinManager : public NewSkinManager {
public:
    CupSkinManager() : NewSkinManager("CupSkinManager") {}
};
class BgSkinManager : public NewSkinManager {
public:
    BgSkinManager() : NewSkinManager("BgSkinManager") {}
};
class HeadSkinManager : public NewSkinManager {
public:
    HeadSkinManager() : NewSkinManager("HeadSkinManager") {}
};
class HeadFrameSkinManager : public NewSkinManager {
public:
    HeadFrameSkinManager() : NewSkinManager("HeadFrameSkinManager") {}
};
class ComEffectSkinManager : public NewSkinManager {
public:
    ComEffectSkinManager() : NewSkinManager("ComEffectSkinManager") {}
};

}  // namespace watersort
