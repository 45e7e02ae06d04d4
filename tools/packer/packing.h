#pragma once
#include "engine/content/pack.h"
#include "tools/packer/art.h"
#include "tools/packer/source.h"
#include "tools/packer/templates.h"

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace packer {

/// Packs what a game finds in the content folder into one file. Reuses whatever the earlier pack made from the same
/// sources.
class Packing {
public:
    /// `game` is one of the games, or `common`.
    Packing(std::string contentFolder, std::string game, std::string packFile, std::string soundFolder);

    /// Returns false if something is wrong. The earlier pack is kept then.
    bool Run();

    const std::vector<std::string>& Faults() const { return faults.All(); }
    /// How much had to be packed, because the earlier pack didn't have it.
    int freshFiles = 0, freshPictures = 0;

private:
    /// Returns 0 if the content has no sounds.
    int64_t SoundRecipe() const;
    void MakeNewSounds();
    void ReadPictures();
    void ReadTemplates();
    void ReadOtherNames();
    void PackFiles();
    void PackTexts();
    void PackFonts();
    void PackSounds();
    void PackArt();
    /// Reuses the pages of the earlier pack that have this recipe. Returns false if there are none.
    bool TakePages(int64_t recipe);
    void PackFile(const std::string& name, int64_t recipe, const std::function<std::string()>& make);
    /// Returns the file with this name and recipe in the earlier pack, or nullptr.
    const engine::PackedFile* FindEarlier(const std::string& name, int64_t recipe) const;
    const Source* Find(std::string_view path) const;

    std::string contentFolder, game, packFile, soundFolder;
    std::vector<Source> sources;
    std::vector<Picture> pictures;
    std::optional<Templates> templates;

    std::unique_ptr<engine::Pack> earlier;
    engine::PackIndex index;
    engine::PackWriter writer;
    class Faults faults;
};

}  // namespace packer
