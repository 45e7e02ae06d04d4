/*
 * Splits marked-up words into plain characters, each with its byte position and the index of its
 * look. Read walks from one known tag to the next, decodes the text before it with the look valid
 * so far, then updates the list of open tags and derives a new look from it. Anything that ReadTag
 * rejects stays in the text.
 */
#include "engine/text/marked_text.h"

#include "engine/core/strings.h"

#include <hb.h>

#include <algorithm>
#include <memory>

namespace engine {

namespace {
// The views point into the words given to Read, so a tag must not outlive that call.
struct Tag {
    std::string_view name, value;
    bool isEnd = false;
    size_t length = 0;
};

/// Reads the tag at the beginning of the text, if it is a known one.
std::optional<Tag> ReadTag(std::string_view text) {
    const size_t end = text.find('>');
    if (end == std::string_view::npos) return std::nullopt;
    Tag tag;
    tag.length = end + 1;
    std::string_view inside = text.substr(1, end - 1);
    tag.isEnd = inside.starts_with('/');
    if (tag.isEnd) inside.remove_prefix(1);
    // Without an equals sign this is the end, which leaves the value empty. For size="20" it is 4,
    // and the value becomes 20 once its quotes are removed.
    const size_t equals = std::min(inside.find('='), inside.size());
    tag.name = inside.substr(0, equals);
    tag.value = inside.substr(std::min(equals + 1, inside.size()));
    if (tag.value.size() >= 2 && tag.value.front() == '"' && tag.value.back() == '"')
        tag.value = tag.value.substr(1, tag.value.size() - 2);

    // LookOf uses the parsed number without checking it, so a bad size has to be rejected here.
    const bool isKnown = tag.isEnd             ? tag.name == "b" || tag.name == "color" || tag.name == "size"
                         : tag.name == "b"     ? equals == inside.size()
                         : tag.name == "color" ? tag.value.starts_with('#') && Color::Parse(tag.value).has_value()
                         : tag.name == "size"  ? ParseNumber<float>(tag.value).value_or(0) > 0
                                               : false;
    return isKnown ? std::optional(tag) : std::nullopt;
}

TextLook LookOf(const std::vector<Tag>& open) {
    TextLook look;
    // Later tags overwrite earlier ones, so the innermost colour or size wins.
    for (const Tag& tag : open) {
        if (tag.name == "b") look.isBold = true;
        if (tag.name == "color") look.color = Color::Parse(tag.value);
        if (tag.name == "size") look.size = *ParseNumber<float>(tag.value);
    }
    return look;
}

/// Decodes a range of bytes. The library also replaces invalid UTF-8.
void Decode(std::string_view words, size_t from, size_t to, MarkedText& into) {
    static const std::unique_ptr<hb_buffer_t, decltype(&hb_buffer_destroy)> buffer(hb_buffer_create(),
                                                                                   &hb_buffer_destroy);
    hb_buffer_clear_contents(buffer.get());
    // Passes the whole text with a range, so that the reported clusters are byte positions in all
    // of it.
    hb_buffer_add_utf8(buffer.get(), words.data(), int(words.size()), unsigned(from), int(to - from));
    unsigned count = 0;
    const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer.get(), &count);
    for (unsigned i = 0; i < count; ++i) {
        // A tab would get no glyph and no width when shaped, like other control characters.
        into.characters.push_back(infos[i].codepoint == '\t' ? ' ' : infos[i].codepoint);
        into.bytes.push_back(infos[i].cluster);
        into.lookOf.push_back(uint32_t(into.looks.size() - 1));
    }
}
}  // namespace

void MarkedText::Read(std::string_view words, bool hasTags) {
    for (std::vector<uint32_t>* list : {&characters, &bytes, &lookOf}) {
        list->clear();
        list->reserve(16);  // so that a growing number allocates nothing
    }
    looks.assign(1, {});

    std::vector<Tag> open;
    size_t shown = 0;
    for (size_t at = hasTags ? words.find('<') : std::string_view::npos; at != std::string_view::npos;) {
        const std::optional<Tag> tag = ReadTag(words.substr(at));
        if (!tag) {
            at = words.find('<', at + 1);
            continue;
        }
        // Must come before the new look is added, since Decode assigns the last one in the list.
        Decode(words, shown, at, *this);
        shown = at + tag->length;
        if (!tag->isEnd) {
            open.push_back(*tag);
        } else {
            // Removes the innermost open tag of this name, even if others were opened after it:
            // after b, color and the end of b, color stays open. An end without a beginning
            // changes nothing but is still hidden.
            const auto begin = std::ranges::find(open.rbegin(), open.rend(), tag->name, &Tag::name);
            if (begin != open.rend()) open.erase(std::next(begin).base());
        }
        looks.push_back(LookOf(open));
        at = words.find('<', shown);
    }
    Decode(words, shown, words.size(), *this);
    // One entry more than there are characters: an "a", a three-byte b tag and a "c" give 0, 4 and
    // 5.
    bytes.push_back(uint32_t(words.size()));
}

}  // namespace engine
