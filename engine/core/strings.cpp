/*
 * Parses, formats and cuts text independently of the machine's language. ParseNumber relies on
 * Trim and in turn serves Fill, which reads its placeholder numbers with it. Split and Trim return
 * views into the caller's text, which must outlive them, while the functions that change text
 * return new strings.
 */
#include "engine/core/strings.h"

#include <algorithm>
#include <charconv>
#include <cstdint>

namespace engine {

namespace {
// Changes only A to Z, so the bytes of other UTF-8 letters stay as they are.
char Lower(char letter) { return letter >= 'A' && letter <= 'Z' ? char(letter + 32) : letter; }
}  // namespace

template <class Number>
std::optional<Number> ParseNumber(std::string_view text) {
    text = Trim(text);
    // std::from_chars doesn't accept a plus sign, so it is removed here. In "+-5" it stays, which
    // makes the parse fail instead of giving -5.
    if (text.size() > 1 && text[0] == '+' && text[1] != '-') text.remove_prefix(1);
    Number value{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    // The second check refuses trailing text: "12px" stops after 2, before the end.
    if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
    return value;
}
template std::optional<int32_t> ParseNumber(std::string_view);
template std::optional<uint32_t> ParseNumber(std::string_view);
template std::optional<int64_t> ParseNumber(std::string_view);
template std::optional<uint64_t> ParseNumber(std::string_view);
template std::optional<float> ParseNumber(std::string_view);
template std::optional<double> ParseNumber(std::string_view);

std::string ToText(double value) {
    char buffer[64];
    // Without a precision, to_chars writes the shortest text that reads back as the same number,
    // and that fits easily.
    const auto end = std::to_chars(buffer, buffer + sizeof buffer, value).ptr;
    return std::string(buffer, end);
}

std::string Fill(std::string_view text, const std::vector<std::string>& values) {
    std::string result;
    while (!text.empty()) {
        const size_t open = text.find('{');
        result += text.substr(0, open);
        if (open == std::string_view::npos) break;
        text.remove_prefix(open);
        const size_t close = text.find('}');
        const auto place =
            close == std::string_view::npos ? std::nullopt : ParseNumber<uint32_t>(text.substr(1, close - 1));
        if (place && *place < values.size()) {
            result += values[*place];
            text.remove_prefix(close + 1);
        } else {
            // Only the brace is passed over, so a placeholder right behind it is still found:
            // "{{0}" with the value "x" gives "{x". Inserted values go straight to the result and
            // are never searched for placeholders.
            result += '{';
            text.remove_prefix(1);
        }
    }
    return result;
}

std::string ToLower(std::string_view text) {
    std::string result(text);
    std::ranges::transform(result, result.begin(), Lower);
    return result;
}

bool EqualsIgnoringCase(std::string_view a, std::string_view b) { return std::ranges::equal(a, b, {}, Lower, Lower); }

std::vector<std::string_view> Split(std::string_view text, char separator) {
    std::vector<std::string_view> parts;
    for (size_t begin = 0;;) {
        const size_t end = text.find(separator, begin);
        // At the last part, end is npos and substr stops at the end of the text. Empty parts are
        // kept: "a,,b" gives three, and an empty text gives one.
        parts.push_back(text.substr(begin, end - begin));
        if (end == std::string_view::npos) return parts;
        begin = end + 1;
    }
}

std::string_view Trim(std::string_view text) {
    constexpr std::string_view blanks = " \t\r\n";
    const size_t begin = text.find_first_not_of(blanks);
    if (begin == std::string_view::npos) return {};
    return text.substr(begin, text.find_last_not_of(blanks) - begin + 1);
}

std::string ReplaceAll(std::string text, std::string_view what, std::string_view with) {
    // An empty search text would match at the same place forever.
    if (what.empty()) return text;
    std::string replaced;
    size_t from = 0;
    for (size_t at; (at = text.find(what, from)) != std::string::npos; from = at + what.size())
        replaced.append(text, from, at - from).append(with);
    // Each match moves from forward by at least one, so 0 means that nothing was found.
    return from == 0 ? text : replaced.append(text, from);
}

}  // namespace engine
