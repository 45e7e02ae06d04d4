/*
 * Builds a closet from its plan as one object tree: the model with its doors, then boards,
 * compartments and the chain on a locked drawer. Compartments are created through AddGrid, which
 * also serves the storage boxes added later, so Find sees them all. HideAbove and ShowAll form a
 * pair around looking into a shelf, while ShowLock and Unlock control the chain. The closet owns
 * its object and destroys it at the end.
 */
#include "sorting/level/cupboard/closet.h"

#include "common/tables/table.h"
#include "engine/models/models.h"
#include "engine/models/solid.h"
#include "engine/motion/tween.h"
#include "engine/physics/box.h"
#include "framework/log/c_log.h"

#include <fmt/format.h>

#include <algorithm>

namespace sorting {

namespace {

constexpr int storageKind = 1015;

}  // namespace

// The order matters: AddLock searches the compartments for the locked one, and the layer and the
// palette are applied last so that they reach all parts built before.
Closet::Closet(const ClosetPlan& plan, int level, const std::string& dress)
    : level(level),
      fridge(plan.fridge),
      object(
          &Models::Instance().Build(fmt::format("Fridge_{}", plan.fridge), SceneObjFinder::Instance().fridgeGo.Get())) {
    doors = &object->Add<DoorAni>();
    moulding = object->FindBelow("moulding");
    CoverWithBox(plan);
    for (const ClosetPlan::Board& board : plan.boards) AddBoard(board, plan.boardModel);
    for (const ClosetPlan::Grid& grid : plan.grids)
        if (GridEntity* added = AddGrid(grid.kind, grid.number, grid.place)) added->isLocked = grid.isLocked;
    AddLock(plan);
    object->SetLayerBelow(SceneObjFinder::closetLayer);
    SetDress(dress);
}

Closet::~Closet() {
    if (object) object->Destroy();
}

/// Adds the box that is tapped to open the doors. It is as wide as the longest board with both sides, and as high as
/// the topmost one.
void Closet::CoverWithBox(const ClosetPlan& plan) {
    constexpr float sides = 1.4f, deep = 7.2f;
    float height = 0;
    for (const ClosetPlan::Board& board : plan.boards) {
        // Only level boards count for the width. An upright board is turned, so its size.x is its
        // height. A longest board of 10 gives a width of 11.4.
        if (board.angle == 0) width = std::max(width, board.size.x + sides);
        height = std::max(height, board.place.y);
    }
    Box& box = object->Add<Box>();
    box.center = {0, height / 2, 0};
    box.size = {width, height, deep};
}

void Closet::SetDress(const std::string& dress) const {
    const PalettePtr palette = Models::Instance().GetPalette(dress);
    if (!palette) return CLog::Error("未找到衣柜皮肤");
    // Things in the compartments are also below the closet's object, but they keep their own
    // palettes.
    for (Solid* solid : object->GetAll<Solid>())
        if (!solid->object.GetAbove<ItemEntity>()) solid->SetPalette(palette);
}

void Closet::AddBoard(const ClosetPlan::Board& board, const std::string& model) {
    Object& made = Models::Instance().Build(model, object.Get());
    made.transform.SetPosition(board.place);
    made.transform.SetScale(board.size);
    made.transform.SetAngle(board.angle);
    boards.push_back(&made);
}

GridEntity* Closet::AddGrid(int kind, int number, Vec3 place) {
    const ClosetGridConfig* row = TableOf<ClosetGridConfig>().Find(float(kind));
    // A kind that is missing from the table is skipped, so callers have to expect nullptr.
    if (!row) return nullptr;
    auto& grid = Object::Create(fmt::format("{}_{}", kind, number), object.Get()).Add<GridEntity>();
    // The id joins level, kind and number: kind 1015 with number 1 in level 12 becomes
    // "12_1015_1". Find compares this text, so changing its format would break the lookup of saved
    // ids.
    grid.Init(*row, fmt::format("{}_{}_{}", level, kind, number), place);
    grids.push_back(&grid);
    return &grid;
}

GridEntity* Closet::Find(std::string_view uid) const {
    const auto found = std::ranges::find_if(grids, [&](const Ref<GridEntity>& grid) { return grid->uid == uid; });
    return found == grids.end() ? nullptr : found->Get();
}

// ---- what would hide an open shelf

void Closet::HideAbove(const GridEntity& shelf) {
    // The margins keep the open shelf itself and what is level with it. For a shelf at y = 4,
    // compartments from y = 5 and boards from 4.5 are hidden.
    for (const Ref<GridEntity>& grid : grids)
        if (grid->place.y >= shelf.place.y + 1) grid->object.SetActive(false);
    for (const Ref<Object>& board : boards) {
        // An upright board is placed by its middle and its length is scale.x, so its lower end is
        // half of that further down. One of length 6 with its middle at y = 7 reaches down to 4
        // and stays visible beside a shelf at 4.
        const bool isUpright = board->transform.Angle() != 0;
        const float lowest = board->transform.Position().y - (isUpright ? board->transform.Scale().x / 2 : 0);
        if (lowest >= shelf.place.y + .5f) board->SetActive(false);
    }
    if (moulding) moulding->SetActive(false);
    if (lock) lock->SetActive(false);
}

void Closet::ShowAll() {
    for (const Ref<GridEntity>& grid : grids) grid->object.SetActive(true);
    for (const Ref<Object>& board : boards) board->SetActive(true);
    if (moulding) moulding->SetActive(true);
    // The chain is shown only with open doors, so it must not come back here if they are shut.
    if (lock) lock->SetActive(doors->IsOpen());
}

// ---- the spare drawer

void Closet::AddLock(const ClosetPlan& plan) {
    // Only the first locked compartment gets a chain, but Unlock frees all of them.
    const auto locked = std::ranges::find_if(grids, [](const Ref<GridEntity>& grid) { return grid->isLocked; });
    if (locked == grids.end()) return;
    constexpr int video = 307;
    // A plan with chain 0 has no offer, so its drawer is unlocked at once. Unlock finds no chain
    // yet and just clears the flags.
    const VideoBtnData* offer = plan.chain == 0 ? nullptr : VideoBtnManager::GetVideoBtnData(video);
    // If the video isn't always offered, the drawer could stay locked forever.
    if (!offer || offer->showType == int(BtnShowType::Condition)) return Unlock();
    constexpr float inFront = -3.5f;
    const Compartment& content = (*locked)->content;
    lock = &Models::Instance().Build(fmt::format("Chain_{}", plan.chain), object.Get());
    // Centres the chain on the compartment: at (1, 3) with 4 by 2 cells, its middle is (3, 4). Its
    // z is then replaced by a fixed depth.
    lock->transform.SetPosition((*locked)->place + Vec3(float(content.cells.x) / 2, float(content.cells.y) / 2, 0));
    Vec3 place = lock->transform.Position();
    place.z = inFront;
    lock->transform.SetPosition(place);
    // Stays hidden until ShowLock or ShowAll switches it on.
    lock->SetActive(false);
    auto& button = lock->Add<ModelVideoBtn>();
    button.videoID = video;
    button.UseThisMousDwon = false;
}

void Closet::ShowLock() const {
    if (lock) lock->SetActive(true);
}

void Closet::Unlock() {
    constexpr float seconds = .5f;
    for (const Ref<GridEntity>& grid : grids) grid->isLocked = false;
    if (Object* fallen = lock.Get()) {
        // Cleared before the fall, so Lock returns nullptr at once and a second Unlock can't drop
        // the same chain again.
        lock = nullptr;
        MoveLocalTo(*fallen, fallen->transform.Position() - Vec3(0, 12, 4), seconds)
            .Eased(Ease::InQuad)
            .Then({fallen, [fallen] { fallen->Destroy(); }});
    }
}

// ---- storage boxes

GridEntity* Closet::AddStorage(int index, bool isNew) {
    // The height of the closet's top comes from the table, not from the model. Without it there is
    // no place for the box, so nothing is added.
    const WardrobeConfig* wardrobe = TableOf<WardrobeConfig>().Find(fridge);
    if (!wardrobe || wardrobe->Height.empty()) {
        CLog::Error(fmt::format("未知衣柜{}高度，储物盒放置失败", fridge));
        return nullptr;
    }
    constexpr float gap = .3f, width = 6.6f, front = -3;
    const std::vector<float>& heights = wardrobe->Height;
    // A single height holds for all boxes. With several, each index has its own, and indices past
    // the end use the last one.
    const float height = heights.size() == 1 ? heights[0] : heights[std::min(size_t(index), heights.size() - 1)];
    // Boxes are 6.6 apart around pivotX: index 0 starts at pivotX - 6.3 and index 1 at pivotX +
    // 0.3.
    const Vec3 place(gap + float(index - 1) * width + wardrobe->pivotX, height + gap, front);
    GridEntity* box = AddGrid(storageKind, index, place);
    if (!box) return nullptr;
    box->isStorage = true;
    // The constructor set the layer before this box existed, so it has to be set again here.
    box->object.SetLayerBelow(SceneObjFinder::closetLayer);
    if (isNew) {
        constexpr float drop = 6, seconds = .45f;
        // Only the transform starts higher. The box's place is already the final one, so code that
        // reads it isn't affected by the drop.
        box->transform.SetPosition(place + Vec3(0, drop, 0));
        MoveLocalTo(box->object, place, seconds).Eased(Ease::OutBounce);
    }
    return box;
}

}  // namespace sorting
