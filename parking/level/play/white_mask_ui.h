#pragma once
#include "parking/base/screens/pop_up.h"
#include "parking/level/play/level_pause.h"

namespace parking {

/// Pauses the yard after an ad until the player taps.
class WhiteMaskUI : public PopUp {
public:
    WhiteMaskUI() : PopUp(EUINode::UITip) { WhileOpen<LevelPause>(); }

private:
    void OnCreate() override { AddClick(Get<Button>("bg"), Bind<&WhiteMaskUI::CloseSelf>(this)); }
};

}  // namespace parking
