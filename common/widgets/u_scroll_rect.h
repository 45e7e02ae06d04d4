#pragma once
#include "common/common.h"
#include "engine/core/delegate.h"
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "engine/ui/pointer.h"

#include <concepts>
#include <utility>
#include <vector>

namespace common {

/// A row of a UScrollRect. It shows one index of the range, and another one when it is reused.
class IUScrollRectItem {
public:
    virtual ~IUScrollRectItem() = default;
    virtual Object* RectTrans() const = 0;
    virtual int ShowIndex() const = 0;
    virtual void RefreshShowIndex(int index) = 0;
    /// Returns the horizontal position of the row for its current index, so that rows can form a zigzag.
    virtual float GetItemPosX() const { return 0; }
};

/// A reference to a row, which does nothing once the row is destroyed.
class ChildItem {
public:
    ChildItem() = default;
    template <std::derived_from<IUScrollRectItem> Item>
    explicit ChildItem(Item& item) : life(&item), item(&item) {}

    Object* RectTrans() const { return life ? item->RectTrans() : nullptr; }
    int ShowIndex() const { return life ? item->ShowIndex() : 0; }
    void RefreshShowIndex(int index) const {
        if (life) item->RefreshShowIndex(index);
    }
    float PosX() const { return life ? item->GetItemPosX() : 0; }

private:
    Ref<Tracked> life;
    IUScrollRectItem* item = nullptr;
};

enum class IndexSortType { BigToSmall, SmallToBig };
constexpr NameTable<IndexSortType, 2> NamesOf(IndexSortType) {
    return {{{IndexSortType::BigToSmall, "BigToSmall"}, {IndexSortType::SmallToBig, "SmallToBig"}}};
}

/// A scrolling column of any length that needs only a few rows: one that leaves at an end returns at the other with the
/// next index. The rows are created by the caller:
///
///     scroll->SetShowContent(480, -2400);
///     scroll->InitData(rows, current, -700, 1, 5000, Bind<&HomeMenuUI::OnLevelPathSlide>(this));
///     scroll->StartRun();
///
/// The height of a row is that of its upper edge, relative to the upper edge of the object that contains the rows.
class UScrollRect : public Component, public PointerHandler {
public:
    using RangeHandler = Delegate<void(ChildItem lowest, ChildItem highest)>;

    float perItemH = 0, itemGapH = 0;
    IndexSortType indexSortType = IndexSortType::BigToSmall;  ///< order from top to bottom
    int legMaxIndex = -1, legMinIndex = 1;                    ///< rows beyond these indices are hidden; -1: no limit
    float topHideItemPosY = 0, downHideItemPosY = 0;          ///< heights at which rows leave the window and are reused

    bool isOpenInertia = false;          ///< keeps moving when it is released
    float inertiaSliderSensitivity = 1;  ///< fraction of the remaining distance that is covered per second
    float scrollSlideInMoveP = 2;        ///< longest glide after a release, in rows
    bool isOpenBound = false;            ///< can be pulled beyond its ends, and then returns
    float boundSliderSensitivity = 50;   ///< fraction of the way back that is covered per second
    float scrollSlideOverD = 1;          ///< how fast the resistance beyond an end grows, per second
    float moveDisRatio = 1;              ///< movement of the rows relative to that of the pointer
    bool vertical = true;                ///< can be dragged
    float autoMoveSpParam = 500;         ///< speed of SetStartGoto(), in units per second

    bool isStartRun = false;

    // ---- before it starts

