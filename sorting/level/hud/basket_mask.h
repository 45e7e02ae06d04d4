#pragma once
#include "engine/scene/component.h"
#include "sorting/level/baskets/item_group_entity.h"

#include <vector>

namespace sorting {

/// Shows a sign at each basket for the type of compartment that its things need, and arrows above the baskets that suit
/// the open compartment.
class BasketMask : public Component {
public:
    /// Creates the signs and arrows for the baskets of a new level.
    void SetMask();
    /// Shows arrows above the baskets whose things fit into this type of compartment.
    void SelectBasketTipByType(GridType type);
    /// Shows an arrow above a single basket.
    void SelectBasketTip(const ItemGroupEntity& basket);
    void UnselectBasketTipByType();
    /// Enlarges the sign of the selected basket and hides all arrows.
    void ShowChosen();

private:
    void LateStep(float seconds) override;

    struct Mark {
        Ref<ItemGroupEntity> basket;
        Ref<Object> sign, arrow;
    };
    void PointAt(const Mark& mark);

    std::vector<Mark> marks;
};

}  // namespace sorting
