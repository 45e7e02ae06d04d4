#pragma once
#include "engine/core/session.h"

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

struct hb_font_t;

namespace engine {

/// A font file, with corrections that make it match the other fonts of its family.
class Font {
public:
    struct Entry {
        std::string name;  ///< name of the font family
        std::string file;
        float thick = 0;  ///< width of an outline that makes the font bolder, in parts of its em
        float scale = 1;  ///< size of its em relative to the size of the text
        bool narrow = false;
        std::string language;  ///< the only language it is used for; empty: all
    };
    explicit Font(Entry entry);
    ~Font();
    Font(const Font&) = delete;
    Font& operator=(const Font&) = delete;

    const Entry entry;

    /// Whether the font has a character. The first call reads the file. A missing font has no characters.
    bool Has(uint32_t character) const;
    /// Returns the font for shaping text, or nullptr if its file is missing or damaged.
    hb_font_t* Handle() const;
    /// Size of a font unit, in ems.
    float Unit() const { return unit; }

private:
    mutable hb_font_t* handle = nullptr;
    mutable float unit = 0;
    mutable bool isRead = false;
};

/// Fonts in order: each character uses the first one that has it.
class FontFamily {
public:
    void Add(Font::Entry entry) { fonts.push_back(std::make_unique<Font>(std::move(entry))); }

    /// Returns the font for a character, in the requested width if possible. If no font has the character, returns the
    /// first readable one, which then shows a box. Returns nullptr if no font can be read.
    const Font* For(uint32_t character, bool narrow) const;

private:
    std::vector<std::unique_ptr<Font>> fonts;
};

/// All font families, as listed in content/common/fonts/families.xml.
class Fonts : public Single<Fonts> {
public:
    Fonts();
    /// Returns a font family by name. If the name is unknown, logs an error and returns the first family.
    const FontFamily& Get(std::string_view name);

private:
    std::vector<std::pair<std::string, FontFamily>> families;
    std::vector<std::string> missed;
};

}  // namespace engine
