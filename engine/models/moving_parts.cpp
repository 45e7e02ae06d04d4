/*
 * Finds the parts of a model by the beginnings of their names and offsets them in each step.
 * Enabled collects the parts and spouts once, so parts that are added or renamed later are not
 * noticed until it runs again. Step first brings `now` up to date, with Walk deriving the walking
 * state from the change of world position, then passes it to the function of each part, and
 * finally lets Steam throw puffs from the spouts.
 */
#include "engine/models/moving_parts.h"

#include "engine/models/models.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace engine {

namespace {
constexpr float round = 2 * std::numbers::pi_v<float>;
constexpr float step = 32;                   ///< degrees that a leg swings to each side
constexpr float puffPause = .8f;             ///< seconds
constexpr float slow = 1, gettingGoing = 8;  ///< speed of full effort, in units a second; change of effort a second
constexpr Flight rising{.speed = {0, 2.2f, 0}, .life = 1.9f, .growing = .3f, .shrinking = .9f, .size = {.45f, 1}};

Transform::AnimationOffset Turned(Vec3 angles) { return {Vec3(0), angles, Vec3(1)}; }
// Both legs share one phase, and `side` makes them opposite. At full effort and a phase of a
// quarter turn, legL is at 32 degrees and legR at -32, while each hand goes with the leg of the
// other side.
Transform::AnimationOffset Swinging(const MovingParts::Moment& now, float side) {
    return Turned({step * side * std::sin(now.step) * now.effort, 0, 0});
}
}  // namespace

const MovingParts::Movement MovingParts::movements[] = {
    {"spin", [](const Moment& now, const Transform&) { return Turned({0, 0, std::fmod(now.time * 40, 360.f)}); }},
    {"turn", [](const Moment& now, const Transform&) { return Turned({0, std::fmod(now.time * 24, 360.f), 0}); }},
    {"sway", [](const Moment& now, const Transform&) { return Turned({0, 0, 4 * std::sin(now.time * round / 3)}); }},
    {"bob",
     [](const Moment& now, const Transform&) {
         return Transform::AnimationOffset{{0, .5f * std::sin(now.time * round / 2.4f), 0}};
     }},
    {"legL", [](const Moment& now, const Transform&) { return Swinging(now, 1); }, true},
    {"legR", [](const Moment& now, const Transform&) { return Swinging(now, -1); }, true},
    {"handL", [](const Moment& now, const Transform&) { return Swinging(now, -1); }, true},
    {"handR", [](const Moment& now, const Transform&) { return Swinging(now, 1); }, true},
    {"body",
     [](const Moment& now, const Transform&) {
         // The body is highest when the legs pass each other (sine 0, cosine 1 or -1), which
         // happens twice in a cycle.
         return Transform::AnimationOffset{{0, .22f * std::abs(std::cos(now.step)) * now.effort, 0},
                                           {4 * now.effort, 0, 0}};
     },
     true},
    {"wheel",
     [](const Moment& now, const Transform& wheel) {
         // The height of its centre is taken as the radius. At a height of .5, a way of 1 turns
         // the wheel by 2 radians, about 115 degrees. The lower limit prevents a division by zero.
         const float radius = std::max(wheel.Position().y, .1f);  // the wheel stands on the ground
         return Turned({std::fmod(glm::degrees(now.way / radius), 360.f), 0, 0});
     },
     true},
};

void MovingParts::Enabled() {
    parts.clear();
    spouts.clear();
    Find(object);
    // Without this, the way from the former place to this one would count as walking in the first
    // step.
    lastPlace = transform.WorldPosition();
    // Starts at a phase that depends on the place, so that the trees of a row don't sway in unison.
    now.time = std::abs(std::fmod(lastPlace.x * .37f + lastPlace.z * .73f, 60.f));
    untilPuff = std::fmod(now.time, puffPause);
}

void MovingParts::Disabled() {
    for (const Part& part : parts)
        if (part.object) part.object->transform.ClearAnimationOffset();
    if (steam) steam->Parent()->Destroy();
}

void MovingParts::Find(const Object& below) {
    for (Object* part : below.Children()) {
        if (part->Get<MovingParts>()) continue;  // animates its own parts
        if (part->name.starts_with("steam")) spouts.push_back(part);
        for (const Movement& movement : movements)
            if (part->name.starts_with(movement.name)) parts.push_back({part, &movement});
        Find(*part);
    }
}

void MovingParts::Step(float seconds) {
    now.time += seconds;
    Walk(seconds);
    for (const Part& part : parts)
        if (part.object && !(isStill && part.movement->isWalking))
            part.object->transform.SetAnimationOffset(part.movement->at(now, part.object->transform));
    if (!spouts.empty()) Steam(seconds);
}

void MovingParts::Walk(float seconds) {
    const Vec3 place = transform.WorldPosition();
    // Dividing by the scale gives the distance in the model's units, as `stride` expects: a model
    // of scale 2 that moves 2 units has gone 1.
    const float size = std::max(transform.WorldScale().y, 1e-3f), gone = glm::distance(place, lastPlace) / size;
    lastPlace = place;
    if (seconds <= 0) return;
    // Effort changes by at most 8 a second, so a walker needs 1/8 s from standing to full swing,
    // and as long to come to rest.
    const float wanted = std::min(gone / seconds / slow, 1.f), most = gettingGoing * seconds;
    // Tested before the effort changes, so that the step in which it drops to 0 still updates the
    // parts and brings the limbs to their rest pose.
    isStill = wanted == 0 && now.effort == 0;
    now.effort += std::clamp(wanted - now.effort, -most, most);
    now.way += gone;
    // With a stride of 3, a way of 4 is a third of the next cycle, about 2.1 radians.
    now.step = std::fmod(now.way / stride, 1.f) * round;
}

void MovingParts::Steam(float seconds) {
    untilPuff -= seconds;
    if (untilPuff > 0) return;
    // Adding the pause instead of setting it carries over the time by which this puff was late,
    // which keeps the average pace.
    untilPuff += puffPause;
    if (!steam) {
        Object& puffs = Object::Create("puffs", &object);
        puffs.Add<ModelEmitter>();
        // The hidden model and the thrown copies are both children of "puffs", so destroying that
        // one object in Disabled is enough.
        steam = &Models::Instance().Build(puff, &puffs);
        steam->SetLayerBelow(object.layer);
        steam->SetActive(false);
    }
    ModelEmitter& puffs = *steam->Parent()->Get<ModelEmitter>();
    for (const Ref<Object>& spout : spouts)
        if (spout && spout->IsActiveInScene())
            puffs.Throw(*steam.Get(), transform.ToLocal(spout->transform.WorldPosition()), rising);
}

}  // namespace engine
