#pragma once
#include "engine/core/session.h"

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

struct hb_font_t;

namespace engine {

/// One font file with the measures that make it sit well beside the others of its family.
class Font {
public:
    struct Entry {
        std::string name;  ///< of the family
        std::string file;
        float thick = 0;  ///< width of the outline in its own colour, in parts of its em
        float scale = 1;  ///< its em, in parts of the size of the text
        bool narrow = false;
        std::string language;  ///< only for texts in this one
    };
    explicit Font(Entry entry);
    ~Font();
    Font(const Font&) = delete;
    Font& operator=(const Font&) = delete;

    const Entry entry;

    /// The file is read with the first question. One that is missing has no characters.
    bool Has(uint32_t character) const;
    /// None when the file is missing or damaged.
    hb_font_t* Handle() const;
    /// Of one font unit, in ems.
    float Unit() const { return unit; }

private:
    mutable hb_font_t* handle = nullptr;
    mutable float unit = 0;
    mutable bool isRead = false;
};

/// Fonts that stand in for each other, in order.
class FontFamily {
public:
    void Add(Font::Entry entry) { fonts.push_back(std::make_unique<Font>(std::move(entry))); }

    /// The font for a character: a narrow one, if it is asked for and has it. Without any that has the character it is
    /// the first that can be read, which then shows its box; none when no file is there at all.
    const Font* For(uint32_t character, bool narrow) const;

private:
    std::vector<std::unique_ptr<Font>> fonts;
};

/// The families of content/common/fonts/families.xml.
class Fonts : public Single<Fonts> {
public:
    Fonts();
    /// The first family for a name that is not there, with a line in the log.
    const FontFamily& Get(std::string_view name);

private:
    std::vector<std::pair<std::string, FontFamily>> families;
    std::vector<std::string> missed;
};

}  // namespace engine
