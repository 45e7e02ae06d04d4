#pragma once
#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "sorting/base/placing/compartment.h"

#include <string>

namespace sorting {

/// A thing, in its basket or put away in a compartment. The origin of its object is the middle of its base, or the
/// point where it hangs.
class ItemEntity : public Component {
public:
    /// Creates a thing with a look such as "Model/Thing/pot_1".
    static ItemEntity& Create(Object& parent, const std::string& look);

    int id = 0;       ///< unique in the closet
    int basket = -1;  ///< index of its basket in the row; -1: it has none and can't be taken out
    int kind = 0;
    int prize = 1;  ///< how much it counts in the score
    ThingSize size;
    GridType inGridType = GridType::None;  ///< None: it is in its basket

    /// Replaces the model with that of another look.
    void LoadModel(const std::string& look);
    /// Shows the thing standing or hanging, whichever suits the compartment.
    void SetState(GridType gridType);
    /// Plays a short pulse, as the thing snaps into place.
    void Pulse();
    /// Plays an animation with another model before the thing hangs in its place.
    void HangUp(const std::string& look);
    /// Makes the thing wobble, to show that it can be taken out.
    void Shake(bool isShaking);

private:
    Object& Model() const { return object.Child(0); }

    Task<> ShowHangingUp(std::string name);

    Tween wobble;
    Ref<Object> hangingUp;
};

}  // namespace sorting
