/*
 * Runs the whole application with two tiny games and checks the way between them, the garden menu
 * and the platform. Both games register the same screen and scene names, so a wrong lookup shows
 * up as the letter of the wrong game. A Driver starts the application through one of the Open
 * functions, lets time pass and taps buttons. Changing games takes time, so the driver has to run
 * before the result can be checked. Some tests use a temporary data folder or damaged packs to
 * cover saving and content that can't be read.
 */
#include "common/start/games.h"
#include "engine/content/content.h"
#include "engine/content/pack.h"
#include "engine/debug/driver.h"
#include "engine/platform/files.h"
#include "engine/platform/temporary_folder.h"
#include "engine/scene/component_kind.h"
#include "engine/scene/world.h"
#include "engine/sound/mixer.h"
#include "engine/ui/words.h"
#include "framework/data/data_manager_pool.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/pause/game_frame_mono.h"
#include "framework/pause/pause_hold.h"
#include "framework/scenes/scenes.h"
#include "framework/screens/ui_module.h"
#include "framework/settings/global_data.h"
#include "sdk/bridge/operations.h"
#include "sdk/bridge/platform_answers.h"
#include "sdk/start/start_sdk.h"

#include <SDL_keycode.h>
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

namespace common {
namespace {

/// Two games that use the same names for everything.
template <char game>
struct SettingUI : BaseUI {
    SettingUI() : BaseUI(EUINode::UIMain) {}
};
std::string opened;  ///< the name of each game whose scene was opened
template <char game>
void RegisterGame() {
    // The one letter becomes a whole name, so 'a' gives "a/SettingUI" and "scene of a".
    const std::string name(1, game);
    Screens::Register<SettingUI<game>>(name + "/SettingUI");
    Scenes::Register("MineGameMain", [name] {
        opened += name;
        Object::Create("scene of " + name);
    });
    // The other game has no scene of this name, so trying to load it there shows whether
    // registrations outlive their game.
    Scenes::Register("only of " + name, [] {});
}

void OpenPlatform() {
    // The temporary stream closes at the end of this statement, so the file is complete before
    // StartSdk runs.
    std::ofstream(Files::DataFolder() + "/platform.json") << R"({"pages":{"feedback":"https://garden.example"}})";
    StartSdk();
    GameFrameMono::Init();
    // A game goes by two names here: Find takes the first, while StartGame and the platform's
    // messages use the second.
    Games::Instance().Add({"watersort", "Murvale", RegisterGame<'a'>});
    Games::Instance().Add({"sorting", "Proj_Orvo", RegisterGame<'b'>});
}

void OpenFirst() {
    OpenPlatform();
    // The result of Find is used without a check, so OpenPlatform must have added the game first.
    Games::Instance().Begin(*Games::Instance().Find("watersort"));
}

struct GamesTest : testing::Test {
    Driver driver{{.start = OpenFirst}};

