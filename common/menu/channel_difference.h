#pragma once
#include "common/start/ab_test.h"
#include "engine/scene/object.h"

#include <vector>

namespace common {

/// Where a part of the menu stands for one group of players, and whether it is there.
struct Difference {
    Vec2 anchorPos{0};
    bool Show = true;
};
DESCRIBE(Difference, anchorPos, Show)

/// Gives a part of the menu the place that the player's group has for it.
class ChannelDifference : public Component {
public:
    bool isOpenABTest = false;            ///< only then the menu asks for it
    std::vector<Difference> differences;  ///< from group A on

    /// Groups without a place have that of A.
    void Show(ChannelID channel);
};
DESCRIBE(ChannelDifference, isOpenABTest, differences)

}  // namespace common
