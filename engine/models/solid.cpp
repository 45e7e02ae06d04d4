/*
 * Holds what one solid shows and keeps PlacedSolids informed about it. A solid is registered there
 * while it is enabled; setters that alter its look go through Change, which registers it anew. The
 * free functions apply a setter to all solids that GetAll finds for an object.
 */
#include "engine/models/solid.h"

#include "engine/models/placed_solids.h"
#include "engine/scene/object.h"

namespace engine {

void Solid::SetShape(ModelPtr newModel, int newPart) {
    model = std::move(newModel);
    part = newPart;
    Change();
}

void Solid::SetPalette(PalettePtr newPalette) {
    if (newPalette == palette) return;
    palette = std::move(newPalette);
    Change();
}

void Solid::SetPicture(TexturePtr newPicture, Vec2 newRepeats) {
    if (newPicture == picture && newRepeats == repeats) return;
    picture = std::move(newPicture);
    repeats = newRepeats;
    Change();
}

Bounds Solid::WorldBounds() const {
    const Bounds own = model ? model->parts[part].Box() : Bounds();
    Bounds box;
    // All eight corners are needed, because a rotated box reaches further than its two extreme
    // corners. Without a model the result stays empty.
    for (int i = 0; i < 8 && !own.IsEmpty(); ++i) box.Add(transform.ToWorld(own.Corner(i)));
    return box;
}

void Solid::Change() {
    // A solid that isn't running has no entry yet. Enabled will add it with the values set until
    // then.
    if (!IsRunning()) return;
    PlacedSolids::Instance().Remove(*this);
    PlacedSolids::Instance().Add(*this);
}

void Solid::Enabled() { PlacedSolids::Instance().Add(*this); }
void Solid::Disabled() { PlacedSolids::Instance().Remove(*this); }

void Solid::CopyFrom(const Component& source, const CopyMap&) {
    // The index `item` is left out, because it belongs to the entry of the source.
    const auto& from = static_cast<const Solid&>(source);
    model = from.model;
    part = from.part;
    palette = from.palette;
    picture = from.picture;
    repeats = from.repeats;
    throwsShadow = from.throwsShadow;
    hasPlainShadow = from.hasPlainShadow;
}

void SetPalette(const Object& top, const PalettePtr& palette) {
    for (Solid* solid : top.GetAll<Solid>()) solid->SetPalette(palette);
}

void SetPicture(const Object& top, const TexturePtr& picture, Vec2 repeats) {
    for (Solid* solid : top.GetAll<Solid>()) solid->SetPicture(picture, repeats);
}

void SetThrowsShadow(const Object& top, bool throwsShadow) {
    for (Solid* solid : top.GetAll<Solid>()) solid->throwsShadow = throwsShadow;
}

}  // namespace engine
