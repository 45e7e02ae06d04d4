/*
 * Takes the player through a level: builds it from the saved progress and the tables, watches the
 * board until the closet is full, pays the rewards, and plays the ending up to the result screen.
 * Paying and saving come before the ending, which is a task with waits, so leaving during the
 * celebration loses nothing. From then on CurrentLevel is already the next level, while `result`
 * keeps what the finished one brought. Starting a level cancels a running ending first. Looks come
 * from the closet's own row if it names one, and otherwise from the player's choice.
 */
#include "sorting/level/flow/level_control.h"

#include "common/tables/table.h"
#include "framework/data/data_manager_pool.h"
#include "framework/effects/effect_module.h"
#include "framework/log/c_log.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/ui_module.h"
#include "sdk/ads/ads_manager.h"
#include "sdk/services/app_user_manager.h"
#include "sorting/base/sound/audio_help.h"
#include "sorting/base/sound/vibration.h"
#include "sorting/base/switches/process_control.h"
#include "sorting/base/tables/model_name.h"
#include "sorting/base/tables/scene_skin_config.h"
#include "sorting/base/tables/setting_config.h"
#include "sorting/base/tables/thing_config.h"
#include "sorting/global_event_type.h"
#include "sorting/level/cupboard/scene_skin_pool.h"
#include "sorting/level/flow/mask_ray_ui.h"
#include "sorting/player/coins/item_manager.h"
#include "sorting/player/progress/level_path.h"
#include "sorting/player/ranks/rank_control.h"
#include "sorting/player/reports/report_control.h"
#include "sorting/player/skins/skin_control.h"

#include <algorithm>

