#pragma once
#include "engine/scene/component.h"
#include "sorting/level/baskets/item_group_entity.h"

#include <vector>

namespace sorting {

/// Signs at the baskets that show where their things go, and arrows above those that suit the open compartment.
class BasketMask : public Component {
public:
    /// Creates the signs and arrows for the baskets of a new level.
    void SetMask();
    /// Points at the baskets whose things fit into a type of compartment.
    void SelectBasketTipByType(GridType type);
    /// Points at a single basket.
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
