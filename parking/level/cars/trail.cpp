#include "parking/level/cars/trail.h"

#include "engine/core/random.h"
#include "engine/models/models.h"
#include "engine/models/solid.h"
#include "parking/level/courtyard/courtyard.h"

#include <algorithm>
#include <cmath>

namespace parking {

namespace {

constexpr TrailMotion motions[] = {
    {.trail = "trail_dust", .rise = .8f, .size = 2},
    {.trail = "trail_petals", .height = .7f, .rise = -.9f, .spin = 300},
    {.trail = "trail_leaves", .height = .7f, .rise = -.9f, .spin = 300},
    {.trail = "trail_bubbles", .rise = 1.2f, .swing = 12},
    {.trail = "trail_butterflies", .height = .3f, .rise = .9f, .aside = 1.5f, .flutter = 8},
    {.trail = "trail_clover", .life = .9f},
    {.trail = "trail_notes", .height = .2f, .rise = .8f, .swing = 20},
    {.trail = "trail_snow", .pieces = "d"},
    {.trail = "trail_snow", .height = .7f, .rise = -.9f, .spin = 200},
    {.trail = "trail_fireflies", .height = .6f, .rise = .2f, .aside = .2f, .size = 1.3f},
    {.trail = "trail_stars", .pieces = "c", .height = .2f, .rise = 1.4f, .spin = 200, .isFlat = true},
    {.trail = "trail_stars", .height = .6f, .rise = -.5f, .spin = 200, .isFlat = true},
};
constexpr TrailMotion smokeMotion{.rise = 1.2f, .spin = 60, .size = 1.6f, .life = .8f, .isFlat = true};

const TrailMotion& MotionOf(std::string_view trail, char piece) {
    const auto fits = [&](const TrailMotion& motion) {
        return motion.trail == trail && (motion.pieces.empty() || motion.pieces.find(piece) != motion.pieces.npos);
    };
    const auto found = std::ranges::find_if(motions, fits);
    return found == std::end(motions) ? motions[0] : *found;
}

/// The object that holds the pieces of such a model.
Object& Load(const std::string& model, Object& parent) {
    Object& built = Models::Instance().Build(model, &parent);
    built.SetActive(false);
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
    if (!smoke) smoke = &Load("Effect/UI/PYM_Effect_yanwu", object);
}

void Trails::Strew(const Traffic::Pose& pose, Vec2 direction, int length, float seconds) {
    constexpr float perSecond = 12, width = .7f;
    if (!models || models->ChildCount() == 0 || Random::Shared().Float(0, 1) > perSecond * seconds) return;
    const int piece = Random::Shared().Int(0, models->ChildCount() - 1);
    const TrailMotion& motion = MotionOf(trail, models->Child(piece).name[0]);
    const Vec2 across{direction.y, -direction.x};
    const float aside = Chance(width);
    const Vec2 place = pose.place - direction * (float(length) / 2) + across * aside;
    const Vec2 drift = across * (aside < 0 ? -motion.aside : motion.aside);
    Add(*models.Get(), piece, motion, OnGround(place, Courtyard::floor + motion.height), OnGround(drift, motion.rise));
}

void Trails::Puff(Vec2 place) {
    if (!smoke || smoke->ChildCount() < 3) return;
    constexpr int pieces[] = {0, 0, 0, 0, 0, 1, 1, 1, 1, 2, 2, 2};  // two sizes of smoke, and petals
    for (const int piece : pieces) {
        const Vec2 away{Chance(1), Chance(1)};
        Add(*smoke.Get(), piece, smokeMotion, OnGround(place + away * .4f, Courtyard::floor + .3f),
            OnGround(away * 1.2f, smokeMotion.rise));
    }
}

void Trails::Add(Object& source, int piece, const TrailMotion& motion, Vec3 place, Vec3 speed) {
    Object& copy = source.Child(piece).Copy(&object);
    copy.SetLayerBelow(Courtyard::layer);
    SetThrowsShadow(copy, false);
    copy.transform.SetPosition(place);
    pieces.push_back({&copy, &motion, speed, 0, Chance(180)});
    Show(pieces.back());
}

void Trails::Step(float seconds) {
    for (Piece& piece : pieces) {
        piece.age += seconds;
        piece.object->transform.SetPosition(piece.object->transform.Position() + piece.speed * seconds);
        Show(piece);
        if (piece.age >= piece.motion->life) piece.object->Destroy();
    }
    std::erase_if(pieces, [](const Piece& piece) { return !piece.object; });
}

void Trails::Show(Piece& piece) {
    constexpr float growing = .08f, shrinking = .15f;
    const TrailMotion& motion = *piece.motion;
    const float left = motion.life - piece.age;
    const float shown = std::clamp(std::min(piece.age / growing, left / shrinking), .01f, 1.f);
    const float size = shown * (1 + (motion.size - 1) * piece.age / motion.life);
    const float wing = motion.flutter > 0 ? .65f + .35f * std::cos(piece.age * motion.flutter * 2 * float(M_PI)) : 1;
    piece.object->transform.SetScale({size * wing, size, size});
    const float turned = piece.angle + motion.spin * piece.age;
    const float swung = motion.swing * std::sin(piece.age * 2 * float(M_PI));
    piece.object->transform.SetAngles(motion.spin > 0 && !motion.isFlat ? Vec3(turned) : Vec3(0, turned, swung));
}

}  // namespace parking
