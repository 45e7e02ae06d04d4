/*
 * Fills the pause menu once, when it is created: the player's gold, the buttons, and an entry to
 * the village if that is open at the current level.
 */
#include "parking/home/settings/game_pause_ui.h"

#include "framework/language/lang_module.h"
#include "parking/home/settings/game_setting_ui.h"
#include "parking/level/hud/way_out.h"
#include "parking/level/play/village_door.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/record/user_data.h"

namespace parking {

void GamePauseUI::OnCreate() {
    constexpr float aboveVillage = -258, withoutVillage = -125;
    const bool isOpen = VillageDoor::IsOpenAt(CurrentLevel());
    Get<Text>("gold_Text")->SetWords(std::to_string(Player().GetGold()));
    // The gold's place depends on the same flag as the village button: y is -258 with the button
    // and -125 without it.
    Get("gold")->transform.SetAnchoredPosition({0, isOpen ? aboveVillage : withoutVillage});
    Get("btn_city")->SetActive(isOpen);
    // The village is asked for news only if it is open, because && stops at a false `isOpen`.
    Get("redp_city")->SetActive(isOpen && VillageDoor::Instance().HasNews());

    AddClick(Get<Button>("btn_continue"), Bind<&GamePauseUI::CloseSelf>(this));
    AddClick(Get<Button>("btn_Setting"), Delegate<void()>(this, [] { UIModule::Show<GameSettingUI>(); }));
    AddWayOut(Get<Button>("btn_city"), Delegate<void()>(this, [] { VillageDoor::Instance().Enter(); }));
    Get<Button>("btn_city")->clicked.Add(Bind<&GamePauseUI::CloseSelf>(this));  // also if the result is shown instead
}

}  // namespace parking
