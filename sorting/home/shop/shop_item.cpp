#include "sorting/home/shop/shop_item.h"

#include "common/tables/table.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "sdk/tools/sdk_tool_manager.h"
#include "sorting/base/sound/audio_help.h"
#include "sorting/base/switches/process_control.h"
#include "sorting/base/tables/scene_skin_config.h"
#include "sorting/base/tables/setting_config.h"
#include "sorting/base/tables/thing_config.h"
#include "sorting/player/coins/item_manager.h"
#include "sorting/player/skins/skin_config.h"
#include "sorting/player/skins/skin_control.h"

namespace sorting {

namespace {

struct Colours {
    const char *frame, *button, *unlock, *price;
};
constexpr Colours surprise{"offer-teal", "btn-offer-teal", "#AAFFFF", "#23C6B4"};
constexpr Colours bargain{"offer-gold", "btn-offer-gold", "#F7FDCA", "#ED7E38"};

void Paint(const Ref<Text>& text, const char* colour) { text->SetColor(*Color::Parse(colour)); }

}  // namespace

void ShopItem::InitItem(int newSkin, bool isRandom, bool isVideoOnly) {
    skin = newSkin;
    isSurprise = isRandom;
    price = isSurprise ? Setting().OriginalPrice : Setting().DiscountPrice;

    const Colours& colours = isSurprise ? surprise : bargain;
    SetSprite(blockBG, colours.frame);
    SetSprite(btnBuy->object.Get<Image>(), colours.button);
    SetSprite(btnBuyAD->object.Get<Image>(), colours.button);
    Paint(txtUnlock, colours.unlock);
    for (const Ref<Text>& text : {txtPrice, txtPriceO, txtUnlockAD}) Paint(text, colours.price);
    if (!isSurprise) {
        imgItemBgO->SetColor(*Color::Parse("#E4A43F"));
        imgItemBgS->SetColor(*Color::Parse("#FFA71E"));
        SetSprite(ImgItemO, PlainPicture(), "ItemIcon");
        SetSprite(ImgItem, Picture(), "ItemIcon");
    } else if (ProcessControl::Instance().IsDrawDirectly()) {
        ItemScroll1->Spin();
        ItemScroll2->Spin();
    }

    const bool isForCoins = !isVideoOnly && ItemManager::Instance().GetGoldCount() >= price;
    txtUnlock->object.SetActive(false);
    btnBuy->object.SetActive(isForCoins);
    const bool hasVideo = btnBuyAD->CheckCanShowVideo();
    btnBuyAD->object.SetActive(!isForCoins && hasVideo);
    txtTip->SetWords(LangModule::Get(isSurprise ? "Lottery" : isForCoins ? "PriceOff" : "MVK_ShopUI_Free"));
    txtPrice->SetWords(std::to_string(price));
    txtPriceO->SetWords(std::to_string(Setting().OriginalPrice));
    txtPriceO->object.Parent()->SetActive(!isSurprise);
    AddClick(btnBuy, Bind<&ShopItem::OnBuy>(this));
    btnBuyAD->playCallbacks.Add(Bind<&ShopItem::OnVideo>(this));
}

std::string ShopItem::Picture() const {
    if (const SceneSkinConfig* room = TableOf<SceneSkinConfig>().Find(skin)) return room->ImgPath;
    return TableOf<ShopItemConfig>().Find(skin)->ImgPath;
}

/// What the player has now in its place.
std::string ShopItem::PlainPicture() const {
    if (TableOf<SceneSkinConfig>().Find(skin)) {
        const SceneSkinConfig* now = TableOf<SceneSkinConfig>().Find(Progress().sceneSkin);
        return now ? now->ImgPath : "";
    }
    const auto& looks = TableOf<ShopItemConfig>();
    return looks.Find(TableOf<ItemSkinConfig>().Find(looks.Find(skin)->skinNumber)->itemNumber[0])->ImgPath;
}

void ShopItem::OnBuy() {
    AudioHelp::PlayClickAudio();
    if (isSold) return;
    if (!ItemManager::Instance().AddGoldCount(-price))
        return SDKToolManager::ShowToast(LangModule::Get("ORVO_GoldToast"));
    Give();
}

void ShopItem::OnVideo(bool isWatched) {
    if (isWatched && !isSold) Give();
}

void ShopItem::Give() {
    isSold = true;
    const std::string plain = PlainPicture(), look = Picture();
    SkinControl::Instance().Grant(skin);
    AudioHelp::Play(Sound::Coins);
    btnBuy->object.SetActive(false);
    btnBuyAD->object.SetActive(false);
    txtUnlock->object.SetActive(true);
    if (isSurprise) {
        ItemScroll1->Stop(plain, look);
        ItemScroll2->Stop(plain, look);
    }
}

}  // namespace sorting
