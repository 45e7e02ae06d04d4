#pragma once
#include "common/common.h"
#include "engine/core/session.h"

#include <vector>

namespace common {

/// Owns the singletons of the running game. They are deleted when the player leaves it, the newest first.
class GameSingles : public Tracked, public Single<GameSingles> {
public:
    GameSingles();
    ~GameSingles() override { DropAll(); }

    Tracked& Add(Owned<Tracked> single) { return *singles.emplace_back(std::move(single)); }
    /// Deletes a singleton, so that the next access creates a new one. For demos that start again.
    void Drop(const Tracked& single);
    void DropAll();

private:
    std::vector<Owned<Tracked>> singles;
};

/// Base class of singletons that live as long as a game, created on first use:
///     class EffectCtrl : public SingleClass<EffectCtrl> { ... };
///     EffectCtrl::Instance().ShowEffect(1015, ...);
///
/// Keep a Ref to it if it is needed for longer than a call.
template <class T>
class SingleClass : public Tracked {
public:
    static T& Instance() {
        Ref<T>& known = Session::Current().Get<Known>().single;
        if (!known) known = static_cast<T*>(&GameSingles::Instance().Add(Owned<Tracked>(new T())));
        return *known.Get();
    }

private:
    struct Known {
        Ref<T> single;
    };
};

}  // namespace common
