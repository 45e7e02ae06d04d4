#pragma once
#include "engine/scene/object.h"
#include "parking/base/yard/walker.h"

namespace parking {

/// A walker as he is seen: his feet swing, he breathes, and he stamps when he is angry.
class WalkerView : public Tracked {
public:
    explicit WalkerView(Object& parent);

    /// The one that the player has chosen.
    void Dress();
    void Show(const Walker& walker, float seconds);

private:
    struct Limb {
        Ref<Object> object;
        float side;  ///< 1 and -1 swing against each other
    };
    Ref<Object> object, body;
    std::vector<Limb> limbs;
    Vec3 bodyPlace{0};
    float time = 0, heading = 0;
};

}  // namespace parking
