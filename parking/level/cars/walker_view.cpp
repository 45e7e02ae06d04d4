/*
 * Builds the figure of a walker from the worn skin and poses it by calculation in each call of
 * Show. Dress finds the body and the limbs in the new model, and Show then moves just these parts.
 * The turn and the place belong to the object that holds the model, so they survive a change of
 * skin.
 */
#include "parking/level/cars/walker_view.h"

#include "engine/models/models.h"
#include "parking/base/yard/ground.h"
#include "parking/level/courtyard/courtyard.h"
#include "parking/player/skins/wardrobe.h"

#include <cmath>

namespace parking {

namespace {
constexpr float size = 1.5f, step = 32, steps = 2;  // step in degrees, steps per second
constexpr float turnPerSecond = 540;
}  // namespace

WalkerView::WalkerView(Object& parent) : object(&Object::Create("walker", &parent)) {
    object->transform.SetScale(size);
    Dress();
}

void WalkerView::Dress() {
    while (object->ChildCount() > 0) object->Child(0).Destroy();
    Object& model =
        Models::Instance().Build("Model/Role/" + Wardrobe::WornRow(SkinType::Walker).skin_attribute, object.Get());
    model.SetLayerBelow(Courtyard::layer);
    body = model.FindBelow("body");
    // Show adds its lift to this resting place; adding it to the current position would let the
    // body drift.
    if (body) bodyPlace = body->transform.Position();
    limbs.clear();
    for (const auto& [name, side] : {std::pair{"legL", 1.f}, {"legR", -1.f}, {"handL", -1.f}, {"handR", 1.f}})
        if (Object* limb = model.FindBelow(name)) limbs.push_back({limb, side});
}

void WalkerView::Show(const Walker& walker, float seconds) {
    time += seconds;
    const bool walks = !walker.isHalted && !walker.isAngry;
    const float wanted = glm::degrees(std::atan2(walker.direction.x, walker.direction.y));
    // The remainder picks the shorter way round: from 170 to -170 degrees it turns by 20 and not
    // by -340.
    const float turn = std::remainder(wanted - heading, 360.f), most = turnPerSecond * seconds;
    heading += std::clamp(turn, -most, most);
    object->transform.SetPosition(OnGround(walker.place, Courtyard::floor));
    object->transform.SetAngles({0, heading, 0});

    const float pace = walker.isAngry ? 2 * steps : steps;
    const float swing = std::sin(time * pace * float(M_PI));
    const float angle = walks || walker.isAngry ? step * swing : 0;
    for (const Limb& limb : limbs) limb.object->transform.SetAngles({angle * limb.side, 0, 0});
    if (!body) return;
    // With abs the body rises once per step, that is twice in each full swing.
    const float lift = walker.isAngry ? .12f * std::abs(swing) : walks ? .03f * std::abs(swing) : .006f * swing;
    body->transform.SetPosition(bodyPlace + Vec3(0, lift, 0));
}

}  // namespace parking
