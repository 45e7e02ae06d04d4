/*
 * Runs the application in a hidden window and acts as its user. Gestures are written to Input, and
 * then frames of fixed length run on a clock that the driver sets, so the outcome of waiting
 * doesn't hang on the speed of the machine. Names are first resolved to shown objects, then to
 * points on the screen. Begin creates the running application and End destroys it; ComeBack does
 * both to imitate a later start. Frames skip their pixels until DrawPixels asks for them.
 */
#include "engine/debug/driver.h"

#include "engine/application/renderer.h"
#include "engine/core/clock.h"
#include "engine/core/random.h"
#include "engine/platform/files.h"
#include "engine/platform/input.h"
#include "engine/platform/process.h"
#include "engine/platform/termination.h"
#include "engine/platform/window.h"
#include "engine/scene/world.h"
#include "engine/ui/canvas.h"
#include "engine/ui/foreign_page.h"
#include "engine/ui/pointer.h"
#include "engine/ui/scroll.h"
#include "engine/ui/text.h"

#include <GLES3/gl3.h>

#include <chrono>
#include <cmath>
#include <cstdlib>
#include <stdexcept>

namespace engine {

namespace {
constexpr double frameSeconds = 1. / 60;

/// Whether the last name of a path is that of the object, and the others are names of some of its parents, in order.
bool Matches(const Object& object, std::string_view path) {
    const std::vector<std::string_view> names = Split(path, '/');
    if (object.name != names.back()) return false;
    size_t left = names.size() - 1;
    for (const Object* above = object.Parent(); above && left > 0; above = above->Parent())
        if (above->name == names[left - 1]) --left;
    return left == 0;
}

void Collect(Object& object, std::string_view path, std::vector<Object*>& found) {
    // Nothing below an inactive object can be shown, so the whole branch is skipped. An object
    // scaled to zero is left out as well, but its children are still visited and judged on their
    // own.
    if (!object.IsActive()) return;
    if (Matches(object, path) && Driver::IsShown(object)) found.push_back(&object);
    for (Object* child : object.Children()) Collect(*child, path, found);
}

Vec2 MiddleOnScreen(const Object& object) { return Canvas::ToScreen(object, object.transform.Rect().Center()); }

std::string PathOf(const Object& object) {
    return object.Parent() ? PathOf(*object.Parent()) + "/" + object.name : object.name;
}
}  // namespace

// What lives from Begin to End. Members are created in this order and destroyed in reverse, so the
// session exists before Application::Instance() is called and goes last.
struct Driver::Running {
    Session session;
    Application& application = Application::Instance();
    const Termination termination;

