/*
 * Pays out a reward and, on request, queues a pop-up for it. Coins go to the purse, skins are
 * unlocked through the control of their kind, and other types are added as props. ChooseSkin
 * decides which skin is meant, and Payable replaces a skin that can't be chosen with coins.
 */
#include "watersort/player/rewards/com_reward_data.h"

#include "common/tables/table.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/global_event_type.h"
#include "watersort/player/items/prop_data.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/rewards/reward_pops.h"
#include "watersort/player/skins/new_skin_ui_control.h"

namespace watersort {

namespace {
/// Returns the skin with this id. If the id is a SkinType, returns a random skin of that kind that coins can buy, or
/// nullptr if the player has all of them.
const NewSkinConfig* ChooseSkin(int id) {
    // An exact id comes first; only an id without a row is read as a SkinType. In that case each
    // call draws anew, so two calls can return different skins.
    if (const NewSkinConfig* skin = TableOf<NewSkinConfig>().Find(id)) return skin;
    const NewSkinControl* kind = NewSkinUIControl::KindOf(SkinType(id));
    const std::vector<const NewSkinConfig*> skins = kind ? kind->CoinSkins() : std::vector<const NewSkinConfig*>();
    return skins.empty() ? nullptr : RandomHelper::Pick(skins);
}
}  // namespace

ComRewardData ComRewardData::Payable() const {
    // The skin drawn here only shows that one is available and isn't kept; GetReward draws its
    // own.
    if (RewardType != ItemType::Skin || ChooseSkin(RewardId)) return *this;
    ComRewardData coins = *this;
    coins.RewardType = ItemType::Coin;
    coins.RewardNum = Setting().taskSkinUnlockCoin;
    return coins;
}

void ComRewardData::GetReward(bool refreshesCoins, bool showsPopUp) const {
    if (RewardNum < 1) return;
    RewardGetPop pop{RewardType, RewardNum, 0, isTaskFly};
    switch (RewardType) {
        case ItemType::Coin:
            Purse::AddCoin(RewardNum);
            if (refreshesCoins) MsgDispatcher::SendMessage(GlobalEventType::RefreshCoinShow);
            break;
        case ItemType::Skin: {
            const NewSkinConfig* skin = ChooseSkin(RewardId);
            // Pays coins instead, with the same flags. Payable returns a coin reward here, so the
            // call goes only one level deep, and returning at once avoids a second pop-up.
            if (!skin) return Payable().GetReward(refreshesCoins, showsPopUp);
            if (NewSkinControl* kind = NewSkinUIControl::KindOf(skin->skinType)) kind->UnlockSkin(*skin);
            // For a skin, the pop-up needs its kind and number in place of the amount.
            pop.param01 = int(skin->skinType);
            pop.param02 = skin->resIndex;
            break;
        }
        default: AddProp(RewardType, RewardNum);
    }
    if (showsPopUp) RewardPops::Instance().Add(pop);
}

}  // namespace watersort
