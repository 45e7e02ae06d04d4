/*
 * Finds the scale at which a level's lines of tubes fit both the width and the height of the
 * board's area, then spreads the tubes around its middle. The longest line decides the scale that
 * the width allows. Places are stored line by line from the top, each line from left to right.
 */
#include "watersort/level/tubes/cup_layout.h"

#include <algorithm>

namespace watersort {

namespace {
constexpr float betweenLines = 32;
}  // namespace

float GapInLine(const std::vector<ListArrayInt>& gaps, int inLine) {
    if (gaps.empty()) return 0;
    // A single tube uses the entry for 2, and lines longer than the table reaches use its last
    // entry.
    const std::vector<int>& pair = gaps[std::clamp(inLine - 2, 0, int(gaps.size()) - 1)].datas;
    return pair.size() < 2 || pair[0] == 0 ? 0 : float(pair[1]) / float(pair[0]);
}

CupLayout LayOutCups(Vec2 room, const std::vector<int>& lines, const CupSizeVConfig& skin) {
    CupLayout layout;
    if (lines.empty()) return layout;
    layout.lines = lines;
    const int most = std::max(1, *std::ranges::max_element(lines));
    const float gap = GapInLine(skin.cupOffsetSp, most);
    const float share = 1 - 2 * float(skin.horMinGap) / cupSize.x;  // of a tube's width, without its sides
    const float lineHeight = room.y / float(lines.size());

    const float perTube = (room.x - float(skin.sideSpace)) / (float(most) + gap * float(most - 1));
    layout.scale =
        std::min({largestScale, perTube / share / cupSize.x, lineHeight / (cupSize.y + corkHeight + betweenLines)});

    const float inner = cupSize.x * share * layout.scale;
    // With more than two lines, spare width spreads the tubes by up to 30%. The factor doesn't
    // exceed what the width allows, so the longest line still fits.
    const float looseness = lines.size() > 2 ? std::clamp(perTube / share / cupSize.x / layout.scale, 1.f, 1.3f) : 1;
    const float step = inner * (1 + gap) * looseness;
    const float cork = corkHeight * layout.scale, half = cupSize.y * layout.scale / 2;
    // At scale 1 and a line height of 800, half + cork is 424, so the tubes move down by 24.
    const float lower = std::max(0.f, half + cork - lineHeight / 2);  // makes room for the corks
    for (int line = 0; line < int(lines.size()); ++line)
        for (int i = 0; i < lines[line]; ++i)
            layout.places.push_back({{(float(i) - float(lines[line] - 1) / 2) * step,
                                      room.y / 2 - (float(line) + .5f) * lineHeight - lower},
                                     line,
                                     i});
    return layout;
}

}  // namespace watersort
