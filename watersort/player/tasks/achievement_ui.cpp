/*
 * Builds the page with the tabs for tasks, collection and ranks, and keeps it up to date. OnCreate
 * decides which tabs exist; their order in `tabs` gives the page numbers, counted from 1, that the
 * scroll view uses. OpenLater hides the others and starts two coroutines: LoadTasks creates boxes
 * and rows one after another, while FollowProgress refreshes those that exist so far. Collection
 * and ranks are loaded when a slide starts, or at once if there is no tasks tab. Messages cause
 * further refreshes and the flight of points.
 */
#include "watersort/player/tasks/achievement_ui.h"

#include "common/widgets/embedded_screen.h"
#include "common/widgets/mid_layout.h"
#include "common/widgets/vertical_layout.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/clicks.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/global_event_type.h"
#include "watersort/player/tasks/task_control.h"

#include <algorithm>
#include <array>

namespace watersort {

namespace {
struct TabLook {
    std::string_view button, frame, icon;  ///< `frame` and `icon` are visible while the tab is selected
    std::string_view page, title;
};
/// In the order of Tab.
constexpr std::array<TabLook, 3> looks = {{
    {"AchievementLableButton", "AchiSelectImage", "AchiIconSelectionImg", "AchiScrollViewObj", "TaskUI_Title"},
    {"RewardButton", "RewardSelectImage", "RewardIconSelectionImg", "RewardScrollViewObj", "RewardMvpuzzleUI_T"},
    {"RankLableButton", "RankSelectImage", "RankIconSelectionImg", "RankScrollViewObj", "RankUI_Title"},
}};
}  // namespace

void AchievementUI::InitializeComponent() {
    pages = Get<NorSliderScrollRect>("ScrollAchiPage");
    collection.BindObject(*sceneObject.Get());
}

void AchievementUI::OnCreate() {
    MoveIntoHost(*this);
    if (Features().isOpenArchieve) tabs.push_back(Tab::Tasks);
    if (CollectionPage::IsThere()) tabs.push_back(Tab::Collection);
    // Ranks are also the fallback, so `tabs` is never empty and front() and back() can be used
    // later. They are added last, which LoadNeighbours relies on.
    if (Features().isShowRank || tabs.empty()) tabs.push_back(Tab::Ranks);
    for (const Tab tab : tabs)
        AddClick(Get<Button>(looks[size_t(tab)].button), Bind<&AchievementUI::ShowTab>(this), tab);
    pointsFly.emplace(*Get("AchiPointsObj").Get(), *Get("AchiIconImage").Get(),
                      Bind<&AchievementUI::RefreshAchiPoint>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::UpdateTaskListShow, Bind<&AchievementUI::OnTasksChanged>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::RrfreshTaskRedPointShow, Bind<&AchievementUI::ShowRedPoint>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::RefreshAchiPointShow, Bind<&AchievementUI::FlyPoints>(this));
}

void AchievementUI::Refresh() {
    RefreshAchiPoint();
    Get("AchiRedReportDotObj")->SetActive(TaskControl::Instance().CheckHaveNeedPopTipTask());
}

void AchievementUI::OpenLater() {
    // For example, without the collection the ranks are page 2, so the unused page must not stay
    // between them and the tasks.
    for (size_t i = 0; i < looks.size(); ++i) {
        if (std::ranges::find(tabs, Tab(i)) != tabs.end()) continue;
        Get(looks[i].button)->SetActive(false);
        Get(looks[i].page)->SetActive(false);
        Get(looks[i].page)->MoveToFront();  // moved behind the other pages, which are counted from the left
    }
    Get("LableBtnsObj")->SetActive(tabs.size() > 1);
    pages->AddAfterSlideComCallBack(Bind<&AchievementUI::OnPage>(this));
    pages->AddStartSlideCallBack(Bind<&AchievementUI::LoadNeighbours>(this));
    pages->SetNextEventReceiver(GetArg<Object*>(1));
    pages->InitData(1, int(tabs.size()));
    tasks.Run(&AchievementUI::LoadTasks, this);
    tasks.Run(&AchievementUI::FollowProgress, this);
    // Without a tasks tab, the first page is one of those that LoadNeighbours fills, so it can't
    // wait for a slide.
    if (tabs.front() != Tab::Tasks) LoadNeighbours();
    isOpen = true;
    // Carries out a request that came before the page was open. isOpen must be set first, or
    // ShowCollection would just store the side again.
    if (wantedSide) ShowCollection(*wantedSide);
}

void AchievementUI::CloseBefore() { ranks.CloseUIBefore(); }

// ---- the pages

void AchievementUI::ShowTab(Tab tab) {
    const auto page = std::ranges::find(tabs, tab) - tabs.begin() + 1;
    if (page == pages->CurPage()) return;
    LoadNeighbours();
    pages->ShowPage(int(page), true);
}

void AchievementUI::ShowCollection(CollectionSide side) {
    wantedSide = side;
    const auto page = std::ranges::find(tabs, Tab::Collection);
    if (!isOpen || page == tabs.end()) return;
    LoadNeighbours();
    pages->ShowPage(int(page - tabs.begin()) + 1, false);
    collection.Show(side);
}

void AchievementUI::OnPage(int page) {
    // `looks` is indexed by Tab, not by page: with only collection and ranks, page 1 is
    // Tab::Collection, which is looks[1].
    const Tab shown = tabs[size_t(page) - 1];
    for (size_t i = 0; i < looks.size(); ++i) {
        Get(looks[i].frame)->SetActive(Tab(i) == shown);
        Get(looks[i].icon)->SetActive(Tab(i) == shown);
    }
    Get<Text>("TitleText_C")->SetWords(LangModule::Get(looks[size_t(shown)].title));
}

// Runs at every start of a slide. The exchange sets the flag on the first run with ranks, so their
// list is set up once.
void AchievementUI::LoadNeighbours() {
    collection.Load();
    if (tabs.back() == Tab::Ranks && !std::exchange(areRanksLoaded, true))
        ranks.InitRankList(*Get<VerticalLayout_M>("RankContent").Get());
}

// ---- the tasks

Task<> AchievementUI::LoadTasks() {
    for (int place = 0; place < TaskControl::shownBoxes; ++place) {
        Owned<AchievementBoxItem> box(new AchievementBoxItem());
        if (!co_await box->Spawn("ui/MainMenu/items/AchievementBoxItem", Get("BoxObj"))) co_return;
        box->SetData(place);
        // Added only after its data is set, so that RefreshTasks, which can run during the awaits,
        // finds no unfinished box.
        boxes.push_back(std::move(box));
    }
    const Ref<VerticalLayout_M> list = Get<VerticalLayout_M>("TaskContent");
    // A copy, since RefreshTasks can sort the list anew while this coroutine waits. Rows created
    // from the old order are set right by the next refresh.
    const std::vector<int> shown = TaskControl::Instance().ShowItemList();
    while (rows.size() < shown.size()) {
        Owned<TaskItem> row(new TaskItem());
        if (!co_await row->Spawn("ui/MainMenu/items/TaskItem", &list->object)) co_return;
        row->SetData(shown[rows.size()]);
        row->sceneObject->MoveToFront();
        rows.push_back(std::move(row));
        list->RefreshChildsLayout();
        co_await EndOfFrame();
    }
}

/// Updates the tasks twice a second, since coins and skins can also be won outside this page.
Task<> AchievementUI::FollowProgress() {
    for (;; co_await RealSeconds(.5)) RefreshTasks();
}

void AchievementUI::RefreshTasks() {
    const std::vector<int>& shown = TaskControl::Instance().ShowItemList();
    // While LoadTasks is still running, there can be fewer rows than tasks.
    for (size_t i = 0; i < std::min(rows.size(), shown.size()); ++i) rows[i]->SetData(shown[i]);
    for (const auto& box : boxes) box->Refresh();
}

void AchievementUI::ShowRedPoint(const Args* args) { Get("AchiRedReportDotObj")->SetActive(args->Get<bool>()); }

// ---- task points

void AchievementUI::FlyPoints(const Args* args) {
    // TaskControl::Collect sends false when a box is opened. No points were won then, so the bar
    // is redrawn without a flight.
    if (!args->Get<bool>()) return RefreshAchiPoint();
    Get("AchiPointsObj")->transform.SetWorldPosition(TaskControl::Instance().curArchiPointFlyStartPos);
    pointsFly->StartFlyCoin();
}

void AchievementUI::RefreshAchiPoint() {
    const TaskControl& control = TaskControl::Instance();
    Get<Text>("CurAchiPointText")->SetWords(std::to_string(control.Count(TaskType::ArchiPointTask)));
    Get<Image>("ProVImage")->SetFill(control.ArchPointVPro());
    for (const auto& box : boxes) box->Refresh();
}

}  // namespace watersort
