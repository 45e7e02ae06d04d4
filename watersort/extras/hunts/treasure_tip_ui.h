#pragma once
#include "framework/screens/base_ui.h"
#include "watersort/player/notices/pop_ui_type.h"
#include "watersort/watersort.h"

namespace watersort {

/// What TreasureTipUI tells the player: the key was found, the time is up, or a box was found.
enum class BoxTip { FindKey, LoseKey, BoxFind };
inline constexpr PopUIType keyLost{15, "LoseKeyUI", "TreasureTipUI", [] { return Args(BoxTip::LoseKey); }};

/// Tells the player that a box was found, that its key was found, or that the time is up. Opened with a BoxTip.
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
