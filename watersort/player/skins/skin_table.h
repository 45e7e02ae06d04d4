#pragma once
#include "common/base/single_class.h"
#include "watersort/player/skins/skin_config.h"

#include <array>
#include <string>
#include <vector>

namespace watersort {

/// The skins by their kind, as the switches in force want them.
class SkinTable : public SingleClass<SkinTable> {
public:
    SkinTable();

    using Rows = std::vector<const NewSkinConfig*>;
    const Rows& SkinsOf(SkinType kind) const { return skins[size_t(kind)]; }
    /// The skin that a new player wears; 0 when none is marked.
    int GetDefaultSkinId(SkinType kind) const { return defaultSkins[size_t(kind)]; }

    // Of the columns that hold.
    static int GetSkinRawIndex(const NewSkinConfig& skin);
    static int GetSkinUnlockParam(const NewSkinConfig& skin);
    static bool IsDefaultSkin(const NewSkinConfig& skin);

    // What generated gardeners wear: names of pictures.
    std::vector<std::string> GetAIHeadNames() const;
    std::string GetAIRandomHeadFrameName() const;
    /// The one that a gardener of this name always wears.
    std::string HeadFrameOf(std::string_view gardener) const;

private:
    void AddBackground(NewSkinConfig& skin);
    void FindDefaultSkins();
    std::vector<int> CoinPictures(SkinType kind) const;

    std::array<Rows, skinTypes> skins;
    std::array<int, skinTypes> defaultSkins{};
};

}  // namespace watersort
