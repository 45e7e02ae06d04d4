#pragma once
#include "parking/base/screens/pop_up.h"
#include "parking/level/play/level_pause.h"

namespace parking {

/// After an ad the yard waits for a tap.
class WhiteMaskUI : public PopUp {
public:
    WhiteMaskUI() : PopUp(EUINode::UITip) { WhileOpen<LevelPause>(); }

private:
    void OnCreate() override { AddClick(Get<Button>("bg"), Bind<&WhiteMaskUI::CloseSelf>(this)); }
};

}  // namespace parking
