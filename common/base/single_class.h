#pragma once
#include "common/common.h"
#include "engine/core/session.h"

#include <vector>

namespace common {

/// Owns everything that a running game has one of. When the player leaves the game all of it goes, the last one first.
class GameSingles : public Tracked, public Single<GameSingles> {
public:
    GameSingles();
    ~GameSingles() override { DropAll(); }

    Tracked& Add(Owned<Tracked> single) { return *singles.emplace_back(std::move(single)); }
    /// For a demo that begins again: whoever asks next gets a new one.
    void Drop(const Tracked& single);
    void DropAll();

private:
    std::vector<Owned<Tracked>> singles;
};

/// Gives a class its one object, made on first use and anew in the next game:
///
///     class EffectCtrl : public SingleClass<EffectCtrl> { ... };
///     EffectCtrl::Instance().ShowEffect(1015, ...);
///
/// Whoever keeps it longer than a call keeps a Ref.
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
