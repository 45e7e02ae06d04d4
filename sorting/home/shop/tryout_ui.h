#pragma once
#include "engine/core/describe.h"
#include "engine/ui/image.h"
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// A thing as it is, and dressed up.
class TryoutItem : public Component {
public:
    Ref<Image> imgOri, imgSkin;
    void SetIcon(int skin);
};
DESCRIBE(TryoutItem, imgOri, imgSkin)

/// One or two looks that things wear in the level that begins. One tap leads on.
class TryoutUI : public BaseUI {
public:
    TryoutUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void OnCloseTryout();
};

}  // namespace sorting
