#pragma once
#include "parking/base/screens/pop_up.h"
#include "parking/parking.h"

namespace parking {

/// Offers a courtyard skin, which the player has earned by completing levels, for a video. Opens above the result of
/// the level.
class NewEnvSkinUI : public PopUp {
    void OnCreate() override;
    void CloseBefore() override;
    Task<> Reveal();
    void Decline();

    int skin = 0;
};

/// Returns the name of the large image that shows a courtyard skin.
std::string CourtyardPicture(int skin);

}  // namespace parking
