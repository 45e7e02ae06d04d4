#pragma once
#include "parking/player/skins/skin_mall_config.h"

#include <array>

namespace parking {

/// The skins that the player currently uses for cars, trails, the courtyard and walkers.
class Wardrobe {
public:
    static constexpr std::array types{SkinType::Car, SkinType::Trail, SkinType::Courtyard, SkinType::Walker};

    static int Worn(SkinType type);
    /// Returns the row of the current skin, or of the default one if the table no longer contains it.
    static const SkinMallConfig& WornRow(SkinType type);
    /// Changes the skin and sends a message about it. An unknown skin is logged as an error and changes nothing.
    static void Wear(int skin);

    /// Returns the skin that every player has from the start.
    static int DefaultSkin(SkinType type);
    static void Reset(SkinType type);
};

}  // namespace parking
