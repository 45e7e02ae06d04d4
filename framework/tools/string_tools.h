#pragma once
#include "framework/framework.h"

#include <string>
#include <string_view>
#include <vector>

namespace framework {

/// What engine/core/strings.h doesn't know: patterns, codes and versions. Patterns are the program's own regular
/// expressions; for texts of unknown length they are too slow.
class StringTools {
public:
    /// Empty when there is none.
    static std::string GetFirstMatch(const std::string& text, const std::string& pattern);
    static std::vector<std::string> GetAllMatchs(const std::string& text, const std::string& pattern);
    /// What lies between the matches.
    static std::vector<std::string> Split(const std::string& text, const std::string& pattern);
    static std::string Replace(const std::string& text, const std::string& pattern, const std::string& replacement);

    /// The text before the nth such letter, counted from 0, or before the last one when there are fewer.
    static std::string_view SubstringIndexOf(std::string_view text, char letter, int n);

    /// The UTF-16 codes of its letters. Rare ones have two.
    static std::vector<int> String2Unicodes(std::string_view text);

    /// Whether a version like "1.2.10" is newer than the local one. Any is newer than none.
    static bool isNeedUpdata(std::string_view remote, std::string_view local);
};

}  // namespace framework
