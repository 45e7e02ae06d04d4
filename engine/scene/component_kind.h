#pragma once
#include "engine/core/describe.h"
#include "engine/scene/component.h"
#include "engine/scene/fields.h"

#include <string_view>

namespace engine {

/// Describes a component class: how to create an instance, which methods it overrides, and its described fields.
struct ComponentKind {
    std::string_view name;  ///< empty when the class has no description
    Component* (*make)() = nullptr;
    bool steps = false, fixedSteps = false, lateSteps = false, watchesSize = false;

    /// Sets a field to the value written in a template. Returns false if it doesn't exist or the value doesn't fit.
    bool (*readField)(Component&, std::string_view field, const FieldText&) = nullptr;
    void (*copyFields)(const Component& from, Component& to, const CopyMap&) = nullptr;
    void (*showFields)(const Component&, FieldViewer&) = nullptr;
};

namespace detail {
template <class Method>
constexpr bool isComponentsOwn = false;
template <class... Args>
constexpr bool isComponentsOwn<void (Component::*)(Args...)> = true;

/// Detects which of the protected methods a class overrides: the type of &T::Step names the last class that overrides
/// it, and a private override cannot be accessed at all.
template <class T>
struct Hooks : T {
    template <class H = Hooks>
    static constexpr bool Steps() {
        return !requires { requires isComponentsOwn<decltype(&H::Step)>; };
    }
    template <class H = Hooks>
    static constexpr bool FixedSteps() {
        return !requires { requires isComponentsOwn<decltype(&H::FixedStep)>; };
    }
    template <class H = Hooks>
    static constexpr bool LateSteps() {
        return !requires { requires isComponentsOwn<decltype(&H::LateStep)>; };
    }
    template <class H = Hooks>
    static constexpr bool WatchesSize() {
        return !requires { requires isComponentsOwn<decltype(&H::SizeChanged)>; };
    }
};
}  // namespace detail

template <class T>
const ComponentKind& KindOf() {
    static const ComponentKind kind = [] {
        ComponentKind made;
        made.make = []() -> Component* { return new T(); };
        made.steps = detail::Hooks<T>::Steps();
        made.fixedSteps = detail::Hooks<T>::FixedSteps();
        made.lateSteps = detail::Hooks<T>::LateSteps();
        made.watchesSize = detail::Hooks<T>::WatchesSize();
        if constexpr (Described<T>) {
            made.name = NameOf(RecordType<T>());
            made.readField = [](Component& component, std::string_view name, const FieldText& text) {
                bool isRead = false;
                ForEachField<T>([&](std::string_view each, auto field) {
                    if (each == name) isRead = ReadField(text, static_cast<T&>(component).*field);
                });
                return isRead;
            };
            made.copyFields = [](const Component& from, Component& to, const CopyMap& copies) {
                ForEachField<T>([&](std::string_view, auto field) {
                    CopyField(static_cast<const T&>(from).*field, static_cast<T&>(to).*field, copies);
                });
            };
            made.showFields = [](const Component& component, FieldViewer& viewer) {
                ForEachField<T>([&](std::string_view name, auto field) {
                    viewer.Show(name, FieldToText(static_cast<const T&>(component).*field));
                });
            };
        }
        return made;
    }();
    return kind;
}

/// The component classes that templates can name in <Add type="...">. Each library registers its own in one function.
class ComponentKinds {
public:
    template <class T>
    static void Register() {
        Register(KindOf<T>());
    }
    static void Register(const ComponentKind& kind);
    static const ComponentKind* Find(std::string_view name);
};

}  // namespace engine
