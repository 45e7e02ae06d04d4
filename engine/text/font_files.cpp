/*
 * Reads the list of font families from the content folder, by a path relative to the working
 * directory, and the font files from wherever fontconfig knows them.
 */
#include "engine/text/font_files.h"

#include <fontconfig/fontconfig.h>

#include <fstream>
#include <iterator>
#include <memory>

namespace engine {

namespace {
std::optional<std::string> ReadFile(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) return std::nullopt;
    return std::string(std::istreambuf_iterator<char>(file), {});
}
}  // namespace

std::optional<std::string> ReadFontList() { return ReadFile("content/fonts/families.xml"); }

std::optional<std::string> ReadFontFile(std::string_view name) {
    using Pattern = std::unique_ptr<FcPattern, decltype(&FcPatternDestroy)>;
    using Files = std::unique_ptr<FcObjectSet, decltype(&FcObjectSetDestroy)>;
    using Fonts = std::unique_ptr<FcFontSet, decltype(&FcFontSetDestroy)>;
    // An empty pattern matches every font; only the paths are asked for.
    const Pattern all(FcPatternCreate(), &FcPatternDestroy);
    const Files files(FcObjectSetBuild(FC_FILE, nullptr), &FcObjectSetDestroy);
    const Fonts fonts(FcFontList(nullptr, all.get(), files.get()), &FcFontSetDestroy);
    for (int i = 0; fonts && i < fonts->nfont; ++i) {
        FcChar8* path = nullptr;
        if (FcPatternGetString(fonts->fonts[i], FC_FILE, 0, &path) != FcResultMatch) continue;
        const std::string_view found(reinterpret_cast<const char*>(path));
        // Compares the part after the last slash. Without a slash, rfind() gives npos, and adding
        // 1 wraps to 0, so the whole path is compared.
        if (found.substr(found.rfind('/') + 1) == name) return ReadFile(std::string(found));
    }
    return std::nullopt;
}

}  // namespace engine
