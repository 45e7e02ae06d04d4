/*
 * Finds out which images a template shows, including those that come from its styles and included
 * templates. Add parses the files and registers their styles; PicturesOf then walks a template and
 * follows each element to its base. An image name can also reach a base through a $variable, so
 * VariablesOf works out which attributes carry image names and remembers the result. All files
 * must therefore be added before the first call of PicturesOf.
 */
#include "tools/packer/templates.h"

#include "engine/core/strings.h"

#include <fmt/format.h>

#include <algorithm>

namespace packer {

using engine::ToLower;

namespace {
bool TakesPicture(std::string_view attribute) {
    return attribute == "sprite" || attribute == "onSprite" || attribute == "texture";
}
}  // namespace

void Templates::Add(const Source& source) {
    // Nodes point into their document, so it is held by pointer and keeps its address when the
    // File moves into the map.
    File file{&source, std::make_unique<pugi::xml_document>()};
    const auto result = file.document->load_buffer(source.text.data(), source.text.size());
    if (!result) throw Fault(source, source.LineAt(size_t(result.offset)), result.description());
    // Names are compared in lower case, so "Shop" and "shop" clash.
    const auto [place, isNew] = files.emplace(ToLower(source.TemplateName()), std::move(file));
    if (!isNew) throw Fault(source, 1, fmt::format("has the same name as {}", place->second.source->Place()));

    const pugi::xml_node root = place->second.document->document_element();
    if (root.name() != std::string_view("Styles")) return;
    // The key is the element's name with the style's name, so a Button and a Label can both have a
    // style "big". A style without a name is stored under "".
    for (const pugi::xml_node style : root.children())
        if (!styles.emplace(std::pair(style.name(), style.attribute("name").value()), style).second)
            throw Fault(source, source.LineAt(size_t(style.offset_debug())),
                        fmt::format("style \"{}\" of {} exists twice", style.attribute("name").value(), style.name()));
}

/// Returns the style or the included template from which an element starts.
pugi::xml_node Templates::BaseOf(const pugi::xml_node& element) const {
    if (element.name() == std::string_view("Include")) {
        const auto file = files.find(ToLower(element.attribute("template").value()));
        return file == files.end() ? pugi::xml_node() : file->second.document->document_element();
    }
    // An element without a style attribute looks for "", and so gets the unnamed style of its kind
    // if there is one. A style can itself have a style attribute, which makes chains of bases.
    const auto style = styles.find({element.name(), element.attribute("style").value()});
    return style == styles.end() ? pugi::xml_node() : style->second;
}

// The node must belong to an added file, since the result of the search is used without a check.
const Source& Templates::SourceOf(const pugi::xml_node& node) const {
    const auto file =
        std::ranges::find_if(files, [&](const auto& each) { return *each.second.document == node.root(); });
    return *file->second.source;
}

/// Returns the $variables of a style or an included template that are used as the name of an image. Elements that use
/// it set them with attributes of the same name.
const Templates::Names& Templates::VariablesOf(const pugi::xml_node& base) {
    // The empty entry is made before the recursion, so styles or templates that refer to each
    // other in a circle find it and stop. A null base has no variables.
    const auto [known, isNew] = variablesOf.emplace(base, Names());
    if (!isNew || !base) return known->second;
    Names found = VariablesOf(BaseOf(base));
    FindVariables(base, found);
    return known->second = std::move(found);
}

void Templates::FindVariables(const pugi::xml_node& element, Names& variables) {
    const Names& ofBase = VariablesOf(BaseOf(element));
    // sprite="$icon" yields "icon". If a base uses $icon for an image, then icon="$pic" on the
    // element yields "pic", so names are followed through several levels.
    for (const pugi::xml_attribute attribute : element.attributes())
        if (attribute.value()[0] == '$' && (TakesPicture(attribute.name()) || ofBase.contains(attribute.name())))
            variables.insert(attribute.value() + 1);
    for (const pugi::xml_node child : element.children()) FindVariables(child, variables);
}

void Templates::Collect(const pugi::xml_node& element, const Source& source, const Names& variables, Names& shown,
                        std::set<pugi::xml_node, ByAddress>& seen) {
    for (const pugi::xml_attribute attribute : element.attributes()) {
        const std::string value = attribute.value();
        // A $variable names no image here. Its value is collected at the element that sets it.
        if (value.empty() || value[0] == '$') continue;
        if (!TakesPicture(attribute.name()) && !variables.contains(attribute.name())) continue;
        if (!pictures.contains(value))
            throw Fault(source, source.LineAt(size_t(element.offset_debug())),
                        fmt::format("{}=\"{}\" is not an image", attribute.name(), value));
        shown.insert(value);
    }
    const pugi::xml_node base = BaseOf(element);
    // Each base is visited once, which saves work and ends circles. Its own source is passed along
    // so that a fault names the file where the base stands, and its own variables so that an image
    // it sets for one of them counts.
    if (base && seen.insert(base).second) Collect(base, SourceOf(base), VariablesOf(base), shown, seen);
    // A child's attributes are judged by the variables of the child's base, not by those of its
    // parent.
    for (const pugi::xml_node child : element.children())
        Collect(child, source, VariablesOf(BaseOf(child)), shown, seen);
}

std::set<std::string> Templates::PicturesOf(const std::string& name) {
    const auto file = files.find(ToLower(name));
    if (file == files.end()) return {};  // the file could not be read, which has been reported
    const pugi::xml_node root = file->second.document->document_element();
    Names shown;
    // Starts empty for each template, so bases shared with other templates are counted for this
    // one too.
    std::set<pugi::xml_node, ByAddress> seen;
    Collect(root, *file->second.source, VariablesOf(root), shown, seen);
    return shown;
}

}  // namespace packer
