#pragma once
#include "engine/core/describe.h"
#include "engine/ui/image.h"
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// Shows a thing with its default skin, and with the new one that the player can try.
class TryoutItem : public Component {
public:
    Ref<Image> imgOri, imgSkin;
    void SetIcon(int skin);
};
DESCRIBE(TryoutItem, imgOri, imgSkin)

/// Shows the one or two new skins that the player can try for free in this level. Closing the screen leads straight
/// into the level.
class TryoutUI : public BaseUI {
public:
    TryoutUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void OnCloseTryout();
};

}  // namespace sorting
