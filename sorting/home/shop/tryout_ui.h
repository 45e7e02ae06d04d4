#pragma once
#include "engine/core/describe.h"
#include "engine/ui/image.h"
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// Shows a thing in its default look, and in the one to try on.
class TryoutItem : public Component {
public:
    Ref<Image> imgOri, imgSkin;
    void SetIcon(int skin);
};
DESCRIBE(TryoutItem, imgOri, imgSkin)

/// Shows one or two looks that are tried on in the level that starts. One tap closes it.
class TryoutUI : public BaseUI {
public:
    TryoutUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void OnCloseTryout();
};

}  // namespace sorting
