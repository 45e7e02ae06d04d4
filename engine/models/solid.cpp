#include "engine/models/solid.h"

#include "engine/models/placed_solids.h"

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
    picture = std::move(newPicture);
    repeats = newRepeats;
    Change();
}

void Solid::Change() {
    if (!IsRunning()) return;
    PlacedSolids::Instance().Remove(*this);
    PlacedSolids::Instance().Add(*this);
}

void Solid::Enabled() { PlacedSolids::Instance().Add(*this); }
void Solid::Disabled() { PlacedSolids::Instance().Remove(*this); }

void Solid::CopyFrom(const Component& source, const CopyMap&) {
    const auto& from = static_cast<const Solid&>(source);
    model = from.model;
    part = from.part;
    palette = from.palette;
    picture = from.picture;
    repeats = from.repeats;
    throwsShadow = from.throwsShadow;
}

}  // namespace engine
