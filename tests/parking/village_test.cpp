/*
 * Plays the village part of the game through a simulated driver and checks what it pays, sells,
 * teaches and shows. Each test creates a VillageGame, which raises the level and opens the areas,
 * and then acts through accessors such as Village(), Player(), Lessons() and Offers(), or by taps
 * on widgets. Time moves in two ways: Pass leaps the clock and runs one frame, while driver.Run
 * plays the seconds, so that windows, animations and the camera can move. Tests that aren't about
 * the lessons often finish them first, because an active guide would get in the way of the taps.
 * Several tests start a second game from the same folder, or from a copy of it, to check what was
 * saved.
 */
#include "engine/core/clock.h"
#include "engine/ui/animation.h"
#include "engine/ui/input_block.h"
#include "framework/data/login_state.h"
#include "parking/base/tables/setting_config.h"
#include "parking/home/guide/guide_targets.h"
#include "parking/home/village/decorate_ui.h"
#include "parking/home/village/task_ui.h"
#include "parking/home/village/village_scene.h"
#include "parking/level/play/game_parts.h"
#include "parking/player/lessons/guide_data.h"
#include "parking/player/village/boosts.h"
#include "parking/player/village/build_areas.h"
#include "parking/player/village/decorate_offers.h"
#include "parking/player/village/village_purse.h"
#include "sdk/services/sdk_extension.h"
#include "tests/parking/game.h"

#include <SDL_keycode.h>
#include <random>

namespace parking {
namespace {

// Both are in seconds, the unit that Pass takes, so a day is 86400.
constexpr int hour = 3600, day = 24 * hour;

/// The game at the level that opens the village.
class VillageGame : public Game {
public:
    // Jumps only if the level is too low, so a game that continues from a folder with a higher
    // level keeps it. The areas are opened after the jump, because OpenUpTo gets the level that
    // the jump has set.
    explicit VillageGame(std::string folder = "") : Game(std::move(folder)) {
        if (CurrentLevel() < Setting().KelpUnlockLevelCon) Levels().Jump(Setting().KelpUnlockLevelCon);
        Village().OpenUpTo(CurrentLevel());
    }

