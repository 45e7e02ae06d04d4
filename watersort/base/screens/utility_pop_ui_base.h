#pragma once
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

namespace watersort {

/// A pop-up: its panel grows into place, and its buttons answer from then on. A class that derives from it names the
/// panel in InitializeComponent and binds the buttons in AfterOpenAnim. What darkens the screen comes first in its
/// template.
class UtilityPopUIBase : public BaseUI {
protected:
    /// Unless it names another layer, it lies above home and all that is there.
    explicit UtilityPopUIBase(EUINode layer = EUINode::UITip) : BaseUI(layer) { CloseAnim = EUIAnim::Customize; }

    void OnCreate() override;
    void OpenLater() override;
    Task<> CloseAnimCustomize() override;
    virtual void AfterOpenAnim() {}

    Ref<Object> obj;  ///< the panel

private:
    void OnGrown();
};

}  // namespace watersort
