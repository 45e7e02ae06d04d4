/*
 * Slides a strip of pages behind a window, by call or by drag. SlideTo() sets the goal slot,
 * Arrive() hides the other pages, and TurnPage() updates the current page and reports it. With
 * Recycles(), TurnPage() also swaps the new page into the middle slot and renumbers its
 * neighbours, so that a few page objects serve any number of pages. Drags that the strip can't use
 * go to `parentScroll`. InitData() must run before the strip accepts drags.
 */
#include "common/widgets/nor_slider.h"

#include "common/widgets/drag_event_pass.h"

#include <algorithm>
#include <cmath>

namespace common {

namespace {
constexpr float slideSeconds = .2f;
}

// ---- the strip

void NorSliderHorMono::InitContent() {
    const Object* window = Content().Parent();
    if (!window) return;
    Transform& content = Content().transform;
    content.SetPivot(Vec2(.5f));
    content.SetAnchors({.5f, 0}, {.5f, 1});
    // Room for three pages and the gaps between them: a window of 700 with gaps of 20 gives 2140.
    // The anchors make the height follow the window.
    content.SetSizeDelta({3 * window->transform.Width() + 2 * pageGapX, 0});
    content.SetAnchoredPosition(Vec2(0));
}

void NorSliderHorMono::InitPages(int startPage) {
    if (objPageShows.size() != pages.size()) {
        objPageShows.clear();
        for (PageShow* page : Content().GetAll<PageShow>()) objPageShows.emplace_back(page);
    }
    for (size_t i = 0; i < pages.size(); ++i) {
        // TurnPage() swaps entries of `pages`, so the original order is restored from
        // `objPageShows`.
        pages[i] = i < objPageShows.size() ? objPageShows[i] : nullptr;
        if (!pages[i]) continue;
        pages[i]->transform.SetWidth(PageWidth());
        pages[i]->transform.SetAnchoredPosition({-RestOf(int(i)), 0});
        // When recycling, the middle slot gets `startPage`. A neighbour's number may be 0 or above
        // the page count, and PlaceContents() skips it then.
        pages[i]->curPageIndex = Recycles() ? startPage - Middle + int(i) : int(i) + 1;
    }
}

void NorSliderHorMono::InitData(int startPage, int count, Delegate<void(int)> onChanged, Delegate<void()> onStart,
                                Delegate<void()> onDown, Object* parent) {
    pageCount = count;
    onPageChanged = std::move(onChanged);
    onStartSlide = std::move(onStart);
    onPointerDown = std::move(onDown);
    parentScroll = parent;
    isHeld = false;
    InitPages(startPage);
    // Needs the page numbers from InitPages(), and already calls `onPageChanged` for the first
    // page.
    SlideTo(Recycles() ? int(Middle) : startPage - 1, true, false);
    isStartRun = true;
}

void NorSliderHorMono::SetPlace(float x) { Content().transform.SetAnchoredPosition({x, 0}); }

void NorSliderHorMono::StartMoving() {
    isMoving = true;
    for (const Ref<PageShow>& page : pages)
        if (page) page->object.SetActive(true);
    onStartSlide();
}

// ---- turning to a page

void NorSliderHorMono::ShowPageTw(int page, bool notify, bool animate) {
    if (page < 1 || page > pageCount) return;
    // Completes an unfinished slide first, so that the new goal is chosen relative to the page
    // that was coming in.
    if (isMoving && !isHeld) TurnPage();
    isHeld = false;  // ends the current drag
    int goal = page - 1;
    if (Recycles()) {
        goal = page == curPage ? Middle : page < curPage ? Left : Right;
        // A distant page is one slide away too. From page 3 to page 7 the right slot is numbered
        // 7, and after the turn its neighbours become 6 and 8.
        if (pages[size_t(goal)]) pages[size_t(goal)]->curPageIndex = page;
    }
    if (animate && goal != slot) StartMoving();
    SlideTo(goal, notify, animate);
}

void NorSliderHorMono::SlideTo(int goal, bool notify, bool animate) {
    KillTween(pageAnim);
    // Set before the strip gets there, so that an interrupted slide can still be completed from
    // `slot` and `notifies`.
    slot = goal;
    notifies = notify;
    isMoving = true;
    if (animate)
        pageAnim =
            MoveXTo(Content(), RestOf(slot), slideSeconds).OnRealTime().Then(Bind<&NorSliderHorMono::Arrive>(this));
    else
        Arrive();
}

void NorSliderHorMono::Arrive() {
    // Cleared before TurnPage() calls the handler. If the handler calls ShowPageTw(), that would
    // otherwise turn the page a second time.
    isMoving = false;
    SetPlace(RestOf(slot));
    for (size_t i = 0; i < pages.size(); ++i)
        if (pages[i]) pages[i]->object.SetActive(int(i) == slot);
    TurnPage();
}

void NorSliderHorMono::TurnPage() {
    KillTween(pageAnim);
    if (Recycles() && slot != Middle) {
        std::swap(pages[Middle], pages[size_t(slot)]);
        // Moves the strip by as much as the page has changed its place, so that nothing jumps on
        // the screen. If RestOf(slot) is -720 and the strip is at -500, it goes to 220, where the
        // page was before.
        SetPlace(Place() - RestOf(slot));
        slot = Middle;
        NumberNeighbours();
    }
    if (const Ref<PageShow>& shown = pages[size_t(slot)]) curPage = shown->curPageIndex;
    dragStart = Place();  // set first, because the handler may hide the page under a finger, which ends its drag
    if (notifies) onPageChanged(curPage);
}

void NorSliderHorMono::NumberNeighbours() {
    for (size_t i = 0; i < pages.size(); ++i) {
        if (!pages[i] || !pages[Middle]) continue;
        pages[i]->curPageIndex = pages[Middle]->curPageIndex + int(i) - Middle;
        pages[i]->transform.SetAnchoredPosition({-RestOf(int(i)), 0});
    }
}

void NorSliderHorMono::PlaceContents(const std::function<Object&(int page)>& contentOf) const {
    // Each pass asks `contentOf` again, so it must return the same object for a page both times.
    const auto forEach = [&](const auto& handle) {
        for (const Ref<PageShow>& place : pages)
            if (place && place->curPageIndex >= 1 && place->curPageIndex <= pageCount)
                handle(place->object, contentOf(place->curPageIndex));
    };
    // All contents are moved before any is hidden, so that none under a finger is hidden in between and loses the drag.
    forEach([](Object& place, Object& content) {
        if (content.Parent() != &place) content.PutInto(place);
    });
    forEach([](Object& place, Object& content) {
        for (Object* each : place.Children()) each->SetActive(each == &content);
    });
}

void NorSliderHorMono::Enabled() {
    // Disabled() ends the tween but leaves `isMoving` set. The slide is completed here without
    // animation.
    if (isMoving) SlideTo(slot, notifies, false);
}

/// A hidden strip gets no EndDrag, so the drag ends here for the outer list.
void NorSliderHorMono::Disabled() {
    KillTween(pageAnim);
    if (std::exchange(isHeld, false)) PassDrag(parentScroll, PointerKind::EndDrag, {});
}

// ---- dragging

bool NorSliderHorMono::Handles(PointerKind kind) const {
    return kind == PointerKind::BeginDrag || kind == PointerKind::Drag || kind == PointerKind::EndDrag ||
           (kind == PointerKind::Down && onPointerDown);
}

void NorSliderHorMono::OnPointer(PointerKind kind, const PointerEvent& event) {
    if (kind == PointerKind::Down) return onPointerDown();
    if (kind == PointerKind::BeginDrag)
        BeginDrag(event);
    else if (kind == PointerKind::Drag)
        Drag(event);
    else
        EndDrag(event);
}

void NorSliderHorMono::BeginDrag(const PointerEvent& event) {
    isHeld = isStartRun && DirectionOf(event, Direction::Horizontal) == Direction::Horizontal;
    // Passed on even if this strip takes the drag, because Drag() may later hand over movement
    // beyond the first or last page.
    PassDrag(parentScroll, PointerKind::BeginDrag, event);
    if (!isHeld) return;
    if (isMoving) TurnPage();  // the strip stays, but the page that was coming in becomes the current one
    dragStart = Place();
    dragged = 0;
    // Checked again because the handler called by TurnPage() may have ended the movement.
    if (isMoving) StartMoving();
}

void NorSliderHorMono::Drag(const PointerEvent& event) {
    if (!isHeld) return PassDrag(parentScroll, PointerKind::Drag, event);
    dragged += event.canvasMovement.x;
    // A higher slot means a smaller x. On the last page this is the rest position of `slot`
    // itself, so the strip can't be pulled further.
    const float least = RestOf(std::min<int>(Right, slot + pageCount - curPage));
    const float greatest = RestOf(std::max<int>(Left, slot - PagesBefore()));
    // `dragged` also counts movement beyond the limit, so the strip doesn't return until the
    // finger has come back by that much.
    const float wanted = dragStart + dragged, place = std::clamp(wanted, least, greatest);
    if (place != wanted) PassDrag(parentScroll, PointerKind::Drag, event);
    if (place == Place()) return;
    if (!isMoving) StartMoving();
    SetPlace(place);
}

void NorSliderHorMono::EndDrag(const PointerEvent& event) {
    PassDrag(parentScroll, PointerKind::EndDrag, event);
    // A drag that never moved the strip has nothing to settle.
    if (!std::exchange(isHeld, false) || !isMoving) return;
    const float way = Place() - dragStart, enough = sensitivity * Content().transform.Width();
    // Moving left leads to the next page. With a strip of 2140 and a sensitivity of .1, more than
    // 214 units are needed. Otherwise the strip slides back, and `onPageChanged` is called with
    // the same page.
    const int step = way < -enough ? 1 : way > enough ? -1 : 0;
    SlideTo(slot + std::clamp(step, -PagesBefore(), pageCount - curPage), true, true);
}

}  // namespace common
