/*
 * Scrolls a long list with few rows: a row that leaves at one edge gets an index that comes in at
 * the other. The heights derive from `origin`, which MoveBy() shifts before it reuses the rows,
 * places them and reports the range. `motion` tells what moves the list: a finger, a glide, the
 * return from beyond an end or the way to a target; the last two ignore the pointer.
 * SetShowContent() has to precede InitData(), which uses its edges, and Hang() and StartRun() come
 * after it.
 */
#include "common/widgets/u_scroll_rect.h"

#include <algorithm>
#include <cmath>

namespace common {

namespace {
constexpr float arrived = 1;          ///< a glide covers the last units in one step
constexpr float restSeconds = .1f;    ///< a finger that hasn't moved for this long has stopped
constexpr float longestStep = .1f;    ///< seconds
constexpr float unitsPerNotch = 160;  ///< of the wheel
// Also marks a glide as the wheel's: OnPointer() and Catch() compare `sharpness` with it.
constexpr float wheelSharpness = 16;
constexpr int longestWay = 40;  ///< lines that are scrolled through on the way to a distant target

// Rounds down for negative values too: -1 by 3 gives -1, not 0. Rows can get indices below 1 while
// they are reused, and these need rows of their own.
int FloorDiv(int value, int by) { return value >= 0 ? value / by : -((by - 1 - value) / by); }
}  // namespace

// ---- before it starts

void UScrollRect::SetShowContent(float top, float bottom) {
    topHideItemPosY = top;
    downHideItemPosY = bottom;
}

void UScrollRect::SetBoundComPos(float top, float bottom) {
    topBoundPosY = top;
    downBoundPosY = bottom;
}

void UScrollRect::InitData(int itemCount, int centerIndex, float centerPosY, int least, int greatest,
                           RangeHandler onChanged) {
    // The ends lie one row inside the edges at which rows disappear: edges of 100 and -600 with
    // rows of 100 give 0 and -500. To use other ends, call SetBoundComPos() after this.
    SetBoundComPos(topHideItemPosY - perItemH, downHideItemPosY + perItemH);
    childItems.assign(size_t(itemCount), {});
    minBoundIndex = least;
    maxBoundIndex = greatest;
    onShowRangeChanged = std::move(onChanged);
    // HeightOf() adds `origin`, so it has to be 0 while the distance is measured. Afterwards
    // HeightOf(centerIndex) equals `centerPosY`.
    origin = 0;
    origin = centerPosY - HeightOf(centerIndex);
}

void UScrollRect::Hang(const ChildItem& item) {
    Object* row = item.RectTrans();
    if (!row) return;
    const Vec2 size = row->transform.Size();
    row->transform.SetPivot({.5f, 1});
    row->transform.SetAnchor({.5f, 1});
    row->transform.SetSize(size);
    row->transform.SetAnchoredPosition({PosXOf(item), HeightOf(item.ShowIndex())});
}

void UScrollRect::StartRun() {
    isStartRun = true;
    motion = Motion::None;
    // Moves nothing, but places the rows and reports the first range, so the handler from
    // InitData() has to be set by now.
    MoveBy(0);
}

void UScrollRect::DisableScroll() {
    isStartRun = false;
    motion = Motion::None;
    // Dropped without being called, unlike in ForceStopAutoGoto().
    onGotoEnd = {};
    childItems.clear();
}

void UScrollRect::Disabled() {
    // Ends the hold as if the finger had been lifted; in `Held`, Step() does nothing and the wheel
    // is ignored.
    if (motion == Motion::Held) LetGo();
}

// ---- positions of the rows

float UScrollRect::HeightOf(int index) const {
    const float sign = indexSortType == IndexSortType::BigToSmall ? 1 : -1;
    return float(origin + double(RowOf(index)) * GetItemStep() * sign);
}

bool UScrollRect::IsLegal(int index) const {
    return (legMinIndex == -1 || index >= legMinIndex) && (legMaxIndex == -1 || index <= legMaxIndex);
}

std::pair<ChildItem, ChildItem> UScrollRect::GetShowRange() const {
    std::pair<ChildItem, ChildItem> range;
    bool isFirst = true;
    for (const ChildItem& item : childItems) {
        const int index = item.ShowIndex();
        if (!IsLegal(index)) continue;
        if (isFirst || index < range.first.ShowIndex()) range.first = item;
        if (isFirst || index > range.second.ShowIndex()) range.second = item;
        isFirst = false;
    }
    return range;
}

void UScrollRect::Reuse(bool isUp) {
    const int count = int(childItems.size());
    // Indices change by the number of items, which keeps them distinct: with 8 items in ascending
    // order, index 3 leaves at the top and comes back at the bottom as 11.
    const int onwards = isUp == (indexSortType == IndexSortType::BigToSmall) ? -count : count;
    const auto hasLeft = [&](int index) {
        return isUp ? HeightOf(index) >= topHideItemPosY : HeightOf(index) <= downHideItemPosY;
    };
    for (const ChildItem& item : childItems) {
        int index = item.ShowIndex();
        while (hasLeft(index)) index += onwards;
        if (index == item.ShowIndex()) continue;
        item.RefreshShowIndex(index);
        // A row outside the legal range keeps its index and is just hidden, so it appears again
        // when the list scrolls back.
        if (Object* row = item.RectTrans()) row->SetActive(IsLegal(index));
    }
}

void UScrollRect::Place() {
    for (const ChildItem& item : childItems)
        if (Object* row = item.RectTrans())
            row->transform.SetAnchoredPosition({PosXOf(item), HeightOf(item.ShowIndex())});
}

void UScrollRect::MoveBy(float way) {
    origin += way;
    // With a step of 0, a new index wouldn't change the height, and the loop in Reuse() would
    // never end.
    if (way != 0 && GetItemStep() > 0) Reuse(way > 0);
    Place();
    const auto [lowest, highest] = GetShowRange();
    onShowRangeChanged(lowest, highest);
}

// ---- the ends

float UScrollRect::RoomUntilEnd(bool isUp) const {
    // Moving up ends with the row that is lowest on the screen, which has the greatest index
    // unless the order is BigToSmall. If it is at -800 and the end at -500, 300 units are left; a
    // negative result means that the list is beyond the end.
    const bool isGreatest = isUp != (indexSortType == IndexSortType::BigToSmall);
    const float height = HeightOf(isGreatest ? maxBoundIndex : minBoundIndex);
    return isUp ? downBoundPosY - height : height - topBoundPosY;
}

/// Returns how far the list follows a drag. Beyond an end it follows less and less, and at most by the height of the
/// window.
float UScrollRect::LimitedDrag(float way) {
    const bool isUp = way > 0;
    const float room = RoomUntilEnd(isUp), sign = isUp ? 1 : -1;
    if (!isOpenBound) return sign * std::min(std::abs(way), std::max(room, 0.f));
    if (room > 0) {
        stiffness = 0;
    } else {
        const float seconds = float(std::min(Frame::Current().realTime - lastDrag, double(longestStep)));
        // Grows with the time spent pulling beyond the end: with a `scrollSlideOverD` of .5, it
        // reaches .5 after a second, and the list follows at half the finger's way.
        stiffness = std::clamp(stiffness + seconds * scrollSlideOverD, 0.f, std::min(scrollSlideOverD, 1.f));
        way *= 1 - stiffness;
    }
    return sign * std::min(std::abs(way), std::max(room + topBoundPosY - downBoundPosY, 0.f));
}

bool UScrollRect::Return() {
    if (!isOpenBound) return false;
    const float below = RoomUntilEnd(false), above = RoomUntilEnd(true);
    if (below >= 0 && above >= 0) return false;
    // If the list is too short to fill the window, both can be negative; the top end then wins.
    left = below < 0 ? -below : above;
    sharpness = boundSliderSensitivity;
    motion = Motion::Returning;
    return true;
}

// ---- dragging and the mouse wheel

bool UScrollRect::Handles(PointerKind kind) const {
    return kind == PointerKind::BeginDrag || kind == PointerKind::Drag || kind == PointerKind::EndDrag ||
           kind == PointerKind::Scroll;
}

void UScrollRect::OnPointer(PointerKind kind, const PointerEvent& event) {
    if (!isStartRun || motion == Motion::Returning || motion == Motion::Going) return;
    if (kind == PointerKind::Scroll) {
        if (motion == Motion::Held || event.wheel.y == 0) return;
        // Notches add up while the wheel's glide lasts, but what is left of a finger's glide is
        // discarded.
        if (motion != Motion::Gliding || sharpness != wheelSharpness) left = 0;
        left -= event.wheel.y * unitsPerNotch;
        sharpness = wheelSharpness;
        motion = Motion::Gliding;
    } else if (kind == PointerKind::EndDrag) {
        if (motion == Motion::Held) LetGo();
    } else if (vertical) {
        // A Drag can take hold as well, since the BeginDrag may have been ignored while the list
        // was returning or on its way to a target.
        if (motion != Motion::Held) {
            motion = Motion::Held;
            speed = stiffness = 0;
            lastDrag = Frame::Current().realTime;
        }
        if (kind == PointerKind::BeginDrag) return;
        const float way = event.canvasMovement.y * moveDisRatio;
        const float seconds = float(std::max(Frame::Current().realTime - lastDrag, .001));
        // Smooths the speed over several events: after .01 seconds the new value counts for a
        // fifth, from .05 seconds on it replaces the old one. The lower limit above avoids a
        // division by 0 within one frame.
        speed += (way / seconds - speed) * std::min(seconds * 20, 1.f);
        if (way != 0) MoveBy(LimitedDrag(way));
        lastDrag = Frame::Current().realTime;
    }
}

// Stops a glide and returns whether the list was moving faster than `aimable`. A glide of the
// wheel is stopped too, but gives false.
bool UScrollRect::Catch() {
    if (motion == Motion::Going) return autoMoveSpParam > aimable;  // a tap doesn't stop the way to a target
    if (motion != Motion::Gliding) return false;
    motion = Motion::None;
    return sharpness != wheelSharpness && std::abs(left) * sharpness > aimable;
}

/// Begins a glide at the speed of the finger, over at most `scrollSlideInMoveP` rows.
void UScrollRect::LetGo() {
    motion = Motion::None;
    if (Return() || !isOpenInertia || inertiaSliderSensitivity <= 0) return;
    if (Frame::Current().realTime - lastDrag > restSeconds) return;
    const float farthest = GetItemStep() * scrollSlideInMoveP;
    // A glide starts at `left` times `sharpness` units per second, so dividing by the sharpness
    // keeps the finger's speed: 2000 at a sharpness of 4 leaves 500 units to go.
    left = std::clamp(speed / inertiaSliderSensitivity, -farthest, farthest);
    sharpness = inertiaSliderSensitivity;
    motion = Motion::Gliding;
}

// ---- moving by itself

void UScrollRect::Step(float seconds) {
    if (motion == Motion::Gliding || motion == Motion::Returning)
        Glide(seconds);
    else if (motion == Motion::Going)
        GoOn(seconds);
}

void UScrollRect::Glide(float seconds) {
    const bool isReturning = motion == Motion::Returning;
    float way = std::abs(left) <= arrived ? left : left * std::min(sharpness * seconds, 1.f);
    if (!isReturning) {
        const float room = std::max(RoomUntilEnd(left > 0), 0.f);
        // Shortens the glide so that it stops exactly at the end instead of running beyond it.
        if (std::abs(way) >= room) left = way = std::copysign(room, left);
    }
    left -= way;
    if (left == 0) motion = Motion::None;
    MoveBy(way);
    // Not repeated after a return: a list shorter than the window can't satisfy both ends and
    // would move back and forth forever.
    if (motion == Motion::None && !isReturning) Return();
}

bool UScrollRect::SetStartGoto(int index, float targetPosY, float newSpeed, Delegate<void()> onEnd) {
    if (!isStartRun || childItems.empty() || motion == Motion::Returning || motion == Motion::Going) return false;
    goal = index;
    goalHeight = targetPosY;
    autoMoveSpParam = newSpeed;
    onGotoEnd = std::move(onEnd);
    motion = Motion::Going;

    // Skips most of a long way, because scrolling through thousands of rows would take minutes.
    const float way = goalHeight - HeightOf(goal), longest = GetItemStep() * longestWay;
    // With a step of 100 and a target 50000 units away, this jumps 46000 and leaves 4000 to
    // scroll.
    if (std::abs(way) > longest) MoveBy(way - std::copysign(longest, way));
    return true;
}

void UScrollRect::GoOn(float seconds) {
    const float way = goalHeight - HeightOf(goal);
    // At most one line per step, however long the frame took.
    const float farthest = std::min(GetItemStep(), seconds * autoMoveSpParam);
    if (std::abs(way) > farthest) return MoveBy(std::copysign(farthest, way));
    MoveBy(way);
    ForceStopAutoGoto();
}

void UScrollRect::ForceStopAutoGoto() {
    if (motion == Motion::Going) motion = Motion::None;
    // Reached at the target as well as on an early stop. `motion` and `onGotoEnd` are cleared
    // before the call, so the callback can start another way with SetStartGoto() without being
    // refused or losing its new callback.
    const Delegate<void()> ended = std::exchange(onGotoEnd, {});
    ended();
}

// ---- several items in a line

int UScrollRectGrid::RowOf(int index) const {
    const int columns = std::max(int(itemPosXs.size()), 1);
    // Indices count from 1: with three columns, 1 to 3 are in row 1, 4 is in row 2 and 0 is in row
    // 0.
    return FloorDiv(index - 1, columns) + 1;
}

float UScrollRectGrid::PosXOf(const ChildItem& item) const {
    if (itemPosXs.empty()) return item.PosX();
    const int columns = int(itemPosXs.size()), place = item.ShowIndex() - 1;
    // A remainder that stays positive: with three columns, index 0 has place -1 and gets the third
    // column, where % would give -1.
    return itemPosXs[size_t(place - FloorDiv(place, columns) * columns)];
}

}  // namespace common
