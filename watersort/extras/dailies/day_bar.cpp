/*
 * Shows a track's progress as a filled bar with a box at each stage. Load sets the fill at once,
 * while LoadItems adds the boxes one after another, so Refresh and CloseOthers reach only those
 * already created.
 */
#include "watersort/extras/dailies/day_bar.h"

#include "engine/ui/image.h"

namespace watersort {

void DayBar::Load(StageTrack& newTrack) {
    track = &newTrack;
    Refresh();
    tasks.Run(&DayBar::LoadItems, this);
}

/// Creates the boxes. The lower left corner of each lies on the bar, a little before its stage.
Task<> DayBar::LoadItems() {
    constexpr float before = 32;
    const Ref<Object> bar = Get("objItems");
    for (const int stage : track->Stages()) {
        Owned<DairlyLevelItem> item(new DairlyLevelItem());
        if (!co_await item->Spawn("ui/MainMenu/items/DairlyLevelItem", bar)) co_return;
        // On a bar 600 wide, a stage at 0.5 gets its box at 300 - 32 = 268.
        item->sceneObject->transform.SetAnchoredPosition({track->PlaceOf(stage) * bar->transform.Width() - before, 0});
        item->onContentsShown = Bind<&DayBar::CloseOthers>(this);
        item->SetData(*track, stage, int(items.size()) + 1);
        items.push_back(std::move(item));
    }
}

void DayBar::Refresh() const {
    Get<Image>("imgProValue")->SetFill(track->Filled());
    for (const auto& item : items) item->Refresh();
}

void DayBar::CloseOthers(int stage) const {
    for (const auto& item : items)
        if (item->Stage() != stage) item->ShowRewardInfo(false);
}

}  // namespace watersort
