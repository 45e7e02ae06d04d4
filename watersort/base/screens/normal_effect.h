#pragma once
#include "framework/effects/effect_module.h"
#include "framework/tools/random_helper.h"
#include "watersort/watersort.h"

namespace watersort {

/// One of those that tubes play when they are completed.
inline int GetRandomComEffectId() { return RandomHelper::Random(1015, 1018); }

/// The place of one effect on a screen: it shows it once and can take it away again.
class NormalEffect {
public:
    explicit NormalEffect(int type = none) : type(type) {}

    /// For the next time.
    void SetEffectTypeId(int newType) { type = newType; }
    /// Nothing happens while it shows one. An effect that is over counts until it is closed.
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
