#pragma once
#include "engine/models/model.h"
#include "engine/render/texture.h"
#include "engine/scene/component.h"

namespace engine {

/// Shows a part of a model at the place of its object. The object's layer decides which cameras see it. A solid that
/// doesn't move costs nothing.
class Solid : public Component {
public:
    /// Sets which model to show, and which part of it. Can be changed at any time; palette and picture stay.
    void SetShape(ModelPtr newModel, int newPart = 0);
    /// Sets the colours of the model. nullptr: the palette that all models share.
    void SetPalette(PalettePtr newPalette);
    /// Sets the texture of surfaces of the kind Picture. It repeats along its two axes as often as `newRepeats` says,
    /// or as often as the previous one.
    void SetPicture(TexturePtr newPicture) { SetPicture(std::move(newPicture), repeats); }
    void SetPicture(TexturePtr newPicture, Vec2 newRepeats);
    bool throwsShadow = true;
    /// Whether a simple hull casts the shadow of the model. That is much faster, and the model doesn't shade itself.
    bool hasPlainShadow = false;

    /// Returns the axis-aligned box around the model in world coordinates.
    Bounds WorldBounds() const;

protected:
    void Enabled() override;
    void Disabled() override;
    void CopyFrom(const Component& source, const CopyMap& copies) override;

private:
    friend class PlacedSolids;
    void Change();

    ModelPtr model;
    int part = 0;
    PalettePtr palette;
    TexturePtr picture;
    Vec2 repeats{1};
    int item = -1;  ///< its index in PlacedSolids while it is running
};

// The same setters for all solids of an object and everything below it.

void SetPalette(const Object& top, const PalettePtr& palette);
void SetPicture(const Object& top, const TexturePtr& picture, Vec2 repeats = Vec2(1));
void SetThrowsShadow(const Object& top, bool throwsShadow);

}  // namespace engine
