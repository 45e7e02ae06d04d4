/*
 * Shows a stick as a column of bead objects and moves them within it or to another stick. The list
 * of beads runs from the bottom up, so an index is at once the bead's slot and its unit in the
 * tube, and the back of the list is the topmost bead. Each bead gets its path as points for its
 * BallMoveReader and then moves by itself; IsMoving tells when all have arrived. A finished stick
 * shows either other images on its beads or images of the whole that fade in over them.
 */
#include "watersort/extras/sticks/stick_item.h"

#include "common/tables/table.h"
#include "engine/scene/template.h"
#include "engine/ui/image.h"
#include "engine/ui/looks.h"
#include "framework/screens/pictures.h"
#include "watersort/extras/sticks/stick_config.h"
#include "watersort/extras/sticks/visible_stick_parts.h"

#include <fmt/format.h>

#include <algorithm>

namespace watersort {

namespace {
/// Whether the beads of a finished stick get other images. For some colours, images of the whole replace them instead.
bool ChangesBeads(const StickResConfig* look) { return !look || look->isLiveChangeCom.size() == 1; }
}  // namespace

void StickItem::InitializeComponent() {
    VesselItem::InitializeComponent();
    objPicks = Get("objPicks");
    objComEff = Get("objComEff");
    imgCap = Get("imgCap");
}

// Slot() and TopPoint() read `size`, so this has to run before beads are placed. ShowTube
// therefore calls it first.
void StickItem::SetCapacity(int newCapacity) {
    if (std::exchange(capacity, newCapacity) == newCapacity) return;
    constexpr float drawnHeight = 536;  // of the effect on a finished stick
    size = SizeOfStick(capacity);
    sceneObject->transform.SetSize({beadSize.x, size.height});
    objPicks->transform.SetAnchoredPosition({0, size.foot});
    objComEff->transform.SetScale({1, size.height / drawnHeight, 1});
}

Owned<PickItem> StickItem::MakeBead() {
    Owned<PickItem> bead(new PickItem());
    bead->BindObject(Template::Get("ui/MainMenu/items/PickItem").Instantiate(objPicks.Get()));
    return bead;
}

// Keeps the beads that are there and gives them new data. Going from 4 units to 3 disposes of the
// topmost object and makes none.
void StickItem::ShowTube(const Tube& tube) {
    SetCapacity(tube.capacity);
    while (int(beads.size()) > tube.Count()) {
        beads.back()->Dispose();
        beads.pop_back();
    }
    while (int(beads.size()) < tube.Count()) beads.push_back(MakeBead());
    for (int i = 0; i < tube.Count(); ++i) {
        beads[i]->SetData(tube.units[i]);
        // A movement left over from before would carry the bead away from its slot.
        beads[i]->Way().ClearAllMoveDatas();
        beads[i]->sceneObject->transform.SetAnchoredPosition(Slot(i));
    }
}

// ---- movement

bool StickItem::IsMoving() const {
    return std::ranges::any_of(beads, [](const auto& bead) { return bead->Way().IsMoving(); });
}

// The topmost bead goes to the hover point and the others stay as far below it as they were: of
// three, the lowest stops two pitches under it. `count` must not exceed the number of beads, or
// the unsigned index wraps around.
void StickItem::LiftTop(int count, float speed) {
    for (int fromTop = 0; fromTop < count; ++fromTop) {
        BallMoveReader& way = beads[beads.size() - 1 - fromTop]->Way();
        way.ClearAllMoveDatas();
        way.AddMoveDatas(TopPoint() - Slot(fromTop));
        way.StartReadMove(speed);
    }
}

// Sends every bead to its own slot, lifted or not, so nobody has to remember which ones were up.
void StickItem::LowerAll(float speed) {
    for (size_t i = 0; i < beads.size(); ++i) {
        BallMoveReader& way = beads[i]->Way();
        way.ClearAllMoveDatas();
        way.AddMoveDatas(Slot(int(i)));
        way.StartReadMove(speed);
    }
}

// Takes the beads from the top one by one, so the topmost here becomes the lowest of them there.
// The stick must hold at least `count` beads.
void StickItem::HandOver(StickItem& target, int count, float speed) {
    const Transform& there = target.objPicks->transform;
    // The beads will be children of the target's objPicks, so this stick's hover point is
    // converted into coordinates of that object.
    const Vec2 overHere = Vec2(there.ToLocal(objPicks->transform.ToWorld(Vec3(TopPoint(), 0))));
    for (; count > 0; --count) {
        Owned<PickItem> bead = std::move(beads.back());
        beads.pop_back();
        BallMoveReader& way = bead->Way();
        way.ClearAllMoveDatas();
        // Keeping the world place lets the bead set off from where it is seen now, although it
        // already has its new parent.
        bead->sceneObject->SetParent(target.objPicks.Get(), Keep::WorldPlace);
        for (const Vec2 point : {overHere, target.TopPoint(), target.Slot(int(target.beads.size()))})
            way.AddMoveDatas(point);
        way.StartReadMove(speed);
        // The length of this list gave the slot above, so each bead has to be added before the
        // next is handled: on a target with 2 beads, two new ones get slots 2 and 3.
        target.beads.push_back(std::move(bead));
    }
}

// ---- finished

void StickItem::Reset() {
    VesselItem::Reset();
    objCup->transform.SetAnchoredPosition(Vec2(0));
}

void StickItem::TurnBeads(bool areCompleted) {
    for (const auto& bead : beads) bead->SetSpriteCom(areCompleted);
}

// Undoes an earlier fade first, whichever state is wanted, so that beads can't stay half
// transparent when a stick is reset or finished again.
void StickItem::ShowCompleted(bool isShown) {
    KillTween(capFading);
    objComEff->SetActive(isShown);
    imgCap->SetActive(false);
    StopTweensOf(*objPicks.Get());  // they may be fading
    FadeTo(*objPicks.Get(), 1, 0).Complete();
    if (beads.empty()) return;
    // The topmost bead stands for the whole stick, as a finished one has a single colour.
    const bool changesBeads = ChangesBeads(TableOf<StickResConfig>().Find(beads.back()->ColorId()));
    TurnBeads(isShown && changesBeads);
    if (isShown && !changesBeads) LoadCaps();
}

/// Fades from the beads to images of the whole: as many as the stick has room for, at least one.
void StickItem::LoadCaps() {
    while (imgCap->ChildCount() > 0) imgCap->Child(0).DestroyNow();
    const Colour colour = beads.back()->ColorId();
    const StickResConfig* look = TableOf<StickResConfig>().Find(colour);
    constexpr float filled = .94f;
    const float room = size.height - 2 * size.foot;
    // The second value is the height counted for each image. With a room of 400 and a value of 90,
    // .94 * 400 / 90 is 4.18, so 4 images are made; without a usable value, it is one.
    const int each = look && look->isLiveChangeCom.size() > 1 ? look->isLiveChangeCom[1] : 0;
    for (int left = std::max(1, each > 0 ? int(filled * room / float(each)) : 1); left > 0; --left) {
        Object& cap = Template::Get("ui/MainMenu/items/PickComItem").Instantiate(imgCap.Get());
        SetSpriteNow(cap.Get<Image>(), fmt::format("pickItemCom{:02}", colour), "PickItem", true);
        const Vec2 drawn = cap.transform.Size();
        // Shrinks an image that is too tall and keeps its proportions, but never enlarges one: 100
        // x 500 in a room of 400 becomes 80 x 400.
        cap.transform.SetSize(drawn * std::min(1.f, room / drawn.y));
        if (look)
            VisibleStickParts::Choose(look->rStickInsertRange_com, look->rStickInsertValue_com)
                .ShowOver(cap, cap.transform.Height());
    }
    constexpr float seconds = .4f;
    imgCap->SetActive(true);
    FadeTo(*imgCap.Get(), 0, 0).Complete();
    // Kept so that ShowCompleted can stop it. The fade of the beads isn't kept, as it is found
    // there through objPicks.
    capFading = FadeTo(*imgCap.Get(), 1, seconds).Eased(Ease::Linear);
    FadeTo(*objPicks.Get(), 0, seconds).Eased(Ease::Linear);
}

// Each bead starts .05 s after the one below it, so the pulse runs up the stick: the fourth starts
// after .15 s.
void StickItem::PlayCompletion(int) {
    constexpr float apart = .05f, larger = 1.12f, grow = .1f;
    ShowCompleted(true);
    for (size_t i = 0; i < beads.size(); ++i)
        ScaleTo(*beads[i]->sceneObject.Get(), larger, grow).After(apart * float(i)).Yoyo(2);
}

}  // namespace watersort
