#pragma once
#include "sorting/level/baskets/item_group_entity.h"

#include <vector>

namespace sorting {

/// The baskets side by side on the bench. A swipe moves them, and they coast to a stop.
class BasketRow : public Tracked {
public:
    explicit BasketRow(const std::vector<ClosetPlan::Basket>& plan, int level);
    ~BasketRow() override;

    const std::vector<Ref<ItemGroupEntity>>& Baskets() const { return baskets; }

    // ---- scrolling

    void Hold();
    /// Moves the row by a distance in pixels of the screen.
    void Drag(float pixels);
    void LetGo() { isHeld = false; }
    void Step(float seconds);
    /// Scrolls a basket to the middle, or as close to it as the row allows.
    void SetItemCenter(const ItemGroupEntity& basket);
    /// If all visible baskets are empty, returns the nearest one that isn't. Otherwise returns nullptr.
    ItemGroupEntity* FindFilled() const;
    /// Adapts the row to the size of the window.
    void Fit();
    /// Moves the baskets out of sight at the end of a level.
    void Leave();

private:
    float Clamped(float x) const;
    void MoveTo(float x) const;
    float Place() const;

    std::vector<Ref<ItemGroupEntity>> baskets;
    float least = 0, most = 0;  ///< limits of the row's position
    float speed = 0;            ///< units a second
    float dragged = 0;          ///< since the last step
    bool isHeld = false;
};

}  // namespace sorting
