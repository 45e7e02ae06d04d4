/*
 * Runs the shop: a tab fills one of two pages with tiles, and a change of tab slides the other
 * page in. A tap on an owned tile reaches Choose, which notes the skin in picks. WearPicks applies
 * the notes on the GameFocus event or when the shop closes, so Chosen looks in picks before it
 * asks the Wardrobe. Cars for gold are drawn at random by DrawSurprise, which ends in Choose as
 * well.
 */
#include "parking/extras/mall/skin_mall_ui.h"

#include "common/widgets/ui_video_btn.h"
#include "common/widgets/watched_videos.h"
#include "engine/scene/template.h"
#include "engine/ui/input_block.h"
#include "engine/ui/looks.h"
#include "framework/language/lang_module.h"
#include "framework/tools/random_helper.h"
#include "parking/base/screens/overlays.h"
#include "parking/base/sound/sounds.h"
#include "parking/base/tables/constant_config.h"
#include "parking/global_event_type.h"
#include "parking/player/progress/challenge_data.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/record/user_data.h"
#include "parking/player/skins/skin_data.h"
#include "parking/player/skins/skin_gain.h"
#include "parking/player/skins/wardrobe.h"

#include <algorithm>

namespace parking {

namespace {

// These values index Page::shelves and Tab::headings, and BindPage lists the shelves in the same
// order, so a change here affects all three.
enum ShelfPlace : size_t { Upper, Middle, Lower };

struct Tab {
    SkinType type;
    std::string_view button, news, state, title;
    std::array<std::string_view, 3> headings;  ///< texts of the shelves; a shelf without a text is hidden
};
/// From left to right.
constexpr Tab tabs[] = {
    {SkinType::Car, "btn_cars", "newCars", "Car", "2001", {"", "2005", "2006"}},
    {SkinType::Courtyard, "btn_env", "newEnv", "Env", "2003", {"", "2005", ""}},
    {SkinType::Walker, "btn_npc", "newNpc", "Npc", "2004", {"", "2008", ""}},
    {SkinType::Trail, "btn_trail", "newTrail", "Trail", "2002", {"2005", "", ""}},
};
// The result is dereferenced unchecked, so a type without a row in tabs must not get here. It
// refers into the array itself, which lets OpenTab compare addresses.
const Tab& TabOf(SkinType type) { return *std::ranges::find(tabs, type, &Tab::type); }

// Trails share the upper shelf however they are gained. The other tabs have no heading for that
// shelf, so their skins with SkinWay::Elsewhere stay hidden. A free car stands with the cars for
// gold, but a free courtyard goes to the middle.
ShelfPlace PlaceOf(const SkinMallConfig& skin) {
    if (skin.Type() == SkinType::Trail || skin.Way() == SkinWay::Elsewhere) return Upper;
    const bool isForGold = skin.Way() == SkinWay::Gold || (skin.Type() == SkinType::Car && skin.Way() == SkinWay::Free);
    return isForGold ? Lower : Middle;
}

std::vector<int> LockedSurprises() {
    std::vector<int> locked;
    for (const SkinMallConfig& skin : TableOf<SkinMallConfig>())
        if (skin.Type() == SkinType::Car && skin.Way() == SkinWay::Gold && !Skins().IsOwned(skin.skin_id))
            locked.push_back(skin.skin_id);
    return locked;
}

}  // namespace

void SkinMallUI::InitializeComponent() { pages = {BindPage(""), BindPage("Right")}; }

// Shelf objects of the left page have the bare name, such as UpperContent, and those of the right
// page add the ending, as in UpperContentRight.
SkinMallUI::Page SkinMallUI::BindPage(std::string_view ending) const {
    const auto get = [&](std::string_view name) { return Get(fmt::format("{}{}", name, ending)); };
    const auto text = [&](std::string_view name) { return Get<Text>(fmt::format("{}{}", name, ending)); };
    const bool isLeft = ending.empty();
    return {Get<Scroll>(isLeft ? "ScrollViewLeft" : "ScrollViewRight"),
            Get(isLeft ? "LeftContent" : "RightContent"),
            {{{get("TitleBottomUp"), get("UpperContent"), text("UpperText")},
              {get("TitleBottomMiddle"), get("MiddleContent"), text("MiddleText")},
              {get("TitleBottomDown"), get("DownContent"), text("DownText")}}}};
}

void SkinMallUI::OnCreate() {
    // Also gives skins for skipped levels, and skins that were added to the game after the win.
    GrantLevelSkins(CurrentLevel() - 1);
    GrantChallengeSkins(Challenges().SuccessCount());
    for (const Tab& each : tabs) AddClick(Get<Button>(each.button), Bind<&SkinMallUI::OpenTab>(this), each.type);
    AddClick(Get<Button>("btn_cancel"), Bind<&SkinMallUI::CloseSelf>(this));
    AddClick(Get<Button>("btn_buy"), Bind<&SkinMallUI::Buy>(this));
    AddWatched(Get<UIVideoBtn>("btn_video_getGold"), *this, [](const Ref<SkinMallUI>& self) {
        // Paid before the check of self, so the player gets the gold even if the shop has closed
        // during the video.
        Player().AddGold(ValueOf(Constant::VideoGold), "VideoGetGold");
        if (self) self->ShowGain();
    });
    // Applies the choice, since the game may end here or during a video without closing the shop.
    MsgDispatcher::AddEventListener(GlobalEventType::GameFocus,
                                    Delegate<void(const Args*)>(this, [this](const Args*) { WearPicks(); }));
    Get<Text>("getGoldText")->SetWords(std::to_string(ValueOf(Constant::VideoGold)));
    gold.Show(Get<Text>("gold_Text"), Player().GetGold());
    Fill(pages[0]);
}

void SkinMallUI::WearPicks() {
    // The exchange empties picks, so closing the shop after a GameFocus event does not apply the
    // same choices twice.
    for (const auto& [type, skin] : std::exchange(picks, {})) Wardrobe::Wear(skin);
}

void SkinMallUI::CloseBefore() {
    FlyGoldUI::FinishFlights();  // the counter to which they fly disappears
    WearPicks();
    MsgDispatcher::SendMessage(GlobalEventType::UserGoldChange);  // updates the red dots outside the shop
}

void SkinMallUI::Dispose() {
    // Tiles in leaving still exist if the shop closes in the middle of a slide.
    for (auto* list : {&items, &leaving})
        for (const Owned<SkinMallItem>& item : *list) item->Dispose();
    FullScreenPopUp::Dispose();
}

// ---- the pages

void SkinMallUI::OpenTab(SkinType type) {
    if (type == tab) return;
    sliding.Complete();  // the previous page may still be sliding
    // Both references point into tabs, which runs from left to right, so the lower address is the
    // tab further left. From Trail to Car this is true: the new page starts at -1080 and the old
    // one moves to 1080.
    const bool toLeft = &TabOf(type) < &TabOf(tab);
    tab = type;
    Page &from = pages[isLeftShown ? 0 : 1], &to = pages[isLeftShown ? 1 : 0];
    isLeftShown = !isLeftShown;
    // The old tiles stay alive here while their page slides out, and the end of the slide disposes
    // them. Meanwhile items holds just the tiles of the new tab.
    leaving = std::move(items);
    items.clear();
    Fill(to);
    Slide(to, from, toLeft);
}

void SkinMallUI::Slide(Page& to, Page& from, bool toLeft) {
    constexpr float seconds = .2f, width = 1080;
    const float side = toLeft ? -width : width;
    StopTweensOf(to.scroll->object);  // may still be sliding out
    to.scroll->SetPosition({0, 1});
    to.scroll->transform.SetAnchoredPosition({side, to.scroll->transform.AnchoredPosition().y});
    MoveXTo(from.scroll->object, -side, seconds).OnRealTime();
    sliding = MoveXTo(to.scroll->object, 0, seconds).OnRealTime().Then(Delegate<void()>(this, [this] {
        for (const Owned<SkinMallItem>& item : std::exchange(leaving, {})) item->Dispose();
    }));
}

// Adds tiles without removing any, so the caller must have emptied items first, as OpenTab does.
void SkinMallUI::Fill(Page& page) {
    constexpr float headingHeight = 100, rowHeight = 210, rowGap = 10, bottom = 60;
    constexpr int inRow = 3;
    const Tab& shown = TabOf(tab);
    Get<Text>("title")->SetWords(LangModule::Get(shown.title));
    Get<StateComponent>("state_sel")->SetState(shown.state);

    float height = bottom;
    for (size_t place = 0; place < page.shelves.size(); ++place) {
        Shelf& shelf = page.shelves[place];
        const bool isOpen = !shown.headings[place].empty();
        shelf.heading->SetActive(isOpen);
        shelf.tiles->SetActive(isOpen);
        if (!isOpen) continue;
        shelf.words->SetWords(LangModule::Get(shown.headings[place]));
        int count = 0;
        for (const SkinMallConfig& skin : TableOf<SkinMallConfig>()) {
            if (skin.Type() != tab || PlaceOf(skin) != place) continue;
            SkinMallItem& item = *items.emplace_back(new SkinMallItem());
            item.BindObject(Template::Get("ui/Items/SkinMallItem").Instantiate(shelf.tiles.Get()));
            item.Show(skin);
            item.ShowChosen(skin.skin_id == Chosen(tab));
            item.onChosen.Add(Bind<&SkinMallUI::Choose>(this));
            ++count;
        }
        // Rounds up to whole rows: 7 tiles give (7 + 2) / 3 = 3 rows and a height of 3 * 210 + 2 *
        // 10 = 650. An open shelf without tiles gets 0, since max keeps the number of gaps from
        // becoming negative.
        const int rows = (count + inRow - 1) / inRow;
        const float tilesHeight = rowHeight * float(rows) + rowGap * float(std::max(rows - 1, 0));
        shelf.tiles->transform.SetHeight(tilesHeight);
        height += headingHeight + tilesHeight;
    }
    page.content->transform.SetHeight(height);
    page.content->ArrangeContent();
    RefreshPrice();
    ShowNews();
}

/// Puts a red dot on each tab that has something new.
void SkinMallUI::ShowNews() {
    for (const Tab& each : tabs) Get(each.news)->SetActive(Skins().HasNews(each.type));
}

// ---- choosing

int SkinMallUI::Chosen(SkinType type) const {
    const auto pick = picks.find(type);
    if (pick != picks.end()) return pick->second;
    const UserData& player = Player().data;
    // While a courtyard is lent, the tile of the skin worn before the loan is marked, not the lent
    // one.
    const bool isLent = type == SkinType::Courtyard && player.tryOut_envSkin == 1;
    return isLent ? player.tryOut_tryOutBefore : Wardrobe::Worn(type);
}

// Searches the tiles of the current tab and returns nullptr for a skin on another one. The tile
// stays owned by items.
SkinMallItem* SkinMallUI::Find(int skin) const {
    const auto found =
        std::ranges::find_if(items, [&](const Owned<SkinMallItem>& item) { return item->Row().skin_id == skin; });
    return found == items.end() ? nullptr : found->get();
}

void SkinMallUI::Choose(int skin) {
    const SkinType type = TableOf<SkinMallConfig>().Find(skin)->Type();  // its page may be sliding out
    // The worn skin needs no entry. If 1 is worn and the player picks 2 and then 1 again, the
    // entry for 2 has to go, or WearPicks would still put it on.
    if (skin == Wardrobe::Worn(type))
        picks.erase(type);
    else
        picks[type] = skin;
    for (const Owned<SkinMallItem>& item : items) item->ShowChosen(item->Row().skin_id == Chosen(tab));
    if (SkinMallItem* now = Find(skin)) PunchScale(*now->sceneObject.Get(), .08f, .3f, 3).OnRealTime();
    GameSkinData record = Skins().Get(skin);
    // The first choice of a skin sets RP_status to 1, which keeps the red dot off its tile from
    // then on. Later choices have nothing to save.
    if (record.RP_status == 1) return;
    record.RP_status = 1;
    Skins().Save(record);
    ShowNews();
}

/// Scrolls just far enough to show the whole item.
void SkinMallUI::Reveal(const SkinMallItem& item) {
    constexpr float edge = 40;
    const Page& page = pages[isLeftShown ? 0 : 1];
    const Transform &content = page.content->transform, &tile = item.sceneObject->transform;
    const float seen = page.scroll->transform.Height(), hidden = content.Height() - seen;
    // The content fits into the view, so there is nothing to scroll, and the division by hidden
    // below would fail at 0.
    if (hidden <= 0) return;
    const float low = content.ToLocal(tile.ToWorld(Vec3(tile.Rect().min, 0))).y - content.Rect().min.y - edge;
    const float high = low + tile.Height() + 2 * edge;
    // Heights count from the bottom of the content. With a view of 1000, a tile of 210 and low =
    // 1500, high is 1790, so the lower edge of the view must lie between 790 and 1500: 200 becomes
    // 790, and 1000 stays. The clamp needs a view at least as high as the tile plus both edges.
    const float shown = std::clamp(page.scroll->Position().y * hidden, high - seen, low);
    // The added edge can reach beyond the content at the first or last row, hence the limit to 0
    // and 1.
    page.scroll->SetPosition({0, std::clamp(shown / hidden, 0.f, 1.f)});
}

// ---- surprises for gold

void SkinMallUI::RefreshPrice() {
    const std::optional<int> price = Skins().SurprisePrice();
    // Without a price canPay is false, so the button turns grey and its red dot is hidden.
    const bool isOffered = tab == SkinType::Car, canPay = price && Player().GetGold() >= *price;
    Get("btn_buy")->SetActive(isOffered);
    Get("btn_video_getGold")->SetActive(isOffered);
    FadeTo(*Get("gold").Get(), isOffered ? 1 : 0, .3f).OnRealTime();
    // If the player owns all cars, the last price is shown.
    const auto& prices = TableOf<SkinMallUnlockGoldConfig>();
    // Finds the last row by the number of rows, which relies on ids that run from 1 without gaps.
    // If there is no such row, 0 is shown.
    const SkinMallUnlockGoldConfig* last = prices.Find(prices.Count());
    Get<Text>("buyText")->SetWords(std::to_string(price.value_or(last ? last->unlock_gold : 0)));
    SetGrayByUIMark(*Get("btn_buy").Get(), !canPay);
    Get("rp_unlock_gold")->SetActive(isOffered && canPay);
}

void SkinMallUI::Buy() {
    const std::optional<int> price = Skins().SurprisePrice();
    if (!price) return;
    if (Player().GetGold() < *price) return ShowMessage("1045");
    tasks.Run(&SkinMallUI::DrawSurprise, this);
}

/// Highlights one random car after the other, and then gives the player one.
Task<> SkinMallUI::DrawSurprise() {
    constexpr int steps = 5;
    // Lives in the coroutine until it ends, so it spans the waits between the steps too.
    const InputBlock block;
    const std::vector<int> locked = LockedSurprises();
    Ref<SkinMallItem> shown = Find(Chosen(tab));
    for (int step = 0; step < steps; ++step) {
        co_await RealSeconds(.2);
        if (shown) shown->ShowChosen(false);
        shown = Find(RandomHelper::Pick(locked));
        if (!shown) continue;
        Reveal(*shown.Get());
        shown->ShowChosen(true);
    }
    if (shown) shown->ShowChosen(false);
    // The price is read again after the waits, about a second in total. The gold is taken before
    // the skin is given, and if that fails the player gets nothing and pays nothing.
    const std::optional<int> price = Skins().SurprisePrice();
    // A draw of its own, so the car highlighted last need not be the one that the player gets.
    const int skin = RandomHelper::Pick(locked);
    if (!price || !Player().SpendGold(*price, "buy_skin")) co_return;
    GainSkin(skin);
    Sounds::Play(Sound::Bought);
    gold.RunTo(Player().GetGold()).OnRealTime();
    if (SkinMallItem* item = Find(skin)) {
        item->Show(item->Row());
        Reveal(*item);
    }
    // Marks the new car as chosen, so it is worn when the shop closes.
    Choose(skin);
    RefreshPrice();
}

void SkinMallUI::ShowGain() {
    gold.RunTo(Player().GetGold()).After(.5f).OnRealTime();  // when the coins arrive
    FlyGold(Get("flyGoldStart"), Get("flyGoldEnd"));
    RefreshPrice();
}

}  // namespace parking
