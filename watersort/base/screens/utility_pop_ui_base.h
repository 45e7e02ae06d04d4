#pragma once
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

namespace watersort {

/// Base class for pop-ups whose panel grows in and can be used after that. Derived classes set the panel in
/// InitializeComponent and bind the buttons in AfterOpenAnim. The dark background must be the first element of the
/// template, or be called "imgMask".
class UtilityPopUIBase : public BaseUI {
protected:
    /// The default layer is above the home screen and everything on it.
    explicit UtilityPopUIBase(EUINode layer = EUINode::UITip) : BaseUI(layer) { CloseAnim = EUIAnim::Customize; }

    void OnCreate() override;
    void OpenLater() override;
    Task<> CloseAnimCustomize() override;
    virtual void AfterOpenAnim() {}

    Ref<Object> obj;  ///< the panel that grows in when the pop-up opens

private:
    void OnGrown();
};

}  // namespace watersort