    // Press and release both enter Input before the next frame, so the caller has to run frames
    // for the tap to take effect.
    static void TapPixel(Vec2 pixel) {
        Input& input = Input::Instance();
        input.MovePointer(pixel);
        input.PressPointer(true);
        input.PressPointer(false);
    }
};

// Environment, seed and data folder are set before Begin, because that already opens the
// application and runs a frame.
Driver::Driver(Options wanted) : options(std::move(wanted)) {
    // On machines without a graphics card, frames without pixels would only wake up the drawing threads for nothing.
    setenv("LP_NUM_THREADS", "0", 0);
    Random::Shared().Seed(options.seed);
    // The folder belongs to the driver and its path stays in the options, so ComeBack opens the
    // application on the same data.
    if (options.dataFolder.empty()) options.dataFolder = ownFolder.emplace().path;
    Begin(options.time);
}

Driver::~Driver() {
    // The application closes while the clock is still set; only then is the clock released.
    End();
    Clock::Release();
}

void Driver::Begin(int64_t time) {
    // Set before the application opens, so that starting already happens at the wanted time.
    Clock::Set(time);
    running = std::make_unique<Running>();
    const bool isOpen = running->application.Open(
        {.width = options.width, .height = options.height, .hidden = true, .dataFolder = options.dataFolder});
    if (!isOpen) throw std::runtime_error("the application cannot be opened");
    if (options.start) options.start();
    Renderer::Instance().isIdle = !options.draws;
    RunFrames(1);
}

void Driver::End() {
    // Closed before the reset, which destroys the session.
    running->application.Close();
    running.reset();
}

void Driver::ComeBack(int64_t time) {
    // Read before End closes the application, so that a window changed by Resize has the same size
    // after the restart.
    const Vec2 size = Window::Instance().Size();
    options.width = int(size.x);
    options.height = int(size.y);
    End();
    Begin(time);
}

// Rounds to whole frames: .5 s gives 30, and .004 s gives none.
void Driver::Run(double seconds) { RunFrames(int(std::lround(seconds / frameSeconds))); }

// Runs up to this many frames, fewer if the application quits. Other methods advance the game
// through this one, so clock, measurements and signals are handled in one place.
void Driver::RunFrames(int count) {
    // Skips only the pixels, which cost the most without a graphics card. SavePicture draws them.
    if (!drawsPixels) glEnable(GL_RASTERIZER_DISCARD);
    for (int i = 0; i < count && !running->application.IsQuitting(); ++i) {
        // Moved on first, so the frame sees the time at its end.
        Clock::Advance(frameSeconds);
        const auto begin = std::chrono::steady_clock::now();
        const double processor = ProcessorSeconds();
        running->application.RunFrame(frameSeconds);
        if (drawsPixels) Renderer::Instance().PrepareProgram();
        const std::chrono::duration<double> passed = std::chrono::steady_clock::now() - begin;
        // Times are collected only with pixels, since frames without them would say little about
        // drawing.
        if (drawsPixels)
            frameTimes.push_back(
                {passed.count(), ProcessorSeconds() - processor, Renderer::Instance().LastFrame().drawn});
        // A signal is noticed between frames; quitting then ends the loop at its next test.
        if (running->termination.IsAsked()) {
            Console::Warning("the application was ended by a signal: no more frames will run");
            running->application.Quit();
        }
    }
    // Switched back here so that drawing outside this loop, as in SavePicture, does produce
    // pixels. Disabling it is harmless if it was not enabled.
    glDisable(GL_RASTERIZER_DISCARD);
}

void Driver::DrawPixels() {
    drawsPixels = true;
    Renderer::Instance().ForgetAllPictures();
}

// Tests before each frame and once more after the last, so a limit of 0 still tests once without
// running a frame.
bool Driver::RunUntil(const std::function<bool()>& condition, double mostSeconds) {
    for (double passed = 0; passed < mostSeconds; passed += frameSeconds) {
        if (condition()) return true;
        RunFrames(1);
    }
    return condition();
}

bool Driver::IsShown(const Object& object) {
    // Scaling to zero makes an object invisible while it stays active, so activity alone is not
    // enough.
    const Vec3 scale = object.transform.WorldScale();
    return object.IsActiveInScene() && scale.x != 0 && scale.y != 0;
}

Object* Driver::Find(std::string_view name) const {
    std::vector<Object*> found;
    for (Object* each : World::Instance().TopObjects()) Collect(*each, name, found);
    if (found.empty()) return nullptr;
    // If several objects share the name, the first one the pointer reaches wins. If none is
    // reachable, the last in tree order is returned.
    if (found.size() > 1)
        for (Object* each : found)
            if (PointerEvents::Instance().Reaches(*each)) return each;
    return found.back();
}

std::string Driver::TextOf(std::string_view name) const {
    const Object* object = Find(name);
    const Text* text = object ? object->GetFirst<Text>(Hidden::Skipped) : nullptr;
    // An empty string can mean no such object, no text component or an empty text; callers who
    // care must ask IsShown first.
    return text ? text->Words() : "";
}

bool Driver::Tap(std::string_view name) {
    Object* object = Find(name);
    if (!object) {
        Console::Warning("'{}' cannot be tapped: it is not shown", name);
        return false;
    }
    PointerEvents& pointer = PointerEvents::Instance();
    Object* hit = pointer.HitInTheMiddle(*object);
    // The label of a button counts as the button.
    const Object* handler = PointerEvents::HandlerOf(object, PointerKind::Click);
    // If the label is named but the background of its button is hit, both lead to the same
    // handler, and the tap is allowed.
    const bool isSameButton = hit && handler && PointerEvents::HandlerOf(hit, PointerKind::Click) == handler;
    if (!pointer.Reaches(*object) && !isSameButton) {
        Console::Warning("'{}' cannot be tapped: {}", name,
                         hit ? "'" + PathOf(*hit) + "' lies above it" : "no element there reacts to taps");
        return false;
    }
    if (IsInputBlocked()) {
        Console::Warning("'{}' cannot be tapped: input is blocked, for example while a screen opens", name);
        return false;
    }
    pointer.Look();  // a widget that is named counts as seen
    running->TapPixel(MiddleOnScreen(*object));
    RunFrames(2);
    return true;
}

void Driver::TapAt(double x, double y) {
    // Turns fractions into pixels: .5 .25 in a window of 800 by 600 is the pixel 400, 150.
    running->TapPixel(Vec2(x, y) * Window::Instance().Size());
    RunFrames(2);
}

bool Driver::Drag(std::string_view name, double right, double up, double seconds) {
    const Object* object = Find(name);
    if (!object) {
        Console::Warning("'{}' cannot be dragged: it is not shown", name);
        return false;
    }
    const Canvas* canvas = Canvas::RootOf(*object);
    const CanvasScaler* scaler = canvas ? canvas->object.Get<CanvasScaler>() : nullptr;
    const Vec2 begin = MiddleOnScreen(*object);
    // Canvas units become pixels: at 2 pixels per unit, 300 units are 600 pixels. Without a
    // scaler, a unit is a pixel.
    const Vec2 way = Vec2(right, up) * (scaler ? scaler->PixelsPerUnit() : 1);
    // Divided by the window size, because DragAt expects fractions and multiplies them again.
    const Vec2 points[] = {begin / Window::Instance().Size(), (begin + way) / Window::Instance().Size()};
    DragAt(points, seconds);
    return true;
}

bool Driver::Reach(std::string_view name) {
    constexpr int mostDrags = 40;
    constexpr double way = 300;
    for (int drags = 0; drags < mostDrags; ++drags) {
        const Object* object = Find(name);
        // Ends the search either way: a missing object converts to false, a reachable one to true.
        if (!object || PointerEvents::Instance().Reaches(*object)) return object;
        // Starts at the parent, so a widget that scrolls its own content is not taken for the list
        // around it.
        const Object* list = object->Parent();
        while (list && !list->Get<Scroll>()) list = list->Parent();
        if (!list) return false;
        // y grows upwards, so a widget below the middle of the list needs a drag up, which is
        // positive.
        const bool isBelow = MiddleOnScreen(*object).y < MiddleOnScreen(*list).y;
        Drag(list->name, 0, isBelow ? way : -way);
        Run(1);  // a tap on a list that still glides fast only stops it
    }
    return false;
}

void Driver::DragAt(std::span<const Vec2> points, double seconds) {
    Input& input = Input::Instance();
    input.MovePointer(points[0] * Window::Instance().Size());
    input.PressPointer(true);
    // Lets the game see the press at the first point before the pointer moves.
    RunFrames(1);
    const size_t legs = points.size() - 1;
    const int steps = std::max(1, int(std::lround(seconds / frameSeconds)));
    for (int i = 1; i <= steps && legs > 0; ++i) {
        // Position along the path, counted in legs. With 3 points and 30 steps, step 15 gives 1.0,
        // exactly the second point. Step 30 gives 2.0; the leg is capped at 1, so the fraction is
        // 1 and the drag ends on the last point.
        const float place = float(i) * float(legs) / float(steps);
        const size_t leg = std::min(size_t(place), legs - 1);
        input.MovePointer(mix(points[leg], points[leg + 1], place - float(leg)) * Window::Instance().Size());
        RunFrames(1);
    }
    input.PressPointer(false);
    RunFrames(1);
}

void Driver::Press(int key) {
    // Down and up go into separate frames, so the game sees the key held for one frame.
    Input::Instance().ChangeKey({key, true});
    RunFrames(1);
    Input::Instance().ChangeKey({key, false});
    RunFrames(1);
}

void Driver::Type(std::string_view text) {
    Input::Instance().Type(text);
    RunFrames(1);
}

void Driver::Wheel(double notches) {
    Input::Instance().TurnWheel({0, notches});
    RunFrames(1);
}

void Driver::SetFocused(bool focused) { running->application.SetFocused(focused); }

void Driver::Resize(int width, int height) {
    Window::Instance().Resize(width, height);
    RunFrames(1);
}

bool Driver::SavePicture(const std::string& path) const {
    Renderer& renderer = Renderer::Instance();
    // The renderer may be idle to save work; it is woken for this one picture and then put back as
    // it was.
    const bool wasIdle = std::exchange(renderer.isIdle, false);
    renderer.ForgetAllPictures();  // the frames before had no pixels
    // Draws the present state without a step, so taking a picture doesn't move the game or its
    // clock.
    running->application.Draw();
    renderer.isIdle = wasIdle;
    return renderer.SaveScreenshot(path);
}

}  // namespace engine
