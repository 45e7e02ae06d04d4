/*
 * Draws one day of the month view and reports clicks on it. Show stores the day and whether it is
 * open, and the click handler reads both later, so an item can show another day without a new
 * handler.
 */
#include "watersort/extras/trophies/calendar_day_item.h"

#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/screens/clicks.h"

namespace watersort {

void CalendarDayItem::OnCreate() {
    AddClick(sceneObject, Delegate<void()>(this, [this] {
                 if (isOpen) onClick(day);
             }));
}

void CalendarDayItem::Show(Day newDay, const Look& look) {
    constexpr Color chosenInk, openInk{.008f, .745f, .835f}, closedInk{.796f, .812f, .843f};
    day = newDay;
    // Days of the neighbouring months fill up the grid but can't be chosen, even if they could be
    // played.
    isOpen = look.isInMonth && look.isOpen;
    const auto mark = [&](std::string_view name, bool isShown) {
        Get<Image>(name)->SetAlpha(isOpen && isShown ? 1 : 0);
    };
    mark("imgCurDataFlg", day == Today());
    mark("imgSelectFlg", look.isChosen);
    // A won day that is selected shows only the selection.
    mark("imgComFlg", look.isWon && !look.isChosen);
    const Ref<Text> number = Get<Text>("texDay");
    number->SetWords(std::to_string(DayOfMonth(day)));
    number->SetColor(!isOpen ? closedInk : look.isChosen ? chosenInk : openInk);
    number->SetAlpha(look.isInMonth ? 1 : 0);
}

}  // namespace watersort
