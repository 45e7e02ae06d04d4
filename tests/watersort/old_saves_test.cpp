/*
 * Writes saves in the old format, opens the game on them and checks what arrives in the new
 * managers. The first test closes the game and starts it twice, which tells a single migration
 * from a repeated one. The other two call MigrateOldSaves in a running game, for a hunt that was
 * already won and for a new save that can't be written.
 */
#include "watersort/start/old_saves/old_saves.h"
#include "common/base/utility_ways.h"
#include "engine/core/json.h"
#include "engine/platform/temporary_folder.h"
#include "framework/data/data_manager_pool.h"
#include "framework/files/file_manager.h"
#include "framework/files/game_path.h"
#include "tests/watersort/game.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/gifts/gift_level_ctrl.h"
#include "watersort/extras/hunts/treasure_data.h"
#include "watersort/extras/races/race_data.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/skins/new_skin_ui_control.h"

#include <filesystem>

namespace watersort {
namespace {

template <class Manager>
Manager& Saved() {
    return DataManagerPool::Of<Manager>();
}

class OldSaves : public testing::Test {
protected:
    /// Returns a race of the player against as many rivals as the settings define.
    static RaceData Race(int64_t seenAt) {
        // Entry 1 is the player and the others are rivals, so there is one entry more than there
        // are paces. Progress equals the index: with three paces the rivals stand at 0, 2 and 3
        // and the player at 1.
        RaceData race{.lastTimestampStr = std::to_string(seenAt), .isStartRace = true};
        for (size_t i = 0; i <= Paces().size(); ++i) {
            race.racePlayerNameKey.push_back(i == 1 ? "head_01;YOU" : fmt::format("head_0{0};Gardener{0}", i));
            race.racePlayerComPros.push_back(int(i));
        }
        return race;
    }
    static const std::vector<int>& Paces() { return Setting().PlayerRaceProSp; }

    const TemporaryFolder device;
};

TEST_F(OldSaves, AreMigratedOnce) {
    int64_t seenAt;
    {
        // This game lives only in the inner block. It has to close before the loop below opens the
        // next one on the same folder.
        Game game(60, device.path);
        seenAt = UtilityWays::GetCurTimeSpan() - 30'000;  // less than a minute, so the rivals don't move
        Saved<HomeLevelDataManager>().SaveLocalData(
            R"({"IsInFindKey":true,"CurGiftLevel":55,"CurBoxOpenLevel":58,"CurKeyLevel":63,"CompeteStartLevel":57,
                "CompeteEndLevel":66,"HaveOnceComplete":[3,5],"isHasPopFirstPassUI":true,"isUnlockSavePort":true,
                "curTimeDown":90,"lastTimeStampStr":"1700000000000","levelStarNums":[1,2]})");
        Saved<RaceManager>().SaveLocalData(ToJson(Race(seenAt)).dump());
        Saved<PropManager>().SaveLocalData(
            R"({"curHaveTapItemNum":11,"tipItemNum":12,"addCupItemNum":13,"revocItemNum":14,"mixItemNum":15,
                "tapGuideShowT":1,"isAlreadyAddCupLevels":[7,8]})");
        Saved<SkinManager>().SaveLocalData(
            R"({"alreadyUnLockSkinInfo":"203_103_x_9999","curUseBgSkinId":104,"curUseCupSkinId":202,
                "curUseHeadSkinId":302,"curUseHeadFrameSkinId":9999})");
        Saved<SkinUIManager>().SaveLocalData(R"({"curTimeDown":40,"lastTimestampStr":"1700000000002"})");
    }
    // The first start reads the old saves, the second has only what the first one wrote.
    for (int start = 0; start < 2; ++start) {
        SCOPED_TRACE(start);
        Game game(60, device.path);

        const LevelData& levels = LevelControl::Instance().Data();
        EXPECT_EQ(levels.oncePassLvs, (std::vector{3, 5}));
        EXPECT_TRUE(levels.isHaveShowOncePassPop);
        EXPECT_TRUE(levels.isUnlockSavePort);

        const TreasureLevelData& hunt = Saved<TreasureLevelManager>().data;
        EXPECT_TRUE(hunt.isInActivity);
        // The hunt ran from the box level 58 to the key level 63, and level 60 lies between them,
        // so it goes on.
        EXPECT_EQ(std::pair(hunt.startLevelIndex, hunt.endLevelIndex), std::pair(58, 63));
        EXPECT_EQ(hunt.curTimeCount, 90);
        EXPECT_EQ(hunt.lastTimeSpan, 1'700'000'000'000);

        const GiftLevelData& gift = Saved<GiftLevelManager>().data;
        // Level 60 is beyond the gift level 55, so one gift is waiting.
        EXPECT_EQ(gift.giftNum, 1);
        EXPECT_EQ(std::pair(gift.startLevelIndex, gift.endLevelIndex), std::pair(55, 55));

        const RaceLevelData& race = Saved<RaceLevelManager>().data;
        EXPECT_TRUE(race.isInActivity);
        EXPECT_EQ(std::pair(race.startLevelIndex, race.endLevelIndex), std::pair(57, 66));
        EXPECT_EQ(race.lastTimeSpan, seenAt);
        ASSERT_EQ(race.raceAiInfos.size(), Paces().size());
        // The player's entry is left out and the rivals move up, so old entry 2 becomes rival 1
        // and gets the second pace. The parts are head, name, progress and pace.
        EXPECT_EQ(race.raceAiInfos[0], fmt::format("head_00;Gardener0;0;{}", Paces()[0]));
        EXPECT_EQ(race.raceAiInfos[1], fmt::format("head_02;Gardener2;2;{}", Paces()[1]));

        MainFunUICtrl& bench = MainFunUICtrl::Instance();
        EXPECT_EQ(bench.tapItemControl.CurHaveNum(), 11);
        EXPECT_EQ(bench.tipItemControl.CurHaveNum(), 12);
        EXPECT_EQ(bench.addCupItemControl.CurHaveNum(), 13);
        // The first start finds the migrated 14 and uses one up below. The second must find 13; a
        // repeated migration would bring back 14.
        EXPECT_EQ(bench.revoItemControl.CurHaveNum(), start == 0 ? 14 : 13);
        EXPECT_EQ(bench.rearrItemControl.CurHaveNum(), 15);
        EXPECT_EQ(Saved<TapItemManager>().data.showGuideTime, 1);
        EXPECT_EQ(Saved<AddCupManager>().data.useAddCupLevels, (std::vector{7, 8}));
        if (start == 0) bench.revoItemControl.AddItemNum(-1, false);  // is not given back at the next start

        // The saved head frame 9999 is not accepted and 401 is worn instead, while the three other
        // saved choices are kept.
        for (const auto& [type, worn] : {std::pair(SkinType::cupSkin, 202), std::pair(SkinType::bgSkin, 104),
                                         std::pair(SkinType::headSkin, 302), std::pair(SkinType::headFramSkin, 401)})
            EXPECT_EQ(NewSkinUIControl::KindOf(type)->CurUseSkinId(), worn);
        // The old list "203_103_x_9999" mixes the kinds of skins. Its valid numbers must reach
        // their own kind, 203 the cups and 103 the backgrounds, despite the unusable entries
        // beside them.
        EXPECT_TRUE(NewSkinUIControl::KindOf(SkinType::cupSkin)->CheckIsUnlock(203));
        EXPECT_TRUE(NewSkinUIControl::KindOf(SkinType::bgSkin)->CheckIsUnlock(103));
        EXPECT_FALSE(NewSkinUIControl::KindOf(SkinType::bgSkin)->CheckIsUnlock(203));
        EXPECT_EQ(Saved<NewSkinUIManager>().data, (NewSkinUIData{40, 1'700'000'000'002}));

        DataManagerPool::Instance().SaveData();
        // Waits for the file work to end before looking for the old files on the disk.
        FileManager::Finish();
        for (const char* old : {"HomeLevelDataManager", "RaceManager", "PropManager", "SkinManager", "SkinUIManager"})
            EXPECT_FALSE(Files::Exists(GamePath::Instance().MineGameDataPath + old + ".txt")) << old;
    }
}

