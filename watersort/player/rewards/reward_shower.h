#pragma once
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "watersort/player/rewards/com_reward_data.h"

#include <string>

namespace watersort {

/// The icon of a reward in rows and pop-ups.
struct RewardPicture {
    std::string name, atlas;
    float size;
};
RewardPicture PictureOf(const ComRewardData& reward);

/// A reward in a row: its icon and amount. The width adapts to them.
class RewardShower : public Component {
public:
    Ref<Image> imgIcon, imgItemBg;
    Ref<Text> texNum;

    /// Shows the icon and the amount of a reward. Returns the width that they need, in UI units.
    float ShowReward(const ComRewardData& reward);
};
DESCRIBE(RewardShower, imgIcon, texNum, imgItemBg)

}  // namespace watersort
