#pragma once
#include "parking/base/yard/yard_plan.h"
#include "parking/level/courtyard/courtyard.h"

namespace parking {

/// The things that stand in the yard: pots, trees and walls. They shake when a car hits them.
class YardThings : public Tracked {
public:
    /// Places the pots, trees and walls of a yard, and removes those of the previous one.
    void Build(const YardPlan& plan, Courtyard& courtyard);
    /// Updates all models to the current skin of the courtyard.
    void Dress(Courtyard& courtyard);
    /// Shakes the thing at this cell. `direction` is that of the car that has hit it.
    void Knock(Cell cell, Vec2 direction);

private:
    struct Thing {
        YardPlan::Thing plan;
        Ref<Object> holder, model;  ///< `holder` contains the model and tilts around its base
    };
    void Show(Thing& thing, Courtyard& courtyard);

    std::vector<Thing> things;
    Ref<Object> root;
};

}  // namespace parking
