#pragma once
#include "framework/tables/list_array.h"
#include "watersort/watersort.h"

#include <string>
#include <vector>

namespace watersort {

/// The measures of a tube skin, on a drawing of 168 x 640 units. Its id is that of the skin. Those of the glass
/// stand in the template of the tube as well, which is what counts.
struct CupSizeVConfig {
    int id = 0;
    int topGap = 0, bottomGap = 0, horMinGap = 0;  ///< from the edge of the drawing to the water
    int tapBotomGap = 0;                           ///< from there to the tap
    int leftTopGap = 0, rightTopGap = 0;           ///< to the lips
    int capTopDisGap = 0, capTopEmpGap = 0;        ///< the second less the first: what looks out of the cork
    int capW = 0, capH = 0;
    int pushLineW = 0;                      ///< of the falling water
    int capLayoutLevel = 0;                 ///< 1: the cork is behind the glass, 0: before it
    int capInitPos = 0;                     ///< % of the tube: from so high the cork falls
    std::vector<ListArrayInt> cupOffsetSp;  ///< base and gap for 2, 3, 4... tubes in a line
    std::vector<int> fourWaterAngle,
        fifWaterAngle;  ///< tilt for each unit that is left; the water itself says that more exactly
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
