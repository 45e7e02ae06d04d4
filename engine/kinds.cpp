/*
 * Turns the attributes of template elements into configured components, and registers these
 * builders by element name along with the component types that templates can add. A builder gets
 * or adds its component, reads each attribute with a default, and then settles the size: sides
 * that are neither written nor stretched follow the picture, the words or the children. Buttons,
 * toggles and sliders start as pictures, so they share the picture's attributes.
 * RegisterEngineKinds() has to run before a template uses one of these names.
 */
#include "engine/kinds.h"

#include "engine/content/content.h"
#include "engine/models/models.h"
#include "engine/models/moving_parts.h"
#include "engine/models/solid.h"
#include "engine/models/sun.h"
#include "engine/physics/volume.h"
#include "engine/scene/post_effect.h"
#include "engine/scene/template.h"
#include "engine/ui/alpha_group.h"
#include "engine/ui/animation.h"
#include "engine/ui/canvas.h"
#include "engine/ui/dropdown.h"
#include "engine/ui/hit_area.h"
#include "engine/ui/image.h"
#include "engine/ui/mask.h"
#include "engine/ui/model_image.h"
#include "engine/ui/particles.h"
#include "engine/ui/rows.h"
#include "engine/ui/scroll.h"
#include "engine/ui/slider.h"
#include "engine/ui/text.h"
#include "engine/ui/text_input.h"
#include "engine/ui/toggle.h"
#include "engine/ui/words.h"

