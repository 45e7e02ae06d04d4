#pragma once
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

#include <string>
#include <vector>

namespace watersort {

/// What many screens of the game do.
struct UtilityHelper {
    /// In units of the screens.
    static float UIScreenHeight();

    /// Middles of `count` things of that width, spread over the whole room. Where it is too narrow they overlap.
    static std::vector<float> GetMidLayoutPosHor(int count, float width, float room);
    /// Middles of `count` things at that distance from each other, around the middle of the room.
    static std::vector<float> GetMidLayoutPos(int count, float distance, float room);

    /// Gives the band in the middle of the screen the height that the bars above and below it leave.
    static void AdaptiveMidRect(Transform& middle, float topHeight, float bottomHeight);

    /// The screen around a level, while one is played. It has the lowest layer for itself.
    static BaseUI* LevelScreen();

    /// Gives the words below an object the game's font, except for numbers. Every screen that opens gets it. Simplified
    /// Chinese, English and Thai keep the font that they have.
    static void ChangeFont(const Ref<Object>& root);
};

}  // namespace watersort
