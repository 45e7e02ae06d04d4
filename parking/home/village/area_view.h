#pragma once
#include "engine/ui/particles.h"
#include "framework/screens/screen.h"
#include "parking/parking.h"

#include <span>

namespace parking {

/// The signs over a place: the level that it requires, or the button to build, or the batch that is being made and a
/// suggested piece.
class AreaView : public UIObject {
public:
    explicit AreaView(int area) : area(area) {}
    void Refresh();
    /// Hides the signs while the camera is close to a place.
    void SetLookedAt(bool isLookedAt);
    /// Hides the signs while one of these elements covers them. They are either visible or hidden, never half faded.
    void HideIfCovered(std::span<const Ref<Object>> covers);
    /// Shows a hand for a moment, which suggests to build here.
    void ShowFinger();

    const int area;

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void Place();
    void RefreshBatch();
    void ShowBoosted(bool isBoosted);
    void SetFar(bool isFar);
    void RefreshBubble();

    void TapBuild();
    void TapDecorate();
    void TapBubble();
    void TapLock();
    void TapGold();

    Ref<Object> NotUnlockObj, ToUnLockObj, UnLockObj, fingerObj, bubble, bubbleIcon, goldImg, progressBg, bar, coin;
    Ref<Button> lockImg, toUnLockBtn, DecorateBtn;
    Ref<Text> UnlockLevel, moneyNumTxt;
    Ref<Image> progress;
    Ref<Particles> goldEffect;
    Vec3 bubblePlace{};
    bool isReady = false, isCovered = false;
};

}  // namespace parking
