#pragma once
#include "common/tables/table.h"
#include "parking/parking.h"

#include <string>
#include <vector>

namespace parking {

/// A place of the village. Lengths are ten-thousandths of a unit.
struct AreaConfig {
    int id = 0;
    std::string name;  ///< key of its translated name
    int unlockLevel = 0;
    int adPoss = 0;  ///< chance in percent that one of the decorations on offer costs a video
    int godViewCameraSize = 0;
    std::vector<int> xzOffect;  ///< offset from the place to the camera that looks at it
    std::vector<int> buildBtnOffect, decorateBtnOffect, goldBgOffect, bubbleOffect;
    std::vector<int> targetPos;  ///< where the camera flies to show the place, in whole units
    int UniqueID() const { return id; }
};
DESCRIBE(AreaConfig, id, name, unlockLevel, adPoss, godViewCameraSize, xzOffect, buildBtnOffect, decorateBtnOffect,
         goldBgOffect, bubbleOffect, targetPos)

/// A house or decoration, which adds gold to the batches of its place. The first one of a place is its house.
struct DecorateConfig {
    int id = 0;
    int type = 0;  ///< number of the place to which it belongs
    std::string name;
    int reporeType_2 = 0;
    int preDecorateId = 0;  ///< house or decoration that must be owned first; 0: none
    int price = 0;
    int output = 0;  ///< gold that it adds to a batch
    int normalWeight = 0, adWeight = 0;
    std::string res, icon;
    int scale = 10000;                  ///< scale of its image, in ten-thousandths
    std::vector<int> offect;            ///< offset of its image, in ten-thousandths of a unit
    std::vector<std::string> elements;  ///< x, y and z within the place, and its rotation in degrees
    int UniqueID() const { return id; }
};
DESCRIBE(DecorateConfig, id, type, name, reporeType_2, preDecorateId, price, output, normalWeight, adWeight, res, icon,
         scale, offect, elements)

/// Returns the house of a place and all its decorations, the house first.
inline std::vector<const DecorateConfig*> PiecesOf(int area) {
    std::vector<const DecorateConfig*> pieces;
    for (const DecorateConfig& row : TableOf<DecorateConfig>())
        if (row.type == area) pieces.push_back(&row);
    return pieces;
}
inline const DecorateConfig* HouseOf(int area) {
    return TableOf<DecorateConfig>().First([&](const DecorateConfig& row) { return row.type == area; });
}

/// The place with which the village begins, and the decoration that is a gift there.
constexpr int firstArea = 101, giftPiece = 10103;

}  // namespace parking
