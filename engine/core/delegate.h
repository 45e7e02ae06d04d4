#pragma once
#include "engine/core/ref.h"

#include <functional>
#include <utility>

namespace engine {

template <class Signature>
class Delegate;

/// A callback with an owner. It does nothing once the owner is gone. Delegates made from the same object and method are
/// equal, so that a handler can be removed again.
///
///     MsgDispatcher::AddEventListener("GamePause", Bind<&LevelUI::OnGamePause>(this));
///     Delegate<void()>(this, [this] { Refresh(); })   // equal to its own copies only
template <class... Args>
class Delegate<void(Args...)> {
    using Call = std::function<void(Args...)>;

public:
    Delegate() = default;

    template <class Function>
    Delegate(Tracked* owner, Function function)
        : owner(owner), function(std::make_shared<Call>(Call(std::move(function)))) {}

    template <auto Method, class Owner>
    static Delegate To(Owner* owner) {
        Delegate result;
        result.owner = owner;
        result.method = &methodKey<Method>;
        result.function =
            std::make_shared<Call>(Call([owner](Args... args) { (owner->*Method)(std::forward<Args>(args)...); }));
        return result;
    }

    void operator()(Args... args) const {
        if (!owner) return;
        const auto running = function;  // the handler may destroy this delegate
        (*running)(std::forward<Args>(args)...);
    }
    explicit operator bool() const { return bool(owner); }
    bool operator==(const Delegate& other) const {
        return owner == other.owner && method == other.method && (method || function == other.function);
    }

private:
    template <auto Method>
    static inline char methodKey = 0;  ///< its address identifies the method

    Ref<Tracked> owner;
    const char* method = nullptr;
    std::shared_ptr<Call> function;
};

namespace detail {
template <class>
struct MethodTraits;
template <class Owner, class... Args>
struct MethodTraits<void (Owner::*)(Args...)> {
    using Type = Delegate<void(Args...)>;
};
template <class Owner, class... Args>
struct MethodTraits<void (Owner::*)(Args...) const> : MethodTraits<void (Owner::*)(Args...)> {};
}  // namespace detail

/// Creates a delegate that calls a method, as long as its owner exists: Bind<&LevelUI::OnGamePause>(this)
template <auto Method, class Owner>
auto Bind(Owner* owner) {
    return detail::MethodTraits<decltype(Method)>::Type::template To<Method>(owner);
}

}  // namespace engine
