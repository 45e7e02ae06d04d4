/*
 * Decides which pages and kinds of skins exist, what is sold next on a page, whether the player
 * can pay for it, and when a video brings coins again. Questions about a page go through KindsOn
 * and KindOf to the controls of the kinds, so a page left out by KindsOn also vanishes from
 * offers, counts and red points. nextKindIndex is drawn at the start and after each win, which
 * keeps an offer stable between showing its price and buying it.
 */
#include "watersort/player/skins/new_skin_ui_control.h"

#include "common/base/utility_ways.h"
#include "framework/data/data_manager_pool.h"
#include "framework/language/lang_module.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/countdown.h"
#include "watersort/global_event_type.h"
#include "watersort/player/items/item_changes.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/skins/bg_skin_control.h"
#include "watersort/player/skins/com_effect_skin_control.h"
#include "watersort/player/skins/cup_skin_control.h"
#include "watersort/player/skins/head_skin_control.h"
#include "watersort/player/skins/skin_table.h"

#include <algorithm>

namespace watersort {

namespace {
// PageWithOffers takes the first match, so this order is a preference. It differs from the order
// of the tabs, where the effects come second.
constexpr SkinUIPageType allPages[] = {SkinUIPageType::CupSkinPage, SkinUIPageType::BgSkinPage,
                                       SkinUIPageType::HeadSkinPage, SkinUIPageType::ComEffSkinPage};

bool HasOffers(SkinUIPageType page) { return NewSkinUIControl::NextKindToBuy(page); }

NewSkinUIData& Pause() { return DataManagerPool::Of<NewSkinUIManager>().data; }
}  // namespace

NewSkinUIControl::NewSkinUIControl() {
    DrawNextKind();
    SkinChanges::Instance().onWon.Add({this, [this](const NewSkinConfig&) { DrawNextKind(); }});
    ItemChanges::Instance().onChange.Add({this, [this](const ItemChange& change) {
                                              // Coins can change outside the skin screen as well,
                                              // and each change may make a skin affordable or too
                                              // expensive.
                                              if (change.type == ItemType::Coin) CheckSkinUnlockRedPoint();
                                          }});
}

// NextKindToBuy reduces this number to the kinds on offer, of which a page has two at most.
void NewSkinUIControl::DrawNextKind() { nextKindIndex = RandomHelper::Random(0, 1); }

std::vector<SkinType> NewSkinUIControl::KindsOn(SkinUIPageType page) {
    const bool hasEffects = ProcessControl::Instance().curDyProcessConfig.comEffSetRule == ComEffSetRule::SkinPageSet;
    switch (page) {
        case SkinUIPageType::CupSkinPage: return {SkinType::cupSkin};
        case SkinUIPageType::BgSkinPage: return {SkinType::bgSkin};
        case SkinUIPageType::HeadSkinPage:
            // Heads and frames disappear together when country flags are in use, and with them the
            // whole page.
            if (CountryFlags::Instance().isUseCountryFlg) return {};
            return {SkinType::headSkin, SkinType::headFramSkin};
        case SkinUIPageType::ComEffSkinPage: break;
    }
    return hasEffects ? std::vector{SkinType::comEffectSkin} : std::vector<SkinType>();
}

NewSkinControl* NewSkinUIControl::KindOf(SkinType type) {
    switch (type) {
        case SkinType::cupSkin: return &CupSkinControl::Instance();
        case SkinType::bgSkin: return &BgSkinControl::Instance();
        case SkinType::headSkin: return &HeadSkinControl::Instance();
        case SkinType::headFramSkin: return &HeadFrameSkinControl::Instance();
        case SkinType::comEffectSkin: return &ComEffectSkinControl::Instance();
    }
    // Reached only with a number outside SkinType. The callers in this file use the result without
    // a test, so a new kind needs its own case above.
    return nullptr;
}

NewSkinControl* NewSkinUIControl::NextKindToBuy(SkinUIPageType page) {
    std::vector<NewSkinControl*> offers;
    for (const SkinType type : KindsOn(page))
        if (!KindOf(type)->CoinSkins().empty()) offers.push_back(KindOf(type));
    // With index 1 and both heads and frames on offer, 1 % 2 chooses the frames. Once all frames
    // for coins are won, 1 % 1 gives 0 and thus the heads.
    return offers.empty() ? nullptr : offers[size_t(Instance().nextKindIndex) % offers.size()];
}

bool NewSkinUIControl::IsUnlockAllCoinSkin() const { return std::ranges::none_of(allPages, HasOffers); }

SkinUIPageType NewSkinUIControl::PageWithOffers() const {
    const auto page = std::ranges::find_if(allPages, HasOffers);
    // The cup page is also the answer if nothing is left to buy, so the result alone does not
    // prove an offer.
    return page == std::end(allPages) ? SkinUIPageType::CupSkinPage : *page;
}

int NewSkinUIControl::CurUnlockSkinNum() const {
    int count = 0;
    for (const SkinUIPageType page : allPages)
        for (const SkinType type : KindsOn(page)) count += KindOf(type)->UnlockSkinNums();
    return count;
}

std::string NewSkinUIControl::HowToWin(const NewSkinConfig& skin) const {
    const int param = SkinTable::GetSkinUnlockParam(skin);
    // Until describeTask is set, a skin won by a task gets the empty text, as do skins for coins
    // or special activities.
    if (skin.unlockType == UnlockType::Task && describeTask)
        return LangModule::Get("SkinUI_TaskSkinDes") + describeTask(param);
    if (skin.unlockType == UnlockType::EveryChall)
        return LangModule::GetFormat("NEveryChallSkinDescr_T", {std::to_string(param)});
    return "";
}

bool NewSkinUIControl::CanAfford(SkinUIPageType page) {
    const NewSkinControl* offer = NextKindToBuy(page);
    // Having exactly the price is enough. A page without an offer counts as not affordable.
    return offer && Purse::CurCoinNum() >= offer->UnlockCoinParam();
}

void NewSkinUIControl::CheckSkinUnlockRedPoint() const {
    MsgDispatcher::SendMessage(GlobalEventType::RrfreshSkinRedPointShow, std::ranges::any_of(allPages, CanAfford));
}

// ---- the video

int NewSkinUIControl::CurTimeCount() const { return RunDown(Pause().curTimeCount, Pause().lastExitTimeSpan); }

// Both values are written together, because the seconds only have a meaning relative to the time
// at which they were counted.
void NewSkinUIControl::AddTimeCount(int seconds) { Pause() = {std::max(seconds, 0), UtilityWays::GetCurTimeSpan()}; }

void NewSkinUIControl::OnCoinVideo(bool isWatched) {
    // A video that ends while the pause is still running pays nothing, so one pause covers one
    // payment.
    if (!isWatched || CurTimeCount() > 0) return;
    AddTimeCount(Setting().skinUIVideoBtnCD);
    Purse::AddCoin(Setting().skinUIAddCoinNumByAD);
    // Requested after both the pause and the coins are set. The handlers come last and therefore
    // find the new balance.
    DataManagerPool::Instance().SaveSoon();
    onVideoPaid();
}

}  // namespace watersort
