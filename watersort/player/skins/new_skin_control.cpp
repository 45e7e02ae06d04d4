#include "watersort/player/skins/new_skin_control.h"

#include "engine/content/content.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/config_mgr.h"
#include "watersort/base/tools/lists.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/skins/skin_names.h"

#include <algorithm>

namespace watersort {

NewSkinControl::NewSkinControl(SkinType type, NewSkinData& data) : type(type), data(&data) {
    const ConfigMgr& config = ConfigMgr::Instance();
    const int first = config.GetDefaultSkinId(type);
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
    data->curUseSkinId = config.GetDefaultSkinId(type);
    static const NewSkinConfig none{.resIndex = 1};
    const NewSkinConfig* first = config.dicNewSkin.Find(data->curUseSkinId);
    return first ? *first : none;
}

bool NewSkinControl::CheckIsUnlock(int skin) const { return Has(data->curUnlockSkinIds, skin); }
void NewSkinControl::AddUnlockSkinId(int skin) { AddOnce(data->curUnlockSkinIds, skin); }

// ---- what there is, and what it costs

std::vector<const NewSkinConfig*> NewSkinControl::DrawnSkins() const {
    std::vector<const NewSkinConfig*> skins = ConfigMgr::Instance().SkinsOf(type);
    std::erase_if(skins, [](const NewSkinConfig* skin) {
        return !Content::Instance().Has(IconPath(skin->skinType, skin->resIndex));
    });
    return skins;
}

std::vector<const NewSkinConfig*> NewSkinControl::ShownSkins() const {
    const ProcessControl& process = ProcessControl::Instance();
    const CurProcessData& features = process.curProcessData;
    std::vector<const NewSkinConfig*> shown;
    for (const NewSkinConfig* skin : DrawnSkins()) {
        const bool isOpen = skin->unlockType == UnlockType::Coin ||
                            (skin->unlockType == UnlockType::Task && features.isOpenArchieve) ||
                            (skin->unlockType == UnlockType::EveryChall && features.isOpenNEveryChall);
        if (isOpen || CheckIsUnlock(skin->id)) shown.push_back(skin);
    }
    std::ranges::stable_sort(shown, {}, [&](const NewSkinConfig* skin) { return process.GetSkinRawIndex(skin->id); });
    return shown;
}

std::vector<const NewSkinConfig*> NewSkinControl::CoinSkins() const {
    std::vector<const NewSkinConfig*> skins = DrawnSkins();
    std::erase_if(skins, [&](const NewSkinConfig* skin) {
        return skin->unlockType != UnlockType::Coin || CheckIsUnlock(skin->id);
    });
    return skins;
}

int NewSkinControl::UnlockCoinParam() const {
    const std::vector<const NewSkinConfig*> skins = CoinSkins();
    return skins.empty() ? 0 : ProcessControl::Instance().GetSkinUnlockParam(skins.back()->id);
}

const NewSkinConfig* NewSkinControl::UnlockByCoin() {
    const std::vector<const NewSkinConfig*> skins = CoinSkins();
    if (skins.empty() || !Purse::UseCoin(UnlockCoinParam())) return nullptr;
    const NewSkinConfig* skin = skins[size_t(RandomHelper::Random(0, int(skins.size()) - 1))];
    AddUnlockSkinId(skin->id);
    UseSkin(skin->id);
    return skin;
}

void NewSkinControl::UseSkin(int skin) {
    data->curUseSkinId = skin;
    refreshSkinActions();
}

void NewSkinControl::AddRefreshSkinAction(Delegate<void()> action) {
    refreshSkinActions.Remove(action);
    refreshSkinActions.Add(std::move(action));
}

}  // namespace watersort
