#pragma once
#include "engine/scene/template.h"

#include <memory>
#include <vector>

namespace engine {

/// Turns the elements of one template into objects: styles, included templates and $variables are resolved here.
class TemplateBuilder {
public:
    explicit TemplateBuilder(Templates& templates) : templates(templates) {}

    /// Builds an element and everything in it under a parent. Returns nullptr if the element itself cannot be built.
    Object* Build(const Markup& root, Object& parent);

private:
    using Values = Attributes::Values;

    /// The element names that one outlet lists.
    struct Scope {
        Scope* outer;
        UIOutlet* outlet = nullptr;
        std::map<std::string, std::string, std::less<>> places;  ///< where each name is written
    };
    /// The template that contains an element, and the templates that include it.
    struct File {
        const Markup* root;
        const File* outer = nullptr;
    };
    /// The context in which an element is built.
    struct Surroundings {
        Object& parent;
        const Values& given;  ///< values of the $variables
        Scope& scope;
        const File& file;
    };
    /// An element merged with its styles and the template it includes.
    struct Resolved {
        std::string kind;
        Values values;
        std::vector<const Markup*> models;  ///< its styles and the root of the included template, base styles first
        File file;
    };
    /// An added component. Its fields are read at the end, because they may name elements that come later.
    struct Added {
        Component* component;
        const Markup* written;
        Values fields;
        std::vector<std::pair<std::string, FieldText::Record>> records;
        Scope* scope;
    };

    Object* BuildElement(const Markup& written, const Surroundings& around);
    Object* BuildResolved(const Markup& written, const Resolved& resolved, const Surroundings& around);
    /// Adds the attributes of the styles, and replaces the $variables that the element's own attributes define.
    Resolved Finished(Resolved resolved);
    bool Include(const Markup& written, const File& outer, Resolved& resolved);
    void InheritStyles(Resolved& resolved);
    void BuildContent(const Markup& written, const Resolved& resolved, Object& object, const Surroundings& around);
    void AddComponent(const Markup& written, const Values& given, Object& object, Scope& scope);
    void ReadFields(const Added& added);
    void NameOutlet(Object& object, const Attributes::Value& name, Scope& scope);
    static Values Written(const Markup& markup);
    static Values Filled(const Markup& written, const Values& given);

    Templates& templates;
    std::vector<std::unique_ptr<Scope>> scopes;
    std::vector<Added> added;
};

}  // namespace engine
