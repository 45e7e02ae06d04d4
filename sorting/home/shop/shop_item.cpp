/*
 * Fills a row of the shop from a ShopOffer and carries out the sale. InitItem() paints the row and
 * decides between the coin button and the video button. Payment in coins goes through OnBuy(), a
 * watched video through the callback, and both end in Give(), which hands over the skin and sets
 * isSold so that the row sells once.
 */
#include "sorting/home/shop/shop_item.h"

#include "common/tables/table.h"
#include "common/widgets/watched_videos.h"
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

namespace sorting {

namespace {

// The first two are sprite names. The others are colour strings, which Color::Parse() must be able
// to read because Paint() uses its result directly.
struct Colours {
    const char *frame, *button, *unlock, *price, *plainInset, *lookInset;
};
constexpr Colours teal{"offer-teal", "btn-offer-teal", "#AAFFFF", "#23C6B4", "#7AD3DC", "#7AD3DC"};
constexpr Colours gold{"offer-gold", "btn-offer-gold", "#F7FDCA", "#ED7E38", "#E4A43F", "#FFA71E"};

void Paint(const Ref<Graphic>& widget, const char* colour) { widget->SetColor(*Color::Parse(colour)); }

}  // namespace

void ShopItem::InitItem(const ShopOffer& newOffer) {
    offer = newOffer;
    ShowLook();
    using enum ShopOffer::Kind;
    const bool isPlain = offer.kind == Plain;
    // A plain offer keeps its coin button even if the player is too poor. With 300 coins and a
    // price of 500, another kind of offer turns to the video.
    const bool isForCoins = isPlain || (!offer.isVideoOnly && ItemManager::Instance().GetGoldCount() >= offer.price);
    txtUnlock->object.SetActive(false);
    btnBuy->object.SetActive(isForCoins);
    btnBuyAD->object.SetActive(!isForCoins && btnBuyAD->CheckCanShowVideo());
    txtTip->object.Parent()->SetActive(!isPlain);
    txtTip->SetWords(LangModule::Get(offer.kind == Surprise ? "Lottery" : isForCoins ? "PriceOff" : "MVK_ShopUI_Free"));
    txtPrice->SetWords(std::to_string(offer.price));
    txtPriceO->SetWords(std::to_string(Setting().OriginalPrice));
    txtPriceO->object.Parent()->SetActive(offer.kind == Bargain);
    AddClick(btnBuy, Bind<&ShopItem::OnBuy>(this));
    // The skin is copied into the callback because the row may be gone when the video ends. The
    // player then still gets the skin, just without the display.
    AddWatched(btnBuyAD, *this, [skin = offer.skin](const Ref<ShopItem>& self) {
        if (!self) return SkinControl::Instance().Grant(skin);
        if (!self->isSold) self->Give();
    });
}

void ShopItem::ShowLook() {
    const Colours& colours = offer.kind == ShopOffer::Kind::Bargain ? gold : teal;
    SetSprite(blockBG, colours.frame);
    SetSprite(btnBuy->object.Get<Image>(), colours.button);
    SetSprite(btnBuyAD->object.Get<Image>(), colours.button);
    Paint(txtUnlock, colours.unlock);
    for (const Ref<Text>& text : {txtPrice, txtPriceO, txtUnlockAD}) Paint(text, colours.price);
    Paint(imgItemBgO, colours.plainInset);
    Paint(imgItemBgS, colours.lookInset);
    if (offer.kind != ShopOffer::Kind::Surprise) {
        SetSprite(ImgItemO, PlainPicture(), "ItemIcon");
        SetSprite(ImgItem, Picture(), "ItemIcon");
    } else if (ProcessControl::Instance().IsDrawDirectly()) {
        ItemScroll1->Spin();
        ItemScroll2->Spin();
    }
}

std::string ShopItem::Picture() const {
    // Rooms are searched first; any other skin must be in the table of things.
    if (const SceneSkinConfig* room = TableOf<SceneSkinConfig>().Find(offer.skin)) return room->ImgPath;
    return TableOf<ShopItemConfig>().Find(offer.skin)->ImgPath;
}

/// Returns the image of what the offer replaces: the current room, or the default look of a thing.
std::string ShopItem::PlainPicture() const {
    if (TableOf<SceneSkinConfig>().Find(offer.skin)) {
        const SceneSkinConfig* now = TableOf<SceneSkinConfig>().Find(Progress().sceneSkin);
        return now ? now->ImgPath : "";
    }
    const auto& looks = TableOf<ShopItemConfig>();
    // Goes from the look to its kind of thing, whose first item number stands for the default
    // look.
    return looks.Find(TableOf<ItemSkinConfig>().Find(looks.Find(offer.skin)->skinNumber)->itemNumber[0])->ImgPath;
}

void ShopItem::OnBuy() {
    if (isSold) return;
    // A failed withdrawal counts as too few coins, and the skin is not given.
    ItemManager::Instance().AddGoldCount(-offer.price) ? Give() : SayTooPoor();
}

void ShopItem::SayTooPoor() {
    constexpr double seconds = 2;  // how long the message is visible
    const double now = Frame::Current().time;
    // After a message at second 10, further clicks are ignored until second 12.
    if (now < saidUntil) return;
    saidUntil = now + seconds;
    SDKToolManager::ShowToast(LangModule::Get("ORVO_GoldToast"));
}

void ShopItem::Give() {
    isSold = true;
    // Read before Grant(), because PlainPicture() depends on the current room and would show the
    // new one if the grant changed it.
    const std::string plain = PlainPicture(), look = Picture();
    SkinControl::Instance().Grant(offer.skin);
    AudioHelp::Play(Sound::Coins);
    btnBuy->object.SetActive(false);
    btnBuyAD->object.SetActive(false);
    txtUnlock->object.SetActive(true);
    if (offer.kind == ShopOffer::Kind::Surprise) {
        ItemScroll1->Stop(plain, look);
        ItemScroll2->Stop(plain, look);
    }
}

}  // namespace sorting
