#pragma once
#include "engine/core/delegate.h"
#include "engine/core/session.h"

#include <vector>

namespace engine {

/// Calls a handler by the steady clock, which neither stops with the game nor jumps with the machine's date. It ends
/// with the handler's owner and with itself; the handler may stop, restart or destroy it.
///
///     Timer countdown;
///     countdown.EverySecond(Bind<&ShopUI::ShowTimeLeft>(this));
class Timer : public Tracked {
public:
    void Once(double seconds, Delegate<void()> handler) { Start(seconds, std::move(handler), false); }
    /// After a long stop of the game the handler is called once, not for every time that was missed.
    void Every(double seconds, Delegate<void()> handler) { Start(seconds, std::move(handler), true); }
    void EverySecond(Delegate<void()> handler) { Every(1, std::move(handler)); }
    void Stop() { isRunning = false; }

    bool IsRunning() const { return isRunning && handler; }
    /// Until the next call.
    double SecondsLeft() const;

private:
    friend class Timers;
    void Start(double seconds, Delegate<void()> newHandler, bool isRepeated);
    void Step(double now);

    Delegate<void()> handler;
    double interval = 0, next = 0;
    bool isRunning = false, repeats = false, isListed = false;
};

/// All running timers; stepped by the application every frame, before the tweens.
class Timers : public Single<Timers> {
public:
    void Step();

private:
    friend class Timer;
    std::vector<Ref<Timer>> timers;
};

}  // namespace engine
