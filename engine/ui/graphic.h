#pragma once
#include "engine/core/describe.h"
#include "engine/render/material.h"
#include "engine/render/shape.h"
#include "engine/scene/component.h"

namespace engine {

/// Base class of everything that a canvas draws: images, texts and shapes of our own. The canvas keeps the shape until
/// the widget calls MarkChanged() or its rectangle changes.
class Graphic : public Component {
public:
    Color GetColor() const { return color; }
    void SetColor(Color newColor);
    float Alpha() const { return color.a; }
    void SetAlpha(float alpha) { SetColor(color.WithAlpha(alpha)); }

    /// Returns the special shader and its values, or nullptr if the widget is drawn with the common shader.
    const MaterialPtr& GetMaterial() const { return material; }
    void SetMaterial(MaterialPtr newMaterial);

    bool takesTaps = false;
    bool isMaskable = true;
    /// Shows the widget only where the masks around it would otherwise hide it.
    bool isOutsideMasks = false;

    /// Whether a point, in units of the rectangle, hits the widget. By default, every point of the rectangle does.
    virtual bool IsHit(Vec2 point) const;

    /// Makes the next frame build the shape again.
    void MarkChanged() { isChanged = true; }

protected:
    friend class CanvasDrawing;
    friend class PlacedWidgets;

    /// Called when the widget or its rectangle has changed. Override this to add what it shows to an empty shape.
    virtual void BuildShape(Shape& shape) = 0;

    void Enabled() override;
    void Disabled() override;
    void CopyFrom(const Component& source, const CopyMap& copies) override;

private:
    void LetOthersChange(Shape& shape) const;
    bool HasUpToDateShape() const;
    /// Builds the shape again if the widget or its rectangle has changed.
    const Shape& UpToDateShape();

    Color color;
    MaterialPtr material;
    bool isChanged = true;

    Shape shape;  ///< as last built, for `shapePlace`
    Rect shapePlace;
    uint32_t shapeNumber = 0;  ///< grows each time it is built
    int room = 0;  ///< vertices reserved for it, so that a shape that grows and shrinks doesn't move the others
};

/// Base class of components that modify the shape of the graphic on the same object, each time it is built.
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
