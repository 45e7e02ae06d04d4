#pragma once
#include "framework/class_name.h"

#include <climits>
#include <deque>
#include <memory>
#include <mutex>
#include <string>
#include <typeindex>
#include <unordered_map>
#include <vector>

namespace framework {

/// A small, short-lived object that can be reused.
class IReference {
public:
    virtual ~IReference() = default;
    /// Resets the object to its initial state.
    virtual void Clear() = 0;
};

/// Keeps IReference objects for reuse, and counts them by class for the debugger. Can be used from any thread.
class ReferencePool {
public:
    struct Info {
        std::string Type;
        int Unused = 0, Using = 0, Acquired = 0, Released = 0, Added = 0, Removed = 0;
    };

    template <class T>
    static std::unique_ptr<T> Acquire() {
        std::unique_ptr<IReference> waiting = Take(typeid(T));
        return std::unique_ptr<T>(waiting ? static_cast<T*>(waiting.release()) : new T());
    }
    static void Release(std::unique_ptr<IReference> reference);

    /// Adds `count` new objects of a class to its pool in advance.
    template <class T>
    static void Add(int count) {
        for (; count > 0; --count) Keep(std::make_unique<T>());
    }
    /// Deletes up to `count` unused objects of a class from its pool.
    template <class T>
    static void Remove(int count = INT_MAX) {
        Remove(typeid(T), count);
    }
    static void RemoveAll();
    static std::vector<Info> GetAllReferencePoolInfos();

private:
    struct Pool {
        std::deque<std::unique_ptr<IReference>> waiting;  ///< unused objects, the longest unused one first
        Info info;
    };
    static Pool& Of(const std::type_info& type);
    static std::unique_ptr<IReference> Take(const std::type_info& type);
    static void Keep(std::unique_ptr<IReference> reference);
    static void Remove(const std::type_info& type, int count);

    static inline std::mutex mutex;
    static inline std::unordered_map<std::type_index, Pool> pools;
};

}  // namespace framework
