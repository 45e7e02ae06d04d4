#pragma once
#include "engine/ui/graphic.h"
#include "watersort/level/tubes/liquid.h"

#include <vector>

namespace watersort {

/// Draws images on the units of a Liquid: a mark for each colour, for players who can't tell colours apart well, and a
/// question mark on hidden units.
class LiquidMarks : public Graphic {
public:
    bool showsColours = false;

    void Follow(Liquid& newLiquid) { liquid = &newLiquid; }

protected:
    void LateStep(float seconds) override;
    void BuildShape(Shape& shape) override;

private:
    Ref<Liquid> liquid;
    float questions = 1;  ///< alpha of the question marks, which are hidden while the tube leans

    // The state that was drawn last.
    std::vector<WaterItem> items;
    float lean = 0;
};
DESCRIBE(LiquidMarks, showsColours)

}  // namespace watersort
