#pragma once
#include "common/common.h"
#include "engine/core/console.h"
#include "engine/core/session.h"

#include <cstdint>
#include <deque>
#include <mutex>
#include <optional>
#include <string>
#include <vector>

namespace common {

/// The last lines of the log, the newest at the end. Kinds of lines can be hidden, and one can be read as a whole and
/// copied. What is hidden stays so in the next run.
class LogPage : public Single<LogPage> {
public:
    LogPage();
    ~LogPage();

    void Draw();

    struct Entry {
        int64_t number = 0;
        Severity severity{};
        std::string text;
    };
    /// The newest ones, the oldest of them first.
    std::vector<Entry> GetRecentLogs(size_t count) const;
    /// Among those that are kept.
    bool HasErrors() const;

private:
    static constexpr size_t maxLine = 500;

    void Take(const Console::Line& line);
    void DrawFilters(const std::vector<Entry>& all);
    void DrawList(const std::vector<Entry>& all);
    void DrawSelected(const std::vector<Entry>& all) const;

    mutable std::mutex mutex;  // lines come from every thread
    std::deque<Entry> entries;
    int64_t lastNumber = 0;
    std::optional<int64_t> selected;
    int listener;
};

}  // namespace common
