#pragma once
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "watersort/player/rewards/com_reward_data.h"

#include <string>

namespace watersort {

/// What stands for a reward in rows and pop-ups.
struct RewardPicture {
    std::string name, atlas;
    float size;
};
RewardPicture PictureOf(const ComRewardData& reward);

/// One reward in a row: its picture and how many, as wide as the two need.
class RewardShower : public Component {
public:
    Ref<Image> imgIcon, imgItemBg;
    Ref<Text> texNum;

    /// Gives its width.
    float ShowReward(const ComRewardData& reward);
};
DESCRIBE(RewardShower, imgIcon, texNum, imgItemBg)

}  // namespace watersort
