/*
 * Plays the parking game through its buttons and swipes, and plays whole yards on the traffic
 * rules alone. Every test starts at least one Game of its own, lets it run for some frames or
 * seconds and then reads widgets, the yard or the player's data. Helpers above the tests close
 * ads, visit the village and empty a yard. Settle, PlayYard and PlayQuickly step a Traffic object
 * directly, which makes it possible to go through hundreds of yards. The tests that use them still
 * start a Game first and read the speed of the cars afterwards.
 */
#include "tests/parking/game.h"

#include "engine/platform/temporary_folder.h"
#include "engine/ui/alpha_group.h"
#include "parking/base/screens/overlays.h"
#include "parking/base/tables/constant_config.h"
#include "parking/base/tables/setting_config.h"
#include "parking/base/yard/yard_plan.h"
#include "parking/level/signs/game_show_sprite_ui.h"
#include "parking/player/lessons/guide_data.h"

namespace parking {
namespace {

// Expects an ad to come: without one, the first check fails when its time is up. The last second
// lets the ad disappear before the caller taps anything else.
void CloseAd(Game& game) {
    EXPECT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("HostInterstitial/btnClose"); }));
    game.driver.Run(1);  // until the ad has opened
    EXPECT_TRUE(game.driver.Tap("HostInterstitial/btnClose"));
    game.driver.Run(1);
}

/// Enters the village and returns, which also leads on to the next level.
void VisitVillage(Game& game) {
    // Finishes the lessons beforehand, so that none of them waits for its own tap when the home
    // button is needed. Each of the two ways shows an ad, so ads must be switched on.
    Lessons().FinishAll();
    EXPECT_TRUE(game.TapWhenShown("btnEnterKelp"));
    CloseAd(game);
    EXPECT_TRUE(game.TapWhenShown("btnHome"));
    CloseAd(game);
}

// The folder is declared outside the inner block and so outlives the first game. The second game
// starts from the files that the first one has left there.
TEST(Play, FromTheFirstStartFromLevelToLevel) {
    TemporaryFolder folder;
    {
        Game game(folder.path);
        Files::Write(folder.path + "/platform.json", R"({"ads": true})");
        for (int level = 1; level <= 12; ++level) {
            EXPECT_EQ(CurrentLevel(), level);
            const int gold = Player().GetGold();
            ASSERT_TRUE(game.Win()) << "level " << level;
            // Checked right after the win and before any button is tapped, so the reward must not
            // depend on leaving the result screen.
            EXPECT_EQ(Player().GetGold(), gold + ConfigOfLevel(level).reward);
            // The win before the unlocking level leads to the village instead of offering to
            // continue. If the village opens at level 8, this happens after level 7.
            if (level + 1 == Setting().KelpUnlockLevelCon)
                VisitVillage(game);
            else
                ASSERT_TRUE(game.TapWhenShown("btn_continue")) << "level " << level;
            if (level + 1 == Setting().SignLevel) ASSERT_TRUE(game.TapWhenShown("SignInUI/objToday"));
            ASSERT_TRUE(game.driver.RunUntil([] { return Game::IsReady(); })) << "level " << level;
        }
        // The loop ends with level 13 open. One swipe starts it, and the end of the block destroys
        // the game in the middle of it. The restart must show level 13 again, in a state that can
        // be won.
        game.Drag(Solve(Game::Yard().Rules()->Cells())[0]);  // then the game ends in this level
    }
    Game game(folder.path);
    EXPECT_EQ(CurrentLevel(), 13);
    EXPECT_EQ(game.driver.TextOf("level"), "Level 13");
    EXPECT_TRUE(game.Win());
}

