#pragma once
#include <fmt/format.h>

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

enum class Severity { Info, Warning, Error, Exception };

/// Where every line of the application ends up: whoever listens (a collector of logs, a test), and the terminal. May be
/// used from any thread.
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

    /// The terminal shows everything, and not only what went wrong.
    static inline bool isTalkative = false;

    /// The listener is called on the thread that wrote the line. What it writes itself reaches only the others.
    static int Listen(Listener listener);
    /// Afterwards no thread is in a call of it any more.
    static void StopListening(int id);
};

/// Collects what is written while it lives: the way tests ask which lines a fault has left.
class ConsoleRecord {
public:
    ConsoleRecord();
    ~ConsoleRecord();
    ConsoleRecord(const ConsoleRecord&) = delete;
    ConsoleRecord& operator=(const ConsoleRecord&) = delete;

    std::vector<Console::Line> Lines() const;
    /// How many lines of this severity or above contain the words.
    int Count(std::string_view words, Severity least = Severity::Info) const;

private:
    struct Shared;
    std::shared_ptr<Shared> shared;
    int id;
};

}  // namespace engine
