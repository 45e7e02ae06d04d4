#pragma once
#include "engine/render/sprite.h"
#include "engine/scene/sorted.h"
#include "engine/ui/graphic.h"

#include <string>
#include <vector>

namespace engine {

/// Many small pictures that fly off: drops, sparks, confetti, bubbles. They come from anywhere in the rectangle of the
/// object. Pairs of numbers are the least and the most; lengths are units of the object, angles degrees.
class Particles : public Graphic, public Sorted {
public:
    std::string sprite;  ///< none: small squares
    int burst = 0;       ///< so many at once when it begins
    float rate = 0;      ///< so many a second from then on
    float lasts = 0;     ///< seconds until the stream ends by itself; 0: never
    Vec2 life{.6f, 1};
    Vec2 size{20, 30};
    float growth = 1;  ///< of the size, until the end of a life
    Vec2 speed{200, 400};
    Vec2 direction{0, 360};  ///< 90 is up
    float gravity = 0;
    Vec2 angle{0, 0};
    Vec2 turn{0, 0};           ///< a second
    Vec2 fade{0, .3f};         ///< shares of a life in which it appears and vanishes
    Color startColor;          ///< of those that come from now on; the colour of the widget tints all
    bool staysBehind = false;  ///< those that fly do not follow the object when it moves

    void SetSprite(SpritePtr newSprite);

    void Emit(int count);
    /// It also begins by itself whenever it is enabled.
    void Begin();
    /// Those that fly go on to their end.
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
