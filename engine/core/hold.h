#pragma once
#include "engine/core/handlers.h"
#include "engine/core/session.h"

namespace engine {

/// Holds as long as one of these lives, whoever has it: what one of them ends, another may still need.
///
///     using InputBlock = Hold<struct Input_>;
///     const InputBlock block;  // nobody can tap any more
template <class What>
class Hold {
public:
    Hold() : wishes(&Wishes::Instance()) { Count(1); }
    Hold(const Hold&) : Hold() {}
    Hold& operator=(const Hold&) { return *this; }
    ~Hold() { Count(-1); }

    static bool IsOn() { return Wishes::Instance().count > 0; }
    /// Told when the first one comes and when the last one has gone.
    static Handlers<bool>& Changed() { return Wishes::Instance().changed; }

private:
    struct Wishes : Tracked, Single<Wishes> {
        int count = 0;
        Handlers<bool> changed;
    };
    void Count(int change) {
        if (!wishes) return;  // the application is over
        const bool wasOn = wishes->count > 0;
        wishes->count += change;
        if (const bool isOn = wishes->count > 0; isOn != wasOn) wishes->changed(isOn);
    }
    Ref<Wishes> wishes;
};

}  // namespace engine
