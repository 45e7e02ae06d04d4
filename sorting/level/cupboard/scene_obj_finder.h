#pragma once
#include "common/base/single_class.h"
#include "engine/motion/tween.h"
#include "engine/scene/camera.h"
#include "engine/scene/object.h"
#include "sorting/base/tables/closet_config.h"

namespace sorting {

/// The stage on which closets and baskets stand: one camera looks at the closet in its room, another one, laid over it,
/// at the baskets on the bench in front.
class SceneObjFinder : public SingleClass<SceneObjFinder> {
public:
    SceneObjFinder();
    ~SceneObjFinder() override;

    static constexpr int closetLayer = 1, basketLayer = 2;

    Ref<Object> fridgeGo;               ///< whose children are the closet and its room
    Ref<Object> items;                  ///< the row of baskets
    Ref<Camera> camera, putZoneCamera;  ///< of the baskets, of the closet

    /// Puts the closet's camera there.
    void SetCamera(const WardrobeConfig& wardrobe);
    struct View {
        Vec3 place{0}, angles{0};
    };
    View home;  ///< while no compartment is open
    /// Flies there.
    void Look(const View& view, float seconds, Ease ease = Ease::InOutSine);
    /// What stands on top of the closet is seen as well, from now on.
    void StepBack(bool isSeen);
    /// More is seen around the baskets, until the next level.
    void ChangeCameraField();

    /// The share of the screen that something else covers from below.
    float covered = 0;
    /// Both show as much from side to side in any window. Called each frame; false when all is what it was.
    bool FitWindow();
    /// Half of what is seen of the row, in the row's units.
    float HalfRowWidth() const;
    /// A point of the screen that lies on the bench or in front of it.
    bool IsOnBench(Vec2 point) const;

private:
    void Stand(const View& view);
    Vec3 Lifted(Vec3 angles) const;

    void Show(const View& view);
    void ShowBaskets(float more);

    View current;  ///< where the closet's camera stands, or is on its way to
    View shown;    ///< where it is now
    Tween flight, widening;
    float closetTop = 0;

    Vec2 fittedSize{0};
    float fittedCovered = 0;
    float lift = 0;                        ///< degrees that the closet's camera looks further down
    float basketField = 0, moreField = 0;  ///< degrees that the other one sees as a rule, and beyond
};

}  // namespace sorting
