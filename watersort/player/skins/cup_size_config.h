#pragma once
#include "framework/tables/list_array.h"
#include "watersort/watersort.h"

#include <string>
#include <vector>

namespace watersort {

/// The measures of a tube skin, on a drawing of 168 x 640 units. The id is that of the skin. The measures of the glass
/// are taken from the template of the tube instead.
struct CupSizeVConfig {
    int id = 0;
    int topGap = 0, bottomGap = 0, horMinGap = 0;  ///< distances from the edges of the drawing to the water
    int tapBotomGap = 0;                           ///< distance from the lower edge of the drawing to the tap
    int leftTopGap = 0, rightTopGap = 0;           ///< distances from the edges of the drawing to the lips of the tube
    int capTopDisGap = 0, capTopEmpGap = 0;        ///< their difference is the visible height of the cork
    int capW = 0, capH = 0;
    int pushLineW = 0;                      ///< width of the falling water
    int capLayoutLevel = 0;                 ///< 1: the cork is behind the glass, 0: in front of it
    int capInitPos = 0;                     ///< height from which the cork falls, in % of the tube's height
    std::vector<ListArrayInt> cupOffsetSp;  ///< {base, gap} for 2, 3, 4... tubes in a row: the space between them is
                                            ///< gap / base of a tube's width
    std::vector<int> fourWaterAngle, fifWaterAngle;  ///< not read: the tilt is calculated from the water that is left
    int sideSpace = 0;
    int isHaveSoftCap = 0;
    std::string waveEffABPath;
    int comEffID = 0;

    int UniqueID() const { return id; }
};
DESCRIBE(CupSizeVConfig, id, topGap, bottomGap, horMinGap, tapBotomGap, leftTopGap, rightTopGap, capTopDisGap,
         capTopEmpGap, capW, capH, pushLineW, capLayoutLevel, capInitPos, cupOffsetSp, fourWaterAngle, fifWaterAngle,
         sideSpace, isHaveSoftCap, waveEffABPath, comEffID)

}  // namespace watersort
