/*
 * Prints log lines to stderr, then passes them to the listeners under one shared lock. Write walks
 * a copy of the listener map, so callbacks may change the original meanwhile. ConsoleRecord
 * registers such a listener, which appends to storage with a mutex of its own.
 */
#include "engine/core/console.h"

#include "engine/core/colour_tags.h"

#include <algorithm>
#include <cstdio>
#include <map>
#include <memory>
#include <mutex>
#include <utility>

namespace engine {

namespace {
/// The mutex stays locked during the calls, so that no listener is destroyed while it runs. It is recursive because
/// listeners may log, and add or remove listeners.
struct Listeners {
    std::recursive_mutex mutex;
    std::map<int, std::shared_ptr<Console::Listener>> byId;
    int lastId = 0;
    // The listener in the innermost call, or null when none runs.
    const Console::Listener* running = nullptr;
};

Listeners& All() {
    static Listeners listeners;
    return listeners;
}

void Print(Severity severity, const std::string& text) {
    // Indexed by Severity, so the order must match the enumeration.
    static constexpr const char* marks[] = {"", "warning: ", "error: ", "exception: "};
    std::fprintf(stderr, "%s%s\n", marks[int(severity)], WithoutColours(text).c_str());
}
}  // namespace

void Console::Write(Severity severity, std::string text) {
    if (severity > Severity::Info || isTalkative) Print(severity, text);

    const Line line{severity, std::move(text)};
    auto& [mutex, byId, lastId, running] = All();
    const std::lock_guard lock(mutex);
    // The copy shares ownership, so a listener that removes itself lives until its call has
    // returned.
    for (const auto& [id, listener] : std::map(byId)) {
        // The second test skips listeners removed since the copy was made.
        if (listener.get() == running || !byId.contains(id)) continue;
        // A listener that logs causes a nested Write, which must put this value back for the outer
        // one.
        const Listener* before = std::exchange(running, listener.get());
        (*listener)(line);
        running = before;
    }
}

int Console::Listen(Listener listener) {
    std::lock_guard lock(All().mutex);
    // Ids count up from 1 and aren't reused after removal.
    All().byId[++All().lastId] = std::make_shared<Listener>(std::move(listener));
    return All().lastId;
}

void Console::StopListening(int id) {
    std::lock_guard lock(All().mutex);
    All().byId.erase(id);
}

struct ConsoleRecord::Shared {
    std::mutex mutex;
    std::vector<Console::Line> lines;
};

ConsoleRecord::ConsoleRecord() : shared(std::make_shared<Shared>()) {
    // Captures the shared storage instead of this, so the callback doesn't depend on the record's
    // address.
    id = Console::Listen([shared = shared](const Console::Line& line) {
        std::lock_guard lock(shared->mutex);
        shared->lines.push_back(line);
    });
}

ConsoleRecord::~ConsoleRecord() { Console::StopListening(id); }

std::vector<Console::Line> ConsoleRecord::Lines() const {
    std::lock_guard lock(shared->mutex);
    return shared->lines;
}

int ConsoleRecord::Count(std::string_view words, Severity least) const {
    std::lock_guard lock(shared->mutex);
    return int(std::ranges::count_if(shared->lines, [&](const Console::Line& line) {
        // Empty words match every line, which leaves only the severity to decide.
        return line.severity >= least && line.text.find(words) != std::string::npos;
    }));
}

}  // namespace engine
