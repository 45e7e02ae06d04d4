#include "watersort/base/screens/pooled_item.h"

#include "framework/modules/game_frame_entry.h"
#include "framework/screens/ui_module.h"

#include <utility>

namespace watersort {

RowPool::RowPool() {
    Object* screens = GameFrameEntry::GetModule<UIModule>().UIRoot.Get();
    pool.CreateObjectPool("NormalPool", 50, 10, &Object::Create("NormalPool", screens));
}

Task<bool> PooledItem::Spawn(std::string itemTemplate, Ref<Object> list) {
    const Ref<Object> object = co_await RowPool::Instance().pool.Spawn(std::move(itemTemplate));
    if (!object) co_return false;
    object->PutInto(*list.Get());
    InstantiateNoNewItem(*object.Get());
    co_return true;
}

void PooledItem::Recycle() {
    RowPool::Instance().pool.UnSpawn(sceneObject);
    UIObject::Dispose();
}

}  // namespace watersort
