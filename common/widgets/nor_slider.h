#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/motion/tween.h"
#include "engine/ui/pointer.h"

#include <algorithm>
#include <array>
#include <functional>
#include <vector>

namespace common {

/// One of the three places in which a slider shows its pages.
class PageShow : public Component {
public:
    int curPageIndex = 0;  ///< the page that is shown here, from 1
};
DESCRIBE(PageShow)

/// A strip of pages. Dragging turns one page at a time, and code can turn to any page. Three places show all pages: up
/// to three pages have a place each; with more, the current page is in the middle between its neighbours.
///
///     slider->InitData(2, 4, Bind<&HomeMenuUI::RefreshPageShow>(this), Bind<&HomeMenuUI::OnPageDragStart>(this));
class NorSliderHorMono : public Component, public PointerHandler {
public:
    Ref<Object> contentRect;  ///< the object that moves; by default this one
    float pageGapX = 0;
    float sensitivity = .1f;                  ///< shortest drag that turns the page; fraction of the content's width
    std::vector<Ref<PageShow>> objPageShows;  ///< the three places; by default those below the content
    int firstPage = 1;                        ///< the first page that can be reached by dragging

    /// Makes the strip three times as wide as the window around it.
    void InitContent();
    /// `onPageChanged` is called immediately, and after every drag. `onStartSlide` is called when the pages begin to
    /// move, which makes the neighbours visible. Drags that don't turn a page here are passed to `parentScroll`.
    void InitData(int startPage, int pageCount, Delegate<void(int)> onPageChanged, Delegate<void()> onStartSlide = {},
                  Delegate<void()> onPointerDown = {}, Object* parentScroll = nullptr);

    /// Turns to a page. With `notify`, `onPageChanged` is called when it is reached; without `animate`, it appears
    /// immediately. Does nothing if there is no such page.
    void ShowPageTw(int page, bool notify, bool animate);
    int CurPage() const { return curPage; }
    /// Moves the content of each page to the place that currently shows the page. Called by the handlers given to
    /// InitData().
    void PlaceContents(const std::function<Object&(int page)>& contentOf) const;

    bool isStartRun = false;  ///< whether the strip can be dragged

    bool Handles(PointerKind kind) const override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override;

private:
    enum Slot { Left, Middle, Right };

    void Enabled() override;
    void Disabled() override;
    bool Recycles() const { return pageCount > 3; }
    int PagesBefore() const { return std::max(curPage - firstPage, 0); }
    Object& Content() const { return contentRect ? *contentRect.Get() : object; }
    float PageWidth() const { return Content().transform.Width() / 3; }
    float RestOf(int slot) const { return PageWidth() * float(Middle - slot); }
    float Place() const { return Content().transform.AnchoredPosition().x; }
    void SetPlace(float x);

    void InitPages(int startPage);
    void NumberNeighbours();
    void StartMoving();
    void SlideTo(int slot, bool notify, bool animate);
    void Arrive();
    /// Makes the page that the strip is moving to the current one, wherever the strip is.
    void TurnPage();

    void BeginDrag(const PointerEvent& event);
    void Drag(const PointerEvent& event);
    void EndDrag(const PointerEvent& event);

    std::array<Ref<PageShow>, 3> pages;  ///< from left to right
    int pageCount = 0, curPage = 0, slot = Middle;
    Delegate<void(int)> onPageChanged;
    Delegate<void()> onStartSlide, onPointerDown;
    Ref<Object> parentScroll;
    Tween pageAnim;
    bool notifies = false;

    bool isMoving = false;  ///< all pages are visible; if hidden meanwhile, true until the strip is shown again
    bool isHeld = false;    ///< whether a finger holds the strip
    float dragStart = 0, dragged = 0;
};
DESCRIBE(NorSliderHorMono, contentRect, pageGapX, sensitivity, objPageShows)

}  // namespace common
