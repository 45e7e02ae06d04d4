/*
 * Fills the yard with things and tilts them when they are hit. Build makes one holder for each
 * thing of the plan, and Show hangs the model for the current skin into it, so Dress can exchange
 * models while the holders keep their places. Knock turns only the holder, which lets a shake go
 * on through a change of model.
 */
#include "parking/level/courtyard/yard_things.h"

#include "common/tables/table.h"
#include "engine/models/solid.h"
#include "engine/scene/object.h"
#include "framework/tools/random_helper.h"

#include <algorithm>

namespace parking {

namespace {

/// Returns a random thing that may stand in a place of this model.
std::string PickDressing(int model) {
    std::vector<std::string> names;
    for (const SceneModelRandomConfig& row : TableOf<SceneModelRandomConfig>())
        if (row.model_id == model) names.push_back(row.model_random_name);
    return names.empty() ? "pot_box" : RandomHelper::Pick(names);
}

}  // namespace

void YardThings::Build(const YardPlan& plan, Courtyard& courtyard) {
    if (root) root->Destroy();
    root = &Object::Create("things", courtyard.yard.Get());
    things.clear();
    const Ground ground{plan.width, plan.height};
    for (const YardPlan::Thing& each : plan.things) {
        Thing& thing = things.emplace_back(Thing{each, &Object::Create("thing", root.Get()), {}});
        // The choice replaces the name in the copy of the plan, so that Dress shows the same thing
        // again instead of drawing a new one.
        if (each.isPlace) thing.plan.name = PickDressing(each.model);
        // A thing of 2 cells at (2, 3) has its middle at (3, 4).
        const Vec2 middle = Vec2(each.cell.x, each.cell.y) + Vec2(float(each.cells) / 2);
        thing.holder->transform.SetPosition(OnGround(ground.Of(middle), Courtyard::floor));
        Show(thing, courtyard);
    }
}

void YardThings::Show(Thing& thing, Courtyard& courtyard) {
    const std::string name = thing.plan.isPlace ? thing.plan.name : courtyard.WallModel(thing.plan.name);
    if (thing.model) thing.model->Destroy();
    Object& model = Models::Instance().Build("ScenePrefabs/Obstacle/" + name, thing.holder.Get());
    // The models for places have their origin in the middle of the upper left cell, half a cell above the ground.
    const float aside = float(thing.plan.cells - 1) / 2;
    if (thing.plan.isPlace) model.transform.SetPosition({-aside, .5f, aside});
    SetPalette(model, courtyard.Palette());
    model.SetLayerBelow(Courtyard::layer);
    thing.model = &model;
}

void YardThings::Dress(Courtyard& courtyard) {
    for (Thing& thing : things) Show(thing, courtyard);
}

void YardThings::Knock(Cell cell, Vec2 direction) {
    const auto covers = [&](const Thing& thing) {
        const int x = cell.x - thing.plan.cell.x, y = cell.y - thing.plan.cell.y;
        return x >= 0 && y >= 0 && x < thing.plan.cells && y < thing.plan.cells;
    };
    const auto found = std::ranges::find_if(things, covers);
    if (found == things.end()) return;
    const float lean = found->plan.isPlace ? 9.f : 3.f;
    // The axis lies flat and at right angles to the drive, so the thing tilts along the drive.
    const Vec3 away{direction.y, 0, -direction.x};
    Object& holder = *found->holder.Get();
    // A second hit must end the first swing, or both would turn the holder at once.
    StopTweensOf(holder);
    Sequence swing;
    // A place leans to 9 degrees, swings back past upright to -3 and comes to rest at 0, all
    // within .36 seconds.
    swing.Append(TurnTo(holder, away * lean, .08f));
    swing.Append(TurnTo(holder, away * -lean / 3.f, .12f).Eased(Ease::InOutQuad));
    swing.Append(TurnTo(holder, Vec3(0), .16f).Eased(Ease::InOutQuad));
    swing.Run(holder);
}

}  // namespace parking
