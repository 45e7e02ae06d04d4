/*
 * Manages one kind of skin on top of its saved data: which skin is in use and which are unlocked.
 * The constructor completes that data, so that the skin in use and the default are in the unlocked
 * list from the start. The control keeps only a pointer to the data, so the data must outlive it.
 */
#include "watersort/skins/new_skin_control.h"

#include "watersort/config/config_mgr.h"
#include "watersort/flow/process_control.h"

#include <algorithm>

namespace watersort {

NewSkinControl::NewSkinControl(SkinType type, NewSkinData& data) : type(type), data(&data) {
    const ConfigMgr& config = ConfigMgr::Instance();
    const int first = config.GetDefaultSkinId(type);
    // An id of 0 means that no skin has been chosen yet.
    if (data.curUseSkinId == 0) data.curUseSkinId = first;
    AddUnlockSkinId(data.curUseSkinId);
    AddUnlockSkinId(first);
    const ProcessControl& process = ProcessControl::Instance();
    for (const NewSkinConfig* skin : config.SkinsOf(type)) {
        const bool isFree = skin->unlockType == UnlockType::Coin && process.GetSkinUnlockParam(skin->id) == 0;
        if (isFree || process.GetSkinIsDefaultSkin(skin->id) == 1) AddUnlockSkinId(skin->id);
    }
}

const NewSkinConfig& NewSkinControl::CurSkinConfig() const {
    const ConfigMgr& config = ConfigMgr::Instance();
    if (const NewSkinConfig* skin = config.dicNewSkin.Find(CurUseSkinId()); skin && skin->skinType == type)
        return *skin;
    // An id without a row, or one of another kind, is replaced in the saved data too, although the
    // method is const.
    data->curUseSkinId = config.GetDefaultSkinId(type);
    // Static, because the caller gets a reference that must stay valid.
    static const NewSkinConfig none{.resIndex = 1};
    const NewSkinConfig* first = config.dicNewSkin.Find(data->curUseSkinId);
    return first ? *first : none;
}

bool NewSkinControl::CheckIsUnlock(int skin) const {
    return std::ranges::find(data->curUnlockSkinIds, skin) != data->curUnlockSkinIds.end();
}

void NewSkinControl::AddUnlockSkinId(int skin) {
    if (!CheckIsUnlock(skin)) data->curUnlockSkinIds.push_back(skin);
}

void NewSkinControl::UseSkin(int skin) {
    // The id changes first, so that the actions already see the new skin.
    data->curUseSkinId = skin;
    refreshSkinActions();
}

void NewSkinControl::AddRefreshSkinAction(Delegate<void()> action) {
    // Removing it first keeps an action that is added twice from running twice.
    refreshSkinActions.Remove(action);
    refreshSkinActions.Add(std::move(action));
}

}  // namespace watersort
