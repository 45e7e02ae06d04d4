#pragma once
#include "framework/screens/screen.h"
#include "parking/level/play/level_pause.h"

namespace parking {

/// After an ad the yard waits for a tap.
class WhiteMaskUI : public BaseUI {
public:
    WhiteMaskUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    LevelPause pause;
};

}  // namespace parking
