#pragma once
#include "engine/motion/tween.h"
#include "engine/ui/button.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/screens/ui_object.h"
#include "watersort/base/tools/normal_time_helper.h"

namespace watersort {

/// Tells of a task that is reached: drops in from above the screen and leaves by itself.
class TaskBanner : public UIObject {
public:
    /// Once for each task. `height` is how far down it reaches.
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
