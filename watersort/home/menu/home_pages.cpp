#include "watersort/home/menu/home_pages.h"

#include "common/widgets/mid_layout.h"
#include "engine/ui/graphic.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/player/rewards/collection.h"

#include <algorithm>
#include <array>
#include <utility>

namespace watersort {

namespace {

struct Page {
    PageType type;
    std::string_view content, tab, bright, pale;
    std::string_view plate = {};  ///< under the selected tab, in the layout without a moving flag
};
constexpr std::array<Page, 4> all = {{
    {PageType::SkinPage, "objSkin", "btnSkin", "imgSelectSkin", "imgNoSelectSkin", "imgSelectSkinBg"},
    {PageType::HomePage, "objHome", "btnHome", "imgSelectHome", "imgNoSelectHome", "imgSelectHomeBg"},
    {PageType::TrophyPage, "objTrophyChall", "btnTroChall", "imgSelectTrophy", "imgNoSelectTrophy"},
    {PageType::RankPage, "objRank", "btnRank", "imgSelectRank", "imgNoSelectRank", "imgSelectRankBg"},
}};
const Page& Of(PageType type) { return all[size_t(type) - 1]; }
bool HasPlates() { return AdjustToolMono::Instance().isOpenIOS_CSK; }

/// The trophy calendar is unlocked at a certain level. In some variants it is a pop-up instead of a page.
bool IsOpen(PageType page) {
    return page != PageType::TrophyPage || (Features().isOpenTrophyChall && Collection::Instance().trophies.IsThere());
}

}  // namespace

void HomePages::InitializeComponent() {
    slider = Get<NorSliderHorMono>("PageScrollContent");
    if (!HasPlates()) imgSelectFlg = Get("imgSelectFlg");
    for (const Page& page : all)
        if (page.type != PageType::TrophyPage)  // its tab is a HomeEntry, like the buttons beside the path
            AddClick(Get<Button>(page.tab), Bind<&HomePages::OnTab>(this), page.type);
    if (Features().isOpenArchieve) NameTasks();
}

/// If there are tasks, the last page is named after them, and the ranks come behind them.
void HomePages::NameTasks() {
    const Page& last = Of(PageType::RankPage);
    for (const std::string_view icon : {last.bright, last.pale}) SetSpriteNow(Get<Image>(icon), "icon-tasks");
    if (Object* words = Get(last.tab)->FindBelow("Text")) words->Get<Text>()->SetWords(LangModule::Get("TaskUI_Title"));
}

/// The second layout has no tab for trophies.
bool HomePages::HasTab(PageType page) const { return page != PageType::TrophyPage || !HasPlates(); }

/// Returns the screen of a page, or an empty name for the path.
std::string_view HomePages::ScreenOf(PageType page) const {
    switch (page) {
        case PageType::SkinPage: return "NewSkinUI";
        case PageType::TrophyPage: return "TrophyChall_insertUI";
        case PageType::RankPage: return lastScreen;
        default: return "";
    }
}

/// Without tasks and seasons, the collection is only shown once there are trophies.
void HomePages::ChooseLastScreen() {
    constexpr std::string_view more = "AchievementUI", ranks = "RankList_insertUI";
    const bool hasMore =
        Features().isOpenArchieve || Features().isOpenOnTimelevel || Collection::Instance().trophies.IsThere();
    const std::string_view before = std::exchange(lastScreen, hasMore && Screens::Find(more) ? more : ranks);
    if (!before.empty() && before != lastScreen) UIModule::CloseForName(before);
}

/// Lists the pages whose screens exist in this build.
void HomePages::ListPages() {
    pages.clear();
    for (const Page& page : all) {
        if (!HasTab(page.type)) continue;
        const std::string_view screen = ScreenOf(page.type);
        const bool isThere = screen.empty() || (IsOpen(page.type) && Screens::Find(screen));
        if (isThere) pages.push_back(page.type);
        Get(page.tab)->SetActive(isThere);
    }
}

void HomePages::Open(PageType start) {
    ChooseLastScreen();
    ListPages();
    slider->InitContent();
    if (std::ranges::find(pages, start) == pages.end()) start = PageType::HomePage;
    OpenScreenOf(start);
    if (imgSelectFlg) imgSelectFlg->transform.SetWidth(Get(Of(start).tab)->transform.Width());
    const auto place = std::ranges::find(pages, start) - pages.begin() + 1;
    slider->InitData(int(place), int(pages.size()), Bind<&HomePages::RefreshPageShow>(this),
                     Bind<&HomePages::OpenNeighbours>(this));
    flagMove.Complete();
}

void HomePages::Refresh() {
    const std::vector<PageType> before = pages;
    ListPages();
    if (pages != before) Open(curPageType);
}

void HomePages::Close() {
    KillTween(flagMove);
    for (const PageType page : pages)
        if (const std::string_view screen = ScreenOf(page); !screen.empty()) UIModule::CloseForName(screen);
    Dispose();
    InvalidateReferences();
}

// ---- turning

bool HomePages::Show(PageType page) {
    const auto place = std::ranges::find(pages, page);
    if (isTurning || place == pages.end()) return false;
    if (page == curPageType) return true;
    isTurning = true;
    MoveSelectFlag(page);
    OpenScreenOf(page);
    slider->ShowPageTw(int(place - pages.begin()) + 1, true, true);
    return true;
}

void HomePages::OnTab(PageType page) {
    if (page == curPageType || isTurning) return;
    Show(page);
}

void HomePages::RefreshPageShow(int place) {
    isTurning = false;
    curPageType = pages[size_t(place) - 1];
    AttachPageContents();
    for (const Page& page : all) {
        if (!HasTab(page.type)) continue;
        const bool isShown = page.type == curPageType;
        if (HasPlates()) {
            Get<Graphic>(page.plate)->SetAlpha(isShown);
            Get<Graphic>(page.tab)->SetAlpha(!isShown);
        }
        Get<Graphic>(page.bright)->SetAlpha(isShown);
        Get<Graphic>(page.pale)->SetAlpha(!isShown);
    }
    Get<Button>("btnHome")->leadsBack = curPageType != PageType::HomePage;
    MoveSelectFlag(curPageType);
    onTurned();
}

void HomePages::MoveSelectFlag(PageType page) {
    if (!imgSelectFlg) return;
    const Transform &tab = Get(Of(page).tab)->transform, &flag = imgSelectFlg->transform;
    const float way = flag.ToLocal(tab.ToWorld(Vec3(tab.Rect().Center(), 0))).x - flag.Rect().Center().x;
    KillTween(flagMove);
    flagMove = MoveXTo(*imgSelectFlg.Get(), flag.AnchoredPosition().x + way, .2f);
}

// ---- contents of the pages

/// Opens all pages, since both neighbours become visible as soon as the pages begin to move.
void HomePages::OpenNeighbours() {
    for (const PageType page : pages) OpenScreenOf(page);
    AttachPageContents();
}

void HomePages::OpenScreenOf(PageType page) {
    const std::string_view screen = ScreenOf(page);
    if (screen.empty() || UIModule::GetUI(screen)) return;
    constexpr bool hasOwnBackground = false;
    UIModule::Open(screen, Args(Get(Of(page).content).Get(), &slider->object, hasOwnBackground));
}

void HomePages::AttachPageContents() {
    slider->PlaceContents([this](int place) -> Object& { return *Get(Of(pages[size_t(place) - 1]).content).Get(); });
}

}  // namespace watersort
