/*
 * Turns touches into moves on the board of the running level. OnTouchBegin records in swipe what
 * lies under the finger; OnTouchMove either drags the row of baskets or feeds points along the
 * path to UseFinger, which puts things in or takes them out depending on IsRecallState. OnTouchEnd
 * saves the result and handles taps, which open the doors or a compartment or choose a basket.
 * Without a board from Validate, touches do nothing. Handlers may block the input or end the
 * level, so board, swipe and isBlocked are checked again on the way.
 */
#include "sorting/level/placing/move_control.h"

#include "common/tables/table.h"
#include "engine/core/task.h"
#include "engine/physics/box.h"
#include "engine/platform/window.h"
#include "framework/input/input_manager.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/tools/utils.h"
#include "sorting/base/sound/audio_help.h"
#include "sorting/base/sound/vibration.h"
#include "sorting/global_event_type.h"
#include "sorting/player/progress/level_data.h"

#include <algorithm>
#include <array>

namespace sorting {

namespace {

constexpr float tapReach = .025f;   ///< share of the window's height, which the closet fills, that a tap may move
constexpr float swipeStep = .012f;  ///< quick swipes are split into steps of this share of the window's width

/// Returns the nearest T with a box under the finger, or nullptr.
template <class T>
T* Under(const Camera& camera, Vec2 point, int layer) {
    std::array<BoxHit, 16> hits;
    const size_t count = Boxes::Instance().AllHits(camera.RayThrough(point), hits, 1000, 1u << layer);
    for (size_t i = 0; i < count; ++i)
        if (T* found = hits[i].box->object.template Get<T>()) return found;
    return nullptr;
}

SceneObjFinder& Stage() { return SceneObjFinder::Instance(); }

}  // namespace

void MoveControl::OnInit() {
    InputManager& input = InputManager::Instance();
    input.onTouchBegin.Add(Bind<&MoveControl::OnTouchBegin>(this));
    input.onTouchMove.Add(Bind<&MoveControl::OnTouchMove>(this));
    input.onTouchEnd.Add(Bind<&MoveControl::OnTouchEnd>(this));
}

void MoveControl::OnDispose() {
    // DisValidate alone leaves the filters and handlers in place, so they survive the change of
    // level in Validate. Here they go too.
    DisValidate();
    isBlocked = false;
    allowsGrid = nullptr;
    allowsBasket = nullptr;
    for (Handlers<>* each : {&onGridOpened, &onGridClosed, &onBasketChosen, &onRecallSwitched, &onPut, &onTakenBack,
                             &onWrongBasket, &onOtherGridTapped, &onSwipeEnd, &onRowMoved})
        each->Clear();
}

void MoveControl::Updata(float seconds, float) {
    if (!board) return;
    if (Stage().FitWindow()) board->row.Fit();
    board->row.Step(seconds);
}

void MoveControl::Validate(const ClosetConfig& row, const ClosetBoard::Setting& setting) {
    DisValidate();
    board = std::make_unique<ClosetBoard>(row, setting);
}

void MoveControl::DisValidate() {
    // References to parts of the old closet and row are dropped before the board itself goes.
    curGridEntity = nullptr;
    selectedBasket = basketBeforeRecall = nullptr;
    isOpenFridge = IsRecallState = false;
    swipe.reset();
    board.reset();
    putNotes = rowNotes = 0;
}

// ---- selection

void MoveControl::OpenDoors() {
    if (isOpenFridge) return;
    isOpenFridge = true;
    opened = Frame::Current().realTime;
    board->closet.Doors().OpenDoor();
    board->closet.ShowLock();
    MsgDispatcher::SendMessage(GlobalEventType::ClickFridge);
}

void MoveControl::SetGridEntitySelect(GridEntity& grid) {
    if (curGridEntity) return;
    if (grid.isLocked) return board->closet.Lock()->ClickVideoBtn();
    curGridEntity = &grid;
    // OnTouchBegin looks at this time, so that the second tap of a double click doesn't act on the
    // compartment that the first one has opened.
    opened = Frame::Current().realTime;
    putNotes = 0;
    AudioHelp::Play(Sound::TakeOut);
    if (grid.content.type == GridType::Open) board->closet.HideAbove(grid);
    grid.OnSelect();
    onGridOpened();
}

void MoveControl::SetGridEntityDeselect() {
    if (!curGridEntity) return;
    constexpr float seconds = .7f;
    // Must run while curGridEntity is still set, because SetRecall stops the shaking of the things
    // in it.
    SetRecall(false);
    AudioHelp::Play(Sound::PutIn);
    std::exchange(curGridEntity, nullptr)->OnDeselect();
    board->closet.ShowAll();
    Stage().Look(Stage().home, seconds);
    onGridClosed();
}

void MoveControl::SetGroupEntitySelect(ItemGroupEntity& basket) {
    // Choosing the selected basket again unselects it. This comes before SetRecall, which brings
    // back the basket from before the recall only if none is selected, and so keeps the new
    // choice.
    Choose(selectedBasket == &basket ? nullptr : &basket);
    SetRecall(false);
    AudioHelp::PlayClickAudio();
}

void MoveControl::Choose(Ref<ItemGroupEntity> basket) {
    if (const Ref<ItemGroupEntity> old = std::exchange(selectedBasket, basket)) old->OnDeselect();
    if (selectedBasket) selectedBasket->OnSelect();
    chosen = Frame::Current().realTime;
    onBasketChosen();
}

/// While things are taken out, no basket is selected. Afterwards the last one is selected again.
void MoveControl::SetRecall(bool isOn) {
    if (IsRecallState == isOn) return;
    IsRecallState = isOn;
    if (isOn) basketBeforeRecall = selectedBasket;
    if (isOn || !selectedBasket) Choose(isOn ? nullptr : basketBeforeRecall);
    // Only things with a basket shake, as the others can't be taken out.
    if (curGridEntity)
        for (const Ref<ItemEntity>& thing : curGridEntity->Things()) thing->Shake(isOn && thing->basket >= 0);
    onRecallSwitched();
}

// ---- touches

void MoveControl::OnTouchBegin(float x, float y) {
    // A touch that starts on the UI or while blocked leaves no swipe, so OnTouchMove and
    // OnTouchEnd ignore the rest of it.
    swipe.reset();
    if (!board || isBlocked || Utils::IsClickOnUI()) return;
    const Vec2 point(x, y);
    swipe = Swipe{.start = point, .last = point};
    // Compares with the start of the previous touch. In a window 1000 pixels high, up to 25 pixels
    // count as the same place.
    const bool isSamePlace =
        distance(std::exchange(lastStart, point), point) <= tapReach * float(Window::Instance().Height());
    swipe->isSecondClick = isSamePlace && PointerEvents::Instance().IsTooNew(opened);
    swipe->isRow = IsOnBench(point);
    swipe->basket = BasketAt(point);
    swipe->grid = swipe->basket || swipe->isRow ? nullptr : GridAt(point);
    if (swipe->isRow) board->row.Hold();
    if (!swipe->isRow) UseFinger(point);
}

void MoveControl::OnTouchMove(float x, float y) {
    if (!board || !swipe) return;
    const auto width = float(Window::Instance().Width());
    const Vec2 from = swipe->last, to(x, y);
    if (distance(swipe->start, to) > tapReach * float(Window::Instance().Height())) swipe->isTap = false;
    // Updated before the checks below, so that a stretch over the UI isn't caught up on later.
    swipe->last = to;
    if (isBlocked || Utils::IsClickOnUI()) return;
    if (swipe->isRow && IsOnBench(to)) {
        board->row.Drag(to.x - from.x);
        return onRowMoved();
    }

    // A swipe from a basket up to the compartment selects that basket.
    if (ItemGroupEntity* basket = swipe->isRow ? swipe->basket.Get() : nullptr)
        if (curGridEntity && basket != selectedBasket && (!allowsBasket || allowsBasket(*basket)))
            SetGroupEntitySelect(*basket);
    // In a window 1000 pixels wide a step is 12 pixels, so a move of 65 pixels gives 5 points. The
    // last one is the new position; the old one is left out, as the previous event has dealt with
    // it.
    const int steps = std::max(1, int(distance(from, to) / (width * swipeStep)));
    for (int i = 1; i <= steps && board && swipe && !isBlocked; ++i) UseFinger(mix(from, to, float(i) / float(steps)));
}

void MoveControl::OnTouchEnd(float x, float y) {
    if (!board || !swipe) return;
    board->row.LetGo();
    // Cleared before the handlers run; the rest works on this copy.
    const Swipe ended = *std::exchange(swipe, std::nullopt);
    // Not earlier, because the finger would put things back in while it moves on.
    if (IsRecallState && curGridEntity && !curGridEntity->HasSomethingToTake()) SetRecall(false);
    if (ended.changes > 0) {
        DataManagerPool::Instance().SaveSoon();
        onSwipeEnd();
    } else if (ended.triesToPut && !ended.isRefused && selectedBasket) {
        SayNo();
    } else if (IsRecallState && ended.hovered >= 0) {
        AudioHelp::Play(Sound::Refused);  // something lies on the thing, or it is the sleeping cat
    }
    if (!board || isBlocked || !ended.isTap || Utils::IsClickOnUI()) return;
    if (!isOpenFridge) {
        if (Under<DoorAni>(*Stage().putZoneCamera.Get(), {x, y}, SceneObjFinder::closetLayer)) OpenDoors();
        return;
    }
    // A tap is meant for what was under the finger at first: it may have moved since, with the camera.
    if (ended.basket && (!allowsBasket || allowsBasket(*ended.basket.Get()))) {
        // A quick second tap on the selected basket is ignored, as it would unselect it. A quick
        // tap on another basket still chooses that one.
        const bool isTooNew = PointerEvents::Instance().IsTooNew(std::exchange(chosen, Frame::Current().realTime));
        return isTooNew && ended.basket == selectedBasket ? void() : SetGroupEntitySelect(*ended.basket.Get());
    }
    if (ended.isSecondClick || !ended.grid || (allowsGrid && !allowsGrid(*ended.grid.Get()))) return;
    if (!curGridEntity) return SetGridEntitySelect(*ended.grid.Get());
    // The refusal below is only for a plain tap on another compartment, during which nothing was
    // put in, taken out or refused.
    if (ended.grid == curGridEntity || ended.triesToPut || ended.isRefused || ended.changes > 0) return;
    AudioHelp::Play(Sound::Refused);
    onOtherGridTapped();
}

bool MoveControl::IsOnBench(Vec2 point) const { return BasketAt(point) || Stage().IsOnBench(point); }

ItemGroupEntity* MoveControl::BasketAt(Vec2 point) const {
    return Under<ItemGroupEntity>(*Stage().camera.Get(), point, SceneObjFinder::basketLayer);
}

/// Returns the compartment at a point. Close below a board nothing is hit, but the compartment under it is meant.
GridEntity* MoveControl::GridAt(Vec2 point) const {
    const auto at = [](Vec2 place) {
        return Under<GridEntity>(*Stage().putZoneCamera.Get(), place, SceneObjFinder::closetLayer);
    };
    GridEntity* grid = at(point);
    return grid ? grid : at(point - Vec2(0, tapReach * float(Window::Instance().Height())));
}

// ---- a finger over the open compartment

void MoveControl::UseFinger(Vec2 point) {
    // Ignores the second tap of a double click until the finger has moved too far for a tap.
    if (!curGridEntity || (swipe->isSecondClick && swipe->isTap)) return;
    const auto touched = curGridEntity->TouchedBy(Stage().putZoneCamera->RayThrough(point));
    if (!touched) return;
    IsRecallState ? TakeUnderFinger(*touched) : PutUnderFinger(*touched);
}

void MoveControl::PutUnderFinger(const Touched& touched) {
    if (!selectedBasket || !Takes(curGridEntity->content.type, selectedBasket->itemType)) return Refuse();
    // No refusal if this swipe has put away the last thing of the basket.
    if (selectedBasket->IsEmpty()) return swipe->changes > 0 ? void() : Refuse();
    swipe->triesToPut = true;
    const Stored* below = curGridEntity->content.Find(touched.thing);
    if (!below) {
        // Forgets the last thing, so that coming back to it counts as new.
        swipe->hovered = -1;
        if (!PutOnColumn(touched.column)) Warn(touched.column);
        return;
    }
    // Puts nothing more while the finger is over the thing that it has just put there, or still over the same thing.
    const bool isOwn = below->kind == selectedBasket->groupid;
    const bool isLast = board->lastPut && board->lastPut->id == below->id;
    if (swipe->hovered == below->id || (isLast && isOwn && swipe->changes > 0)) return;
    swipe->hovered = below->id;
    // The cell right above the thing: one that stands at height 1 and is 2 cells high gives 3.
    const Cell onTop{touched.column.x, below->at.y + below->size.high, touched.column.z};
    if (PutOnColumn(onTop) || !isOwn || !touched.isFloorSeen) return;
    // If nothing fits on top of a thing of the same kind, the floor seen at this point is tried
    // instead. A cell that is already taken there gives no warning.
    if (!PutOnColumn(touched.floorColumn) && !curGridEntity->content.At(touched.floorColumn)) Warn(touched.floorColumn);
}

bool MoveControl::PutOnColumn(Cell aim) {
    if (board->Put(*curGridEntity.Get(), *selectedBasket.Get(), aim, swipe->anchor) != ClosetBoard::Answer::Done)
        return false;
    // The aim of the first thing put stays the anchor for the whole swipe, and Put hands it to
    // PlaceFor for each later one.
    if (swipe->anchor == Compartment::noSwipe) swipe->anchor = aim;
    ++swipe->changes;
    Vibrate(Vibration::Low);
    AudioHelp::PlayFangzhiAudio(putNotes++);
    if (selectedBasket->IsEmpty()) selectedBasket->Shake();
    if (curGridEntity->content.CompletesRow(board->lastPut->id)) {
        AudioHelp::PlayRowAudio(rowNotes++);
        MsgDispatcher::SendMessage(GlobalEventType::SetTips);
    }
    onPut();
    return true;
}

void MoveControl::Warn(Cell column) {
    if (Hangs(curGridEntity->content.type) && curGridEntity->content.At(column)) return;
    curGridEntity->ShowWarning({column.x, 0, column.z}, selectedBasket->Top(), selectedBasket->Look());
    // The warning itself follows the finger, but sound and vibration come once per swipe. The flag
    // also keeps OnTouchEnd from calling SayNo on top.
    if (std::exchange(swipe->isRefused, true)) return;
    AudioHelp::Play(Sound::Refused);
    Vibrate(Vibration::Middle, 10);
}

/// Refuses only once per swipe.
void MoveControl::Refuse() {
    if (std::exchange(swipe->isRefused, true)) return;
    // There may be no basket to shake, but the listeners are told even then.
    if (selectedBasket) SayNo();
    onWrongBasket();
}

void MoveControl::SayNo() {
    selectedBasket->Shake();
    AudioHelp::Play(Sound::Refused);
    Vibrate(Vibration::Middle, 10);
}

void MoveControl::TakeUnderFinger(const Touched& touched) {
    // Takes one thing per visit: if thing 7 lies on thing 4, touching 4 takes out 7, and 4 stays
    // until the finger has reached another thing or an empty spot.
    if (touched.thing == swipe->hovered) return;
    // Set even if nothing can be taken, so that OnTouchEnd knows to play the refusal.
    swipe->hovered = touched.thing;
    if (touched.thing < 0 || !board->TakeBack(*curGridEntity.Get(), touched.thing)) return;
    ++swipe->changes;
    Vibrate(Vibration::Low);
    AudioHelp::PlayNaqiAudio();
    onTakenBack();
}

}  // namespace sorting
