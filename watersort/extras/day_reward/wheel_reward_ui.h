#pragma once
#include "common/widgets/ui_video_btn.h"
#include "engine/motion/tween.h"
#include "framework/screens/base_ui.h"
#include "watersort/base/screens/pooled_item.h"

#include <vector>

namespace watersort {

/// The screen with the daily wheel of rewards. A tap on the turning wheel ends its rotation at once.
class WheelRewardUI : public BaseUI {
public:
    WheelRewardUI() : BaseUI(EUINode::UIAlert) {}
    void Refresh() override;

private:
    void OnCreate() override;
    void OpenLater() override;

    Task<> LoadWheelItems();
    void TurnTo(int petal);
    void OnWheelStands();
    void OnStartClick();
    void OnWheelClick() const;
    void OnGrayClick() const;

    std::vector<Owned<PooledItem>> petals;
    Tween turning;
    float angle = 0;  ///< current angle of the wheel, in degrees, clockwise
};

}  // namespace watersort
