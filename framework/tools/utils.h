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

/// What boards and scenes ask of the screen and of their objects.
class Utils {
public:
    /// Whether the finger is on a widget, is left over from one, or is to reach nothing at all: the board below has to
    /// leave it alone.
    static bool IsClickOnUI() {
        const std::vector<Touch>& touches = Input::Instance().touches;
        const PointerEvents& pointer = PointerEvents::Instance();
        return !touches.empty() && (InputBlock::IsOn() || pointer.IsLeftOver() || pointer.Hit(touches[0].position));
    }

    /// How large so many pixels are for the player.
    static float GetInchesFromPixels(float pixels) { return pixels / Window::Instance().Dpi(); }
    static float GetCentimetersFromPixels(float pixels) { return GetInchesFromPixels(pixels) * 2.54f; }

    /// Takes everything out of an object.
    static void ClearChild(Object& object) {
        while (object.ChildCount() > 0) object.Child(object.ChildCount() - 1).Destroy();
    }

    /// A number from min up to but without max that isn't used yet.
    static int RandomId(int min, int max, const std::vector<int>& used) {
        std::vector<int> free;
        for (int id = min; id < max; ++id)
            if (std::ranges::find(used, id) == used.end()) free.push_back(id);
        if (free.empty()) throw GameFrameException("There is no free id from {} to {}.", min, max);
        return RandomHelper::Pick(free);
    }
};

}  // namespace framework
