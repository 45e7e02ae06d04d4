#include "parking/player/village/village_time.h"

#include "framework/modules/game_frame_entry.h"
#include "framework/time/time_module.h"
#include "parking/player/village/boosts.h"
#include "parking/player/village/build_areas.h"
#include "parking/player/village/decorate_offers.h"
#include "parking/player/village/village_purse.h"

#include <utility>

namespace parking {

int VillageTime::Now() { return GameFrameEntry::GetModule<TimeModule>().GetNowTimeInt(); }

void VillageTime::OnInit() {
    Village().Prepare();
    Offers().Prepare();
    // Daily limits are only reset at the start of the game, not for players who continue after midnight.
    constexpr int day = 24 * 60 * 60;
    const int today = GameFrameEntry::GetModule<TimeModule>().GetToDayZeroTime();
    if (VillagePurse().data.exitTime < today - day) BoostVideos().BeginDay();
    hasBegun = true;
    PassUntil(Now());
}

void VillageTime::Updata(float, float) {
    if (hasBegun) PassUntil(Now());
}

void VillageTime::PassUntil(int now) {
    const int seconds = now - std::exchange(VillagePurse().data.exitTime, now);
    if (seconds <= 0) return;
    // Boosts come first, so that one that has run out meanwhile doesn't count for the batches that are ready now.
    Buffs().Pass(seconds);
    BoostVideos().Pass(seconds);
    Village().Pass(seconds);
    Offers().Pass(seconds);
}

}  // namespace parking
