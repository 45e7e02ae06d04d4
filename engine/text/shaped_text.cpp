/*
 * Turns characters into measured glyphs and clusters with HarfBuzz and FriBidi. Shape first finds
 * a break, a font and a direction level for each character, then cuts the text into runs that
 * agree in font, level and look, and hands them to the Shaper. Clusters end up in reading order
 * while the glyphs of a run stay from left to right, so a cluster refers to its glyphs by index.
 * The lists in between are shared by all texts and overwritten by each call, so shaping belongs on
 * one thread.
 */
#include "engine/text/shaped_text.h"

#include <fribidi.h>
#include <hb.h>

#include <algorithm>
#include <memory>

namespace engine {

namespace {
/// Buffers for shaping a text. They are reused, so that a changing number allocates nothing.
struct Workplace {
    std::vector<Break> breaks;
    std::vector<const Font*> fonts;
    std::vector<FriBidiCharType> types;
    std::vector<FriBidiBracketType> brackets;
    std::vector<FriBidiLevel> levels, baseLevels;
    std::unique_ptr<hb_buffer_t, decltype(&hb_buffer_destroy)> buffer{hb_buffer_create(), &hb_buffer_destroy};
};

Workplace& Work() {
    static Workplace work;
    return work;
}

hb_unicode_general_category_t CategoryOf(uint32_t character) {
    return hb_unicode_general_category(hb_unicode_funcs_get_default(), character);
}

bool IsBlank(uint32_t character) {
    return character <= ' ' || CategoryOf(character) == HB_UNICODE_GENERAL_CATEGORY_SPACE_SEPARATOR;
}

/// Marks and joiners stay with the letter before them if its font knows them.
bool GoesWithLast(uint32_t character, const Font* last) {
    // Combining marks begin at U+0300, so plain Latin text skips the lookup.
    if (character < 0x300 || !last) return false;
    const auto category = CategoryOf(character);
    // An invisible joiner takes the last font even if that lacks it, because a change of font
    // would split the run and the letters would no longer join.
    if (category == HB_UNICODE_GENERAL_CATEGORY_FORMAT) return true;
    return category == HB_UNICODE_GENERAL_CATEGORY_NON_SPACING_MARK && last->Has(character);
}

void FindFonts(const MarkedText& text, const FontFamily& family, bool narrow, std::vector<const Font*>& fonts) {
    fonts.clear();
    for (const uint32_t character : text.characters) {
        const Font* last = fonts.empty() ? nullptr : fonts.back();
        fonts.push_back(GoesWithLast(character, last) ? last : family.For(character, narrow));
    }
}

/// Treats a sign next to a number as a digit, so that "×5" and "18%" keep their order in right-to-left text.
void JoinSignsToNumbers(const std::vector<uint32_t>& characters, std::vector<FriBidiCharType>& types) {
    const auto isDigit = [&](size_t i) {
        return i < characters.size() && characters[i] >= '0' && characters[i] <= '9';
    };
    for (size_t i = 0; i < characters.size(); ++i) {
        const uint32_t sign = characters[i];
        // The minus here is the mathematical sign; a plain hyphen is left as it is.
        const bool leads = (sign == U'×' || sign == '+' || sign == U'−') && isDigit(i + 1);
        if (leads || (sign == '%' && i > 0 && isDigit(i - 1))) types[i] = FRIBIDI_TYPE_EN;
    }
}

/// Finds the direction of every character, paragraph by paragraph.
void FindLevels(const std::vector<uint32_t>& characters, Workplace& work) {
    const int count = int(characters.size());
    work.levels.assign(count, 0);
    work.baseLevels.assign(count, 0);
    // Right-to-left scripts begin at U+0590. A text with only lower characters keeps level 0
    // everywhere and skips the analysis.
    const bool mayRunLeft = std::ranges::any_of(characters, [](uint32_t c) { return c >= 0x590; });
    if (!mayRunLeft) return;

    work.types.resize(count);
    work.brackets.resize(count);
    fribidi_get_bidi_types(characters.data(), count, work.types.data());
    JoinSignsToNumbers(characters, work.types);
    fribidi_get_bracket_types(characters.data(), count, work.types.data(), work.brackets.data());
    for (int from = 0; from < count;) {
        const int to = int(std::find(characters.begin() + from, characters.end(), '\n') - characters.begin());
        // Includes the line break in its paragraph: "ab\ncd" gives lengths 3 and 2.
        const int length = std::min(to + 1, count) - from;
        // Lets the first character with a clear direction decide for the paragraph.
        FriBidiParType direction = FRIBIDI_PAR_ON;
        const FriBidiLevel highest = fribidi_get_par_embedding_levels_ex(&work.types[from], &work.brackets[from],
                                                                         length, &direction, &work.levels[from]);
        // The result is the highest level plus one, so 1 means that nothing runs left and the base
        // levels can stay 0.
        if (highest > 1) std::fill_n(work.baseLevels.begin() + from, length, FRIBIDI_IS_RTL(direction) ? 1 : 0);
        from += length;
    }
}

/// Centres a digit in a fixed width, so that a changing number doesn't jitter.
void CenterDigit(ShapedText::Glyph& digit, float width) {
    // Reads the old advance, so it comes first. A digit of .5 in a width of .6 moves right by .05.
    digit.offset.x += (width - digit.advance) / 2;
    digit.advance = width;
}

// Serves a single call of Shape, which must have filled the shared lists before the first run is
// added.
class Shaper {
public:
    Shaper(const MarkedText& text, const TextStyle& style, ShapedText& into)
        : text(text), style(style), into(into), work(Work()) {}

