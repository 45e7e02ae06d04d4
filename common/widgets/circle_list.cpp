/*
 * Slides a column of rows downwards and reuses the lowest row at the top for the next element of
 * the queue. InitItems() fills the rows and must come before StartMove(), which fixes the duration
 * of a step. Step() then moves the rows each frame and calls BeginStep() whenever a step is
 * complete, until the queue is empty and StopMove() puts the rows at rest.
 */
#include "common/widgets/circle_list.h"

#include "engine/motion/tween.h"

#include <algorithm>

namespace common {

// ---- a row

void CircleListItemMono::MoveToNext(float seconds) {
    if (!ctrlMono) return;
    const float y = transform.AnchoredPosition().y - ctrlMono->RankItemPosOff();
    MoveYTo(object, y, seconds).Eased(Ease::Linear);
}

void CircleListItemMono::ObjBindItemMonoCtrl(const HeDataType& data, CircleListCtrlMono& list) {
    ObjBindItemMonoCtrl(list);
    ShowData(data);
}

// ---- the list

void CircleListCtrlMono::SetInitData(float newSliderMaxT, float newPerSliderT, float newItemGapY) {
    sliderMaxT = newSliderMaxT;
    perSliderT = newPerSliderT;
    itemGapY = newItemGapY;
}

void CircleListCtrlMono::InitItems(std::vector<CircleListItemMono*> items, std::deque<HeDataType> data,
                                   bool startMove) {
    constexpr std::string_view place = "Error[CircleListCtrlMono-InitItems]:";
    if (data.empty()) return Console::Error("{}展示的数据队列为空!!!", place);
    if (items.size() < 2) return Console::Error("{}用于展示的item列表为空!!!", place);
    // The spare row gets no data at first, so 4 rows need at least 3 elements.
    if (data.size() + 1 < items.size())
        return Console::Error("{}数据队列的个数必须大于或者等于展示item的个数!!!：{}:{}", place, data.size(),
                              items.size());

    const Vec2 rowSize = items[0]->transform.Size();
    itemH = rowSize.y;
    dataQueue = std::move(data);
    rowItems.assign(items.begin(), items.end());
    isStartSlider = false;
    transform.SetSize({rowSize.x, itemGapY + RankItemPosOff() * float(items.size() - 1)});
    for (size_t i = items.size(); i-- > 0;) {
        CircleListItemMono& row = *items[i];
        row.object.PutInto(object);
        row.object.MoveToBack();
        row.transform.SetPivot({.5f, 0});
        row.transform.SetAnchor({.5f, 0});
        if (i + 1 == items.size())
            row.ObjBindItemMonoCtrl(*this);  // the spare row, below the edge
        else
            row.ObjBindItemMonoCtrl(TakeNext(), *this);
    }
    // With 4 rows of height 90 and a gap of 10, the column is 310 high and the rows stand at 210,
    // 110, 10 and -90, the last one just below the edge.
    Place(0);
    if (startMove) StartMove();
}

HeDataType CircleListCtrlMono::TakeNext() {
    HeDataType next = std::move(dataQueue.front());
    dataQueue.pop_front();
    // The element has already left the queue here, but its row doesn't show it yet.
    onShowNewData();
    return next;
}

void CircleListCtrlMono::Place(float above) {
    const float top = transform.Height();
    for (size_t i = 0; i < rowItems.size(); ++i)
        if (rowItems[i]) rowItems[i]->transform.SetAnchoredPosition({0, top - RankItemPosOff() * float(i + 1) + above});
}

void CircleListCtrlMono::StartMove() {
    if (isStartSlider || dataQueue.empty()) return;
    // With a maximum of 3 seconds and .2 per step, 30 elements take .1 each, while 10 elements
    // keep .2.
    perT = std::min(perSliderT, sliderMaxT / float(dataQueue.size()));
    stepTime = 0;
    isStartSlider = perT > 0;
    if (isStartSlider) BeginStep();
}

bool CircleListCtrlMono::BeginStep() {
    if (dataQueue.empty()) return false;
    std::ranges::rotate(rowItems, rowItems.end() - 1);
    if (const Ref<CircleListItemMono> top = rowItems.front()) {
        top->object.MoveToBack();
        top->ShowData(TakeNext());
    } else {
        // The element is used up even if its row is gone, so the slide keeps its length.
        TakeNext();
    }
    Place(RankItemPosOff());
    return true;
}

void CircleListCtrlMono::Step(float seconds) {
    if (!isStartSlider) return;
    stepTime += seconds;
    // A long frame can complete several steps: .25 seconds at .1 per step begin two, and the
    // remaining .05 puts the rows halfway through the second.
    while (stepTime >= perT) {
        stepTime -= perT;
        if (!BeginStep()) return StopMove();
    }
    Place(RankItemPosOff() * (1 - stepTime / perT));
}

void CircleListCtrlMono::StopMove() {
    // Cleared first, so onMoveStop is called once for each slide and may start another.
    if (!std::exchange(isStartSlider, false)) return;
    Place(0);
    onMoveStop();
}

}  // namespace common