namespace engine {

namespace {
constexpr Color ink{0x17 / 255.f, 0x32 / 255.f, 0x4A / 255.f, 1};

/// Which sides of an element are written, or stretched with the parent.
struct Written {
    // True means that the side is fixed and must not follow the content. An element with only
    // w="300" and equal anchors gives width true and height false; one whose anchors span the
    // parent from left to right has a fixed width even without w.
    bool width, height;
    Written(const Object& object, const Attributes& attributes)
        : width(attributes.Has("w") || object.transform.AnchorMin().x != object.transform.AnchorMax().x),
          height(attributes.Has("h") || object.transform.AnchorMin().y != object.transform.AnchorMax().y) {}
};

/// A picture gives its own size to the sides that are not written. If one is, the other follows.
void TakeSizeOf(const Sprite& sprite, Object& object, const Attributes& attributes) {
    const Written written(object, attributes);
    Transform& transform = object.transform;
    if (written.width && written.height) return;
    // With no side written, both come from the sprite. A sliced sprite can be stretched without
    // keeping its proportions, so its free side takes the sprite's own size: 200 x 100 with
    // w="300" becomes 300 x 100.
    if (written.width == written.height || sprite.IsSliced()) {
        if (!written.width) transform.SetWidth(sprite.size.x);
        if (!written.height) transform.SetHeight(sprite.size.y);
        return;
    }
    AspectKeeper& keeper = object.Add<AspectKeeper>();
    // One side is written and the sprite isn't sliced, so the free side is tied to the written
    // one. A sprite of 200 x 100 gives 2, so w="300" leads to a height of 150.
    keeper.widthPerHeight = sprite.size.x / sprite.size.y;
    keeper.FollowContent(!written.width, !written.height);
}

void ReadColor(Graphic& graphic, Attributes& attributes, std::string_view name, Color otherwise) {
    graphic.SetColor(attributes.Get(name, otherwise).WithAlpha(attributes.Get("alpha", 1.f)));
}

SpritePtr ReadSprite(Attributes& attributes, std::string_view name) {
    const std::string_view sprite = attributes.Get(name);
    // Content is not asked for an empty name. Callers have to cope with nullptr, which stands for
    // no sprite.
    return sprite.empty() ? nullptr : Content::Instance().GetSprite(sprite);
}

// The parameter takesTaps is only the default for the "taps" attribute: false for images, true for
// buttons, toggles and sliders. The size is taken last and only if there is a sprite; otherwise
// the transform stays as it was.
Image& BuildPicture(Object& object, Attributes& attributes, bool takesTaps) {
    Image& image = object.GetOrAdd<Image>();
    const SpritePtr sprite = ReadSprite(attributes, "sprite");
    image.SetSprite(sprite);
    image.isPlain = attributes.Has("tint");
    ReadColor(image, attributes, "tint", {});
    image.takesTaps = attributes.Get("taps", takesTaps);
    image.SetEnabled(attributes.Get("enabled", true));
    image.SetFill(attributes.Get("fill", 1.f));
    image.SetFillToward(attributes.Get("toward", Toward::Right));
    // The attribute holds either the word "even" or a number, so the word is checked before the
    // value is read as a number.
    image.SetCornerScale(attributes.Get("corners") == "even" ? 0 : attributes.Get("corners", 1.f));
    if (sprite) TakeSizeOf(*sprite, object, attributes);
    return image;
}

// A Rect adds no component, but its name still needs a builder to be registered.
void BuildRect(Object&, Attributes&) {}
void BuildImage(Object& object, Attributes& attributes) { BuildPicture(object, attributes, false); }

void BuildRawImage(Object& object, Attributes& attributes) {
    RawImage& image = object.GetOrAdd<RawImage>();
    if (const std::string_view name = attributes.Get("texture"); !name.empty()) {
        image.SetTexture(Content::Instance().GetTexture(name));
        // The same name is looked up as a sprite only to learn the size. If there is no such
        // sprite, the texture is still shown and the size stays as it was.
        if (const SpritePtr sprite = Content::Instance().GetSprite(name)) TakeSizeOf(*sprite, object, attributes);
    }
    ReadColor(image, attributes, "tint", {});
    image.takesTaps = attributes.Get("taps", false);
}

void BuildModel(Object& object, Attributes& attributes) {
    ModelImage& image = object.GetOrAdd<ModelImage>();
    image.SetModel(std::string(attributes.Get("model")));
    image.portrait.turn = attributes.Get("turn", 0.f);
    // Without the attribute, the pitch that the component already has is kept, while the turn goes
    // back to 0.
    image.portrait.pitch = attributes.Get("pitch", image.portrait.pitch);
    image.takesTaps = attributes.Get("taps", false);
}

/// A model in a scene.
void BuildSolid(Object& object, Attributes& attributes) {
    Models& models = Models::Instance();
    // The model has to be built first, because the palette, the picture, the shadow and the layer
    // are then applied to what was built.
    models.BuildInto(object, attributes.Get("model"));
    if (const std::string_view palette = attributes.Get("palette"); !palette.empty())
        SetPalette(object, models.GetPalette(palette));
    const Vec2 repeats = attributes.Get("repeats", Vec2(1));
    if (const std::string_view picture = attributes.Get("picture"); !picture.empty())
        SetPicture(object, models.GetPicture(picture), repeats);
    if (!attributes.Get("shadow", true)) SetThrowsShadow(object, false);
    for (Object* part : object.Children()) part->SetLayerBelow(object.layer);
}

void BuildText(Object& object, Attributes& attributes) {
    Text& text = object.GetOrAdd<Text>();
    TextStyle style;
    if (attributes.Has("font")) style.font = attributes.Get("font");
    style.size = attributes.Get("size", style.size);
    if (attributes.Has("outline")) style.outline = attributes.Get("outline", ink);
    style.outlineWidth = attributes.Get("outlineWidth", .05f);
    style.shadow = attributes.Get("shadow", 0.f);
    style.digitWidth = attributes.Get("digits", 0.f);
    const Vec2 pivot = object.transform.Pivot();
    // Without "align", the words are aligned like the pivot: a pivot of (0, .5) gives an alignment
    // of (0, .5). So the pivot must be set before this builder runs.
    style.align = attributes.GetAnchor("align", {pivot, pivot}).min;
    style.fits = attributes.Get("fit", false);
    text.SetStyle(style);
    ReadColor(text, attributes, "color", ink);
    text.takesTaps = attributes.Get("taps", false);

    const std::string_view words = attributes.Get("text");
    // Words that start with @ are a key: "@title" hands the key "title" to KeyedWords, and no
    // words are set here. Other words are shown as they are, except that a backslash followed by n
    // becomes a line break.
    if (words.starts_with('@'))
        object.Add<KeyedWords>().SetKey(std::string(words.substr(1)));
    else
        text.SetWords(ReplaceAll(std::string(words), "\\n", "\n"));
    const Written written(object, attributes);
    // A text with only a written width keeps that width and lets its height follow the words.
    text.FollowContent(!written.width, !written.height);
}

void BuildButton(Object& object, Attributes& attributes) {
    BuildPicture(object, attributes, true);
    object.GetOrAdd<Button>().leadsBack = attributes.Get("back", false);
}

void BuildToggle(Object& object, Attributes& attributes) {
    const Image& image = BuildPicture(object, attributes, true);
    Toggle& toggle = object.GetOrAdd<Toggle>();
    // The picture's own sprite is passed on as the second sprite, next to "onSprite". If
    // "onSprite" is not given, the first one is nullptr.
    toggle.SetSprites(ReadSprite(attributes, "onSprite"), image.GetSprite());
    toggle.SetOn(attributes.Get("on", false));
}

void BuildSlider(Object& object, Attributes& attributes) {
    BuildPicture(object, attributes, true);
    Slider& slider = object.GetOrAdd<Slider>();
    const float least = attributes.Get("min", 0.f);
    slider.SetRange(least, attributes.Get("max", 1.f), attributes.Get("whole", false));
    // The range is set before the value. Without "value" the slider starts at its lower end, so
    // min="2" starts at 2 and not at 0.
    slider.SetValue(attributes.Get("value", least));
}

void BuildScroll(Object& object, Attributes& attributes) {
    object.GetOrAdd<HitArea>();
    object.GetOrAdd<Mask>();
    Scroll& scroll = object.GetOrAdd<Scroll>();
    const std::string_view toward = attributes.Get("toward");
    scroll.horizontal = toward == "right" || toward == "both";
    // "right" scrolls only sideways and "both" in both directions. An empty or unknown value
    // scrolls vertically like "down", but an unknown one is also reported.
    scroll.vertical = toward != "right";
    if (!toward.empty() && toward != "right" && toward != "down" && toward != "both")
        attributes.ReportUnreadable("toward");
}

void FollowContent(ContentSizer& layout, const Object& object, const Attributes& attributes) {
    const Written written(object, attributes);
    layout.FollowContent(!written.width, !written.height);
}

void BuildRow(Object& object, Attributes& attributes) {
    Row& row = object.GetOrAdd<Row>();
    row.gap = attributes.Get("gap", 0.f);
    // An alignment is written as an anchor with two coordinates. A row uses only x, a column only
    // y, and a grid both.
    row.align = attributes.GetAnchor("align", {}).min.x;
    FollowContent(row, object, attributes);
}

void BuildColumn(Object& object, Attributes& attributes) {
    Column& column = object.GetOrAdd<Column>();
    column.gap = attributes.Get("gap", 0.f);
    column.align = attributes.GetAnchor("align", {}).min.y;
    FollowContent(column, object, attributes);
}

void BuildGrid(Object& object, Attributes& attributes) {
    Grid& grid = object.GetOrAdd<Grid>();
    // A grid has at least one column, so columns="0" is treated as 1.
    grid.columns = std::max(attributes.Get("columns", 3u), 1u);
    grid.gap = attributes.GetNumbers("gap", Vec4(0));
    grid.align = attributes.GetAnchor("align", {}).min;
    FollowContent(grid, object, attributes);
}
}  // namespace

void RegisterEngineKinds() {
    Template::RegisterElement("Rect", BuildRect);
    Template::RegisterElement("Image", BuildImage);
    Template::RegisterElement("RawImage", BuildRawImage);
    Template::RegisterElement("Model", BuildModel);
    Template::RegisterElement("Solid", BuildSolid);
    Template::RegisterElement("Text", BuildText);
    Template::RegisterElement("Button", BuildButton);
    Template::RegisterElement("Toggle", BuildToggle);
    Template::RegisterElement("Slider", BuildSlider);
    Template::RegisterElement("Scroll", BuildScroll);
    Template::RegisterElement("Row", BuildRow);
    Template::RegisterElement("Column", BuildColumn);
    Template::RegisterElement("Grid", BuildGrid);

    // These types can be added to an element by name. Row, Column, Grid and Scroll are registered
    // both ways, while Image, Text, Button, Toggle and Slider are registered here only as
    // elements.
    ComponentKinds::Register<UIOutlet>();
    ComponentKinds::Register<Camera>();
    ComponentKinds::Register<ColorAdjustEffect>();
    ComponentKinds::Register<Sun>();
    ComponentKinds::Register<MovingParts>();
    ComponentKinds::Register<Box>();
    ComponentKinds::Register<Volume>();
    ComponentKinds::Register<Animation>();
    ComponentKinds::Register<Canvas>();
    ComponentKinds::Register<CanvasScaler>();
    ComponentKinds::Register<AlphaGroup>();
    ComponentKinds::Register<Mask>();
    ComponentKinds::Register<Particles>();
    ComponentKinds::Register<AspectKeeper>();
    ComponentKinds::Register<Row>();
    ComponentKinds::Register<Column>();
    ComponentKinds::Register<Grid>();
    ComponentKinds::Register<HitArea>();
    ComponentKinds::Register<PolygonArea>();
    ComponentKinds::Register<Scroll>();
    ComponentKinds::Register<Dropdown>();
    ComponentKinds::Register<TextInput>();
}

}  // namespace engine
