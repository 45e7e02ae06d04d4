/*
 * Runs the game from opening the window to the exit code. Run() opens the application, calls
 * `start` and repeats RunFrame() until `isQuitting` is set; then Close() gives the game its last
 * chance to save. A frame takes window events, steps the game and draws it. Game time is real time
 * multiplied by `timeScale`, and both are passed on, because some parts follow the real clock.
 * While the game stands still, the loop sleeps between events and steps only to lay out a changed
 * window size.
 */
#include "engine/application/application.h"

#include "engine/application/renderer.h"
#include "engine/application/window_events.h"
#include "engine/content/content.h"
#include "engine/core/guarded.h"
#include "engine/core/task.h"
#include "engine/debug/debug_windows.h"
#include "engine/kinds.h"
#include "engine/models/solid_drawing.h"
#include "engine/motion/motion.h"
#include "engine/platform/desktop_message.h"
#include "engine/platform/event_sleep.h"
#include "engine/platform/files.h"
#include "engine/platform/frame_pace.h"
#include "engine/platform/input.h"
#include "engine/platform/process.h"
#include "engine/platform/termination.h"
#include "engine/platform/window.h"
#include "engine/render/graphics_card.h"
#include "engine/render/png.h"
#include "engine/scene/world.h"
#include "engine/sound/mixer.h"
#include "engine/ui/button.h"
#include "engine/ui/foreign_page.h"
#include "engine/ui/pointer.h"

#include <SDL.h>

#include <chrono>
#include <cstdlib>
#include <utility>

