#pragma once
#include "common/start/ab_test.h"
#include "engine/scene/object.h"

#include <vector>

namespace common {

/// Position and visibility of a part of the menu for one test group.
struct Difference {
    Vec2 anchorPos{0};
    bool Show = true;
};
DESCRIBE(Difference, anchorPos, Show)

/// Places a part of the menu as the player's test group requires.
class ChannelDifference : public Component {
public:
    bool isOpenABTest = false;            ///< if false, the menu ignores this component
    std::vector<Difference> differences;  ///< one for each group, starting with A

    /// Applies the position and visibility for this test group, or those for group A if it has none of its own.
    void Show(ChannelID channel);
};
DESCRIBE(ChannelDifference, isOpenABTest, differences)

}  // namespace common
