/*
 * Breaks shaped text into lines, chooses a font size for a room and places glyphs and carets. A
 * font variant is shaped when it is first tried, and its measures are in ems, so another size
 * costs only new line breaks. Arrange chooses a setting and places its lines from top to bottom;
 * SizeIn chooses in a separate setting and leaves the arranged one alone. The queries combine the
 * arranged setting with the current text, so after SetWords call Arrange before asking for lines,
 * carets or bytes.
 */
#include "engine/text/layout.h"

#include <algorithm>
#include <cmath>
#include <span>

namespace engine {

namespace {
// Shrinking stops here. A style that is smaller to begin with keeps its own size.
constexpr float smallestSize = 30;
constexpr float leastShare = .8f;  ///< how far a text shrinks before the narrow font is used
constexpr float roundingRoom = .5f;

float Widest(const auto& lines) {
    float widest = 0;
    for (const auto& line : lines) widest = std::max(widest, line.width);
    return widest;
}
}  // namespace

void TextLayout::SetWords(std::string_view words, const TextStyle& newStyle) {
    style = newStyle;
    // Later steps divide by the size, for the scale of size tags and for the room in ems, so it
    // must not be zero.
    style.size = std::max(style.size, 1.f);
    text.Read(words, style.tags);
    isWideShaped = isNarrowShaped = false;
}

const ShapedText& TextLayout::Shaped(bool isNarrow) {
    ShapedText& shaped = isNarrow ? narrow : wide;
    bool& isShaped = isNarrow ? isNarrowShaped : isWideShaped;
    if (!isShaped) shaped.Shape(text, style, isNarrow);
    isShaped = true;
    return shaped;
}

// ---- lines

TextLayout::Line TextLayout::MakeLine(const ShapedText& shaped, uint32_t first, uint32_t next) {
    Line line{.first = first, .end = next, .next = next};
    while (line.end > first && shaped.clusters[line.end - 1].isBlank) --line.end;
    // Starts from 0 so that a line with only small characters becomes lower. An empty or blank
    // line keeps scale 1 and with it a full height.
    if (line.end > first) line.scale = 0;
    for (uint32_t i = first; i < line.end; ++i) {
        line.width += shaped.clusters[i].width;
        line.scale = std::max(line.scale, shaped.clusters[i].scale);
    }
    return line;
}

void TextLayout::BreakLines(const ShapedText& shaped, uint32_t first, uint32_t end, float room,
                            std::vector<Line>& lines) {
    lines.clear();
    float width = 0;
    uint32_t lastChance = first;  // the line may end before this cluster
    const auto endLine = [&](uint32_t next) {
        lines.push_back(MakeLine(shaped, first, next));
        first = next;
        width = 0;
    };
    for (uint32_t i = first; i < end; ++i) {
        const ShapedText::Cluster& cluster = shaped.clusters[i];
        width += cluster.width;
        // A blank may hang over the edge because MakeLine leaves it out of the width. With widths
        // 3, 1 (blank), 3 and room 5, the third cluster reaches 7, so the line ends before it and
        // the loop resumes there with width 0. A word without a chance to break stays whole and
        // exceeds the room.
        if (width > room && !cluster.isBlank && lastChance > first) {
            endLine(lastChance);
            i = first - 1;
        } else if (cluster.after == Break::Must) {
            endLine(i + 1);
        } else if (cluster.after == Break::May) {
            lastChance = i + 1;
        }
    }
    if (first < end) endLine(end);
}

bool TextLayout::Try(Vec2 room, float fontSize, bool isNarrow, Setting& into) {
    const ShapedText& shaped = Shaped(isNarrow);
    const uint32_t count = uint32_t(shaped.clusters.size());
    // Clusters are measured in ems, so the room is converted too. The small addition keeps a text
    // that fits exactly from wrapping through rounding.
    BreakLines(shaped, 0, count, style.wraps ? room.x / fontSize + .001f : unlimited, into.lines);
    // A text that is empty or ends with a line break gets an empty last line, where the caret can
    // stand. This also keeps the list from being empty, which Caret and ByteAt rely on.
    if (count == 0 || shaped.clusters.back().after == Break::Must) into.lines.push_back(MakeLine(shaped, count, count));
    into.fontSize = fontSize;
    into.isNarrow = isNarrow;
    into.size = {Widest(into.lines) * fontSize, 0};
    for (const Line& line : into.lines) into.size.y += style.lineSpacing * fontSize * line.scale;
    into.fits = into.size.x <= room.x + roundingRoom && into.size.y <= room.y + roundingRoom;
    return into.fits;
}

void TextLayout::Balance(Setting& into) {
    const ShapedText& shaped = Shaped(into.isNarrow);
    const auto endsParagraph = [&](const Line& line) {
        return line.next == shaped.clusters.size() || shaped.clusters[line.next - 1].after == Break::Must;
    };
    for (auto first = into.lines.begin(); first != into.lines.end();) {
        const auto last = std::find_if(first, into.lines.end(), endsParagraph);
        const auto count = last + 1 - first;
        // Searches for the narrowest room that still gives the same number of lines. Four words of
        // 2 ems with spaces of 1 in a room of 9 first give lines of 8 and 2; room 4 needs four
        // lines, room 6 gives 5 and 5, and the search closes in on 5.
        for (float low = 0, high = Widest(std::span(first, last + 1)); count > 1 && high - low > .1f;) {
            const float middle = (low + high) / 2;
            BreakLines(shaped, first->first, last->next, middle, evenLines);
            // The width is checked as well because a word that can't be broken may keep the count
            // right and still stick out. An equal count also lets the new lines overwrite the old
            // ones in place.
            const bool isGood = std::ssize(evenLines) == count && Widest(evenLines) <= middle;
            (isGood ? high : low) = middle;
            if (isGood) std::ranges::copy(evenLines, first);
        }
        first = last + 1;
    }
    into.size.x = Widest(into.lines) * into.fontSize;
}

void TextLayout::Choose(Vec2 room, Setting& into) {
    // For size 50, the wide font is tried from 50 down to 40, then the narrow one from 50 down to
    // 30. If nothing fits, the last attempt remains, with `fits` false.
    const float size = style.size, least = std::min(size, smallestSize);
    const auto shrink = [&](float to, bool isNarrow) {
        for (float each = size; each >= to; each -= 1)
            if (Try(room, each, isNarrow, into)) return true;
        return false;
    };
    if (!style.fits)
        Try(room, size, false, into);
    else if (!shrink(std::max(least, leastShare * size), false))
        shrink(least, true);
    Balance(into);
}

Vec2 TextLayout::SizeIn(Vec2 room) {
    Choose(room, trial);
    return trial.size;
}

// ---- places

void TextLayout::Arrange(Vec2 room) {
    Choose(room, setting);
    glyphs.clear();
    // Reserves spare capacity: with an exact one, each additional character would allocate again.
    glyphs.reserve(Shown().glyphs.capacity());
    clusterLeft.reserve(Shown().clusters.capacity());
    clusterLeft.resize(Shown().clusters.size());
    order.reserve(Shown().clusters.capacity());

    // The alignment point is at y 0. Two lines of height 20 with alignment .5 start at top 20 and
    // get their middles at 10 and -10.
    float top = setting.size.y * (1 - style.align.y);
    for (Line& line : setting.lines) {
        line.middle = top - LineHeight(line) / 2;
        line.left = -line.width * setting.fontSize * style.align.x;
        top -= LineHeight(line);
        PlaceLine(line);
    }
}

void TextLayout::PlaceLine(const Line& line) {
    const ShapedText& shaped = Shown();
    // Blanks at the line's end take the paragraph's direction, so they land behind its text and
    // not inside a run of the other direction.
    const auto levelOf = [&](uint32_t i) {
        return i < line.end ? shaped.clusters[i].level : shaped.clusters[i].baseLevel;
    };
    order.clear();
    int highest = 0;
    float pen = line.left;
    for (uint32_t i = line.first; i < line.next; ++i) {
        order.push_back(i);
        highest = std::max<int>(highest, levelOf(i));
        // In a paragraph that runs left, these blanks come out leftmost. Starting further left by
        // their width keeps the visible text at `line.left`.
        if (i >= line.end && levelOf(i) % 2) pen -= shaped.clusters[i].width * setting.fontSize;
    }
    // Levels 1 2 2 1 show why the order matters: clusters 0 1 2 3 become 0 2 1 3 at level 2 and 3
    // 1 2 0 at level 1, so a number inside right-to-left text still reads forwards.
    for (int level = highest; level > 0; --level) {  // reverses text that runs left, from the innermost level outwards
        const auto isInside = [&](uint32_t i) { return levelOf(i) >= level; };
        for (auto from = order.begin(); from != order.end();) {
            from = std::find_if(from, order.end(), isInside);
            const auto to = std::find_if_not(from, order.end(), isInside);
            std::reverse(from, to);
            from = to;
        }
    }

    // Puts the middle of the capitals on the middle of the line: at font size 40 and scale 1, the
    // base line is 14 below it.
    const float baseLine = line.middle - capitalHeight / 2 * setting.fontSize * line.scale;
    for (const uint32_t i : order) {
        const ShapedText::Cluster& cluster = shaped.clusters[i];
        // Blanks are recorded and move the pen too, since carets stand beside them, although they
        // add no glyph.
        clusterLeft[i] = pen;
        for (uint32_t g = cluster.firstGlyph; g < cluster.firstGlyph + cluster.glyphCount; ++g) {
            const ShapedText::Glyph& glyph = shaped.glyphs[g];
            const Vec2 position = Vec2(pen, baseLine) + glyph.offset * setting.fontSize;
            if (!cluster.isBlank)
                glyphs.push_back({glyph.font, glyph.id, position, glyph.scale * setting.fontSize, glyph.look});
            pen += glyph.advance * setting.fontSize;
        }
    }
}

// ---- queries

uint32_t TextLayout::ByteOf(uint32_t cluster) const {
    const auto& clusters = Shown().clusters;
    return cluster < clusters.size() ? text.bytes[clusters[cluster].firstCharacter] : text.bytes.back();
}

TextLayout::Bytes TextLayout::LineBytes(int line) const {
    const Line& asked = setting.lines[line];
    return {ByteOf(asked.first), std::max(ByteOf(asked.first), ByteOf(asked.end))};
}

Rect TextLayout::LinePlace(int line) const {
    const Line& asked = setting.lines[line];
    const float height = LineHeight(asked);
    return {{asked.left, asked.middle - height / 2}, {asked.width * setting.fontSize, height}};
}

float TextLayout::CaretLeft(const Line& line, uint32_t cluster) const {
    if (line.first == line.next) return line.left;
    const bool isBehind = cluster >= line.next;
    const uint32_t beside = isBehind ? line.next - 1 : cluster;
    const ShapedText::Cluster& found = Shown().clusters[beside];
    // The caret before a cluster is at its left edge, or at its right edge if it runs left. Behind
    // the line's last cluster, the sides swap.
    const bool runsLeft = (beside < line.end ? found.level : found.baseLevel) % 2;
    return clusterLeft[beside] + (isBehind != runsLeft ? found.width * setting.fontSize : 0);
}

Rect TextLayout::Caret(size_t byte) const {
    const auto& clusters = Shown().clusters;
    // A byte inside a tag or a cluster leads to the next cluster that begins at or after it. A
    // byte past the end leads to the end of the last line.
    uint32_t cluster = 0;
    while (cluster < clusters.size() && ByteOf(cluster) < byte) ++cluster;
    const Line* line = &setting.lines.back();
    for (const Line& each : setting.lines)
        if (cluster >= each.first && cluster < each.next) line = &each;
    const float height = LineHeight(*line);
    return {{CaretLeft(*line, cluster), line->middle - height / 2}, {0, height}};
}

size_t TextLayout::ByteAt(Vec2 point) const {
    const Line* line = &setting.lines.front();
    while (line != &setting.lines.back() && point.y < line->middle - LineHeight(*line) / 2) ++line;

    // The last caret position of a wrapped line is before its last space: the one after it is on the next line.
    const uint32_t last = line == &setting.lines.back() ? line->next : line->next - 1;
    // Points above or below the text use the first or last line. At equal distance, the earlier
    // position in reading order wins.
    uint32_t nearest = line->first;
    for (uint32_t i = line->first; i <= last; ++i)
        if (std::abs(CaretLeft(*line, i) - point.x) < std::abs(CaretLeft(*line, nearest) - point.x)) nearest = i;
    return ByteOf(nearest);
}

}  // namespace engine
