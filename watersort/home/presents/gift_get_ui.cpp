/*
 * Shows a present closed, opens it on a tap and spreads its reward cards, then ends with either a
 * close button or the offer of a second opening. GiftGetUICtrl draws the rewards when the screen
 * is created and pays them on the tap, so the animations only show what the player already owns. A
 * tap leads from OnOpenClick through ShowGifts to the task SpreadCards. After a watched video the
 * controller calls OnOpenedAgain, which runs ShowGifts and SpreadCards once more with the new
 * rewards.
 */
#include "watersort/home/presents/gift_get_ui.h"

#include "common/widgets/banner.h"
#include "engine/platform/input.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/seconds.h"
#include "watersort/home/presents/gift_get_ui_ctrl.h"

#include <algorithm>

namespace watersort {

namespace {
GiftGetUICtrl& Present() { return GiftGetUICtrl::Instance(); }
}  // namespace

bool GiftGetUI::IsBox() const { return GetArg<GiftGetType>(0) == GiftGetType::TreaseBoxLevel; }

void GiftGetUI::OnCreate() {
    Banner::Instance().ShowWith(sceneObject);
    // The controller outlives the screen, so this also clears the rewards and the offer left from
    // the previous present.
    Present().Prepare(GetArg<GiftGetType>(0));
    ShowClosed();
    Get("objGiftIcon")->SetActive(true);
    Get("imgKey")->SetActive(IsBox());
}

void GiftGetUI::ShowClosed() const {
    SetSprite(Get<Image>("imgGift"), IsBox() ? "mvx_ys_bx" : "mvx_lbg_lb", "", true);
    Get("objGfits")->SetActive(false);
    Get("objGfitEff")->SetActive(true);
}

void GiftGetUI::Refresh() { PlaceAboveBanner(); }

void GiftGetUI::PlaceAboveBanner() const {
    const Transform& tallest = Get("objAgine")->transform;
    // With a height of 200 and 100 of room for the banner, a y of 250 is raised to 300, while a y
    // of 350 stays. A repeated call with the same banner changes nothing, since y has already
    // reached this minimum.
    const float lowest = tallest.Height() + Banner::Instance().Room();
    const float height = std::max(tallest.AnchoredPosition().y, lowest);
    for (const std::string_view each : {"objAgine", "btnOpen", "btnGet"})
        Get(each)->transform.SetAnchoredPosition({0, height});
}

void GiftGetUI::OpenLater() {
    AddClick(Get<Button>("btnOpen"), Bind<&GiftGetUI::OnOpenClick>(this));
    for (const std::string_view button : {"btnGet", "texNoAgin"})
        AddClick(Get<Button>(button), Bind<&GiftGetUI::CloseSelf>(this));
    Get<UIVideoBtn>("btnOpenAD")->playCallbacks.Add(Bind<&GiftGetUICtrl::OnAgainVideo>(&Present()));
    Present().onOpenedAgain = Bind<&GiftGetUI::OnOpenedAgain>(this);
    if (AdjustToolMono::Instance().IsQuickPassTest()) OnOpenClick();
}

// ---- opening

void GiftGetUI::OnOpenClick() {
    // The visible button is the guard against a second tap, which would start the key and the
    // cards again.
    if (!Get("btnOpen")->IsActive()) return;
    Get("btnOpen")->SetActive(false);
    // Pays before anything moves, so closing the screen during the animation loses no reward.
    Present().Open();
    // A box waits until its key has arrived, while a gift has no key and opens at once.
    if (IsBox())
        MoveYTo(*Get("imgKey").Get(), 0, ToSeconds(Setting().KeyFlyT))
            .Eased(Ease::InCubic)
            .Then(Bind<&GiftGetUI::ShowGifts>(this));
    else
        ShowGifts();
}

void GiftGetUI::ShowGifts() {
    AudioCtrl::PlayAudio(AudioDefine::presentSound);
    for (const std::string_view closed : {"objGfitEff", "imgKey"}) Get(closed)->SetActive(false);
    SetSprite(Get<Image>("imgGift"), IsBox() ? "chest-open" : "gift-box-open", "", true);
    const Ref<Object> gifts = Get("objGfits");
    gifts->SetActive(true);
    // The tween below starts at 0 and ends at the scale it finds here.
    gifts->transform.SetScale(1);
    ScaleTo(*gifts.Get(), 0, ToSeconds(Setting().GiftScaleAniT)).From().Eased(Ease::OutBack);
    spreading.Run(&GiftGetUI::SpreadCards, this);
}

/// Moves the cards off the pile one after the other.
Task<> GiftGetUI::SpreadCards() {
    constexpr float places[] = {-300, 300, 0}, spreadScale = .9f;
    const Ref<Object> pile = Get("objGiftCards");
    // On a second opening this removes the cards of the first one.
    cards.clear();
    for (const ComRewardData& reward : Present().Rewards()) {
        Owned<GetGiftItem> card(new GetGiftItem());
        // A card that fails to load is left out. Its reward has been paid all the same.
        if (!co_await card->Spawn("ui/MainMenu/items/GetGiftItem", pile)) continue;
        card->sceneObject->transform.SetAnchoredPosition({0, 0});
        card->sceneObject->transform.SetScale(1);
        card->SetData(reward);
        cards.push_back(std::move(card));
    }
    co_await Seconds(ToSeconds(Setting().GiftScaleAniT));
    // The first card goes left, the second right, and the third stays in the middle and only
    // shrinks. The minimum covers both missing cards and more cards than places.
    for (size_t i = 0; i < std::min(cards.size(), std::size(places)); ++i) {
        Object& card = *cards[i]->sceneObject.Get();
        ScaleTo(card, spreadScale, ToSeconds(Setting().SigCardScaleT));
        MoveXTo(card, places[i], ToSeconds(Setting().SigCardMoveT)).Eased(Ease::OutCubic);
        co_await Seconds(ToSeconds(Setting().SigCardMoveT));
    }
    // After a second opening the controller no longer offers another, so this turns false and
    // btnGet appears.
    const bool isAgainOffered = Present().IsAgainOffered() && Get("btnOpenAD")->IsActive();
    if (isAgainOffered) {
        // A tap ends the wait.
        const double end = Frame::Current().time + ToSeconds(Setting().waitAutoNext);
        co_await Until([end] { return Frame::Current().time >= end || Input::Instance().WentDown(); });
        ShowClosed();  // the present can be opened again
    }
    Get(isAgainOffered ? "objAgine" : "btnGet")->SetActive(true);
}

void GiftGetUI::OnOpenedAgain() {
    Get("objAgine")->SetActive(false);
    ShowGifts();
}

// The task uses the cards and objects of this screen after each wait, so it must not outlast the
// screen.
void GiftGetUI::CloseBefore() { spreading.Close(); }

}  // namespace watersort