// IsReady already demands that the loading screen is gone. The hand then has 3 more seconds to
// appear, and the dark cover must be fully transparent within another second.
TEST(Play, EnteringFromTheGardenShowsTheYardAndAHandForTheFirstSwipe) {
    Game game;
    ASSERT_TRUE(game.TapWhenShown("btn_home"));
    ASSERT_TRUE(game.TapWhenShown("btnCourtyard"));
    ASSERT_TRUE(game.driver.RunUntil([] { return Game::IsReady(); }, 30));
    EXPECT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("guideFingerRect"); }, 3));
    EXPECT_TRUE(game.driver.RunUntil([&] { return game.driver.Find("switchBg")->Get<Image>()->Alpha() == 0; }, 1));
}

TEST(Play, ATappedCarShowsWhichWaysItDrives) {
    Game game;
    const Object& car = *game.driver.Find("car0");
    // Divides by the size of the window in pixels, since TapAt takes shares of it. The numbers
    // must match the window of the test.
    const Vec2 place = Camera::Find("Main Camera")->ToScreen(car.transform.WorldPosition()) / Vec2(540, 960);
    // Looks at the car's first child, whose position is relative to the car. The model can sway
    // while the car itself keeps its place in the yard.
    const auto away = [&] { return car.Children().front()->transform.Position().z; };
    game.driver.TapAt(place.x, place.y);
    // The order matters: first one way, then the other, and after a second exactly back at 0. The
    // state at the end shows that a tap doesn't count as a swipe.
    EXPECT_TRUE(game.driver.RunUntil([&] { return away() > .05f; }, .5));
    EXPECT_TRUE(game.driver.RunUntil([&] { return away() < -.05f; }, .5));
    game.driver.Run(1);
    EXPECT_EQ(away(), 0);
    EXPECT_EQ(Game::Yard().Rules()->StateOf(0), Traffic::State::Parked);
}

// The first two cases end at the same point, (90, 12), and differ only in their beginning: 4
// pixels along the car are enough to drive, 0 are not. The other two cases are quick swipes with a
// single point, straight across and straight along.
TEST(Play, TheFirstMovementDecidesWhereACarGoes) {
    const struct {
        std::vector<Vec2> points;  ///< along the car and across it, in pixels
        bool drives;
    } cases[] = {{{{4, 12}, {90, 12}}, true}, {{{0, 12}, {90, 12}}, false}, {{{0, 90}}, false}, {{{30, 0}}, true}};
    for (const auto& [points, drives] : cases) {
        SCOPED_TRACE(points.front().x);
        Game game;
        // The swipe is the first of a solution, so the way is known to be free. A car that stays
        // parked has therefore ignored the finger and wasn't blocked.
        const Swipe way = Solve(Game::Yard().Rules()->Cells()).front();
        const Vec2 place = Game::Yard().Cars()[size_t(way.car)]->Pose().place;
        const Vec2 direction = Game::Yard().Rules()->DirectionOf(way.car, way.way);
        const auto onScreen = [](Vec2 point) { return Camera::Find("Main Camera")->ToScreen(OnGround(point, .9f)); };
        // The direction is measured on the screen, between two projected points, as the camera
        // changes angles and lengths. Normalizing it lets the cases be given in pixels.
        const Vec2 along = normalize(onScreen(place + direction) - onScreen(place));
        Input& input = Input::Instance();
        input.MovePointer(onScreen(place));
        input.PressPointer(true);
        if (points.size() > 1) game.driver.RunFrames(2);  // single points are for swipes that end within a frame
        for (const Vec2 point : points) {
            // Turning the direction by a right angle gives the axis across the car. With a
            // direction of (1, 0), the point (4, 12) lies 4 pixels to the side and 12 along the
            // other axis.
            input.MovePointer(onScreen(place) + along * point.x + Vec2(-along.y, along.x) * point.y);
            if (points.size() > 1) game.driver.RunFrames(1);
        }
        input.PressPointer(false);
        game.driver.RunFrames(3);
        EXPECT_EQ(Game::Yard().Rules()->StateOf(way.car) != Traffic::State::Parked, drives);
    }
}

