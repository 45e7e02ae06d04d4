#pragma once
#include "engine/models/model.h"
#include "engine/render/texture.h"
#include "engine/scene/component.h"

namespace engine {

/// What a Graphic is for a canvas: shows a part of a model where its object stands. Cameras see it by the layer of the
/// object. One that stands still costs nothing.
class Solid : public Component {
public:
    /// Another model may take its place at any time; colours and picture stay.
    void SetShape(ModelPtr newModel, int newPart = 0);
    /// In place of the common colours.
    void SetPalette(PalettePtr newPalette);
    /// Lies on surfaces of the kind Picture, so often along x and z as the one before, or as is said.
    void SetPicture(TexturePtr newPicture) { SetPicture(std::move(newPicture), repeats); }
    void SetPicture(TexturePtr newPicture, Vec2 newRepeats);
    bool throwsShadow = true;
    /// The shadow is that of its body: much quicker, and none falls on itself.
    bool hasPlainShadow = false;

    /// The upright box around it in the world, as it stands in this very call.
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
    int item = -1;  ///< in PlacedSolids, while it runs
};

// The same for all that an object shows, with everything below it.

void SetPalette(const Object& top, const PalettePtr& palette);
void SetPicture(const Object& top, const TexturePtr& picture, Vec2 repeats = Vec2(1));
void SetThrowsShadow(const Object& top, bool throwsShadow);

}  // namespace engine
