#pragma once
#include "sorting/base/tables/closet_plan.h"
#include "sorting/base/tables/thing_config.h"
#include "sorting/level/cupboard/item_entity.h"

#include <string>
#include <vector>

namespace sorting {

/// A basket with things of one kind. The topmost thing is the next to be put away.
class ItemGroupEntity : public Component {
public:
    /// Builds the basket from its closet's plan, still without things. `number` is its index in the row.
    void Init(const ClosetPlan::Basket& plan, int level, int number);

    std::string uid;  ///< id in saves: "level_kind_number"
    int groupid = 0, number = 0;
    int configItemId = 0;  ///< id of the default skin of its things, in ShopItemConfig
    ItemType itemType = ItemType::Simple;
    ThingSize size;

    /// Returns the path of the model that its things currently have, which depends on their skin.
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
