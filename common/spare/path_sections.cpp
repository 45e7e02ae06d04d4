/*
 * Moves copies of an object along a path of weighted pieces. HandleSection turns the weights into
 * ranges from 0 to 1, and each TestItem asks it for the point at its own progress.
 */
#include "common/spare/path_sections.h"

#include <algorithm>

namespace common {

Vec3 LineScript::GetPoint(float t) const { return glm::mix(startPoint, endPoint, std::clamp(t, 0.f, 1.f)); }

Vec3 CircleScript::GetPoint(float t) const {
    t = std::clamp(t, 0.f, 1.f);
    // A quadratic Bézier curve: at t = .5 the control point counts half and each end a quarter.
    return glm::mix(glm::mix(startPoint, controlPoint, t), glm::mix(controlPoint, endPoint, t), t);
}

void HandleSection::Created() {
    constexpr int movers = 6;
    float total = 0, sum = 0;
    for (const Ref<BaseScript>& piece : baseScripts) total += piece->weight;
    if (total <= 0) return;  // the path has no length
    // Weights 1 and 3 give the ranges 0 to .25 and .25 to 1.
    for (const Ref<BaseScript>& piece : baseScripts) {
        piece->start = sum / total;
        piece->end = (sum += piece->weight) / total;
    }
    for (int i = 0; go && i < movers; ++i) {
        TestItem& mover = go->Copy(go->Parent()).Add<TestItem>();
        mover.section = this;
        mover.process = float(i) / movers;
    }
}

Vec3 HandleSection::GetPoint(float process) const {
    process = std::clamp(process, 0.f, 1.f);
    // Pieces without weight are skipped, as their empty range would cause a division by zero
    // below.
    const auto piece = std::ranges::find_if(
        baseScripts, [process](const Ref<BaseScript>& each) { return process <= each->end && each->weight > 0; });
    if (piece == baseScripts.end()) return Vec3(0);
    return (*piece)->GetPoint((process - (*piece)->start) / ((*piece)->end - (*piece)->start));
}

void TestItem::Step(float seconds) {
    constexpr float speed = .2f;
    if (!section) return;
    transform.SetWorldPosition(section->GetPoint(process));
    process += seconds * speed;
    if (process > 1) process = 0;
}

}  // namespace common
