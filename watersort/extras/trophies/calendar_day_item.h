#pragma once
#include "engine/core/delegate.h"
#include "watersort/base/screens/pooled_item.h"
#include "watersort/base/tools/days.h"

namespace watersort {

/// A day in the month view of the calendar.
class CalendarDayItem : public PooledItem {
public:
    Delegate<void(Day day)> onClick;

    /// Decides how the day is shown: whether it is in the shown month, can be played, is selected, and is won.
    struct Look {
        bool isInMonth = false, isOpen = false, isChosen = false, isWon = false;
    };
    void Show(Day newDay, const Look& look);

private:
    void OnCreate() override;

    Day day = 0;
    bool isOpen = false;
};

}  // namespace watersort
