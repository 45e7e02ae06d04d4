#pragma once
#include "common/common.h"
#include "engine/ui/scroll.h"

#include <vector>

namespace common {

/// A scroll area that comes to rest on whole pages: the children of its content, side by side. It takes the place of
/// the plain one on the same object.
class NorSliderScrollRect : public Scroll {
public:
    float perPageW = 0, pageGapW = 0;
    float autoGotoSpParam = 0;      ///< share of the way to the page that is made per second; 0: 100
    float autoGotoSensivity = 0;    ///< a longer drag turns the page; share of what can be scrolled
    Ref<Object> nextEventReceiver;  ///< gets the drags that turn no page here

    /// -1: as many pages as the content has children.
    void InitData(int startPage, int pageCount = -1);
    /// Pages that there are not are ignored.
    void ShowPage(int page, bool animate);
    int CurPage() const { return curPage; }

    /// Told the page as soon as it is chosen.
    void AddAfterSlideComCallBack(Delegate<void(int)> callback) { afterSlideComCallBack = std::move(callback); }
    /// Once for every drag that moves the pages.
    void AddStartSlideCallBack(Delegate<void()> callback) { startSlideCallBack = std::move(callback); }
    void SetNextEventReceiver(Object* receiver) { nextEventReceiver = receiver; }

    /// The wheel is left to the lists on the pages.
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
    /// The others are out of sight, so that nobody draws them. They keep their room in the strip.
    void ShowPages(int first, int last);

    int pageCount = 0, curPage = 1;
    Delegate<void(int)> afterSlideComCallBack;
    Delegate<void()> startSlideCallBack;
    float dragStart = 0;
    bool isAutoMoving = false, isDragMine = false, isSliding = false;
};
DESCRIBE(NorSliderScrollRect, perPageW, pageGapW, autoGotoSpParam, autoGotoSensivity, nextEventReceiver)

}  // namespace common
