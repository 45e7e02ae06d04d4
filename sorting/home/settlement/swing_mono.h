#pragma once
#include "engine/core/describe.h"
#include "engine/scene/component.h"
#include "engine/scene/object.h"
#include "sorting/sorting.h"

#include <vector>

namespace sorting {

/// A pointer that slides back and forth over a scale. Each section of the scale has a factor, which GetRatio() returns
/// while the pointer is there.
class SwingMono : public Component {
public:
    std::vector<int> ratio;
    std::vector<Ref<Object>> ratioRect;  ///< borders of the sections, from left to right
    Ref<Object> Arrow;
    float ratioRate = 2;  ///< speed of the pointer, in UI units per 1/60 second

    int GetRatio() const { return currentRatio; }
    bool isStopped = false;

private:
    void Created() override;
    void Step(float seconds) override;
    float MarkX(size_t mark) const { return ratioRect[mark]->transform.AnchoredPosition().x; }

    float x = 0, direction = 1;
    int currentRatio = 1;
};
DESCRIBE(SwingMono, ratio, ratioRect, Arrow, ratioRate)

}  // namespace sorting