// Here the key level 55 is already behind the player at level 60, so the old hunt ends as a key
// and not as a running hunt.
TEST_F(OldSaves, AWonHuntStillBringsItsKey) {
    Game game(60, device.path);
    LevelControl::Instance().Data().curMaxLevelIndex = 60;
    Saved<HomeLevelDataManager>().UpdateDataCallBack(R"({"CurBoxOpenLevel":50,"CurKeyLevel":55})");
    MigrateOldSaves();
    EXPECT_EQ(Saved<TreasureLevelManager>().data.keyNum, 1);
}

// Blocks the new file, migrates, and expects the old save to survive. Once the way is free, a
// second migration must succeed and clear the old save.
TEST_F(OldSaves, StayUntilTheNewOnesAreWritten) {
    Game game(60, device.path);
    PropManager& old = Saved<PropManager>();
    old.SaveLocalData(R"({"revocItemNum":14})");
    old.UpdataData(false);
    DataManagerPool::Instance().SaveData();
    FileManager::Finish();

    std::filesystem::path place;
    // The file is searched for by name, so the test doesn't depend on the layout of the save
    // folder.
    for (const auto& file : std::filesystem::recursive_directory_iterator(device.path))
        if (file.path().filename() == "RevoItemManager.txt") place = file;
    // Without a match `place` would stay empty, and the steps below would work on a wrong path.
    ASSERT_FALSE(place.empty());
    std::filesystem::remove(place);
    std::filesystem::create_directories(place / "taken");  // a file can't replace a folder that isn't empty
    MigrateOldSaves();
    DataManagerPool::Instance().SaveData();
    EXPECT_NE(old.ReadLocalData(), "");

    std::filesystem::remove_all(place);
    MigrateOldSaves();
    DataManagerPool::Instance().SaveData();
    EXPECT_EQ(old.ReadLocalData(), "");
}

}  // namespace
}  // namespace watersort
