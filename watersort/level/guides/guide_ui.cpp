/*
 * Places the dark cover and the pointing hand for the forced step that GuideControl is running.
 * Refresh chooses the hand that suits the kind of target, and Place does the positioning from the
 * current target. FollowTarget calls Place again whenever the target's transform has changed.
 */
#include "watersort/level/guides/guide_ui.h"

#include "watersort/base/screens/utility_helper.h"
#include "watersort/level/guides/guide_control.h"
#include "watersort/level/tubes/cup_ctrl.h"

namespace watersort {

void GuideUI::InitializeComponent() {
    imgMask = Get("imgMask");
    imgCupHand = Get("imgCupHand");
    imgPropHand = Get("imgPropHand");
}

void GuideUI::OnCreate() { tasks.Run(&GuideUI::FollowTarget, this); }

void GuideUI::Refresh() {
    const GuideConfig* guide = GuideControl::Instance().CurGuideConfig();
    if (!guide) return;
    const bool isCup = guide->GuideTargetType == GuideTarget::Cup;
    imgCupHand->SetActive(isCup);
    imgPropHand->SetActive(!isCup);
    Place();
}

/// Follows the target when the size of the window changes.
Task<> GuideUI::FollowTarget() {
    for (uint32_t changes = 0;;) {
        co_await EndOfFrame();
        const Object* target = GuideControl::Instance().Target();
        // The exchange stores the new change count and yields the old one, so Place runs once per
        // observed change.
        if (target && std::exchange(changes, target->transform.Changes()) != target->transform.Changes()) Place();
    }
}

void GuideUI::Place() const {
    const GuideControl& guides = GuideControl::Instance();
    const Object* target = guides.Target();
    // GuideControl sets a target only while it has a current row, so CurGuideConfig() can't be
    // null below.
    if (!target) return;
    const Object* area = CupCtrl::Instance().Area();
    const bool isCup = guides.CurGuideConfig()->GuideTargetType == GuideTarget::Cup;
    // If the target is a tube, only the board is dark.
    if (isCup && area) {
        const Transform& place = area->transform;
        // Converts the board's height into this screen's units: 1000 at half the screen's scale
        // becomes 500.
        const float factor = place.WorldScale().y / sceneObject->transform.WorldScale().y;
        imgMask->transform.SetHeight(place.Height() * factor);
        imgMask->transform.SetWorldPosition(place.ToWorld(Vec3(place.Rect().min + place.Size() / 2.f, 0)));
    } else {
        constexpr float beyond = 400;
        imgMask->transform.SetHeight(UtilityHelper::UIScreenHeight() + beyond);
        imgMask->transform.SetAnchoredPosition({0, 0});
    }

    // The fingertip lies on the lower part of the target.
    const Transform& place = target->transform;
    const Ref<Object>& hand = isCup ? imgCupHand : imgPropHand;
    // A tube 500 high gets the hand 100 below its origin, a button 200 high 20 below.
    const float below = place.Height() * (isCup ? .2f : .1f);
    hand->transform.SetWorldPosition(place.ToWorld(Vec3(0, -below, 0)));
}

}  // namespace watersort
