/*
 * Shows a month of days, lets the player choose one and starts its level. MonthView does all the
 * work, and the page and the pop-up only host it and tell it which month to load. Its state is
 * `shown` and `chosen`: each action changes these first and then redraws the days and the start
 * buttons from them and the calendar. Two tasks run alongside, one that creates the day items one
 * by one and one that waits for midnight.
 */
#include "watersort/extras/trophies/trophy_chall_ui.h"

#include "common/widgets/embedded_screen.h"
#include "common/widgets/grid_layout.h"
#include "common/widgets/ui_video_btn.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/texts/lang_config_helper.h"
#include "watersort/extras/trophies/trophy_level_ctrl.h"
#include "watersort/extras/trophies/trophy_pop_ups.h"
#include "watersort/home/menu/home_menu_ui.h"

#include <fmt/format.h>

#include <utility>

namespace watersort {

namespace {
// Five weeks aren't enough: a month of 31 days that begins on a Saturday needs 6 + 31 = 37 cells.
constexpr int cells = 42;  // six weeks
constexpr std::string_view trophiesScreen = "AchievementUI";

TrophyLevelCtrl& Mode() { return TrophyLevelCtrl::Instance(); }

/// Returns the day that is selected at first: the first one to play in the month of the last level played today,
/// otherwise the latest day that isn't won.
Day FirstChoice() {
    const TrophyCalendar calendar = Mode().Calendar();
    const Day last = Mode().LastPlayed();
    const std::optional<Day> next = last > 0 ? calendar.FirstUnwonDayOf(MonthOf(last)) : std::nullopt;
    return next.value_or(calendar.LatestUnwonDay());
}
}  // namespace

// ---- a month

void MonthView::OnCreate() {
    AddClick(Get<Button>("btnPre"), Bind<&MonthView::Step>(this), -1);
    AddClick(Get<Button>("btnNext"), Bind<&MonthView::Step>(this), 1);
    AddClick(Get<Button>("btnStart"), Bind<&MonthView::Start>(this));
    AddClick(Get<Button>("btnIntro"), Delegate<void()>(this, [] { UIModule::Show<TrophyChaIntroUI>(); }));
    AddClick(Get<Button>("btnTrophy"), Bind<&MonthView::GoToTrophies>(this));
    // The button is hidden if no trophies screen is registered to go to.
    Get("btnTrophy")->SetActive(Screens::Find(trophiesScreen));
    Get<UIVideoBtn>("btnStartAD")->playCallbacks.Add(Bind<&MonthView::OnVideo>(this));
    constexpr float turn = 10;
    TurnTo(*Get("imgLig").Get(), {0, 0, 360}, turn).Eased(Ease::Linear).Restart();
}

void MonthView::Load(Month month) {
    chosen = FirstChoice();
    // Year 0 means that no month was asked for, so the month of the first choice is shown.
    // Otherwise GoTo replaces that choice with a day of the given month.
    month.year > 0 ? GoTo(month) : ShowMonth(MonthOf(chosen));
    // Comes after the month is set, because LoadDays draws each new item from `shown` and
    // `chosen`.
    tasks.Run(&MonthView::LoadDays, this);
    tasks.Run(&MonthView::WaitForTomorrow, this);
    if (const std::optional<Month> full = Mode().TakeFullMonth())
        UIModule::Show<TrophyIntroUI>(full->year, full->month);
}

Task<> MonthView::LoadDays() {
    const Ref<GridLayout_M> grid = Get<GridLayout_M>("objDays");
    while (days.size() < cells) {
        Owned<CalendarDayItem> day(new CalendarDayItem());
        // An item joins `days` only after it has spawned, so ShowDays can run at any time while
        // the others are still loading. If one fails, the rest aren't created.
        if (!co_await day->Spawn("ui/MainMenu/items/CalendarDayItem", &grid->object)) co_return;
        day->onClick = Bind<&MonthView::Choose>(this);
        day->sceneObject->transform.SetSize({grid->perItemW, grid->perItemH});
        days.push_back(std::move(day));
        // The player may have changed the month during the wait, so the item is drawn for the
        // month shown now.
        ShowDay(days.size() - 1);
        grid->RefreshChildsLayout();
    }
}

/// Opens a new day as soon as it begins. If the player is looking at an older month, it stays visible.
Task<> MonthView::WaitForTomorrow() {
    for (Day seen = Today();; co_await RealSeconds(1)) {
        if (seen == Today()) continue;
        // The exchange returns the day that has just ended, so `shown` is compared with the month
        // of that day, while `seen` already holds the new one.
        const bool looksAtLast = shown == MonthOf(std::exchange(seen, Today()));
        // A chosen day that isn't won yet stays chosen, so midnight doesn't take the selection
        // from the player.
        if (looksAtLast && Mode().Calendar().IsWon(chosen)) chosen = seen;
        // Needed even if the month stays the same: the new day opens, and levels begun yesterday
        // are no longer free.
        ShowMonth(MonthOf(chosen));
    }
}

void MonthView::Step(int months) { GoTo(shown.Plus(months)); }

void MonthView::GoTo(Month month) {
    // If the month has nothing left to play, its first day is chosen, so that the selection always
    // lies in the month that is shown.
    chosen = Mode().Calendar().FirstUnwonDayOf(month).value_or(FirstOf(month));
    ShowMonth(month);
}

void MonthView::ShowMonth(Month month) {
    constexpr bool always = false;
    shown = month;
    Get<Text>("texData")->SetWords(LangModule::GetFormat(
        "TrophyCad_T", {std::to_string(month.year), LangConfigHelper::GetMonthLang(month.month, always)}));
    SetTextures(Get<RawImage>("imgTrophy"), fmt::format("trophy-{:02}", month.month));
    // Step doesn't check its target. Hiding these buttons keeps the player between the first month
    // and the current one.
    Get("btnPre")->SetActive(month > TrophyCalendar::FirstMonth());
    Get("btnNext")->SetActive(month < MonthOf(Today()));
    ShowDays();
    ShowStart();
}

void MonthView::Choose(Day day) {
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    chosen = day;
    ShowDays();
    ShowStart();
}

void MonthView::ShowDays() const {
    for (size_t place = 0; place < days.size(); ++place) ShowDay(place);
}

/// Places are counted from the Sunday before the first day of the month.
void MonthView::ShowDay(size_t place) const {
    // If the month begins on weekday 3, place 0 is three days before it and place 3 is its first
    // day.
    const Day day = FirstOf(shown) - WeekdayOf(FirstOf(shown)) + Day(place);
    days[place]->Show(day, {.isInMonth = MonthOf(day) == shown,
                            .isOpen = TrophyCalendar::IsOpen(day),
                            .isChosen = day == chosen,
                            .isWon = Mode().Calendar().IsWon(day)});
}

/// Days of this month are free. Older ones cost a video, and are then free until midnight.
void MonthView::ShowStart() const {
    const TrophyCalendar calendar = Mode().Calendar();
    const bool isFree = MonthOf(chosen) == MonthOf(Today()) || calendar.IsBegun(chosen);
    const bool isWon = calendar.IsWon(chosen);
    // Exactly one of the three objects is visible. A won day offers no start, whether it would be
    // free or not.
    Get("btnStart")->SetActive(isFree && !isWon);
    Get("objBtnStartAD")->SetActive(!isFree && !isWon);
    Get("objWon")->SetActive(isWon);
}

void MonthView::Start() {
    // Closes the pop-up before the level starts.
    onLeave();
    Mode().Play(chosen);
}

void MonthView::GoToTrophies() {
    onLeave();
    if (HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>()) home->ShowCollection(CollectionSide::Trophies);
}

void MonthView::OnVideo(bool isWatched) {
    // If the video wasn't watched, the calendar stays as it is.
    if (isWatched) Start();
}

void MonthView::ShowGuide() {
    if (!Mode().IsGuided()) return;
    // Ended as soon as the hand is shown, so later visits don't show it again.
    Mode().EndGuide();
    Get("imgGuideHand")->SetActive(true);
}

// ---- as a page

void TrophyChall_insertUI::InitializeComponent() { month.BindObject(*sceneObject.Get()); }

void TrophyChall_insertUI::OnCreate() {
    MoveIntoHost(*this);
    month.Load({});
}

Task<> TrophyChall_insertUI::Receive(Month wanted) {
    co_await Await();
    // With year 0 the page keeps the month and the day that were chosen before.
    if (wanted.year > 0) month.GoTo(wanted);
    month.ShowGuide();
}

// ---- as a pop-up

void TrophyChallUI::InitializeComponent() {
    obj = Get("obj");
    month.BindObject(*sceneObject.Get());
}

void TrophyChallUI::OnCreate() {
    UtilityPopUIBase::OnCreate();
    month.onLeave = Bind<&TrophyChallUI::CloseSelf>(this);
    // The arguments are year and month.
    month.Load({GetArg<int>(1), GetArg<int>(2)});
}

void TrophyChallUI::AfterOpenAnim() {
    // The exit button reacts only from here on, not while the pop-up is still opening.
    AddClick(Get<Button>("btnExit"), Bind<&TrophyChallUI::CloseSelf>(this));
    month.ShowGuide();
}

}  // namespace watersort
