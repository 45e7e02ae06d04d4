#pragma once
#include "engine/core/session.h"
#include "engine/scene/world.h"
#include "framework/framework.h"

namespace framework {

/// Makes a component class a singleton on an object of its own, which survives scene changes. If the object was
/// destroyed, the next call of Instance() creates a new one. The class sets the object's name: `static constexpr
/// std::string_view ObjectName`.
template <class T>
class SingletonComponent {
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
