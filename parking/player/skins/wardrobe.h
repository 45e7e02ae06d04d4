#pragma once
#include "parking/player/skins/skin_mall_config.h"

#include <array>

namespace parking {

/// What the player's cars, trails, courtyards and walkers look like at the moment.
class Wardrobe {
public:
    static constexpr std::array types{SkinType::Car, SkinType::Trail, SkinType::Courtyard, SkinType::Walker};

    static int Worn(SkinType type);
    /// Its row; the usual one when the table has lost it.
    static const SkinMallConfig& WornRow(SkinType type);
    /// Everybody hears of the change. One that nobody knows changes nothing.
    static void Wear(int skin);

    /// Everybody's first.
    static int Usual(SkinType type);
    static void Reset(SkinType type);
};

}  // namespace parking
