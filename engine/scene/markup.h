#pragma once
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

/// An element of a template or style sheet as written in the file, with its position there.
struct Markup {
    std::string kind;
    std::string place;  ///< file and line, such as "GameRestartUI.xml:12"
    std::vector<std::pair<std::string, std::string>> attributes;
    std::vector<Markup> children;

    /// Parses a file and returns its root element. Logs the error with its line and returns nullopt if that fails.
    static std::optional<Markup> Parse(std::string_view text, const std::string& file);

    const std::string* Find(std::string_view attribute) const;
    /// Adds the names of all variables that this element and those below use, as "$name" or in an `if` attribute.
    void CollectVariables(std::set<std::string, std::less<>>& names) const;
};

/// Returns the name of a variable written as "$name", or an empty string for any other text.
std::string_view VariableIn(std::string_view text);

}  // namespace engine