/// Sends all cars out of the yard. Afterwards the last ones are still driving home.
void EmptyYard(Game& game) {
    // The solution is computed once, before the first swipe. Unlike Win, this waits a fixed second
    // after each swipe and not for the cars to stop, and it ends without waiting for the result
    // screen.
    for (const Swipe swipe : Solve(Game::Yard().Rules()->Cells())) {
        game.Drag(swipe);
        game.driver.Run(1);
    }
    ASSERT_TRUE(game.driver.RunUntil([] { return Game::Yard().IsYardEmpty(); }));
}

// Each list holds the buttons of one way out, tapped in order in a new game. None of them may skip
// the result, and the number of the next level proves that the win has counted.
TEST(Play, LeavingAnEmptyYardFirstShowsTheResult) {
    for (const std::vector<const char*>& way : {std::vector{"restart"},
                                                {"btn_home"},
                                                {"btn_challenge"},
                                                {"btn_Setting", "GameSettingUI/btn_home"},
                                                {"btn_pause", "GamePauseUI/btn_Setting", "GameSettingUI/btn_home"}}) {
        Game game;
        EmptyYard(game);
        for (const char* button : way) ASSERT_TRUE(game.TapWhenShown(button));
        EXPECT_TRUE(game.TapWhenShown("pym_GameComplete_01UI/btn_continue")) << way.front();
        EXPECT_TRUE(game.driver.RunUntil([] { return Game::IsReady(); })) << way.front();
        EXPECT_EQ(game.driver.TextOf("level"), "Level 02");
    }
}

// Win is called directly, so no car has to move. The message must come first, because the test is
// about a win that arrives after the exit; the level must then stay at 1.
TEST(Play, NothingIsWonOnceTheGameIsLeft) {
    Game game;
    MsgDispatcher::SendMessage(framework::GlobalEventType::MineGameExitLogic);  // the statistics close the level
    Game::Yard().Win();
    EXPECT_EQ(CurrentLevel(), 1);
}

TEST(Play, ThePauseScreenStaysWhileTheYardGetsDark) {
    Game game;
    for (const char* button : {"btn_pause", "GamePauseUI/btn_Setting", "GameSettingUI/btn_home"})
        ASSERT_TRUE(game.TapWhenShown(button));
    // Looks after a fifth of a second, while the change is still under way. A later look would
    // find the screen gone for good reasons.
    game.driver.Run(.2);
    EXPECT_TRUE(game.driver.IsShown("GamePauseUI"));
}

TEST(Play, EachWayOutSendsOneClick) {
    const std::pair<const char*, const char*> ways[] = {{"btn_pause", "GamePauseUI/btn_city"},
                                                        {"btn_Setting", "GameSettingUI/btn_home"}};
    for (const auto& [window, button] : ways) {
        Game game;
        // Jumps to the level that unlocks the village, so that the button to it can be expected on
        // the pause screen.
        game.GoTo(Setting().KelpUnlockLevelCon);
        ASSERT_TRUE(game.TapWhenShown(window));
        int heard = 0;
        Tracked listener;
        // Listens only after the window has been opened, as that tap sends a click of its own. The
        // count then belongs to the second button alone.
        MsgDispatcher::AddEventListener(framework::GlobalEventType::UIButtonClick,
                                        {&listener, [&](const Args*) { ++heard; }});
        ASSERT_TRUE(game.TapWhenShown(button)) << button;
        EXPECT_EQ(heard, 1) << button;
    }
}

TEST(Play, AWinWaitsForTheEndOfAPause) {
    Game game;
    EmptyYard(game);
    EXPECT_EQ(CurrentLevel(), 2) << "the level must count as won while the last cars still drive away";
    ASSERT_TRUE(game.TapWhenShown("btn_pause"));
    // Twenty seconds are ample for the last cars to get home, so only the pause can hold back the
    // end. After continuing, the result must still appear.
    game.driver.Run(20);
    EXPECT_FALSE(Game::Yard().HasEnded());
    ASSERT_TRUE(game.TapWhenShown("GamePauseUI/btn_continue"));
    EXPECT_TRUE(game.TapWhenShown("pym_GameComplete_01UI/btn_continue"));
}

