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

/// Makes one pack of what a game finds in the content folder. What the earlier pack has made of the same sources is
/// taken over.
class Packing {
public:
    /// For one game, or for `common`.
    Packing(std::string contentFolder, std::string game, std::string packFile, std::string soundFolder);

    /// False when something is wrong: then the earlier pack stays.
    bool Run();

    const std::vector<std::string>& Faults() const { return faults.All(); }
    /// How much was made anew.
    int freshFiles = 0, freshPictures = 0;

private:
    /// 0 when the content has no sounds.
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
    /// False when the earlier pack has none that were made like this.
    bool TakePages(int64_t recipe);
    void PackFile(const std::string& name, int64_t recipe, const std::function<std::string()>& make);
    /// Null when the earlier pack has none that was made like this.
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
