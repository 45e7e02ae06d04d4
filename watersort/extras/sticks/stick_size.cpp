/*
 * Turns a number of beads into the dimensions of a stick and fits lines of such sticks into a
 * given room. LayOutSticks asks SizeOfStick for the unscaled dimensions, picks one scale for the
 * whole board, and then centres the sticks of each line. Both read the settings on each call and
 * keep no state.
 */
#include "watersort/extras/sticks/stick_size.h"

#include "watersort/base/tables/setting_config.h"

#include <algorithm>

namespace watersort {

namespace {
constexpr float filled = .94f;  ///< share of a stick above its foot that its beads take
}  // namespace

StickSize SizeOfStick(int capacity) {
    const SettingConfig& setting = Setting();
    const float gap = float(setting.ballGapRatio) * beadSize.y, foot = float(setting.StickDownGap);
    // There is one gap fewer than beads. With 4 beads and a gap ratio of .25, the gap is 28 and
    // the beads take 4 * 112 + 3 * 28 = 532.
    const float beads = float(capacity) * beadSize.y + float(capacity - 1) * gap;
    const float height = foot + beads / filled;
    // BallUpH is a percentage of the whole height, so the foot is subtracted to measure the hover
    // from there.
    return {height, foot, beadSize.y + gap, height * (1 + float(setting.BallUpH) / 100) - foot};
}

CupLayout LayOutSticks(Vec2 room, const std::vector<int>& lines, int capacity) {
    CupLayout layout;
    if (lines.empty()) return layout;
    layout.lines = lines;
    const StickSize size = SizeOfStick(capacity);
    // At least 1, so that lines without sticks don't cause a division by zero below.
    const float most = float(std::max(1, *std::ranges::max_element(lines)));
    const float step = beadSize.x * (1 + GapInLine(Setting().curCupOffsetSp, int(most)));
    // A lifted bead may reach into the line above. Above the first line there is extra space for it.
    constexpr float below = 56, reach = beadSize.y / 2;
    const float lineHeight = (room.y - reach) / float(lines.size());
    const float inHand = below + size.foot + size.hover + reach;
    // The tightest limit wins: the fixed maximum, the width of the fullest line, or the height of
    // a line with a lifted bead.
    layout.scale = std::min({largestScale, room.x / (most * step), lineHeight / inHand});

    // The span from `below` up to the lifted bead is centred in the line, which puts the middle of
    // the stick this far from the line's middle.
    const float lower = ((inHand - size.height) / 2 - below) * layout.scale;
    for (int line = 0; line < int(lines.size()); ++line)
        for (int i = 0; i < lines[line]; ++i)
            layout.places.push_back({{(float(i) - float(lines[line] - 1) / 2) * step * layout.scale,
                                      room.y / 2 - reach - (float(line) + .5f) * lineHeight - lower},
                                     line,
                                     i});
    return layout;
}

}  // namespace watersort
