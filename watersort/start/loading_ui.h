#pragma once
#include "engine/motion/tween.h"
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

namespace watersort {

/// The first screen: a bar and small tubes fill up while the game is loaded. It stays until the next screen is ready.
class LoadingUI : public BaseUI {
public:
    LoadingUI() : BaseUI(EUINode::UIPopup) { CloseAnim = EUIAnim::FadeOut; }

    /// Call this when the game is loaded. Then the bar fills up, and the next screen opens.
    void CloseProAnim() { isLoaded = true; }
    void Dispose() override;

private:
    void InitializeComponent() override;
    void OpenLater() override;
    Task<> Run();
    Tween FillTo(float width, float seconds) const;

    Ref<Object> imgProValue;
    bool isLoaded = false;
};

}  // namespace watersort
