#pragma once
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

/// An element of a template or a style sheet as it is written, with the place where it stands.
struct Markup {
    std::string kind;
    std::string place;  ///< "GameRestartUI.xml:12"
    std::vector<std::pair<std::string, std::string>> attributes;
    std::vector<Markup> children;

    /// The root of a file. What cannot be read is said once, with its line.
    static std::optional<Markup> Parse(std::string_view text, const std::string& file);

    const std::string* Find(std::string_view attribute) const;
    /// The names written as "$name" here and below.
    void CollectVariables(std::set<std::string, std::less<>>& names) const;
};

/// The name in "$name"; empty for any other text.
std::string_view VariableIn(std::string_view text);

}  // namespace engine
