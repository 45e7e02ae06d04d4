#pragma once
#include "engine/core/main_thread.h"

#include <cstdint>
#include <memory>
#include <stdexcept>
#include <string>
#include <type_traits>
#include <typeinfo>
#include <utility>
#include <vector>

namespace engine {

/// Base of everything that may be gone when a callback arrives: scene objects, components, screens.
class Tracked {
public:
    Tracked() : slot(Table().Add(this)) {}
    Tracked(const Tracked&) = delete;
    Tracked& operator=(const Tracked&) = delete;
    virtual ~Tracked() { Vanish(); }

    /// From now on every Ref is false and every Delegate silent.
    void Vanish() {
        if (slot.generation) Table().Remove(std::exchange(slot, {}));
    }

    /// The same for all who know it by now. Who gets to know it from here on finds it living.
    void StartAnew() {
        Vanish();
        slot = Table().Add(this);
    }

private:
    template <class>
    friend class Ref;

    struct Slot {
        uint32_t index = 0;
        uint32_t generation = 0;  ///< 0 names nothing
        bool operator==(const Slot&) const = default;
    };

    /// Every living object by slot; a slot is used again under a new generation.
    class LiveTable {
    public:
        Slot Add(Tracked* object) {
            if (free.empty()) {
                entries.push_back({object, 1});
                return {uint32_t(entries.size() - 1), 1};
            }
            const uint32_t index = free.back();
            free.pop_back();
            entries[index].object = object;
            return {index, entries[index].generation};
        }

        void Remove(Slot slot) {
            entries[slot.index] = {nullptr, slot.generation + 1};
            free.push_back(slot.index);
        }

        Tracked* Find(Slot slot) const {
            if (slot.generation == 0 || entries[slot.index].generation != slot.generation) return nullptr;
            return entries[slot.index].object;
        }

    private:
        struct Entry {
            Tracked* object;
            uint32_t generation;
        };
        std::vector<Entry> entries;
        std::vector<uint32_t> free;
    };

    static LiveTable& Table() {
        AssertMainThread();
        static LiveTable table;
        return table;
    }

    Slot slot;
};

/// A weak reference: false once its object is destroyed, still equal to other references to it.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(T* object) : slot(object ? static_cast<Tracked*>(object)->slot : Tracked::Slot{}) {}
    template <class Derived>
        requires std::is_base_of_v<T, Derived>
    Ref(const Ref<Derived>& other) : slot(other.slot) {}

    T* Get() const { return static_cast<T*>(Tracked::Table().Find(slot)); }
    /// Throws when there is nothing any more, or never was: that costs the caller his step, not the player his game.
    T* operator->() const {
        if (T* object = Get()) return object;
        throw std::logic_error(std::string("nothing left of a ") + typeid(T).name());
    }
    explicit operator bool() const { return Get() != nullptr; }
    bool operator==(const Ref&) const = default;
    bool operator==(std::nullptr_t) const { return !Get(); }

private:
    template <class>
    friend class Ref;
    Tracked::Slot slot;
};

/// The owner of a tracked object: it vanishes before its destructor begins.
struct VanishFirst {
    void operator()(Tracked* object) const {
        object->Vanish();
        delete object;
    }
};
template <class T>
using Owned = std::unique_ptr<T, VanishFirst>;

}  // namespace engine
