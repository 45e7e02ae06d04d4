#pragma once
#include "engine/models/model.h"
#include "engine/render/texture.h"
#include "engine/scene/component.h"

namespace engine {

/// What a Graphic is for a canvas: shows a part of a model where its object stands. Cameras see it by the layer of the
/// object. One that stands still costs nothing.
class Solid : public Component {
public:
    void SetShape(ModelPtr newModel, int newPart);
    /// In place of the common colours.
    void SetPalette(PalettePtr newPalette);
    /// Lies on surfaces of the kind Picture, so often along x and z.
    void SetPicture(TexturePtr newPicture, Vec2 newRepeats = Vec2(1));
    bool throwsShadow = true;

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

}  // namespace engine
