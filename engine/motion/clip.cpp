/*
 * Reads clips from markup and works out where an element is at a given time. Each child of the
 * root becomes an element, and each child of that a moment, whose attributes are spread over one
 * sorted line of keys per value. Clips reads a clip when it is first asked for and shares it until
 * the content changes.
 */
#include "engine/motion/clip.h"

#include "engine/content/content.h"
#include "engine/core/console.h"
#include "engine/scene/attributes.h"
#include "engine/scene/markup.h"

#include <algorithm>
#include <cmath>

namespace engine {

namespace {
Attributes AttributesOf(const Markup& markup) {
    Attributes::Values values;
    for (const auto& [name, text] : markup.attributes) values[name] = {text, markup.place};
    return Attributes(std::move(values));
}

/// Reads one factor for both axes, or one for each.
Vec2 ReadScale(Attributes& attributes) {
    // A single number counts for both axes: "2" gives 2 and 2.
    const std::string_view text = attributes.Get("scale");
    if (text.find(' ') == text.npos) return Vec2(attributes.Get("scale", 1.f));
    return attributes.Get("scale", Vec2(1));
}

void ReadKey(const Markup& markup, Clip::Element& element) {
    Attributes attributes = AttributesOf(markup);
    const float at = attributes.Get("at", 0.f);
    const Ease ease = attributes.Get("ease", Ease::InOutSine);
    const auto add = [&](Clip::Value value, float number) {
        auto& line = element.keys[value];
        // Keeps the line sorted by time, which At relies on, whatever the order in the file. A key
        // with an equal time goes behind the earlier one, so two keys at .5 make a jump: the first
        // is approached, the second holds from .5 on.
        line.insert(std::ranges::upper_bound(line, at, {}, &Clip::Key::at), {at, number, ease});
    };
    if (attributes.Has("x")) add(Clip::X, attributes.Get("x", 0.f));
    if (attributes.Has("y")) add(Clip::Y, attributes.Get("y", 0.f));
    if (attributes.Has("angle")) add(Clip::Angle, attributes.Get("angle", 0.f));
    if (attributes.Has("alpha")) add(Clip::Alpha, attributes.Get("alpha", 1.f));
    if (attributes.Has("scale")) {
        const Vec2 scale = ReadScale(attributes);
        add(Clip::ScaleX, scale.x);
        add(Clip::ScaleY, scale.y);
    }
    attributes.ReportUnknown();
}
}  // namespace

float Clip::Element::At(Value value, float seconds) const {
    const std::vector<Key>& line = keys[value];
    // Relies on the order of the enum: the scales and alpha come last and rest at 1.
    if (line.empty()) return value >= ScaleX ? 1 : 0;
    const auto next = std::ranges::upper_bound(line, seconds, {}, &Key::at);
    if (next == line.begin()) return next->value;
    const Key& from = *(next - 1);
    if (next == line.end()) return from.value;
    // The ease belongs to the key being approached. From 0 at 0 s to 10 at 2 s, Linear gives 2.5
    // at .5 s. The divisor is above zero, as next lies later than seconds and from doesn't.
    return std::lerp(from.value, next->value, Eased(next->ease, (seconds - from.at) / (next->at - from.at)));
}

Clip Clip::FromText(std::string_view text, const std::string& file) {
    Clip clip;
    const std::optional<Markup> root = Markup::Parse(text, file);
    if (!root) return clip;
    Attributes attributes = AttributesOf(*root);
    for (const Markup& markup : root->children) {
        Attributes place = AttributesOf(markup);
        Element& element = clip.elements.emplace_back();
        element.name = place.Get("name");
        element.child = place.Get("child", 0);
        place.ReportUnknown();
        for (const Markup& key : markup.children) ReadKey(key, element);
        for (const std::vector<Key>& line : element.keys)
            if (!line.empty()) clip.seconds = std::max(clip.seconds, line.back().at);
    }
    // The time of the last key is only the default; the attribute can make the clip longer or
    // shorter.
    clip.seconds = attributes.Get("seconds", clip.seconds);
    clip.repeats = attributes.Get("repeats", false);
    clip.stays = attributes.Get("stays", false);
    attributes.ReportUnknown();
    return clip;
}

// Whoever still holds a ClipPtr keeps the old clip alive; only a new Get reads the changed
// content.
Clips::Clips() { Content::Changed().Add(Bind<&Clips::ForgetAll>(this)); }

ClipPtr Clips::Get(std::string_view name) {
    if (const auto found = clips.find(name); found != clips.end()) return found->second;
    const std::string file = "clips/" + std::string(name);
    const std::optional<std::string_view> text = Content::Instance().Require(file);
    // A missing file is stored as an empty clip too, so later calls find it above and don't ask
    // the content again.
    return clips[std::string(name)] = std::make_shared<Clip>(text ? Clip::FromText(*text, file + ".xml") : Clip());
}

}  // namespace engine
