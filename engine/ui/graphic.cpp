/*
 * Keeps the built shape of a widget and builds it again only when it is asked for after a change.
 * Setters merely mark the widget, so several changes in one frame cost one build. On each build,
 * running ShapeChange components of the same object modify the result in the order of the
 * components.
 */
#include "engine/ui/graphic.h"

#include "engine/core/guarded.h"
#include "engine/scene/object.h"

namespace engine {

void Graphic::SetColor(Color newColor) {
    if (newColor == color) return;
    color = newColor;
    MarkChanged();
}

void Graphic::SetMaterial(MaterialPtr newMaterial) {
    if (newMaterial == material) return;
    material = std::move(newMaterial);
    MarkChanged();
}

bool Graphic::IsHit(Vec2 point) const { return transform.Rect().Contains(point); }

void Graphic::Enabled() { ++Object::orderChanges; }
void Graphic::Disabled() { ++Object::orderChanges; }

void Graphic::CopyFrom(const Component& source, const CopyMap&) {
    const auto& from = static_cast<const Graphic&>(source);
    color = from.color;
    material = from.material;
    takesTaps = from.takesTaps;
    isMaskable = from.isMaskable;
    isOutsideMasks = from.isOutsideMasks;
    MarkChanged();
}

bool Graphic::HasUpToDateShape() const { return !isChanged && transform.Rect() == shapePlace; }

const Shape& Graphic::UpToDateShape() {
    if (HasUpToDateShape()) return shape;
    isChanged = false;  // reset first, because BuildShape() may call MarkChanged() again
    shapePlace = transform.Rect();
    shape.Clear();
    const auto build = [&] {
        BuildShape(shape);
        LetOthersChange(shape);
    };
    // After a failure the half-built shape is dropped. Unless the build itself marked the widget,
    // it isn't tried again until the next change, and the number grows in either case.
    if (!Guarded(build, "building the shape of '{}'", object.name)) shape.Clear();
    ++shapeNumber;
    return shape;
}

void Graphic::LetOthersChange(Shape& shape) const {
    for (const auto& component : object.Components())
        if (auto* other = dynamic_cast<ShapeChange*>(component.get()); other && other->IsRunning())
            other->Change(*this, shape);
}

void ShapeChange::MarkGraphic() {
    if (Graphic* graphic = object.Get<Graphic>()) graphic->MarkChanged();
}

}  // namespace engine
