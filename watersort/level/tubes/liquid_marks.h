#pragma once
#include "engine/ui/graphic.h"
#include "watersort/level/tubes/liquid.h"

#include <vector>

namespace watersort {

/// The pictures that lie on units of water: the mark of its colour, for those who tell colours apart less well, and the
/// question on a hidden one. It belongs to a Liquid.
class LiquidMarks : public Graphic {
public:
    bool showsColours = false;

    void Follow(Liquid& newLiquid) { liquid = &newLiquid; }

protected:
    void LateStep(float seconds) override;
    void BuildShape(Shape& shape) override;

private:
    Ref<Liquid> liquid;
    float questions = 1;  ///< how much of them is to be seen: none while the tube leans

    // As last drawn.
    std::vector<WaterItem> items;
    float lean = 0;
};
DESCRIBE(LiquidMarks, showsColours)

}  // namespace watersort
