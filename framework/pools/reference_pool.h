#pragma once
#include "framework/class_name.h"

#include <memory>
#include <mutex>
#include <string>
#include <typeindex>
#include <unordered_map>
#include <vector>

namespace framework {

/// A small short-lived record that is used again.
class IReference {
public:
    virtual ~IReference() = default;
    /// As new.
    virtual void Clear() = 0;
};

/// Records that wait to be used again, counted by class for the debugger. May be used from any thread.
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

    static void RemoveAll();
    static std::vector<Info> GetAllReferencePoolInfos();

private:
    struct Pool {
        std::vector<std::unique_ptr<IReference>> waiting;
        Info info;
    };
    static std::unique_ptr<IReference> Take(const std::type_info& type);

    static inline std::mutex mutex;
    static inline std::unordered_map<std::type_index, Pool> pools;
};

}  // namespace framework
