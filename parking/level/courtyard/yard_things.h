#pragma once
#include "parking/base/yard/yard_plan.h"
#include "parking/level/courtyard/courtyard.h"

namespace parking {

/// What stands in the yard and stays there: pots, trees and walls. They shake when a car runs into them.
class YardThings : public Tracked {
public:
    /// In place of those before.
    void Build(const YardPlan& plan, Courtyard& courtyard);
    /// The walls of another season.
    void Dress(Courtyard& courtyard);
    /// `direction` is that of the car.
    void Knock(Cell cell, Vec2 direction);

private:
    struct Thing {
        YardPlan::Thing plan;
        Ref<Object> holder, model;  ///< the holder leans about its foot
    };
    void Show(Thing& thing, Courtyard& courtyard);

    std::vector<Thing> things;
    Ref<Object> root;
};

}  // namespace parking
