#pragma once
#include "engine/core/session.h"
#include "engine/scene/attributes.h"
#include "engine/scene/markup.h"
#include "engine/scene/outlet.h"

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>

namespace engine {

/// A screen, row or effect written as a file. content/common/ui/README.md describes the format. The file is built once,
/// and every instance is a copy of the result.
class Template {
public:
    /// Returns the template of that content name ("ui/MainMenu/GameRestartUI", or its last part alone). If it is
    /// missing, returns a template that shows the name as text.
    static const Template& Get(std::string_view name);
    static std::unique_ptr<Template> FromText(std::string_view xml, std::string name);
    /// Builds the template from its root element. If that is nullptr, the template shows its name as text.
    Template(const Markup* root, const std::string& file);

    /// Creates a copy of the template under a parent, named after the template. nullptr: a top-level object.
    Object& Instantiate(Object* parent, bool active = true) const;
    Object& Prototype() const { return *prototype; }

    /// Adds the components of an element like <Image> to its object, which has no children yet. Each library registers
    /// its own in one function.
    using Builder = void (*)(Object& object, Attributes& attributes);
    static void RegisterElement(std::string_view kind, Builder builder);
    static Builder FindElement(std::string_view kind);

private:
    std::string name;
    Owned<Object> room;  ///< stands in for the screen, so that the prototype is laid out like most of its copies
    Object* prototype = nullptr;
};

/// All loaded templates and styles.
class Templates : public Tracked, public Single<Templates> {
public:
    Templates();

    /// Reads a file by its name without extension, from the packed content by default.
    std::function<std::optional<std::string>(std::string_view name)> read;
    /// Whether to build sample elements, which stand for content that code adds later.
    bool showsSamples = false;

    const Template& Get(std::string_view name);
    /// Deletes a template, which releases the images that it shows. The next Get() builds it again.
    void Forget(std::string_view name);
    const std::map<std::string, std::unique_ptr<Template>, std::less<>>& All() const { return templates; }

    /// Returns the root element of a file, or nullptr without an error message if there is no such file.
    const Markup* FindFile(std::string_view name);
    const Markup* FindStyle(std::string_view kind, std::string_view name);

private:
    void ForgetAll();
    void ReadStyles();

    std::map<std::string, std::unique_ptr<Template>, std::less<>> templates;
    std::map<std::string, std::optional<Markup>, std::less<>> files;
    std::map<std::string, const Markup*, std::less<>> styles;  ///< by "Kind/name"
    bool hasStyles = false;
};

}  // namespace engine
