/*
 * Loads models, palettes and pictures by name and builds objects from them. The three maps hold
 * weak pointers, so an item lives as long as something uses it and is read again after that; only
 * `common` and `block` are kept alive here. When the content changes, ForgetAll empties the maps,
 * so that the next request reads the new files, while objects that were already built keep the
 * model they hold.
 */
#include "engine/models/models.h"

#include "engine/content/content.h"
#include "engine/core/console.h"
#include "engine/models/solid.h"
#include "engine/render/png.h"
#include "engine/scene/object.h"

#include <fmt/format.h>

namespace engine {

namespace {
/// Returns the cached item while something still uses it, and otherwise makes a new one.
template <class Known, class Make>
auto Find(Known& known, std::string_view name, const Make& make) -> decltype(make()) {
    auto found = known.find(name);
    // The entry is made before make() runs. If make() returns nullptr, the entry stays empty and
    // the next call tries again.
    if (found == known.end()) found = known.try_emplace(std::string(name)).first;
    if (auto living = found->second.lock()) return living;
    auto made = make();
    found->second = made;
    return made;
}

std::optional<Pixels> ReadPicture(std::string_view name) {
    const std::string path = fmt::format("models/{}", name);
    const auto bytes = Content::Instance().Require(path);
    if (!bytes) return std::nullopt;
    std::string reason;
    auto picture = ReadPng(*bytes, reason);
    if (!picture) Console::Error("content: {} cannot be read: {}", path, reason);
    return picture;
}

Vec3 ToVec3(const std::vector<float>& numbers) { return {numbers[0], numbers[1], numbers[2]}; }
}  // namespace

Models::Models() { Content::Changed().Add(Bind<&Models::ForgetAll>(this)); }

void Models::ForgetAll() {
    models.clear();
    palettes.clear();
    pictures.clear();
    common.reset();
}

ModelPtr Models::Get(std::string_view name) {
    return Find(models, name, [&]() -> ModelPtr {
        const std::string path = fmt::format("models/{}", name);
        const auto bytes = Content::Instance().Require(path);
        auto model = std::make_shared<ModelFile>();
        if (bytes && model->Read(*bytes)) return model;
        if (bytes) Console::Error("content: {} is not a model", path);
        // Read can fail after it has filled the parts. Boxes then stand in for them, so that the
        // names and the hierarchy of the model survive.
        if (!model->parts.empty()) return MakeBlocks(std::move(model->parts));
        // One unit in size, centred in x and z and standing on y = 0. ForgetAll keeps it, because
        // it does not come from a file.
        if (!block) block = MakeBlock({{-.5f, 0, -.5f}, {.5f, 1, .5f}});
        return block;
    });
}

PalettePtr Models::GetPalette(std::string_view name) {
    return Find(palettes, name, [&]() -> PalettePtr {
        auto picture = ReadPicture(name);
        // A single opaque magenta pixel. At a width and height of 1, all texture coordinates lead
        // to it.
        return std::make_shared<const Pixels>(picture ? std::move(*picture) : Pixels{1, 1, 4, {255, 0, 255, 255}});
    });
}

PalettePtr Models::CommonPalette() {
    if (!common) common = GetPalette("palette");
    return common;
}

TexturePtr Models::GetPicture(std::string_view name) {
    return Find(pictures, name, [&]() -> TexturePtr {
        const auto picture = ReadPicture(name);
        return picture ? std::make_shared<Texture>(*picture) : nullptr;
    });
}

Object& Models::Build(std::string_view name, Object* parent) {
    // "Thing/pot_1" gives "pot_1". Without a slash, rfind returns npos, and npos + 1 wraps around
    // to 0, which gives the whole name.
    Object& top = Object::Create(std::string(name.substr(name.rfind('/') + 1)), parent);
    BuildInto(top, name);
    return top;
}

void Models::BuildInto(Object& top, std::string_view name) {
    const ModelPtr model = Get(name);
    std::vector<Object*> objects;
    for (const ModelPart& part : model->parts) {
        const bool isWhole = model->parts.size() == 1;
        // objects[part.parent] exists only because parts come after their parents. A single part
        // uses `top` itself, whose own place, angles and scale are left alone.
        Object& object = isWhole ? top : Object::Create(part.name, part.parent < 0 ? &top : objects[part.parent]);
        objects.push_back(&object);
        if (!isWhole) {
            object.transform.SetPosition(ToVec3(part.place));
            object.transform.SetAngles(ToVec3(part.angles));
            object.transform.SetScale(ToVec3(part.scale));
        }
        if (!part.pieces.empty()) object.Add<Solid>().SetShape(model, int(objects.size()) - 1);
    }
}

}  // namespace engine
