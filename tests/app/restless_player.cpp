/*
 * Drives the whole app with random input that one seed determines, and looks for errors along the
 * way. Play is the loop: it prepares a playground that it meets for the first time, lets Act
 * choose a habit, waits a random number of frames, and calls Rest after 50 steps. The habits find
 * their targets through Reachable and write what they do to the trail, which Tell prints after a
 * failure. Ground connects the running game with its playground, and the Watch task calls that
 * playground between the steps. EndAndStart replaces the running app, so pointers into its scene
 * must not be kept across it.
 */
#include "tests/app/restless_player.h"

#include "app/start.h"
#include "common/menu/game_entry.h"
#include "common/start/games.h"
#include "engine/application/application.h"
#include "engine/core/clock.h"
#include "engine/debug/debug_windows.h"
#include "engine/physics/box.h"
#include "engine/platform/files.h"
#include "engine/platform/input.h"
#include "engine/platform/settings.h"
#include "engine/platform/window.h"
#include "engine/scene/world.h"
#include "engine/ui/canvas.h"
#include "engine/ui/foreign_page.h"
#include "engine/ui/pointer.h"
#include "framework/pause/pause_hold.h"
#include "framework/settings/global_data.h"
#include "framework/start/game_start_entry.h"
#include "tests/common/playing.h"

#include <SDL_keycode.h>
#include <fmt/format.h>
#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>

namespace app {

using framework::BaseUI;
using framework::GameStartEntry;
using framework::GlobalData;
using framework::PauseHold;
using framework::UIModule;

namespace {
constexpr int usualWidth = 540, usualHeight = 960;
constexpr double secondsToRest = 12;

/// A platform with banners and interstitials, and a page behind each button that may have one.
constexpr std::string_view richPlatform = R"({"ads": true, "pages": {
    "feedback": "https://garden.example", "privacyPolicy": "https://garden.example", "share": "https://garden.example",
    "store": "https://garden.example", "termsOfService": "https://garden.example"}})";

// The edges themselves are outside. That sorts out widgets beyond the window, because
// VisibleMiddle clamps both of their corners to the same edge: from 600 to 700 pixels in a window
// 540 wide, both become 540, and the share is exactly 1.
bool IsWithin(Vec2 share) { return share.x > 0 && share.x < 1 && share.y > 0 && share.y < 1; }

/// Returns the middle of the part that the window shows, in pixels. Some buttons reach far beyond the window.
Vec2 VisibleMiddle(const Object& object) {
    // Clamping each corner before taking the mean moves the point into view: a button from -200 to
    // 340 pixels is pressed at 170, not at 70.
    const auto corner = [&](Vec2 edge) {
        return glm::clamp(Canvas::ToScreen(object, object.transform.Rect().At(edge)), Vec2(0),
                          Window::Instance().Size());
    };
    return (corner({0, 0}) + corner({1, 1})) / 2.f;
}

bool TakesTaps(const PointerHandler& handler) {
    return handler.Handles(PointerKind::Click) || handler.Handles(PointerKind::Down);
}

// An unknown game gives an empty name, which in the member room stands for the garden.
std::string_view RoomOf(std::string_view game) {
    const common::Game* found = common::Games::Instance().Find(game);
    return found ? found->room : "";
}

std::string OpenScreens() {
    std::string all;
    for (const BaseUI* screen : UIModule::UIList())
        all += screen->UIPath() + (screen->IsVisible() ? " " : " (hidden) ");
    return all;
}
}  // namespace

// Members are initialised in the order of their declaration in the class, so chance must stay
// above wanders, which already draws from it, and traces above trail, which opens a file at that
// path.
RestlessPlayer::RestlessPlayer(std::string_view game, uint64_t seed, const Grounds& grounds)
    : home(game),
      seed(seed),
      traces((std::filesystem::temp_directory_path() / fmt::format("restless-{}-{}", game, seed)).string()),
      grounds(grounds),
      chance(seed),
      wanders(Happens(1, 4)),
      room(game),
      trail(traces + ".txt") {
    const std::string folder = device.path + "/0";
    // The file has to be there before Start, because the app begins with this folder as its data
    // folder. Folder 0 belongs to the first start; EndAndStart counts on from 1.
    if (Happens(1, 2)) Files::Write(folder + "/platform.json", richPlatform);
    // The first day lies up to 300 days after the usual start time, at 86,400,000 ms each, so
    // different seeds meet different dates.
    Start(Driver::Options().time + int64_t(chance.Int(0, 300)) * 86'400'000, folder);
    AwaitGame();
}

