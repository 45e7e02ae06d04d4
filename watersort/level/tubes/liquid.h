#pragma once
#include "engine/ui/graphic.h"
#include "watersort/level/tubes/glass.h"
#include "watersort/level/tubes/water_column.h"

#include <vector>

namespace watersort {

/// Water that falls into a tube, in the units of its glass.
struct Stream {
    int id = 0;
    Colour colour = 0;
    Vec2 lip{0};     ///< where it comes from
    float head = 0;  ///< how far its first drop has fallen
    float tail = 0;  ///< and its last one
    float breadth = 0;
};

/// Draws the water of a tube and what falls into it, as one shape. It stays level however the tube is turned, swings
/// when the tube is moved, and is clipped by the glass. Its rectangle is that of Glass::size.
class Liquid : public Graphic {
public:
    /// Whoever changes something here calls MarkChanged.
    WaterColumn water;
    std::vector<Stream> streams;
    int capacity = 4;
    std::vector<Colour> glittering;
    float flash = 0;  ///< towards white

    /// How far the tube leans at the moment, clockwise.
    float Lean() const;
    /// Where the surface stands in the upright tube.
    float Height() const;
    /// Of so many units.
    float AreaOf(float units) const { return units * Glass::Capacity() / float(capacity); }
    /// The surface is struck: it trembles, and a ring runs out.
    void Ripple(float strength);
    /// Shows what the tube holds. A hidden colour that the player may see now comes out of its cover.
    void Sync(const Tube& tube);

protected:
    void Enabled() override;
    void LateStep(float seconds) override;
    void BuildShape(Shape& shape) override;

private:
    struct Layer {
        Colour colour;
        bool isHidden;
        float area;  ///< with all below it
    };
    std::vector<Layer> Layers() const;
    Color ColorOf(const Layer& layer, bool isTop) const;
    /// For the shader; water of that colour may glitter.
    uint32_t MarksOf(uint8_t kind, Colour colour, bool isLowest = false) const;
    void AddLayers(Shape& shape, float lean) const;
    void AddSurface(Shape& shape, const Layer& top, const Glass::Surface& surface, float lean) const;
    void AddStream(Shape& shape, const Stream& stream) const;
    float WaveAt(float across) const;
    void Swing(float seconds);

    Vec2 lastPlace{0}, velocity{0};
    uint32_t placed = 0;
    float swing = 0, swingSpeed = 0;  ///< degrees that the surface leans by itself
    float wave = 0;                   ///< height of the trembling
    float time = 0, ring = 0;
    float covered = 0;  ///< how much of its cover still lies on the uppermost colour
};
DESCRIBE(Liquid, capacity)

}  // namespace watersort
