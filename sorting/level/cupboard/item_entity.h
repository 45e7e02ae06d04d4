#pragma once
#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "sorting/base/placing/compartment.h"

#include <string>

namespace sorting {

/// A thing that the player puts away, in its basket or in a compartment. Its position is the middle of its base, or the
/// point where it hangs.
class ItemEntity : public Component {
public:
    /// Creates a thing as a child of `parent`. `look` is the path of its model, such as "Model/Thing/pot_1".
    static ItemEntity& Create(Object& parent, const std::string& look);

    int id = 0;       ///< unique in the closet
    int basket = -1;  ///< index of its basket in the row; -1: it has none and can't be taken out
    int kind = 0;
    int prize = 1;  ///< points for putting it away; in a treasure level, coins
    ThingSize size;
    GridType inGridType = GridType::None;  ///< type of the compartment that contains it; None: it is in its basket

    /// Replaces the thing's model, for example when the player has chosen another skin. `look` is the path of the new
    /// one.
    void LoadModel(const std::string& look);
    /// Shows the thing hanging or standing, as it does in this type of compartment.
    void SetState(GridType gridType);
    /// Plays a short scaling animation. Called when the thing has been put into a compartment.
    void Pulse();
    /// Replaces the thing for 1.2 seconds with an animated model that shows how it is hung up. `look` is the path of
    /// that model.
    void HangUp(const std::string& look);
    /// Starts or stops a wobble, which shows the player that the thing can be taken out.
    void Shake(bool isShaking);

private:
    Object& Model() const { return object.Child(0); }

    Task<> ShowHangingUp(std::string name);

    Tween wobble;
    Ref<Object> hangingUp;
};

}  // namespace sorting