    // The game sees the whole span within a single frame, as after a pause, and nothing in between
    // is played. A negative value sets the clock back.
    void Pass(double seconds) {
        Clock::Advance(seconds);
        driver.RunFrames(1);
    }
    // The second after the change lets the village appear. Tests that tap or measure things in the
    // scene run two or three seconds more.
    void EnterVillage() {
        GameParts::Instance().Change(GamePart::Village);
        driver.Run(1);
    }
};

TEST(Village, APlaceMakesOneBatchAndWaits) {
    VillageGame game;
    Lessons().FinishAll();
    ASSERT_TRUE(Village().Build(firstArea));
    const int batch = Village().Batch(firstArea);
    EXPECT_EQ(Village().Collect(firstArea), batch) << "the first batch of a new house must be ready at once";
    // Collecting starts the next batch, so a second call right after the first one finds nothing
    // to pay.
    EXPECT_EQ(Village().Collect(firstArea), 0);

    // The rows build on each other, since the clock is never reset between them. With a
    // productTime of 60, the first row stops at 55 seconds and the second one reaches 61. The last
    // row shows that a place stops after one batch: a whole week pays no more than a minute would.
    const struct {
        const char* name;
        double passed;
        int paid;
    } spans[] = {{"too early", Setting().productTime - 5.0, 0},
                 {"ready", 6, batch},
                 {"a clock that is set back", -day, 0},
                 {"and goes on from there", Setting().productTime + 1.0, batch},
                 {"a week away", 7.0 * day, batch}};
    for (const auto& span : spans) {
        const int gold = Player().GetGold();
        game.Pass(span.passed);
        EXPECT_EQ(Village().Collect(firstArea), span.paid) << span.name;
        // Compares the purse as well as the returned value, so a batch that is reported but not
        // credited fails here.
        EXPECT_EQ(Player().GetGold(), gold + span.paid) << span.name;
    }
}

/// Uploads save data of this device to the account service before the game starts.
struct UploadingLogin : ILoginProcedure {
    void Init(const std::string&, const std::string&) override {}
    void loginCallback(int, const std::string&) override {}
    Task<> BeforeGame() override {
        // Suspends the start for a second, so the upload comes while the game is already waiting
        // for this procedure, and not within the call itself.
        co_await Seconds(1);
        DataManagerPool::Instance().UploadKeys({"PlayerDataManager"});
    }
};

TEST(Village, ContinuesInTheBackgroundAndWithAnAccount) {
    VillageGame game;
    ASSERT_TRUE(Village().Build(firstArea));
    // Takes the batch that a new house has ready. Only after this does the place begin to make
    // another one, whose progress the rest of the test follows.
    ASSERT_GT(Village().Collect(firstArea), 0);
    UploadingLogin login;
    LoginState::Instance().procedure = &login;
    ASSERT_TRUE(game.TapWhenShown("btn_home"));
    game.driver.Run(2);
    game.Pass(100);
    ASSERT_TRUE(game.TapWhenShown("btnCourtyard"));
    ASSERT_TRUE(game.driver.RunUntil([] { return Game::IsReady(); }, 30));
    // The seconds that the driver played count in addition to the 100 that were leapt over, so
    // less than the difference must be left.
    EXPECT_LT(Village().SecondsLeft(firstArea), Setting().productTime - 100);

    game.driver.SetFocused(false);
    game.Pass(hour);
    game.driver.ComeBack(Clock::WallTime());  // closes the game in the background, and starts it again
    ASSERT_TRUE(game.driver.RunUntil([] { return Game::IsReady(); }, 30));
    // No longer making means that the batch is complete and waits to be collected: the hour in the
    // background has counted.
    EXPECT_FALSE(Village().Area(firstArea).IsMaking());
}

TEST(Village, BoostsRunByTheClock) {
    // Both folders are declared outside the block, so they outlive the first game, and the second
    // one can start from the copied files.
    const TemporaryFolder folder, later;
    {
        VillageGame game(folder.path);
        Clock::Set(Clock::WallTime() - 3000ll * day);  // the next game begins on another day
        // Runs a frame without moving the clock further, so the game notices the new date before
        // anything is built.
        game.Pass(0);
        ASSERT_TRUE(Village().Build(firstArea));
        const int batch = Village().Batch(firstArea);
        Buffs().Add(Boost::MoreGold);
        // The boost is a percentage on top of the batch, rounded down. A batch of 25 with a
        // BuffProductX of 50 gives 25 * 150 / 100 = 37.
        EXPECT_EQ(Village().Batch(firstArea), batch * (100 + Setting().BuffProductX) / 100);
        const int left = Buffs().Left(Boost::MoreGold);
        game.Pass(30);
        EXPECT_EQ(Buffs().Left(Boost::MoreGold), left - 30);
        Buffs().Add(Boost::MoreGold);
        // A second boost of the same kind is added to the time that is left and doesn't restart
        // it. With 600 seconds each, 570 are left after the wait, and then 1170.
        EXPECT_EQ(Buffs().Left(Boost::MoreGold), 2 * left - 30);
        // This is 30 seconds more than is left, so the boost has run out and the batch is back at
        // its usual size.
        game.Pass(2.0 * left);
        EXPECT_EQ(Village().Batch(firstArea), batch);

        EXPECT_TRUE(BoostVideos().Use(Boost::MoreGold));
        EXPECT_FALSE(BoostVideos().Use(Boost::MoreGold)) << "the video must not be offered again right away";
        EXPECT_FALSE(BoostVideos().IsOffered(Boost::MoreGold));
        // Waiting out the pause between two videos makes the second one available. After the same
        // wait the third isn't offered, which shows that a count for the day applies besides the
        // pause.
        game.Pass(Setting().GainVideoClickCD);
        EXPECT_TRUE(BoostVideos().Use(Boost::MoreGold));
        game.Pass(Setting().GainVideoClickCD);
        EXPECT_FALSE(BoostVideos().IsOffered(Boost::MoreGold)) << "the videos of this day are used up";
        game.Pass(day);
        EXPECT_FALSE(BoostVideos().IsOffered(Boost::MoreGold))
            << "a running game must still count the day on which it started";
        // Copies the files while this game still runs, with the videos of its day used up. The
        // game below starts from them on another day and must offer videos again.
        game.CopyPlayerFiles(later);
    }
    const VillageGame game(later.path);
    EXPECT_TRUE(BoostVideos().IsOffered(Boost::MoreGold));
}

/// Plays 120 visits at any hour, with everything bought that can be, sudden ends of the game, and changes of the clock.
/// The gold must match what was made, and nothing may be bought twice.
TEST(Village, PaysWhatItMakes) {
    constexpr int sessions = 5;
    // One folder more than there are sessions, because the last session also copies its files to
    // the one after it.
    TemporaryFolder folders[sessions + 1];
    // The fixed seed repeats the same visits in each run, so a failure can be reproduced. The
    // standard defines the numbers of this generator, and taking remainders instead of using a
    // distribution keeps them equal on all platforms.
    std::mt19937 chance(7);
    const auto oneIn = [&](int count) { return int(chance() % unsigned(count)) == 0; };
    // A negative amount means that no session has ended yet, so the first one has nothing to
    // compare its gold with.
    int expected = -1, pieces = 0;
    for (int session = 0; session < sessions; ++session) {
        VillageGame game(folders[session].path);
        Lessons().FinishAll();
        if (expected >= 0)
            EXPECT_EQ(Player().GetGold(), expected) << "the gold must be saved although the game was killed";
        for (int visit = 0; visit < 24; ++visit) {
            // About one visit in twelve sets the clock back by an hour. The others come up to six
            // hours after the one before, and may come at once.
            game.Pass(oneIn(12) ? -hour : double(chance() % (6 * hour)));
            if (oneIn(3)) {
                Levels().Jump(CurrentLevel() + 3);
                Player().AddGold(90, "levels");
                Village().OpenUpTo(CurrentLevel());
            }
            // Adds up what is ready before anything is collected. Places that are still making are
            // left out, so the check below also fails if one of them pays too early.
            int made = 0;
            for (const BuildAreaItemData& area : Village().Areas())
                if (area.IsBuilt() && !area.IsMaking()) made += area.addupMoney;
            const int before = Player().GetGold();
            // Tries the places without a house too. They must pay nothing.
            for (const AreaConfig& row : TableOf<AreaConfig>()) Village().Collect(row.id);
            ASSERT_EQ(Player().GetGold(), before + made);

            if (const DecorateConfig* house = Village().NextHouse()) Village().Build(house->type);
            // Walks over a copy of the offers, because buying a piece changes the list that Of
            // returns.
            for (const AreaConfig& row : TableOf<AreaConfig>())
                for (const DecorateSingData offer : std::vector(Offers().Of(row.id))) {
                    const DecorateConfig& piece = *TableOf<DecorateConfig>().Find(offer.decorateId);
                    const int gold = Player().GetGold();
                    const bool isBought = Village().Add(piece);
                    // A refused purchase must leave the gold as it was, and an accepted one must
                    // cost exactly the price.
                    ASSERT_EQ(Player().GetGold(), gold - (isBought ? piece.price : 0));
                    // This holds in both cases: a piece that was just bought is owned, and one
                    // that was refused is refused again.
                    ASSERT_FALSE(Village().Add(piece)) << "a decoration can be bought only once";
                    pieces += isBought;
                }
        }
        // Takes the files from the running game, so the next session finds just what was on disk
        // at this moment, without an orderly end.
        game.CopyPlayerFiles(folders[session + 1]);
        expected = Player().GetGold();
    }
    // Makes sure that the visits really bought something. Without purchases, the checks above
    // would pass and prove little.
    EXPECT_GT(pieces, 10);
}

TEST(Village, IsFullyVisibleWhenZoomedOut) {
    VillageGame game;
    Lessons().FinishAll();
    game.EnterVillage();
    game.driver.Run(2);                        // until the cover is gone
    Input::Instance().MovePointer({20, 900});  // zooming keeps the point under the pointer in place at first
    // Many more turns than one would need to see a change, so that the zoom comes to its limit.
    for (int i = 0; i < 30; ++i) game.driver.Wheel(-1);
    game.driver.Run(1);
    const Camera& camera = *VillageScene::Instance().camera->object.Get<Camera>();
    for (const auto& [number, place] : VillageScene::Instance().Places()) {
        // Turns pixels into shares of the 540 by 960 screen. The margin of a tenth is then 54
        // pixels at the sides and 96 at the top and bottom.
        const Vec2 share = camera.ToScreen(place->transform.WorldPosition()) / Vec2(540, 960);
        EXPECT_TRUE(share.x > .1f && share.x < .9f && share.y > .1f && share.y < .9f)
            << number << " is too near the edge of the screen: " << share.x << ", " << share.y;
    }
}

// Gold and open areas come first, because the loop relies on each Build to succeed. A failed one
// leaves the function at once, so the loop can't run forever, but ASSERT_TRUE returns only from
// this helper and the calling test goes on.
void BuildAllHouses() {
    Lessons().FinishAll();
    Player().AddGold(10'000'000, "test");
    Village().OpenUpTo(9999);
    while (const DecorateConfig* house = Village().NextHouse()) ASSERT_TRUE(Village().Build(house->type));
}

// Each new house has its first batch ready, so there is a coin to tap at each place without any
// waiting.
TEST(Village, AllGoldCanBeCollectedWithoutMovingTheCamera) {
    VillageGame game;
    BuildAllHouses();
    Buffs().Add(Boost::LessWaiting);
    game.EnterVillage();
    game.driver.Run(3);
    EXPECT_TRUE(game.driver.IsShown("btnStimulateVideo1")) << "videos must be offered while a boost runs";
    for (const auto& [number, place] : VillageScene::Instance().Places()) {
        const Object& coin = *VillageScene::Instance().SignsOf(number).FindBelow("coin");
        // TapAt takes shares of the screen, not pixels, hence the division.
        const Vec2 at = Canvas::ToScreen(coin, coin.transform.Rect().Center()) / Vec2(540, 960);
        game.driver.TapAt(at.x, at.y);
        // A place starts making when its gold is collected, so this shows that the tap reached the
        // coin and not something that covers it.
        EXPECT_TRUE(Village().Area(number).IsMaking()) << number << " at " << at.x << ", " << at.y;
    }
}

TEST(Village, OffersGoldWhenThePlayerSeesSomethingTooExpensive) {
    VillageGame game;
    BuildAllHouses();
    game.EnterVillage();
    UIModule::Show<DecorateUI>(102);
    game.driver.Run(1);
    // Asks anew at each call, because the answer changes with the gold while the test goes on.
    const auto isOffered = [&] { return game.driver.IsShown("btnStimulateVideo3"); };
    EXPECT_FALSE(isOffered());
    UIModule::Close<DecorateUI>();
    game.driver.Run(1);
    // Spends everything, so that the pieces in the shop are too expensive. The zero that is left
    // also lets the check after the video see its reward.
    ASSERT_TRUE(Player().SpendGold(Player().GetGold(), "test"));
    UIModule::Show<DecorateUI>(102);
    game.driver.Run(1);
    EXPECT_TRUE(isOffered());
    // The running boost puts a sign on the main screen. It lies outside the shop and isn't an
    // offer, so it serves as the place for a tap beside the window.
    Buffs().Add(Boost::MoreGold);
    game.driver.Run(1.1);
    const Object& running = *game.driver.Find("MainUI/buff1");
    const Vec2 at = Canvas::ToScreen(running, running.transform.Rect().Center()) / Vec2(540, 960);
    game.driver.TapAt(at.x, at.y);
    game.driver.Run(1);
    EXPECT_FALSE(UIModule::GetUI<DecorateUI>()) << "a tap beside the shop must close it, unless it reaches an offer";
    UIModule::Show<DecorateUI>(102);
    game.driver.Run(1);
    ASSERT_TRUE(game.TapWhenShown("btnStimulateVideo3"));
    game.WatchVideo();
    EXPECT_GT(Player().GetGold(), 0);
    EXPECT_TRUE(UIModule::GetUI<DecorateUI>())
        << "the shop must stay open after the video, so that the gold can be spent";
    game.driver.Press(SDLK_ESCAPE);
    game.driver.Run(1);
    EXPECT_FALSE(UIModule::GetUI<DecorateUI>()) << "the back key must close the shop";
}

TEST(Village, APlaceMayOpenBeforeItsLevel) {
    VillageGame game;
    constexpr int far = 105, unknown = 7;
    Player().AddGold(100'000, "test");
    // Gold alone isn't enough: the area has to be open first.
    EXPECT_FALSE(Village().Build(far));
    // Opening an id that belongs to no area must do no harm. The test expects nothing of it but
    // that the call returns.
    for (const int place : {far, unknown}) Village().Open(place);
    ASSERT_TRUE(Village().Build(far));
    Village().Open(far);
    EXPECT_TRUE(Village().Area(far).IsBuilt()) << "opening an area again must not remove its house";
}

TEST(Village, HasNewsAsSoonAsAHouseIsAffordable) {
    VillageGame game;
    Lessons().FinishAll();
    game.EnterVillage();
    ASSERT_TRUE(Village().Build(firstArea));
    GameParts::Instance().Change(GamePart::Levels);
    // A task that is ready to be paid would be news as well. With these tasks, only the house can
    // change the answer below.
    Tasks().data.gameTasks.assign(3, {int(TaskKind::OutCar)});  // none that is completed by gold
    EXPECT_FALSE(VillageDoor::Instance().HasNews());
    Player().AddGold(2000, "levels");
    EXPECT_FALSE(VillageDoor::Instance().HasNews()) << "the next house is not available at this level yet";
    // Now both conditions hold, the gold from before and the level. Neither of them was enough
    // alone.
    Levels().Jump(12);
    EXPECT_TRUE(VillageDoor::Instance().HasNews());
}

TEST(Village, IsNotZoomedBehindTheClouds) {
    VillageGame game;
    Lessons().FinishAll();
    Input::Instance().MovePointer({270, 480});
    MsgDispatcher::SendMessage(GlobalEventType::GlobalChangeGame, GamePart::Village);
    // Turns the wheel all through the change of scenes, until the main screen of the village is
    // there. The limit of 200 keeps the test from hanging if it never comes.
    for (int frames = 0; frames < 200 && !game.driver.IsShown("MainUI"); ++frames) game.driver.Wheel(1);
    const GodViewCamera& camera = *VillageScene::Instance().camera.Get();
    // Compares exactly, since even a single turn that got through would have changed the size.
    EXPECT_EQ(camera.object.Get<Camera>()->size, camera.UsualSize());
}

TEST(Village, KeepsItsViewBehindAWindow) {
    VillageGame game;
    Lessons().FinishAll();
    game.EnterVillage();
    game.driver.Run(2);
    const Camera& camera = *VillageScene::Instance().camera->object.Get<Camera>();
    Input::Instance().MovePointer({270, 480});
    // This size is compared with several times below. It is also the one to which the camera must
    // return after the shop, although the wheel has zoomed in by then.
    const float size = camera.size;
    ASSERT_TRUE(game.TapWhenShown("btnTask"));
    game.driver.Run(1);
    game.driver.Wheel(1);
    // An open window must keep the wheel from the camera.
    EXPECT_EQ(camera.size, size);
    UIModule::Close<TaskUI>();
    game.driver.Run(1);
    game.driver.Wheel(1);
    // A smaller size is a closer view, so the wheel works again once the window is closed.
    EXPECT_LT(camera.size, size);
    // After .2 seconds the camera is still between both views. If the shop took that view as the
    // one to return to, the size would be wrong after the second round, which has 2 seconds to
    // finish.
    for (const double seconds : {.2, 2.}) {  // first opens the shop again while the camera is still returning
        UIModule::Show<DecorateUI>(firstArea);
        game.driver.Run(1);
        EXPECT_NE(camera.size, size);
        UIModule::Close<DecorateUI>();
        game.driver.Run(seconds);
    }
    EXPECT_EQ(camera.size, size);
    const Vec2 place = camera.ToScreen(VillageScene::Instance().Places().at(firstArea)->transform.WorldPosition());
    EXPECT_LT(glm::distance(place, Vec2(270, 480)), 200) << "the new house must be visible";
    const Vec3 before = camera.transform.Position();
    // The points are shares of the screen, so this drag goes 96 pixels within a tenth of a second.
    game.driver.DragAt(std::array{Vec2(.5f, .3f), Vec2(.5f, .4f)}, .1);
    EXPECT_GT(glm::distance(camera.transform.Position(), before), 1)
        << "the player must be able to move the camera again";

    UIModule::Show<DecorateUI>(firstArea);
    game.driver.Run(1);
    UIModule::Close<DecorateUI>();
    // Two frames are enough to close the shop but far too few for the camera to return, so the
    // swipe begins during its movement.
    game.driver.RunFrames(2);
    game.driver.DragAt(std::array{Vec2(.2f, .3f), Vec2(.8f, .3f)}, 1);
    // The distance of the house from the middle of the screen, to the right. The finger moves 324
    // pixels that way, and a camera that ignored it and went on to its old view would leave the
    // house near the middle.
    const float aside =
        camera.ToScreen(VillageScene::Instance().Places().at(firstArea)->transform.WorldPosition()).x - 270;
    EXPECT_GT(aside, 50) << "a swipe must work while the camera still moves back";
}

TEST(Village, ReadyGoldIsStillAnimatedAfterAWindow) {
    VillageGame game;
    Lessons().FinishAll();
    ASSERT_TRUE(Village().Build(firstArea));
    game.EnterVillage();
    // Keeps the same object across the window, so the last check is about this sign and not about
    // a new one.
    const Object& sign = *VillageScene::Instance().SignsOf(firstArea).FindBelow("progressBg");
    EXPECT_TRUE(sign.Get<Animation>()->IsPlaying());
    UIModule::Show<DecorateUI>(firstArea);
    game.driver.Run(1);
    UIModule::Close<DecorateUI>();
    game.driver.Run(1);
    EXPECT_TRUE(sign.Get<Animation>()->IsPlaying());
}

TEST(Village, CanBeMovedByItsSigns) {
    VillageGame game;
    Lessons().FinishAll();
    ASSERT_TRUE(Village().Build(firstArea));
    game.EnterVillage();
    game.driver.Run(3);
    const Object& coin = *VillageScene::Instance().SignsOf(firstArea).FindBelow("coin");
    // Computes the place again at each call, because the coin moves over the screen with the
    // camera.
    const auto place = [&] { return Canvas::ToScreen(coin, coin.transform.Rect().Center()) / Vec2(540, 960); };
    const Vec2 before = place();
    game.driver.DragAt(std::array{before, before + Vec2(0, .1f)}, .3);
    // Half of the way of the finger is enough, as the drag may need some distance before it is
    // taken for one.
    EXPECT_GT(place().y, before.y + .05f);
    EXPECT_FALSE(Village().Area(firstArea).IsMaking()) << "a drag must not count as a tap on the coin";
    // Lets the camera come to rest, so the coin is still where place() finds it when the tap
    // arrives.
    game.driver.Run(1);
    game.driver.TapAt(place().x, place().y);
    EXPECT_TRUE(Village().Area(firstArea).IsMaking());
}

TEST(Village, GlidesOnOnlyWhenItIsSwiped) {
    VillageGame game;
    Lessons().FinishAll();
    game.EnterVillage();
    game.driver.Run(3);
    const Transform& camera = VillageScene::Instance().camera->transform;
    const Vec2 from(.5f, .5f), to(.5f, .54f);
    // Measures only the way that the camera makes by itself: the position is taken after the
    // finger was released, and again one second later.
    const auto wayAfter = [&](std::span<const Vec2> points) {
        game.driver.DragAt(points, .4);
        const Vec3 before = camera.Position();
        game.driver.Run(1);
        return glm::length(camera.Position() - before);
    };
    EXPECT_GT(wayAfter(std::array{from, to}), 2);
    // The last two points are equal, so the finger rests there for the second part of the drag. A
    // speed that was measured over the whole drag would still let the camera glide.
    EXPECT_LT(wayAfter(std::array{to, from, from}), .5f)
        << "the camera must not glide if the finger stopped before it was released";
}

TEST(Village, PaysEachTaskOnceAndDealsAnother) {
    VillageGame game;
    Lessons().FinishAll();
    game.EnterVillage();
    ASSERT_TRUE(game.TapWhenShown("btnTask"));
    // The reference follows the tasks as they are replaced, while the copy in the next line keeps
    // those that were dealt first.
    std::vector<GameTask>& tasks = Tasks().data.gameTasks;
    const std::vector<GameTask> before = tasks;
    const GameTaskConfig& done = *TableOf<GameTaskConfig>().Find(before[0].taskID);
    const GameTaskConfig& other = *TableOf<GameTaskConfig>().Find(before[1].taskID);
    // Far more than a task needs. The check below shows that the progress stops at the target.
    for (const GameTaskConfig* each : {&done, &other}) Tasks().AddTaskProgress(TaskKind(each->id), 1'000'000);
    EXPECT_EQ(tasks[0].taskProgress, done.target);
    UIModule::Close<TaskUI>();
    game.driver.Run(1);
    ASSERT_TRUE(game.TapWhenShown("btnTask"));

    const int gold = Player().GetGold();
    ASSERT_TRUE(game.TapWhenShown("TaskItem/btn_finish_task "));
    // Taps the same button again at once, when its reward is already paid. The gold may grow only
    // by one reward. The name of this button ends in a space, which has to be repeated in each
    // lookup.
    game.driver.Tap("TaskItem/btn_finish_task ");
    EXPECT_EQ(Player().GetGold(), gold + done.reward);
    game.driver.Tap("TaskItem_02/btn_finish_task ");
    const int paid = gold + done.reward + other.reward;
    EXPECT_EQ(Player().GetGold(), paid) << "the second reward must be paid while the coins of the first one fly";
    game.driver.Run(1.1);
    // The number on the screen follows the gold with a delay, while the coins fly. After this time
    // it must show the full amount.
    EXPECT_EQ(game.driver.TextOf("TaskUI/textGoldCount"), std::to_string(paid));
    // The new task must differ from all that were dealt before, not only from the one it replaces.
    for (const GameTask& each : before) EXPECT_NE(tasks[0].taskID, each.taskID);
    EXPECT_GT(tasks[0].LeftTimer(), 0);
    // Completes the new task while its timer still runs. No progress is added later, so the mark
    // at the end of the test can only appear if this one was kept.
    Tasks().AddTaskProgress(TaskKind(tasks[0].taskID), 1'000'000);
    const auto calls = [&] { return game.driver.IsShown("MainUI/taskRp"); };
    EXPECT_FALSE(calls()) << "there is no reward to collect yet";

    ASSERT_TRUE(game.TapWhenShown("TaskItem/btn_ad_skip_timer"));
    game.WatchVideo();
    EXPECT_LE(tasks[0].LeftTimer(), 0);
    // The video ends the wait but pays nothing by itself.
    EXPECT_EQ(Player().GetGold(), paid);
    game.driver.Run(1.5);
    EXPECT_TRUE(calls()) << "now there is a reward to collect";
}

TEST(Village, TheGoldOfATaskCountsForTheOneBesideIt) {
    VillageGame game;
    Lessons().FinishAll();
    game.EnterVillage();
    std::vector<GameTask>& tasks = Tasks().data.gameTasks;
    // Sets the tasks in a fixed order, so the first item of the window pays the gold that the
    // second one counts.
    tasks = {{int(TaskKind::OutCar)}, {int(TaskKind::GetGold)}, {int(TaskKind::ImpactCar)}};
    const int target = TableOf<GameTaskConfig>().Find(int(TaskKind::GetGold))->target;
    Tasks().AddTaskProgress(TaskKind::OutCar, 1'000'000);
    // One piece of gold is missing, so the reward of the first task completes this one, however
    // small it is.
    Tasks().AddTaskProgress(TaskKind::GetGold, target - 1);
    ASSERT_TRUE(game.TapWhenShown("btnTask"));
    ASSERT_TRUE(game.TapWhenShown("TaskItem/btn_finish_task "));
    // The progress may not exceed the target even if the reward was larger than the missing gold.
    // A target of 500 reads 500/500.
    EXPECT_EQ(game.driver.TextOf("TaskItem_02/task_txt"), fmt::format("{0}/{0}", target));
    EXPECT_TRUE(game.driver.IsShown("TaskItem_02/btn_finish_task "));
    game.driver.Run(2);
    EXPECT_TRUE(game.driver.IsShown("TaskItem/timerText"));
}

TEST(Village, ClosingAWindowDoesNotTapTheHouseBehindIt) {
    VillageGame game;
    BuildAllHouses();
    game.EnterVillage();
    game.driver.Run(3);
    // Moves the camera so that the house lies where the close button will be.
    const Camera& camera = *VillageScene::Instance().camera->object.Get<Camera>();
    ASSERT_TRUE(game.TapWhenShown("btnTask"));
    game.driver.Run(1);
    const Object& cross = *game.driver.Find("TaskUI/btnClose");
    const Vec2 goal = Canvas::ToScreen(cross, cross.transform.Rect().Center());
    const auto houseAt = [&] { return camera.ToScreen(Vec3(64, 4, 64)); };
    Transform& eye = VillageScene::Instance().camera->object.transform;
    // The way in pixels from the button to the house. The camera has to follow it to bring the
    // house under the button.
    const Vec2 way = houseAt() - goal;
    // Converts pixels to world units along the camera's own x and y axes, the first two columns of
    // its matrix. The 960 pixels of the height cover 2 * size units, and the same scale holds for
    // the width, so both parts divide by 960. With a size of 48, 96 pixels are 9.6 units.
    eye.SetPosition(eye.Position() + Vec3(eye.ToWorld()[0]) * (way.x / 960 * 2 * camera.size) +
                    Vec3(eye.ToWorld()[1]) * (way.y / 960 * 2 * camera.size));
    // Makes sure that the tap really hits both. Otherwise the test would pass without a house
    // behind the button.
    ASSERT_LT(glm::distance(houseAt(), goal), 20);
    ASSERT_TRUE(game.driver.Tap("TaskUI/btnClose"));
    game.driver.Run(1);
    EXPECT_FALSE(UIModule::GetUI<TaskUI>());
    EXPECT_FALSE(UIModule::GetUI<DecorateUI>());
}

TEST(Village, SellsEachTappedPieceUntilNoneIsLeft) {
    VillageGame game;
    Lessons().FinishAll();
    Player().AddGold(100'000, "test");
    game.EnterVillage();
    ASSERT_TRUE(Village().Build(firstArea));
    ASSERT_TRUE(Village().Add(*TableOf<DecorateConfig>().Find(giftPiece)));
    const auto pieces = [] { return Village().Area(firstArea).DecorateId.size(); };
    UIModule::Show<DecorateUI>(firstArea);
    ASSERT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("layout/DecorateItem"); }));
    game.driver.Run(1);
    // Collects all places before the first purchase, because the rows change while pieces are
    // bought. The taps then go to fixed points, like those of a quick finger.
    std::vector<Vec2> places;
    for (const Object* row : game.driver.Find("DecorateUI/layout")->Children())
        places.push_back(Canvas::ToScreen(*row, row->transform.Rect().At({.5f, .1f})) / Vec2(540, 960));
    EXPECT_EQ(places.size(), Offers().Of(firstArea).size());
    size_t bought = pieces();
    // Together with the first tap of the loop, this makes a double tap on the first offer, and the
    // loop expects just one new piece from it.
    game.driver.TapAt(places[0].x, places[0].y);
    for (const Vec2 place : places) {
        game.driver.TapAt(place.x, place.y);
        ASSERT_EQ(pieces(), ++bought)
            << "a double tap must buy one decoration, and a quick tap on the next offer another one";
        EXPECT_TRUE(game.driver.IsShown("layout/DecorateItem/bought"));
    }
    EXPECT_TRUE(Offers().Of(firstArea).empty());
    UIModule::Close<DecorateUI>();
    game.driver.Run(1);
    UIModule::Show<DecorateUI>(firstArea);
    game.driver.Run(1);
    EXPECT_FALSE(game.driver.IsShown("layout/DecorateItem"));
    EXPECT_TRUE(game.driver.IsShown("allBought"));
    EXPECT_TRUE(game.driver.IsShown("RefreshTime")) << "the shop must show when there will be new offers";
    // Stops five seconds before the new offers. The ten seconds after that lead five seconds past
    // them, so both sides of the moment are checked.
    game.Pass(Offers().SecondsLeft() - 5);
    EXPECT_TRUE(Offers().Of(firstArea).empty());
    game.Pass(10);
    EXPECT_FALSE(Offers().Of(firstArea).empty());
}

TEST(Village, APieceForAVideoWaitsUntilOneIsReady) {
    VillageGame game;
    Lessons().FinishAll();
    game.EnterVillage();
    ASSERT_TRUE(Village().Build(firstArea));
    // Turns all offers into ones that are paid with a video. This comes before the shop opens, so
    // its rows are built with the button for it.
    for (DecorateItemData& area : Offers().data.area_decroteDataList)
        for (DecorateSingData& offer : area.decorateSingDatas) offer.buyType = 1;
    UIModule::Show<DecorateUI>(firstArea);
    // The first tap comes while no video is ready and must start nothing. The second one uses the
    // same button and starts the video that is watched after the loop.
    for (const bool isReady : {false, true}) {
        game.driver.Run(1);
        SDKExtension::ChangeVideoBtnState(isReady);
        ASSERT_TRUE(game.TapWhenShown("DecorateItem/btnAdBuy"));
        game.driver.Run(1);
        EXPECT_EQ(game.driver.IsShown("HostVideo"), isReady);
    }
    game.WatchVideo();
    EXPECT_TRUE(Village().Area(firstArea).Has(giftPiece));
}

/// Old saves contain what the village has earned and spent. Both totals continue from there.
TEST(Village, CountsItsGold) {
    // The values are rounded down to fixed steps, and anything below the first step counts as 0.
    // The last case shows a step between the powers of ten.
    EXPECT_EQ(PlayerDataManager::StepOf(99), 0);
    EXPECT_EQ(PlayerDataManager::StepOf(100), 100);
    EXPECT_EQ(PlayerDataManager::StepOf(12345), 10000);
    EXPECT_EQ(PlayerDataManager::StepOf(40000), 30000);

    TemporaryFolder folder;
    {
        VillageGame game(folder.path);
        // Loads the totals of an old save. The player's gold is read only afterwards, so the sums
        // below hold whatever the load does to it.
        VillagePurse().UpdateDataCallBack(R"({"exitTime":5,"shake":true,"getMoney":150,"consumeMoney":40})");
        const int gold = Player().GetGold();
        VillagePurse().Earn(60);
        // One more than there is. The refused amount must appear neither in the gold nor in the
        // total that was spent, which is checked below.
        EXPECT_FALSE(VillagePurse().Spend(gold + 61));
        EXPECT_TRUE(VillagePurse().Spend(gold + 60));
        EXPECT_EQ(Player().GetGold(), 0);
        EXPECT_EQ(VillagePurse().data.consumeMoney, 40 + gold + 60);
        DataManagerPool::Instance().SaveSoon();
        // SaveSoon doesn't save at once, so the game needs these frames before the block ends and
        // closes it.
        game.driver.RunFrames(2);
    }
    VillageGame game(folder.path);
    // The 150 of the old save and the 60 that were earned above.
    EXPECT_EQ(VillagePurse().data.getMoney, 210);
    EXPECT_TRUE(VillagePurse().data.shake);
}

/// Plays the first minutes, with a new start of the game for each step.
TEST(Village, LeadsThroughTheFirstMinutes) {
    TemporaryFolder folder;
    // A house has no widget to look up, so its point in the world is projected to the screen and
    // turned into shares.
    const auto tapHouse = [](VillageGame& game) {
        const Vec2 place = Camera::Find("SceneCamera")->ToScreen({64, 4, 64});
        game.driver.TapAt(place.x / 540, place.y / 960);
    };
    for (int step = 1; step <= 5; ++step) {
        VillageGame game(folder.path);
        game.EnterVillage();
        // The guide may have to show other steps before the wanted one is over, so this plays
        // whichever step comes up. The limit ends the loop if the guide makes no progress.
        for (int tries = 0; tries < 8 && !Lessons().IsOver(step); ++tries) {
            ASSERT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("txtDialog"); })) << "before " << step;
            game.driver.Run(1.5);
            const int shown = Lessons().Current()->id;
            // The widget that the ring must surround, by the id of the step minus one. Step 4
            // points at a house and has none.
            const char* const inRing[] = {"toUnLockBtn", "BuildUI/Free", "AreaView/coin", nullptr, "DecorateItem/Free"};
            const Object *ring = game.driver.Find("guide-ring"), *meant = nullptr;
            if (const char* name = inRing[shown - 1]) meant = game.driver.Find(name);
            ASSERT_EQ(bool(ring), bool(meant))
                << shown << ": the ring must be shown, except around a house, which is too large";
            if (ring) EXPECT_LT(glm::distance(Canvas::ToScreen(*ring), Canvas::ToScreen(*meant)), 8) << shown;
            switch (shown) {
                case 1: game.driver.Tap("toUnLockBtn"); break;
                // Closes the window without building first, to see the guide go back to step 1,
                // and then follows both steps again to the end.
                case 2:
                    game.driver.Tap("BuildUI/btnClose");
                    game.driver.Run(3);
                    EXPECT_EQ(Lessons().Current()->id, 1) << "without a house, the guide must return to step 1";
                    game.driver.Tap("toUnLockBtn");
                    game.driver.Run(1.5);
                    game.driver.Tap("btnBuild");
                    break;
                case 3: game.driver.Tap("goldImg"); break;
                // The house needs a full batch of time before its coin is there. Taking the coin
                // is allowed but isn't what the step teaches, so only the tap on the house after
                // it may complete the step.
                case 4:
                    game.Pass(Setting().productTime);
                    EXPECT_TRUE(game.driver.Tap("goldImg"));
                    EXPECT_FALSE(Lessons().IsOver(4)) << "a tap on this coin must not complete the step";
                    tapHouse(game);
                    break;
                case 5: game.driver.Tap("btnGoldBuy"); break;
            }
            game.driver.Run(1);
            EXPECT_TRUE(Lessons().IsOver(shown)) << "one tap must complete step " << shown;
        }
        ASSERT_TRUE(Lessons().IsOver(step)) << step;
    }
    // One more start after the last step: the finished lessons must be saved, and the guide must
    // stay silent.
    VillageGame game(folder.path);
    game.EnterVillage();
    EXPECT_TRUE(Lessons().IsAllOver());
    EXPECT_FALSE(game.driver.IsShown("txtDialog"));
    EXPECT_EQ(Village().Area(firstArea).DecorateId, (std::vector{10100, giftPiece}));
}

