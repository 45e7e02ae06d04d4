#pragma once
#include "framework/framework.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace framework::Tools {

/// A node of the framework's own text form for small saves: JSON without blanks, read leniently. Old files depend on
/// its ways, so they are kept as they are:
///
/// - a text runs to the next quote; only the codes of Escape are turned back
/// - a key ends at its first colon and needs no quotes; a comma too many doesn't matter
/// - line breaks are dropped, and one blank after each
/// - what breaks off in the middle of a text gives what was read so far
struct JsonData {
    enum class Kind { Null, Number, String, Bool, Array, Object };

    Kind kind = Kind::Null;
    std::string text;               ///< of a number as it was written, if it is whole; of a truth "True" or "False"
    std::vector<std::string> keys;  ///< of an object, in their first order
    std::vector<JsonData> values;   ///< of an object by key, or of an array

    /// The member of that name; none when it is missing or null.
    const JsonData* Get(std::string_view key) const;
    /// In place of what the object had under that name, if it had anything.
    void SetValue(std::string key, JsonData value);

    /// None when the text is neither an object nor an array, or can't be read to its end.
    static std::optional<JsonData> Read(std::string_view text);
    std::string Write() const;
};

/// Puts codes like \u0022 in place of those characters that would end a text or a key.
std::string Escape(std::string_view text, bool isKey);

}  // namespace framework::Tools
