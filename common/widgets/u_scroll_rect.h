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

/// A row of a UScrollRect: it shows one number of the range, and another one when it is used again.
class IUScrollRectItem {
public:
    virtual ~IUScrollRectItem() = default;
    virtual Object* RectTrans() const = 0;
    virtual int ShowIndex() const = 0;
    virtual void RefreshShowIndex(int index) = 0;
    /// Where it stands for its present number; rows may zigzag.
    virtual float GetItemPosX() const { return 0; }
};

/// A row, as long as it lives.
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

/// A column of any length made of a few rows: one that leaves at an end comes back at the other with the next number.
/// The rows are the caller's:
///
///     scroll->SetShowContent(480, -2400);
///     scroll->InitData(rows, current, -700, 1, 5000, Bind<&HomeMenuUI::OnLevelPathSlide>(this));
///     scroll->StartRun();
///
/// Heights are those of the upper edge of a row, seen from the upper edge of what the rows lie in.
class UScrollRect : public Component, public PointerHandler {
public:
    using RangeHandler = Delegate<void(ChildItem lowest, ChildItem highest)>;

    float perItemH = 0, itemGapH = 0;
    IndexSortType indexSortType = IndexSortType::BigToSmall;  ///< from top to bottom
    int legMaxIndex = -1, legMinIndex = 1;                    ///< rows beyond are hidden; -1: no limit
    float topHideItemPosY = 0, downHideItemPosY = 0;          ///< rows are used again from here on

    bool isOpenInertia = false;          ///< runs on when it is let go
    float inertiaSliderSensitivity = 1;  ///< share of the way that is left, per second
    float scrollSlideInMoveP = 2;        ///< at most so many rows
    bool isOpenBound = false;            ///< can be pulled beyond its ends, and returns
    float boundSliderSensitivity = 50;   ///< as above
    float scrollSlideOverD = 1;          ///< how fast it stiffens there, per second
    float moveDisRatio = 1;              ///< way of the rows for that of the pointer
    bool vertical = true;                ///< can be dragged
    float autoMoveSpParam = 500;         ///< units a second

    bool isStartRun = false;

    // ---- before it starts

    /// Where rows are hidden above and below. The ends of the content come to lie a row within, if nobody says
    /// otherwise.
    void SetShowContent(float top, float bottom);
    /// For `itemCount` rows that come one by one. `centerIndex` stands at `centerPosY`; the content goes from the one
    /// bound to the other.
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
    /// The least height of the first row and the greatest of the last.
    void SetBoundComPos(float top, float bottom);
    void StartRun();

    // ---- while it runs

    /// Goes there by itself and then calls back, once. Refused while it does so already or comes back from an end.
    bool SetStartGoto(int index, float targetPosY, float speed, Delegate<void()> onEnd = {});
    /// It stays where it is, and the callback runs now.
    void ForceStopAutoGoto();
    /// Lets go of the rows.
    void DisableScroll();

    float GetItemStep() const { return perItemH + itemGapH; }
    /// The shown rows with the least and the greatest number.
    std::pair<ChildItem, ChildItem> GetShowRange() const;

    bool Handles(PointerKind kind) const override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override;
    bool Catch() override;

protected:
    /// In which line a number stands.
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
    /// Gives those that have left a number at the other end.
    void Reuse(bool isUp);
    void Place();
    bool IsLegal(int index) const;

    /// How far the first or the last row is from where it may not go beyond; below zero it is beyond.
    float RoomUntilEnd(bool isUp) const;
    float Pulled(float way);
    bool Return();
    void LetGo();

    std::vector<ChildItem> childItems;
    RangeHandler onShowRangeChanged;
    Delegate<void()> onGotoEnd;
    int minBoundIndex = 0, maxBoundIndex = 0;
    float topBoundPosY = 0, downBoundPosY = 0;

    double origin = 0;  ///< height of line 0
    Motion motion = Motion::None;
    float left = 0, sharpness = 0;  ///< the way that a glide has still to make, and the share of it per second
    float speed = 0;                ///< of the finger, units a second
    double lastDrag = 0;
    float stiffness = 0;
    int goal = 0;
    float goalHeight = 0;
};
DESCRIBE(UScrollRect, perItemH, itemGapH, indexSortType, legMaxIndex, legMinIndex, topHideItemPosY, downHideItemPosY,
         isOpenInertia, inertiaSliderSensitivity, scrollSlideInMoveP, isOpenBound, boundSliderSensitivity,
         scrollSlideOverD, moveDisRatio, vertical, autoMoveSpParam)

/// The same with several rows in a line. Numbers begin at 1.
class UScrollRectGrid : public UScrollRect {
public:
    std::vector<float> itemPosXs;  ///< of the columns, from left to right
    void SetItemPosXs(std::vector<float> places) { itemPosXs = std::move(places); }

protected:
    int RowOf(int index) const override;
    float PosXOf(const ChildItem& item) const override;
};
DESCRIBE(UScrollRectGrid, itemPosXs, perItemH, itemGapH, indexSortType, legMaxIndex, legMinIndex, topHideItemPosY,
         downHideItemPosY, isOpenInertia, inertiaSliderSensitivity, scrollSlideInMoveP, isOpenBound,
         boundSliderSensitivity, scrollSlideOverD, moveDisRatio, vertical, autoMoveSpParam)

}  // namespace common