void RestlessPlayer::Play(int steps) {
    // The loop ends with the step that failed, so the end of the trail and the picture show the
    // situation of the failure.
    for (int step = 1; step <= steps && !testing::Test::HasFailure(); ++step) {
        // Any step may have made the app quit, and nothing could be pressed after that.
        if (Application::Instance().IsQuitting()) EndAndStart();
        // The insertion succeeds just once for a playground, so Begin is not repeated when the
        // player returns to a game or restarts it.
        if (common::Playground* ground = Ground(); ground && known.insert(ground).second)
            ground->Begin(*driver, chance);
        // The restless player also finds the testers' gesture, and the window that it opens would take all taps there.
        if (DebugWindows& windows = DebugWindows::Instance(); windows.IsOpen()) windows.Toggle();
        Act();
        // Mostly at most 30 frames, so that the next step often falls into a running animation;
        // one time in four up to 200, so that longer ones can end.
        Happens(3, 4) ? Pause(30) : Pause(200);
        if (step % 50 == 0) Rest();
        EXPECT_EQ(driver->log.Count("", Severity::Error), 0) << "errors were logged";
    }
    testing::Test::HasFailure() ? Tell() : void(Files::Remove(traces + ".txt"));
}

// ---- what it does

void RestlessPlayer::Act() {
    // A habit and its share of a thousand. The shares add up to 385, and the remaining 615 go to
    // Move.
    struct Habit {
        int ofThousand;
        void (RestlessPlayer::*act)();
    };
    static constexpr Habit habits[] = {
        {270, &RestlessPlayer::Press},     {30, &RestlessPlayer::Drag},        {10, &RestlessPlayer::Hold},
        {5, &RestlessPlayer::TurnWheel},   {20, &RestlessPlayer::GoBack},      {20, &RestlessPlayer::LookAway},
        {15, &RestlessPlayer::TurnWindow}, {10, &RestlessPlayer::LetTimePass}, {5, &RestlessPlayer::EndAndStart},
    };
    // In the fourth case the player goes on with its usual habits while the page is still open.
    if (ForeignPage::IsOn() && Happens(3, 4)) return WatchAd();
    if (wanders && Ground() && Happens(1, 25)) return LeaveForGarden();
    int left = chance.Int(1, 1000);
    // The draw is reduced by one share after another until it reaches zero or less. A draw of 290
    // leaves 20 after Press and -10 after Drag, so it drags. A draw above 385 gets through the
    // whole table.
    for (const Habit& habit : habits)
        if ((left -= habit.ofThousand) <= 0) return (this->*habit.act)();
    Move();
}

void RestlessPlayer::Move() {
    if (!Ground()) return ChooseGame();
    // An empty answer means that the playground made no move, so the step is used for a press
    // instead.
    const std::string move = Ground()->Move(*driver, chance);
    move.empty() ? Press() : Note(move);
}

// Chooses among the reachable targets, guided by the playground's two lists of names: a loved one
// may be taken at once, and shunned ones are mostly left out.
void RestlessPlayer::Press() {
    std::vector<Target> found = Reachable();
    if (found.empty()) return;
    if (const common::Playground* ground = Ground()) {
        for (const std::string_view name : ground->loved) {
            const auto dearest = std::ranges::find(found, name, &Target::name);
            // The list is in order of preference. Only the first loved name that can be reached
            // gets its chance of one in three; the break keeps later names from getting another.
            if (dearest == found.end()) continue;
            if (Happens(1, 3)) return Tap(*dearest);
            break;
        }
        const auto isShunned = [&](const Target& target) {
            return std::ranges::count(ground->shunned, target.name) > 0;
        };
        // One time in eight the shunned targets stay in, so they are rare but not excluded. Where
        // everything is shunned, the list can be empty afterwards, hence the second test below.
        if (Happens(7, 8)) std::erase_if(found, isShunned);
    }
    if (!found.empty()) Tap(AnyOf(found));
}

