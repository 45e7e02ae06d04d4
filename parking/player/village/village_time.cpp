#include "parking/player/village/village_time.h"

#include "framework/modules/game_frame_entry.h"
#include "framework/time/time_module.h"
#include "parking/player/village/boosts.h"
#include "parking/player/village/build_areas.h"
#include "parking/player/village/decorate_offers.h"
#include "parking/player/village/village_purse.h"

#include <algorithm>

namespace parking {

int VillageTime::Now() { return GameFrameEntry::GetModule<TimeModule>().GetNowTimeInt(); }

void VillageTime::OnInit() {
    const int now = Now();
    seen = VillagePurse().data.exitTime;
    Village().Prepare();
    Offers().Prepare();
    // Whoever plays on after midnight still has the day on which he began.
    constexpr int day = 24 * 60 * 60;
    if (seen < GameFrameEntry::GetModule<TimeModule>().GetToDayZeroTime() - day) BoostVideos().BeginDay();
    PassUntil(now);
}

void VillageTime::Updata(float, float) {
    if (const int now = Now(); now != seen && seen != 0) PassUntil(now);
}

void VillageTime::PassUntil(int now) {
    const int seconds = std::max(now - seen, 0);
    VillagePurse().data.exitTime = seen = now;
    if (seconds == 0) return;
    // A boost that has run out meanwhile no longer counts for what is ready now.
    Buffs().Pass(seconds);
    BoostVideos().Pass(seconds);
    Village().Pass(seconds);
    Offers().Pass(seconds);
}

}  // namespace parking
