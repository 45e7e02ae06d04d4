#pragma once
#include "engine/core/enum_names.h"
#include "engine/core/math.h"
#include "engine/scene/component.h"

namespace engine {

class Camera;

/// The layers in which canvases are sorted before their order counts, back to front.
enum class SortingLayer { Inherited, UIMain, UIWindow, UIPopup, UITip, UIAlert, UIStory, UIMessage, Top };
constexpr NameTable<SortingLayer, 9> NamesOf(SortingLayer) {
    return {{{SortingLayer::Inherited, ""},
             {SortingLayer::UIMain, "UIMain"},
             {SortingLayer::UIWindow, "UIWindow"},
             {SortingLayer::UIPopup, "UIPopup"},
             {SortingLayer::UITip, "UITip"},
             {SortingLayer::UIAlert, "UIAlert"},
             {SortingLayer::UIStory, "UIStory"},
             {SortingLayer::UIMessage, "UIMessage"},
             {SortingLayer::Top, "Top"}}};
}

/// Has a place of its own among the canvases: drawn back to front by layer, then by order, then by place in the tree.
struct Sorted {
    SortingLayer layer = SortingLayer::Inherited;  ///< that of the canvas around it
    int order = 0;

    bool HasOwnPlace() const { return layer != SortingLayer::Inherited || order != 0; }
};

/// What a camera draws at the moment.
struct View {
    const Camera& camera;
    Mat4 viewProjection;
    float seconds;  ///< of a steady clock, for shaders that move by themselves
};

/// Something that draws itself, and no quads of a canvas. Masks and groups around it do not count. It may leave the
/// graphics state as it likes, but for the target.
class Visual : public Component, public Sorted {
public:
    virtual void Draw(const View& view) = 0;

protected:
    void Enabled() override;
    void Disabled() override;
};

}  // namespace engine
