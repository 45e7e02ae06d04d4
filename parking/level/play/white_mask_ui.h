#pragma once
#include "parking/base/screens/pop_up.h"
#include "parking/level/play/level_pause.h"

namespace parking {

/// After an ad the yard waits for a tap.
class WhiteMaskUI : public PopUp {
public:
    WhiteMaskUI() : PopUp(EUINode::UITip) {}

private:
    void OnCreate() override;
    LevelPause pause;
};

}  // namespace parking
