#pragma once
#include <fmt/format.h>

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

enum class Severity { Info, Warning, Error, Exception };

/// The application's log. Each line goes to the listeners (a log collector, a test) and to the terminal. May be used
/// from any thread.
class Console {
public:
    struct Line {
        Severity severity;
        std::string text;
    };
    using Listener = std::function<void(const Line&)>;

    template <class... Values>
    static void Info(fmt::format_string<Values...> text, Values&&... values) {
        Write(Severity::Info, fmt::format(text, std::forward<Values>(values)...));
    }
    template <class... Values>
    static void Warning(fmt::format_string<Values...> text, Values&&... values) {
        Write(Severity::Warning, fmt::format(text, std::forward<Values>(values)...));
    }
    template <class... Values>
    static void Error(fmt::format_string<Values...> text, Values&&... values) {
        Write(Severity::Error, fmt::format(text, std::forward<Values>(values)...));
    }

    static void Write(Severity severity, std::string text);

    /// Whether the terminal also shows Info lines, not only warnings and errors.
    static inline bool isTalkative = false;

    /// Adds a listener and returns its id. It is called on the thread that logs, but not for lines it logs itself.
    static int Listen(Listener listener);
    /// Removes a listener. When this returns, no other thread is still calling it.
    static void StopListening(int id);
};

/// Collects all lines logged during its lifetime, so that tests can check them.
class ConsoleRecord {
public:
    ConsoleRecord();
    ~ConsoleRecord();
    ConsoleRecord(const ConsoleRecord&) = delete;
    ConsoleRecord& operator=(const ConsoleRecord&) = delete;

    std::vector<Console::Line> Lines() const;
    /// Returns how many of the collected lines contain these words and have at least this severity.
    int Count(std::string_view words, Severity least = Severity::Info) const;

private:
    struct Shared;
    std::shared_ptr<Shared> shared;
    int id;
};

}  // namespace engine
