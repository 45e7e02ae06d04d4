#pragma once
#include "engine/platform/input.h"
#include "engine/platform/window.h"
#include "engine/scene/object.h"
#include "engine/ui/input_block.h"
#include "engine/ui/pointer.h"
#include "framework/exception.h"
#include "framework/tools/random_helper.h"

#include <algorithm>
#include <vector>

namespace framework {

/// Helpers for boards and scenes.
class Utils {
public:
    /// Returns true if the board must ignore the current touch: it hits a widget, it is the rest of a double click on a
    /// widget that is gone, or input is blocked.
    static bool IsClickOnUI() {
        const std::vector<Touch>& touches = Input::Instance().touches;
        const PointerEvents& pointer = PointerEvents::Instance();
        return !touches.empty() && (InputBlock::IsOn() || pointer.IsLeftOver() || pointer.Hit(touches[0].position));
    }

    /// Converts pixels to inches on the player's screen.
    static float GetInchesFromPixels(float pixels) { return pixels / Window::Instance().Dpi(); }
    /// Converts pixels to centimetres on the player's screen.
    static float GetCentimetersFromPixels(float pixels) { return GetInchesFromPixels(pixels) * 2.54f; }

    /// Destroys all children of an object.
    static void ClearChild(Object& object) {
        while (object.ChildCount() > 0) object.Child(object.ChildCount() - 1).Destroy();
    }

    /// Returns a random unused number from min up to but not including max. Throws if all are used.
    static int RandomId(int min, int max, const std::vector<int>& used) {
        std::vector<int> free;
        for (int id = min; id < max; ++id)
            if (std::ranges::find(used, id) == used.end()) free.push_back(id);
        if (free.empty()) throw GameFrameException("There is no free id from {} to {}.", min, max);
        return RandomHelper::Pick(free);
    }
};

}  // namespace framework
