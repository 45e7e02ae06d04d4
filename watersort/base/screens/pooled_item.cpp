#include "watersort/base/screens/pooled_item.h"

#include "engine/motion/tween.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/screens/ui_module.h"

#include <utility>

namespace watersort {

namespace {
/// Returns an object to the pool before its screen is destroyed.
class Borrowed : public Component {
public:
    Ref<PooledItem> row;

private:
    void Disabled() override {
        if (row && IsEnding()) row->Recycle();
    }
    /// Returns whether the object is being destroyed, and not just hidden: then it and all its parents are still
    /// active.
    bool IsEnding() const {
        for (const Object* each = &object; each; each = each->Parent())
            if (!each->IsActive()) return false;
        return true;
    }
};
}  // namespace

RowPool::RowPool() {
    Object* screens = GameFrameEntry::GetModule<UIModule>().UIRoot.Get();
    pool.CreateObjectPool("NormalPool", 50, 10, &Object::Create("NormalPool", screens));
}

Task<bool> PooledItem::Spawn(std::string itemTemplate, Ref<Object> list) {
    const Ref<Object> object = co_await RowPool::Instance().pool.Spawn(std::move(itemTemplate));
    if (!object) co_return false;
    object->PutInto(*list.Get());
    Borrow(*object.Get());
    co_return true;
}

void PooledItem::Borrow(Object& copy) {
    copy.GetOrAdd<Borrowed>().row = this;
    home = &RowPool::Instance().pool;
    InstantiateNoNewItem(copy);
}

void PooledItem::Recycle() {
    const Ref<Object> copy = sceneObject;
    if (copy == Ref<Object>()) return;
    StopTweensOf(*this);
    if (copy) StopTweensOf(*copy.Get());
    UIObject::Dispose();
    if (home) home->UnSpawn(copy);
}

}  // namespace watersort
