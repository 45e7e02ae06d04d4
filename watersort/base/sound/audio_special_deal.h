#pragma once
#include "engine/scene/component.h"
#include "watersort/watersort.h"

namespace watersort {

/// Ends sounds that loop although nobody knows of them any more: what they belonged to is gone.
class AudioSpecialDeal : public Component {
    void Enabled() override { tasks.Run(&AudioSpecialDeal::Watch, this); }
    void Disabled() override { tasks.Cancel(); }

    Task<> Watch();
};

}  // namespace watersort
