#pragma once
#include "engine/core/delegate.h"
#include "engine/core/guarded.h"

#include <vector>

namespace engine {

/// The handlers of one event, called in the order in which they were added. A handler added twice is called twice;
/// Remove takes the last equal one. Handlers added during a call are called from the next call on, handlers removed
/// during a call are skipped at once. If a handler throws, the others are still called.
template <class... Args>
class Handlers {
public:
    using Handler = Delegate<void(Args...)>;

    void Add(Handler handler) { entries.push_back({std::move(handler)}); }

    void Remove(const Handler& handler) {
        for (size_t i = entries.size(); i-- > 0;)
            if (!entries[i].isRemoved && entries[i].handler == handler) return RemoveAt(i);
    }

    void Clear() {
        for (size_t i = entries.size(); i-- > 0;) RemoveAt(i);
    }

    bool IsEmpty() const {
        for (const Entry& entry : entries)
            if (!entry.isRemoved && entry.handler) return false;
        return true;
    }

    void operator()(Args... args) {
        const std::shared_ptr<int> depth = running;
        ++*depth;
        for (size_t i = 0, count = entries.size(); i < count; ++i) {
            if (entries[i].isRemoved) continue;
            const Handler handler = entries[i].handler;  // the handler may add others, or destroy this list
            Guarded([&] { handler(args...); }, "a handler");
            if (depth.use_count() <= *depth) return;  // only calls still hold the counter: this list was destroyed
        }
        if (--*depth == 0) std::erase_if(entries, [](const Entry& entry) { return entry.isRemoved || !entry.handler; });
    }

private:
    struct Entry {
        Handler handler;
        bool isRemoved = false;
    };

    void RemoveAt(size_t i) {
        if (*running)
            entries[i].isRemoved = true;
        else
            entries.erase(entries.begin() + i);
    }

    std::vector<Entry> entries;
    std::shared_ptr<int> running = std::make_shared<int>(0);  ///< how many calls are in progress
};

}  // namespace engine
