#pragma once
#include "framework/framework.h"

#include <string>
#include <string_view>
#include <vector>

namespace framework {

/// Functions for regular expressions, character codes and versions; others are in engine/core/strings.h. Use regular
/// expressions only with patterns written in the code, and not on texts of unknown length, for which they are too slow.
class StringTools {
public:
    /// Returns the first match of a regular expression, or an empty string.
    static std::string GetFirstMatch(const std::string& text, const std::string& pattern);
    static std::vector<std::string> GetAllMatchs(const std::string& text, const std::string& pattern);
    /// Returns the parts of the text between the matches of a regular expression.
    static std::vector<std::string> Split(const std::string& text, const std::string& pattern);
    static std::string Replace(const std::string& text, const std::string& pattern, const std::string& replacement);

    /// Returns the text before the nth occurrence of the character, counted from 0, or before the last one if there are
    /// fewer.
    static std::string_view SubstringIndexOf(std::string_view text, char letter, int n);

    /// Returns the UTF-16 codes of the text. Rare characters have two.
    static std::vector<int> String2Unicodes(std::string_view text);

    /// Returns true if a version like "1.2.10" is newer than the local one, or if there is no local one.
    static bool isNeedUpdata(std::string_view remote, std::string_view local);
};

}  // namespace framework
