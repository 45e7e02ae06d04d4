#pragma once
#include "engine/core/session.h"
#include "engine/scene/world.h"
#include "framework/framework.h"

namespace framework {

/// Gives a component class its one instance, on an object of its own that outlives the change of scenes. When that was
/// destroyed, the next call makes a new one. The class names the object: `static constexpr std::string_view
/// ObjectName`.
template <class T>
class KeptComponent {
public:
    static T& Instance() {
        Ref<T>& known = Session::Current().Get<Known>().component;
        if (!known) known = &Find();
        return *known.Get();
    }

private:
    struct Known {
        Ref<T> component;
    };

    static T& Find() {
        World& world = World::Instance();
        Object* object = world.Find(T::ObjectName);
        if (!object) object = &Object::Create(std::string(T::ObjectName));
        world.Keep(*object);
        return object->GetOrAdd<T>();
    }
};

}  // namespace framework
