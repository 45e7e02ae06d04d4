#pragma once
#include "engine/motion/tween.h"
#include "engine/ui/text.h"

#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// A pointer that swings over a row of factors until the player has made up his mind.
class RatioPicker : public Tracked {
public:
    /// Writes the factors into the children of `labels`, the pointer's neighbour. `onRatio` is told which one is under
    /// the pointer, whenever that changes.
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