    std::string Screen() const {
        const ScreenKind* found = Screens::Find("SettingUI");
        // The lookup uses the bare name, and the path tells which game's screen was found. In the
        // garden neither game's screen is registered, which gives "none".
        return found ? found->path : "none";
    }
    void AskOfPlatform(const std::string& game) {
        // The name is pasted into the JSON as it is, so it must not contain quotes or backslashes.
        PlatformAnswers::Send("showKavraGame", R"({"gameName":")" + game + R"("})");
        driver.Run(1.2);
    }
};

TEST_F(GamesTest, EqualNamesReferToTheRunningGame) {
    driver.Run(.1);
    EXPECT_EQ(Screen(), "a/SettingUI");
    EXPECT_TRUE(driver.IsShown("scene of a"));

    // A speed set during the first game must not carry over. The next one starts at 1.
    Application::Instance().timeScale = .5f;
    GameFrameEntry::StartGame("Proj_Orvo");
    driver.Run(1);
    EXPECT_EQ(Screen(), "b/SettingUI");
    EXPECT_TRUE(driver.IsShown("scene of b"));
    EXPECT_FALSE(driver.IsShown("scene of a"));
    EXPECT_EQ(Application::Instance().timeScale, 1);
    // The running game does not know this scene, so the current one stays.
    Scenes::Load("only of a");
    driver.Run(.1);
    EXPECT_EQ(Scenes::Current(), "MineGameMain");
}

TEST_F(GamesTest, AGameThatBeginsBelowAnAdWaitsForIt) {
    driver.Run(.1);
    {
        // While this hold exists time stands still, yet the scene of the new game opens. The scale
        // returns to 1 when the block ends.
        const PauseHold ad;
        GameFrameEntry::StartGame("Proj_Orvo");
        driver.Run(1);
        EXPECT_TRUE(driver.IsShown("scene of b"));
        EXPECT_EQ(Application::Instance().timeScale, 0);
    }
    EXPECT_EQ(Application::Instance().timeScale, 1);
}

TEST_F(GamesTest, ChoosingAnotherGameInTheDarkOpensOnlyThatOne) {
    // Each round makes the choice one frame later, from 0 to 29 frames after leaving for the
    // garden, to hit different moments of the change. The record is cleared just before the
    // choice, so "b" means that one scene was opened, and only once.
    for (int frames = 0; frames < 30; ++frames) {
        GameFrameEntry::BackToGameGameMenu();
        driver.RunFrames(frames);
        opened.clear();
        GameFrameEntry::StartGame("Proj_Orvo");
        driver.Run(1.2);
        EXPECT_EQ(opened, "b") << "after " << frames << " frames";
    }
}

void OpenGardenFirst() {
    OpenPlatform();
    Games::Instance().OpenMenu();
}

TEST(Garden, CanBeShownFirst) {
    Driver driver({.start = OpenGardenFirst});
    driver.Run(1);
    EXPECT_TRUE(driver.Tap("btnShed"));
    driver.Run(1.2);
    EXPECT_TRUE(driver.IsShown("scene of b"));
}

TEST_F(GamesTest, TheGardenLeadsIntoGamesThatAreThere) {
    GameFrameEntry::BackToGameGameMenu();
    driver.Run(1.2);
    EXPECT_EQ(Screen(), "none");
    EXPECT_TRUE(driver.IsShown("btnCourtyard"));
    EXPECT_EQ(Mixer::Instance().Loudness(), 0);
    driver.Tap("btnSetting");
    EXPECT_GT(Mixer::Instance().Loudness(), 0);
    driver.Tap("btn_close");
    driver.Tap("btnCourtyard");
    driver.Run(1.2);
    EXPECT_TRUE(driver.IsShown("btnCourtyard")) << "this game is not part of the application, so the garden stays open";
    EXPECT_TRUE(driver.Tap("btnShed"));
    driver.Run(1.2);
    EXPECT_TRUE(driver.IsShown("scene of b"));
}

TEST_F(GamesTest, ThePlatformOpensOnlyGamesAndOnlyFromTheGarden) {
    // A game is running, so the request changes nothing. The same request works at the end of the
    // test, when the garden is open.
    AskOfPlatform("Proj_Orvo");
    EXPECT_TRUE(driver.IsShown("scene of a"));
    GameFrameEntry::StartGame("../Proj_Orvo");
    driver.Run(1.2);
    EXPECT_TRUE(driver.IsShown("btnGlasshouse")) << "there is no such game, so the garden opens";
    AskOfPlatform("tables");
    EXPECT_TRUE(driver.IsShown("btnGlasshouse"));
    AskOfPlatform("Proj_Orvo");
    EXPECT_TRUE(driver.IsShown("scene of b"));
}

TEST_F(GamesTest, ThePlatformShowsItsOwnGames) {
    std::string shown;
    ISDK::Current().Answer(SDKToolOperations::ShowUnionGameStatic,
                           [&](int type, std::string_view name) { shown += fmt::format("{} {}", type, name); });
    // This name belongs to a game of the application and must not reach the platform. The text at
    // the end proves it: had this call been passed on, it would read "1 Murvale2 chess".
    GameFrameEntry::StartOtherEngineGame(1, "Murvale");
    driver.Run(1.2);
    EXPECT_TRUE(driver.IsShown("scene of a")) << "this is not a game of the platform";
    GameFrameEntry::StartOtherEngineGame(2, "chess");
    driver.Run(1.2);
    EXPECT_EQ(shown, "2 chess");
    EXPECT_TRUE(driver.IsShown("btnGlasshouse"));
}

TEST(Garden, SavesWhatWasSetThere) {
    // Declared before both drivers, so the folder is still there when the second run reads what
    // the first one saved.
    const TemporaryFolder folder;
    {
        Driver driver({.start = OpenFirst, .dataFolder = folder.path});
        driver.Run(.1);
        DataManagerPool::Instance().SetSaveDisabled(true);  // by a login, which the player leaves
        // Going to the garden has to allow saving again, otherwise the value set below would be
        // missing in the second run.
        GameFrameEntry::BackToGameGameMenu();
        driver.Run(1.2);
        GlobalData::ClickUserProtocol.Set(1);
    }
    const Driver driver({.start = OpenFirst, .dataFolder = folder.path});
    EXPECT_EQ(GlobalData::ClickUserProtocol.Get(), 1);
}

/// Writes a pack and then damages its last file.
void WriteDamagedPack(const std::string& path, const std::vector<std::string>& files) {
    PackWriter writer;
    PackIndex index;
    // The order of the names matters, since the damage hits the last one: the first pack below
    // loses its screen, the second merely a sound.
    for (const std::string& name : files) index.files.push_back({name, writer.Add("sound", 0), {}});
    writer.Write(path, index);
    // Opening for reading as well as writing keeps the content. With writing alone the file would
    // be emptied first.
    std::fstream(path, std::ios::in | std::ios::out | std::ios::binary).seekp(-1, std::ios::end) << 'D';
}

TEST(Garden, SaysThatAGameIsDamagedAndLeadsIntoTheOthers) {
    const TemporaryFolder folder;
    Driver driver{{.start = [&] {
        // Folder must be read before Open moves the content to the temporary folder. The intact
        // common pack is linked there, beside the two damaged ones.
        std::filesystem::create_symlink(Content::Instance().Folder() + "common.pack", folder.path + "/common.pack");
        WriteDamagedPack(folder.path + "/watersort.pack", {"sound/bell", "ui/HomeUI"});
        WriteDamagedPack(folder.path + "/sorting.pack", {"ui/HomeUI", "sound/bell"});
        Content::Instance().Open(folder.path + "/common.pack");
        OpenFirst();
    }}};
    const auto isSaid = [&] { return driver.IsShown("objDamageNotice"); };
    ASSERT_TRUE(driver.RunUntil(isSaid)) << "the player is told that the game is damaged";
    EXPECT_FALSE(driver.IsShown("scene of a"));
    EXPECT_EQ(Words::Instance().Of("Menu_DamagedTitle"), "Damaged game");
    driver.Run(1);
    driver.Tap("btnStay");
    EXPECT_FALSE(isSaid());
    // The damaged game can be chosen again after the notice was closed, and the notice then
    // returns instead of the game.
    driver.Tap("btnGlasshouse");
    EXPECT_TRUE(isSaid());
    driver.Press(SDLK_ESCAPE);
    driver.Tap("btnShed");
    driver.Run(2);
    EXPECT_TRUE(driver.IsShown("scene of b")) << "a missing sound does not keep the game from starting";

    GameFrameEntry::StartGame("Murvale");
    ASSERT_TRUE(driver.RunUntil(isSaid));
    driver.Run(1);
    driver.Tap("btnQuit");
    EXPECT_TRUE(Application::Instance().IsQuitting());
}

TEST(Garden, EndsWithAMessageIfNoPackCanBeRead) {
    const TemporaryFolder folder;
    // Created before the driver, so it is already recording when the start function runs.
    ConsoleRecord log;
    Driver driver{{.start = [&] {
        // Here even the common pack is unreadable. The expected end is therefore a line in the log
        // and quitting, not the notice of the test above.
        for (const char* pack : {"/common.pack", "/watersort.pack"}) Files::Write(folder.path + pack, "torn");
        Content::Instance().Open(folder.path + "/common.pack");
        OpenFirst();
    }}};
    driver.Run(.1);
    EXPECT_TRUE(Application::Instance().IsQuitting());
    EXPECT_EQ(log.Count("Please install it again"), 1);
}

}  // namespace
}  // namespace common
