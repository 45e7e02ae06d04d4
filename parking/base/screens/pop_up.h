#pragma once
#include "framework/screens/screen.h"
#include "parking/parking.h"

namespace parking {

/// A screen over the yard: it darkens it and grows into place, and goes the same way. What darkens comes first in its
/// template.
class PopUp : public BaseUI {
public:
    explicit PopUp(EUINode layer = EUINode::UIWindow) : BaseUI(layer) { OpenAnim = CloseAnim = EUIAnim::Customize; }

protected:
    /// Something more is shown: it grows into place as well.
    static void Show(const Ref<Object>& widget);
    /// The way past an offer comes a little later.
    static Task<> ShowLater(Ref<Object> widget, double seconds);
    /// A whole pop-up within this one.
    static void ComeIn(Object& object);
    Task<> OpenAnimCustomize() override;
    Task<> CloseAnimCustomize() override;
};

/// One that takes the place of what stands around the yard.
class FullScreenPopUp : public PopUp {
public:
    using PopUp::PopUp;

protected:
    Task<> OpenAnimCustomize() override;
    Task<> CloseAnimCustomize() override;
};

}  // namespace parking
