#pragma once
#include "engine/core/session.h"
#include "framework/framework.h"

#include <functional>
#include <unordered_set>
#include <utility>
#include <vector>

namespace framework {

/// A pool of reusable elements. The last returned one is handed out first.
template <class T>
class StackPool {
public:
    using Action = std::function<void(T&)>;
    explicit StackPool(Action onGet = {}, Action onRelease = {})
        : onGet(std::move(onGet)), onRelease(std::move(onRelease)) {}

    T Get() {
        T element = Take();
        if (onGet) onGet(element);
        return element;
    }
    void Release(T element) {
        if (onRelease) onRelease(element);
        idle.push_back(std::move(element));
    }

    int CountAll() const { return made; }
    int CountInactive() const { return int(idle.size()); }
    int CountActive() const { return CountAll() - CountInactive(); }

private:
    T Take() {
        if (idle.empty()) {
            ++made;
            return T();
        }
        T last = std::move(idle.back());
        idle.pop_back();
        return last;
    }

    Action onGet, onRelease;
    std::vector<T> idle;
    int made = 0;
};

/// Provides empty lists and sets for short use. They keep the memory that they have allocated before:
///
///     std::vector<int> near = ListPool<int>::Get();
///     ListPool<int>::Release(std::move(near));
template <class Container>
class ContainerPool : public Single<ContainerPool<Container>> {
public:
    static Container Get() { return ContainerPool::Instance().pool.Get(); }
    static void Release(Container container) { ContainerPool::Instance().pool.Release(std::move(container)); }

private:
    StackPool<Container> pool{{}, [](Container& container) { container.clear(); }};
};
template <class T>
using ListPool = ContainerPool<std::vector<T>>;
template <class T>
using HashSetPool = ContainerPool<std::unordered_set<T>>;

}  // namespace framework
