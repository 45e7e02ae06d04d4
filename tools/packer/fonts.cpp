/*
 * Finds the font files that a families document asks for among the fonts installed on this
 * machine. InstalledFonts lists them through fontconfig, and FindFonts looks up the file attribute
 * of each Font element by file name alone. A document that can't be parsed or a font that isn't
 * installed throws a Fault with its line.
 */
#include "tools/packer/fonts.h"

#include <fmt/format.h>
#include <fontconfig/fontconfig.h>

#include <filesystem>
#include <map>
#include <memory>
#include <pugixml.hpp>

namespace packer {

namespace {
/// Returns the paths of all installed fonts by file name.
std::map<std::string, std::string> InstalledFonts() {
    const std::unique_ptr<FcConfig, decltype(&FcConfigDestroy)> machine(FcInitLoadConfigAndFonts(), &FcConfigDestroy);
    // An empty pattern sets no conditions, so it matches each installed font.
    const std::unique_ptr<FcPattern, decltype(&FcPatternDestroy)> all(FcPatternCreate(), &FcPatternDestroy);
    const std::unique_ptr<FcObjectSet, decltype(&FcObjectSetDestroy)> wanted(FcObjectSetBuild(FC_FILE, nullptr),
                                                                             &FcObjectSetDestroy);
    const std::unique_ptr<FcFontSet, decltype(&FcFontSetDestroy)> fonts(
        FcFontList(machine.get(), all.get(), wanted.get()), &FcFontSetDestroy);
    std::map<std::string, std::string> paths;
    for (int i = 0; fonts && i < fonts->nfont; ++i) {
        FcChar8* file = nullptr;
        if (FcPatternGetString(fonts->fonts[i], FC_FILE, 0, &file) != FcResultMatch) continue;
        // The text belongs to the font set, which is released on return, so it is copied.
        const std::string path = reinterpret_cast<const char*>(file);
        // If two folders contain a file of the same name, the first one listed is kept.
        paths.emplace(std::filesystem::path(path).filename(), path);
    }
    return paths;
}
}  // namespace

std::vector<std::string> FindFonts(const Source& families) {
    pugi::xml_document document;
    const auto result = document.load_buffer(families.text.data(), families.text.size());
    if (!result) throw Fault(families, families.LineAt(size_t(result.offset)), result.description());
    const std::map<std::string, std::string> installed = InstalledFonts();
    std::vector<std::string> found;
    for (const pugi::xml_node font : document.document_element().children("Font")) {
        const auto path = installed.find(font.attribute("file").value());
        if (path == installed.end())
            throw Fault(families, families.LineAt(size_t(font.offset_debug())),
                        fmt::format("font \"{}\" is not installed", font.attribute("file").value()));
        // Several elements may name the same file. It is returned once, at the position of its
        // first use, so PackFonts doesn't pack it twice.
        if (std::ranges::find(found, path->second) == found.end()) found.push_back(path->second);
    }
    return found;
}

}  // namespace packer
