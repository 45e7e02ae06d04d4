/*
 * Leads out of a level: a skipped one is passed first, then the offers are asked in the order in
 * which they were added, and the first that accepts holds back the next level until GoOn is
 * called.
 */
#include "parking/level/play/next_level.h"

#include "parking/base/reports/game_reports.h"
#include "parking/level/play/game_manager.h"
#include "parking/level/play/level_control.h"
#include "parking/level/play/level_end_ads.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/skins/skin_data.h"

namespace parking {

namespace {
/// Passes the current level without a reward.
void PassLevel() {
    GameReports::GameSkip(CurrentLevel());
    Levels().NextLevel();
    Skins().Collect(Levels().data.CumulativeFinish);
    DataManagerPool::Instance().SaveSoon();
}
}  // namespace

bool NextLevel::Leave(From from, int skin) {
    GameManager* yard = GameManager::Instance();
    if (from == From::Skip && yard && yard->IsWon()) {  // the player has won it during the video
        yard->ShowWin();
        return false;
    }
    if (from == From::Skip) PassLevel();
    for (const Offer& offer : offers)
        if (offer(from, skin)) return false;
    GoOn(from);
    return true;
}

void NextLevel::GoOn(From from) {
    LevelControl& levels = LevelControl::Instance();
    // A level that is already loading wins over this call, which then also shows no ad.
    if (levels.IsLoading()) return;
    if (from == From::LostChallenge) return levels.StartAnew();
    if (from == From::Challenge) {
        GameReports::StartMode(GameReports::Mode::Level);
        LevelEndAdsControl::Instance().OnChallengeEnd();
    }
    // After a skip, PassLevel has already advanced the progress, so this starts the following
    // level.
    levels.StartCurrentLevel();
}

}  // namespace parking
