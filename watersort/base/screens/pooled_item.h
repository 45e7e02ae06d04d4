#pragma once
#include "engine/core/task.h"
#include "framework/screens/base_item.h"
#include "watersort/watersort.h"

#include <string>

namespace watersort {

/// A row of a list, or another small thing of which many come and go. Its object is borrowed from the game's pool:
///
///     Owned<RankItem> row(new RankItem());
///     if (co_await row->Spawn("ui/MainMenu/items/RankItem", &list)) rows.push_back(std::move(row));
class PooledItem : public BaseItem {
public:
    /// Puts it into the list. False when the template can't be loaded.
    Task<bool> Spawn(std::string itemTemplate, Ref<Object> list);
    /// Gives the object back.
    virtual void Recycle();
};

}  // namespace watersort