    /// Sets the heights at which rows are hidden at the top and bottom. By default the ends of the content stop one row
    /// inside of them.
    void SetShowContent(float top, float bottom);
    /// Prepares for `itemCount` rows, which are added by InitChildRect(). The row for `centerIndex` is placed at
    /// `centerPosY`. The content extends from one bound index to the other.
    void InitData(int itemCount, int centerIndex, float centerPosY, int minBoundIndex, int maxBoundIndex,
                  RangeHandler onShowRangeChanged);
    template <class Item>
    void InitData(const std::vector<Item*>& items, int centerIndex, float centerPosY, int minBoundIndex,
                  int maxBoundIndex, RangeHandler onShowRangeChanged) {
        InitData(int(items.size()), centerIndex, centerPosY, minBoundIndex, maxBoundIndex,
                 std::move(onShowRangeChanged));
        for (size_t i = 0; i < items.size(); ++i) InitChildRect(*items[i], int(i));
    }
    template <class Item>
    void InitChildRect(Item& item, int slot) {
        childItems[size_t(slot)] = ChildItem(item);
        Hang(childItems[size_t(slot)]);
    }
    /// Limits scrolling: the first row can't move below `top`, and the last row can't move above `bottom`.
    void SetBoundComPos(float top, float bottom);
    void StartRun();

    // ---- while it runs

    /// Scrolls until the row for `index` is at `targetPosY`, and then calls `onEnd` once. Returns false if the list is
    /// already scrolling by itself or returning from an end.
    bool SetStartGoto(int index, float targetPosY, float speed, Delegate<void()> onEnd = {});
    /// Stops the movement started by SetStartGoto() where it is, and calls its callback.
    void ForceStopAutoGoto();
    /// Stops scrolling and forgets the rows.
    void DisableScroll();

    float GetItemStep() const { return perItemH + itemGapH; }
    /// The visible rows with the lowest and the highest index.
    std::pair<ChildItem, ChildItem> GetShowRange() const;

    bool Handles(PointerKind kind) const override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override;
    bool Catch() override;

protected:
    /// Returns the line in which an index is shown.
    virtual int RowOf(int index) const { return index; }
    virtual float PosXOf(const ChildItem& item) const { return item.PosX(); }

private:
    enum class Motion { None, Held, Gliding, Returning, Going };

    void Step(float seconds) override;
    void Disabled() override;
    void Glide(float seconds);
    void GoOn(float seconds);

    void Hang(const ChildItem& item);
    float HeightOf(int index) const;
    void MoveBy(float way);
    /// Gives rows that have left at one end an index at the other end.
    void Reuse(bool isUp);
    void Place();
    bool IsLegal(int index) const;

    /// How far the list can still move until it reaches its end. Negative if it is beyond the end.
    float RoomUntilEnd(bool isUp) const;
    float LimitedDrag(float way);
    bool Return();
    void LetGo();

    std::vector<ChildItem> childItems;
    RangeHandler onShowRangeChanged;
    Delegate<void()> onGotoEnd;
    int minBoundIndex = 0, maxBoundIndex = 0;
    float topBoundPosY = 0, downBoundPosY = 0;

    double origin = 0;  ///< height of line 0
    Motion motion = Motion::None;
    float left = 0, sharpness = 0;  ///< remaining way of a glide, and the fraction of it that is covered per second
    float speed = 0;                ///< speed of the finger, in units per second
    double lastDrag = 0;
    float stiffness = 0;
    int goal = 0;
    float goalHeight = 0;
};
DESCRIBE(UScrollRect, perItemH, itemGapH, indexSortType, legMaxIndex, legMinIndex, topHideItemPosY, downHideItemPosY,
         isOpenInertia, inertiaSliderSensitivity, scrollSlideInMoveP, isOpenBound, boundSliderSensitivity,
         scrollSlideOverD, moveDisRatio, vertical, autoMoveSpParam)

/// A UScrollRect with several items in each line. The first index is 1.
class UScrollRectGrid : public UScrollRect {
public:
    std::vector<float> itemPosXs;  ///< horizontal positions of the columns, from left to right
    void SetItemPosXs(std::vector<float> places) { itemPosXs = std::move(places); }

protected:
    int RowOf(int index) const override;
    float PosXOf(const ChildItem& item) const override;
};
DESCRIBE(UScrollRectGrid, itemPosXs, perItemH, itemGapH, indexSortType, legMaxIndex, legMinIndex, topHideItemPosY,
         downHideItemPosY, isOpenInertia, inertiaSliderSensitivity, scrollSlideInMoveP, isOpenBound,
         boundSliderSensitivity, scrollSlideOverD, moveDisRatio, vertical, autoMoveSpParam)

}  // namespace common
