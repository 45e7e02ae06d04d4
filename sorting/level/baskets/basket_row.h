#pragma once
#include "sorting/level/baskets/item_group_entity.h"

#include <vector>

namespace sorting {

/// The row of baskets on the bench. The player scrolls it by swiping, and it coasts to a stop.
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
    /// If no visible basket contains things, returns the nearest one that does. Otherwise returns nullptr.
    ItemGroupEntity* FindFilled() const;
    /// Recalculates how far the row can be scrolled. Called when the size of the window has changed.
    void Fit();
    /// Moves the baskets out of sight at the end of a level.
    void Leave();

private:
    float Clamped(float x) const;
    void MoveTo(float x) const;
    float Place() const;

    std::vector<Ref<ItemGroupEntity>> baskets;
    float least = 0, most = 0;  ///< limits of the row's x position
    float speed = 0;            ///< scrolling speed in world units per second
    float dragged = 0;          ///< distance dragged since the last frame, in world units
    bool isHeld = false;
};

}  // namespace sorting
