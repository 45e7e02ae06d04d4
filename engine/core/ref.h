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

/// Base class of objects that may be destroyed before a callback reaches them: scene objects, components, screens.
class Tracked {
public:
    Tracked() : slot(Table().Add(this)) {}
    Tracked(const Tracked&) = delete;
    Tracked& operator=(const Tracked&) = delete;
    virtual ~Tracked() { Vanish(); }

    /// Makes every Ref to this object false and silences every Delegate it owns.
    void Vanish() {
        if (slot.generation) Table().Remove(std::exchange(slot, {}));
    }

    /// Makes every existing Ref to this object false and silences every Delegate it owns. New ones work as usual.
    void InvalidateReferences() {
        Vanish();
        slot = Table().Add(this);
    }

private:
    template <class>
    friend class Ref;

    struct Slot {
        uint32_t index = 0;
        uint32_t generation = 0;  ///< 0 refers to nothing
        bool operator==(const Slot&) const = default;
    };

    /// Maps slots to living objects. A slot is reused under a new generation, so that old references stay invalid.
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

/// A weak reference. It turns false when its object is destroyed, and still compares equal to other references to it.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(T* object) : slot(object ? static_cast<Tracked*>(object)->slot : Tracked::Slot{}) {}
    template <class Derived>
        requires std::is_base_of_v<T, Derived>
    Ref(const Ref<Derived>& other) : slot(other.slot) {}

    T* Get() const { return static_cast<T*>(Tracked::Table().Find(slot)); }
    /// Throws if the object is gone. Only the caller's current step fails then, not the whole game.
    T* operator->() const {
        if (T* object = Get()) return object;
        throw std::logic_error(std::string("access to a deleted object of type ") + typeid(T).name());
    }
    explicit operator bool() const { return Get() != nullptr; }
    bool operator==(const Ref&) const = default;
    bool operator==(std::nullptr_t) const { return !Get(); }

private:
    template <class>
    friend class Ref;
    Tracked::Slot slot;
};

/// Deletes a tracked object after invalidating its references, so that no callback reaches a half-destroyed object.
struct VanishFirst {
    void operator()(Tracked* object) const {
        object->Vanish();
        delete object;
    }
};
template <class T>
using Owned = std::unique_ptr<T, VanishFirst>;

}  // namespace engine
