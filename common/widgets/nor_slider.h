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
    int curPageIndex = 0;  ///< the page that stands there, from 1
};
DESCRIBE(PageShow)

/// A strip of pages that is turned by one with the finger, and to any page by code. Three places serve all pages: up to
/// three have one each; of more pages the present one stands in the middle between its neighbours.
///
///     slider->InitData(2, 4, Bind<&HomeMenuUI::RefreshPageShow>(this), Bind<&HomeMenuUI::OnPageDragStart>(this));
class NorSliderHorMono : public Component, public PointerHandler {
public:
    Ref<Object> contentRect;  ///< what moves; the object itself, if nobody says otherwise
    float pageGapX = 0;
    float sensitivity = .1f;                  ///< a longer drag turns the page; share of the content's width
    std::vector<Ref<PageShow>> objPageShows;  ///< those below the content, if nobody says otherwise
    int firstPage = 1;                        ///< the finger gets no further back

    /// Makes the strip three times as wide as the window around it.
    void InitContent();
    /// `onPageChanged` is told at once, and after every drag. `onStartSlide` is told when pages begin to move: the
    /// neighbours are seen from then on. Drags that turn no page here go to `parentScroll`.
    void InitData(int startPage, int pageCount, Delegate<void(int)> onPageChanged, Delegate<void()> onStartSlide = {},
                  Delegate<void()> onPointerDown = {}, Object* parentScroll = nullptr);

    /// Pages that there are not are ignored.
    void ShowPageTw(int page, bool notify, bool animate);
    int CurPage() const { return curPage; }
    /// Brings what belongs on the pages to the places that show them now. For the handlers.
    void PlaceContents(const std::function<Object&(int page)>& contentOf) const;

    bool isStartRun = false;  ///< can be dragged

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
    /// The page to which the strip is on its way is the present one from now on, wherever the strip is.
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

    bool isMoving = false;  ///< not at rest yet: all pages are seen. When it is hidden, until it is seen again
    bool isHeld = false;    ///< by a finger
    float dragStart = 0, dragged = 0;
};
DESCRIBE(NorSliderHorMono, contentRect, pageGapX, sensitivity, objPageShows)

}  // namespace common
