/*
 * Manages one kind of skin on top of saved data that it only points to. The lists begin with
 * DrawnSkins(), which drops skins without an icon, and are then narrowed by the way of unlocking
 * and by ownership. A purchase runs through UnlockByCoin(), UnlockSkin() and UseSkin(), and the
 * last of these saves the data and notifies the listeners.
 */
#include "watersort/player/skins/new_skin_control.h"

#include "common/tables/table.h"
#include "engine/content/content.h"
#include "framework/data/data_manager_pool.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tools/lists.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/skins/skin_names.h"
#include "watersort/player/skins/skin_table.h"

#include <algorithm>

namespace watersort {

NewSkinControl::NewSkinControl(SkinType type, NewSkinData& data) : type(type), data(&data) {
    const SkinTable& table = SkinTable::Instance();
    const int first = table.GetDefaultSkinId(type);
    // This has to be settled before the next line, or 0 would be added as an owned skin.
    if (data.curUseSkinId == 0) data.curUseSkinId = first;
    AddUnlockSkinId(data.curUseSkinId);
    AddUnlockSkinId(first);
    for (const NewSkinConfig* skin : table.SkinsOf(type)) {
        const bool isFree = skin->unlockType == UnlockType::Coin && SkinTable::GetSkinUnlockParam(*skin) == 0;
        if (isFree || SkinTable::IsDefaultSkin(*skin)) AddUnlockSkinId(skin->id);
    }
}

const NewSkinConfig& NewSkinControl::CurSkinConfig() const {
    const ConfigTable<NewSkinConfig>& table = TableOf<NewSkinConfig>();
    // Tries the skin in use, which a mode may replace, then the saved one. A row of another kind
    // is rejected like a missing one.
    for (const int id : {CurUseSkinId(), data->curUseSkinId})
        if (const NewSkinConfig* skin = table.Find(id); skin && skin->skinType == type) return *skin;
    // Neither id is usable, so the saved choice itself is replaced. A const method can do this
    // because data is a pointer.
    data->curUseSkinId = SkinTable::Instance().GetDefaultSkinId(type);
    static const NewSkinConfig none{.resIndex = 1};
    const NewSkinConfig* first = table.Find(data->curUseSkinId);
    return first ? *first : none;
}

bool NewSkinControl::CheckIsUnlock(int skin) const { return Has(data->curUnlockSkinIds, skin); }
void NewSkinControl::AddUnlockSkinId(int skin) { AddOnce(data->curUnlockSkinIds, skin); }

// ---- available skins and their price

std::vector<const NewSkinConfig*> NewSkinControl::DrawnSkins() const {
    std::vector<const NewSkinConfig*> skins = SkinTable::Instance().SkinsOf(type);
    std::erase_if(skins, [](const NewSkinConfig* skin) {
        return !Content::Instance().Has(IconPath(skin->skinType, skin->resIndex));
    });
    return skins;
}

std::vector<const NewSkinConfig*> NewSkinControl::ShownSkins() const {
    const CurProcessData& features = Features();
    std::vector<const NewSkinConfig*> shown;
    for (const NewSkinConfig* skin : DrawnSkins()) {
        const bool isOpen = skin->unlockType == UnlockType::Coin ||
                            (skin->unlockType == UnlockType::Task && features.isOpenArchieve) ||
                            (skin->unlockType == UnlockType::EveryChall && features.isOpenNEveryChall);
        if (isOpen || CheckIsUnlock(skin->id)) shown.push_back(skin);
    }
    // Stable, so that skins with the same index keep the order in which DrawnSkins() returns them.
    std::ranges::stable_sort(shown, {}, [](const NewSkinConfig* skin) { return SkinTable::GetSkinRawIndex(*skin); });
    return shown;
}

std::vector<const NewSkinConfig*> NewSkinControl::CoinSkins() const {
    std::vector<const NewSkinConfig*> skins = DrawnSkins();
    std::erase_if(skins, [&](const NewSkinConfig* skin) {
        return skin->unlockType != UnlockType::Coin || CheckIsUnlock(skin->id);
    });
    return skins;
}

/// All skins of a kind have the same price: that of the last row with a price.
int NewSkinControl::UnlockCoinParam() const {
    int price = 0;
    // Skins that the player already has count too, and a price of 0 is skipped: 100, 0, 200, 0
    // gives 200.
    for (const NewSkinConfig* skin : DrawnSkins())
        if (const int own = SkinTable::GetSkinUnlockParam(*skin); own != 0 && skin->unlockType == UnlockType::Coin)
            price = own;
    return price;
}

const NewSkinConfig* NewSkinControl::UnlockByCoin() {
    const std::vector<const NewSkinConfig*> skins = CoinSkins();
    // The order matters: coins are taken only once it is clear that a skin is left.
    if (skins.empty() || !Purse::UseCoin(UnlockCoinParam())) return nullptr;
    const NewSkinConfig* skin = skins[size_t(RandomHelper::Random(0, int(skins.size()) - 1))];
    UnlockSkin(*skin);
    return skin;
}

// The skin is owned before the listeners of onWon run, and the save in UseSkin() covers the new id
// too.
void NewSkinControl::UnlockSkin(const NewSkinConfig& skin) {
    AddUnlockSkinId(skin.id);
    SkinChanges::Instance().onWon(skin);
    UseSkin(skin.id);
}

void NewSkinControl::UseSkin(int skin) {
    data->curUseSkinId = skin;
    DataManagerPool::Instance().SaveSoon();
    // Runs after the new id is stored, so that the callbacks already find it. onUsed follows, and
    // only for an id that has a row.
    refreshSkinActions();
    if (const NewSkinConfig* row = TableOf<NewSkinConfig>().Find(skin)) SkinChanges::Instance().onUsed(*row);
}

void NewSkinControl::AddRefreshSkinAction(Delegate<void()> action) {
    // Removes an equal action first, so that it isn't called twice for one change.
    refreshSkinActions.Remove(action);
    refreshSkinActions.Add(std::move(action));
}

}  // namespace watersort
