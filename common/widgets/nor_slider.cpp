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
    content.SetSizeDelta({3 * window->transform.Width() + 2 * pageGapX, 0});
    content.SetAnchoredPosition(Vec2(0));
}

void NorSliderHorMono::InitPages(int startPage) {
    if (objPageShows.size() != pages.size()) {
        objPageShows.clear();
        for (PageShow* page : Content().GetAll<PageShow>()) objPageShows.emplace_back(page);
    }
    for (size_t i = 0; i < pages.size(); ++i) {
        pages[i] = i < objPageShows.size() ? objPageShows[i] : nullptr;
        if (!pages[i]) continue;
        pages[i]->transform.SetWidth(PageWidth());
        pages[i]->transform.SetAnchoredPosition({-RestOf(int(i)), 0});
        pages[i]->curPageIndex = Recycles() ? startPage - Middle + int(i) : int(i) + 1;
    }
}

void NorSliderHorMono::InitData(int startPage, int count, Delegate<void(int)> onChanged, Delegate<void()> onStart,
                                Delegate<void()> onDown, Object* parent) {
    KillTween(pageAnim);
    pageCount = count;
    onPageChanged = std::move(onChanged);
    onStartSlide = std::move(onStart);
    onPointerDown = std::move(onDown);
    parentScroll = parent;
    isSliding = isDragMine = false;
    InitPages(startPage);
    SlideTo(Recycles() ? int(Middle) : startPage - 1, true, false);
    isStartRun = true;
}

void NorSliderHorMono::SetPlace(float x) { Content().transform.SetAnchoredPosition({x, 0}); }

void NorSliderHorMono::ShowAllPages() {
    for (const Ref<PageShow>& page : pages)
        if (page) page->object.SetActive(true);
}

// ---- to a page

void NorSliderHorMono::ShowPageTw(int page, bool notify, bool animate) {
    if (page < 1 || page > pageCount) return;
    isDragMine = isSliding = false;  // a finger that still holds the strip has lost it
    FinishSlide();
    int goal = page - 1;
    if (Recycles()) {
        goal = page == curPage ? Middle : page < curPage ? Left : Right;
        if (pages[size_t(goal)]) pages[size_t(goal)]->curPageIndex = page;
    }
    if (animate && goal != slot) {
        ShowAllPages();
        onStartSlide();
    }
    SlideTo(goal, notify, animate);
}

void NorSliderHorMono::SlideTo(int goal, bool notify, bool animate) {
    KillTween(pageAnim);
    slot = goal;
    notifies = notify;
    if (animate) {
        pageAnim =
            MoveXTo(Content(), RestOf(slot), slideSeconds).OnRealTime().Then(Bind<&NorSliderHorMono::Arrive>(this));
    } else {
        SetPlace(RestOf(slot));
        Arrive();
    }
}

void NorSliderHorMono::Arrive() {
    isCutShort = false;
    const float rest = Place() - RestOf(slot);
    if (Recycles() && slot != Middle) {
        std::swap(pages[Middle], pages[size_t(slot)]);
        slot = Middle;
        NumberNeighbours();
    }
    SetPlace(RestOf(slot) + rest);
    if (const Ref<PageShow>& shown = pages[size_t(slot)]) curPage = shown->curPageIndex;
    // A finger that has taken them on their way may lie on the page that they were leaving.
    for (size_t i = 0; i < pages.size(); ++i)
        if (pages[i]) pages[i]->object.SetActive(int(i) == slot || rest != 0);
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
    const auto forEach = [&](const auto& handle) {
        for (const Ref<PageShow>& place : pages)
            if (place && place->curPageIndex >= 1 && place->curPageIndex <= pageCount)
                handle(place->object, contentOf(place->curPageIndex));
    };
    // All move before any is hidden: what lies under a finger keeps it.
    forEach([](Object& place, Object& content) {
        if (content.Parent() != &place) content.PutInto(place);
    });
    forEach([](Object& place, Object& content) {
        for (Object* each : place.Children()) each->SetActive(each == &content);
    });
}

/// Whoever takes hold of a strip on its way finds it where it is, but with the new page as the present one.
void NorSliderHorMono::FinishSlide() {
    if (!pageAnim.IsRunning() && !isCutShort) return;
    KillTween(pageAnim);
    Arrive();
}

void NorSliderHorMono::Enabled() {
    if (isCutShort) SlideTo(slot, notifies, false);
}

void NorSliderHorMono::Disabled() {
    isCutShort |= pageAnim.IsRunning() || isSliding;
    KillTween(pageAnim);
    isDragMine = isSliding = false;
}

// ---- by hand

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
    PassDrag(parentScroll, PointerKind::BeginDrag, event);
    isSliding = false;
    isDragMine = isStartRun && DirectionOf(event, Direction::Horizontal) == Direction::Horizontal;
    if (!isDragMine) return;
    FinishSlide();
    dragStart = Place();
    dragged = 0;
    if (dragStart != RestOf(slot)) StartSliding();  // taken on its way it has to come to rest
}

void NorSliderHorMono::StartSliding() {
    if (std::exchange(isSliding, true)) return;
    ShowAllPages();
    onStartSlide();
}

void NorSliderHorMono::Drag(const PointerEvent& event) {
    if (!isDragMine) return PassDrag(parentScroll, PointerKind::Drag, event);
    dragged += event.canvasMovement.x;
    const bool isPastEnd = (dragged < 0 && curPage == pageCount) || (dragged > 0 && curPage == 1);
    if (isPastEnd) {
        SetPlace(dragStart);
        return PassDrag(parentScroll, PointerKind::Drag, event);
    }
    if (dragged == 0) return;
    StartSliding();
    const float rest = RestOf(slot), width = PageWidth();
    // Taken on a long way it may still be further off.
    const float least = std::min(dragStart, rest - width), greatest = std::max(dragStart, rest + width);
    SetPlace(std::clamp(dragStart + dragged, least, greatest));
}

void NorSliderHorMono::EndDrag(const PointerEvent& event) {
    PassDrag(parentScroll, PointerKind::EndDrag, event);
    isDragMine = false;
    if (!std::exchange(isSliding, false)) return;
    const float way = Place() - dragStart;
    const bool turns = std::abs(way) > sensitivity * Content().transform.Width();
    SlideTo(turns ? slot + (way < 0 ? 1 : -1) : slot, true, true);
}

}  // namespace common
