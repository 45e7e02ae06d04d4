#include "parking/level/play/next_level.h"

#include "parking/base/reports/game_reports.h"
#include "parking/level/play/game_manager.h"
#include "parking/level/play/level_control.h"
#include "parking/level/play/level_end_ads.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/skins/skin_data.h"

namespace parking {

namespace {
/// Without a reward. One that is won has been passed already.
void PassLevel() {
    const GameManager* yard = GameManager::Instance();
    if (yard && yard->IsWon()) return;
    GameReports::GameSkip(CurrentLevel());
    Levels().NextLevel();
    Skins().Collect(Levels().data.CumulativeFinish);
    DataManagerPool::Instance().SaveSoon();
}
}  // namespace

bool NextLevel::Leave(From from, int skin) {
    if (from == From::Skip) PassLevel();
    for (const Offer& offer : offers)
        if (offer(from, skin)) return false;
    GoOn(from);
    return true;
}

void NextLevel::GoOn(From from) {
    LevelControl& levels = LevelControl::Instance();
    if (levels.IsLoading()) return;
    if (from == From::LostChallenge) return levels.StartAnew();
    if (from == From::Challenge) {
        GameReports::StartMode(GameReports::Mode::Level);
        LevelEndAdsControl::Instance().OnChallengeEnd();
    }
    levels.StartCurrentLevel();
}

}  // namespace parking
