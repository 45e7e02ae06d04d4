/*
 * Parses and writes a lenient form of JSON as a tree of JsonData nodes. JsonData::Read removes the
 * line breaks and hands the text to a Reader, a recursive parser whose methods share `position`,
 * the next character to read, and `current`, the last one read. Object, Key and Primitive begin
 * with the character in `current`, so a change to what one method leaves there affects the others.
 * Exceptions thrown while parsing end in JsonData::Read, which turns them into nullopt. Write is
 * the way back and relies on Escape to code what the Reader would otherwise cut, drop or trim.
 */
#include "framework/json/json_data.h"

#include "engine/core/strings.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

namespace framework::Tools {

namespace {

constexpr std::string_view harmful = "\"\r\n";
constexpr std::string_view harmfulInKeys = "\"\r\n:{}";

/// Returns the character of the code at the beginning of the text, or nullopt if there is ordinary text.
std::optional<char> Decode(std::string_view text) {
    if (!text.starts_with("\\u00") || text.size() < 6) return std::nullopt;
    int code = 0;
    for (const char digit : text.substr(4, 2)) {
        const size_t value = std::string_view("0123456789abcdef").find(digit);
        if (value == std::string_view::npos) return std::nullopt;
        code = code * 16 + int(value);
    }
    const bool isKnown = code != 0 && (harmfulInKeys.find(char(code)) != std::string_view::npos || code == '\\' ||
                                       code == ' ' || code == '\t');
    return isKnown ? std::optional(char(code)) : std::nullopt;
}

std::string Unescape(std::string_view text) {
    std::string result;
    while (!text.empty()) {
        const std::optional<char> decoded = Decode(text);
        result += decoded.value_or(text[0]);
        text.remove_prefix(decoded ? 6 : 1);
    }
    return result;
}

class Reader {
public:
    explicit Reader(std::string_view text) : text(text) {}

    JsonData Read() {
        current = NextNonBlank();
        if (current == '{') return Object();
        if (current == '[') return Array();
        return {};
    }

private:
    static constexpr char end = '\0';
    // Bounds the recursion and so the use of the stack. The outermost object or array isn't
    // counted, so 501 levels can be read.
    static constexpr int deepest = 500;

    /// Reads an object or array within another one.
    JsonData Inner() {
        if (++depth > deepest) throw std::out_of_range("the text is nested too deeply");
        JsonData node = current == '{' ? Object() : Array();
        --depth;
        return node;
    }

    // Returns `end` once the text is used up, but throws if the text runs out while characters are
    // being skipped. A null character in the text looks like the end as well.
    char NextChar(bool skipsBlanks = false) {
        if (position >= text.size()) return end;
        while (true) {
            const char letter = text[position++];
            if (letter != '\r' && letter != '\n' && !(skipsBlanks && letter == ' ')) return letter;
            if (position >= text.size()) throw std::out_of_range("the text ends inside an object or array");
        }
    }
    char NextNonBlank() { return NextChar(true); }

    // Starts at the opening brace, which Key skips. A nested object leaves its own closing brace
    // in `current`, so the next character must be read before the loop tests again, or this object
    // would end too early.
    JsonData Object() {
        JsonData node{JsonData::Kind::Object};
        while (current != '}' && position < text.size() && current != end) {
            if (current != ',') {
                const std::optional<std::string> key = Key();
                if (!key) break;
                node.SetValue(*key, Value());
            }
            current = NextNonBlank();
        }
        return node;
    }

    // Trims the name before decoding it, so that outer blanks written as codes survive. An empty
    // name counts only if it was quoted, as in {"":1}; otherwise nullopt ends the object, as it
    // does for {}.
    std::optional<std::string> Key() {
        std::string key;
        bool isQuoted = false;
        for (; current != ':' && current != '}' && current != end; current = NextChar()) {
            isQuoted |= current == '"';
            if (current != '"' && current != '{') key += current;
        }
        const std::string_view trimmed = Trim(key);
        if (trimmed.empty() && !(isQuoted && current == ':')) return std::nullopt;
        return Unescape(trimmed);
    }

    JsonData Value() {
        current = NextNonBlank();
        return current == '{' || current == '[' ? Inner() : Primitive();
    }

    JsonData Array() {
        JsonData node{JsonData::Kind::Array};
        while (true) {
            current = NextNonBlank();
            if (current == ']' || current == end) return node;
            if (current == ',' || current == '}') continue;  // damaged text: skips the character
            JsonData value = current == '{' || current == '[' ? Inner() : Primitive();
            // Nulls are dropped, so later elements move up: [1,null,2] gives two values.
            if (value.kind != JsonData::Kind::Null) node.values.push_back(std::move(value));
        }
    }

