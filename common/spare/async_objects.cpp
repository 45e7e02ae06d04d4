/*
 * Shows copies of templates that are loaded while the game runs, and keeps unused copies for the
 * next request. Both components take a copy from FreeCopies, put it below their own object with
 * Place(), and return it when it is no longer shown. Copies are stored by path, so a copy must be
 * returned under the path with which it was taken.
 */
#include "common/spare/async_objects.h"

#include "engine/core/session.h"
#include "engine/core/strings.h"
#include "framework/log/c_log.h"
#include "framework/resources/asset_bundle_module.h"

#include <map>
#include <vector>

namespace common {

namespace {
/// Copies that aren't shown at the moment. They are destroyed with the scene.
class FreeCopies : public Single<FreeCopies> {
public:
    static Task<Ref<Object>> Take(std::string path) {
        if (path.empty()) {
            CLog::Error("资源路径为空错误");
            co_return nullptr;
        }
        std::vector<Ref<Object>>& free = Instance().copies[path];
        // A stored copy may have been destroyed in the meantime, which empties its Ref. Such
        // entries are dropped until a living copy is found.
        while (!free.empty()) {
            const Ref<Object> last = free.back();
            free.pop_back();
            if (last) co_return last;
        }
        co_return co_await AssetbundleModule::LoadPrefab(std::move(path));
    }

    void Return(const std::string& path, const Ref<Object>& copy) {
        if (!copy) return;
        // The room is created again if its object has been destroyed. It is inactive, which hides
        // the copies in it.
        if (!room) {
            room = &Object::Create("AsyncSceneObjectPool");
            room->SetActive(false);
        }
        copy->SetParent(room.Get());
        copies[path].push_back(copy);
    }

private:
    Ref<Object> room;
    std::map<std::string, std::vector<Ref<Object>>> copies;
};

// Sets every value anew, because a reused copy still has the layer and transform of its former
// place.
void Place(Object& copy, Object& parent, Vec3 position = Vec3(0), Vec3 angles = Vec3(0), Vec3 scale = Vec3(1)) {
    copy.SetParent(&parent);
    copy.SetLayerBelow(parent.layer);
    copy.transform.SetPosition(position);
    copy.transform.SetAngles(angles);
    copy.transform.SetScale(scale);
    copy.SetActive(true);
}
}  // namespace

void AsyncSceneObject::Setup(std::string_view newPath, Shown onShown) {
    if (onShown) shown = std::move(onShown);
    std::string wanted = ToLower(newPath);
    // This also holds while the template is still loading; the new callback is then called when
    // that load ends.
    if (wanted == path) return;
    // Must come before the new path is stored, because it returns the old copy under the old path
    // and then clears it.
    Recycle();
    path = wanted;
    loading.Run(&AsyncSceneObject::Load, this, std::move(wanted));
}

Task<> AsyncSceneObject::Load(std::string wanted) {
    copy = co_await FreeCopies::Take(std::move(wanted));
    if (!copy) {
        path.clear();  // so that the next Setup() tries again
        co_return;
    }
    Place(*copy.Get(), object);
    // Emptied before the call, so that a callback which calls Setup() can store a new one.
    const Shown tell = std::exchange(shown, {});
    tell(*copy.Get());
}

void AsyncSceneObject::Recycle() {
    // Cancelled first, so that a load in progress can't deliver a copy after the recycling.
    loading.Cancel();
    FreeCopies::Instance().Return(path, std::exchange(copy, {}));
    path.clear();
}

void AsyncSceneObject::RecycleChildren(const Object& root) {
    for (AsyncSceneObject* each : root.GetAll<AsyncSceneObject>()) each->Recycle();
}

void AsyncEffectNode::Enabled() { tasks.Run(&AsyncEffectNode::Load, this); }

Task<> AsyncEffectNode::Load() {
    copy = co_await FreeCopies::Take(LoadPath);
    if (!copy) co_return;
    if (KeepOriTransProp)
        Place(*copy.Get(), object, OriLocalPos, OriLocalRotation, OriLocalScale);
    else
        Place(*copy.Get(), object);
}

void AsyncEffectNode::Disabled() {
    tasks.Cancel();
    // LoadPath must not change while a copy is shown, or the copy is stored under the wrong
    // template.
    FreeCopies::Instance().Return(LoadPath, std::exchange(copy, {}));
}

}  // namespace common
