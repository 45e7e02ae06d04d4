/*
 * Turns XML text into a tree of Markup values and answers questions about it. Parse loads the text
 * into a pugixml document, then Reader copies the root element and those below it, so the result
 * needs neither the document nor the text afterwards. Find and CollectVariables work on the copied
 * attributes alone.
 */
#include "engine/scene/markup.h"

#include "engine/core/console.h"

#include <pugixml.hpp>

#include <algorithm>

namespace engine {

namespace {
// Borrows both constructor arguments, so it must not outlive them.
class Reader {
public:
    Reader(std::string_view text, const std::string& file) : text(text), file(file) {}

    std::string PlaceOf(ptrdiff_t offset) const {
        const size_t end = std::clamp<ptrdiff_t>(offset, 0, ptrdiff_t(text.size()));
        return fmt::format("{}:{}", file, 1 + std::ranges::count(text.substr(0, end), '\n'));
    }

    Markup Read(const pugi::xml_node& node) const {
        Markup read{node.name(), PlaceOf(node.offset_debug()), {}, {}};
        for (const pugi::xml_attribute& each : node.attributes())
            read.attributes.emplace_back(each.name(), each.value());
        // Text and comments between the elements are dropped here.
        for (const pugi::xml_node& child : node.children())
            if (child.type() == pugi::node_element) read.children.push_back(Read(child));
        return read;
    }

private:
    std::string_view text;
    const std::string& file;
};
}  // namespace

std::optional<Markup> Markup::Parse(std::string_view text, const std::string& file) {
    const Reader reader(text, file);
    pugi::xml_document document;
    const pugi::xml_parse_result result = document.load_buffer(text.data(), text.size());
    if (!result || !document.document_element()) {
        Console::Error("{}: {}", reader.PlaceOf(result.offset), result ? "no element" : result.description());
        return std::nullopt;
    }
    return reader.Read(document.document_element());
}

const std::string* Markup::Find(std::string_view attribute) const {
    // The first of several equal names wins. The pointer leads into this Markup's own attributes.
    const auto found = std::ranges::find(attributes, attribute, [](const auto& each) { return each.first; });
    return found == attributes.end() ? nullptr : &found->second;
}

void Markup::CollectVariables(std::set<std::string, std::less<>>& names) const {
    // The value of an "if" attribute is taken whole, without looking for a dollar sign.
    for (const auto& [name, value] : attributes)
        if (name == "if")
            names.insert(value);
        else if (const std::string_view variable = VariableIn(value); !variable.empty())
            names.emplace(variable);
    for (const Markup& child : children) child.CollectVariables(names);
}

std::string_view VariableIn(std::string_view text) {
    const auto isWord = [](char letter) {
        return (letter >= 'A' && letter <= 'Z') || (letter >= 'a' && letter <= 'z') ||
               (letter >= '0' && letter <= '9') || letter == '_';
    };
    // "$a1" gives "a1", while "$", "$1a" and "$a b" give nothing. The size check ensures that
    // name[0] exists. The result is a view into the given text.
    if (text.size() < 2 || text[0] != '$') return {};
    const std::string_view name = text.substr(1);
    return std::ranges::all_of(name, isWord) && !(name[0] >= '0' && name[0] <= '9') ? name : std::string_view();
}

}  // namespace engine
