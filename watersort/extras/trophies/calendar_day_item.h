#pragma once
#include "engine/core/delegate.h"
#include "watersort/base/screens/pooled_item.h"
#include "watersort/base/tools/days.h"

namespace watersort {

/// A day of the calendar.
class CalendarDayItem : public PooledItem {
public:
    Delegate<void(Day day)> onClick;

    /// The state of the day in the shown month.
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