void RestlessPlayer::Drag() {
    const std::vector<Target> found = Reachable();
    const auto anywhere = [&] { return Vec2(chance.Float(.02f, .98f), chance.Float(.02f, .98f)); };
    // Each end of the drag is drawn separately, so it may go from a target to an empty place or
    // the other way round. With nothing in reach, both ends are arbitrary.
    const auto onSomething = [&] { return found.empty() || Happens(1, 3) ? anywhere() : AnyOf(found).place; };
    const Vec2 way[] = {onSomething(), onSomething()};
    Note(fmt::format("drag from {:.2f} {:.2f} to {:.2f} {:.2f}", way[0].x, way[0].y, way[1].x, way[1].y));
    driver->DragAt(way, chance.Float(.03f, .6f));
}

/// Holds a finger in one place, sometimes while something else happens.
void RestlessPlayer::Hold() {
    const std::vector<Target> found = Reachable();
    if (found.empty()) return;
    const Target& target = AnyOf(found);
    Note("holds " + target.name);
    Input& input = Input::Instance();
    input.MovePointer(target.place * Window::Instance().Size());
    // The pointer stays down until the last line, so whatever is chosen from meanwhile happens
    // under a pressed finger, even a change of focus or window size.
    input.PressPointer(true);
    Pause(90);
    static constexpr void (RestlessPlayer::* meanwhile[])() = {
        &RestlessPlayer::GoBack, &RestlessPlayer::LookAway, &RestlessPlayer::TurnWindow, &RestlessPlayer::LetTimePass};
    if (Happens(1, 2)) (this->*meanwhile[chance.Int(0, int(std::size(meanwhile)) - 1)])();
    Pause(10);
    input.PressPointer(false);
}

void RestlessPlayer::TurnWheel() {
    // The direction and strength are drawn once and repeated below, so one act turns at most 5
    // times 5 notches, all the same way.
    const double notches = Happens(1, 2) ? chance.Int(1, 5) : -chance.Int(1, 5);
    Note(fmt::format("wheel {}", notches));
    Input::Instance().MovePointer(Vec2(chance.Float(0, 1), chance.Float(0, 1)) * Window::Instance().Size());
    for (int turn = chance.Int(1, 5); turn > 0; --turn) driver->Wheel(notches);
}

void RestlessPlayer::GoBack() {
    Note("back");
    driver->Press(SDLK_ESCAPE);
}

void RestlessPlayer::TurnWindow() {
    // One time in four the size comes from a wider range, which includes windows that are wider
    // than tall.
    const bool isOdd = Happens(1, 4);
    const int width = isOdd ? chance.Int(200, 2600) : chance.Int(350, 1100);
    const int height = isOdd ? chance.Int(200, 1500) : chance.Int(600, 1000);
    Note(fmt::format("window {} {}", width, height));
    driver->Resize(width, height);
    Pause(60);
    // Otherwise the new size stays, and the following steps are played in it. Start also carries
    // it over to the next app.
    if (Happens(3, 4)) driver->Resize(usualWidth, usualHeight);
}

// Time passes while the app is in the background, and the way back mirrors the way there:
// minimised last, restored first. In two of three cases no extra time passes, which is a mere
// change of focus.
void RestlessPlayer::LookAway() {
    const double seconds = Happens(1, 3) ? chance.Int(1, 5000) : 0;
    const bool isMinimised = Happens(1, 4);
    Note(fmt::format("{}, {} s", isMinimised ? "minimises" : "looks away", seconds));
    driver->SetFocused(false);
    if (isMinimised) Application::Instance().SetMinimised(true);
    Pause(60);
    Clock::Advance(seconds);
    if (isMinimised) Application::Instance().SetMinimised(false);
    driver->SetFocused(true);
}

