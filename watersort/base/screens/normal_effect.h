#pragma once
#include "framework/effects/effect_module.h"
#include "framework/tools/random_helper.h"
#include "watersort/watersort.h"

namespace watersort {

/// Returns the id of a random effect for completed tubes.
inline int GetRandomComEffectId() { return RandomHelper::Random(1015, 1018); }

/// Shows one effect at a time on a screen, and can remove it.
class NormalEffect {
public:
    explicit NormalEffect(int type = none) : type(type) {}

    /// Sets the effect for the next PlayEffect().
    void SetEffectTypeId(int newType) { type = newType; }
    /// Plays the effect. Does nothing until CloseEffect() was called for the previous one, even if that has ended.
    void PlayEffect(const EffectPlace& place) {
        if (shown == none && type != none) shown = EffectModule::Show(type, place);
    }
    void CloseEffect() {
        if (shown != none) EffectModule::Close(shown);
        shown = none;
    }

private:
    static constexpr int none = -1;
    int type, shown = none;
};

}  // namespace watersort
