/*
 * Decides after a level whether to lend a courtyard skin, offer another loan or ask for the lent
 * one back. Offer returns true if it has opened a screen, and that screen then calls
 * NextLevel::GoOn itself. The counters are kept in the player's record, so a loan lasts beyond the
 * session.
 */
#include "parking/extras/try_outs/try_outs.h"

#include "parking/base/reports/game_reports.h"
#include "parking/base/tables/setting_config.h"
#include "parking/extras/try_outs/try_out_ui.h"
#include "parking/global_event_type.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/record/user_data.h"
#include "parking/player/skins/skin_data.h"
#include "parking/player/skins/wardrobe.h"

#include <algorithm>

namespace parking {

bool TryOuts::Offer(NextLevel::From from, int skin) {
    UserData& player = Player().data;
    if (player.tryOut_envSkin == 1) {
        DataManagerPool::Instance().SaveSoon();
        // With tryOut_times at 3, two calls return false and the third opens the screen.
        // Challenges count here too, because they are sorted out further down.
        if (--player.tryOut_times > 0) return false;
        UIModule::Show<TryOutOverUI>(player.env_Skin, from);
        return true;
    }
    if (from == NextLevel::From::Challenge || from == NextLevel::From::LostChallenge) return false;
    // The counter goes down just when the first condition holds. This stands before the branch for
    // Declined, so such levels count as well.
    const bool isDue = Skins().CheckAllEnvSkinLevelUnlock() && --player.tryOut_passLevelTimes <= 0;
    if (from == NextLevel::From::Declined) {  // the player was just asked, so no other courtyard is offered
        if (player.tryOut_giveUpTimes < Setting().tryOut_giveUpTimes) return false;
        player.tryOut_giveUpTimes = 0;
        UIModule::Show<TryOutUI>(skin, from);
        return true;
    }
    if (!isDue) return false;
    const int next = NextOnOffer();
    if (next == 0) return false;
    player.tryOut_displayLastTime = next;
    // Restarted when an offer is made. If no courtyard is ready, the counter stays at 0 or below,
    // and the next level tries again.
    player.tryOut_passLevelTimes = Setting().tryOut_passLevelNum;
    UIModule::Show<TryOutUI>(next, from);
    return true;
}

/// Returns the courtyard after the one that was offered last, or 0 if none is ready.
int TryOuts::NextOnOffer() {
    const std::vector<int> ready = Skins().ReturnEnvSkinNeedAdUnlock();
    if (ready.empty()) return 0;
    const auto last = std::ranges::find(ready, Player().data.tryOut_displayLastTime);
    // Goes round the list: with 3, 5 and 8 ready, 5 is followed by 8, and 8 or a skin no longer in
    // the list by 3.
    return last == ready.end() || last + 1 == ready.end() ? ready.front() : *(last + 1);
}

void TryOuts::Begin(int skin) {
    UserData& player = Player().data;
    // Has to be read before Wear puts the lent skin on, since GiveBack returns to it.
    player.tryOut_tryOutBefore =
        Skins().IsOwned(player.env_Skin) ? player.env_Skin : Wardrobe::DefaultSkin(SkinType::Courtyard);
    Wardrobe::Wear(skin);
    player.tryOut_envSkin = 1;
    player.tryOut_times = Setting().tryOut_totalTimes;
    DataManagerPool::Instance().SaveSoon();
    GameReports::SkinTrial(skin, CurrentLevel());
}

void TryOuts::GiveBack() {
    UserData& player = Player().data;
    const int own = player.tryOut_tryOutBefore;
    player.tryOut_envSkin = 0;
    Wardrobe::Wear(Skins().IsOwned(own) ? own : Wardrobe::DefaultSkin(SkinType::Courtyard));
    DataManagerPool::Instance().SaveSoon();
}

}  // namespace parking
