/*
 * Runs the bead garden's button at home: a bubble that swings beside it to guide the player, and
 * the change to the level list on a press.
 */
#include "watersort/extras/sticks/stick_entry.h"

#include "engine/motion/tween.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/screens/ui_module.h"
#include "watersort/extras/sticks/stick_model_level_ui.h"

namespace watersort {

/// Shows or hides a bubble beside the button, which says what is new.
void StickEntry::OnGuide(Object& button, bool isShown) {
    constexpr float away = -30, seconds = .6f;
    Object& bubble = *button.FindBelow("objStickTipGuide");
    // A tween from an earlier call may still be running and would pull at the bubble together with
    // the new one.
    StopTweensOf(bubble);
    bubble.SetActive(isShown);
    if (!isShown) return;
    bubble.GetFirst<Text>()->SetWords(LangModule::Get("StickModel_GuiTip01"));
    bubble.transform.SetAnchoredPosition(Vec2(0));
    MoveXTo(bubble, away, seconds).Eased(Ease::Linear).Yoyo();
}

void StickEntry::OnPressed() {
    // The level list reads this as GetArg<bool>(0): with false, it opens at the selected level
    // without rolling there.
    UIModule::Show<StickModelLevelUI>(false);
    UIModule::CloseForName("HomeMenuUI");
}

}  // namespace watersort