    /// Adds characters that have the same font, direction and look.
    void AddRun(uint32_t from, uint32_t to) {
        const Font* font = work.fonts[from];
        // Characters without a font and control characters still get clusters, without glyphs or
        // width, so that their breaks and byte positions aren't lost.
        if (!font || text.characters[from] < ' ') return AddEmpty(from, to);

        hb_buffer_t* buffer = work.buffer.get();
        hb_buffer_reset(buffer);
        // HarfBuzz sees the whole text around the run, so letters can take their joined forms at
        // its borders, and its clusters are indices into `characters`.
        hb_buffer_add_utf32(buffer, text.characters.data(), int(text.characters.size()), from, int(to - from));
        hb_buffer_set_direction(buffer, work.levels[from] % 2 ? HB_DIRECTION_RTL : HB_DIRECTION_LTR);
        hb_buffer_set_language(buffer, hb_language_from_string("en", -1));  // not the system's language
        // Fills in only what is still unset, here the script, so it has to follow the direction
        // and language.
        hb_buffer_guess_segment_properties(buffer);
        hb_shape(font->Handle(), buffer, nullptr, 0);

        unsigned count = 0;
        const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer, &count);
        const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer, nullptr);
        const size_t firstCluster = into.clusters.size();
        for (unsigned i = 0; i < count; ++i) {
            if (i == 0 || infos[i].cluster != infos[i - 1].cluster) StartCluster(infos[i].cluster);
            AddGlyph(*font, infos[i], places[i]);
        }
        // HarfBuzz returns such a run from left to right, with characters 0 1 2 as 2 1 0. Only the
        // clusters are turned round; their glyph indices stay valid. EndCluster needs this order,
        // as a cluster ends where the next one begins.
        if (work.levels[from] % 2) std::reverse(into.clusters.begin() + firstCluster, into.clusters.end());
        for (size_t i = firstCluster; i < into.clusters.size(); ++i)
            EndCluster(into.clusters[i], i + 1 < into.clusters.size() ? into.clusters[i + 1].firstCharacter : to);
    }

private:
    float ScaleOf(uint32_t character) const {
        const float size = text.looks[text.lookOf[character]].size;
        // A tag gives its size in the units of the style: 60 in a style of 40 is 1.5, and it
        // shrinks along with the text.
        return size > 0 ? size / style.size : 1;
    }

    void AddEmpty(uint32_t from, uint32_t to) {
        for (uint32_t i = from; i < to; ++i) {
            StartCluster(i);
            EndCluster(into.clusters.back(), i + 1);
        }
    }

    void StartCluster(uint32_t character) {
        into.clusters.push_back({.firstCharacter = character, .firstGlyph = uint32_t(into.glyphs.size())});
    }

    void AddGlyph(const Font& font, const hb_glyph_info_t& info, const hb_glyph_position_t& place) {
        // Converts font units to ems of the text. The font's own scale goes into the glyphs but
        // not into the cluster's scale, so it doesn't change line heights.
        const float scale = ScaleOf(info.cluster), em = scale * font.entry.scale, unit = em * font.Unit();
        into.glyphs.push_back({.font = &font,
                               .id = info.codepoint,
                               .offset = Vec2(place.x_offset, place.y_offset) * unit,
                               .advance = place.x_advance * unit,
                               .scale = em,
                               .look = text.lookOf[info.cluster]});
        // The category also covers digits of other scripts. The fixed width follows a size tag but
        // not the font's own scale.
        if (style.digitWidth > 0 &&
            CategoryOf(text.characters[info.cluster]) == HB_UNICODE_GENERAL_CATEGORY_DECIMAL_NUMBER)
            CenterDigit(into.glyphs.back(), style.digitWidth * scale);
        ++into.clusters.back().glyphCount;
        // Added after centring, so that the cluster has the fixed width.
        into.clusters.back().width += into.glyphs.back().advance;
    }

    void EndCluster(ShapedText::Cluster& cluster, uint32_t end) {
        const uint32_t first = cluster.firstCharacter;
        cluster.scale = ScaleOf(first);
        cluster.level = work.levels[first];
        cluster.baseLevel = work.baseLevels[first];
        // The last character decides: if characters 3 and 4 form one glyph, the entry of 4 counts
        // and a chance between them is dropped.
        cluster.after = work.breaks[end - 1];
        cluster.isBlank = IsBlank(text.characters[first]);
    }

    const MarkedText& text;
    const TextStyle& style;
    ShapedText& into;
    Workplace& work;
};
}  // namespace

void ShapedText::Shape(const MarkedText& text, const TextStyle& style, bool narrow) {
    const uint32_t count = uint32_t(text.characters.size());
    glyphs.clear();
    clusters.clear();
    glyphs.reserve(std::max(count, 16u));
    clusters.reserve(std::max(count, 16u));

    Workplace& work = Work();
    FindBreaks(text.characters, work.breaks);
    FindFonts(text, Fonts::Instance().Get(style.font), narrow, work.fonts);
    FindLevels(text.characters, work);

    const auto isSameRun = [&](uint32_t a, uint32_t b) {
        // Control characters get runs of their own, since AddRun tests only the first character:
        // "ab\ncd" becomes three runs.
        return work.fonts[a] == work.fonts[b] && work.levels[a] == work.levels[b] && text.lookOf[a] == text.lookOf[b] &&
               (text.characters[a] < ' ') == (text.characters[b] < ' ');
    };
    Shaper shaper(text, style, *this);
    for (uint32_t from = 0, to = 0; from < count; from = to) {
        for (to = from + 1; to < count && isSameRun(from, to);) ++to;
        shaper.AddRun(from, to);
    }
}

}  // namespace engine
