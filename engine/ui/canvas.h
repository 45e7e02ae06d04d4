#pragma once
#include "engine/core/describe.h"
#include "engine/scene/camera.h"
#include "engine/scene/sorted.h"

#include <string>

namespace engine {

/// A sheet on which the widgets below are drawn. A canvas inside another one is sorted by itself once it has a layer or
/// an order of its own, and its widgets are hit only if it takes taps.
class Canvas : public Component, public Sorted {
public:
    bool sorts = true;  ///< whether layer and order count, or it is drawn in its place in the tree
    bool taps = true;
    /// Who draws it, if it is the outermost one. Empty: every camera that sees the layer of its object.
    std::string camera = "UICamera";

    /// An interface that fills the window. The first one brings the camera.
    static Canvas& CreateRoot(std::string name);

    /// The canvas that a widget is drawn on; the nearest one above that sorts by itself.
    static Canvas* Of(const Object& object);
    /// The outermost canvas, whose units are those of its screen templates.
    static Canvas* RootOf(const Object& object);
    /// The camera through which an object is seen.
    static Camera* CameraOf(const Object& object);

    /// A point of the screen in units of the object's rectangle, seen from its pivot.
    static Vec2 ToRect(const Object& object, Vec2 screen);
    /// The pivot of an object, or another point in its units, on the screen.
    static Vec2 ToScreen(const Object& object, Vec2 point = Vec2(0));

protected:
    void Enabled() override;
    void Disabled() override;
};
DESCRIBE(Canvas, layer, order, sorts, taps, camera)

/// Makes the root canvas fill the window: the reference size fits its width or its height, by `match`, and what the
/// window has more of is room on that side. The canvas stands in a world plane, 7.2 units wide for 1080 of its own.
class CanvasScaler : public Component {
public:
    Vec2 reference{1080, 1920};  ///< zero: one unit is one pixel
    float match = 0;             ///< 0: the width fits, 1: the height fits
    bool showsAll = false;       ///< whichever of the two shows the whole reference size, in every window

    /// Pixels of the window for one unit of the canvas.
    float PixelsPerUnit() const;
    /// Takes the present size of the window.
    void Fit();

protected:
    void Enabled() override { Fit(); }
    void LateStep(float) override { Fit(); }
};
DESCRIBE(CanvasScaler, reference, match, showsAll)

}  // namespace engine
