#pragma once
#include "common/base/single_class.h"
#include "engine/core/task.h"
#include "framework/pools/normal_pool.h"
#include "framework/screens/base_item.h"
#include "watersort/watersort.h"

#include <string>

namespace watersort {

/// The copies that rows of lists are made of.
class RowPool : public SingleClass<RowPool> {
public:
    RowPool();
    ~RowPool() override { pool.DestroyObjectPool(); }
    NormalPool pool;
};

/// A row of a list, or another small thing of which many come and go. Its object is borrowed from the game's pool:
///
///     Owned<RankItem> row(new RankItem());
///     if (co_await row->Spawn("ui/MainMenu/items/RankItem", &list)) rows.push_back(std::move(row));
///
/// It goes back by itself, with the row or with the screen in which it stands.
class PooledItem : public BaseItem {
public:
    ~PooledItem() override { PooledItem::Recycle(); }

    /// Puts it into the list. False when the template can't be loaded.
    Task<bool> Spawn(std::string itemTemplate, Ref<Object> list);
    /// Takes a copy from the pool that is there already.
    void Borrow(Object& copy);
    /// Gives the object back.
    virtual void Recycle();

private:
    Ref<NormalPool> home;
};

}  // namespace watersort
