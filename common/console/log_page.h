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

/// Shows the last lines of the log, the newest at the end. Lines can be hidden by severity, and one line can be shown
/// in full and copied. The filters are kept for the next run.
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
    /// Returns the newest lines, the oldest of them first.
    std::vector<LogNode> GetRecentLogs(size_t count) const;
    /// Whether there is an error among the lines that are kept.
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
