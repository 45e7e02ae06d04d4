/*
 * Chooses the picture of a reward and lays out its row. ShowReward() gets name, atlas and size
 * from PictureOf(), which looks up skins in the skin table and other rewards with LookOf(). The
 * size then fixes where the amount begins and how wide the row is.
 */
#include "watersort/player/rewards/reward_shower.h"

#include "common/tables/table.h"
#include "framework/screens/pictures.h"
#include "watersort/player/items/item_look.h"
#include "watersort/player/skins/skin_config.h"
#include "watersort/player/skins/skin_names.h"

#include <fmt/format.h>

namespace watersort {

namespace {
RewardPicture PictureOfSkin(int id) {
    const NewSkinConfig* skin = TableOf<NewSkinConfig>().Find(id);
    // A skin id that has no row gets a gift icon.
    if (!skin) return {"icon-gift", "", 78};
    switch (skin->skinType) {
        case SkinType::headSkin: return {HeadName(skin->resIndex), "CountryFlag", 78};
        case SkinType::headFramSkin: return {HeadFrameName(skin->resIndex), "CountryFlag", 78};
        case SkinType::cupSkin: return {IconPath(skin->skinType, skin->resIndex), "", 88};
        default: return {IconPath(skin->skinType, skin->resIndex), "", 78};
    }
}
}  // namespace

RewardPicture PictureOf(const ComRewardData& reward) {
    constexpr float coin = 76, prop = 64;
    if (reward.RewardType == ItemType::Skin) return PictureOfSkin(reward.RewardId);
    const ItemLook look = LookOf(reward.RewardType);
    return {look.picture, look.atlas, reward.RewardType == ItemType::Coin ? coin : prop};
}

float RewardShower::ShowReward(const ComRewardData& reward) {
    const bool isCoin = reward.RewardType == ItemType::Coin, isSkin = reward.RewardType == ItemType::Skin;
    const RewardPicture picture = PictureOf(reward);
    // A skin shows no amount, so it reserves no width for one. A coin needs 76 + 90 = 166 units, a
    // prop 64 + 46 = 110, a tube skin 88.
    const float gap = isCoin || isSkin ? 0 : 10, words = isSkin ? 0 : isCoin ? 90 : 46;
    SetSpriteNow(imgIcon, picture.name, picture.atlas);
    imgIcon->transform.SetSize(Vec2(picture.size));
    // This image may be unset. It is shown only for rewards other than coins and skins.
    if (imgItemBg) imgItemBg->object.SetActive(!isCoin && !isSkin);
    texNum->object.SetActive(!isSkin);
    texNum->SetWords(fmt::format("X{}", reward.RewardNum));
    texNum->transform.SetWidth(words);
    texNum->transform.SetAnchoredPosition({gap + picture.size, texNum->transform.AnchoredPosition().y});
    const float width = picture.size + words;
    transform.SetWidth(width);
    object.SetActive(true);
    return width;
}

}  // namespace watersort
