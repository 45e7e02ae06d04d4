#pragma once
#include "common/base/single_class.h"
#include "watersort/player/skins/skin_config.h"

#include <array>
#include <string>
#include <vector>

namespace watersort {

/// The skins by kind, adjusted to the variant and the features of the build.
class SkinTable : public SingleClass<SkinTable> {
public:
    SkinTable();

    using Rows = std::vector<const NewSkinConfig*>;
    const Rows& SkinsOf(SkinType kind) const { return skins[size_t(kind)]; }
    /// Returns the id of the skin that new players have, or 0 if the table marks none.
    int GetDefaultSkinId(SkinType kind) const { return defaultSkins[size_t(kind)]; }

    // These functions read the columns chosen by ProcessDyConfig.
    static int GetSkinRawIndex(const NewSkinConfig& skin);
    static int GetSkinUnlockParam(const NewSkinConfig& skin);
    static bool IsDefaultSkin(const NewSkinConfig& skin);

    // Names of the images for generated gardeners.
    std::vector<std::string> GetAIHeadNames() const;
    std::string GetAIRandomHeadFrameName() const;
    /// Returns the image of the frame around a rival's head, always the same for the same name.
    std::string HeadFrameOf(std::string_view gardener) const;

private:
    void AddBackground(NewSkinConfig& skin);
    void FindDefaultSkins();
    std::vector<int> CoinPictures(SkinType kind) const;

    std::array<Rows, skinTypes> skins;
    std::array<int, skinTypes> defaultSkins{};
};

}  // namespace watersort
