#pragma once
#include "engine/core/handlers.h"
#include "engine/core/session.h"

namespace engine {

/// A switch that is on while at least one of its objects exists, so that several owners can turn it on independently.
///
///     using InputBlock = Hold<struct Input_>;
///     const InputBlock block;  // no taps as long as it exists
template <class What>
class Hold {
public:
    Hold() : wishes(&Wishes::Instance()) { Count(1); }
    Hold(const Hold&) : Hold() {}
    Hold& operator=(const Hold&) { return *this; }
    ~Hold() { Count(-1); }

    static bool IsOn() { return Wishes::Instance().count > 0; }
    /// Called with true after the first object was created, and with false after the last one has gone.
    static Handlers<bool>& Changed() { return Wishes::Instance().changed; }

private:
    struct Wishes : Tracked, Single<Wishes> {
        int count = 0;
        Handlers<bool> changed;
    };
    void Count(int change) {
        if (!wishes) return;  // the session has ended before this object
        const bool wasOn = wishes->count > 0;
        wishes->count += change;
        if (const bool isOn = wishes->count > 0; isOn != wasOn) wishes->changed(isOn);
    }
    Ref<Wishes> wishes;
};

}  // namespace engine
