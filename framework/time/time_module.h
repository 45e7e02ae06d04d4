#pragma once
#include "engine/core/args.h"
#include "framework/modules/game_frame_module.h"
#include "framework/time/date_time.h"

#include <cstdint>
#include <map>
#include <optional>
#include <string_view>

namespace framework {

/// Timers by number, and the clock on which deadlines stand. Numbers begin at 1 and never come twice. A timer ends with
/// the owner of its handler; handlers may add and remove what they like, and who is removed is not called any more.
///
///     id = time.SetCountDown(30, Bind<&RaceUI::OnOver>(this), Bind<&RaceUI::ShowTimeLeft>(this));
class TimeModule : public GameFrameModule {
public:
    int Priority() const override { return 60; }
    void Init() override;
    void Update(float seconds, float realSeconds) override;
    void Shutdown() override;

    // ---- moments: these go on while the game is paused, and without the window they are made up for at once

    using CompleteHandler = Delegate<void(int id)>;
    /// Told what is left until the deadline of the same id, in whole seconds, minutes or milliseconds; 0 without one.
    using EveryHandle = Delegate<void(int id, int left)>;

    // On a steady clock, whatever happens to the machine's date; told every second or every frame what is left. Each
    // gives -1 when there is nobody to call at the end.
    int SetCountDown(int seconds, CompleteHandler onComplete, EveryHandle onEach = {});
    int SetCountDownByMillisecond(int milliseconds, CompleteHandler onComplete, EveryHandle onEach = {});

    // At a time of the module's clock. One that has passed already is called in the next step.
    int SetDeadLine(int64_t seconds, CompleteHandler onComplete, EveryHandle onEach = {});
    int SetDeadLineMs(double milliseconds, CompleteHandler onComplete, EveryHandle onEach = {});
    /// -1, with a line, for what is no number.
    int SetDeadLineStr(std::string_view seconds, CompleteHandler onComplete, EveryHandle onEach = {});

    // Again and again, on the steady clock.
    int SetEverySecond(EveryHandle handle, int every = 1);
    int SetEveryMinute(EveryHandle handle, int every = 1);
    int SetEveryMilliSecond(EveryHandle handle, int every = 1);

    /// Ends any of the above.
    void RemoveTime(int id);

    // ---- spans of play: these stand still without the window

    struct LoopTimerOptions {
        /// A pause of the game reports the part of the interval so far, and begins a new one.
        bool UseGamePause = false;
        bool UseTimeScale = false;  ///< stands still and slows down with the game's time
    };
    /// Told how many seconds have passed since the last call. Without a handler it only measures.
    int AddLoopTimer(float seconds, Delegate<void(float)> onLoop, LoopTimerOptions options);
    int AddLoopTimer(float seconds, Delegate<void(float)> onLoop) {
        return AddLoopTimer(seconds, std::move(onLoop), {});
    }
    /// These two give the seconds since the last call.
    float RemoveLoopTimer(int id);
    float PauseLoopTimer(int id);
    void PlayLoopTimer(int id);
    void ResetLoopTimer(int id, bool resetTotal);
    /// Seconds since it was added.
    float GetLoopTimerValue(int id);

    /// Once, and on the way there every frame with the time so far, and every second.
    int AddDeltaTimer(float seconds, bool useTimeScale, Delegate<void()> onComplete,
                      Delegate<void(float)> onUpdate = {}, Delegate<void()> onSecond = {});
    int AddDeltaEverySecondTimer(bool useTimeScale, Delegate<void()> onSecond);
    int AddDeltaEveryMinuteTimer(bool useTimeScale, Delegate<void()> onMinute);
    void RemoveDeltaTimer(int id);

    // ---- the clock

    /// Milliseconds since the epoch, on the server's clock once that is known.
    double GetNowTime() const;
    /// Seconds since the epoch on the machine's clock.
    int GetNowTimeInt() const { return int(GetNowTimeLong()); }
    int64_t GetNowTimeLong() const;
    /// The coming midnight, and the one after it, in seconds as above.
    int64_t GetToDayZeroTime() const;
    int64_t GetNextDayTwoTime() const;
    /// Milliseconds that the application has run.
    static double RealtimeSinceStartup();

    void SetServerTime(double serverSeconds);
    /// Counts from another day than the epoch.
    void SetStartTime(int year, int month, int day);

private:
    struct DeadLine {
        double time;  ///< milliseconds
        bool isSteady;
        CompleteHandler onComplete;
    };
    struct Repeated {
        EveryHandle handle;
        int every;
        int64_t passed = 0;
    };
    /// Calls its handlers together, at even distances.
    struct Beat {
        double length;                    ///< milliseconds
        std::optional<double> last = {};  ///< none: everybody is called in the next step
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
    /// Visits what is there now, in order of adding, whatever is added or removed meanwhile.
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
    double serverOffset = 0;  ///< milliseconds
    bool knowsServerTime = false;
};

}  // namespace framework
