#pragma once
#include "engine/motion/tween.h"
#include "engine/ui/button.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/screens/ui_object.h"
#include "watersort/base/tools/normal_time_helper.h"

namespace watersort {

/// A banner for a completed task. It drops in from above the screen and disappears by itself.
class TaskBanner : public UIObject {
public:
    /// Shows the banner if a task was completed that it hasn't announced yet. `height` is how far down the banner
    /// reaches.
    void ShowTaskBanner(float height);
    void HideTaskBanner();

    Delegate<void()> onGotoTask;

private:
    void InitializeComponent() override;
    void OnTaskBannerDropped();

    Ref<Object> taskBannerObj;
    Ref<Image> taskIconImg;
    Ref<Text> taskDescText;
    Ref<Button> gotoTaskButton, closeBannerButton;
    Tween drop;
    NormalTimeHelper taskAnimTime{TimeType::MillTimeCount};
};

}  // namespace watersort
