/*
 * Fills one row of the championship's ranking. The parts of the row are looked up once in
 * InitializeComponent(), and the other methods only write to them, so it must run first. Colours
 * depend on whether the row is the player's, and number and prize on the racer's rank.
 */
#include "watersort/extras/races/championship_show_item.h"

#include "framework/screens/pictures.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/ranks/rank_control.h"

#include <fmt/format.h>

namespace watersort {

void ChampionshipShowItem::InitializeComponent() {
    head.HeadPicture::SetImages(Get<Image>("imgHead"), Get<Image>("imgFrame"));  // with the racer's own frame
    texName = Get<Text>("texName");
    texValue = Get<Text>("texValue");
    texCoinValue = Get<Text>("texCoinValue");
    imgBg = Get<Image>("imgBg");
    imgRank = Get<Image>("imgRank");
    imgReward = Get<Image>("imgReward");
}

void ChampionshipShowItem::ShowOwner(bool isPlayer) {
    SetSprite(imgBg, isPlayer ? "mvx_phb_nd2" : "mvx_phb_nd1", "CountryFlag");
    constexpr Color ink{0x17 / 255.f, 0x32 / 255.f, 0x4A / 255.f};
    // Both cases set a colour, so a row that showed the player before looks right for a rival.
    for (const Ref<Text>& words : {texName, texValue, texCoinValue})
        words->SetColor(isPlayer ? RankControl::playerInfoColor : ink);
}

void ChampionshipShowItem::RefreshPro(float levels, int rank) {
    SetSprite(imgRank, fmt::format("mvx_jbs_tx{}", rank), "CountryFlag");
    // The value holds tubes here, and any fraction is cut off.
    texValue->SetWords(std::to_string(int(levels)));
    ShowPrize(imgReward, texCoinValue, Setting().ChampionshipReward, rank);
}

}  // namespace watersort
