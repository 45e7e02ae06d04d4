#pragma once
#include "watersort/base/screens/utility_pop_ui_base.h"
#include "watersort/extras/trophies/calendar_day_item.h"

#include <vector>

namespace watersort {

/// A month of the calendar, with its trophy and a button that starts the chosen day.
class MonthView : public UIObject {
public:
    /// Called when the player leaves the calendar for the level or for the trophies.
    Delegate<void()> onLeave;

    void Load(Month month);
    void GoTo(Month month);
    /// On the player's first visit, shows a hand that points at the start button.
    void ShowGuide();

private:
    void OnCreate() override;
    Task<> LoadDays();
    Task<> WaitForTomorrow();

    void ShowMonth(Month month);
    void Step(int months);
    void Choose(Day day);
    void ShowDays() const;
    void ShowDay(size_t place) const;
    void ShowStart() const;
    void Start();
    void GoToTrophies();
    void OnVideo(bool isWatched);

    std::vector<Owned<CalendarDayItem>> days;
    Month shown;
    Day chosen = 0;
};

/// The calendar as a page of the home screen. Opened with the object on that page which it must fill.
class TrophyChall_insertUI : public BaseUI {
public:
    /// Called when the player comes to the page of the calendar. Shows the month `wanted`, unless its year is 0.
    void Visit(Month wanted) { tasks.Run(&TrophyChall_insertUI::Receive, this, wanted); }

private:
    void InitializeComponent() override;
    void OnCreate() override;
    Task<> Receive(Month wanted);

    MonthView month;
};

/// The calendar as a pop-up, in builds where it isn't a page of the home screen.
class TrophyChallUI : public UtilityPopUIBase {
    void InitializeComponent() override;
    void OnCreate() override;
    void AfterOpenAnim() override;

    MonthView month;
};

}  // namespace watersort
