#pragma once
#include "engine/core/math.h"

#include <memory>

namespace engine {

class Object;

/// The place of an object: a point or a rectangle in its parent, rotated and scaled about its pivot.
///
/// A rectangle is attached to its parent by two anchors, given as fractions of the parent from its lower left. On an
/// axis where the anchors differ, the rectangle stretches with the parent. All getters return up-to-date values right
/// after any change. An object without a size is a point, in the interface as in a 3D scene.
class Transform {
public:
    explicit Transform(Object& object) : object(object) {}
    ~Transform() { sunkCount -= HasSink(); }
    Transform(const Transform&) = delete;
    Transform& operator=(const Transform&) = delete;

    /// The position of the pivot, relative to the parent's pivot.
    Vec3 Position() const;
    void SetPosition(Vec3 position);

    /// The position of the pivot, relative to the anchor.
    Vec2 AnchoredPosition() const { return {anchored.x, anchored.y}; }
    void SetAnchoredPosition(Vec2 position);

    /// In degrees, applied in the order z, x, y. Returned in the range 0 <= angle < 360, and otherwise exactly as set.
    Vec3 Angles() const;
    void SetAngles(Vec3 degrees);
    float Angle() const { return Angles().z; }
    void SetAngle(float z) { SetAngles({angles.x, angles.y, z}); }

    /// A scale of 0 hides the object and everything in it, but its components keep running.
    Vec3 Scale() const { return scale; }
    void SetScale(Vec3 factors);
    void SetScale(float factor) { SetScale(Vec3(factor)); }

    /// A temporary offset, rotation and scale that animations add. The getters and setters above ignore it.
    struct AnimationOffset {
        Vec3 move{0}, angles{0}, scale{1};
    };
    void SetAnimationOffset(const AnimationOffset& newOffset);
    void ClearAnimationOffset();
    /// Makes the temporary offset, rotation and scale permanent.
    void KeepAnimationOffset();

    Vec2 AnchorMin() const { return anchorMin; }
    Vec2 AnchorMax() const { return anchorMax; }
    /// Sets the two anchors. The position relative to them stays the same, so the object moves on the screen.
    void SetAnchors(Vec2 min, Vec2 max);
    void SetAnchor(Vec2 point) { SetAnchors(point, point); }
    /// Whether the size follows that of the parent.
    bool IsStretched() const { return anchorMin != anchorMax; }

    /// The point about which the object rotates and scales, as a fraction of the rectangle. Setting it keeps the
    /// anchored position.
    Vec2 Pivot() const { return pivot; }
    void SetPivot(Vec2 share);

    Vec2 Size() const;
    float Width() const { return Size().x; }
    float Height() const { return Size().y; }
    /// Sets the size and keeps the anchors.
    void SetSize(Vec2 size);
    void SetWidth(float width) { SetSize({width, Size().y}); }
    void SetHeight(float height) { SetSize({Size().x, height}); }

    /// How much larger the rectangle is than the area between its anchors.
    Vec2 SizeDelta() const { return sizeDelta; }
    void SetSizeDelta(Vec2 delta);

    /// Returns the lower left corner relative to its anchor. OffsetMax() returns the upper right one.
    Vec2 OffsetMin() const;
    Vec2 OffsetMax() const;
    void SetOffsets(Vec2 min, Vec2 max);
    /// Makes the rectangle cover that of the parent.
    void FillParent();

    /// The rectangle in local units, relative to the pivot.
    engine::Rect Rect() const { return {-pivot * Size(), Size()}; }

    Vec3 WorldPosition() const { return Vec3(ToWorld()[3]); }
    void SetWorldPosition(Vec3 position);
    Vec3 WorldAngles() const;
    void SetWorldAngles(Vec3 degrees);
    Vec3 WorldScale() const;

    /// Returns the object's x axis in world coordinates, with length 1. Up() is its y axis, Forward() its z axis.
    Vec3 Right() const { return Axis(0); }
    Vec3 Up() const { return Axis(1); }
    Vec3 Forward() const { return Axis(2); }
    /// Rotates the object so that its z axis points to a position in the world and its x axis stays horizontal. Does
    /// nothing if that is the object's own position.
    void LookAt(Vec3 world);

    const Mat4& ToWorld() const;
    Vec3 ToWorld(Vec3 local) const { return Vec3(ToWorld() * Vec4(local, 1)); }
    /// Converts a point from world to local coordinates. Returns 0 on every axis whose scale is 0.
    Vec3 ToLocal(Vec3 world) const;

    /// Draws the object and everything in it a little lower and smaller, like a pressed button. Its place stays the
    /// same for all other code, including pointer hits.
    void SetSink(float depth, float factor);
    /// The matrix for drawing: the place in the world, with the sinks of this object and its parents applied.
    const Mat4& Drawn() const;

    /// Grows with every change of the place in the world, so that other code can tell whether it has to update.
    uint32_t Changes() const { return changes; }

private:
    friend class Object;
    /// Marks the cached place and size of this object and everything below it as outdated.
    void Invalidate();
    void CopyFrom(const Transform& other);
    Vec2 AnchorPoint() const;
    Mat4 ToParent() const;
    Mat4 WorldTurn() const;
    Vec3 Axis(int number) const;
    bool HasSink() const { return sinkDepth != 0 || sinkFactor != 1; }
    bool IsSunk() const;

    Object& object;
    Vec3 anchored{0}, angles{0}, scale{1};
    Vec2 anchorMin{.5f}, anchorMax{.5f}, pivot{.5f}, sizeDelta{0};
    std::unique_ptr<AnimationOffset> animationOffset;

    static inline int sunkCount = 0;  ///< number of transforms with a sink; while it is 0, nothing has to be searched
    float sinkDepth = 0, sinkFactor = 1;

    mutable Mat4 world{1}, drawn{1};
    mutable Vec2 size{0};
    mutable bool isPlaced = false, isSized = false;  ///< whether `world` and `size` are up to date
    uint32_t changes = 1;
};

}  // namespace engine
