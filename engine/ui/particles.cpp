/*
 * Simulates small pictures in the local space of the widget and draws each as a rotated rectangle.
 * Begin() emits a burst and starts the stream. Step() then moves and ages the particles, removes
 * the expired ones and lets Stream() add new ones. BuildShape() works out size and colour from the
 * age, so neither is stored as it changes.
 */
#include "engine/ui/particles.h"

#include "engine/content/content.h"
#include "engine/core/random.h"
#include "engine/core/session.h"
#include "engine/scene/object.h"

#include <algorithm>
#include <cmath>

namespace engine {

namespace {
/// The random source of all particles. If they used that of the game, they would change the numbers that the game gets.
struct Chance : Single<Chance> {
    Random random{1};
};
float Between(Vec2 range) { return Chance::Instance().random.Float(range.x, range.y); }
Vec2 Heading(float degrees) { return {std::cos(glm::radians(degrees)), std::sin(glm::radians(degrees))}; }
}  // namespace

void Particles::SetSprite(SpritePtr newSprite) {
    picture = std::move(newSprite);
    MarkChanged();
}

void Particles::Enabled() {
    Graphic::Enabled();
    Begin();
}

void Particles::Disabled() {
    Graphic::Disabled();
    particles.clear();
    End();
}

void Particles::Begin() {
    isStreaming = rate > 0;
    streamed = owed = 0;
    // Set anew at each start, so that a move made while disabled doesn't shift the first
    // particles.
    lastPlace = transform.WorldPosition();
    Emit(burst);
}

void Particles::Emit(int count) {
    const Rect place = transform.Rect();
    for (int i = 0; i < count; ++i) {
        const Vec2 share(Between({0, 1}), Between({0, 1}));
        const Vec2 velocity = Heading(Between(direction)) * Between(speed);
        particles.push_back(
            {place.At(share), velocity, Between(size), Between(angle), Between(turn), 0, Between(life), startColor});
    }
    if (count > 0) MarkChanged();
}

void Particles::Stream(float seconds) {
    if (!isStreaming) return;
    streamed += seconds;
    owed += rate * seconds;
    Emit(int(owed));
    // The fraction is carried over, so that the rate holds at any frame length. At 30 per second
    // and steps of .05 seconds, 1.5 are owed: one is emitted and .5 stays, and the next step emits
    // two.
    owed -= std::floor(owed);
    if (lasts > 0 && streamed >= lasts) End();
}

void Particles::Step(float seconds) {
    // Particles are stored relative to the widget. If it has moved 10 to the right, its last place
    // is now at -10, and shifting them by that keeps them where they were in the world. The last
    // place may only be updated afterwards.
    const Vec2 moved = staysBehind ? Vec2(transform.ToLocal(lastPlace)) : Vec2(0);
    lastPlace = transform.WorldPosition();
    if (!particles.empty()) MarkChanged();
    for (Particle& each : particles) {
        each.age += seconds;
        each.velocity.y -= gravity * seconds;
        each.position += moved + each.velocity * seconds;
        each.angle += each.turn * seconds;
    }
    std::erase_if(particles, [](const Particle& each) { return each.age >= each.life; });
    // New particles come last, so they aren't aged or moved by the step in which they appear.
    Stream(seconds);
}

Color Particles::ColorOf(const Particle& particle) const {
    const float share = particle.age / particle.life;
    float alpha = 1;
    // Both fades are shares of the life. With .2 and .5, alpha is .5 at a share of .1, 1 from .2
    // to .5, and again .5 at .75. If they overlap, the lower value counts.
    if (fade.x > 0) alpha = std::min(alpha, share / fade.x);
    if (fade.y > 0) alpha = std::min(alpha, (1 - share) / fade.y);
    const Color tint = GetColor(), own = particle.color;
    return {tint.r * own.r, tint.g * own.g, tint.b * own.b, tint.a * own.a * std::clamp(alpha, 0.f, 1.f)};
}

void Particles::BuildShape(Shape& shape) {
    // The name is looked up only while there is no picture, so one given by SetSprite() takes
    // precedence.
    if (!picture && !sprite.empty()) picture = Content::Instance().GetSprite(sprite);
    const TexturePtr texture = picture ? picture->texture : nullptr;
    Rect uv;
    Vec2 sides(1);
    if (texture) {
        const Vec2 whole(texture->Width(), texture->Height());
        uv = {picture->area.min / whole, picture->area.size / whole};
        // The longer side becomes 1, so that a particle's size means its longer side: 200 by 100
        // gives 1 and .5.
        sides = picture->size / std::max(picture->size.x, picture->size.y);
    }
    for (const Particle& each : particles) {
        // Growth is the factor reached at the end of the life. With 3, a particle is twice its
        // size halfway.
        const float length = each.size * (1 + (growth - 1) * each.age / each.life);
        const Vec2 right = Heading(each.angle) * length * sides.x, up = Heading(each.angle + 90) * length * sides.y;
        // The empty rectangle only supplies four vertices with texture and colour. Their positions
        // are then replaced by the rotated corners. The pointer is fetched anew for each particle,
        // because adding vertices may move them in memory.
        shape.AddRect({}, uv, ColorOf(each), texture);
        Vertex* corners = &shape.vertices[shape.vertices.size() - 4];
        constexpr Vec2 shares[] = {{-.5f, -.5f}, {.5f, -.5f}, {.5f, .5f}, {-.5f, .5f}};
        for (int i = 0; i < 4; ++i)
            corners[i].position = Vec3(each.position + right * shares[i].x + up * shares[i].y, 0);
    }
}

void Particles::CopyFrom(const Component& source, const CopyMap& copies) {
    Graphic::CopyFrom(source, copies);
    picture = static_cast<const Particles&>(source).picture;
}

}  // namespace engine
