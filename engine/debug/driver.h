#pragma once
#include "engine/application/application.h"
#include "engine/core/console.h"
#include "engine/core/math.h"
#include "engine/platform/temporary_folder.h"

#include <functional>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Object;

/// Controls the application without a display, for tests and scripts: taps widgets by name, runs frames, takes
/// screenshots. It has its own clock, random seed and data folder.
///
///     Driver driver({.start = StartGame});
///     driver.Tap("btnSetting");
///     driver.Run(.5);
///     EXPECT_TRUE(driver.IsShown("sliderSpeed"));
class Driver {
public:
    struct Options {
        std::function<void()> start;
        int width = 540, height = 960;
        int64_t time = 1'767'225'600'000;  ///< wall clock at the start, as in Clock::WallTime()
        uint64_t seed = 1;
        bool draws = true;       ///< false: nothing is drawn, so that long games are played many times faster
        std::string dataFolder;  ///< empty: a new one that is deleted with the driver
    };
    explicit Driver(Options options);
    ~Driver();

    /// Runs the game for this time, in frames of 1/60 s.
    void Run(double seconds);
    void RunFrames(int count);
    /// Runs frames until the condition is true. Returns false if that takes longer than `mostSeconds`.
    bool RunUntil(const std::function<bool()>& condition, double mostSeconds = 10);

    /// Returns the visible object with this name or path ("HomeMenuUI/btnStart"), or nullptr. Paths can leave out
    /// parents. If there are several, it prefers one that can be tapped.
    Object* Find(std::string_view name) const;
    bool IsShown(std::string_view name) const { return Find(name) != nullptr; }
    /// Whether the object is active and has a size. Some hidden screens are active, but have a scale of 0.
    static bool IsShown(const Object& object);
    std::string TextOf(std::string_view name) const;

    /// Presses and releases in the middle of a widget, through the same events as a mouse. Returns false and logs the
    /// reason if that is not possible.
    bool Tap(std::string_view name);
    void TapAt(double x, double y);  ///< fractions of the screen, from the lower left
    bool Drag(std::string_view name, double right, double up, double seconds = .3);  ///< distance in canvas units
    /// Scrolls the list that contains the widget until the widget can be tapped. Returns false if that fails.
    bool Reach(std::string_view name);
    /// Presses the pointer at the first point, drags it along the others and releases it. Points are fractions of the
    /// screen from the lower left.
    void DragAt(std::span<const Vec2> points, double seconds = .3);
    void Press(int key);
    void Type(std::string_view text);
    void Wheel(double notches);

    void SetFocused(bool focused);
    void Resize(int width, int height);
    /// Ends the application and starts it again with the same files, like a player who returns at that time.
    void ComeBack(int64_t time);
    bool SavePicture(const std::string& path) const;

    /// Draws all pixels of the following frames, as in a window, and records how long these frames take.
    void DrawPixels();
    struct FrameTime {
        double seconds, processor;  ///< elapsed time; processor time of all threads
        double drawn;               ///< fraction of the picture that was drawn again
    };
    std::vector<FrameTime> frameTimes;

    ConsoleRecord log;

private:
    struct Running;
    void Begin(int64_t time);
    void End();

    Options options;
    std::optional<TemporaryFolder> ownFolder;
    std::unique_ptr<Running> running;
    bool drawsPixels = false;
};

}  // namespace engine
