#pragma once
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

#include <string>
#include <vector>

namespace watersort {

/// Functions for layouts, texts and screens.
struct UtilityHelper {
    /// Returns the height of the canvas in UI units.
    static float UIScreenHeight();

    /// Returns the centres of `count` elements that are spread evenly over a width of `room`. If they don't fit, they
    /// stand side by side and exceed it.
    static std::vector<float> GetMidLayoutPosHor(int count, float width, float room);
    /// Returns the centres of `count` elements with the same distance between them, in the middle of a width of `room`.
    static std::vector<float> GetMidLayoutPos(int count, float distance, float room);

    /// Resizes the middle part of a screen to the space between the bars at the top and at the bottom.
    static void AdaptiveMidRect(Transform& middle, float topHeight, float bottomHeight);

    /// Returns the screen of the running level, or nullptr. No other screen uses the lowest layer.
    static BaseUI* LevelScreen();

    /// Changes the texts below an object to the game's default font, except for numbers. Called for every screen that
    /// opens. Does nothing in simplified Chinese, English and Thai, which keep the fonts of the templates.
    static void ChangeFont(const Ref<Object>& root);
};

}  // namespace watersort