namespace sorting {

namespace {

/// Returns the chosen skin. If this version of the game doesn't have it, the default is chosen, which everybody owns.
int Chosen(int& skin, std::vector<int>& owned, int plain) {
    // Both references lead into the saved progress, so the fallback replaces the player's choice
    // there. The default also joins the owned skins when another skin is chosen, but not twice.
    if (!TableOf<SceneSkinConfig>().Find(skin)) skin = plain;
    if (std::ranges::find(owned, plain) == owned.end()) owned.push_back(plain);
    return skin;
}

int ClosetSkin() {
    LevelData& progress = Progress();
    const int chosen = Chosen(progress.closetSkin, progress.unlockClosetSkinList, Setting().DefaultClosetID);
    const ClosetConfig* closet = ClosetOf(progress.CurrentLevel);
    // The closet's own skin counts for this level only; the player's choice stays as it is in the
    // progress.
    return closet && closet->ClosetID != 0 ? closet->ClosetID : chosen;
}

std::string ClosetDress() {
    const SceneSkinConfig* row = TableOf<SceneSkinConfig>().Find(ClosetSkin());
    return row ? ModelName(row->ResPath) : "";
}

}  // namespace

void LevelControl::OnInit() {
    levelState = LevelState::None;
    isLockRewardButton = true;
    SkinControl::Instance().onGrant.Add(Bind<&LevelControl::OnNewLook>(this));
    LevelData& progress = Progress();
    progress.unlockLevel = std::max(progress.unlockLevel, progress.CurrentLevel);
}

// The ending uses this object after each of its waits, so it must not go on afterwards.
void LevelControl::OnDispose() { tasks.Cancel(); }

// ---- from level to level

void LevelControl::StartGameCheckSkinUI() {
    const bool isOffered = offerLooks && offerLooks();
    StartLevel();
    // Has to follow StartLevel, because BuildLevel sets the state to inGame.
    if (isOffered) levelState = LevelState::Shop;
}

void LevelControl::StartLevel() {
    // An ending that is still waiting would close the doors of the new closet and open the result
    // screen over it.
    tasks.Cancel();
    BuildLevel();
}

void LevelControl::ReStartLevel() {
    // The places are cleared before the level is built again, while the old board is still there
    // to do it.
    if (ClosetBoard* board = Moves().Board()) board->ClearSavedPlaces();
    SkinControl::Instance().Clear();
    DataManagerPool::Instance().SaveSoon();
    StartGameCheckSkinUI();
}

void LevelControl::SkipLevel(int level) {
    Progress().CurrentLevel = level;
    DataManagerPool::Instance().SaveSoon();
    StartLevel();
}

void LevelControl::BuildLevel() {
    const int level = Progress().CurrentLevel;
    const ClosetConfig* closet = ClosetOf(level);
    if (!closet) return;
    // The leading zero keeps std::stoi from throwing on an empty text, which gives 0; "12" becomes
    // "012" and still gives 12. Both tables are read before anything changes, so a missing row
    // leaves the old board standing.
    const WardrobeConfig* wardrobe = TableOf<WardrobeConfig>().Find(std::stoi("0" + closet->Fridge));
    if (!wardrobe) return CLog::Error("未知衣柜" + closet->Fridge);

    levelState = LevelState::inGame;
    isGameOver = false;

    MoveControl& moves = Moves();
    moves.DisValidate();
    // Resets the camera's home place, which MakeRoomForStorage moves further back with each call.
    // It therefore has to come before storage boxes ask for room.
    SceneObjFinder::Instance().SetCamera(*wardrobe);
    moves.Validate(*closet, {.level = level,
                             .dress = ClosetDress(),
                             .isReward = IsRewardLevel(level),
                             .isLesson = GuideControl::HasLesson(level)});
    // Needs a board, so it follows Validate. From here on a change can end the level.
    moves.Board()->onChange.Add(Bind<&LevelControl::OnBoardChanged>(this));
    moves.isBlocked = false;
    // The size is passed on before the room is chosen, so that SetSceneSkin places the ornaments
    // of a new room correctly at once.
    SceneSkinPool::Instance().SetOrnamentsInfo(moves.Board()->closet.Width(),
                                               wardrobe->Height.empty() ? 0 : wardrobe->Height.front());
    SetSceneSkin();
    // LevelSuccess shows the mask, and an ending that was cancelled never gets to hide it.
    MaskRayUI::Show(false);
    ReportControl::Report_game_start();
    GuideControl::Instance().Check(level);
    MsgDispatcher::SendMessage(GlobalEventType::LevelLoadFinish);
    MsgDispatcher::SendMessage(GlobalEventType::SetTitle, true);
    if (moves.Board()->score.isReward) UIModule::Open("BonusUI");
}

// ---- looks

void LevelControl::OnNewLook(int look) {
    // Closet and room are both set again whatever kind of look was granted; the progress tells
    // which ones are chosen. If the look is a shop item, the things on the board change as well.
    SetClosetSkin();
    SetSceneSkin();
    const ShopItemConfig* row = TableOf<ShopItemConfig>().Find(look);
    if (row && Moves().Board()) Moves().Board()->Dress(row->skinNumber, row->ResPath);
}

void LevelControl::SetClosetSkin() const {
    if (ClosetBoard* board = Moves().Board()) board->closet.SetDress(ClosetDress());
}

void LevelControl::SetSceneSkin() const {
    LevelData& progress = Progress();
    const int chosen = Chosen(progress.sceneSkin, progress.unlockSceneSkinList, Setting().DefaultSceneID);
    const ClosetConfig* closet = ClosetOf(progress.CurrentLevel);
    SceneSkinPool::Instance().SetSceneSkin(closet && closet->SceneID != 0 ? closet->SceneID : chosen);
}

// ---- a level's end

/// Ends the level when the closet is full. In the first lesson the player learns to do so with a button.
void LevelControl::OnBoardChanged() {
    const bool endsByButton = Progress().CurrentLevel == 1 && ProcessControl::Instance().IsNewGuideStep();
    if (Moves().Board()->score.IsFull() && !endsByButton) LevelSuccess();
}

void LevelControl::LevelSuccess() {
    // A full board can report further changes. The flag keeps the level from being paid twice,
    // until BuildLevel clears it.
    if (isGameOver || !Moves().Board()) return;
    isGameOver = Moves().isBlocked = true;
    MaskRayUI::Show(true);
    Vibrate(Vibration::Low);
    // These screens would cover the result, and lead back into a level that has ended.
    for (const char* screen : {"RestartUI", "LevelUI", "HandBookUI"}) UIModule::CloseForName(screen);
    // Pay moves CurrentLevel on, so whatever concerns the finished level has to come before it.
    ReportControl::Report_game_complete();
    Pay();
    tasks.Run(&LevelControl::End, this);
}

/// Gives the player everything that was won, and saves it before the celebration.
void LevelControl::Pay() {
    LevelData& progress = Progress();
    const int level = progress.CurrentLevel;
    const std::string key = std::to_string(level);
    const ClosetBoard& board = *Moves().Board();
    // The first pass must be determined here, because reading levelScoreDic[key] below adds the
    // missing entry.
    result = {level, board.score, !progress.levelScoreDic.contains(key)};
    if (result.isFirstPass) ItemManager::Instance().AddGoldCount(result.gold = result.score.Gold());

    const int stars = result.score.Stars(), best = progress.levelScoreDic[key];
    const std::vector<int>& steps = Setting().RewardProgress;
    // The steps are totals for each number of stars, so a better repeat earns only the difference.
    // With steps of 0, 10, 20 and 30, a first pass with two stars gives 20, and three stars later
    // give 30 - 20 = 10. On a repeat `best` is below `stars`, so one range check covers both.
    const bool isBetter = stars < int(steps.size()) && (result.isFirstPass || stars > best);
    AdvanceDress(isBetter ? steps[stars] - (result.isFirstPass ? 0 : steps[best]) : 0);
    progress.levelScoreDic[key] = std::max(stars, best);
    progress.perLevelDataDic.erase(key);  // storage boxes and the spare drawer must be earned again next time
    board.ClearSavedPlaces();
    result.rise = RankControl::Instance().Climb(stars);
    if (progress.IsAtNewestLevel()) SkinControl::Instance().SwitchTryoutState(result.score.isReward);
    // After repeating level 3 with level 10 unlocked, the player goes on to 4 and 10 stays
    // unlocked.
    progress.CurrentLevel = level + 1;
    progress.unlockLevel = std::max(progress.unlockLevel, level + 1);
    DataManagerPool::Instance().SaveSoon();
}

/// Adds the difference, since the player already has the coins without a video.
void LevelControl::PayVideo() { ItemManager::Instance().AddGoldCount(result.gold * (offeredRatio - 1)); }

// Also called with 0 percent, so that the result can show how far the next look has come. At 90, a
// gain of 20 is shown as 90 to 100; the look is granted, the count restarts at 0 and the surplus
// of 10 is dropped.
void LevelControl::AdvanceDress(int percent) {
    constexpr int full = 100;
    LevelData& progress = Progress();
    const std::vector<int>& dresses = Setting().SettleRewardLevel;
    const int before = std::min(progress.RewardProgress, full);
    // Goes on counting when no look is left to win, and can then pass 100, which is why the values
    // for the result are capped.
    progress.RewardProgress += percent;
    if (progress.SettleRewardLevel >= int(dresses.size())) return;
    const SceneSkinConfig* dress = TableOf<SceneSkinConfig>().Find(dresses[progress.SettleRewardLevel]);
    if (!dress) return;
    result.dress = dress->id;
    result.reachedBefore = before;
    result.reached = std::min(progress.RewardProgress, full);
    if (result.reached < full) return;
    progress.RewardProgress = 0;
    ++progress.SettleRewardLevel;
    // The new look is chosen as well as unlocked, so the next level shows it unless its closet
    // names its own.
    const bool isRoom = dress->Is(SceneSkinType::Room);
    (isRoom ? progress.sceneSkin : progress.closetSkin) = dress->id;
    (isRoom ? progress.unlockSceneSkinList : progress.unlockClosetSkinList).push_back(dress->id);
}

Task<> LevelControl::End() {
    constexpr int done = 1001;
    constexpr double pause = .5, celebration = 1.4;
    MoveControl& moves = Moves();
    SceneObjFinder& stage = SceneObjFinder::Instance();
    // Read before the compartment is deselected below, since the camera has to fly back only if
    // one was open.
    const bool wasOpen = moves.curGridEntity != nullptr;
    const double flight = wasOpen ? 3 : 1;
    MsgDispatcher::SendMessage(GlobalEventType::Success);
    co_await Seconds(pause);  // shows the last thing in its place
    moves.SetGridEntityDeselect();
    if (wasOpen) stage.Look(stage.home, float(flight), Ease::OutQuint);
    moves.Board()->row.Leave();
    co_await Seconds(pause);  // lets the camera move back, so that the petals rise in front of the whole closet
    EffectModule::Show(done, {.position = {0, 0, -30}});
    AudioHelp::Play(Sound::Petals);
    // Forgets any earlier wish to hurry, so that only one made during this wait shortens it.
    isHurried = false;
    // One second has passed by now, hence the two pauses taken off. The wait lasts 3 + 1.4 - 1 =
    // 3.4 seconds after an open compartment, and 1.4 seconds otherwise.
    const double seen = Frame::Current().time + flight + celebration - 2 * pause;
    co_await Until([this, seen] { return isHurried || Frame::Current().time >= seen; });
    ShowInsert();
    moves.Board()->closet.Doors().CloseDoor();
    co_await Seconds(2);
    levelState = LevelState::Settle;
    AudioHelp::Play(Sound::Done);
    UIModule::Open("SettleUI");
    MaskRayUI::Show(false);
    MsgDispatcher::SendMessage(GlobalEventType::SetTitle, false);
}

void LevelControl::ShowInsert() {
    // When the ending calls this, Pay has already raised CurrentLevel: after level 1 it is 2, and
    // the call goes through.
    if (Progress().CurrentLevel < 2) return;
    RestartGameTime();
    AdsManager::Instance().ShowInterstNew("", true);
}

// Asking has an effect: a yes restarts the time, so the caller should ask only when ready to act
// on it. A no lets the time run on.
bool LevelControl::CheckInsertTime() {
    if (gameTime < float(Setting().InsertCD)) return false;
    RestartGameTime();
    return true;
}

void LevelControl::RestartGameTime() {
    CLog::Log("gameTime = " + std::to_string(gameTime));
    gameTime = 0;
}

void LevelControl::AskForRating() const {
    // The flag is set before the player answers, so the question comes once, whatever the answer.
    if (!std::exchange(Progress().IsEvaluate, true)) AppUserManager::Instance().ShowEvaluate_M();
}

}  // namespace sorting
