#pragma once
#include "engine/scene/object.h"

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>

namespace engine {

/// One element of a template while it is being built: its attributes by name, each of which somebody has to ask for.
class Attributes {
public:
    /// Empty when it is not written.
    std::string_view Get(std::string_view name);
    bool Has(std::string_view name) const;
    template <class T>
    T Get(std::string_view name, T otherwise);

    std::map<std::string, std::string, std::less<>> values;
    std::string place;  ///< "ui/MainMenu/GameRestartUI.xml:12", for messages

    /// Names every attribute that nobody asked for.
    void ReportUnknown() const;

private:
    std::vector<std::string> asked;
};

/// Screens, rows and effects as readable files: see content/ui/README.md for the format.
class Template {
public:
    /// The template of that content name, from the cache or the content; one that shows its name when it is missing.
    static const Template& Get(std::string_view name);
    static std::unique_ptr<Template> FromText(std::string_view xml, std::string name);

    /// A copy under a parent, named after the template.
    Object& Instantiate(Object* parent, bool active = true) const;

    /// What an element like <Image> adds to its object. Each library lists its own in one function.
    using Builder = void (*)(Object& object, Attributes& attributes);
    static void RegisterElement(std::string_view kind, Builder builder);

private:
    std::string name;
    Owned<Object> prototype;
};

/// Which elements of a template code can bind, by name.
class UIOutlet : public Component {
public:
    struct Entry {
        std::string Name;
        Ref<Object> Object;
    };
    std::vector<Entry> entries;

    engine::Object* Find(std::string_view name) const;
};
DESCRIBE(UIOutlet::Entry, Name, Object)
DESCRIBE(UIOutlet, entries)

}  // namespace engine
