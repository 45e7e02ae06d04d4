#pragma once
#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "sorting/base/placing/compartment.h"

#include <string>

namespace sorting {

/// A thing: in its basket, or put away in a compartment. Its object stands in the middle of its foot, or where it
/// hangs.
class ItemEntity : public Component {
public:
    /// In the given look, such as "Model/Thing/pot_1".
    static ItemEntity& Create(Object& parent, const std::string& look);

    int id = 0;       ///< among the things of the closet
    int basket = -1;  ///< the one it belongs to, by its place in the row; -1: it stays where it is
    int kind = 0;
    int prize = 1;  ///< what it counts
    ThingSize size;
    GridType inGridType = GridType::None;  ///< None: it is in its basket

    /// Another look.
    void LoadModel(const std::string& look);
    /// Standing or hanging, whichever suits that place.
    void SetState(GridType gridType);
    /// It snaps into its place.
    void Pulse();
    /// Another model moves there for a moment, before it hangs.
    void HangUp(const std::string& look);
    /// It wobbles: it can be taken out.
    void Shake(bool isShaking);

private:
    Object& Model() const { return object.Child(0); }

    Task<> ShowHangingUp(std::string name);

    Tween wobble;
    Ref<Object> hangingUp;
};

}  // namespace sorting
