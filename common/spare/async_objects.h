#pragma once
#include "common/common.h"
#include "engine/core/delegate.h"
#include "engine/core/describe.h"
#include "engine/core/task.h"
#include "engine/scene/object.h"

#include <string>
#include <string_view>

namespace common {

/// Shows a copy of a template that is chosen while the game runs. The first copy of each comes some frames later; those
/// that nobody shows any more are used again.
///
///     seat.Setup("prefabs/flower");
///     seat.Recycle();
class AsyncSceneObject : public Component {
public:
    using Shown = Delegate<void(Object&)>;

    /// Nothing happens when it is that one already; then `onShown` waits for the next.
    void Setup(std::string_view path, Shown onShown = {});
    void Recycle();
    /// Of all that lie below an object, hidden ones too.
    static void RecycleChildren(const Object& root);

private:
    Task<> Load(std::string wanted);

    std::string path;  ///< in small letters, as all paths compare
    Ref<Object> copy;
    Shown shown;
    TaskScope loading;
};
DESCRIBE(AsyncSceneObject)

/// Shows a copy of its template while it is enabled.
class AsyncEffectNode : public Component {
public:
    std::string LoadPath;
    bool KeepOriTransProp = true;  ///< it stands as the following say; else just where this object is
    Vec3 OriLocalPos{0}, OriLocalRotation{0}, OriLocalScale{1};

private:
    void Enabled() override;
    void Disabled() override;
    Task<> Load();

    Ref<Object> copy;
};
DESCRIBE(AsyncEffectNode, LoadPath, KeepOriTransProp, OriLocalPos, OriLocalRotation, OriLocalScale)

}  // namespace common
