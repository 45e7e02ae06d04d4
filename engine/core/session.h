#pragma once
#include "engine/core/ref.h"

#include <memory>
#include <vector>

namespace engine {

/// Owns the application's singletons and destroys them in reverse order of creation. Games have SingleClass instead.
///
///     class FileWriter : public Single<FileWriter> { ... };
///     FileWriter::Instance().Finish();
class Session {
public:
    Session();
    ~Session();
    Session(const Session&) = delete;
    Session& operator=(const Session&) = delete;

    /// Returns the newest session that still exists. There must be one.
    static Session& Current();

    template <class T>
    T& Get() {
        static const size_t type = nextType++;
        Held* held = Find(type);
        if (!held) held = Keep(type, std::unique_ptr<Held>(new Holder<T>()));
        return static_cast<Holder<T>*>(held)->object;
    }

private:
    struct Held {
        size_t type = 0;
        virtual ~Held() = default;
    };
    template <class T>
    struct Holder : Held {
        T object;
        ~Holder() override {
            if constexpr (std::is_base_of_v<Tracked, T>) object.Vanish();
        }
    };

    Held* Find(size_t type) const { return type < byType.size() ? byType[type] : nullptr; }
    Held* Keep(size_t type, std::unique_ptr<Held> made);

    static inline size_t nextType = 0;
    static inline Session* current = nullptr;
    Session* outer;
    std::vector<Held*> byType;
    std::vector<std::unique_ptr<Held>> inOrder;
};

/// Base class of singletons. Instance() creates the object on first use, and the end of the session destroys it.
template <class T>
class Single {
public:
    static T& Instance() { return Session::Current().Get<T>(); }

protected:
    Single() = default;
    ~Single() = default;
};

}  // namespace engine
