#pragma once
#include "common/widgets/ui_video_btn.h"
#include "engine/motion/tween.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/screens/base_item.h"
#include "watersort/level/props/main_fun_prop_control.h"

#include <array>
#include <string>

namespace watersort {

/// The button of a prop below the board. It has a separate element for each ItemState, and shows the current one.
class MainFunPropItem : public BaseItem {
public:
    /// Creates the button for `prop` from its template, as a child of `bar`.
    MainFunPropItem(MainFunPropControl& prop, Object& bar);

    MainFunPropControl& Prop() const { return prop; }
    /// Updates the button. Called in every frame.
    void Refresh() override;

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void ShowTexts();
    void PopUp() const;
    void ShowGuide(bool isShown);

    void OnUseClick();
    void OnForceGuideClick();
    void OnGrayClick();

    MainFunPropControl& prop;
    std::array<Ref<Object>, 6> faces;  ///< the element that is shown in each ItemState
    std::array<Ref<Text>, 2> numbers;
    Ref<Object> objTipGuide;
    Ref<Image> imgMask;
    Ref<UIVideoBtn> btnItemAD;
    Tween bobbing;

    bool explainsWhenGrey = false;  ///< whether pressing the grey button shows why the prop can't be used
    ItemState shownState = ItemState::None;
    int shownNumber = -1;
};

}  // namespace watersort
