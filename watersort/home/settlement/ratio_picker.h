#pragma once
#include "engine/motion/tween.h"
#include "engine/ui/text.h"

#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// A pointer that swings over a row of factors until the player stops it.
class RatioPicker : public Tracked {
public:
    /// Writes the factors into the children of `labels`, which must be a sibling of `pointer`. Calls `onRatio` whenever
    /// another factor is under the pointer.
    void Start(const std::vector<int>& factors, Object& labels, Object& pointer, Delegate<void(int)> onRatio);
    void Pause() const { sweep.Pause(); }
    void Resume() const { sweep.Resume(); }
    void Stop() { KillTween(sweep); }

private:
    void Evaluate(float x);

    struct Label {
        float middle, halfWidth;
        int factor;
    };
    std::vector<Label> row;
    int picked = 0;
    Delegate<void(int)> onRatioChanged;
    Tween sweep;
};

}  // namespace watersort
