#pragma once
#include "parking/base/screens/pop_up.h"
#include "parking/parking.h"

namespace parking {

/// Offers an earned courtyard for a video. Shown above the result of the level.
class NewEnvSkinUI : public PopUp {
    void OnCreate() override;
    void CloseBefore() override;
    Task<> Reveal();
    void Decline();

    int skin = 0;
};

/// Returns the name of the courtyard's large image.
std::string CourtyardPicture(int skin);

}  // namespace parking
