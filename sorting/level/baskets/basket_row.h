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
    /// By so many pixels of the screen.
    void Drag(float pixels);
    void LetGo() { isHeld = false; }
    void Step(float seconds);
    /// Brings a basket to the middle, as far as the row goes.
    void SetItemCenter(const ItemGroupEntity& basket);
    /// When nothing is left in those that are seen, the next one that has something.
    ItemGroupEntity* FindFilled() const;
    /// The window has changed.
    void Fit();
    /// Makes room for the end of a level.
    void Leave();

private:
    float Clamped(float x) const;
    void MoveTo(float x) const;
    float Place() const;

    std::vector<Ref<ItemGroupEntity>> baskets;
    float least = 0, most = 0;  ///< how far the row can go
    float speed = 0;            ///< units a second
    float dragged = 0;          ///< since the last step
    bool isHeld = false;
};

}  // namespace sorting
