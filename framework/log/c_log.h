/*
 * Filters log lines and turns their values into text for the engine's console. A tagged line must
 * pass IsOn, which combines the main switch with a mask of tags; then Join converts the values
 * with ToLogText, and a private Write method passes the line on. The switch and the mask are
 * atomics shared by all callers. Sys, LogProcedure and Warning look only at the switch, and Error
 * at neither.
 */
#pragma once
#include "engine/core/console.h"
#include "engine/core/enum_names.h"
#include "engine/core/strings.h"
#include "framework/framework.h"

#include <atomic>
#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>

namespace framework {

/// The topic of a log line. Each can be switched on and off separately.
enum class LogTAG : int32_t {
    AssetBundles = 1 << 0,
    Audio = 1 << 1,
    Config = 1 << 2,
    GameModel = 1 << 3,
    Download = 1 << 4,
    Effect = 1 << 5,
    Fsm = 1 << 6,
    Lang = 1 << 7,
    NetWork = 1 << 8,
    Time = 1 << 9,
    UI = 1 << 10,
    Report = 1 << 11,
    // Bit 12 belongs to no tag. Masks are made of these numbers, so changing one changes what an
    // existing mask selects.
    Login = 1 << 13,
    Patch = 1 << 14,
    SDK = 1 << 15,
    Ads = 1 << 16,
    GFDefault = 1 << 17,
    GameTAG1 = 1 << 18,
    GameTAG2 = 1 << 19,
    GameTAG3 = 1 << 20,
    GameTAG4 = 1 << 21,
    GameTAG5 = 1 << 22,
    GameTAG6 = 1 << 23,
    AssetBundlesDetailed = 1 << 24,
};
// A new tag needs an entry here and a higher count.
constexpr NameTable<LogTAG, 24> NamesOf(LogTAG) {
    using enum LogTAG;
    return {{{AssetBundles, "AssetBundles"},
             {Audio, "Audio"},
             {Config, "Config"},
             {GameModel, "GameModel"},
             {Download, "Download"},
             {Effect, "Effect"},
             {Fsm, "Fsm"},
             {Lang, "Lang"},
             {NetWork, "NetWork"},
             {Time, "Time"},
             {UI, "UI"},
             {Report, "Report"},
             {Login, "Login"},
             {Patch, "Patch"},
             {SDK, "SDK"},
             {Ads, "Ads"},
             {GFDefault, "GFDefault"},
             {GameTAG1, "GameTAG1"},
             {GameTAG2, "GameTAG2"},
             {GameTAG3, "GameTAG3"},
             {GameTAG4, "GameTAG4"},
             {GameTAG5, "GameTAG5"},
             {GameTAG6, "GameTAG6"},
             {AssetBundlesDetailed, "AssetBundlesDetailed"}}};
}

namespace detail {
template <class T>
std::string ToLogText(const T& value) {
    // The order of the tests matters: bool is integral too and would give 1, and nullptr must be
    // caught before a string_view is built from it. A char counts as integral, so 'A' gives 65. A
    // char pointer must not be null, and types without a branch of their own must convert to
    // double.
    if constexpr (std::same_as<T, bool>)
        return value ? "True" : "False";
    else if constexpr (std::same_as<T, std::nullptr_t>)
        return "null";
    else if constexpr (std::is_convertible_v<T, std::string_view>)
        return std::string(std::string_view(value));
    else if constexpr (std::is_enum_v<T>)
        return std::string(ToName(value));
    else if constexpr (std::integral<T>)
        return std::to_string(value);
    else
        return ToText(double(value));
}
}  // namespace detail

/// The application's log. Adds time, frame, tag and colours to the lines of the engine's console, and joins values by
/// commas. Can be used from any thread. A line that is switched off costs only one test.
class CLog {
public:
    /// Whether anything but errors is written to the log. Errors are always written.
    static inline std::atomic<bool> IsShowLog = true;
    // Unlike setting IsShowLog directly, this also writes a line about the change, even when it
    // switches the log off.
    static void SetIsShowLog(bool on);

    /// Sets which tags are written, as a sum of LogTAG values. AssetBundlesDetailed is off by default.
    static void ActiveLogTag(int32_t mask) { activeTags = mask; }
    // Each bit of the tag must be set. With the mask 128 + 2, Lang and Audio are on, and UI = 1024
    // is off.
    static bool IsOn(LogTAG tag) { return IsShowLog && (activeTags & int32_t(tag)) == int32_t(tag); }

    template <class... Values>
    static void Log(LogTAG tag, const Values&... values) {
        // The values become text only after the test, but the caller has already evaluated the
        // arguments.
        if (IsOn(tag)) WriteTagged(tag, {}, Join(values...));
    }
    // If the first argument is a LogTAG, the overload above is chosen, so it is taken as the tag
    // and not as a value.
    template <class... Values>
    static void Log(const Values&... values) {
        Log(LogTAG::GameTAG1, values...);
    }
    /// Writes a line in a colour given by six hexadecimal digits.
    template <class... Values>
    static void LogByColor(LogTAG tag, std::string_view colour, const Values&... values) {
        if (IsOn(tag)) WriteTagged(tag, colour, Join(values...));
    }
    template <class... Values>
    static void LogByColor(std::string_view colour, const Values&... values) {
        LogByColor(LogTAG::GameTAG1, colour, values...);
    }
    template <class... Values>
    static void NetLog(const Values&... values) {
        LogByColor(LogTAG::NetWork, "D95BA5", values...);
    }
    template <class... Values>
    static void ReportLog(const Values&... values) {
        LogByColor(LogTAG::Report, "00FF00", values...);
    }
    template <class... Values>
    static void GFDefaultLog(const Values&... values) {
        Log(LogTAG::GFDefault, values...);
    }

    template <class... Values>
    static void Sys(const Values&... values) {
        // No tag applies here, so ActiveLogTag can't hide these lines.
        if (IsShowLog) WritePlain("<color=#FF8000>[SYS:]" + Join(values...) + "</color>");
    }
    template <class... Values>
    static void LogProcedure(const Values&... values) {
        // The [Fsm:] is plain text; LogTAG::Fsm doesn't control this line.
        if (IsShowLog) WritePlain("<color=#4688BC>[Fsm:]" + Join(values...) + "</color>");
    }
    template <class... Values>
    static void Warning(const Values&... values) {
        if (IsShowLog) WriteWarning(Join(values...));
    }
    template <class... Values>
    static void Error(const Values&... values) {
        WriteError(Join(values...));
    }

private:
    template <class... Values>
    static std::string Join(const Values&... values) {
        // The separator is empty before the first value and a comma afterwards: "a", 1 and true
        // give "a, 1, True". Without values the text is empty.
        std::string text;
        const char* separator = "";
        ((text += separator, text += detail::ToLogText(values), separator = ", "), ...);
        return text;
    }
    static void WriteTagged(LogTAG tag, std::string_view colour, const std::string& message);
    static void WritePlain(std::string line);
    static void WriteWarning(const std::string& message);
    static void WriteError(const std::string& message);

    // Bits 0 to 23 are set, which leaves out AssetBundlesDetailed at bit 24.
    static inline std::atomic<int32_t> activeTags = 0xFFFFFF;
};

}  // namespace framework
