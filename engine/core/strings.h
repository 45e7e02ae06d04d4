#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Numbers are written and read with a point and without grouping, whatever the machine's language.

/// Parses the whole text as a number, ignoring spaces around it. Returns nullopt if it contains anything else or the
/// number is out of range.
template <class Number>
std::optional<Number> ParseNumber(std::string_view text);
std::string ToText(double value);

/// Replaces {0}, {1} ... in a text from a table by the values. A placeholder without a value stays as it is.
std::string Fill(std::string_view text, const std::vector<std::string>& values);

/// Returns the text in lower case. Names of files, atlases and templates are compared in this form.
std::string ToLower(std::string_view text);
bool EqualsIgnoringCase(std::string_view a, std::string_view b);

std::vector<std::string_view> Split(std::string_view text, char separator);
std::string_view Trim(std::string_view text);
std::string ReplaceAll(std::string text, std::string_view what, std::string_view with);

}  // namespace engine
