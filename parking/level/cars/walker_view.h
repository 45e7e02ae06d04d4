#pragma once
#include "engine/scene/object.h"
#include "parking/base/yard/walker.h"

namespace parking {

/// Displays a walker, with animations for walking, breathing and angry stamping.
class WalkerView : public Tracked {
public:
    explicit WalkerView(Object& parent);

    /// Shows the walker skin that the player currently uses.
    void Dress();
    void Show(const Walker& walker, float seconds);

private:
    struct Limb {
        Ref<Object> object;
        float side;  ///< 1 or -1: limbs with different signs swing in opposite directions
    };
    Ref<Object> object, body;
    std::vector<Limb> limbs;
    Vec3 bodyPlace{0};
    float time = 0, heading = 0;
};

}  // namespace parking
