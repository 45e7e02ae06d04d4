/*
 * Shows one level in the list of the last drops. SetData stores the level and sets what depends on
 * its state, then calls Refresh, which handles only the highlight and the number's color and can
 * be repeated cheaply whenever the selection changes.
 */
#include "watersort/extras/drops/endgame_level_item.h"

#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/screens/clicks.h"
#include "watersort/extras/drops/endgame_level_control.h"

#include <fmt/format.h>

namespace watersort {

void EndgameLevelItem::OnCreate() {
    // Both onClick and level are read at the time of the click, so they can be set after the row
    // was created.
    AddClick(sceneObject, Delegate<void()>(this, [this] { onClick(level); }));
}

void EndgameLevelItem::SetData(int newLevel) {
    level = newLevel;
    const EndgameLevelControl& drops = EndgameLevelControl::Instance();
    const DropState state = drops.StateOf(level);
    const bool isOpen = state == DropState::Open || state == DropState::Again;
    Get<Text>("texIndex")->SetWords(std::to_string(level));
    Get("imgLockBg")->SetActive(state == DropState::Locked);
    Get("imgUnlockBg")->SetActive(isOpen);
    Get("imgComBg")->SetActive(state == DropState::Won);
    Get("objCoin")->SetActive(isOpen);
    // at() throws for an unknown level, so SetData needs one from the table.
    Get<Text>("texCoin")->SetWords(fmt::format("+{}", drops.Levels().at(level).passCoinNum));
    Refresh();
}

void EndgameLevelItem::Refresh() {
    constexpr Color chosen{.914f, .475f, .031f}, locked{.596f, .949f, .984f};
    const EndgameLevelControl& drops = EndgameLevelControl::Instance();
    const bool isChosen = drops.CurSelectLevelIndex() == level, isLocked = drops.StateOf(level) == DropState::Locked;
    Get("imgSelectBg")->SetActive(isChosen);
    Get("objCoinEff")->SetActive(isChosen);
    // The selection takes precedence: a locked level that is selected gets the chosen color.
    Get<Text>("texIndex")->SetColor(isChosen ? chosen : isLocked ? locked : Color());
}

}  // namespace watersort
