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

/// Screens, rows and effects as readable files: see content/common/ui/README.md for the format. A file is built once;
/// every further use copies what was built.
class Template {
public:
    /// The template of that content name ("ui/MainMenu/GameRestartUI", or the last part alone); one that shows its name
    /// when it is missing.
    static const Template& Get(std::string_view name);
    static std::unique_ptr<Template> FromText(std::string_view xml, std::string name);
    /// Without a root it shows its name.
    Template(const Markup* root, const std::string& file);

    /// A copy under a parent, named after the template.
    Object& Instantiate(Object* parent, bool active = true) const;
    Object& Prototype() const { return *prototype; }

    /// What an element like <Image> adds to its object. Each library lists its own in one function.
    using Builder = void (*)(Object& object, Attributes& attributes);
    static void RegisterElement(std::string_view kind, Builder builder);
    static Builder FindElement(std::string_view kind);

private:
    std::string name;
    Owned<Object> room;  ///< stands for the screen, so that the prototype is laid out as most copies will be
    Object* prototype = nullptr;
};

/// The templates and styles in use.
class Templates : public Tracked, public Single<Templates> {
public:
    Templates();

    /// Where files come from, by name without ending: the packed content, if nobody says otherwise.
    std::function<std::optional<std::string>(std::string_view name)> read;
    /// Elements that only show what code will put in their place.
    bool showsSamples = false;

    const Template& Get(std::string_view name);
    /// Lets go of the pictures that it shows. It is built again when somebody asks for it.
    void Forget(std::string_view name);
    const std::map<std::string, std::unique_ptr<Template>, std::less<>>& All() const { return templates; }

    /// The root of a file; none, without a line, when there is no such file.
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
