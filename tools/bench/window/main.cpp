#include "app/start.h"
#include "engine/application/application.h"
#include "engine/application/renderer.h"
#include "engine/core/task.h"
#include "engine/platform/process.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/scenes/transition_anima.h"
#include "framework/screens/ui_module.h"
#include "parking/level/play/game_parts.h"
#include "parking/parking.h"

#include <fmt/format.h>
#include <unistd.h>

#include <chrono>
#include <csignal>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <memory>
#include <string>
#include <thread>

// Shows the games in a real window and prints what they cost while nobody plays. `window FOLDER` continues with the
// save files in that folder; with them the game has to start at home.

namespace {

using namespace engine;
using framework::TransitionAnima;
using framework::UIModule;

constexpr double measured = 5, settled = 4;  ///< seconds

void Print(std::string_view name, double value, std::string_view unit) {
    fmt::print("{:<40} {:8.3f} {}\n", name, value, unit);
    std::fflush(stdout);
}

/// Prints the processor load while nothing happens, after closing the screens that greet the player.
Task<> PrintRest(std::string name, framework::EUINode uppermost = framework::EUINode::UIMessage) {
    co_await RealSeconds(settled);
    for (framework::BaseUI* screen : UIModule::UIList())
        if (screen->UINode > uppermost || screen == UIModule::GetUI("SignInUI")) UIModule::Close(*screen);
    co_await RealSeconds(1);
    const double before = ProcessorSeconds();
    co_await RealSeconds(measured);
    Print(name + " at rest", (ProcessorSeconds() - before) / measured, "of a core");
}

/// Fades the whole screen to black and back, and prints how many frames a second this reaches.
Task<> PrintChanges() {
    TransitionAnima& dark = TransitionAnima::Instance();
    int pictures = 0;
    const double begin = Frame::Current().realTime;
    while (Frame::Current().realTime < begin + measured) {
        const auto isDone = std::make_shared<bool>(false);
        const auto end = [isDone] { *isDone = true; };
        dark.IsHidden() ? dark.Show(end) : dark.Hide(end);
        for (; !*isDone; ++pictures) co_await NextFrame();
    }
    Print("whole-screen changes", pictures / (Frame::Current().realTime - begin), "frames a second");
    if (dark.IsHidden()) dark.Show();
}

/// Returns how often all threads except this one have woken up.
int64_t WakeUps() {
    int64_t all = 0;
    for (const auto& thread : std::filesystem::directory_iterator("/proc/self/task")) {
        if (thread.path().filename() == std::to_string(gettid())) continue;
        std::ifstream status(thread.path() / "status");
        for (std::string word; status >> word;)
            if (int64_t count = 0; word == "voluntary_ctxt_switches:" && status >> count) all += count;
    }
    return all;
}

/// Runs on a thread of its own, because tasks are suspended while the window has no focus.
void PrintSleep() {
    const auto wait = [](double seconds) { std::this_thread::sleep_for(std::chrono::duration<double>(seconds)); };
    wait(settled);
    const int64_t before = WakeUps();
    wait(measured);
    Print("wake-ups without focus", double(WakeUps() - before) / measured, "a second");
    std::raise(SIGTERM);
}

Task<> Tour(std::thread& observer) {
    co_await Until([] { return UIModule::GetUI("HomeMenuUI") && !UIModule::GetUI("LoadingUI"); });
    co_await EndOfFrame();  // by then the frame is visible in the window
    Print("first picture at home", SecondsSinceStart(), "s");
    co_await PrintRest("home", framework::EUINode::UIWindow);
    co_await PrintChanges();
    framework::GameFrameEntry::StartGame(std::string(parking::gameName));
    co_await Until([] { return UIModule::GetUI("pym_GamePlayUI"); });
    co_await PrintRest("yard");
    parking::GameParts::Instance().Change(parking::GamePart::Village);
    co_await PrintRest("village");
    observer = std::thread(PrintSleep);
    Application::Instance().SetFocused(false);
}

}  // namespace

int main(int count, char** words) {
    TaskScope tour;
    std::thread observer;
    const ApplicationOptions options{
        .title = "window", .width = 1080, .height = 1920, .dataFolder = count > 1 ? words[1] : ""};
    const int exitCode = Application::Run(options, [&] {
        app::StartGame();
        tour.Run(Tour, std::ref(observer));
    });
    if (observer.joinable()) observer.join();
    return exitCode;
}
