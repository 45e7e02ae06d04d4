#pragma once
#include "engine/ui/graphic.h"
#include "watersort/level/tubes/glass.h"
#include "watersort/level/tubes/water_column.h"

#include <vector>

namespace watersort {

/// A stream of water that falls into a tube. Positions and lengths are in the units of Glass.
struct Stream {
    int id = 0;
    Colour colour = 0;
    Vec2 lip{0};     ///< position from which the water falls
    float head = 0;  ///< how far its first drop has fallen
    float tail = 0;  ///< how far its last drop has fallen; 0: the tube above is still pouring
    float breadth = 0;
};

/// Draws the water of a tube, and the water that falls into it, as one shape. The surface stays level when the tube
/// leans, swings when the tube moves, and is clipped by the glass. The size of the object is Glass::size.
class Liquid : public Graphic {
public:
    /// The water to draw. Call MarkChanged() after changing this or one of the next fields.
    WaterColumn water;
    std::vector<Stream> streams;
    int capacity = 4;
    std::vector<Colour> glittering;
    float flash = 0;  ///< share of white in the colours, from 0 to 1

    /// Returns how far the tube leans, in degrees clockwise.
    float Lean() const;
    /// Returns the height of the water in the upright tube, in the units of Glass.
    float Height() const;
    /// Converts units of water into the area that they cover in the glass.
    float AreaOf(float units) const { return units * Glass::Capacity() / float(capacity); }
    /// Makes waves of the height `strength` and a spreading ring on the surface, as after an impact.
    void Ripple(float strength);
    /// Shows the contents of a tube. If a hidden colour has been revealed at the top, its cover fades.
    void Sync(const Tube& tube);

protected:
    void Enabled() override;
    void LateStep(float seconds) override;
    void BuildShape(Shape& shape) override;

private:
    struct Layer {
        Colour colour;
        bool isHidden;
        float area;  ///< area of this layer and all layers below it
    };
    std::vector<Layer> Layers() const;
    Color ColorOf(const Layer& layer, bool isTop) const;
    /// Returns the data of a vertex for the shader: the part of the water that it belongs to, and whether the colour
    /// glitters.
    uint32_t MarksOf(uint8_t kind, Colour colour, bool isLowest = false) const;
    void AddLayers(Shape& shape, float lean) const;
    void AddSurface(Shape& shape, const Layer& top, const Glass::Surface& surface, float lean) const;
    void AddStream(Shape& shape, const Stream& stream) const;
    float WaveAt(float across) const;
    void Swing(float seconds);

    Vec2 lastPlace{0}, velocity{0};
    uint32_t placed = 0;
    float swing = 0, swingSpeed = 0;  ///< additional angle of the surface, in degrees
    float wave = 0;                   ///< height of the waves
    float time = 0, ring = 0;
    float covered = 0;  ///< how much the uppermost colour is still covered, from 1 to 0
};
DESCRIBE(Liquid, capacity)

}  // namespace watersort
