#pragma once
#include "engine/scene/component.h"
#include "watersort/watersort.h"

namespace watersort {

/// Checks once a second for looping sounds that were left playing by mistake, and stops them.
class AudioSpecialDeal : public Component {
    void Enabled() override { tasks.Run(&AudioSpecialDeal::Watch, this); }
    void Disabled() override { tasks.Cancel(); }

    Task<> Watch();
};

}  // namespace watersort
