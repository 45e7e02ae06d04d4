/*
 * Reads the content folder into memory and provides what the other steps share: positions for
 * errors, strict JSON, and parallel work. ReadRooms merges the shared room with that of a game, by
 * the key under which a file is requested rather than by its path. Errors are thrown as Fault,
 * caught by Faults::Try and collected, so one bad file doesn't stop the work on the rest. ForEach
 * runs such work on several threads.
 */
#include "tools/packer/source.h"

#include "engine/content/pack.h"
#include "engine/core/json.h"
#include "engine/core/strings.h"

#include <fmt/format.h>

#include <algorithm>
#include <atomic>
#include <filesystem>
#include <fstream>
#include <set>
#include <thread>

namespace packer {

namespace fs = std::filesystem;

Fault::Fault(std::string_view file, int line, std::string_view reason)
    : std::runtime_error(fmt::format("{}:{}: {}", file, line, reason)) {}

std::string Source::Name() const { return fs::path(path).replace_extension(); }
std::string Source::Bare() const { return fs::path(path).stem(); }
std::string Source::Ending() const { return fs::path(path).extension(); }
std::string Source::Folder() const { return fs::path(path).parent_path(); }
// "ui/Main_IOS/Shop.xml" becomes "ui/Main_IOS/Shop", but "ui/Main/Shop.xml" becomes just "Shop".
std::string Source::TemplateName() const { return path.find("_IOS/") == std::string::npos ? Bare() : Name(); }

int Source::LineAt(size_t place) const {
    return 1 + int(std::count(text.begin(), text.begin() + ptrdiff_t(std::min(place, text.size())), '\n'));
}

int Source::LineOf(std::string_view words) const {
    const size_t place = text.find(words);
    return place == std::string::npos ? 1 : LineAt(place);
}

// The path is part of the hash, so renaming a file changes it too. Passing the result on as
// `before` chains several files into one hash, which then depends on their order.
int64_t Source::Hash(int64_t before) const { return engine::Checksum(text, engine::Checksum(path, before)); }

namespace {
std::vector<Source> ReadFolder(const fs::path& folder, const std::string& room) {
    std::vector<Source> sources;
    for (const auto& entry : fs::recursive_directory_iterator(folder / room)) {
        if (!entry.is_regular_file()) continue;
        std::ifstream file(entry.path(), std::ios::binary);
        sources.push_back(
            {fs::relative(entry.path(), folder / room), std::string(std::istreambuf_iterator<char>(file), {}), room});
    }
    return sources;
}

/// Returns the name by which a file is requested.
std::string KeyOf(const Source& source) {
    // Folder and ending don't count for pictures: "art/a/Coin.svg" and "art/b/coin.png" both have
    // the key "art/coin", so one replaces the other across rooms.
    if (source.IsPicture()) return engine::ToLower("art/" + source.Bare());
    return engine::ToLower(source.Ending() == ".xml" ? source.TemplateName() : source.path);
}
}  // namespace

std::vector<Source> ReadRooms(const std::string& contentFolder, const std::string& game) {
    std::vector<Source> sources = ReadFolder(contentFolder, "common");
    if (game != "common") {
        const std::vector<Source> own = ReadFolder(contentFolder, game);
        std::set<std::string> keys;
        // Lists give no key, so the shared list stays beside the game's own.
        for (const Source& source : own)
            if (!source.IsList()) keys.insert(KeyOf(source));
        std::erase_if(sources, [&](const Source& source) { return keys.contains(KeyOf(source)); });
        sources.insert(sources.end(), own.begin(), own.end());
    }
    // The order of a directory iterator is unspecified, so sorting makes the result repeatable.
    // Being stable, it keeps a shared list before the game's list of the same path.
    std::ranges::stable_sort(sources, {}, &Source::path);
    return sources;
}

namespace {
/// Counts the lines that the parser has read.
struct CountingReader {
    using iterator_category = std::input_iterator_tag;
    using value_type = char;
    using difference_type = ptrdiff_t;
    using pointer = const char*;
    using reference = const char&;

    const char* at;
    // A pointer, because the parser copies the reader and all copies must advance the same count.
    int* line;

    const char& operator*() const { return *at; }
    CountingReader& operator++() {
        *line += *at++ == '\n';
        return *this;
    }
    CountingReader operator++(int) {
        const CountingReader before = *this;
        ++*this;
        return before;
    }
    bool operator==(const CountingReader& other) const { return at == other.at; }
};
}  // namespace

engine::Json ReadJson(const Source& source) {
    using Event = engine::Json::parse_event_t;
    int line = 1;
    // One set of keys for each object that is still open, so {"a": {"a": 1}} is accepted and {"a":
    // 1, "a": 2} is not.
    std::vector<std::set<std::string>> keys;
    const auto watch = [&](int, Event event, engine::Json& parsed) {
        if (event == Event::object_start) keys.emplace_back();
        if (event == Event::object_end) keys.pop_back();
        // This Fault is no nlohmann exception, so it passes the catch below unchanged.
        if (event == Event::key && !keys.back().insert(parsed.get<std::string>()).second)
            throw Fault(source, line, fmt::format("\"{}\" exists twice", parsed.get<std::string>()));
        return true;
    };
    const char* start = source.text.data();
    try {
        return engine::Json::parse(CountingReader{start, &line}, CountingReader{start + source.text.size(), &line},
                                   watch);
    } catch (const nlohmann::json::exception& error) {
        const std::string_view reason = error.what();
        // Cuts off the parser's own prefix with its position, since the Fault already names file
        // and line.
        const size_t place = reason.find("syntax error");
        throw Fault(source, line, reason.substr(place == std::string_view::npos ? 0 : place));
    }
}

void Faults::Add(std::string fault) {
    // Threads of ForEach add faults at the same time. All() takes no lock, so read it only after
    // they have ended.
    const std::lock_guard lock(mutex);
    all.push_back(std::move(fault));
}

// Returns only when all work is done, because each jthread joins when `others` is destroyed. That
// happens before `next` and `run` go, which the threads use. The work may throw nothing but Fault:
// any other exception would leave its thread and end the program.
void ForEach(size_t count, Faults& faults, const std::function<void(size_t)>& work) {
    std::atomic<size_t> next = 0;
    const auto run = [&] {
        // The atomic counter hands out each index once, so a slow item holds up only its own
        // thread.
        for (size_t i = next++; i < count; i = next++) faults.Try([&] { work(i); });
    };
    // hardware_concurrency() may return 0, hence at least one thread. With 3 items on 8 cores
    // there are 3 threads, and with none there are none.
    std::vector<std::jthread> others(std::min<size_t>(count, std::max(1u, std::thread::hardware_concurrency())));
    for (std::jthread& thread : others) thread = std::jthread(run);
}

}  // namespace packer
