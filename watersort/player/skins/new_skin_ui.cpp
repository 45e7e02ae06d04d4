/*
 * Drives the skin screen, whose tabs switch between slider pages that list skins, and whose
 * buttons buy a random skin or start a video for coins. OnCreate decides which pages exist and
 * wires the buttons; OpenLater then starts a task per kind that fills its list row by row. The
 * current page is kept in NewSkinUIControl::curShowSkinType, which OnPage writes and from which
 * the offer, the tip and the marks are derived. Slider places count from 1 and refer to the member
 * pages, not to the fixed table of all pages.
 */
#include "watersort/player/skins/new_skin_ui.h"

#include "common/widgets/grid_layout.h"
#include "common/widgets/ui_video_btn.h"
#include "engine/ui/animation.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/clicks.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/texts/lang_config_helper.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/global_event_type.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/skins/bg_skin_control.h"
#include "watersort/player/skins/skin_names.h"
#include "watersort/player/skins/unlock_ui.h"
#include "watersort/player/tips/tip_ui.h"

#include <algorithm>
#include <array>

namespace watersort {

namespace {

struct SkinPage {
    SkinUIPageType type;
    std::string_view tab, frame, bright, pale, mark;  ///< the tab's button and the elements in it
    std::string_view view;
    std::string (*title)();  ///< returns the name of its skins
};
// Must stay in the order of the numbers of SkinUIPageType, because Of finds an entry by its
// position. BgSkinPage is 3, so its entry has to be at index 2. The same order gives the places of
// the pages from left to right.
constexpr std::array<SkinPage, 4> all = {{
    {SkinUIPageType::CupSkinPage, "btnCupSkinLable", "imgCupSkinSelect", "imgCupSkinSelectIcon",
     "imgCupSkinNoSelectIcon", "markCupSkin", "CupSkinScrollView", LangConfigHelper::SkinUI_tipCup},
    {SkinUIPageType::ComEffSkinPage, "btnComEffectSkinLable", "imgComEffSkinSelect", "imgComEffSkinSelectIcon",
     "imgComEffSkinNoSelectIcon", "markComEffSkin", "ComEffectSkinScrollView",
     [] { return LangModule::Get("ComeffSkin_T"); }},
    {SkinUIPageType::BgSkinPage, "btnBgSkinLable", "imgBgSkinSelect", "imgBgSkinSelectIcon", "imgBgSkinNoSelectIcon",
     "markBgSkin", "BgSkinScrollView", [] { return LangModule::Get("SkinUI_TipBg"); }},
    {SkinUIPageType::HeadSkinPage, "btnFrameLable", "imgFrameSelect", "imgFrameSelectIcon", "imgFrameNoSelectIcon",
     "markFrame", "HeadSkinScrollView", [] { return LangModule::Get("SkinTitle03"); }},
}};
const SkinPage& Of(SkinUIPageType type) { return all[size_t(type) - 1]; }

/// The element with the list of each kind, in the order of SkinType.
constexpr std::string_view lists[] = {"CupCotent", "BgContent", "HeadContent", "HeadFrameContent", "ComEffectContent"};

}  // namespace

void NewSkinUI::InitializeComponent() { skinContent = Get<NorSliderHorMono>("skinContent"); }

void NewSkinUI::OnCreate() {
    auto* host = GetArg<Object*>(0);
    if (host) {
        sceneObject->PutInto(*host);
        sceneObject->transform.FillParent();
    }
    // The back button and the coin counter appear only if the screen stands alone. FlyCoins later
    // tells the two cases apart by whether objCoin is active.
    Get("btnBack")->SetActive(!host);
    Get("objCoin")->SetActive(!host);

    for (const SkinPage& page : all) {
        // A page without kinds loses its tab and gets no place in the slider, so the places have
        // no gaps. If only the effects are missing, backgrounds move from place 3 to place 2.
        const bool isThere = !NewSkinUIControl::KindsOn(page.type).empty();
        if (isThere) pages.push_back(page.type);
        Get(page.tab)->SetActive(isThere);
        AddClick(Get<Button>(page.tab), Bind<&NewSkinUI::ShowPage>(this), page.type);
    }
    AddClick(Get<Button>("btnBack"), Bind<&NewSkinUI::CloseSelf>(this));
    AddClick(Get<Button>("btnRandomUnlock"), Bind<&NewSkinUI::Buy>(this));
    NewSkinUIControl& skins = NewSkinUIControl::Instance();
    // The reward is bound to the control and only the flight of the coins to this screen, so the
    // payment does not depend on what the screen does.
    Get<UIVideoBtn>("btnAddIconAD")->playCallbacks.Add(Bind<&NewSkinUIControl::OnCoinVideo>(&skins));
    skins.onVideoPaid.Add(Bind<&NewSkinUI::FlyCoins>(this));
    Get<Text>("texAddCoinNum")->SetWords("+" + std::to_string(Setting().skinUIAddCoinNumByAD));
    Get("imgBg")->SetActive(GetArg<bool>(2));
    BgSkinControl::Instance().ShowOn(*Get<RawImage>("imgBg").Get(), *sceneObject.Get());
    MsgDispatcher::AddEventListener(GlobalEventType::GotoAddCoin, Bind<&NewSkinUI::OnGotoAddCoin>(this));
}

void NewSkinUI::Refresh() { ShowCoins(); }

void NewSkinUI::OpenLater() {
    skinContent->InitContent();
    for (const SkinUIPageType page : pages) {
        for (const SkinType type : NewSkinUIControl::KindsOn(page)) {
            // Each kind reports its own changes, but RefreshRows renews the rows of all kinds and
            // the offer.
            NewSkinUIControl::KindOf(type)->AddRefreshSkinAction(Bind<&NewSkinUI::RefreshRows>(this));
            tasks.Run(&NewSkinUI::LoadRows, this, type);
        }
    }
    // Opens with the page in curShowSkinType. If pages holds cups, backgrounds and heads,
    // BgSkinPage is found at index 1 and gives place 2. A page that is not in the list falls back
    // to place 1.
    const auto first = std::ranges::find(pages, NewSkinUIControl::Instance().curShowSkinType);
    const int place = first == pages.end() ? 1 : int(first - pages.begin()) + 1;
    skinContent->InitData(place, int(pages.size()), Bind<&NewSkinUI::OnPage>(this), Bind<&NewSkinUI::AttachPages>(this),
                          Bind<&NewSkinUI::HideHint>(this), GetArg<Object*>(1));
    tasks.Run(&NewSkinUI::ShowTimeCount, this);
}

void NewSkinUI::CloseBefore() {
    // The next opening starts with the cups again, unless curShowSkinType is set to another page
    // before it.
    NewSkinUIControl::Instance().curShowSkinType = SkinUIPageType::CupSkinPage;
    MsgDispatcher::SendMessage(GlobalEventType::RefreshCoinShow);  // updates home, since coins may still be flying
}

// ---- the skins

Task<> NewSkinUI::LoadRows(SkinType type) {
    NewSkinControl& kind = *NewSkinUIControl::KindOf(type);
    const Ref<GridLayout_M> grid = Get<GridLayout_M>(lists[size_t(type)]);
    for (const NewSkinConfig* skin : kind.ShownSkins()) {
        Owned<NewSkinItem> row(new NewSkinItem());
        // If a row cannot be spawned, the rest of this kind is not loaded; rows added earlier
        // stay.
        if (!co_await row->Spawn("ui/MainMenu/items/NewSkinItem", &grid->object)) co_return;
        row->sceneObject->MoveToFront();
        row->SetData(*skin, kind);
        row->onPressed = Bind<&NewSkinUI::OnRowPressed>(this);
        row->onWished = Delegate<void()>(this, [this] { Get<Animation>("btnRandomUnlock")->Play(); });
        row->onPreview = Bind<&NewSkinUI::HideHint>(this);
        // The row joins the list only after its data and handlers are set, so a RefreshRows that
        // comes between two frames finds complete rows.
        rows.push_back(std::move(row));
        grid->RefreshChildsLayout();
        // Each new head makes the upper list longer and each new frame the lower one, so both are
        // placed again. This has to follow the layout of the grid, because PlaceFrames reads the
        // heights of the lists.
        if (IsRound(type)) PlaceFrames();
        // Adding one row per frame spreads the work of a long list, so the screen keeps responding
        // while it fills.
        co_await EndOfFrame();
    }
}

/// Places the frames below the heads.
void NewSkinUI::PlaceFrames() {
    constexpr float gap = 25;
    const Transform& heads = Get("HeadContent")->transform;
    Transform& frames = Get("HeadFrameContent")->transform;
    // Heads 600 high put the frames at y = -625. If the frames are 300 high, the scrolled content
    // becomes 925 high, enough for both lists and the gap.
    const float place = heads.Height() + gap;
    frames.SetAnchoredPosition({0, -place});
    Get("objHeadScrollContent")->transform.SetHeight(place + frames.Height());
}

/// Shows how a skin can be won, until another one or a page is touched.
void NewSkinUI::OnRowPressed(NewSkinItem& row) {
    // Pressing the row that already shows its hint keeps the hint open; only another row's hint is
    // closed first.
    if (hinted != &row) HideHint();
    hinted = &row;
    row.ShowHint(true);
}

void NewSkinUI::HideHint() {
    if (hinted) hinted->ShowHint(false);
    hinted = nullptr;
}

void NewSkinUI::RefreshRows() {
    // The offer is renewed with the rows, because a newly won skin can be the last one for coins
    // of its kind.
    for (const Owned<NewSkinItem>& row : rows) row->Refresh();
    RefreshOperaBtns();
}

// ---- the pages

void NewSkinUI::ShowPage(SkinUIPageType page) {
    const auto place = std::ranges::find(pages, page);
    // Comes before the early return, so touching the tab of the current page closes the hint too.
    HideHint();
    if (place == pages.end() || page == NewSkinUIControl::Instance().curShowSkinType) return;
    // Only moves the slider. curShowSkinType changes when OnPage is called with the new place, so
    // it must not be set here.
    skinContent->ShowPageTw(int(place - pages.begin()) + 1, true, true);
}

void NewSkinUI::OnPage(int place) {
    const SkinUIPageType shown = pages[size_t(place) - 1];
    // Has to be set before RefreshOperaBtns, which reads the page from the control and not from a
    // parameter.
    NewSkinUIControl::Instance().curShowSkinType = shown;
    HideHint();
    AttachPages();
    for (const SkinPage& page : all) {
        Get(page.pale)->SetActive(page.type != shown);
        Get(page.bright)->SetActive(page.type == shown);
        Get(page.frame)->SetActive(page.type == shown);
    }
    RefreshOperaBtns();
}

void NewSkinUI::AttachPages() {
    // Translates a place into its scroll view in two steps. With cups and backgrounds only, place
    // 2 is pages[1], and Of turns that into BgSkinScrollView.
    skinContent->PlaceContents([this](int place) -> Object& { return *Get(Of(pages[size_t(place) - 1]).view).Get(); });
}

void NewSkinUI::OnGotoAddCoin(const Args* args) { ShowPage(args->Get<SkinUIPageType>()); }

// ---- buying skins

void NewSkinUI::RefreshOperaBtns() {
    const SkinUIPageType page = NewSkinUIControl::Instance().curShowSkinType;
    // Null means that no skin for coins is left on this page. The buttons for buying and for the
    // video then give way to the tip that names the kind.
    const NewSkinControl* offer = NewSkinUIControl::NextKindToBuy(page);
    Get("btnRandomUnlock")->SetActive(offer);
    Get("objAddAD")->SetActive(offer);
    Get("texTip")->SetActive(!offer);
    Get<Text>("texNeedCoinNum")->SetWords(std::to_string(offer ? offer->UnlockCoinParam() : 0));
    Get<Text>("texTip")->SetWords(LangConfigHelper::SkinUI_SkinIsAllUnlock(Of(page).title()));
    ShowMarks();
    NewSkinUIControl::Instance().onOfferShown();
}

void NewSkinUI::Buy() {
    HideHint();
    NewSkinUIControl& skins = NewSkinUIControl::Instance();
    // This is the kind whose price RefreshOperaBtns showed, since the control draws a new one only
    // when a skin is won.
    NewSkinControl* offer = skins.NextKindToBuy(skins.curShowSkinType);
    const NewSkinConfig* won = offer ? offer->UnlockByCoin() : nullptr;
    // A missing offer and a failed purchase both end here, before anything on the screen has
    // changed.
    if (!won) return ShowTips(LangModule::Get("SkinUI_LackCoinTip"));
    UIModule::Show<UnlockUI>(won->skinType, won->resIndex);
    // After a purchase the offer may be another kind with another price, or there may be none
    // left.
    RefreshOperaBtns();
    ShowCoins();
    skins.CheckSkinUnlockRedPoint();
}

void NewSkinUI::ShowCoins() {
    MsgDispatcher::SendMessage(GlobalEventType::RefreshCoinShow);
    Get<Text>("texCoinNum")->SetWords(std::to_string(Purse::CurCoinNum()));
    // Whether a page is marked depends on the purse, so the marks follow each change of the
    // counter.
    ShowMarks();
}

/// Marks the pages on which the player can afford a skin, but only if there is none on the current page.
void NewSkinUI::ShowMarks() {
    // With 100 coins on the cup page, a next cup for 80 hides all marks. If it costs 150 and the
    // next background 90, the tab of the backgrounds is marked. The current page itself is never
    // marked.
    const bool isOneHere = NewSkinUIControl::CanAfford(NewSkinUIControl::Instance().curShowSkinType);
    for (const SkinPage& page : all) Get(page.mark)->SetActive(!isOneHere && NewSkinUIControl::CanAfford(page.type));
}

/// The coins fly to the counter of this screen, or to that of home.
void NewSkinUI::FlyCoins() {
    const bool isAlone = Get("objCoin")->IsActive();
    const BaseUI* home = UIModule::GetUI("HomeMenuUI");
    // Inside another screen the own counter is hidden, so the coins fly to the one of home. If
    // home is not there, the own icon has to serve.
    const Ref<Object> target = isAlone || !home ? Get("imgCoinIcon ") : home->Get("imgIcon");
    const Ref<Object> coins = Get("objFlyCoins ");
    coins->transform.SetWorldPosition(Get("btnAddIconAD")->transform.WorldPosition());
    // A flight that is still stored is replaced by the new one. The purse already holds the coins
    // at this point; ShowCoins is handed over to bring the counter up to date.
    coinFly.emplace(*coins.Get(), *target.Get(), Bind<&NewSkinUI::ShowCoins>(this));
    coinFly->StartFlyCoin();
}

Task<> NewSkinUI::ShowTimeCount() {
    for (;;) {
        // The remaining time is read anew four times a second instead of being counted here, so
        // the display cannot drift from the saved pause. The loop has no end of its own and relies
        // on tasks to stop it.
        const int seconds = NewSkinUIControl::Instance().CurTimeCount();
        Get<Text>("texTimeDown")->SetWords(GetMinSecStr(seconds, false));
        Get("btnAddIconADGray")->SetActive(seconds > 0);
        Get("objAddIconADPare")->SetActive(seconds == 0);
        co_await RealSeconds(.25);
    }
}

}  // namespace watersort