namespace engine {

namespace {
constexpr double fixedStep = .02;

/// Seconds of the machine's clock, also while the game's own clock is set by hand.
double MachineSeconds() {
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

void ShowIcon() {
    std::string reason;
    const std::optional<std::string> file = Content::Instance().Read("icon");
    // A missing or unreadable icon is no error: the window keeps the one it has, and the reason is
    // dropped.
    if (const auto picture = file ? ReadPng(*file, reason) : std::nullopt) Window::Instance().SetIcon(*picture);
}
}  // namespace

int Application::Run(const ApplicationOptions& options, const std::function<void()>& start) {
    Session session;
    Application& application = Instance();
    if (!application.Open(options)) return 1;
    const Termination termination;
    if (!options.hidden) ShowIcon();
    start();
    FramePace pace(60);
    const EventSleep sleep;
    bool isPrepared = false;
    while (!application.isQuitting) {
        if (application.StandsStill()) {
            sleep.Wait();
            // Keeps the time asleep from counting as one long frame.
            pace.Restart();
        }
        application.RunFrame(pace.WaitForNext());
        // Called once a frame until it returns false, so the preparation is spread over the first
        // frames.
        if (!isPrepared) isPrepared = !Renderer::Instance().PrepareProgram();
        if (termination.IsAsked()) application.Quit();
        if (FolderLock::WasWanted()) Window::Instance().ComeToFront();
    }
    application.Close();
    return application.exitCode;
}

bool Application::Open(const ApplicationOptions& options) {
    KeepNoFreedMemory();
    Frame::Current().time = Frame::Current().realTime = 0;  // tests open several applications in one process
    Files::SetDataFolder(options.dataFolder.empty() ? Files::UsualDataFolder(options.name) : options.dataFolder);
    // Needs the data folder set above. A second start ends here, and the running game notices the
    // attempt through WasWanted() and comes to the front.
    if (!folder.Take(Files::DataFolder())) {
        Console::Error("{} is already running and uses the files in {}. Close it first", options.title,
                       Files::DataFolder());
        return false;
    }
    // Otherwise SDL would catch SIGINT and SIGTERM itself. The hint must be set before SDL is
    // initialised.
    SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
    SDL_SetHint(SDL_HINT_APP_NAME, options.title.c_str());
    // The 0 keeps a value that the environment already has.
    setenv("SDL_VIDEO_X11_WMCLASS", options.title.c_str(), 0);  // its name in the task bar
    if (!Window::Instance().Open(options.title, options.width, options.height, options.hidden)) return false;

    RegisterEngineKinds();
    Mixer::isHeard = !options.hidden;
    // Objects may use images and sounds until they are destroyed. So the world is created last and destroyed first.
    Renderer::Instance();
    PlacedSolids::Instance();
    SolidDrawing::Instance();
    Mixer::Instance();
    Input::Instance();
    Motion::Instance();
    PointerEvents::Instance();
    World::Instance();
    isOpen = true;
    return true;
}

void Application::Close() {
    // Makes a second call, or one without a successful Open(), do nothing.
    if (!std::exchange(isOpen, false)) return;
    isQuitting = true;
    Window::Instance().KeepPlace();
    SetFocused(false);
    Guarded([&] { quitting(); }, "saving before the end");
}

void Application::Fail(const std::string& reason) {
    DesktopMessage::Show(reason);
    exitCode = 1;
    Quit();
}

void Application::RunFrame(double seconds) {
    TakeWindowEvents(*this);
    const Vec2 size = Window::Instance().Size();
    const bool isResized = std::exchange(lastSize, size) != size;
    // After a change of size, a step lays out everything again, even while the game is paused.
    const bool steps = !StandsStill() || isResized;
    if (steps) Step(StandsStill() ? 0 : seconds);
    Draw();
    if (steps) Frame::Current().EndFrame();
    World::Instance().Bury();
}

void Application::Step(double seconds) {
    const double begin = MachineSeconds();
    // With a timeScale of 0.5, a frame of 0.02 s moves the world by 0.01 s, while the debug
    // windows get 0.02 and Motion gets both.
    const double gameSeconds = seconds * timeScale;
    const float step = float(gameSeconds);
    World& world = World::Instance();
    Frame& frame = Frame::Current();
    // Input is taken before the world steps, so objects can react in the same frame. LateStep()
    // follows tasks and motion, so it sees what they have changed.
    const auto play = [&] {
        frame.Begin(gameSeconds, seconds);
        Input::Instance().BeginFrame();
        DebugWindows::Instance().TakeInput(seconds);
        TakeKeys();
        PointerEvents::Instance().Step();
        StepFixed(gameSeconds);
        world.Start();
        world.Step(step);
        frame.StepTasks();
        Motion::Instance().Step(step, float(seconds));
        world.LateStep(step);
    };
    Guarded(play, "a frame");
    Mixer::Instance().Step();
    figures.steps = MachineSeconds() - begin;
}

void Application::StepFixed(double gameSeconds) {
    // The rest is carried over: 0.05 s make two steps and leave 0.01, then 0.016 s make one and
    // leave 0.006. A slow frame takes several steps, and a fast one may take none.
    for (fixedTime += gameSeconds; fixedTime >= fixedStep; fixedTime -= fixedStep)
        World::Instance().FixedStep(float(fixedStep));
}

void Application::Draw() {
    const double begin = MachineSeconds();
    World::Instance().TellSizes();
    Renderer::Instance().DrawFrame();
    DebugWindows::Instance().Draw();
    // Measured before Show(), so the time for showing the picture isn't included.
    figures.drawing = MachineSeconds() - begin;
    Renderer::Instance().Show();
}

void Application::SetFocused(bool focused) {
    if (std::exchange(isFocused, focused) == focused) return;
    if (!focused) Input::Instance().Forget();
    // Some graphics cards lose their images while the machine sleeps.
    if (focused && HasGraphicsCard()) Renderer::Instance().ForgetAllPictures();
    // Sound follows the same condition as the frame loop, not the focus alone.
    Mixer::Instance().SetPaused(StandsStill());
    Guarded([&] { focusChanged(focused); }, "handling a focus change");
}

void Application::SetMinimised(bool isSo) {
    if (std::exchange(isMinimised, isSo) == isSo) return;
    Mixer::Instance().SetPaused(StandsStill());
    Guarded([&] { minimised(isSo); }, "minimising");
}

void Application::TakeKeys() {
    if (IsInputBlocked()) return;
    for (const KeyEvent& event : Input::Instance().keys) {
        // Repeats are skipped, so holding the key goes back only once.
        if (!event.isDown || event.isRepeated) continue;
        const bool isBack = event.key == SDLK_ESCAPE || event.key == SDLK_AC_BACK;
        // Buttons are asked first, and `backPressed` is called only if none took the key.
        if (isBack && !Button::PressBack()) backPressed();
    }
}

}  // namespace engine
