#pragma once
#include "parking/base/yard/yard_plan.h"
#include "parking/level/courtyard/courtyard.h"

namespace parking {

/// The things that stand in the yard: pots, trees and walls. They shake when a car hits them.
class YardThings : public Tracked {
public:
    /// Replaces the things of the previous yard.
    void Build(const YardPlan& plan, Courtyard& courtyard);
    /// Updates all models to the current skin of the courtyard.
    void Dress(Courtyard& courtyard);
    /// Shakes the thing at this cell. `direction` is that of the car.
    void Knock(Cell cell, Vec2 direction);

private:
    struct Thing {
        YardPlan::Thing plan;
        Ref<Object> holder, model;  ///< the holder tilts around its base
    };
    void Show(Thing& thing, Courtyard& courtyard);

    std::vector<Thing> things;
    Ref<Object> root;
};

}  // namespace parking
