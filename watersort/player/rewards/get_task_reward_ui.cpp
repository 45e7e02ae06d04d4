/*
 * Shows a single reward in a pop-up and plays its sound. Argument 0 is the item type and argument
 * 3 tells whether task points fly on closing. Argument 1 is the amount for coins and props, but
 * for a skin it is the SkinType, with the skin's number in argument 2. OnCreate switches the parts
 * for coins, props and skins on or off and leaves the rest to ShowProp or ShowSkin.
 */
#include "watersort/player/rewards/get_task_reward_ui.h"

#include "engine/motion/tween.h"
#include "engine/ui/text.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/global_event_type.h"
#include "watersort/player/items/item_look.h"
#include "watersort/player/skins/skin_names.h"

#include <fmt/format.h>

namespace watersort {

void GetTaskRewardUI::OnCreate() {
    const auto type = GetArg<ItemType>(0);
    const bool isCoin = type == ItemType::Coin, isSkin = type == ItemType::Skin;
    AudioCtrl::PlayAudio(isCoin ? AudioDefine::coinsSound : AudioDefine::unlockSound);
    Get("RewardCoinImg")->SetActive(isCoin);
    Get("RewardIconImg")->SetActive(!isCoin);
    // Only props have this background.
    Get("BGItemImg")->SetActive(!isCoin && !isSkin);
    Get<Text>("TextCoinNum")->SetWords(fmt::format("+{}", GetArg<int>(1)));
    if (isSkin)
        ShowSkin();
    else if (!isCoin)
        ShowProp();
}

void GetTaskRewardUI::ShowProp() const {
    constexpr float size = 180;
    ShowItem(Get<Image>("RewardIconImg"), GetArg<ItemType>(0));
    Get("RewardIconImg")->transform.SetSize(Vec2(size));
    Get<Text>("TextItemNum")->SetWords(fmt::format("X{}", GetArg<int>(1)));
}

void GetTaskRewardUI::ShowSkin() const {
    const Ref<Image> picture = Get<Image>("RewardIconImg");
    const auto kind = SkinType(GetArg<int>(1));
    const int number = GetArg<int>(2);
    picture->transform.SetAnchoredPosition({0, 0});
    // Heads and their frames are found by name and get a fixed size; the other kinds of skin are
    // loaded by path.
    if (kind == SkinType::headSkin || kind == SkinType::headFramSkin) {
        constexpr float size = 313;
        SetSprite(picture, kind == SkinType::headSkin ? HeadName(number) : HeadFrameName(number), "CountryFlag");
        picture->transform.SetSize(Vec2(size));
    } else {
        SetTexturesSprite(picture, IconPath(kind, number), true);
    }
}

void GetTaskRewardUI::OpenLater() {
    constexpr float growing = .25f;
    // From() makes 0 the starting scale, so the icon grows from nothing, and OutBack lets it
    // overshoot a little before it settles.
    ScaleTo(*Get("BGIconImg").Get(), 0, growing).From().Eased(Ease::OutBack);
    AddClick(Get<Button>("GetButton"), Bind<&GetTaskRewardUI::CloseSelf>(this));
}

/// After the reward of a task, the task's points fly to their counter.
void GetTaskRewardUI::CloseBefore() {
    // Rewards that don't come from a task close without this message.
    if (GetArg<bool>(3)) MsgDispatcher::SendMessage(GlobalEventType::RefreshAchiPointShow, true);
}

}  // namespace watersort
