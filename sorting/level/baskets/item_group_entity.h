#pragma once
#include "sorting/base/tables/closet_plan.h"
#include "sorting/base/tables/thing_config.h"
#include "sorting/level/cupboard/item_entity.h"

#include <string>
#include <vector>

namespace sorting {

/// A basket with things of one kind. The uppermost one is the next to be put away.
class ItemGroupEntity : public Component {
public:
    /// `number` is the basket's index in the row.
    void Init(const ClosetPlan::Basket& plan, int level, int number);

    std::string uid;  ///< "level_kind_number", as saves name it
    int groupid = 0, number = 0;
    int configItemId = 0;  ///< default look, set by the closet
    ItemType itemType = ItemType::Simple;
    ThingSize size;

    /// Returns the look that the player sees.
    const std::string& Look() const { return look; }
    void UpdateItemSkin(const std::string& newLook);

    // ---- content

    void Add(ItemEntity& thing);
    bool IsEmpty() const { return waiting.empty(); }
    int Count() const { return int(waiting.size()); }
    ItemEntity& Top() const { return *waiting.back().Get(); }
    ItemEntity& TakeTop();
    const std::vector<Ref<ItemEntity>>& Waiting() const { return waiting; }

    // ---- reactions

    void OnSelect();
    void OnDeselect();
    void Shake();

private:
    void Lay(ItemEntity& thing, size_t slot) const;

    std::string look;
    std::vector<Ref<ItemEntity>> waiting;
    Tween shake;
};

}  // namespace sorting
