#pragma once
#include "watersort/player/skins/skin_config.h"

#include <fmt/format.h>

#include <string>

namespace watersort {

// Names of the images of skins, by NewSkinConfig::resIndex.

inline std::string HeadName(int picture) { return fmt::format("head_{:02}", picture); }
inline std::string HeadFrameName(int picture) { return fmt::format("head_frame_{:02}", picture); }
inline std::string CupInsidePath(int picture) { return fmt::format("SkinImgs/cupInside_{:02}", picture); }
inline std::string CupFramePath(int picture) { return fmt::format("SkinImgs/cupFrame_{:02}", picture); }
inline std::string CapName(int picture) { return fmt::format("cupCap_{:02}", picture); }
inline std::string BgPath(int picture) { return fmt::format("SkinImgs/bg_{:02}.jpg", picture); }
/// Returns the icon of a skin in lists. Heads and frames have small round ones, all others have cards.
inline std::string IconPath(SkinType kind, int picture) {
    switch (kind) {
        case SkinType::cupSkin: return fmt::format("SkinImgs/iconCup_{:02}", picture);
        case SkinType::comEffectSkin: return fmt::format("SkinImgs/cupEffIcon_{}", picture);
        case SkinType::headSkin: return "CountryFlag/" + HeadName(picture);
        case SkinType::headFramSkin: return "CountryFlag/" + HeadFrameName(picture);
        default: return fmt::format("SkinImgs/iconBg_{:02}", picture);
    }
}

inline bool IsRound(SkinType kind) { return kind == SkinType::headSkin || kind == SkinType::headFramSkin; }

}  // namespace watersort
