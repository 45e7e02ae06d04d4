#pragma once
#include "framework/screens/base_ui.h"
#include "watersort/player/notices/pop_ui_type.h"
#include "watersort/watersort.h"

namespace watersort {

/// What TreasureTipUI says.
enum class BoxTip { FindKey, LoseKey, BoxFind };
inline constexpr PopUIType keyLost{15, "LoseKeyUI", "TreasureTipUI", [] { return Args(BoxTip::LoseKey); }};

/// What happens in a treasure hunt: a box is found, its key too, or the time is up. Opened with a BoxTip.
class TreasureTipUI : public BaseUI {
public:
    TreasureTipUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void OpenLater() override;

    void OnFindKeyClick();
    void OnOpenKeyClick();
    void OnLoseKeyClick();
};

}  // namespace watersort