TEST(Play, NoFaceIsShownInTheVillage) {
    Game game;
    game.GoTo(Setting().KelpUnlockLevelCon);
    // Calls up the face directly, as waiting for one in the course of play would make the test
    // depend on chance. The check one frame later makes sure that there is something to hide.
    GameShowSpriteUI::ShowEmoji(*Game::Yard().Cars()[0]);
    game.driver.RunFrames(1);
    EXPECT_TRUE(game.driver.IsShown("GameShowSpriteUI/emoji"));
    ASSERT_TRUE(game.TapWhenShown("btn_city"));
    ASSERT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("MainUI/btnHome"); }));
    EXPECT_FALSE(game.driver.IsShown("GameShowSpriteUI/emoji"));
}

TEST(Play, ButtonsThatLeadOnAppearWhenTheyCanBeTapped) {
    for (const auto& [level, button] : {std::pair{2, "btn_continue"}, {7, "btnEnterKelp"}}) {
        Game game;
        game.GoTo(level);
        ASSERT_TRUE(game.Win());
        // Searches for 3 seconds for a moment in which the button is visible but input is blocked,
        // and expects to find none. The tap afterwards also proves that the button did appear.
        EXPECT_FALSE(game.driver.RunUntil([&] { return game.driver.IsShown(button) && InputBlock::IsOn(); }, 3));
        EXPECT_TRUE(game.driver.Tap(button));
    }
}

TEST(Play, ATapSkipsTheFlyingCoins) {
    Game game;
    ASSERT_TRUE(game.Win());
    ASSERT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("pym_GameComplete_01UI"); }));
    // This wait ends in the middle of the flight. The two checks below confirm it, since a tap
    // after the flight would prove nothing.
    game.driver.Run(1.2);
    EXPECT_FALSE(game.driver.IsShown("btn_continue"));
    EXPECT_TRUE(game.driver.IsShown("flyGold_img"));
    game.driver.TapAt(.5f, .2f);
    EXPECT_TRUE(game.driver.IsShown("btn_continue"));
    EXPECT_FALSE(game.driver.IsShown("flyGold_img"));
    EXPECT_EQ(game.driver.TextOf("pym_GameComplete_01UI/gold_Text"), std::to_string(Player().GetGold()));
    EXPECT_TRUE(game.driver.Tap("btn_continue"));
}

TEST(Play, TheButtonsFadeOutWithTheirYardAndInWithTheNext) {
    Game game;
    const auto alphaOf = [&](const char* name) { return game.driver.Find(name)->GetOrAdd<AlphaGroup>().alpha; };
    ASSERT_TRUE(game.Win());
    ASSERT_TRUE(game.TapWhenShown("btn_continue"));
    // The buttons must be invisible in each frame until the next yard is ready, so even a single
    // flash fails. Only then do they get a second to fade in.
    while (!Game::IsReady()) {
        EXPECT_EQ(alphaOf("contentCanvasGroup"), 0);
        game.driver.RunFrames(1);
    }
    game.driver.Run(1);
    EXPECT_EQ(alphaOf("contentCanvasGroup"), 1);
    ASSERT_TRUE(game.driver.Tap("restart"));
    game.driver.Run(.2);
    EXPECT_EQ(alphaOf("contentCanvasGroup"), 1) << "the buttons must stay visible when the same yard restarts";
}

TEST(Play, AYardCanAppearWithACameraFlight) {
    Game game;
    Courtyard& courtyard = *Game::Yard().object.Get<Courtyard>();
    const auto height = [&] { return courtyard.camera->transform.Position().y; };
    const auto cover = [&] { return game.driver.Find("SceneSwitchUI/switchBg")->Get<Image>()->Alpha(); };
    // The height is taken before the first flight, as the measure for the end. The second flight
    // starts while the first is still on its way; it must end at the usual height and not at the
    // one where it began.
    const float usual = height();
    SceneSwitchUI::SetDark(true);
    courtyard.FlyIn();
    game.driver.RunFrames(2);
    EXPECT_EQ(cover(), 1);
    EXPECT_LT(height(), usual - 5);
    SceneSwitchUI::DoSceneLight();
    courtyard.FlyIn();  // once more
    game.driver.Run(2.5);
    EXPECT_EQ(cover(), 0);
    EXPECT_EQ(height(), usual);
}

