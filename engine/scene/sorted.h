#pragma once
#include "engine/core/enum_names.h"

namespace engine {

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

}  // namespace engine
