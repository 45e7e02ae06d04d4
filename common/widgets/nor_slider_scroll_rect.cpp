/*
 * Makes a drag turn at most one page, then slides the content there over several frames.
 * BeginDrag() decides whether the drag is horizontal and so handled here, Drag() leaves the
 * movement to the base class, and EndDrag() picks the page. ShowPage() records that page in
 * `curPage`, and Step() does the sliding. InitData() has to come first: while `pageCount` is 0, no
 * page can be turned to and drags are left to the outer receiver.
 */
#include "common/widgets/nor_slider_scroll_rect.h"

#include "common/widgets/auto_layout.h"
#include "common/widgets/drag_event_pass.h"

#include <algorithm>
#include <cmath>

namespace common {

void NorSliderScrollRect::Created() {
    for (Scroll* plain : object.GetAll<Scroll>())
        if (&plain->object == &object && plain != this) plain->SetEnabled(false);
    horizontal = true;
    vertical = inertia = softEdges = false;
}

// ---- turning to a page

void NorSliderScrollRect::InitData(int startPage, int count) {
    if (!Content()) return;
    AnchorAlong(0, 0, Content()->transform);
    pageCount = count == -1 ? Content()->ChildCount() : count;
    ShowPage(startPage, false);
}

void NorSliderScrollRect::ShowPage(int page, bool animate) {
    if (page < 1 || page > pageCount || !Content()) return;
    const int before = std::exchange(curPage, page);
    isAutoMoving = animate;
    if (animate) {
        // The pages passed on the way stay visible too: going from 2 to 5 shows 2, 3, 4 and 5.
        // Step() hides the others on arrival.
        ShowPages(std::min(before, page), std::max(before, page));
    } else {
        ShowPages(page, page);
        SetPlace(PlaceOf(page));
    }
    afterSlideComCallBack(page);
}

void NorSliderScrollRect::ShowPages(int first, int last) {
    int page = 0;
    for (Object* each : Content()->Children()) {
        ++page;
        each->transform.SetScale(page >= first && page <= last ? 1 : 0);
    }
}

void NorSliderScrollRect::SetPlace(float x) {
    Transform& content = Content()->transform;
    content.SetAnchoredPosition({x, content.AnchoredPosition().y});
}

void NorSliderScrollRect::Step(float seconds) {
    if (!isAutoMoving || !Content()) return Scroll::Step(seconds);
    const float x = Content()->transform.AnchoredPosition().x, way = PlaceOf(curPage) - x;
    // Covering a share of the remaining way makes the slide slow down: at speed 10, a step of .02
    // seconds covers a fifth. Once less than one unit would be left, the content is set to the
    // exact place.
    const float share = std::min(seconds * (autoGotoSpParam > 0 ? autoGotoSpParam : 100), 1.f);
    isAutoMoving = std::abs(way * (1 - share)) >= 1;
    SetPlace(isAutoMoving ? x + way * share : PlaceOf(curPage));
    if (!isAutoMoving) ShowPages(curPage, curPage);
}

/// A hidden area gets no EndDrag, so the drag ends here for the outer list. The area returns to its page when it is
/// shown again.
void NorSliderScrollRect::Disabled() {
    Scroll::Disabled();
    if (!std::exchange(isDragMine, false)) return;
    isAutoMoving = true;
    PassDrag(nextEventReceiver, PointerKind::EndDrag, {});
}

// ---- dragging

void NorSliderScrollRect::BeginDrag(const PointerEvent& event) {
    isSliding = false;
    isDragMine = pageCount > 0 && DirectionOf(event, Direction::Horizontal) == Direction::Horizontal;
    // Passed on even if the drag is handled here, because Drag() may later hand over movement
    // beyond the first or last page.
    PassDrag(nextEventReceiver, PointerKind::BeginDrag, event);
    if (!isDragMine) return;
    isAutoMoving = false;
    Scroll::BeginDrag(event);
    dragStart = Position().x;
}

void NorSliderScrollRect::Drag(const PointerEvent& event) {
    const float way = event.position.x - event.pressPosition.x;
    const bool isPastEnd = (way > 0 && Position().x <= 0) || (way < 0 && Position().x >= 1);
    if (!isDragMine || isPastEnd) return PassDrag(nextEventReceiver, PointerKind::Drag, event);
    if (!std::exchange(isSliding, true)) {
        ShowPages(curPage - 1, curPage + 1);
        startSlideCallBack();
    }
    Scroll::Drag(event);
}

void NorSliderScrollRect::EndDrag(const PointerEvent& event) {
    PassDrag(nextEventReceiver, PointerKind::EndDrag, event);
    if (!std::exchange(isDragMine, false)) return;
    Scroll::EndDrag(event);
    const float way = Position().x - dragStart;
    // With a sensitivity of .1, a drag by .08 slides back to the same page and one by .12 turns.
    const int turn = std::abs(way) <= autoGotoSensivity ? 0 : way > 0 ? 1 : -1;
    if (isSliding || way != 0) ShowPage(std::clamp(curPage + turn, 1, pageCount), true);
}

}  // namespace common
