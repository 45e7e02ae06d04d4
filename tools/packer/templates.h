#pragma once
#include "tools/packer/source.h"

#include <map>
#include <memory>
#include <pugixml.hpp>
#include <set>
#include <string>
#include <vector>

namespace packer {

/// Screen templates as far as packing needs them: which pictures each of them shows.
class Templates {
public:
    /// Every picture by its bare name.
    explicit Templates(std::set<std::string, std::less<>> pictures) : pictures(std::move(pictures)) {}

    /// Templates and the styles, each once. Known by the names that others use.
    void Add(const Source& source);

    /// What a template shows, with all that it includes and whose style it uses.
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

    pugi::xml_node ModelOf(const pugi::xml_node& element) const;
    const Source& SourceOf(const pugi::xml_node& node) const;
    const Names& VariablesOf(const pugi::xml_node& model);
    void FindVariables(const pugi::xml_node& element, Names& variables);
    void Collect(const pugi::xml_node& element, const Source& source, const Names& variables, Names& shown,
                 std::set<pugi::xml_node, ByAddress>& seen);

    std::set<std::string, std::less<>> pictures;
    std::map<std::string, File, std::less<>> files;  ///< by name in lower case
    std::map<std::pair<std::string, std::string>, pugi::xml_node> styles;
    std::map<pugi::xml_node, Names, ByAddress> variablesOf;
};

}  // namespace packer
