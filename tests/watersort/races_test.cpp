#include "tests/watersort/game.h"

#include "common/tables/table.h"
#include "engine/scene/template.h"
#include "engine/ui/image.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/races/championship_show_item.h"
#include "watersort/extras/races/player_race_item.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/player/skins/head_skin_control.h"
#include "watersort/player/skins/skin_table.h"

namespace watersort {
namespace {

/// Lists of racers over a level.
class RacesTest : public testing::Test {
protected:
    RacesTest() : game(12) { ProcessControl::Instance().curProcessData.isShowRank = false; }

    template <class Row>
    Row& Make(std::string_view name) {
        Object& screen = *MainFunUICtrl::Instance().View()->sceneObject.Get();
        Row* row = new Row();
        rows.emplace_back(row);
        row->InstantiateNoNewItem(Template::Get(fmt::format("ui/MainMenu/items/{}", name)).Instantiate(&screen));
        return *row;
    }
    Game game;
    const std::string frame = SkinTable::Instance().GetAIRandomHeadFrameName();
    std::vector<Owned<BaseItem>> rows;
};

TEST_F(RacesTest, TheFirstThreeSeeTheirPrizeUntilTheyArrive) {
    auto& lane = Make<LevelProItem>("LevelProItem");
    const std::vector<int>& prizes = Setting().raceReward;
    lane.SetData({.rank = 2, .nameKey = "head_03", .name = "Fern", .proRatio = .5f, .imgFrameName = frame}, false);
    EXPECT_EQ(game.driver.TextOf("LevelProItem/texCoinNum"), std::to_string(prizes.at(1)));
    EXPECT_FALSE(game.driver.IsShown("LevelProItem/imgFirstFlag"));
    lane.RefreshPro(.6f, 4);
    EXPECT_FALSE(game.driver.IsShown("LevelProItem/imgTar"));
    lane.RefreshPro(1, 1);
    EXPECT_TRUE(game.driver.IsShown("LevelProItem/imgFirstFlag"));
    EXPECT_FALSE(game.driver.IsShown("LevelProItem/imgTar"));

    auto& line = Make<ChampionshipShowItem>("ChampionshipShowItem");
    line.SetData({.rank = 1, .nameKey = "head_03", .name = "YOU", .proRatio = 17}, true);
    EXPECT_EQ(game.driver.TextOf("ChampionshipShowItem/texValue"), "17");
    EXPECT_TRUE(game.driver.IsShown("ChampionshipShowItem/imgReward"));
}

TEST_F(RacesTest, ThePlayerIsSeenInWhatHeWears) {
    auto& racer = Make<PlayerRaceItem>("PlayerRaceBigItem");
    racer.SetData({.raceRank = 3, .isPlayer = true}, true);
    game.driver.Run(.1);
    const Image& head = *game.driver.Find("PlayerRaceBigItem/Img_country")->Get<Image>();
    const SpritePtr before = head.GetSprite();
    HeadSkinControl& heads = HeadSkinControl::Instance();
    for (const NewSkinConfig& skin : TableOf<NewSkinConfig>())
        if (skin.skinType == SkinType::headSkin && skin.resIndex != heads.CurResId()) heads.UseSkin(skin.id);
    game.driver.Run(.1);
    EXPECT_NE(head.GetSprite(), before);
    EXPECT_TRUE(game.driver.IsShown("PlayerRaceBigItem/Img_rank"));
    racer.RefreshInfo({.infoName = "head_03;Fern", .imgFramName = frame});
    racer.RefreshRank(1);
    EXPECT_FALSE(game.driver.IsShown("PlayerRaceBigItem/imgName"));
    EXPECT_EQ(game.driver.log.Count("", Severity::Error), 0);
}

}  // namespace
}  // namespace watersort
