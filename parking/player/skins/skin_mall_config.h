#pragma once
#include "common/tables/table.h"
#include "parking/parking.h"

#include <string>

namespace parking {

enum class SkinType { Car = 1, Trail, Courtyard, Walker };
/// How a skin is unlocked. Gold buys a random car, and Shares are the points for completed levels.
enum class SkinWay { Free = -1, Gold, Level, Challenges, Shares, Elsewhere };

/// A skin in the shop, for cars, trails, the courtyard or walkers.
struct SkinMallConfig {
    int skin_id = 0;
    std::string skin_icon, skin_iconAtlas;
    int skin_tp = 0, skin_unlock_tp = 0, showResId = 0;
    int skin_unlock_condition = 0;  ///< the required level, won challenges or points
    std::string skin_attribute;     ///< name of its model
    int skin_showResId = 0;
    std::string light_color;
    int meshID = 0;             ///< which hedges a courtyard has
    std::string roadTextureID;  ///< which road textures a courtyard has

    int UniqueID() const { return skin_id; }
    SkinType Type() const { return SkinType(skin_tp); }
    SkinWay Way() const { return SkinWay(skin_unlock_tp); }
};
DESCRIBE(SkinMallConfig, skin_id, skin_icon, skin_iconAtlas, skin_tp, skin_unlock_tp, showResId, skin_unlock_condition,
         skin_attribute, skin_showResId, light_color, meshID, roadTextureID)

/// The price in gold of the first, second, ... random car that the player buys.
struct SkinMallUnlockGoldConfig {
    int id = 0, unlock_gold = 0;
    int UniqueID() const { return id; }
};
DESCRIBE(SkinMallUnlockGoldConfig, id, unlock_gold)

}  // namespace parking
