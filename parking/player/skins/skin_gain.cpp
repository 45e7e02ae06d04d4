/*
 * Turns reached levels and won challenges into owned skins. GrantSkins selects the table rows
 * whose condition is met, and GainSkin changes the status, calls the handlers and reports.
 */
#include "parking/player/skins/skin_gain.h"

#include "parking/base/reports/game_reports.h"
#include "parking/player/record/user_data.h"
#include "parking/player/skins/skin_data.h"

namespace parking {

void GainSkin(int skin) {
    UserData& player = Player().data;
    // Comes before the return below, so that the loan also ends if the skin is already owned.
    if (skin == player.env_Skin) player.tryOut_envSkin = 0;  // it isn't lent any more
    const SkinMallConfig* row = TableOf<SkinMallConfig>().Find(skin);
    if (!row || Skins().StatusOf(skin) == SkinStatus::Owned) return;
    Skins().SetStatus(skin, SkinStatus::Owned);
    Skins().onGained();
    GameReports::SkinGet(skin, row->skin_tp);
}

namespace {
void GrantSkins(SkinWay way, int reached) {
    constexpr int gardener = 4007;  // never comes with a challenge
    for (const SkinMallConfig& skin : TableOf<SkinMallConfig>()) {
        if (skin.Way() != way || reached < skin.skin_unlock_condition) continue;
        // Skips owned skins, so repeated calls give nothing twice, and also those that wait for a
        // video, which GainSkin would make Owned.
        if (Skins().StatusOf(skin.skin_id) != SkinStatus::Locked) continue;
        if (way == SkinWay::Challenges && skin.skin_id == gardener) continue;
        GainSkin(skin.skin_id);
    }
}
}  // namespace

void GrantLevelSkins(int level) { GrantSkins(SkinWay::Level, level); }
void GrantChallengeSkins(int won) { GrantSkins(SkinWay::Challenges, won); }

}  // namespace parking