    JsonData Primitive() {
        if (current == '"') return {JsonData::Kind::String, String()};
        const char first = current;
        const std::string token = first + Token();
        // The first letter alone makes it a Bool: tru is one too, but with the value False.
        if (first == 't' || first == 'T' || first == 'f' || first == 'F')
            return {JsonData::Kind::Bool, EqualsIgnoringCase(token, "true") ? "True" : "False"};
        if (first == 'n' || first == 'N') return {};
        if (token == "}" || token == "]") {
            --position;
            return {};
        }
        // An integer keeps its own digits, since a double holds integers exactly only up to 2^53.
        if (ParseNumber<int64_t>(token)) return {JsonData::Kind::Number, std::string(Trim(token))};
        const std::optional<double> number = ParseNumber<double>(token);
        if (!number) throw std::invalid_argument("'" + token + "' is not a number");
        return {JsonData::Kind::Number, ToText(*number)};
    }

    std::string String() {
        std::string value;
        while ((current = NextChar()) != '"' && current != end) value += current;
        // Decoding waits until the closing quote is found, so a coded quote can't end the string.
        return Unescape(value);
    }

    std::string Token() {
        std::string token;
        while (true) {
            current = NextChar();
            // Gives the closing bracket back, because Object and Array must read it themselves in
            // order to end.
            if (current == '}' || current == ']') --position;
            if (current == '"' || current == ',' || current == '}' || current == ']' || current == end) return token;
            token += current;
        }
    }

    std::string_view text;
    size_t position = 0;
    int depth = 0;
    char current = end;
};

}  // namespace

// The pointer leads into `values`. A later SetValue may move the elements, so don't keep it across
// such a call.
const JsonData* JsonData::Get(std::string_view key) const {
    const auto found = std::ranges::find(keys, key);
    if (found == keys.end()) return nullptr;
    const JsonData& value = values[found - keys.begin()];
    return value.kind == Kind::Null ? nullptr : &value;
}

// Keeps `keys` and `values` equally long and each key unique. A repeated key takes the last value
// at the first place: {"a":1,"b":2,"a":3} gives a = 3, then b = 2.
void JsonData::SetValue(std::string key, JsonData value) {
    const auto known = std::ranges::find(keys, key);
    if (known != keys.end()) {
        values[known - keys.begin()] = std::move(value);
    } else {
        keys.push_back(std::move(key));
        values.push_back(std::move(value));
    }
}

std::optional<JsonData> JsonData::Read(std::string_view text) {
    std::string joined(text);
    // The breaks followed by a space go first; if the single ones were removed before them, those
    // spaces would remain.
    for (const std::string_view lineBreak : {"\r ", "\n ", "\r", "\n"}) joined = ReplaceAll(joined, lineBreak, "");
    try {
        JsonData data = Reader(joined).Read();
        if (data.kind != Kind::Null) return data;
    } catch (const std::exception&) {
        // Returns nullopt. The caller knows the file and logs the error.
    }
    return std::nullopt;
}

std::string JsonData::Write() const {
    const auto joined = [this](auto&& writeEntry) {
        std::string entries;
        for (size_t i = 0; i < values.size(); ++i) entries += (i ? "," : "") + writeEntry(i);
        return entries;
    };
    switch (kind) {
        case Kind::Null: return "null";
        case Kind::Number: return text;
        case Kind::String: return "\"" + Escape(text, false) + "\"";
        case Kind::Bool: return ToLower(text);
        case Kind::Array: return "[" + joined([&](size_t i) { return values[i].Write(); }) + "]";
        case Kind::Object:
            return "{" + joined([&](size_t i) { return "\"" + Escape(keys[i], true) + "\":" + values[i].Write(); }) +
                   "}";
    }
    return "";
}

std::string Escape(std::string_view text, bool isKey) {
    // Key stops at a colon or closing brace and drops opening ones, so names need more codes than
    // strings.
    const std::string_view forbidden = isKey ? harmfulInKeys : harmful;
    // Key trims the name, so a blank at either end must be coded, while one in the middle can
    // stay.
    const auto isOuterBlank = [&](size_t i) {
        return isKey && (i == 0 || i + 1 == text.size()) && (text[i] == ' ' || text[i] == '\t');
    };
    std::string result;
    for (size_t i = 0; i < text.size(); ++i) {
        // Text that looks like a code is escaped too, so that it reads back unchanged.
        if (forbidden.find(text[i]) != std::string_view::npos || isOuterBlank(i) || Decode(text.substr(i)))
            result += fmt::format("\\u{:04x}", int(text[i]));
        else
            result += text[i] ? text[i] : ' ';  // the reader takes a null character for the end of the text
    }
    return result;
}

}  // namespace framework::Tools
