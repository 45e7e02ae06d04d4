#pragma once
#include "engine/ui/particles.h"
#include "framework/screens/screen.h"
#include "parking/parking.h"

#include <span>

namespace parking {

/// The signs over a place: from when on it can be built on, or the batch that is made there and what could be added.
class AreaView : public UIObject {
public:
    explicit AreaView(int area) : area(area) {}
    void Refresh();
    /// Puts them away while the camera is close to a place.
    void SetLookedAt(bool isLookedAt);
    /// The signs go while one of these lies over them, and come back after it: they never rest half faded.
    void MakeWayFor(std::span<const Ref<Object>> covers);
    /// A hand shows for a moment that something could be built here.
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
