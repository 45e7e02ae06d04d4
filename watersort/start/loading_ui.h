#pragma once
#include "engine/motion/tween.h"
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

namespace watersort {

/// The first screen: a bar runs and small tubes fill while the game is loaded. It stays until what follows can be seen.
class LoadingUI : public BaseUI {
public:
    LoadingUI() : BaseUI(EUINode::UIPopup) { CloseAnim = EUIAnim::FadeOut; }

    /// The game is there: the bar goes to its end, and the player goes in.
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
