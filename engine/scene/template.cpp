/*
 * Finds templates by name, builds each into a prototype and keeps it for copying. Templates::Get()
 * fetches the text through `read`, then Template::FromText() parses it and the constructor passes
 * it to a TemplateBuilder, which comes back to FindFile() and FindStyle() for included files and
 * styles. The styles are pointers into the parsed files, so ForgetAll() drops both together with
 * the templates when the content changes.
 */
#include "engine/scene/template.h"

#include "engine/content/content.h"
#include "engine/scene/template_builder.h"

namespace engine {

namespace {
constexpr Vec2 usualRoom{1080, 1920};

std::string_view LastPart(std::string_view path) { return path.substr(path.rfind('/') + 1); }

/// Reads an object for scenes, requested as "Model/Thing/pot_1" or "Prefabs/Thing/pot_1": a template or a single model.
std::optional<std::string> ReadThing(std::string_view name) {
    const Content& content = Content::Instance();
    // "Model/Thing/pot_1" becomes "Thing/pot_1", which is tried as prefabs/Thing/pot_1 and then as
    // models/Thing/pot_1. If only the model exists, the result is the text of a single Solid
    // element that shows it.
    for (const std::string_view folder : {"model/", "prefabs/"})
        if (EqualsIgnoringCase(name.substr(0, folder.size()), folder)) name.remove_prefix(folder.size());
    if (auto text = content.Read(fmt::format("prefabs/{}", name))) return text;
    if (!content.Has(fmt::format("models/{}", name))) return std::nullopt;
    return fmt::format("<Solid model=\"{}\"/>", name);
}

/// Templates refer to each other by the last part of their name, whatever folder they are in.
std::optional<std::string> ReadContent(std::string_view name) {
    Content& content = Content::Instance();
    if (auto text = content.Read(name)) return text;
    // Reached only if the exact name has no content. The first match in the list wins. A name with
    // a slash cannot match here, because LastPart() never returns one.
    for (const std::string& each : content.NamesBelow("ui"))
        if (EqualsIgnoringCase(LastPart(each), name)) return content.Read(each);
    return ReadThing(name);
}

// The map is created on first use, so elements can be registered at any time, even while other
// statics are still being initialized.
std::map<std::string, Template::Builder, std::less<>>& Elements() {
    static std::map<std::string, Template::Builder, std::less<>> elements;
    return elements;
}
}  // namespace

void Template::RegisterElement(std::string_view kind, Builder builder) { Elements()[std::string(kind)] = builder; }

Template::Builder Template::FindElement(std::string_view kind) {
    const auto found = Elements().find(kind);
    return found == Elements().end() ? nullptr : found->second;
}

const Template& Template::Get(std::string_view name) { return Templates::Instance().Get(name); }

// The parsed markup lives only until this function returns, so a Template must not keep pointers
// into it.
std::unique_ptr<Template> Template::FromText(std::string_view xml, std::string name) {
    const auto root = Markup::Parse(xml, name + ".xml");
    return std::make_unique<Template>(root ? &*root : nullptr, name);
}

Template::Template(const Markup* root, const std::string& file)
    : name(LastPart(file)), room(Object::CreateLoose("Room")) {
    room->transform.SetSize(usualRoom);
    // Each attempt gets its own builder, because a builder collects the scopes and added
    // components of a single build.
    const auto build = [&](const Markup& written) {
        return TemplateBuilder(Templates::Instance()).Build(written, *room);
    };
    if (root) prototype = build(*root);
    // Prototype() and Instantiate() dereference the prototype without a check, so it must never
    // stay nullptr. If even the Text element cannot be built, for example because nobody has
    // registered it, a bare object takes its place.
    if (!prototype) prototype = build({"Text", file, {{"text", name}, {"color", "#FF2D95"}}, {}});
    if (!prototype) prototype = &Object::Create(name, room.get());
    prototype->name = name;
}

Object& Template::Instantiate(Object* parent, bool active) const { return prototype->Copy(parent, active); }

Templates::Templates() : read(ReadContent) { Content::Changed().Add(Bind<&Templates::ForgetAll>(this)); }

void Templates::ForgetAll() {
    templates.clear();
    styles.clear();
    files.clear();
    hasStyles = false;
}

const Template& Templates::Get(std::string_view name) {
    if (const auto found = templates.find(name); found != templates.end()) return *found->second;
    const std::string file(name);
    const auto text = read(name);
    if (!text) Attributes::Report(name, "there is no such template");
    // The placeholder for a missing template is cached like a real one, so the error is reported
    // once and not at every call. The key is the name as requested: a full name and its last part
    // lead to two separate templates.
    return *(templates[file] = text ? Template::FromText(*text, file) : std::make_unique<Template>(nullptr, file));
}

void Templates::Forget(std::string_view name) {
    if (const auto found = templates.find(name); found != templates.end()) templates.erase(found);
}

const Markup* Templates::FindFile(std::string_view name) {
    auto found = files.find(name);
    if (found == files.end()) {
        const auto text = read(name);
        if (!text) return nullptr;  // not cached, because the file may be delivered later
        // A file that cannot be parsed is stored as an empty optional, so it is not parsed again.
        // Map entries do not move, so the returned pointers stay valid until ForgetAll().
        found = files.emplace(name, Markup::Parse(*text, std::string(name) + ".xml")).first;
    }
    return found->second ? &*found->second : nullptr;
}

const Markup* Templates::FindStyle(std::string_view kind, std::string_view name) {
    if (!hasStyles) ReadStyles();
    const auto found = styles.find(fmt::format("{}/{}", kind, name));
    return found == styles.end() ? nullptr : found->second;
}

void Templates::ReadStyles() {
    // Set before reading, so that a missing style sheet is reported once and not at every lookup.
    hasStyles = true;
    const Markup* sheet = FindFile("ui/styles");
    if (!sheet) return Attributes::Report("ui/styles", "there are no styles");
    // Of two styles with the same kind and name the first one stays, because emplace() does not
    // overwrite. A Font needs a name as well but is not entered, so FindStyle() does not find it.
    for (const Markup& style : sheet->children) {
        const std::string* name = style.Find("name");
        if (!name)
            Attributes::Report(style.place, "a style needs a name");
        else if (style.kind != "Font" && !styles.emplace(style.kind + "/" + *name, &style).second)
            Attributes::Report(style.place, fmt::format("style \"{}\" of {} exists twice", *name, style.kind));
    }
}

}  // namespace engine
