#pragma once
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/resources/resources_info.h"
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

namespace watersort {

/// The screen on which levels are played. Refresh shows the level that its mode has chosen.
class MainFunUI : public BaseUI {
public:
    MainFunUI() : BaseUI(EUINode::UIMain) {}
    void Refresh() override;

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void CloseBefore() override;

    void ShowBackground();
    void OnBackgroundLoaded(ResourcesInfo& background);
    void Restart();

    Ref<Object> objMid, btnRestart, btnSetting;
    Ref<RawImage> imgBg;
    Ref<Text> texLevel;
};

}  // namespace watersort
