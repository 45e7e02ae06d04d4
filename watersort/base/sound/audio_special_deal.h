#pragma once
#include "engine/scene/component.h"
#include "watersort/watersort.h"

namespace watersort {

/// Stops looping sounds whose owner is gone, once a second.
class AudioSpecialDeal : public Component {
    void Enabled() override { tasks.Run(&AudioSpecialDeal::Watch, this); }
    void Disabled() override { tasks.Cancel(); }

    Task<> Watch();
};

}  // namespace watersort
