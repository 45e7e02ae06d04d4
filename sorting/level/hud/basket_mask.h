#pragma once
#include "engine/scene/component.h"
#include "sorting/level/baskets/item_group_entity.h"

#include <vector>

namespace sorting {

/// Signs at the baskets that tell where their things go, and arrows over those that suit the open compartment.
class BasketMask : public Component {
public:
    /// For the baskets of a new level.
    void SetMask();
    /// Points at what fits there.
    void SelectBasketTipByType(GridType type);
    /// Points at that one.
    void SelectBasketTip(const ItemGroupEntity& basket);
    void UnselectBasketTipByType();
    /// The sign of the chosen basket is larger, and no arrow is needed any more.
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