TEST(Play, CoinsFlyWhenTheAdIsGone) {
    TemporaryFolder folder;
    // Written before the game starts, so that the ads and the country apply from the beginning.
    Files::Write(folder.path + "/platform.json", R"({"ads": true, "country": "br"})");
    Game game(folder.path);
    game.GoTo(10);  // the first level that is followed by an ad in this country
    const int before = Player().GetGold();
    ASSERT_TRUE(game.Win());
    ASSERT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("HostInterstitial/btnClose"); }));
    // The win has already raised the player's gold, but the text must keep the old amount as long
    // as the ad covers the screen, even after 5 seconds.
    game.driver.Run(5);
    EXPECT_EQ(game.driver.TextOf("pym_GameComplete_01UI/gold_Text"), std::to_string(before));
    CloseAd(game);
    game.driver.Run(1);
    EXPECT_EQ(game.driver.TextOf("pym_GameComplete_01UI/gold_Text"), std::to_string(Player().GetGold()));
}

TEST(Play, RepeatedAnimationsEndInTheSameState) {
    Game game;
    // Takes the opacity from the group if the object has one, otherwise from the graphic itself.
    // Together with the scale, this shows whether an animation has come to its proper end.
    const auto looks = [&](std::string_view name) {
        const Object& object = *game.driver.Find(name);
        const auto* group = object.Get<AlphaGroup>();
        return std::pair(object.transform.Scale().x, group ? group->alpha : object.Get<Graphic>()->Alpha());
    };
    const auto button = looks("btn_skinMall");
    // Several rounds are needed, because an animation that starts from wherever the last one
    // stopped drifts only when repeated. The comparisons are exact, so even small remainders fail.
    for (int time = 0; time < 3; ++time) {
        ShowMessage("1045");
        game.driver.Run(1);
        EXPECT_EQ(looks("MessageBoxUI/msg"), std::pair(1.f, 1.f)) << time;
        game.Drag(Solve(Game::Yard().Rules()->Cells())[0]);
        game.driver.Run(2);
        ASSERT_TRUE(game.TapWhenShown("restart"));
        game.driver.Run(1);
        EXPECT_EQ(looks("btn_skinMall"), button) << time;
    }
}

/// Continues until no car is driving in the yard. Returns false if a walker was hit.
bool Settle(Traffic& traffic) {
    constexpr float frame = 1 / 60.f;
    // Relies on the order of the states: everything strictly between Parked and OnRoad counts as
    // driving in the yard. A car on the road no longer blocks anyone and isn't waited for.
    const auto drives = [&] {
        for (int car = 0; car < traffic.Cells().CarCount(); ++car)
            if (traffic.StateOf(car) > Traffic::State::Parked && traffic.StateOf(car) < Traffic::State::OnRoad)
                return true;
        return false;
    };
    // The limit of 3000 steps is 50 seconds of play. A car that still drives then makes the result
    // false, just as a hit walker does.
    for (int i = 0; i < 3000 && drives(); ++i) traffic.Step(frame);
    for (const Traffic::Event& event : traffic.TakeEvents())
        if (event.what == Traffic::Happening::HitWalker) return false;
    return !drives();
}

