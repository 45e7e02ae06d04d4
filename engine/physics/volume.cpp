/*
 * Compares the boxes that touch the volume in this step with those of the step before, and reports
 * the new ones.
 */
#include "engine/physics/volume.h"

#include "engine/scene/object.h"

#include <algorithm>

namespace engine {

void Volume::Disabled() {
    // Forgetting the boxes means that those still there are reported again once the volume is
    // enabled again.
    Box::Disabled();
    inside.clear();
}

void Volume::FixedStep(float) {
    now.clear();
    for (Box* box : Boxes::Instance().Running())
        if ((watched >> box->object.layer & 1) && &box->object != &object && !dynamic_cast<Volume*>(box) &&
            Touches(*box))
            now.push_back(box);
    // After the swap, `now` holds the previous step. If it was {A} and `inside` is {A, B}, only B
    // is reported.
    inside.swap(now);
    const auto& before = now;
    if (std::ranges::all_of(inside, [&](const Ref<Box>& box) { return std::ranges::count(before, box) > 0; })) return;
    std::vector<Ref<Box>> come;
    for (const Ref<Box>& box : inside)
        if (std::ranges::count(before, box) == 0) come.push_back(box);
    for (const Ref<Box>& box : come)  // a handler may remove other boxes
        if (box && box->IsRunning()) entered(*box.Get());
}

}  // namespace engine
