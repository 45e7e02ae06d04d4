/*
 * Changes the active part of the game by calling the leave function of the old one and then the
 * enter function of the next. A GlobalChangeGame message starts the transition: clouds close, the
 * parts change behind them, an ad is requested and the clouds open. Leaving the courtyard creates
 * a YardPause that lasts until the player enters it again.
 */
#include "parking/level/play/game_parts.h"

#include "engine/ui/input_block.h"
#include "parking/base/reports/game_reports.h"
#include "parking/level/play/level_control.h"
#include "parking/level/play/level_pause.h"
#include "sdk/ads/ads_manager.h"

#include <optional>

namespace parking {

void GameParts::Change(GamePart next) {
    // The lookup also keeps operator[] below from inserting an empty Part, whose functions would
    // throw when called.
    if (next == current || !parts.contains(next)) return;
    GameReports::GameQuit();
    parts[current].leave();
    current = next;
    parts[current].enter();
    onChanged();
}

void ChangeGameUI::OnCreate() {
    clouds = Get<Animation>("DH");
    MsgDispatcher::AddEventListener(GlobalEventType::GlobalChangeGame, Bind<&ChangeGameUI::OnChangeGame>(this));
}

void ChangeGameUI::OnChangeGame(const Args* args) {
    if (!std::exchange(isChanging, true)) tasks.Run(&ChangeGameUI::Change, this, args->Get<GamePart>());
}

Task<> ChangeGameUI::Change(GamePart next) {
    constexpr bool pausesGame = true;
    {
        const InputBlock block;
        const LevelPause pause;  // no level may end behind the clouds
        clouds->object.SetActive(true);
        clouds->Play("ovx_Effect_yun_01");
        co_await RealSeconds(clouds->Length("ovx_Effect_yun_01"));
        GameParts::Instance().Change(next);
        // New requests are accepted from here on, while these clouds still have to open. If one
        // arrives, the check at the end leaves the clouds active for it.
        isChanging = false;
        AdsManager::Instance().ShowInterst(pausesGame);
    }
    clouds->Play("ovx_Effect_yun_02");
    co_await RealSeconds(clouds->Length("ovx_Effect_yun_02"));
    if (!isChanging) clouds->object.SetActive(false);
}

// ---- the courtyard

namespace {

/// Screens that are hidden until the player returns.
constexpr std::string_view lasting[] = {"pym_GameComplete_01UI", "GameLevelFailUI"};

bool IsLasting(const BaseUI& screen) {
    return std::ranges::any_of(lasting, [&](std::string_view name) { return UIModule::GetUI(name) == &screen; });
}
bool IsWindow(const BaseUI& screen) { return screen.UINode == EUINode::UIWindow || screen.UINode == EUINode::UIPopup; }
void ShowLasting(bool isShown) {
    for (const std::string_view name : lasting)
        if (BaseUI* screen = UIModule::GetUI(name)) screen->SetVisible(isShown);
}

}  // namespace

GameParts::Part CourtyardPart() {
    // Both lambdas are copied into std::function objects, so the pause lives in shared memory,
    // where enter can release what leave has created.
    const auto pause = std::make_shared<std::optional<YardPause>>();
    const auto enter = [pause] {
        pause->reset();
        if (GameManager* manager = GameManager::Instance()) manager->object.SetActive(true);
        ShowLasting(true);
        LevelControl::Instance().ReportMode();
        // An open result screen continues as if its button had been clicked. An open failure
        // screen keeps waiting for the player, and without either the level starts again.
        if (UIModule::GetUI(lasting[0]))
            return MsgDispatcher::SendMessage(GlobalEventType::GameCompleteUI_ContinueClick);
        if (!UIModule::GetUI(lasting[1])) LevelControl::Instance().StartAnew();
    };
    const auto leave = [pause] {
        pause->emplace();
        GameManager* manager = GameManager::Instance();
        if (manager) manager->StopGuide();
        for (BaseUI* screen : UIModule::UIList())
            if (IsWindow(*screen) && !IsLasting(*screen)) UIModule::Close(*screen);
        ShowLasting(false);
        if (manager) manager->object.SetActive(false);
    };
    return {enter, leave};
}

}  // namespace parking
