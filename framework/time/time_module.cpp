/*
 * Keeps timers in maps by id and advances them in Update. Deadlines and the three beats compare
 * clock readings and run without regard to focus, while loop and delta timers add up frame times
 * and stand still when the window has no focus. All ids come from lastId, so no two timers share
 * one; a countdown's regular handler uses the id of its deadline, which links the two. Init
 * registers the listeners that Shutdown removes. The clock functions count from timeBase in the
 * fixed time zone, and GetNowTime also adds the server's offset.
 */
#include "framework/time/time_module.h"

#include "engine/core/clock.h"
#include "engine/core/guarded.h"
#include "engine/core/strings.h"
#include "engine/core/task.h"
#include "framework/log/c_log.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/time/fixed_zone_time.h"

#include <algorithm>
#include <climits>
#include <cmath>

namespace framework {

using std::chrono::days;

namespace {
/// Seconds. A longer frame doesn't count as playing time: the machine was asleep, or something was loaded.
constexpr float longestFrame = 1;

// In milliseconds, the unit of the deadlines and beats.
double SteadyNow() { return Clock::SteadyTime() * 1000; }

/// Returns midnight of the player's calendar, that many days from today, in the time of FixedZoneNow.
DateTime Midnight(int inDays) {
    const DateTime now = LocalNow();
    // Moves local midnight into the fixed zone. If the player is now at UTC+9 and first started at
    // UTC+8, the difference is -60 minutes and his midnight becomes 23:00. Rounding removes the
    // moment between the two clock readings.
    return floor<days>(now) + days(inDays) + round<std::chrono::minutes>(FixedZoneNow() - now);
}
}  // namespace

void TimeModule::Init() {
    if (!IsInit) {
        MsgDispatcher::AddEventListener(GlobalEventType::NewGamePause, Bind<&TimeModule::OnGamePause>(this));
        MsgDispatcher::AddEventListener(GlobalEventType::GameFocus, Bind<&TimeModule::OnGameFocus>(this));
    }
    Ready();
}

void TimeModule::Shutdown() {
    MsgDispatcher::RemoveEventListener(GlobalEventType::NewGamePause, Bind<&TimeModule::OnGamePause>(this));
    MsgDispatcher::RemoveEventListener(GlobalEventType::GameFocus, Bind<&TimeModule::OnGameFocus>(this));
    deadLines.clear();
    // Keeps only the length. Handlers and the time of the last beat are dropped, and since lastId
    // isn't reset, old ids stay unused.
    for (Beat* beat : {&everySecond, &everyMinute, &everyMillisecond}) *beat = Beat{beat->length};
    loopTimers.clear();
    deltaTimers.clear();
}

void TimeModule::Update(float seconds, float realSeconds) {
    const double now = SteadyNow();
    // Deadlines go before the beats. One that is due removes its regular handler as well, so that
    // handler isn't called again after the completion.
    StepDeadLines(now);
    for (Beat* beat : {&everySecond, &everyMillisecond, &everyMinute}) Step(*beat, now);
    if (!isFocused) return;
    StepLoopTimers(seconds, realSeconds);
    StepDeltaTimers(seconds, realSeconds);
}

// Timers added during the pass have ids above `newest` and wait for the next step. The next timer
// is looked up by id because the visit may have erased the current one, which would invalidate its
// iterator.
template <class Timer, class Visit>
void TimeModule::ForEach(std::map<int, Timer>& timers, Visit visit) {
    const int newest = lastId;
    for (auto each = timers.begin(); each != timers.end() && each->first <= newest;) {
        const int id = each->first;
        Guarded([&] { visit(id, each->second); }, "a timer");
        each = timers.upper_bound(id);
    }
}

// ---- real-time timers

int TimeModule::SetCountDown(int seconds, CompleteHandler onComplete, EveryHandle onEach) {
    return Add({SteadyNow() + seconds * 1000., true, std::move(onComplete)}, everySecond, std::move(onEach));
}

int TimeModule::SetCountDownByMillisecond(int milliseconds, CompleteHandler onComplete, EveryHandle onEach) {
    return Add({SteadyNow() + milliseconds, true, std::move(onComplete)}, everyMillisecond, std::move(onEach));
}

int TimeModule::SetDeadLine(int64_t seconds, CompleteHandler onComplete, EveryHandle onEach) {
    return SetDeadLineMs(double(seconds) * 1000, std::move(onComplete), std::move(onEach));
}

int TimeModule::SetDeadLineMs(double milliseconds, CompleteHandler onComplete, EveryHandle onEach) {
    // The regular handler runs on the beat of whole seconds, although the deadline itself is
    // checked in each Update.
    return Add({milliseconds, false, std::move(onComplete)}, everySecond, std::move(onEach));
}

int TimeModule::SetDeadLineStr(std::string_view seconds, CompleteHandler onComplete, EveryHandle onEach) {
    if (const auto number = ParseNumber<double>(seconds))
        return SetDeadLineMs(*number * 1000, std::move(onComplete), std::move(onEach));
    CLog::Error(fmt::format("'{}' is not a number of seconds for a deadline", seconds));
    return -1;
}

int TimeModule::SetEverySecond(EveryHandle handle, int every) { return Add(everySecond, std::move(handle), every); }
int TimeModule::SetEveryMilliSecond(EveryHandle handle, int every) {
    return Add(everyMillisecond, std::move(handle), every);
}
int TimeModule::SetEveryMinute(EveryHandle handle, int every) {
    // Without handlers the beat restarts now, so the first handler waits a full minute. Later ones
    // join the running beat, and their first call may come sooner.
    if (everyMinute.handlers.empty()) everyMinute.last = SteadyNow();
    return Add(everyMinute, std::move(handle), every);
}

int TimeModule::Add(DeadLine deadLine, Beat& beat, EveryHandle onEach) {
    if (!deadLine.onComplete) return -1;
    deadLines.emplace(++lastId, std::move(deadLine));
    // Uses the deadline's id, by which Step finds the remaining time and RemoveTime erases both.
    if (onEach) beat.handlers.emplace(lastId, Repeated{std::move(onEach), 1});
    return lastId;
}

int TimeModule::Add(Beat& beat, EveryHandle handle, int every) {
    if (!handle) return -1;
    beat.handlers.emplace(++lastId, Repeated{std::move(handle), every});
    return lastId;
}

void TimeModule::RemoveTime(int id) {
    deadLines.erase(id);
    // An id can be in one beat at most, so erasing it from the others does nothing. Unknown ids,
    // such as -1, are ignored.
    for (Beat* beat : {&everySecond, &everyMinute, &everyMillisecond}) beat->handlers.erase(id);
}

double TimeModule::Left(const DeadLine& deadLine, double steadyNow) const {
    if (deadLine.isSteady) return deadLine.time - steadyNow;
    // GetNowTime reads the clock at this moment, but steadyNow may be the time of an earlier beat.
    // If that beat was 20 ms ago, 20 ms are added to give the time left at the beat.
    return deadLine.time - GetNowTime() + (SteadyNow() - steadyNow);
}

void TimeModule::StepDeadLines(double now) {
    ForEach(deadLines, [&](int id, const DeadLine& each) {
        // A deadline that has lost its handler counts as due, so that it is removed.
        if (each.onComplete && Left(each, now) > 0) return;
        // RemoveTime destroys the entry behind `each`, so the handler is copied first. It runs
        // when its id is already gone.
        const CompleteHandler handler = each.onComplete;
        RemoveTime(id);
        handler(id);
    });
}

void TimeModule::Step(Beat& beat, double now) {
    // Counts the whole beats since the last one. Without a last beat, INT_MAX makes each handler
    // reach its `every` at once.
    const int64_t beats = beat.last ? int64_t((now - *beat.last) / beat.length) : INT_MAX;
    if (beats <= 0) return;
    // The remaining time is counted from the beat, not from this frame. Otherwise a countdown would skip a second now
    // and then.
    const double last = beat.last ? *beat.last + double(beats) * beat.length : now;
    // The rest of an unfinished beat is kept: with a length of 1000, a last beat at 1000 and now
    // at 3500, two beats have passed and the new last beat is 3000.
    beat.last = last;
    ForEach(beat.handlers, [&](int id, Repeated& each) {
        if (!each.handle) {
            beat.handlers.erase(id);
            return;
        }
        // Missed beats add up to a single call. After two missed seconds a handler with `every` 1
        // is called once, not twice.
        each.passed += beats;
        if (each.passed < each.every) return;
        each.passed = 0;
        const auto deadLine = deadLines.find(id);
        // The half millisecond evens out small differences between the clocks: 2999.7 ms left give
        // 3 seconds instead of 2.
        const double left = deadLine == deadLines.end() ? 0 : (Left(deadLine->second, last) + .5) / beat.length;
        each.handle(id, int(std::clamp<double>(left, 0, INT_MAX)));
    });
}

// ---- playing-time timers

int TimeModule::AddLoopTimer(float seconds, Delegate<void(float)> onLoop, LoopTimerOptions options) {
    // Remembers whether there was a handler at the start. This tells a timer that only measures
    // time from one whose handler has since become empty, which StepLoopTimers erases.
    const bool hasHandler(onLoop);
    loopTimers.emplace(++lastId, LoopTimer{seconds, std::move(onLoop), options, hasHandler});
    return lastId;
}

TimeModule::LoopTimer* TimeModule::FindLoopTimer(int id, std::string_view operation) {
    const auto found = loopTimers.find(id);
    if (found != loopTimers.end()) return &found->second;
    CLog::Warning(fmt::format("{}，未找到对应ID[{}]的数据类", operation, id));
    return nullptr;
}

float TimeModule::RemoveLoopTimer(int id) {
    const LoopTimer* timer = FindLoopTimer(id, "RemoveLoopTimer");
    // Reads the value before erasing the timer. An unknown id gives a warning and 0.
    const float elapsed = timer ? timer->elapsed : 0;
    loopTimers.erase(id);
    return elapsed;
}

float TimeModule::PauseLoopTimer(int id) {
    LoopTimer* timer = FindLoopTimer(id, "PauseLoopTimer");
    if (!timer) return 0;
    timer->isPaused = true;
    return timer->elapsed;
}

void TimeModule::PlayLoopTimer(int id) {
    if (LoopTimer* timer = FindLoopTimer(id, "PlayLoopTimer")) timer->isPaused = false;
}

void TimeModule::ResetLoopTimer(int id, bool resetTotal) {
    LoopTimer* timer = FindLoopTimer(id, "ResetLoopTimer");
    if (!timer) return;
    // `elapsed` restarts with each call of the handler, but `total` runs on until it is reset
    // here. A paused timer stays paused.
    timer->elapsed = 0;
    if (resetTotal) timer->total = 0;
}

float TimeModule::GetLoopTimerValue(int id) {
    const LoopTimer* timer = FindLoopTimer(id, "GetLoopTimerValue");
    return timer ? timer->total : 0;
}

void TimeModule::StepLoopTimers(float seconds, float realSeconds) {
    ForEach(loopTimers, [&](int id, LoopTimer& each) {
        if (each.hasHandler && !each.onLoop) {
            loopTimers.erase(id);
            return;
        }
        const float step = each.options.UseTimeScale ? seconds : realSeconds;
        // An overlong frame is left out completely, not shortened: a frame of 3 seconds adds
        // nothing.
        if (each.isPaused || step > longestFrame) return;
        each.elapsed += step;
        each.total += step;
        if (each.elapsed < each.interval) return;
        each.elapsed = 0;
        each.onLoop(each.interval);
    });
}

int TimeModule::AddDeltaTimer(float seconds, bool useTimeScale, Delegate<void()> onComplete,
                              Delegate<void(float)> onUpdate, Delegate<void()> onSecond) {
    return Add({seconds, useTimeScale, false, std::move(onComplete), std::move(onUpdate), std::move(onSecond)});
}
int TimeModule::AddDeltaEverySecondTimer(bool useTimeScale, Delegate<void()> onSecond) {
    // The handler goes in as onComplete, which a looping timer calls at the end of each interval.
    return Add({1, useTimeScale, true, std::move(onSecond)});
}
int TimeModule::AddDeltaEveryMinuteTimer(bool useTimeScale, Delegate<void()> onMinute) {
    return Add({60, useTimeScale, true, std::move(onMinute)});
}

int TimeModule::Add(DeltaTimer timer) {
    deltaTimers.emplace(++lastId, std::move(timer));
    return lastId;
}

void TimeModule::RemoveDeltaTimer(int id) { deltaTimers.erase(id); }

void TimeModule::StepDeltaTimers(float seconds, float realSeconds) {
    ForEach(deltaTimers, [&](int id, DeltaTimer& each) {
        // A timer ends only when all three handlers are empty.
        if (!each.onComplete && !each.onUpdate && !each.onSecond) {
            deltaTimers.erase(id);
            return;
        }
        const float step = each.useTimeScale ? seconds : realSeconds;
        // A step of at most one second crosses at most one full second, so one call of onSecond is
        // enough.
        if (step > longestFrame) return;
        const float before = each.elapsed, now = each.elapsed += step;

        // Each of the handlers may have removed the timer.
        if (std::floor(now) > std::floor(before)) each.onSecond();
        // If the handler removed this timer, `each` refers to a destroyed entry. The id must be
        // checked before each further use.
        if (!deltaTimers.contains(id)) return;
        each.onUpdate(now);
        if (!deltaTimers.contains(id) || now < each.interval) return;
        // Copied because the entry may be erased before the call.
        const Delegate<void()> onComplete = each.onComplete;
        if (each.loops)
            each.elapsed -= each.interval;
        else
            deltaTimers.erase(id);
        onComplete();
    });
}

void TimeModule::OnGamePause(const Args* args) {
    // Acts only when a pause begins. Its end, or a message without arguments, changes nothing.
    if (!args || !args->Get<bool>(0)) return;
    ForEach(loopTimers, [](int, LoopTimer& each) {
        // Sets `elapsed` to 0 before the handler runs and passes it the partial time, such as 12
        // seconds of a 60-second interval. The total stays as it is.
        if (each.options.UseGamePause) each.onLoop(std::exchange(each.elapsed, 0.f));
    });
}

void TimeModule::OnGameFocus(const Args* args) { isFocused = args && args->Get<bool>(0); }

// ---- the clock

double TimeModule::GetNowTime() const { return double((FixedZoneNow() - timeBase).count()) + serverOffset; }
// Leaves out serverOffset, as do the two midnights below. These three can be compared with each
// other, but differ from GetNowTime once the server's clock is ahead or behind.
int64_t TimeModule::GetNowTimeLong() const { return SecondsTo(FixedZoneNow()); }
int64_t TimeModule::GetToDayZeroTime() const { return SecondsTo(Midnight(1)); }
int64_t TimeModule::GetNextDayTwoTime() const { return SecondsTo(Midnight(2)); }
double TimeModule::RealtimeSinceStartup() { return Frame::Current().realTime * 1000; }
int64_t TimeModule::SecondsTo(DateTime time) const { return (time - timeBase) / std::chrono::seconds(1); }

void TimeModule::SetServerTime(double serverSeconds) {
    // Calls all handlers in the next step, so that displayed countdowns are correct at once.
    if (!std::exchange(knowsServerTime, true)) everySecond.last.reset();
    // Makes GetNowTime return the server's time at this moment: 1000 seconds on the server and 990
    // here give an offset of 10000 ms. The offset is taken against the current timeBase, so a
    // later SetStartTime shifts GetNowTime by the change.
    serverOffset = serverSeconds * 1000 - double((FixedZoneNow() - timeBase).count());
}

void TimeModule::SetStartTime(int year, int month, int day) {
    timeBase = std::chrono::local_days(std::chrono::year(year) / month / day);
}

}  // namespace framework
