/*
 * Represents one compartment: its cells are tracked in content, and the visible things are
 * children of its object. Put, Take and TidyItems change content and the list things together,
 * matched by id, and then update the full marker. Positions of things are in the compartment's own
 * space, with one unit per cell, so they follow when it slides or tips. OnSelect and OnDeselect
 * move it relative to its fixed place, which is also the basis of the camera's view.
 */
#include "sorting/level/cupboard/grid_entity.h"

#include "engine/models/models.h"
#include "engine/models/solid.h"
#include "engine/motion/tween.h"
#include "engine/physics/box.h"
#include "framework/log/c_log.h"
#include "sorting/base/placing/opening.h"
#include "sorting/base/tables/closet_plan.h"

#include <algorithm>
#include <cmath>

namespace sorting {

namespace {

constexpr float openSeconds = .5f, closeSeconds = .7f, flight = .7f;

/// Returns the offset of a compartment's model: the hooks of a rail stand out in front of its board.
Vec3 Front(GridType type) { return {0, 0, type == GridType::Tops ? -1 : 0}; }

/// Returns a palette with the same warning colour in all cells.
PalettePtr WarningColour() {
    constexpr int side = 64;
    // Built on first use and then shared by all warnings. As all pixels are equal, it doesn't
    // matter which cell a model's surface refers to.
    static const PalettePtr palette = [] {
        auto pixels = std::make_shared<Pixels>(Pixels{side, side, 4, {}});
        for (int i = 0; i < side * side; ++i) pixels->data.insert(pixels->data.end(), {0xEA, 0x5A, 0x52, 0xFF});
        return pixels;
    }();
    return palette;
}

void ReadVector(const std::string& text, Vec3& value, std::string_view fault, const std::string& name) {
    // Empty text means that the default is kept without an error. A wrong count of numbers is
    // logged and keeps it too.
    if (text.empty()) return;
    const std::vector<float> numbers = ReadNumbers(text);
    if (numbers.size() != 3) return CLog::Error(std::string(fault) + name);
    value = {numbers[0], numbers[1], numbers[2]};
}

}  // namespace

void GridEntity::Init(const ClosetGridConfig& kind, std::string newUid, Vec3 newPlace) {
    uid = std::move(newUid);
    place = newPlace;
    // A height below 1 in the table is raised to 1, so hanging things get a place at 0.5 or
    // higher.
    const int hang = std::max(kind.GridHeight, 1);
    content = Compartment(kind.GridType, {kind.GridSizeX, kind.GridSizeY, kind.GridSizeZ}, hang);
    // This default must be set before the table is read, which may then replace it.
    cameraRotation = {OpeningOf(kind.GridType).tilt, 0, 0};
    ReadVector(kind.CenterPos, cameraOffset, "中心位置配置错误", kind.GridModel);
    ReadVector(kind.CenterRot, cameraRotation, "中心旋转配置错误", kind.GridModel);

    transform.SetPosition(place + Front(content.type));
    Models::Instance().Build(kind.GridModel, &object);
    Box& box = object.Add<Box>();
    box.center = Size() / 2.f;
    // Makes the tap area larger than the compartment by 0.25 on each side.
    box.size = Size() + Vec3(.5f);
    ShowFull();
}

// ---- things

Vec3 GridEntity::PlaceOf(const Stored& thing) const {
    const bool isHooked = content.type == GridType::Tops;
    // On a hook, a thing takes one cell whatever its size is. Elsewhere it is centred on its
    // footprint: 2 wide and 1 deep at (3, 0, 1) gives (4, 0, 1.5). Hanging things are placed from
    // the top, so hang = 4 gives y = 3.5.
    const auto wide = float(isHooked ? 1 : thing.size.wide), deep = float(isHooked ? 1 : thing.size.deep);
    const float y = Hangs(content.type) ? float(content.hang) - .5f : float(thing.at.y);
    return {float(thing.at.x) + wide / 2, y, float(thing.at.z) + deep / 2};
}

void GridEntity::Put(ItemEntity& thing, Cell at) {
    const Stored stored{thing.id, thing.kind, thing.size, at};
    content.Put(stored);
    things.push_back(&thing);
    StopTweensOf(thing.object);
    // The thing needs its new parent before it is positioned, because PlaceOf returns coordinates
    // within the compartment.
    thing.object.PutInto(object);
    thing.transform.SetPosition(PlaceOf(stored));
    thing.object.SetLayerBelow(object.layer);
    thing.SetState(content.type);
    ShowFull();
}

bool GridEntity::HasSomethingToTake() const {
    // Things with a negative basket don't count as something to take.
    return std::ranges::any_of(things, [](const Ref<ItemEntity>& thing) { return thing->basket >= 0; });
}

ItemEntity* GridEntity::Find(int id) const {
    const auto found = std::ranges::find_if(things, [&](const Ref<ItemEntity>& thing) { return thing->id == id; });
    return found == things.end() ? nullptr : found->Get();
}

// Returns nullptr if the id isn't here. The thing remains a child of this compartment's object
// until the caller puts it elsewhere.
ItemEntity* GridEntity::Take(int id) {
    ItemEntity* thing = Find(id);
    if (!thing) return nullptr;
    content.Take(id);
    std::erase(things, thing);
    thing->Shake(false);
    ShowFull();
    return thing;
}

std::vector<ItemEntity*> GridEntity::TidyItems() {
    constexpr float seconds = .35f;
    std::vector<ItemEntity*> left;
    // Tidy returns the things that lost their place. They must be looked up before they are
    // erased, since Find searches the same list, and the caller has to find them a new home.
    for (const Stored& each : content.Tidy()) {
        left.push_back(Find(each.id));
        std::erase(things, left.back());
    }
    for (const Stored& each : content.Things()) {
        ItemEntity& thing = *Find(each.id);
        StopTweensOf(thing.object);
        // A stopped tween may have left the thing at another scale.
        thing.transform.SetScale(1);
        MoveLocalTo(thing.object, PlaceOf(each), seconds).Eased(Ease::OutBack);
    }
    ShowFull();
    return left;
}

void GridEntity::ShowFull() const {
    // Models without a part named "full" simply show no marker.
    if (Object* edge = object.FindBelow("full")) edge->SetActive(content.IsFull());
}

void GridEntity::ShowWarning(Cell at, const ItemEntity& thing, const std::string& look) {
    constexpr float seconds = .3f;
    // While a cell's warning is running, another one for it is ignored. The cell is released when
    // the ghost disappears after 0.3 s.
    if (std::ranges::find(warnings, at) != warnings.end()) return;
    warnings.push_back(at);
    ItemEntity& ghost = ItemEntity::Create(object, look);
    ghost.object.SetLayerBelow(object.layer);
    // The Stored with id -1 serves only to calculate the position. It isn't put into content, so
    // the ghost takes up no room.
    ghost.transform.SetPosition(PlaceOf({-1, thing.kind, thing.size, at}));
    ghost.SetState(content.type);
    for (Solid* solid : ghost.object.GetAll<Solid>()) {
        solid->SetPalette(WarningColour());
        solid->throwsShadow = false;
    }
    ghost.transform.SetScale(.8f);
    ScaleTo(ghost.object, 1, seconds).Then({this, [this, at, shown = Ref<Object>(&ghost.object)] {
                                                std::erase(warnings, at);
                                                if (shown) shown->Destroy();
                                            }});
}

// ---- open and closed

SceneObjFinder::View GridEntity::View() const {
    // Calculated from place, not from the current transform, so the view is the same whether the
    // shelf is shut, moving or open.
    const Opening& opening = OpeningOf(content.type);
    const Vec3 middle(Size().x / 2, Size().y * opening.byHeight, 0);
    return {place + middle + opening.eye + cameraOffset, cameraRotation};
}

void GridEntity::OnSelect() {
    const Opening& opening = OpeningOf(content.type);
    StopTweensOf(object);
    // The target is absolute, so selecting twice doesn't pull the shelf out further.
    MoveLocalTo(object, place + Front(content.type) + opening.move, openSeconds);
    TurnTo(object, {opening.tip, 0, 0}, openSeconds);
    SceneObjFinder::Instance().Look(View(), flight);
}

void GridEntity::OnDeselect() {
    StopTweensOf(object);
    MoveLocalTo(object, place + Front(content.type), closeSeconds);
    TurnTo(object, Vec3(0), closeSeconds);
}

Vec3 GridEntity::Size() const {
    // Where things hang, the height comes from hang and not from the number of cells.
    return {content.cells.x, Hangs(content.type) ? content.hang : content.cells.y, content.cells.z};
}

// Takes shares of the size, so (0.5, 0.5, 0.5) is the middle. It uses the current transform and
// thus follows an opening shelf.
Vec2 GridEntity::OnScreen(Vec3 shares) const {
    return SceneObjFinder::Instance().putZoneCamera->ToScreen(transform.ToWorld(Size() * shares));
}

std::optional<Touched> GridEntity::TouchedBy(const Ray& ray) const {
    const Vec3 origin = transform.ToLocal(ray.origin);
    // The direction is the difference of two points moved into local space, so it also holds for a
    // tipped shelf. It is normalized because a scale would change its length.
    return Touch(content, {origin, glm::normalize(transform.ToLocal(ray.At(1)) - origin)});
}

}  // namespace sorting
