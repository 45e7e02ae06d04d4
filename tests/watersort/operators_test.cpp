/*
 * Runs the game against a local web server and settings files, and checks what operators can
 * change from outside: a web game, season pictures, a gift during a level and the edition of the
 * path. Settings are written to the test's folder before Start, so the game finds them as it
 * opens. Pictures come from the server, which answers some file names with faults and other names
 * with a good picture.
 */
#include "common/base/utility_ways.h"
#include "common/tables/table.h"
#include "engine/core/clock.h"
#include "engine/core/json.h"
#include "engine/platform/files.h"
#include "engine/render/png.h"
#include "engine/render/texture.h"
#include "engine/ui/image.h"
#include "tests/watersort/side_modes.h"
#include "tests/web_server.h"
#include "watersort/base/screens/remote_pictures.h"
#include "watersort/extras/seasons/season_calendar.h"

#include <map>
#include <set>

namespace watersort {
namespace {

// Makes the bytes of an all-zero picture with one channel. SavePng writes to a path, so the
// picture takes a detour through a temporary folder, which is deleted on return. If the file can't
// be read, the result is empty.
std::string Png(int width, int height) {
    const TemporaryFolder folder;
    const std::string path = std::string(folder.path) + "/picture.png";
    SavePng({width, height, 1, std::vector<uint8_t>(size_t(width) * size_t(height))}, path);
    return Files::Read(path).value_or("");
}

/// Online settings and pictures with which operators extend the game without a new version.
class Operators : public SideModes {
protected:
    Operators() {
        // Both picture domains lead to the local server, so either choice of domain ends there.
        const Json platform{{"domains", {{"cdn-home", server.At()}, {"cdn-abroad", server.At()}}},
                            {"onlineParameters",
                             {{"MvxEnterH5SwiftControl", "1_5_1_20"},
                              {"MvxEnterH5GameName", "The Pond"},
                              {"MvxEnterH5GameURL", "https://pond.example/"},
                              {"MvxEnterH5GameCenterURL", "https://ponds.example/all?from=garden"}}}};
        Files::Write((folder / "platform.json").string(), platform.dump());
        const Json settings{{"MainGamName_mv", gameName}, {"IsOpenH5Ctrl", 1}};
        Files::Write((folder / "settings.json").string(), settings.dump());
    }
    /// Runs frames until the condition is true. Sleeps in between, because the server answers in real time, while the
    /// game runs much faster.
    bool WaitFor(const std::function<bool()>& condition) {
        // At most 2,000 rounds with a pause of at least a millisecond, so a condition that stays
        // false costs two seconds or more. It is asked once more at the end.
        for (int i = 0; i < 2000 && !condition(); ++i) {
            game->driver.RunFrames(1);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        return condition();
    }
    bool HasPicture(std::string_view image, std::string_view file) {
        return WaitFor([&] {
            // The object is looked up anew in each round, since it may not exist yet when waiting
            // begins.
            const Object* object = game->driver.Find(image);
            return object && object->Get<Image>()->GetSprite()->name == file;
        });
    }
    // Counts how often the words occur in the event log. Callers include the quotation marks, so
    // "web_game" isn't also found in "web_game_from_hint".
    int Reports(std::string_view words) const {
        const std::string log = Files::Read((folder / "events.log").string()).value_or("");
        int count = 0;
        for (size_t at = log.find(words); at != std::string::npos; at = log.find(words, at + 1)) ++count;
        return count;
    }

    // Declared before `server`, whose answers use it, so it exists before the first call and until
    // the server is gone.
    const std::string picture = Png(200, 160);
    WebServer server{[this](const WebCall& call, const WebServer::Line& line) {
        const std::map<std::string, std::pair<std::string, std::string>> faults{
            {"elsewhere.png", {"302 Found\r\nLocation: " + server.At("/good.png"), ""}},
            {"missing.png", {"404 Not Found", ""}},
            {"page.png", {"200 OK", "<html>Log in first</html>"}},
            {"wide.png", {"200 OK", Png(40'000, 1)}},
            {"heavy.png", {"200 OK", picture + std::string(3 << 20, ' ')}}};
        // Only the part after the last slash decides, so the folder that the game asks for doesn't
        // matter.
        const auto fault = faults.find(call.path.substr(call.path.rfind('/') + 1));
        if (fault == faults.end()) return void(line.Answer(picture));
        line.Answer(fault->second.second, fault->second.first);
    }};
};

TEST_F(Operators, OfferAWebGameOnceItsLevelIsPassed) {
    Start(6);
    EXPECT_TRUE(game->Win());
    ASSERT_TRUE(TapTo("GameSettleUI/btnNext", "HomeMenuUI/btnStart"));
    EXPECT_FALSE(game->driver.IsShown("btnH5GameEntry"));
    ASSERT_TRUE(IsAnnounced("EnterH5UnlockPopUI/btnOK", 7, LevelModelType::None));
    EXPECT_EQ(game->driver.log.Count("Browser: https://ponds.example/all?from=garden"), 1);

    EXPECT_EQ(game->driver.TextOf("texH5GameName"), "The Pond");
    EXPECT_TRUE(HasPicture("imgH5Icon", "h5GameIcon.png"));
    game->driver.Run(2);
    ASSERT_TRUE(game->driver.Tap("btnH5GameEntry"));
    EXPECT_EQ(game->driver.log.Count("Browser: https://pond.example/"), 1);

    // Playing another level and returning starts a second visit to the home screen, this time
    // without the invitation.
    LevelControl::Instance().PlayLevel(7);
    ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
    GoHome(7);
    DismissGreeting(game->driver);
    ASSERT_TRUE(game->driver.Tap("btnH5GameEntry"));
    EXPECT_EQ(Reports("\"web_game_from_hint\""), 2)
        << "during the visit with the invitation, the centre and the game must each be reported";
    EXPECT_EQ(Reports("\"web_game\""), 1) << "the later visit without an invitation must be reported once";
}

TEST_F(Operators, AddPicturesToSeasons) {
    Start(2);
    // Months count from 0 and years from 1900, so this is 12 June 2026. The season looked up below
    // depends on it.
    Clock::Set(Clock::FromLocal({.tm_mday = 12, .tm_mon = 5, .tm_year = 126}));
    constexpr int unknown = 990;
    // The index points to no built-in picture, which makes the game ask the server for one.
    TableOf<OnlineLvActivityConfig>().Find(FindSeason(UtilityWays::GetCurDataTime())->config->id)->iconIndex = unknown;
    for (OnlineLvChapterConfig& chapter : TableOf<OnlineLvChapterConfig>()) chapter.showTexNameIndex = unknown;
    const auto isFetched = [&](std::string_view name) {
        return WaitFor([&] {
            const Object* image = game->driver.Find(name);
            const TexturePtr texture = image ? image->Get<RawImage>()->GetTexture() : nullptr;
            // The server's picture is 200 pixels wide, which is how it is recognised.
            return texture && texture->Width() == 200;
        });
    };
    GoHome(80);
    DismissGreeting(game->driver);
    EXPECT_TRUE(isFetched("imgOnlineLvIcon"));
    ASSERT_TRUE(TapTo("btnOnlineLevelModel", "OnlineLevelUI/btnStart"));
    ASSERT_TRUE(TapTo("OnlineLevelUI/btnStart", "OnlineLevelPuzzleUI/btnStart"));
    EXPECT_TRUE(isFetched("imgMvPuzzle/picture"));
}

TEST_F(Operators, CanOnlyAddValidPictures) {
    Start(2);
    std::map<std::string, Tracked> askers;
    std::set<std::string> shown;
    const auto load = [&](const std::string& file, const std::string& asker) {
        // `file` is captured by value because the answer arrives after this call has returned.
        RemotePictures::Instance().Load(file, askers[asker], [&shown, file](const TexturePtr&) { shown.insert(file); });
    };
    // Each file has its own asker here, so these requests don't replace one another. The two for
    // "row" below share one.
    for (const std::string file : {"elsewhere.png", "missing.png", "page.png", "wide.png", "heavy.png", "good.png"})
        load(file, file);
    load("first.png", "row");
    load("second.png", "row");
    const ConsoleRecord& log = game->driver.log;
    // Two pictures arrive, "good.png" and "second.png", and three errors name the page, the wide
    // and the heavy file. The redirected and the missing file bring neither a picture nor this
    // error.
    EXPECT_TRUE(WaitFor([&] { return shown.size() == 2 && log.Count("can't be used", Severity::Error) == 3; }));
    EXPECT_EQ(shown, (std::set<std::string>{"good.png", "second.png"}))
        << "a row must show only the image that it requested last";
    EXPECT_EQ(log.Count("page.png can't be used: Not a PNG file"), 1);
    EXPECT_EQ(log.Count("wide.png can't be used: an image of 40000 x 1 pixels is too large"), 1);
    // The file begins with a valid picture, but 3 MiB of spaces follow it.
    EXPECT_EQ(log.Count("heavy.png can't be used"), 1);
}

TEST_F(Operators, OfferAGiftForCompletedTubes) {
    const Json platform{{"onlineParameters", {{"MvxGamingInsertControl", "1_2_1_0_0"}}}};
    Files::Write((folder / "platform.json").string(), platform.dump());
    Start(9);
    // The last number is on top. Pouring from tube 3 puts the 1 on tube 0 and then the 2 on tube
    // 1, so each pour finishes a tube.
    game->Deal({"1/1/1", "2/2/2", "3/3/3", "3/2/1"});
    const auto isThere = [&] { return game->driver.IsShown("NComCupRewardUI"); };
    game->Pour({3, 0});
    EXPECT_FALSE(game->driver.RunUntil(isThere, 3));
    game->Pour({3, 1});
    // Read after the second pour but before the gift appears, so the difference is the reward
    // alone.
    const int coins = Purse::CurCoinNum();
    ASSERT_TRUE(game->driver.RunUntil(isThere, 3)) << "the gift must come with the second finished tube";
    EXPECT_EQ(Purse::CurCoinNum(), coins + Setting().insertRewardCoin)
        << "the reward must be paid even if the player leaves now";
    const double time = Frame::Current().time;
    game->driver.Run(1);
    ASSERT_TRUE(game->driver.Tap("NComCupRewardUI/imgMask"));
    game->driver.Run(1);
    EXPECT_EQ(Frame::Current().time, time) << "the game time must stand still until the reward is over";
    ASSERT_TRUE(game->driver.Tap("ComCupRewardGetUI/btnContinue"));
    game->driver.Run(3);
    EXPECT_GT(Frame::Current().time, time);
}

TEST_F(Operators, ChooseAnEditionOfThePath) {
    // Writes the edition, starts the game afresh at the same level and returns whether colours are
    // hidden and how many steps the level has.
    const auto play = [&](std::string_view edition) {
        const Json platform{{"onlineParameters", {{"MvxLevelListControl", edition}}}};
        Files::Write((folder / "platform.json").string(), platform.dump());
        constexpr int hidden = 24;
        Start(hidden);
        const LevelControl& levels = LevelControl::Instance();
        return std::pair(levels.CurIsMaskLevel(), levels.curLevelConfig.comStepNum);
    };
    const int pours = play("0").second;
    // The results combine two choices: editions 1 and 3 show the colours, and editions 2 and 3
    // have more steps.
    EXPECT_EQ(play("0"), std::pair(true, pours));
    EXPECT_EQ(play("1"), std::pair(false, pours)) << "this edition of the path must not hide colours";
    const int more = play("2").second;
    EXPECT_GT(more, pours);
    EXPECT_EQ(play("2"), std::pair(true, more));
    EXPECT_EQ(play("3"), std::pair(false, more));
}

}  // namespace
}  // namespace watersort
