#pragma once
#include "engine/core/describe.h"
#include "engine/render/material.h"
#include "engine/render/shape.h"
#include "engine/scene/component.h"

namespace engine {

/// Whatever a canvas draws: pictures, texts and shapes of our own. It says once what it looks like; the canvas keeps
/// that until the widget says that it has changed.
class Graphic : public Component {
public:
    Color GetColor() const { return color; }
    void SetColor(Color newColor);
    float Alpha() const { return color.a; }
    void SetAlpha(float alpha) { SetColor(color.WithAlpha(alpha)); }

    /// Empty: the common way.
    const MaterialPtr& GetMaterial() const { return material; }
    void SetMaterial(MaterialPtr newMaterial);

    bool takesTaps = false;
    bool isMaskable = true;
    /// Drawn only where the masks around it, taken together, are not.
    bool isOutsideMasks = false;

    /// Whether a point, in units of the rectangle, is on the widget. The rectangle, if nothing narrower is said.
    virtual bool IsHit(Vec2 point) const;

    /// Its shape has to be asked for again before the next frame.
    void MarkChanged() { isChanged = true; }

protected:
    friend class CanvasDrawing;
    friend class PlacedWidgets;

    /// Fills an empty shape for the present rectangle.
    virtual void BuildShape(Shape& shape) = 0;

    void Enabled() override;
    void Disabled() override;
    void CopyFrom(const Component& source, const CopyMap& copies) override;

private:
    void LetOthersChange(Shape& shape) const;
    bool HasUpToDateShape() const;
    /// Asks for the shape again if it has changed or the rectangle has.
    const Shape& UpToDateShape();

    Color color;
    MaterialPtr material;
    bool isChanged = true;

    Shape shape;  ///< as last built, for `shapePlace`
    Rect shapePlace;
    uint32_t shapeNumber = 0;  ///< grows each time it is built
    int room = 0;              ///< vertices kept for it, so that a shape that grows and shrinks disturbs no others
};

/// A component that changes what the graphic on its object draws, each time that is built.
class ShapeChange : public Component {
protected:
    friend class Graphic;
    virtual void Change(const Graphic& graphic, Shape& shape) = 0;

    void Enabled() override { MarkGraphic(); }
    void Disabled() override { MarkGraphic(); }

private:
    void MarkGraphic();
};

}  // namespace engine
