#pragma once
#include "framework/framework.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace framework::Tools {

/// A node of the framework's own text format for small saves: JSON without whitespace, parsed leniently. Existing files
/// depend on these rules:
///
/// - a string ends at the next quote; only the codes of Escape are decoded
/// - a key ends at its first colon and needs no quotes; extra commas are ignored
/// - line breaks are removed, each with one space after it
/// - a text that ends within a string gives what was read so far
struct JsonData {
    enum class Kind { Null, Number, String, Bool, Array, Object };

    Kind kind = Kind::Null;
    std::string text;               ///< value of a string, a number (integers as written) or a Bool ("True", "False")
    std::vector<std::string> keys;  ///< member names of an object, in the order of first appearance
    std::vector<JsonData> values;   ///< the elements of an array, or an object's values in the order of `keys`

    /// Returns the member of that name, or nullptr if it is missing or null.
    const JsonData* Get(std::string_view key) const;
    /// Sets a member. Replaces an existing one of that name.
    void SetValue(std::string key, JsonData value);

    /// Parses a text. Returns nullopt if it is neither an object nor an array, or can't be parsed to its end.
    static std::optional<JsonData> Read(std::string_view text);
    std::string Write() const;
};

/// Replaces characters that would end a string or a key by codes like \u0022.
std::string Escape(std::string_view text, bool isKey);

}  // namespace framework::Tools
