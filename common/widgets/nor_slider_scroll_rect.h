#pragma once
#include "common/common.h"
#include "engine/ui/scroll.h"

#include <vector>

namespace common {

/// A scroll area that always stops at a whole page. The pages are the children of its content, side by side. It
/// replaces the plain scroll area on the same object.
class NorSliderScrollRect : public Scroll {
public:
    float perPageW = 0, pageGapW = 0;
    float autoGotoSpParam = 0;      ///< fraction of the way to the page that is covered per second; 0: 100
    float autoGotoSensivity = 0;    ///< shortest drag that turns the page, as a fraction of the scrollable length
    Ref<Object> nextEventReceiver;  ///< gets the drags that don't turn a page here

    /// Shows a page, counted from 1. By default there are as many pages as the content has children.
    void InitData(int startPage, int pageCount = -1);
    /// Turns to a page, counted from 1. Does nothing if there is no such page.
    void ShowPage(int page, bool animate);
    int CurPage() const { return curPage; }

    /// Sets the callback that gets the new page as soon as it is chosen, before the slide to it has ended.
    void AddAfterSlideComCallBack(Delegate<void(int)> callback) { afterSlideComCallBack = std::move(callback); }
    /// Sets the callback that is called once for every drag that moves the pages.
    void AddStartSlideCallBack(Delegate<void()> callback) { startSlideCallBack = std::move(callback); }
    void SetNextEventReceiver(Object* receiver) { nextEventReceiver = receiver; }

    /// Handles drags, but leaves the mouse wheel to the lists on the pages.
    bool Handles(PointerKind kind) const override { return kind != PointerKind::Scroll && Scroll::Handles(kind); }

protected:
    void Created() override;
    void Disabled() override;
    void Step(float seconds) override;
    void BeginDrag(const PointerEvent& event) override;
    void Drag(const PointerEvent& event) override;
    void EndDrag(const PointerEvent& event) override;

private:
    float PlaceOf(int page) const { return (perPageW + pageGapW) * float(1 - page); }
    void SetPlace(float x);
    /// Shows the pages from `first` to `last`. All others are scaled to 0: they aren't drawn, but keep their space in
    /// the strip.
    void ShowPages(int first, int last);

    int pageCount = 0, curPage = 1;
    Delegate<void(int)> afterSlideComCallBack;
    Delegate<void()> startSlideCallBack;
    float dragStart = 0;
    bool isAutoMoving = false, isDragMine = false, isSliding = false;
};
DESCRIBE(NorSliderScrollRect, perPageW, pageGapW, autoGotoSpParam, autoGotoSensivity, nextEventReceiver)

}  // namespace common
