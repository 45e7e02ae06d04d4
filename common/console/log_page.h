#pragma once
#include "common/common.h"
#include "engine/core/console.h"
#include "engine/core/session.h"
#include "framework/pools/reference_pool.h"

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

    struct LogNode : IReference {
        int64_t number = 0;
        Severity severity{};
        std::string text;

        void Clear() override { text.clear(); }
    };
    /// The newest ones, the oldest of them first.
    std::vector<LogNode> GetRecentLogs(size_t count) const;
    /// Among those that are kept.
    bool HasErrors() const;

private:
    static constexpr size_t maxLine = 100;

    void Take(const Console::Line& line);
    void DrawFilters(const std::vector<LogNode>& all);
    void DrawList(const std::vector<LogNode>& all);
    void DrawSelected(const std::vector<LogNode>& all) const;

    mutable std::mutex mutex;  // lines come from every thread
    std::deque<std::unique_ptr<LogNode>> entries;
    int64_t lastNumber = 0;
    std::optional<int64_t> selected;
    int listener;
};

}  // namespace common
