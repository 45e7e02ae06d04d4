#pragma once
#include "engine/render/sprite.h"
#include "engine/scene/sorted.h"
#include "engine/ui/graphic.h"

#include <string>
#include <vector>

namespace engine {

/// Emits many small images: drops, sparks, confetti, bubbles. They start anywhere in the rectangle of the object. Pairs
/// of numbers are minimum and maximum. Lengths are in units of the object, angles in degrees.
class Particles : public Graphic, public Sorted {
public:
    std::string sprite;  ///< empty: small squares
    int burst = 0;       ///< number of particles at the beginning
    float rate = 0;      ///< particles a second from then on
    float lasts = 0;     ///< seconds until the stream ends by itself; 0: never
    Vec2 life{.6f, 1};
    Vec2 size{20, 30};
    float growth = 1;  ///< factor by which the size changes until the end of a life
    Vec2 speed{200, 400};
    Vec2 direction{0, 360};  ///< 90 is up
    float gravity = 0;
    Vec2 angle{0, 0};
    Vec2 turn{0, 0};           ///< degrees a second
    Vec2 fade{0, .3f};         ///< fractions of a life in which a particle appears and vanishes
    Color startColor;          ///< colour of new particles; that of the widget tints all of them
    bool staysBehind = false;  ///< flying particles don't follow the object when it moves

    void SetSprite(SpritePtr newSprite);

    void Emit(int count);
    /// Starts emitting. This also happens whenever the component is enabled.
    void Begin();
    /// Stops emitting. Flying particles live on to their end.
    void End() { isStreaming = false; }
    bool IsOver() const { return !isStreaming && particles.empty(); }

protected:
    void Enabled() override;
    void Disabled() override;
    void Step(float seconds) override;
    void BuildShape(Shape& shape) override;
    void CopyFrom(const Component& source, const CopyMap& copies) override;

private:
    struct Particle {
        Vec2 position, velocity;
        float size, angle, turn;
        float age = 0, life;
        Color color;
    };
    void Stream(float seconds);
    Color ColorOf(const Particle& particle) const;

    std::vector<Particle> particles;
    SpritePtr picture;
    Vec3 lastPlace{0};
    float streamed = 0, owed = 0;  ///< seconds of this stream; particles that are due
    bool isStreaming = false;
};
DESCRIBE(Particles, layer, order, sprite, burst, rate, lasts, life, size, growth, speed, direction, gravity, angle,
         turn, fade, startColor, staysBehind)

}  // namespace engine
