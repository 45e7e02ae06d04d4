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

    Ref<Object> fridgeGo;               ///< parent of the closet and its room
    Ref<Object> items;                  ///< parent of the baskets
    Ref<Camera> camera, putZoneCamera;  ///< for the baskets, and for the closet

    /// Places the closet's camera for this shape of closet.
    void SetCamera(const WardrobeConfig& wardrobe);
    struct View {
        Vec3 place{0}, angles{0};
    };
    View home;  ///< while no compartment is open
    /// Moves the closet's camera to another view.
    void Look(const View& view, float seconds, Ease ease = Ease::InOutSine);
    /// Moves the closet's camera back until storage boxes on top fit into view. If `isSeen` is false, it jumps there.
    void MakeRoomForStorage(bool isSeen);
    /// Shows more around the baskets, until the next level.
    void ChangeCameraField();

    /// Share of the window's height that is covered from below, such as by a banner.
    float covered = 0;
    /// Adapts both cameras to the window, so that they always show the same width. Called each frame; returns false if
    /// nothing has changed.
    bool FitWindow();
    /// Returns half the visible width of the row, in its own units.
    float HalfRowWidth() const;
    /// Whether a point of the screen lies on the bench or in front of it.
    bool IsOnBench(Vec2 point) const;

private:
    void Stand(const View& view);
    Vec3 Lifted(Vec3 angles) const;

    void Show(const View& view);
    void ShowBaskets(float more);

    View current;  ///< where the closet's camera stands or is moving to
    View shown;    ///< where the closet's camera currently is
    Tween flight, widening;
    float closetTop = 0;

    Vec2 fittedSize{0};
    float fittedCovered = 0;
    float lift = 0;                        ///< degrees by which `covered` tilts the closet's camera down
    float basketField = 0, moreField = 0;  ///< usual field of view for the baskets, and what is added to it, in degrees
};

}  // namespace sorting
