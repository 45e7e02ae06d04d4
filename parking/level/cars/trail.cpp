/*
 * Throws small pieces behind a moving car, and smoke where it is wanted. Dress loads the models,
 * which stay hidden and whose children serve as patterns. Strew and Puff pick children, take a
 * Flight from the tables here, add some chance and pass them to Throw. Before the first Dress both
 * do nothing.
 */
#include "parking/level/cars/trail.h"

#include "engine/core/random.h"
#include "engine/models/models.h"
#include "parking/level/courtyard/courtyard.h"

#include <algorithm>

namespace parking {

namespace {

/// How the pieces of a trail fly. `pieces` lists the first letters of their names; if it is empty, all are meant.
struct TrailMotion {
    std::string_view trail, pieces;
    float height = 0;  ///< where they start
    float aside = 0;   ///< speed away from the track, in units a second
    Flight flight;
};

constexpr Vec3 Up(float speed) { return {0, speed, 0}; }
constexpr Vec3 Flat(float spin) { return {0, spin, 0}; }

// The first row that fits is used, so a row for certain pieces has to stand before the general row
// of the same trail. In "trail_snow" a piece "d1" takes the row with "d", and a piece "e1" the one
// after it.
constexpr TrailMotion motions[] = {
    {"trail_dust", "", .1f, 0, {.speed = Up(.7f), .shrinking = .4f, .size = {.8f, 1.7f}}},
    {"trail_petals", "", .7f, 0, {.speed = Up(-.9f), .spin = Vec3(300)}},
    {"trail_leaves", "", .7f, 0, {.speed = Up(-.9f), .spin = Vec3(300)}},
    {"trail_bubbles", "", 0, 0, {.speed = Up(1.2f), .swing = 12}},
    {"trail_butterflies", "", .3f, 1.5f, {.speed = Up(.9f), .flutter = 8}},
    {"trail_clover", "", 0, 0, {.life = .9f}},
    {"trail_notes", "", .2f, 0, {.speed = Up(.8f), .swing = 20}},
    {"trail_snow", "d"},
    {"trail_snow", "", .7f, 0, {.speed = Up(-.9f), .spin = Vec3(200)}},
    {"trail_fireflies", "", .6f, .2f, {.speed = Up(.2f), .size = {1, 1.3f}}},
    {"trail_stars", "c", .2f, 0, {.speed = Up(1.4f), .spin = Flat(200)}},
    {"trail_stars", "", .6f, 0, {.speed = Up(-.5f), .spin = Flat(200)}},
};
constexpr Flight smokeFlight{.speed = Up(1.2f), .spin = Flat(60), .life = .5f, .size = {1, 1.4f}};

const TrailMotion& MotionOf(std::string_view trail, char piece) {
    const auto fits = [&](const TrailMotion& motion) {
        return motion.trail == trail && (motion.pieces.empty() || motion.pieces.find(piece) != motion.pieces.npos);
    };
    const auto found = std::ranges::find_if(motions, fits);
    // A trail without a row flies like dust, the first row.
    return found == std::end(motions) ? motions[0] : *found;
}

/// Builds a model and returns the object that contains its pieces.
Object& Load(const std::string& model, Object& parent) {
    Object& built = Models::Instance().Build(model, &parent);
    built.SetLayerBelow(Courtyard::layer);
    built.SetActive(false);
    // The pieces may lie deeper in the model, so the parent of the piece "a" is taken as their
    // holder. Without such a piece it is the model itself.
    const Object* first = built.FindBelow("a");
    return first ? *first->Parent() : built;
}

float Chance(float most) { return Random::Shared().Float(-most, most); }

}  // namespace

void Trails::Dress(const std::string& name) {
    if (trail == name && models) return;
    trail = name;
    if (models) models->Parent()->Destroy();
    models = &Load("Effect/Scene/" + name, object);
    // Smoke is the same for every trail, so it is loaded only once.
    if (!smoke) smoke = &Load("Effect/UI/PYM_Effect_yanwu", object);
}

void Trails::Strew(const Traffic::Pose& pose, Vec2 direction, int length, float seconds) {
    constexpr float perSecond = 12, width = .7f;
    // Makes the number of pieces independent of the frame rate: at 60 frames a second the chance
    // is .2 a frame, about 12 pieces a second. A frame yields one piece at most.
    if (!models || models->ChildCount() == 0 || Random::Shared().Float(0, 1) > perSecond * seconds) return;
    const int piece = Random::Shared().Int(0, models->ChildCount() - 1);
    const TrailMotion& motion = MotionOf(trail, models->Child(piece).name[0]);
    const Vec2 across{direction.y, -direction.x};
    const float aside = Chance(width);
    // Starts half a car length behind the pose, at its rear: 2 units for a length of 4, and up to
    // .7 to either side.
    const Vec2 place = pose.place - direction * (float(length) / 2) + across * aside;
    Flight flight = motion.flight;
    // The sideways speed points to the side where the piece starts. With aside = -.3, a butterfly
    // gets -1.5 across the track and so flies away from it.
    flight.speed += OnGround(across * (aside < 0 ? -motion.aside : motion.aside), 0);
    Throw(models->Child(piece), OnGround(place, Courtyard::floor + motion.height), flight, Chance(180));
}

void Trails::Puff(Vec2 place) {
    // The list below uses the children 0 to 2, so three are needed.
    if (!smoke || smoke->ChildCount() < 3) return;
    constexpr int pieces[] = {0, 0, 0, 1, 1, 2};  // two sizes of smoke, and petals
    for (const int piece : pieces) {
        const Vec2 away{Chance(1), Chance(1)};
        Flight flight = smokeFlight;
        // The same vector sets the speed and the starting point, so pieces that start farther out
        // also fly faster and the cloud spreads. For (1, 0) that is .4 units off the middle and
        // 1.2 units a second.
        flight.speed += OnGround(away * 1.2f, 0);
        Throw(smoke->Child(piece), OnGround(place + away * .4f, Courtyard::floor + .3f), flight, Chance(180));
    }
}

}  // namespace parking
