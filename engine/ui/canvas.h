#pragma once
#include "engine/core/enum_names.h"
#include "engine/render/camera.h"

#include <span>
#include <string>

namespace engine {

/// Named layers in which canvases are sorted before their order counts, back to front.
class SortingLayers {
public:
    static std::span<const std::string_view> Names();
    /// 0, the default layer, for a name that is not there.
    static int IdOf(std::string_view name);
    static std::string_view NameOf(int id);
};

/// A sheet on which the widgets below are drawn. A canvas inside another one is sorted by itself once it has a layer or
/// an order of its own, and its widgets are hit only if it takes taps.
class Canvas : public Component {
public:
    std::string layer;  ///< empty: the layer of the canvas around it
    int order = 0;
    bool sorts = true;  ///< whether layer and order count, or it is drawn in its place in the tree
    bool taps = true;

    /// The canvas that a widget is drawn on; the nearest one above that sorts by itself.
    static Canvas* Of(const Object& object);
    /// The outermost canvas, whose units are those of its screen templates.
    static Canvas* RootOf(const Object& object);

protected:
    void Enabled() override;
    void Disabled() override;
};
DESCRIBE(Canvas, layer, order, sorts, taps)

/// Makes the root canvas fill the window: the reference size fits its width or its height, by `match`, and what the
/// window has more of is room on that side. The canvas stands in a world plane, 7.2 units wide for 1080 of its own.
class CanvasScaler : public Component {
public:
    Vec2 reference{1080, 1920};
    float match = 0;  ///< 0: the width fits, 1: the height fits

    /// Pixels of the window for one unit of the canvas.
    float PixelsPerUnit() const;

protected:
    void Enabled() override;
    void LateStep(float seconds) override;
};
DESCRIBE(CanvasScaler, reference, match)

}  // namespace engine