TEST(Village, LostLessonsDontAskForAHouseThatIsAlreadyBuilt) {
    VillageGame game;
    ASSERT_TRUE(Village().Build(firstArea));
    Lessons().data = {};
    // Saves the emptied lessons before ComeBack starts the game again, or it would read the old
    // ones from the disk.
    DataManagerPool::Instance().SaveData();
    game.driver.ComeBack(Clock::WallTime());
    ASSERT_TRUE(game.driver.RunUntil([] { return Game::IsReady(); }, 30));
    game.EnterVillage();
    game.driver.Run(2);
    // The button can be tapped only if no lesson holds the player in the village.
    EXPECT_TRUE(game.driver.Tap("MainUI/btnHome"));
}

/// Taps each target as soon as possible.
TEST(Village, AQuickPlayerCanFollowTheLessons) {
    VillageGame game;
    game.EnterVillage();
    const std::pair<int, const char*> taps[] = {{1, "toUnLockBtn"}, {2, "BuildUI/btnBuild"}, {3, "goldImg"}};
    // The condition itself does the tapping. It is asked again until the step is over, so each tap
    // comes at the first moment when the widget is there and input isn't blocked, and a tap
    // without effect is repeated.
    for (const auto& [step, widget] : taps)
        EXPECT_TRUE(game.driver.RunUntil([&] {
            if (game.driver.IsShown(widget) && !InputBlock::IsOn()) game.driver.Tap(widget);
            return Lessons().IsOver(step);
        })) << step;
}

