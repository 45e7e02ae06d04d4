/*
 * Builds a tree of objects from markup in two passes. The first creates objects from the root
 * down: each element is merged with its included template and styles, gets its place, its added
 * components and those of its registered builder, and then its children. The second reads the
 * fields of the added components, when all elements that they may name exist. Names are collected
 * in scopes, one for each outlet, which are linked outwards and live as long as the builder.
 */
#include "engine/scene/template_builder.h"

#include <algorithm>

namespace engine {

namespace {
void Place(Object& object, Attributes& attributes) {
    const AnchorRange anchor = attributes.GetAnchor("anchor", {});
    // Without a pivot of its own, the element is attached by the point that corresponds to its
    // anchor. With an anchor of (1, 1), a size of 200 x 100 and a shift of (-20, -10), the pivot
    // is (1, 1) and the corners lie at (-220, -110) and (-20, -10) from the parent's upper right
    // corner.
    const Vec2 pivot = attributes.GetAnchor("pivot", {anchor.Center(), anchor.Center()}).Center();
    const Vec4 margin = attributes.GetNumbers("margin", Vec4(0));
    const Vec2 shift(attributes.Get("x", 0.f), attributes.Get("y", 0.f));
    const Vec2 size(attributes.Get("w", 0.f), attributes.Get("h", 0.f));

    Vec2 low = shift - size * pivot, high = low + size;
    // On a stretched axis the margins replace the size, in the order left, top, right, bottom.
    // Margins of 10, 20, 30, 40 without a shift give the offsets (10, 40) and (-30, -20).
    if (anchor.min.x != anchor.max.x) low.x = shift.x + margin[0], high.x = shift.x - margin[2];
    if (anchor.min.y != anchor.max.y) low.y = shift.y + margin[3], high.y = shift.y - margin[1];
    Transform& transform = object.transform;
    // Anchors and pivot come before the offsets, because SetOffsets() derives the anchored
    // position from the pivot. A later SetPivot() would keep that position and so move the
    // rectangle.
    transform.SetAnchors(anchor.min, anchor.max);
    transform.SetPivot(pivot);
    transform.SetOffsets(low, high);

    transform.SetScale(attributes.GetScale("scale"));
    transform.SetAngle(attributes.Get("angle", 0.f));
    object.SetActive(!attributes.Get("hidden", false));
}

/// Reads the attributes that matter only in 3D scenes.
void PlaceInSpace(Object& object, Attributes& attributes) {
    Transform& transform = object.transform;
    if (const float z = attributes.Get("z", 0.f); z != 0) transform.SetPosition(transform.Position() + Vec3(0, 0, z));
    // Replaces the angle that Place() has set, if both are written.
    if (attributes.Has("angles")) transform.SetAngles(attributes.Get("angles", Vec3(0)));
    // Parents are built before their children, so a layer passes down until an element sets
    // another one.
    object.layer = attributes.Get("layer", object.Parent() ? object.Parent()->layer : 0);
}

// Compares the text as written, before $variables are replaced, so the type has to be spelled out.
bool IsOutlet(const Markup& written) {
    const std::string* type = written.Find("type");
    return written.kind == "Add" && type && *type == "UIOutlet";
}

bool HoldsOutlet(const Markup* written) { return std::ranges::any_of(written->children, IsOutlet); }
}  // namespace

Object* TemplateBuilder::Build(const Markup& root, Object& parent) {
    const Object::ArrangeLater later(parent);
    // Scopes are allocated one by one, because references to them must survive the growth of the
    // vector. The missing outlet tells BuildResolved() that the next element is the root.
    Scope& scope = *scopes.emplace_back(new Scope{nullptr});
    // The root counts as a model too: its attributes define the $variables inside, and elements that include this
    // template override them.
    Resolved resolved{root.kind, Written(root), {&root}, File{&root}};
    // The use is empty, so all children come from the root as a model, and their $variables are
    // looked up in the root's own attributes.
    const Markup use{root.kind, root.place, {}, {}};
    Object* built = BuildResolved(use, Finished(std::move(resolved)), {parent, {}, scope, File{&root}});
    // `added` is not emptied afterwards, so a builder is meant for one call.
    for (const Added& each : added) ReadFields(each);
    return built;
}

Object* TemplateBuilder::BuildElement(const Markup& written, const Surroundings& around) {
    // Only the presence of the variable counts, not its text: "false" is present too. Finished()
    // drops empty values, so an empty one counts as absent.
    if (const std::string* condition = written.Find("if"); condition && !around.given.contains(*condition))
        return nullptr;
    Resolved resolved{written.kind, Filled(written, around.given), {}, around.file};
    if (written.kind == "Include" && !Include(written, around.file, resolved)) return nullptr;
    return BuildResolved(written, Finished(std::move(resolved)), around);
}

Object* TemplateBuilder::BuildResolved(const Markup& written, const Resolved& resolved, const Surroundings& around) {
    Attributes attributes(resolved.values);
    std::set<std::string, std::less<>> variables;
    // An attribute that a style or the included template uses as a $variable is legitimate,
    // although no builder asks for it. Without this, ReportUnknown() would complain about it.
    for (const Markup* model : resolved.models) model->CollectVariables(variables);
    for (const std::string& name : variables) attributes.Allow(name);
    if (attributes.Get("sample", false) && !templates.showsSamples) return nullptr;

    // Looked up before the object is created, so that an unknown element leaves nothing behind.
    const Template::Builder builder = Template::FindElement(resolved.kind);
    if (!builder) {
        Attributes::Report(written.place, fmt::format("unknown element {}", resolved.kind));
        return nullptr;
    }
    Object& object = Object::Create(resolved.kind, &around.parent);
    Place(object, attributes);
    PlaceInSpace(object, attributes);

    const bool isRoot = around.scope.outlet == nullptr;
    if (isRoot) around.scope.outlet = &object.Add<UIOutlet>();
    // The name goes into the surrounding scope, even if the element opens a scope of its own
    // below. So the outer outlet lists the element itself, and its own outlet lists what is
    // inside.
    if (!attributes.Get("name").empty()) {
        object.name = attributes.Get("name");
        NameOutlet(object, resolved.values.find("name")->second, around.scope);
    }
    Scope* scope = &around.scope;
    // The outlet has to exist before any child is built, because children enter their names while
    // they are being built. The root is left out, as it has just received one.
    if (!isRoot && (HoldsOutlet(&written) || std::ranges::any_of(resolved.models, HoldsOutlet)))
        scope = scopes.emplace_back(new Scope{scope, &object.Add<UIOutlet>()}).get();

    // Added components come first, because they may replace a component that the element itself would add.
    for (const Markup* model : resolved.models)
        for (const Markup& child : model->children)
            if (child.kind == "Add") AddComponent(child, resolved.values, object, *scope);
    // Components written at the place of use take their variables from the surroundings, while
    // those of the models above take them from the merged attributes of this element.
    for (const Markup& child : written.children)
        if (child.kind == "Add") AddComponent(child, around.given, object, *scope);
    builder(object, attributes);
    // Must follow everything that reads attributes, including the builder, or attributes in use
    // would be reported.
    attributes.ReportUnknown();

    BuildContent(written, resolved, object, {object, around.given, *scope, resolved.file});
    return &object;
}

void TemplateBuilder::BuildContent(const Markup& written, const Resolved& resolved, Object& object,
                                   const Surroundings& around) {
    // Children from the styles come first, then those of the included template, then those written
    // at the place of use. The first two see this element's values as $variables, the last those
    // of the file in which they are written.
    for (const Markup* model : resolved.models)
        for (const Markup& child : model->children)
            if (child.kind != "Add") BuildElement(child, {object, resolved.values, around.scope, around.file});
    for (const Markup& child : written.children)
        if (child.kind != "Add") BuildElement(child, around);
}

// ---- styles, included templates and variables

TemplateBuilder::Resolved TemplateBuilder::Finished(Resolved resolved) {
    // Comes first, so that $variables in the attributes of styles are replaced as well.
    InheritStyles(resolved);
    Values filled;
    // If an Include with title="Hi" meets a root with text="$title" and color="$tint", the result
    // is title and text "Hi" and no color, because nobody defines tint. The builder then uses its
    // default. A replaced value keeps the place where it was defined, so that errors point there.
    for (const auto& [name, value] : resolved.values) {
        const std::string_view variable = VariableIn(value.text);
        const auto found = variable.empty() ? resolved.values.end() : resolved.values.find(variable);
        const bool isLeftOut = !variable.empty() && found == resolved.values.end();
        const Attributes::Value& final = found == resolved.values.end() ? value : found->second;
        // Empty values are dropped only here, after merging, so color="" first wins over the color
        // of a style and then vanishes, which brings back the default.
        if (!isLeftOut && !final.text.empty()) filled.emplace(name, final);
    }
    resolved.values = std::move(filled);
    return resolved;
}

bool TemplateBuilder::Include(const Markup& written, const File& outer, Resolved& resolved) {
    // Taken out of the values, so that it is not passed on as an attribute of the element.
    const auto named = resolved.values.extract("template");
    const std::string name = named ? named.mapped().text : std::string();
    const Markup* root = templates.FindFile(name);
    if (!root) {
        Attributes::Report(written.place, fmt::format("template \"{}\" does not exist", name));
        return false;
    }
    // FindFile() returns the same pointer for the same name, so a cycle is noticed as soon as a
    // cached root comes up again.
    for (const File* each = &outer; each; each = each->outer)
        if (each->root == root) {
            Attributes::Report(written.place, fmt::format("template \"{}\" includes itself", name));
            return false;
        }
    resolved.kind = root->kind;
    resolved.models = {root};
    // Points to `outer` without copying it, so that must outlive the building of everything
    // inside. It does, because it belongs to a caller that is still running.
    resolved.file = {root, &outer};
    // merge() keeps the values that exist already, so attributes of the Include win over those of
    // the root.
    resolved.values.merge(Written(*root));
    return true;
}

void TemplateBuilder::InheritStyles(Resolved& resolved) {
    // A style may name another style, whose name arrives with the merge and is taken in the next
    // round. If "title" is based on "base", the models become base, title, and the nearer value
    // wins. An empty name ends the search, so style="" on an Include switches off the style of the
    // template's root.
    while (const auto named = resolved.values.extract("style")) {
        const Attributes::Value& name = named.mapped();
        if (name.text.empty()) return;
        const Markup* style = templates.FindStyle(resolved.kind, name.text);
        // A style that is already among the models would be inherited in a circle, so the loop
        // ends here.
        if (!style || std::ranges::count(resolved.models, style) > 0)
            return Attributes::Report(name.place, fmt::format("unknown style \"{}\" of {}", name.text, resolved.kind));
        resolved.models.insert(resolved.models.begin(), style);
        Values defaults = Written(*style);
        // This is the name of the style itself and must not become the name of the element.
        defaults.erase("name");
        resolved.values.merge(defaults);
    }
}

TemplateBuilder::Values TemplateBuilder::Written(const Markup& markup) {
    Values values;
    for (const auto& [name, text] : markup.attributes) values.emplace(name, Attributes::Value{text, markup.place});
    return values;
}

// A variable without a value leaves its attribute out entirely, so that a style or the included
// template can still supply it. BuildElement() has already decided about "if", so it is skipped.
TemplateBuilder::Values TemplateBuilder::Filled(const Markup& written, const Values& given) {
    Values filled;
    for (const auto& [name, text] : written.attributes) {
        if (name == "if") continue;
        const std::string_view variable = VariableIn(text);
        if (variable.empty())
            filled.emplace(name, Attributes::Value{text, written.place});
        else if (const auto found = given.find(variable); found != given.end())
            filled.emplace(name, found->second);
    }
    return filled;
}

// ---- names and components

void TemplateBuilder::NameOutlet(Object& object, const Attributes::Value& name, Scope& scope) {
    const auto [place, isNew] = scope.places.emplace(name.text, name.place);
    // The outlet keeps the first element of that name. Two equal places mean that the same markup
    // was built twice in one scope, which is what using a template twice does.
    if (!isNew) {
        const std::string other = place->second == name.place
                                      ? "maybe because its template is used twice: then add a UIOutlet to the element "
                                        "around it"
                                      : "also at " + place->second;
        return Attributes::Report(name.place, fmt::format("name \"{}\" exists twice, {}", name.text, other));
    }
    scope.outlet->entries.push_back({name.text, &object});
}

void TemplateBuilder::AddComponent(const Markup& written, const Values& given, Object& object, Scope& scope) {
    Values fields = Filled(written, given);
    const auto type = fields.extract("type");
    if (!type) return Attributes::Report(written.place, "Add needs a type");
    // BuildResolved() has already added the outlet, because the scope needed it earlier.
    if (type.mapped().text == "UIOutlet") return;
    const ComponentKind* kind = ComponentKinds::Find(type.mapped().text);
    if (!kind) return Attributes::Report(written.place, fmt::format("unknown component {}", type.mapped().text));

    Added& made = added.emplace_back(Added{&object.Add(*kind), &written, std::move(fields), {}, &scope});
    // Each child is one record of the list that its kind names. Its variables are replaced now,
    // while the given values still exist.
    for (const Markup& record : written.children) {
        auto& [list, read] = made.records.emplace_back(record.kind, FieldText::Record{});
        for (auto& [name, value] : Filled(record, given)) read.fields.emplace(name, value.text);
    }
}

void TemplateBuilder::ReadFields(const Added& each) {
    bool isReported = false;
    // Reports one fault for each field. If findElement() has already named the missing element,
    // the general message in `read` is suppressed.
    const auto report = [&](const std::string& fault) {
        if (!std::exchange(isReported, true)) Attributes::Report(each.written->place, fault);
    };
    const auto findElement = [&](std::string_view name) -> Object* {
        // Searches from the innermost scope outwards, so the nearest element of that name wins.
        for (const Scope* scope = each.scope; scope; scope = scope->outer)
            if (Object* found = scope->outlet->Find(name)) return found;
        report(fmt::format("there is no element \"{}\"", name));
        return nullptr;
    };
    const ComponentKind& kind = each.component->Kind();
    const auto read = [&](const std::string& field, const FieldText& text) {
        isReported = false;
        if (kind.readField(*each.component, field, text)) return;
        const std::string value = text.records.empty() ? fmt::format("\"{}\"", text.text) : "its list";
        report(fmt::format("{} of {} is unknown, or {} cannot be read", field, kind.name, value));
    };

    for (const auto& [field, value] : each.fields) read(field, {value.text, {}, findElement});
    std::map<std::string, std::vector<FieldText::Record>> lists;
    // Groups the records by list and keeps their written order within it, because a list is read
    // as a whole.
    for (const auto& [list, record] : each.records) lists[list].push_back(record);
    for (const auto& [list, records] : lists) read(list, {{}, records, findElement});
}

}  // namespace engine
