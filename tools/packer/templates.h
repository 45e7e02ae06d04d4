#pragma once
#include "tools/packer/source.h"

#include <map>
#include <memory>
#include <pugixml.hpp>
#include <set>
#include <string>
#include <vector>

namespace packer {

/// Finds out which images each screen template shows.
class Templates {
public:
    /// `pictures` has the bare names of all images.
    explicit Templates(std::set<std::string, std::less<>> pictures) : pictures(std::move(pictures)) {}

    /// Adds a template or the styles. Throws if there already is one of that name.
    void Add(const Source& source);

    /// Returns the images that a template shows, including those of its styles and included templates.
    std::set<std::string> PicturesOf(const std::string& name);

private:
    struct File {
        const Source* source;
        std::unique_ptr<pugi::xml_document> document;
    };
    using Names = std::set<std::string>;

    struct ByAddress {
        bool operator()(const pugi::xml_node& a, const pugi::xml_node& b) const {
            return a.internal_object() < b.internal_object();
        }
    };

    pugi::xml_node BaseOf(const pugi::xml_node& element) const;
    const Source& SourceOf(const pugi::xml_node& node) const;
    const Names& VariablesOf(const pugi::xml_node& base);
    void FindVariables(const pugi::xml_node& element, Names& variables);
    void Collect(const pugi::xml_node& element, const Source& source, const Names& variables, Names& shown,
                 std::set<pugi::xml_node, ByAddress>& seen);

    std::set<std::string, std::less<>> pictures;
    std::map<std::string, File, std::less<>> files;  ///< by name in lower case
    std::map<std::pair<std::string, std::string>, pugi::xml_node> styles;
    std::map<pugi::xml_node, Names, ByAddress> variablesOf;
};

}  // namespace packer
