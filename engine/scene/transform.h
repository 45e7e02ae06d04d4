#pragma once
#include "engine/core/math.h"

#include <memory>

namespace engine {

class Object;

/// Where an object stands: a point or a rectangle in its parent, turned and scaled about its pivot.
///
/// A rectangle hangs on its parent by two anchors, given as shares of the parent from its lower left. Where the anchors
/// of an axis are apart it stretches with the parent. Everything read here is exact in the same call, whatever was
/// changed before. An object without a size is a point, in the interface as in a 3D scene.
class Transform {
public:
    explicit Transform(Object& object) : object(object) {}
    ~Transform() { sunkCount -= HasSink(); }
    Transform(const Transform&) = delete;
    Transform& operator=(const Transform&) = delete;

    /// The pivot, seen from the pivot of the parent.
    Vec3 Position() const;
    void SetPosition(Vec3 position);

    /// The pivot, seen from the anchor.
    Vec2 AnchoredPosition() const { return {anchored.x, anchored.y}; }
    void SetAnchoredPosition(Vec2 position);

    /// Read back in 0 <= angle < 360, and exactly as they were set otherwise. Applied in the order z, x, y.
    Vec3 Angles() const;
    void SetAngles(Vec3 degrees);
    float Angle() const { return Angles().z; }
    void SetAngle(float z) { SetAngles({angles.x, angles.y, z}); }

    /// A scale of zero hides the object with all that lies in it; it goes on running.
    Vec3 Scale() const { return scale; }
    void SetScale(Vec3 factors);
    void SetScale(float factor) { SetScale(Vec3(factor)); }

    /// What a clip adds to the place for the moment. Whoever reads or sets the place above sees nothing of it.
    struct Sway {
        Vec3 move{0}, angles{0}, scale{1};
    };
    void SetSway(const Sway& newSway);
    void EndSway();
    /// Its place takes over what the clip has added.
    void KeepSway();

    Vec2 AnchorMin() const { return anchorMin; }
    Vec2 AnchorMax() const { return anchorMax; }
    /// The anchored position keeps its value, so the picture moves.
    void SetAnchors(Vec2 min, Vec2 max);
    void SetAnchor(Vec2 point) { SetAnchors(point, point); }
    /// Its size follows that of the parent.
    bool IsStretched() const { return anchorMin != anchorMax; }

    /// The share of the rectangle about which it turns and grows. The anchored position keeps its value.
    Vec2 Pivot() const { return pivot; }
    void SetPivot(Vec2 share);

    Vec2 Size() const;
    float Width() const { return Size().x; }
    float Height() const { return Size().y; }
    /// Takes this size with the present anchors.
    void SetSize(Vec2 size);
    void SetWidth(float width) { SetSize({width, Size().y}); }
    void SetHeight(float height) { SetSize({Size().x, height}); }

    /// By how much it is larger than the room between its anchors.
    Vec2 SizeDelta() const { return sizeDelta; }
    void SetSizeDelta(Vec2 delta);

    /// Lower left and upper right corner, each seen from its anchor.
    Vec2 OffsetMin() const;
    Vec2 OffsetMax() const;
    void SetOffsets(Vec2 min, Vec2 max);
    /// Takes the whole place of the parent.
    void FillParent();

    /// The rectangle in its own units, seen from its pivot.
    engine::Rect Rect() const { return {-pivot * Size(), Size()}; }

    Vec3 WorldPosition() const { return Vec3(ToWorld()[3]); }
    void SetWorldPosition(Vec3 position);
    Vec3 WorldAngles() const;
    void SetWorldAngles(Vec3 degrees);
    Vec3 WorldScale() const;

    /// Its own axes in the world, of length 1.
    Vec3 Right() const { return Axis(0); }
    Vec3 Up() const { return Axis(1); }
    Vec3 Forward() const { return Axis(2); }
    /// Turns it so that its z axis leads to a point of the world and x stays level. The point where it stands changes
    /// nothing.
    void LookAt(Vec3 world);

    const Mat4& ToWorld() const;
    Vec3 ToWorld(Vec3 local) const { return Vec3(ToWorld() * Vec4(local, 1)); }
    /// Through a scale of zero every point is its pivot.
    Vec3 ToLocal(Vec3 world) const;

    /// Draws it a little lower and smaller, as a pressed button looks, with all that lies in it. Its place stays what
    /// it was for everybody who asks, the pointer included.
    void SetSink(float depth, float factor);
    /// Where it is drawn: its place but for what is sunk.
    const Mat4& Drawn() const;

    /// Grows with every change of the place in the world, so that others see whether to look again.
    uint32_t Changes() const { return changes; }

private:
    friend class Object;
    /// Whoever asked for the place of this object or of one below it has to ask again.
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
    std::unique_ptr<Sway> sway;

    static inline int sunkCount = 0;  ///< how many there are at all
    float sinkDepth = 0, sinkFactor = 1;

    mutable Mat4 world{1}, drawn{1};
    mutable Vec2 size{0};
    mutable bool isPlaced = false, isSized = false;  ///< whether `world` and `size` are up to date
    uint32_t changes = 1;
};

}  // namespace engine
