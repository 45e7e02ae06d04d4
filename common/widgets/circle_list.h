#pragma once
#include "common/common.h"
#include "engine/core/delegate.h"
#include "engine/core/describe.h"
#include "engine/scene/object.h"

#include <deque>
#include <string>
#include <vector>

namespace common {

/// Data of a row in a circular list.
struct HeDataType {
    int data_int = 0;
    std::string data_str;
};

class CircleListCtrlMono;

/// A row of a circular list. Each game shows the data in its own way.
class CircleListItemMono : public Component {
public:
    virtual void ShowData(const HeDataType& data) = 0;
    /// Moves the row down by one place, independently of the list.
    virtual void MoveToNext(float seconds = .1f);

    /// Sets the list whose row distance MoveToNext() uses. A list does this for its own rows.
    void ObjBindItemMonoCtrl(CircleListCtrlMono& list) { ctrlMono = &list; }
    void ObjBindItemMonoCtrl(const HeDataType& data, CircleListCtrlMono& list);

protected:
    Ref<CircleListCtrlMono> ctrlMono;
};

/// Shows a long queue in a short column that slides down row by row. The row that leaves at the bottom returns at the
/// top with the next data, until the queue is empty. The list needs one row more than are visible.
class CircleListCtrlMono : public Component {
public:
    /// Sets the maximum duration of the whole slide and the duration of one step, in seconds, and the gap between rows.
    void SetInitData(float newSliderMaxT, float newPerSliderT, float newItemGapY);
    /// Fills the rows from the bottom up with the first elements of the queue, and starts the slide if `startMove` is
    /// true. Logs an error if there are too few rows or elements.
    void InitItems(std::vector<CircleListItemMono*> items, std::deque<HeDataType> data, bool startMove);
    void StartMove();
    void StopMove();

    bool isStartSlider = false;
    Delegate<void()> onMoveStop;     ///< called when a slide has ended
    Delegate<void()> onShowNewData;  ///< called for each element taken from the queue

    /// Distance between one row and the next.
    float RankItemPosOff() const { return itemH + itemGapY; }
    const std::vector<Ref<CircleListItemMono>>& Rows() const { return rowItems; }

private:
    void Step(float seconds) override;
    /// Moves the lowest row to the top and gives it new data. Returns false if the queue is empty.
    bool BeginStep();
    HeDataType TakeNext();
    /// Places all rows at this distance above their resting positions.
    void Place(float above);

    float sliderMaxT = 0, perSliderT = 0, itemGapY = 0, itemH = 0;
    float perT = 0, stepTime = 0;
    std::deque<HeDataType> dataQueue;
    std::vector<Ref<CircleListItemMono>> rowItems;  ///< from top to bottom
};
DESCRIBE(CircleListCtrlMono)

}  // namespace common
