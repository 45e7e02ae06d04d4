#include "parking/player/skins/skin_gain.h"

#include "parking/base/reports/game_reports.h"
#include "parking/player/record/user_data.h"
#include "parking/player/skins/skin_data.h"

namespace parking {

void GainSkin(int skin) {
    UserData& player = Player().data;
    if (skin == player.env_Skin) player.tryOut_envSkin = 0;  // it isn't lent any more
    const SkinMallConfig* row = TableOf<SkinMallConfig>().Find(skin);
    if (!row || Skins().StatusOf(skin) == SkinStatus::Owned) return;
    Skins().SetStatus(skin, SkinStatus::Owned);
    Skins().onGained();
    GameReports::SkinGet(skin, row->skin_tp);
}

}  // namespace parking