TEST(Village, AFrameBlinksAroundTargetsThatAreOnlyShown) {
    VillageGame game;
    game.EnterVillage();
    ASSERT_TRUE(Lessons().Current());
    Object& sign = Object::Create("sign", game.driver.Find("txtDialog")->Parent());
    auto& target = sign.Add<GuideArrowTargetUI>();
    target.Lift(true);
    EXPECT_FALSE(sign.FindBelow("tempOutLine"));
    // Makes any tap end the current step, so its target is only something to look at. The same
    // call to Lift must now add the frame.
    for (GuideConfig& row : TableOf<GuideConfig>()) row.overType = int(GuideEnd::AnyTap);
    target.Lift(true);
    game.driver.Run(2);
    EXPECT_TRUE(sign.FindBelow("tempOutLine"));
    // The frame is still there after 2 seconds and gone after 2.6, so it removes itself in
    // between.
    game.driver.Run(.6);
    EXPECT_FALSE(sign.FindBelow("tempOutLine"));
}

/// Uses a table of lessons with the kinds of steps that the usual one doesn't have, and all ways in which a step can
/// end.
TEST(Village, LessonsFollowTheirTable) {
    VillageGame game;
    // Taken before any step runs. The step that waits for gold must end when the player owns
    // exactly this much.
    const int goal = Player().GetGold() + 50;
    const struct {
        GuideKind kind;
        GuideEnd end;
        std::string openArgs2, overArgs1;
    } steps[] = {{GuideKind::Words, GuideEnd::AnyTap, "", ""},
                 {GuideKind::Message, GuideEnd::Event, "Harvest", "BasketIsFull"},
                 {GuideKind::Moment, GuideEnd::Target, "", ""},
                 {GuideKind::Target, GuideEnd::Gold, "", std::to_string(goal)},
                 {GuideKind::Camera, GuideEnd::AnyTap, "", ""}};
    for (GuideConfig& row : TableOf<GuideConfig>()) {
        // The rows are matched by id, so the table may only contain the ids from 1 to 5, one for
        // each entry above.
        const auto& step = steps[row.id - 1];
        row.eGuideType = int(step.kind);
        row.overType = int(step.end);
        row.openArgs2 = step.openArgs2;
        row.overArgs1 = step.overArgs1;
        row.arrowId.clear();
    }
    int harvests = 0;
    MsgDispatcher::AddEventListener("Harvest",
                                    MsgDispatcher::EventHandler(&game.Yard(), [&](const Args*) { ++harvests; }));
    // Returns 0 when no step is active, so a guide that ended too early fails the comparison
    // instead of crashing the test.
    const auto shown = [] { return Lessons().Current() ? Lessons().Current()->id : 0; };

    GameParts::Instance().Change(GamePart::Village);
    ASSERT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("clickEveryWhere"); }));
    EXPECT_TRUE(game.driver.IsShown("txtDialog"));
    game.driver.TapAt(.5f, .5f);
    EXPECT_EQ(shown(), 1) << "the first tap must only complete the text";
    game.driver.TapAt(.5f, .5f);
    EXPECT_EQ(shown(), 2);

    game.driver.Run(1);
    // The step must send its message once, not in each frame while it waits for its own event.
    EXPECT_EQ(harvests, 1);
    EXPECT_FALSE(game.driver.IsShown("txtDialog"));
    // Ends step 2. Step 3 opens next and is over without any action, so step 4 is the next one
    // that waits.
    Lessons().OnEvent("BasketIsFull");
    game.driver.Run(1);
    EXPECT_EQ(shown(), 4) << "this step must end by itself";

    GameParts::Instance().Change(GamePart::Levels);
    game.driver.Run(1);
    EXPECT_FALSE(game.driver.IsShown("guide-ring")) << "the guide must not be shown outside the village";
    GameParts::Instance().Change(GamePart::Village);
    game.driver.Run(1);
    EXPECT_TRUE(game.driver.IsShown("objEffct/guide-ring"));
    EXPECT_FALSE(game.driver.IsShown("txtDialog"));
    // One short of the goal, so the step must stay. The single piece after it reaches the goal
    // exactly and is enough.
    Player().AddGold(49, "test");
    EXPECT_EQ(shown(), 4);
    Player().AddGold(1, "test");
    EXPECT_EQ(shown(), 5);
    game.driver.Run(1);
    // This step has no text to complete first, so a single tap ends it.
    game.driver.TapAt(.5f, .5f);
    EXPECT_TRUE(Lessons().IsAllOver());
}

TEST(Village, ALessonThatWaitsForAnEventBlocksNothingElse) {
    VillageGame game;
    Lessons().FinishAll();
    ConfigTable<GuideConfig>& steps = TableOf<GuideConfig>();
    // Adds two steps behind the finished ones. The first opens only on an event and the second
    // only after the first, so neither can begin yet, and the lessons must still count as all
    // over.
    steps.Add({.id = 6, .guideList = 4, .openType = int(GuideOpening::Event), .openArgs2 = "Harvest"});
    steps.Add({.id = 7, .openArgs1 = 6, .guideList = 4, .openType = int(GuideOpening::StepOver)});
    EXPECT_TRUE(Lessons().IsAllOver());
    // The event opens step 6, and from now on there is a lesson to follow.
    Lessons().OnEvent("Harvest");
    EXPECT_FALSE(Lessons().IsAllOver());
}

}  // namespace
}  // namespace parking
