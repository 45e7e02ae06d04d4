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
    /// Shows a further widget, which grows like the content of a pop-up.
    static void Show(const Ref<Object>& widget);
    /// Shows a widget after a delay, such as the button that declines an offer.
    static Task<> ShowLater(Ref<Object> widget, double seconds);
    /// Plays the opening animation of a pop-up, also for one within this pop-up.
    static void PlayOpenAnimation(Object& object);
    Task<> OpenAnimCustomize() override;
    Task<> CloseAnimCustomize() override;
};

/// A pop-up during which the buttons around the yard are hidden.
class FullScreenPopUp : public PopUp {
public:
    using PopUp::PopUp;

protected:
    Task<> OpenAnimCustomize() override;
    Task<> CloseAnimCustomize() override;
};

}  // namespace parking
