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

/// Plays the application without a display, for tests and for people: taps widgets by name, lets frames pass, takes
/// pictures. Clock, chance and data folder are its own.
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
        int64_t time = 1'767'225'600'000;  ///< wall clock at the start
        uint64_t seed = 1;
        bool draws = true;       ///< without it long games are played many times as quickly
        std::string dataFolder;  ///< empty: a fresh one that goes with the driver
    };
    explicit Driver(Options options);
    ~Driver();

    /// Frames of 1/60 s.
    void Run(double seconds);
    void RunFrames(int count);
    /// False when it does not come true in that time.
    bool RunUntil(const std::function<bool()>& condition, double mostSeconds = 10);

    /// The topmost shown object of that name or path ("HomeMenuUI/btnStart"). Steps of a path may be left out.
    Object* Find(std::string_view name) const;
    bool IsShown(std::string_view name) const { return Find(name) != nullptr; }
    std::string TextOf(std::string_view name) const;

    /// Press and release in the middle of a widget, through the same events as a mouse. False, with a line saying what
    /// lies above it, when it cannot be hit.
    bool Tap(std::string_view name);
    void TapAt(double x, double y);  ///< shares of the screen from the lower left
    bool Drag(std::string_view name, double right, double up, double seconds = .3);  ///< in canvas units
    /// Drags the list around it until it can be tapped.
    bool Reach(std::string_view name);
    /// Holds the pointer down along these points, given in shares of the screen from the lower left.
    void DragAt(std::span<const Vec2> points, double seconds = .3);
    void Press(int key);
    void Type(std::string_view text);
    void Wheel(double notches);

    void SetFocused(bool focused);
    void Resize(int width, int height);
    /// Ends the application and starts it again with the same files, as a player does who comes back at that time.
    void ComeBack(int64_t time);
    bool SavePicture(const std::string& path) const;

    /// From now on frames get all their pixels, as in a window, and their times are kept.
    void DrawPixels();
    struct FrameTime {
        double seconds, processor;  ///< on the clock; of all threads
        double drawn;               ///< share of the picture that was drawn anew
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
