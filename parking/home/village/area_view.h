#pragma once
#include "engine/ui/particles.h"
#include "framework/screens/screen.h"
#include "parking/parking.h"

#include <span>

namespace parking {

/// The signs over a place of the village. They show the level that it requires, or the button to build there, or its
/// gold and a suggested decoration.
class AreaView : public UIObject {
public:
    explicit AreaView(int area) : area(area) {}
    void Refresh();
    /// Hides the signs while the camera is close to a place.
    void SetLookedAt(bool isLookedAt);
    /// Fades the signs out while one of these screen elements covers them, and in again afterwards.
    void HideIfCovered(std::span<const Ref<Object>> covers);
    /// Shows a hand for three seconds, which invites the player to build here.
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
