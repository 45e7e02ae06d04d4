#pragma once
#include "common/base/single_class.h"
#include "engine/motion/tween.h"
#include "engine/scene/camera.h"
#include "engine/scene/object.h"
#include "sorting/base/tables/closet_config.h"

namespace sorting {

/// The 3D scene of a level. One camera shows the closet in its room, and another one draws the baskets on the bench
/// over it.
class SceneObjFinder : public SingleClass<SceneObjFinder> {
public:
    SceneObjFinder();
    ~SceneObjFinder() override;

    static constexpr int closetLayer = 1, basketLayer = 2;

    Ref<Object> fridgeGo;               ///< parent of the closet and its room
    Ref<Object> items;                  ///< parent of the baskets
    Ref<Camera> camera, putZoneCamera;  ///< `camera` shows the baskets, `putZoneCamera` the closet

    /// Places the closet's camera where it shows a whole closet of this shape.
    void SetCamera(const WardrobeConfig& wardrobe);
    struct View {
        Vec3 place{0}, angles{0};
    };
    View home;  ///< position and angles of the closet's camera while no compartment is open
    /// Moves the closet's camera smoothly to another position and direction.
    void Look(const View& view, float seconds, Ease ease = Ease::InOutSine);
    /// Moves the closet's camera back to make storage boxes on top visible, smoothly if `isSeen` is true and otherwise
    /// at once.
    void MakeRoomForStorage(bool isSeen);
    /// Zooms the baskets' camera out a little, until the next level starts.
    void ChangeCameraField();

    /// Share of the window's height, from 0 to 1, that something such as a banner covers at the bottom.
    float covered = 0;
    /// Adapts both cameras to the window, so that they always show the same width. Called each frame; returns false if
    /// nothing has changed.
    bool FitWindow();
    /// Returns half the width that is visible at the row of baskets, in world units.
    float HalfRowWidth() const;
    /// Whether a screen position, in pixels, lies on the bench with the baskets or below it.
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
    float lift = 0;  ///< degrees by which the closet's camera looks further down because of `covered`
    float basketField = 0, moreField = 0;  ///< usual field of view for the baskets, and what is added to it, in degrees
};

}  // namespace sorting
