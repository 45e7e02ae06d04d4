#include "engine/core/session.h"

#include <cassert>

namespace engine {

Session::Session() : outer(current) { current = this; }

Session::~Session() {
    // A destructor may still use singletons that were created earlier, so each stays in the table until it is
    // destroyed. If a destructor creates a singleton, that one is destroyed next.
    while (!inOrder.empty()) {
        std::unique_ptr<Held> last = std::move(inOrder.back());
        inOrder.pop_back();
        const size_t type = last->type;
        last.reset();
        byType[type] = nullptr;
    }
    current = outer;
}

Session& Session::Current() {
    assert(current && "create a Session first");
    return *current;
}

Session::Held* Session::Keep(size_t type, std::unique_ptr<Held> made) {
    if (type >= byType.size()) byType.resize(type + 1);
    made->type = type;
    return byType[type] = inOrder.emplace_back(std::move(made)).get();
}

}  // namespace engine
