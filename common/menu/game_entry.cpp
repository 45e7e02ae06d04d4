/*
 * Decides at the start what a house in the menu does. A game that can be entered gets EnterGame()
 * as its tap, a damaged one is darkened and gets TellOfDamage(), and an unknown one is darkened
 * with its button disabled. The component must be below a CollectionMenu, whose object is both the
 * garden to zoom and the place of the notice.
 */
#include "common/menu/game_entry.h"

#include "common/menu/collection_menu.h"
#include "common/start/games.h"
#include "engine/content/content.h"
#include "engine/motion/tween.h"
#include "engine/ui/text.h"
#include "framework/log/c_log.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/scenes/scenes.h"
#include "framework/screens/clicks.h"
#include "framework/settings/global_data.h"

namespace common {

void EngineMineGameEntry::Started() {
    if (isSelf) m_Button = object.Get<Button>();
    if (!m_Button) return CLog::Warning("游戏入口的按钮未找到");
    CLog::Log(fmt::format("{} {}", mineGameName, m_Button->object.name));
    const Game* game = Games::Instance().Find(mineGameName);
    if (!game) m_Button->SetEnabled(false);
    if (game && Content::Instance().CanEnter(game->room))
        return AddClick(m_Button, Bind<&EngineMineGameEntry::EnterGame>(this));
    Darken();
    if (!game) return;
    AddClick(m_Button, Bind<&EngineMineGameEntry::TellOfDamage>(this));
    // If the chosen game is this damaged one, the player is told at once, without another tap.
    const bool wasOnHisWay = GlobalData::Instance().MineAppName == game->name;
    if (wasOnHisWay) TellOfDamage();
}

void EngineMineGameEntry::TellOfDamage() {
    object.GetAbove<CollectionMenu>()->object.FindBelow("objDamageNotice")->SetActive(true);
}

void EngineMineGameEntry::Darken() {
    constexpr Color night{.04f, .13f, .19f, 1};
    constexpr float darkness = .6f;
    // Each color moves 60% of the way to the night color, so pictures and texts keep some of their
    // contrast.
    for (Graphic* each : m_Button->object.GetAll<Graphic>()) each->SetColor(Mix(each->GetColor(), night, darkness));
}

void EngineMineGameEntry::EnterGame() {
    // Zooms in on the door until the screen is dark.
    constexpr float nearness = 1.7f, seconds = .5f;
    Object& garden = object.GetAbove<CollectionMenu>()->object;
    const Vec2 door(garden.transform.ToLocal(transform.WorldPosition()));
    ScaleTo(garden, nearness, seconds).Eased(Ease::OutQuad).OnRealTime();
    // Scaling by 1.7 moves a door at x = 200 to 340. Shifting the garden to -200 * .7 = -140
    // brings it back to 200, so the zoom seems to go into the door. This holds for a garden that
    // starts at position 0.
    MoveTo(garden, -door * (nearness - 1), seconds).Eased(Ease::OutQuad).OnRealTime();
    GameFrameEntry::StartGame(mineGameName, std::string(Scenes::Current()));
}

}  // namespace common