void RestlessPlayer::LetTimePass() {
    constexpr double day = 86'400;
    if (Happens(1, 3)) {
        const int64_t back = Happens(1, 2) ? 3600 : chance.Int(1, 200'000);
        Note(fmt::format("the clock is set back by {} s", back));
        // WallTime is in milliseconds, but the step back is in seconds.
        return Clock::Set(Clock::WallTime() - back * 1000);
    }
    std::tm midnight = Clock::ToLocal(Clock::WallTime());
    // On the last day of a month this gives a day such as 32, which FromLocal has to carry over
    // into the next month.
    ++midnight.tm_mday;
    midnight.tm_hour = midnight.tm_min = midnight.tm_sec = 0;
    const double untilMidnight = double(Clock::FromLocal(midnight) - Clock::WallTime()) / 1000;
    // Half of the draws give up to 4000 s, four in ten lead to the last 3 seconds before midnight,
    // and one in ten skips whole days. The limit at 0 matters late in the evening: with 2 s left
    // and 3 drawn, the result would be -1.
    const double seconds = Happens(1, 2)   ? chance.Int(5, 4000)
                           : Happens(4, 5) ? std::max(0., untilMidnight - chance.Int(0, 3))
                                           : day * chance.Int(1, 9);
    Note(fmt::format("{:.0f} s later", seconds));
    Clock::Advance(seconds);
}

// Restarts in one of two ways: the app ends properly and comes back with its own files, or it is
// killed and a new driver starts from a copy of them. What the playground reports as kept is read
// before and after, and must agree.
void RestlessPlayer::EndAndStart() {
    const std::string folder = fmt::format("{}/{}", device.path, ++starts);
    const bool isKilled = Happens(1, 2);
    if (isKilled) common::CopyPlayerFiles(*driver, folder);  // first, because something may be paid in its frames
    const common::Playground* ground = Ground();
    const auto kept = ground ? Ground()->Kept() : std::map<std::string, std::string>();
    // In one of three cases the app comes back up to a day later, otherwise at the same moment.
    const int64_t now = Clock::WallTime() + (Happens(1, 3) ? chance.Int(1, 86'400) * 1000ll : 0);
    // This has to be read while the old app still runs, since both the name and the playground
    // come from it.
    room = ground ? RoomOf(GlobalData::Instance().MineAppName) : "";
    if (!isKilled) {
        Note("ends the game, and starts it again");
        // Watch is stopped during the restart and begins anew with the app that has come back.
        tasks.Cancel();
        driver->ComeBack(now);
        tasks.Run(&RestlessPlayer::Watch, this);
    } else {
        Note("the game is killed, and started again");
        // This rereads the saves under the running game, which is tolerable here because Start
        // discards that game next. The copy for the new start was made earlier, so it doesn't
        // contain the rewritten saves.
        if (ground) ExpectReadableSaves();
        Start(now, folder);
    }
    room.empty() ? AwaitGarden() : AwaitGame();
    // The values can be compared only if the same playground is running again; a start in the
    // garden or in another game has nothing to compare.
    if (!ground || Ground() != ground) return;
    const auto found = Ground()->Kept();
    // Names that are missing after the restart are passed over; a value must match where both
    // sides have it.
    for (const auto& [name, value] : kept)
        if (const auto now = found.find(name); now != found.end())
            EXPECT_EQ(now->second, value) << name << " after a restart";
}

// Presses whichever of the listed buttons is shown while the page is open. The condition of
// RunUntil does the tapping, so a button that appears later, or after another one, is found as
// well.
void RestlessPlayer::WatchAd() {
    Note("ad");
    driver->RunUntil(
        [&] {
            for (const std::string_view button :
                 {"HostVideo/btnCollect", "HostInterstitial/btnClose", "HostExitDialog/btnStay"})
                if (driver->IsShown(button)) driver->Tap(button);
            return !ForeignPage::IsOn();
        },
        60);
    driver->Run(.1);  // until the game has received the result
}

// Tries up to eight times to get out, by a known button or else by going back, and stops as soon
// as another playground or none is running. It may fail, and the player then simply goes on in
// this game.
void RestlessPlayer::LeaveForGarden() {
    constexpr std::string_view waysOut[] = {"btnHome", "btn_home",   "btnExitGame",
                                            "btnExit", "btnSetting", "btn_Setting"};
    const common::Playground* left = Ground();
    for (int most = 8; most > 0 && Ground() == left; --most) {
        const std::vector<Target> found = Reachable();
        // This takes the first match in the order of the targets, not in the order of waysOut.
        const auto button = std::ranges::find_first_of(found, waysOut, {}, &Target::name);
        button == found.end() ? GoBack() : Tap(*button);
        Pause(60);
    }
}

void RestlessPlayer::ChooseGame() {
    const std::vector<Target> doors = Doors();
    if (doors.empty() || Happens(1, 4)) return Press();
    const auto leadsHome = [&](const Target& target) {
        // Doors has just kept only names for which Find returns an object with this component, so
        // neither pointer is null here.
        return RoomOf(driver->Find(target.name)->Get<common::EngineMineGameEntry>()->mineGameName) == home;
    };
    const auto door = std::ranges::find_if(doors, leadsHome);
    // A player that doesn't wander prefers the door to its own game in two of three cases, so most
    // of its steps test that game.
    Tap(door != doors.end() && !wanders && Happens(2, 3) ? *door : AnyOf(doors));
}

// Waits in two halves, because an ad may come up during the first and its result may start
// something new. If a page is still open or the app is quitting, this rest is skipped, as the
// rules wouldn't apply.
void RestlessPlayer::Rest() {
    driver->Run(secondsToRest);
    if (ForeignPage::IsOn()) WatchAd();
    driver->Run(secondsToRest);
    if (ForeignPage::IsOn() || Application::Instance().IsQuitting()) return;
    Note("rests");
    rules.Check(*driver);
    if (common::Playground* ground = Ground()) {
        EXPECT_TRUE(ground->HasWindow() || !PauseHold::IsOn()) << "the game time has stopped, but no window is open";
        ground->AtRest(*driver);  // also plays lessons, in which only the intended thing can be pressed
    } else {
        rules.CheckGarden();
    }
    EXPECT_FALSE(Reachable().empty()) << "nothing can be pressed";
    // In the garden a rest ends by entering a game, so that the following steps are not all spent
    // there.
    if (const std::vector<Target> doors = Doors(); !doors.empty()) {
        Tap(AnyOf(doors));
        AwaitGame();
    }
    // No restart after a failure: Tell still has to show the screens on which it happened.
    if (!testing::Test::HasFailure() && Happens(1, 4)) EndAndStart();
}

// ---- how it does that

void RestlessPlayer::Start(int64_t time, const std::string& folder) {
    tasks.Cancel();
    Vec2 size(usualWidth, usualHeight);
    if (driver) {
        // The size is read before the old driver goes, so a player who resized the window finds it
        // unchanged.
        size = Window::Instance().Size();
        driver.reset();
    }
    // It runs inside the new driver and reads room at that time, so room must be set before Start
    // is called. All playgrounds prepare themselves, as the player may move on to any of them.
    const auto start = [this] {
        for (const auto& [name, ground] : grounds) ground->BeforeStart(chance);
        if (room.empty()) Settings::Instance().Set("JumpChoiseGame", 0);
        StartGame(room);
    };
    // The driver's seed is drawn from the player's generator, so restarts follow from the one seed
    // too.
    driver.emplace(Driver::Options{.start = start,
                                   .width = int(size.x),
                                   .height = int(size.y),
                                   .time = time,
                                   .seed = chance(),
                                   .draws = false,
                                   .dataFolder = folder});
    tasks.Run(&RestlessPlayer::Watch, this);
}

void RestlessPlayer::AwaitGarden() {
    EXPECT_TRUE(driver->RunUntil([&] { return !Doors().empty(); }, 30)) << "the garden did not open";
}

void RestlessPlayer::AwaitGame() {
    EXPECT_TRUE(driver->RunUntil([&] { return Ground(); }, 30)) << "no game has started";
    driver->Run(1);  // until a new player has received what everybody starts with
}

// Collects targets from two sources: widgets that handle a click or a press, and boxes in the
// scene. Both are tested at the very pixel that would be tapped, so something covered at that
// point is left out even if its rim is visible.
std::vector<RestlessPlayer::Target> RestlessPlayer::Reachable() const {
    std::vector<Target> found;
    const PointerEvents& pointer = PointerEvents::Instance();
    const auto add = [&](const Object& object, Vec2 pixel) {
        const Vec2 place = pixel / Window::Instance().Size();
        if (!IsWithin(place)) return;
        // The topmost hit may be a child of the handler's object, such as the label on a button; a
        // hit elsewhere means that something covers it.
        const Object* hit = pointer.HitInScene(pixel);
        if (hit && (hit == &object || hit->IsBelow(object))) found.push_back({object.name, place});
    };
    for (const Object* top : World::Instance().TopObjects())
        if (top->IsActive())
            for (const PointerHandler* handler : top->GetAll<PointerHandler>(Hidden::Skipped))
                if (TakesTaps(*handler)) {
                    const Object& object = dynamic_cast<const Component*>(handler)->object;
                    add(object, VisibleMiddle(object));
                }
    // Objects in the scene that the game itself looks for under the finger.
    for (const Box* box : Boxes::Instance().Running()) {
        const Camera* camera = Canvas::CameraOf(box->object);
        if (!camera) continue;
        const Vec2 pixel = camera->ToScreen(box->object.transform.ToWorld(box->center));
        // For a box the test is reversed: nothing may be hit at its pixel, or the tap would go
        // there instead of to the game.
        if (IsWithin(pixel / Window::Instance().Size()) && !pointer.HitInScene(pixel))
            found.push_back({box->object.name, pixel / Window::Instance().Size()});
    }
    return found;
}

std::vector<RestlessPlayer::Target> RestlessPlayer::Doors() const {
    std::vector<Target> doors = Reachable();
    std::erase_if(doors, [&](const Target& target) {
        const Object* button = driver->Find(target.name);
        return !button || !button->Get<common::EngineMineGameEntry>();
    });
    return doors;
}

// The list must not be empty, since the range would then be 0 to -1. The result refers into the
// list, so the list has to outlive it.
const RestlessPlayer::Target& RestlessPlayer::AnyOf(const std::vector<Target>& targets) {
    return targets[size_t(chance.Int(0, int(targets.size()) - 1))];
}

// Taps once in two of three cases, otherwise two or three times with up to 8 or 40 frames between.
// The place stays the same, so a later tap may land on whatever has appeared there meanwhile.
void RestlessPlayer::Tap(const Target& target) {
    const int times = Happens(2, 3) ? 1 : chance.Int(2, 3), most = Happens(2, 3) ? 8 : 40;
    Note(fmt::format("{}{}", target.name, times > 1 ? fmt::format(", {} times", times) : ""));
    for (int i = 0; i < times; ++i) {
        driver->TapAt(target.place.x, target.place.y);
        if (i + 1 < times) Pause(most);
    }
}

common::Playground* RestlessPlayer::Ground() const {
    if (!GameStartEntry::EnterGame()) return nullptr;
    const auto found = grounds.find(RoomOf(GlobalData::Instance().MineAppName));
    return found == grounds.end() ? nullptr : found->second.get();
}

// Asks for the playground anew in each frame, because the player may have changed games since. The
// loop has no end of its own; cancelling tasks stops it.
Task<> RestlessPlayer::Watch() {
    for (;;) {
        co_await NextFrame();
        if (common::Playground* ground = Ground()) ground->Watch();
    }
}

void RestlessPlayer::Note(std::string_view step) {
    // Flushing after each step keeps the trail complete even if the next step crashes the process.
    trail << fmt::format("{:9.2f}  {}\n", Frame::Current().realTime, step) << std::flush;
}

void RestlessPlayer::Tell() {
    constexpr size_t most = 60;
    const std::string all = Files::Read(traces + ".txt").value_or("");
    // The steps are views into the text, which therefore has to live until the last one is
    // printed.
    std::vector<std::string_view> steps = Split(all, '\n');
    if (steps.size() > most) steps.erase(steps.begin(), steps.end() - most);
    driver->SavePicture(traces + ".png");
    std::string last;
    for (const std::string_view step : steps) last += fmt::format("  {}\n", step);
    fmt::print("The last steps of seed {}:\n{}  open: {}\n  all steps: {}.txt, picture: {}.png\n", seed, last,
               OpenScreens(), traces, traces);
}

}  // namespace app
