#pragma once
#include "engine/core/enum_names.h"

namespace engine {

/// The layers by which canvases are sorted, back to front. Within a layer their order decides.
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

/// Base class of things with their own place in the drawing order: back to front by layer, then by order, then by
/// position in the tree.
struct Sorted {
    SortingLayer layer = SortingLayer::Inherited;  ///< Inherited: the layer of the surrounding canvas
    int order = 0;

    bool HasOwnPlace() const { return layer != SortingLayer::Inherited || order != 0; }
};

}  // namespace engine
