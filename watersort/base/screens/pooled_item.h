#pragma once
#include "common/base/single_class.h"
#include "engine/core/task.h"
#include "framework/pools/normal_pool.h"
#include "framework/screens/base_item.h"
#include "watersort/watersort.h"

#include <string>

namespace watersort {

/// The pool of objects for list rows.
class RowPool : public SingleClass<RowPool> {
public:
    RowPool();
    ~RowPool() override { pool.DestroyObjectPool(); }
    NormalPool pool;
};

/// A row of a list, or another small view that is created often. Its object is borrowed from the game's pool:
///
///     Owned<RankItem> row(new RankItem());
///     if (co_await row->Spawn("ui/MainMenu/items/RankItem", &list)) rows.push_back(std::move(row));
///
/// The object returns to the pool when the row or its screen is destroyed.
class PooledItem : public BaseItem {
public:
    ~PooledItem() override { PooledItem::Recycle(); }

    /// Borrows an object and adds it to the list. Returns false if the template can't be loaded.
    Task<bool> Spawn(std::string itemTemplate, Ref<Object> list);
    /// Uses an object that was already taken from the pool, instead of borrowing one with Spawn().
    void Borrow(Object& copy);
    /// Returns the object to the pool.
    virtual void Recycle();

private:
    Ref<NormalPool> home;
};

}  // namespace watersort
