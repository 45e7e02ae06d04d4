#pragma once
#include "parking/base/screens/pop_up.h"
#include "parking/parking.h"

namespace parking {

/// A courtyard that levels have earned, for a video. It comes up over the won level.
class NewEnvSkinUI : public PopUp {
    void OnCreate() override;
    void CloseBefore() override;
    Task<> Reveal();
    void Decline();

    int skin = 0;
};

/// The picture of a courtyard, large.
std::string CourtyardPicture(int skin);

}  // namespace parking
