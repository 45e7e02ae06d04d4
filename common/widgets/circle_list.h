#pragma once
#include "common/common.h"
#include "engine/core/delegate.h"
#include "engine/core/describe.h"
#include "engine/scene/object.h"

#include <deque>
#include <string>
#include <vector>

namespace common {

/// What a row of a circular list shows.
struct HeDataType {
    int data_int = 0;
    std::string data_str;
};

class CircleListCtrlMono;

/// A row of a circular list. Each game shows the data in its own way.
class CircleListItemMono : public Component {
public:
    virtual void ShowData(const HeDataType& data) = 0;
    /// One place down, outside the slide of the list.
    virtual void MoveToNext(float seconds = .1f);

    /// Rows of the list itself are bound by it.
    void ObjBindItemMonoCtrl(CircleListCtrlMono& list) { ctrlMono = &list; }
    void ObjBindItemMonoCtrl(const HeDataType& data, CircleListCtrlMono& list);

protected:
    Ref<CircleListCtrlMono> ctrlMono;
};

/// Shows a long queue in a short column that slides down row by row: the row that leaves below comes back at the top
/// with the next of the queue, until that is empty. One row more is needed than is seen.
class CircleListCtrlMono : public Component {
public:
    /// Seconds that the whole slide may take, and that one step is to take; the gap between rows.
    void SetInitData(float newSliderMaxT, float newPerSliderT, float newItemGapY);
    /// The first of the queue stands at the bottom. Too few rows or data are refused, with a line.
    void InitItems(std::vector<CircleListItemMono*> items, std::deque<HeDataType> data, bool startMove);
    void StartMove();
    void StopMove();

    bool isStartSlider = false;
    Delegate<void()> onMoveStop;     ///< after a slide
    Delegate<void()> onShowNewData;  ///< for each that leaves the queue

    /// From row to row.
    float RankItemPosOff() const { return itemH + itemGapY; }
    const std::vector<Ref<CircleListItemMono>>& Rows() const { return rowItems; }

private:
    void Step(float seconds) override;
    /// The lowest row goes to the top, with new data. False when there are none.
    bool BeginStep();
    HeDataType TakeNext();
    /// All rows, that much above their places.
    void Place(float above);

    float sliderMaxT = 0, perSliderT = 0, itemGapY = 0, itemH = 0;
    float perT = 0, stepTime = 0;
    std::deque<HeDataType> dataQueue;
    std::vector<Ref<CircleListItemMono>> rowItems;  ///< from the top
};
DESCRIBE(CircleListCtrlMono)

}  // namespace common