/// Plays the shortest solution, each swipe as soon as no walker is in its way. Returns what has gone wrong.
std::string PlayYard(int layout, float speed) {
    const std::optional<YardPlan> plan = ReadYardPlan(layout);
    if (!plan) return "can't be read";
    // This plan is moved along with the traffic, swipe by swipe, and tells where each car should
    // end up.
    Yard expected = plan->Cells();
    const std::vector<Swipe> swipes = Solve(expected);
    if (swipes.empty()) return "has no solution";
    Traffic traffic(expected, plan->Walkers(), speed);
    for (const Swipe swipe : swipes) {
        bool isSent = false;
        for (int wait = 0; wait < 60 && !isSent; ++wait) {
            // Tries the swipe on a copy, so that a hit walker leaves the real traffic unchanged. A
            // good attempt replaces it, including the time that has passed. After a bad one, the
            // walkers go on for 10 frames; 60 attempts make 10 seconds of waiting.
            Traffic attempt = traffic;
            attempt.Send(swipe);
            isSent = Settle(attempt);
            if (isSent)
                traffic = std::move(attempt);
            else
                for (int frame = 0; frame < 10; ++frame) traffic.Step(1 / 60.f);
        }
        if (!isSent) return "a walker never lets a car pass";
        const bool isOut = expected.Drive(swipe);
        const ParkedCar &stands = traffic.Cells().Car(swipe.car), &planned = expected.Car(swipe.car);
        const bool isGone = traffic.StateOf(swipe.car) >= Traffic::State::OnRoad;
        // A car has to leave exactly when the plan says so. Its place is compared only if it
        // stays, since a car that has left has no planned place in the yard.
        if (isGone != isOut || (!isOut && stands.at != planned.at)) return "a car stops elsewhere than planned";
    }
    // Cars on the road still count as left until they are home, so they get up to 2000 more
    // frames, about 33 seconds.
    for (int i = 0; i < 2000 && traffic.CarsLeft() > 0; ++i) traffic.Step(1 / 60.f);
    return traffic.CarsLeft() > 0 ? "cars are left" : "";
}

/// Sends the swipes of the solution in order, one every half second, whatever is still driving. Returns how many cars
/// are left.
int PlayQuickly(int layout, float speed) {
    const YardPlan plan = *ReadYardPlan(layout);
    // Plays without walkers, so nothing but other cars can disturb a swipe. A swipe that gets lost
    // leaves its car behind and shows up in the returned number.
    Traffic traffic(plan.Cells(), {}, speed);
    for (const Swipe swipe : Solve(plan.Cells())) {
        traffic.Send(swipe);
        for (int frame = 0; frame < 30; ++frame) traffic.Step(1 / 60.f);
    }
    // Waits for at most one minute of play. The check below tells endless driving apart from cars
    // that merely remain parked.
    for (int i = 0; i < 60 * 60 && traffic.IsMoving(); ++i) traffic.Step(1 / 60.f);
    EXPECT_FALSE(traffic.IsMoving()) << "yard " << layout;
    return traffic.CarsLeft();
}

TEST(Play, AQuickPlayerLosesNoSwipe) {
    Game game;
    const auto speed = float(ValueOf(Constant::CarSpeed));
    int left = 0, yards = 0;
    // Yards with walkers are left out, because PlayQuickly ignores them. The totals are checked
    // once at the end, so that one failure shows the extent: 2 and 3 cars left in two yards give 5
    // in 2 yards.
    for (int layout = 1; layout <= 300; ++layout)
        if (ReadYardPlan(layout)->walks.empty()) {
            const int behind = PlayQuickly(layout, speed);
            left += behind;
            yards += behind > 0;
        }
    EXPECT_EQ(left, 0) << "in " << yards << " yards";
}

TEST(Play, EveryYardCanBeEmptied) {
    Game game;
    const auto speed = float(ValueOf(Constant::CarSpeed));
    int yards = 0;
    // Covers the layouts 1 to 300 and 10001 to 10200. Counting them guards against a loop that
    // silently checks fewer than 500.
    for (const auto& [first, count] : {std::pair{1, 300}, {10001, 200}})
        for (int layout = first; layout < first + count; ++layout, ++yards)
            EXPECT_EQ(PlayYard(layout, speed), "") << "yard " << layout;
    EXPECT_EQ(yards, 500);
}

}  // namespace
}  // namespace parking
