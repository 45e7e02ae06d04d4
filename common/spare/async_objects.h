#pragma once
#include "common/common.h"
#include "engine/core/delegate.h"
#include "engine/core/describe.h"
#include "engine/core/task.h"
#include "engine/scene/object.h"

#include <string>
#include <string_view>

namespace common {

/// Shows a copy of a template that is chosen while the game runs. The first copy of a template appears some frames
/// later. Copies that are no longer shown are reused.
///
///     seat.Setup("prefabs/flower");
///     seat.Recycle();
class AsyncSceneObject : public Component {
public:
    using Shown = Delegate<void(Object&)>;

    /// Shows a copy of this template instead of the current one, and calls `onShown` once when it appears. If the
    /// template is already chosen, `onShown` is kept for the next copy that appears.
    void Setup(std::string_view path, Shown onShown = {});
    void Recycle();
    /// Recycles the copies of all AsyncSceneObjects on or below an object, including hidden ones.
    static void RecycleChildren(const Object& root);

private:
    Task<> Load(std::string wanted);

    std::string path;  ///< in lowercase, because letter case doesn't matter in paths
    Ref<Object> copy;
    Shown shown;
    TaskScope loading;
};
DESCRIBE(AsyncSceneObject)

/// Shows a copy of its template while it is enabled.
class AsyncEffectNode : public Component {
public:
    std::string LoadPath;
    bool KeepOriTransProp = true;  ///< true: the Ori... fields place the copy; false: it is exactly at this object
    Vec3 OriLocalPos{0}, OriLocalRotation{0}, OriLocalScale{1};

private:
    void Enabled() override;
    void Disabled() override;
    Task<> Load();

    Ref<Object> copy;
};
DESCRIBE(AsyncEffectNode, LoadPath, KeepOriTransProp, OriLocalPos, OriLocalRotation, OriLocalScale)

}  // namespace common
