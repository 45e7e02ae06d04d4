/*
 * Sells decorations for one place, for gold or for a video, while the camera looks at that place.
 * ShowOffers is the centre: it runs at the start, when the offers change and when the player's
 * gold changes, and brings the rows up to date. It keeps existing rows as long as they cover all
 * offers, which lets a bought piece stay visible as a tick. A purchase goes from the row to the
 * village and may come back through these events, so a row must not rely on surviving it. A
 * separate task updates the countdown and the layout.
 */
#include "parking/home/village/decorate_ui.h"

#include "engine/ui/alpha_group.h"
#include "framework/language/lang_module.h"
#include "framework/time/time_helper.h"
#include "parking/base/reports/game_reports.h"
#include "parking/base/screens/overlays.h"
#include "parking/base/sound/sounds.h"
#include "parking/base/tips/tip_text_ui.h"
#include "parking/home/guide/guide_targets.h"
#include "parking/home/village/main_ui.h"
#include "parking/home/village/model_icon.h"
#include "parking/home/village/places.h"
#include "parking/player/record/user_data.h"
#include "parking/player/village/build_areas.h"
#include "sdk/ads/ads_manager.h"
#include "sdk/services/sdk_extension.h"

#include <algorithm>

namespace parking {

// ---- a piece

void DecorateItem::InitializeComponent() {
    icon = Get("icon");
    btnAdParent = Get("btnAdParent");
    Free = Get("Free");
    btnGoldBuy = Get<Button>("btnGoldBuy");
    btnAdBuy = Get<Button>("btnAdBuy");
    name = Get<Text>("name");
    output = Get<Text>("output");
    cost = Get<Text>("cost");
}

void DecorateItem::OnCreate() {
    piece = TableOf<DecorateConfig>().Find(offer.decorateId);
    // Without a table entry the buttons get no handlers and Show does nothing, so Buy and Watch
    // can use `piece` without a test.
    if (!piece) return;
    name->SetWords(LangModule::Get(piece->name));
    output->SetWords("+" + std::to_string(piece->output));
    ShowModel(icon, *piece);
    AddClick(btnGoldBuy, Bind<&DecorateItem::Buy>(this));
    AddClick(btnAdBuy, Bind<&DecorateItem::Watch>(this));
    SDKExtension::BindFunctionBtn(SDKOpenFunction::AdsVideo, *btnAdBuy.Get());
    SDKExtension::CheckVideoIsReady();
}

void DecorateItem::Show() {
    // The piece's `type` serves as the number of the place to which it belongs.
    if (piece) Village().Area(piece->type).Has(piece->id) ? ShowBought() : ShowPrice();
}

/// Keeps the space of the row, so that the others don't move under the finger.
void DecorateItem::ShowBought() {
    for (Object* part : sceneObject->Children()) part->SetActive(false);
    // Comes after the loop, which switches off all children of the row.
    Get("bought")->SetActive(true);
    sceneObject->GetOrAdd<AlphaGroup>().alpha = .5f;
}

void DecorateItem::ShowPrice() {
    btnGoldBuy->object.SetActive(!offer.IsForVideo());
    btnAdParent->SetActive(offer.IsForVideo());
    cost->SetWords(std::to_string(piece->price));
    cost->object.SetActive(piece->price > 0);
    Free->SetActive(piece->price == 0);
    SetGrayByUIMark(btnGoldBuy->object, Player().GetGold() < piece->price);
    if (offer.IsForVideo()) GameReports::Event("Day0_Gear_Show_", piece->id);
}

void DecorateItem::Buy() {
    // The gray colour alone doesn't decide, so the price is compared again here. Gold equal to the
    // price is enough.
    if (Player().GetGold() < piece->price) return TipTextUI::Say(LangModule::Get("KELPS_GoldNorEnough"));
    Sounds::Play(Sound::Bought);
    // Needs the row's object, so it has to come before Add(), after which the row may be gone.
    GuideTargets::Tapped(*sceneObject.Get());
    Village().Add(*piece);  // this may replace the rows, including this one
}

void DecorateItem::Watch() {
    if (!SDKExtension::IsOpen(SDKOpenFunction::VideoIsReady)) return;  // BindFunctionBtn tells the player
    // The village gets the piece even if this row no longer exists.
    const auto onEnd = [piece = *piece](const std::string&, bool isWatched) {
        if (!isWatched) return;
        GameReports::Event("Day0_Gear_Click_", piece.id);
        Village().Add(piece, true);
    };
    // The callback holds a copy of the piece and is tied to the village instead of this row,
    // because ShowOffers can dispose of the row while the video is playing.
    AdsManager::Instance().ShowVide(VideFlag::Flag1, AdsManager::VideoCallback(&Village(), onEnd));
}

// ---- the shop

void DecorateUI::InitializeComponent() {
    btnClose = Get<Button>("btnClose");
    RefreshTime = Get<Text>("RefreshTime");
    layout = Get("layout");
    model = Get("DecorateItem");
}

void DecorateUI::OnCreate() {
    area = GetArg<int>();
    AddClick(btnClose, Delegate<void()>(this, [this] {
                 Sounds::Play(Sound::Close);
                 CloseSelf();
             }));
    Places::Instance().LookAt(area);
    Offers().onChanged.Add(Bind<&DecorateUI::ShowOffers>(this));
    Player().onGoldAdded.Add(Delegate<void(int)>(this, [this](int) { ShowOffers(); }));
    ShowOffers();
    tasks.Run(&DecorateUI::ShowTime, this);
}

void DecorateUI::ShowOffers() {
    // Tested first, so that a complete place closes the shop before its rows are touched.
    if (Village().IsComplete(area)) {
        TipTextUI::Say(LangModule::Get("KELPS_Area_DecorateComplete"));
        return CloseSelf();
    }
    const std::vector<DecorateSingData>& offers = Offers().Of(area);
    // True if at least one offer has no row yet. With rows A, B and C, the offers B and C bring
    // nothing new, and A can remain as a tick. The offers B and D do, and then all rows are built
    // afresh.
    const bool areNew = std::ranges::any_of(offers, [&](const DecorateSingData& each) {
        return std::ranges::none_of(rows, [&](const auto& row) { return row->offer == each; });
    });
    if (areNew) {
        framework::Dispose(rows);
        for (const DecorateSingData& offer : offers) {
            rows.emplace_back(new DecorateItem(offer));
            rows.back()->Instantiate(*model.Get(), *layout.Get());
        }
    }
    // Updates old rows too, since a change of gold or a purchase affects their buttons even if the
    // offers are the same.
    for (const Owned<DecorateItem>& row : rows) row->Show();
    // Tests the rows and not the offers: while ticks from this visit are still visible, the
    // message isn't needed.
    Get("allBought")->SetActive(rows.empty());
    // One piece above the player's gold is enough: with 250 gold, prices of 100 and 300 mark the
    // place.
    const bool isAnyUnaffordable = std::ranges::any_of(offers, [](const DecorateSingData& each) {
        const DecorateConfig* piece = TableOf<DecorateConfig>().Find(each.decorateId);
        return piece && piece->price > Player().GetGold();
    });
    if (isAnyUnaffordable) Places::Instance().SetUnaffordableArea(area);
}

Task<> DecorateUI::ShowTime() {
    // The wait stands in the loop's step, so the first pass fills the texts at once and the next
    // ones follow every real second. The loop has no end of its own and runs until `tasks` stops
    // it.
    for (;; co_await RealSeconds(1)) {
        const std::string left = TimeHelper::ToHHMMSS(Offers().SecondsLeft());
        RefreshTime->SetWords(LangModule::GetFormat("KELPS_DecorateUI_RefreshTime", {left}));
        const auto* village = UIModule::GetUI<MainUI>();
        // Leaves a gap for the span that the village screen reports. With a height of 1000 and a
        // span from 300 to 500, the parts above and below get 300 and 500. Without that screen the
        // span is empty and the lower part takes the full height. Reading it at each pass picks up
        // later changes.
        const auto [begin, end] = village ? village->OffersSpan() : std::pair(0.f, 0.f);
        Get("aboveBoosts")->transform.SetHeight(begin);
        Get("belowBoosts")->transform.SetHeight(btnClose->transform.Height() - end);
    }
}

void DecorateUI::CloseBefore() {
    framework::Dispose(rows);
    Places::Instance().LookAway();
}

}  // namespace parking
