#pragma once
#include "engine/core/args.h"
#include "framework/modules/game_frame_module.h"
#include "framework/time/date_time.h"

#include <cstdint>
#include <map>
#include <optional>
#include <string_view>

namespace framework {

/// Timers by id, and the clock for deadlines. Ids start at 1 and are never reused. A timer ends with the owner of its
/// handler. Handlers may add and remove timers; a removed timer is no longer called.
///
///     id = time.SetCountDown(30, Bind<&RaceUI::OnOver>(this), Bind<&RaceUI::ShowTimeLeft>(this));
class TimeModule : public GameFrameModule {
public:
    int Priority() const override { return 60; }
    void Init() override;
    void Update(float seconds, float realSeconds) override;
    void Shutdown() override;

    // ---- real-time timers: they run on during a pause, and catch up when the window regains the focus

    using CompleteHandler = Delegate<void(int id)>;
    /// Called regularly while a timer runs. `left` is the time until its deadline in whole seconds, minutes or
    /// milliseconds, or 0 if it has no deadline.
    using EveryHandle = Delegate<void(int id, int left)>;

    // Countdowns on a steady clock, which ignores changes of the system's date. `onEach` gets the remaining time every
    // second or every frame. These return -1 if `onComplete` is empty.
    int SetCountDown(int seconds, CompleteHandler onComplete, EveryHandle onEach = {});
    int SetCountDownByMillisecond(int milliseconds, CompleteHandler onComplete, EveryHandle onEach = {});

    // Deadlines on the module's clock (GetNowTime). A deadline in the past is called in the next step.
    int SetDeadLine(int64_t seconds, CompleteHandler onComplete, EveryHandle onEach = {});
    int SetDeadLineMs(double milliseconds, CompleteHandler onComplete, EveryHandle onEach = {});
    /// Sets a deadline given as text, in seconds on the clock of GetNowTime. Logs an error and returns -1 if the text
    /// isn't a number.
    int SetDeadLineStr(std::string_view seconds, CompleteHandler onComplete, EveryHandle onEach = {});

    // Repeated calls on the steady clock.
    int SetEverySecond(EveryHandle handle, int every = 1);
    int SetEveryMinute(EveryHandle handle, int every = 1);
    int SetEveryMilliSecond(EveryHandle handle, int every = 1);

    /// Removes a countdown, a deadline or a repeated call.
    void RemoveTime(int id);

    // ---- playing-time timers: they stop while the window has no focus

    struct LoopTimerOptions {
        /// If true, a pause of the game calls the handler early, with the seconds since its last call, and starts a new
        /// interval.
        bool UseGamePause = false;
        bool UseTimeScale = false;  ///< true: runs on game time, which may stop or slow down
    };
    /// Calls the handler after every `seconds` of playing time, with the seconds since its last call. Without a handler
    /// it only measures time.
    int AddLoopTimer(float seconds, Delegate<void(float)> onLoop, LoopTimerOptions options);
    int AddLoopTimer(float seconds, Delegate<void(float)> onLoop) {
        return AddLoopTimer(seconds, std::move(onLoop), {});
    }
    /// Removes a timer. Returns the seconds since its handler was last called.
    float RemoveLoopTimer(int id);
    /// Pauses a timer. Returns the seconds since its handler was last called.
    float PauseLoopTimer(int id);
    void PlayLoopTimer(int id);
    void ResetLoopTimer(int id, bool resetTotal);
    /// Returns the total seconds that a loop timer has run.
    float GetLoopTimerValue(int id);

    /// Calls `onComplete` once at the end, `onUpdate` every frame with the elapsed time, and `onSecond` every second.
    int AddDeltaTimer(float seconds, bool useTimeScale, Delegate<void()> onComplete,
                      Delegate<void(float)> onUpdate = {}, Delegate<void()> onSecond = {});
    int AddDeltaEverySecondTimer(bool useTimeScale, Delegate<void()> onSecond);
    int AddDeltaEveryMinuteTimer(bool useTimeScale, Delegate<void()> onMinute);
    void RemoveDeltaTimer(int id);

    // ---- the clock

    /// Returns the milliseconds since `epoch`, on the server's clock once that is known.
    double GetNowTime() const;
    /// Returns the seconds since `epoch` by the machine's clock.
    int GetNowTimeInt() const { return int(GetNowTimeLong()); }
    int64_t GetNowTimeLong() const;
    /// Returns the next midnight, in seconds like GetNowTimeInt.
    int64_t GetToDayZeroTime() const;
    /// Returns the midnight after the next one, in seconds like GetNowTimeInt.
    int64_t GetNextDayTwoTime() const;
    /// Returns the milliseconds since the application's start.
    static double RealtimeSinceStartup();

    void SetServerTime(double serverSeconds);
    /// Counts the times of this clock from the given day instead of `epoch`.
    void SetStartTime(int year, int month, int day);

private:
    struct DeadLine {
        double time;  ///< when it is due, in milliseconds
        bool isSteady;
        CompleteHandler onComplete;
    };
    struct Repeated {
        EveryHandle handle;
        int every;
        int64_t passed = 0;
    };
    /// Calls all its handlers together, at a regular interval.
    struct Beat {
        double length;                    ///< milliseconds between two calls
        std::optional<double> last = {};  ///< time of the last call; nullopt: all handlers are called in the next step
        std::map<int, Repeated> handlers = {};
    };
    struct LoopTimer {
        float interval;
        Delegate<void(float)> onLoop;
        LoopTimerOptions options;
        bool hasHandler, isPaused = false;
        float elapsed = 0, total = 0;
    };
    struct DeltaTimer {
        float interval;
        bool useTimeScale, loops;
        Delegate<void()> onComplete;
        Delegate<void(float)> onUpdate = {};
        Delegate<void()> onSecond = {};
        float elapsed = 0;
    };

    int Add(DeadLine deadLine, Beat& beat, EveryHandle onEach);
    int Add(Beat& beat, EveryHandle handle, int every);
    int Add(DeltaTimer timer);

    void StepDeadLines(double steadyNow);
    void Step(Beat& beat, double steadyNow);
    void StepLoopTimers(float seconds, float realSeconds);
    void StepDeltaTimers(float seconds, float realSeconds);
    double Left(const DeadLine& deadLine, double steadyNow) const;
    LoopTimer* FindLoopTimer(int id, std::string_view operation);
    /// Visits the existing timers in the order in which they were added. Timers may be added or removed meanwhile.
    template <class Timer, class Visit>
    void ForEach(std::map<int, Timer>& timers, Visit visit);

    void OnGamePause(const Args* args);
    void OnGameFocus(const Args* args);
    int64_t SecondsTo(DateTime time) const;

    std::map<int, DeadLine> deadLines;
    Beat everySecond{1000}, everyMinute{60'000}, everyMillisecond{1};
    std::map<int, LoopTimer> loopTimers;
    std::map<int, DeltaTimer> deltaTimers;
    int lastId = 0;
    bool isFocused = true;

    DateTime timeBase = epoch;
    double serverOffset = 0;  ///< milliseconds by which the server's clock is ahead
    bool knowsServerTime = false;
};

}  // namespace framework
