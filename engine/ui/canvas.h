#pragma once
#include "engine/core/describe.h"
#include "engine/scene/camera.h"
#include "engine/scene/sorted.h"

#include <string>

namespace engine {

/// The area on which the widgets below are drawn. A canvas inside another one is sorted separately if it has a layer or
/// an order of its own, and its widgets are hit only if it takes taps.
class Canvas : public Component, public Sorted {
public:
    bool sorts = true;  ///< whether layer and order count; otherwise the canvas is drawn at its place in the tree
    bool taps = true;
    /// The camera that draws the canvas, if it is the outermost one. Empty: every camera that sees the object's layer.
    std::string camera = "UICamera";

    /// Creates an interface that fills the window. The first one also creates the camera.
    static Canvas& CreateRoot(std::string name);

    /// Returns the canvas on which a widget is drawn: the nearest one that is sorted separately, or the outermost one.
    static Canvas* Of(const Object& object);
    /// Returns the outermost canvas around an object, or nullptr. Its units are those of screen templates.
    static Canvas* RootOf(const Object& object);
    /// Returns the camera that shows an object, or nullptr if none does.
    static Camera* CameraOf(const Object& object);

    /// Converts a point of the screen to the units of the object's rectangle, relative to its pivot.
    static Vec2 ToRect(const Object& object, Vec2 screen);
    /// Returns where the pivot of an object, or another point in its units, lies on the screen.
    static Vec2 ToScreen(const Object& object, Vec2 point = Vec2(0));

protected:
    void Enabled() override;
    void Disabled() override;
};
DESCRIBE(Canvas, layer, order, sorts, taps, camera)

/// Makes the root canvas fill the window. The reference size fits the width or the height of the window, depending on
/// `match`, and the canvas is extended on the other side. In the world, 1080 units of the canvas are 7.2 units wide.
class CanvasScaler : public Component {
public:
    Vec2 reference{1080, 1920};  ///< the size for which screens are designed; zero: one unit is one pixel
    float match = 0;             ///< 0: the width fits, 1: the height fits
    bool showsAll = false;       ///< ignores `match` and shows the whole reference size in every window

    /// Pixels of the window for one unit of the canvas.
    float PixelsPerUnit() const;
    /// Adapts the canvas to the current size of the window.
    void Fit();

protected:
    void Enabled() override { Fit(); }
    void LateStep(float) override { Fit(); }
};
DESCRIBE(CanvasScaler, reference, match, showsAll)

}  // namespace engine
