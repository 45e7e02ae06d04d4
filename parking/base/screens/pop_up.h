#pragma once
#include "framework/screens/screen.h"
#include "parking/parking.h"

namespace parking {

/// A pop-up over the yard: it fades in over a dark background while its content grows. The background must be the first
/// child in the template, since that one isn't scaled.
class PopUp : public BaseUI {
public:
    explicit PopUp(EUINode layer = EUINode::UIWindow) : BaseUI(layer) { OpenAnim = CloseAnim = EUIAnim::Customize; }

protected:
    /// Shows a hidden widget of the pop-up, which quickly grows to its full size.
    static void Show(const Ref<Object>& widget);
    /// Shows a widget after a delay, such as the button that declines an offer.
    static Task<> ShowLater(Ref<Object> widget, double seconds);
    /// Plays the opening animation of a pop-up: `object` fades in while its children, except for the first one, grow.
    static void PlayOpenAnimation(Object& object);
    Task<> OpenAnimCustomize() override;
    Task<> CloseAnimCustomize() override;
};

/// A pop-up that hides the buttons around the yard while it is open.
class FullScreenPopUp : public PopUp {
public:
    using PopUp::PopUp;

protected:
    Task<> OpenAnimCustomize() override;
    Task<> CloseAnimCustomize() override;
};

}  // namespace parking
