/*
 * Chooses the font that draws each character. Fonts reads the list of families once, and Get()
 * finds a family by name; its For() then asks the fonts in the order of the list. A font's file is
 * opened at the first call of Handle(), which Has() makes too, so files are read only when a font
 * is asked for.
 */
#include "engine/text/font.h"

#include "engine/content/content.h"
#include "engine/core/console.h"
#include "engine/text/spoken_language.h"

#include <hb-ot.h>
#include <hb.h>

#include <algorithm>
#include <pugixml.hpp>

namespace engine {

Font::Font(Entry entry) : entry(std::move(entry)) {}

Font::~Font() { hb_font_destroy(handle); }

hb_font_t* Font::Handle() const {
    if (isRead) return handle;
    // Set before reading, so that a missing or damaged file is tried and reported once.
    isRead = true;
    const std::optional<std::string_view> bytes = Content::Instance().Require("fonts/" + entry.file);
    if (!bytes) return nullptr;
    // HarfBuzz uses the bytes in place, so they must outlive the font.
    hb_blob_t* blob = hb_blob_create(bytes->data(), bytes->size(), HB_MEMORY_MODE_READONLY, nullptr, nullptr);
    hb_face_t* face = hb_face_create(blob, 0);
    hb_blob_destroy(blob);
    // For a damaged file hb_face_create() doesn't return null, but a face without glyphs.
    if (hb_face_get_glyph_count(face) > 0) {
        unit = 1.f / hb_face_get_upem(face);
        handle = hb_font_create(face);
    } else {
        Console::Error("font {} is damaged", entry.file);
    }
    // Gives up only this reference; the font keeps the face, and the face the blob.
    hb_face_destroy(face);
    return handle;
}

bool Font::Has(uint32_t character) const {
    hb_codepoint_t glyph;
    return Handle() && hb_font_get_nominal_glyph(handle, character, &glyph);
}

const Font* FontFamily::For(uint32_t character, bool narrow) const {
    const Font* otherWidth = nullptr;
    for (const auto& font : fonts) {
        if (!font->entry.language.empty() && font->entry.language != SpokenLanguage::Instance().name) continue;
        // The first font of the other width is kept as second choice; later ones are skipped
        // before Has() could read their files.
        if (font->entry.narrow != narrow && otherWidth) continue;
        if (!font->Has(character)) continue;
        if (font->entry.narrow == narrow) return font.get();
        otherWidth = font.get();
    }
    if (otherWidth) return otherWidth;
    const auto readable = std::ranges::find_if(fonts, [](const auto& font) { return font->Handle() != nullptr; });
    return readable == fonts.end() ? nullptr : readable->get();
}

Fonts::Fonts() {
    const std::optional<std::string_view> list = Content::Instance().Require("fonts/families");
    pugi::xml_document document;
    if (list && !document.load_buffer(list->data(), list->size()))
        Console::Error("fonts/families.xml is not valid XML");

    for (const pugi::xml_node node : document.document_element().children("Font")) {
        const std::string name = node.attribute("name").value();
        auto family = std::ranges::find(families, name, &std::pair<std::string, FontFamily>::first);
        if (family == families.end()) family = families.emplace(families.end(), name, FontFamily());
        family->second.Add({name, node.attribute("file").value(), node.attribute("thick").as_float(0),
                            node.attribute("scale").as_float(1),
                            node.attribute("narrow").value() == std::string_view("yes"),
                            node.attribute("language").value()});
    }
    // Get() returns the first family for unknown names, so there must be one. Its empty name keeps
    // Get() from reporting every name when the list has no families.
    if (families.empty()) families.emplace_back("", FontFamily());
}

const FontFamily& Fonts::Get(std::string_view name) {
    const auto family = std::ranges::find(families, name, &std::pair<std::string, FontFamily>::first);
    if (family != families.end()) return family->second;
    const bool hasList = !families.front().first.empty();
    if (hasList && std::ranges::find(missed, name) == missed.end()) {
        Console::Error("fonts/families.xml has no font family \"{}\"", name);
        missed.emplace_back(name);
    }
    return families.front().second;
}

}  // namespace engine
