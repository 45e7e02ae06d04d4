#pragma once
#include "engine/scene/template.h"

#include <memory>
#include <vector>

namespace engine {

/// Turns the elements of one template into objects: styles, included templates and $variables are resolved here.
class TemplateBuilder {
public:
    explicit TemplateBuilder(Templates& templates) : templates(templates) {}

    /// None when the root itself cannot be built.
    Object* Build(const Markup& root, Object& parent);

private:
    using Values = Attributes::Values;

    /// The names that belong to one outlet.
    struct Scope {
        Scope* outer;
        UIOutlet* outlet = nullptr;
        std::map<std::string, std::string, std::less<>> places;  ///< where each of them is written
    };
    /// Which templates an element lies in.
    struct File {
        const Markup* root;
        const File* outer = nullptr;
    };
    /// What an element takes from those around it.
    struct Surroundings {
        Object& parent;
        const Values& given;  ///< values of the $variables
        Scope& scope;
        const File& file;
    };
    /// An element with everything that stands for it.
    struct Resolved {
        std::string kind;
        Values values;
        std::vector<const Markup*> models;  ///< its styles and the root of the included template, the deepest first
        File file;
    };
    /// A component whose fields may name elements that come later.
    struct Added {
        Component* component;
        const Markup* written;
        Values fields;
        std::vector<std::pair<std::string, FieldText::Record>> records;
        Scope* scope;
    };

    Object* BuildElement(const Markup& written, const Surroundings& around);
    Object* BuildResolved(const Markup& written, const Resolved& resolved, const Surroundings& around);
    /// With its styles, and the $variables that its own attributes fill.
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
