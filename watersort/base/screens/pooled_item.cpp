#include "watersort/base/screens/pooled_item.h"

#include "watersort/player/levels/level_control.h"

#include <utility>

namespace watersort {

Task<bool> PooledItem::Spawn(std::string itemTemplate, Ref<Object> list) {
    const Ref<Object> object = co_await LevelControl::Instance().normalPool.Spawn(std::move(itemTemplate));
    if (!object) co_return false;
    object->PutInto(*list.Get());
    InstantiateNoNewItem(*object.Get());
    co_return true;
}

void PooledItem::Recycle() {
    LevelControl::Instance().normalPool.UnSpawn(sceneObject);
    UIObject::Dispose();
}

}  // namespace watersort
