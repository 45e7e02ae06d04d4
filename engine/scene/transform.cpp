/*
 * Keeps the place of an object as anchors, offsets, angles and scale, and derives its size and
 * matrices on demand. Setters change the stored values and call Invalidate(), which marks the
 * cached results here and below as outdated. Size() and ToWorld() compute them again at the next
 * reading, going up through the parents first. Animation offsets enter only in ToParent(), and
 * sinks only in Drawn().
 */
#include "engine/scene/transform.h"

#include "engine/scene/object.h"

#define GLM_ENABLE_EXPERIMENTAL
#include <glm/gtc/matrix_transform.hpp>
#include <glm/gtx/euler_angles.hpp>

#include <cmath>

namespace engine {

namespace {
// Examples: -90 becomes 270, and 725 becomes 5.
float InTurn(float degrees) {
    if (degrees >= 0 && degrees < 360) return degrees;
    const float rest = std::fmod(degrees, 360.f);
    const float turned = rest < 0 ? rest + 360 : rest;
    return turned < 360 ? turned : 0;  // a tiny negative angle is rounded to 360
}

// The matrix is Y * X * Z, so a point is turned about z first. AnglesOf() has to take the angles
// apart in the same order.
Mat4 TurnBy(Vec3 degrees) {
    const Vec3 turn = glm::radians(degrees);
    return glm::eulerAngleYXZ(turn.y, turn.x, turn.z);
}

Vec3 AnglesOf(const Mat4& turn) {
    Vec3 angles;
    glm::extractEulerAngleYXZ(turn, angles.y, angles.x, angles.z);
    return glm::degrees(angles);
}
}  // namespace

void Transform::Invalidate() {
    // Reading a place also reads those of the parents. So if this place is outdated, everything below it is, too.
    if (!isPlaced && !isSized) return;
    // Both flags are cleared and the change is counted once, however many setters follow before
    // the next reading. Code that watches Changes() therefore has to read the place again to
    // notice later changes.
    isPlaced = isSized = false;
    ++changes;
    for (Object* child : object.Children()) child->transform.Invalidate();
}

// Animation offset and sink are temporary states of the other object and are not copied.
void Transform::CopyFrom(const Transform& other) {
    anchored = other.anchored;
    angles = other.angles;
    scale = other.scale;
    anchorMin = other.anchorMin;
    anchorMax = other.anchorMax;
    pivot = other.pivot;
    sizeDelta = other.sizeDelta;
    Invalidate();
}

Vec2 Transform::Size() const {
    if (!isSized) {
        const Object* parent = object.Parent();
        size = sizeDelta;
        // With anchors at 0 and 1, a parent 1080 wide and a size delta of -40, the width is 1040.
        // Without stretching, the parent's size does not matter, but it is still read:
        // Invalidate() relies on the parents of an up-to-date object being up to date themselves.
        if (parent && anchorMin != anchorMax)
            size += parent->transform.Size() * (anchorMax - anchorMin);
        else if (parent)
            parent->transform.Size();
        isSized = true;
    }
    return size;
}

// Returns the anchor relative to the parent's pivot. For a parent 1000 wide with its pivot in the
// middle, an anchor at 1 lies at 500. Between two different anchors, the object's own pivot
// selects the point.
Vec2 Transform::AnchorPoint() const {
    const Object* parent = object.Parent();
    if (!parent) return Vec2(0);
    const Vec2 share = anchorMin + (anchorMax - anchorMin) * pivot;
    return (share - parent->transform.pivot) * parent->transform.Size();
}

Vec3 Transform::Axis(int number) const {
    const Vec3 axis(ToWorld()[number]);
    const float length = glm::length(axis);
    // An axis scaled to zero has no direction left in the matrix, so it is taken from the
    // rotations alone.
    return length > 0 ? axis / length : Vec3(WorldTurn()[number]);
}

void Transform::LookAt(Vec3 world) {
    const Vec3 way = world - WorldPosition();
    if (glm::length(way) < 1e-5f) return;
    const float level = glm::length(Vec2(way.x, way.z));
    // Straight above or below there is no heading to compute, so the current one is kept. A
    // positive turn about x lowers the z axis, hence the minus: a way of (1, 1, 0) gives the
    // angles (-45, 90, 0).
    const float turn = level < 1e-5f ? glm::radians(WorldAngles().y) : std::atan2(way.x, way.z);
    SetWorldAngles(glm::degrees(Vec3(-std::atan2(way.y, level), turn, 0)));
}

Vec3 Transform::Position() const { return anchored + Vec3(AnchorPoint(), 0); }

void Transform::SetPosition(Vec3 position) {
    // Only the distance from the anchor is stored, so the object still follows its anchor when the
    // parent changes its size.
    anchored = position - Vec3(AnchorPoint(), 0);
    Invalidate();
}

void Transform::SetAnchoredPosition(Vec2 position) {
    if (position == AnchoredPosition()) return;
    anchored = Vec3(position, anchored.z);
    Invalidate();
}

Vec3 Transform::Angles() const { return {InTurn(angles.x), InTurn(angles.y), InTurn(angles.z)}; }

void Transform::SetAngles(Vec3 degrees) {
    if (degrees == angles) return;
    angles = degrees;
    Invalidate();
}

void Transform::SetScale(Vec3 factors) {
    if (factors == scale) return;
    scale = factors;
    Invalidate();
}

void Transform::SetAnimationOffset(const AnimationOffset& newOffset) {
    if (animationOffset)
        *animationOffset = newOffset;
    else
        animationOffset = std::make_unique<AnimationOffset>(newOffset);
    Invalidate();
}

void Transform::ClearAnimationOffset() {
    if (std::exchange(animationOffset, nullptr)) Invalidate();
}

// Combines the values just as ToParent() does, so the object does not jump when the offset is
// removed.
void Transform::KeepAnimationOffset() {
    if (!animationOffset) return;
    anchored += animationOffset->move;
    angles += animationOffset->angles;
    scale *= animationOffset->scale;
    ClearAnimationOffset();
}

void Transform::SetAnchors(Vec2 min, Vec2 max) {
    if (min == anchorMin && max == anchorMax) return;
    anchorMin = min;
    anchorMax = max;
    // Precedes the arranging, so that sizes read there are the new ones.
    Invalidate();
    object.ArrangeResized();
    if (Object* parent = object.Parent()) parent->ArrangeContent();
}

void Transform::SetPivot(Vec2 share) {
    if (share == pivot) return;
    pivot = share;
    Invalidate();
}

// Works for stretched rectangles too: with a parent 1000 wide, anchors at 0 and 1 and a delta of
// -40, the width is 960. Asking for 500 changes the delta to -500.
void Transform::SetSize(Vec2 wanted) { SetSizeDelta(sizeDelta + (wanted - Size())); }  // no change if it has that size

void Transform::SetSizeDelta(Vec2 delta) {
    if (delta == sizeDelta) return;
    sizeDelta = delta;
    Invalidate();
    object.ArrangeResized();
    if (Object* parent = object.Parent()) parent->ArrangeContent();
}

Vec2 Transform::OffsetMin() const { return AnchoredPosition() - sizeDelta * pivot; }
Vec2 Transform::OffsetMax() const { return AnchoredPosition() + sizeDelta * (Vec2(1) - pivot); }

// The inverse of OffsetMin() and OffsetMax(). With the pivot in the middle, (10, 40) and (-30,
// -20) give a size delta of (-40, -60) and an anchored position of (-10, 10).
void Transform::SetOffsets(Vec2 min, Vec2 max) {
    SetSizeDelta(max - min);
    SetAnchoredPosition(min + (max - min) * pivot);
}

void Transform::FillParent() {
    SetAnchors(Vec2(0), Vec2(1));
    SetOffsets(Vec2(0), Vec2(0));
}

Mat4 Transform::ToParent() const {
    Vec3 place = Position(), turn = angles, factors = scale;
    if (animationOffset) {
        place += animationOffset->move;
        turn += animationOffset->angles;
        factors *= animationOffset->scale;
    }
    // A point is scaled first, then turned, then moved. The origin is the pivot, so both scaling
    // and turning happen about it.
    Mat4 own = glm::translate(Mat4(1), place);
    if (turn != Vec3(0)) own *= TurnBy(turn);
    return glm::scale(own, factors);
}

// Returns a reference to the cache, whose content is replaced at the first reading after a change.
// Copy it to compare old and new places.
const Mat4& Transform::ToWorld() const {
    if (isPlaced) return world;
    Size();
    const Object* parent = object.Parent();
    world = parent ? parent->transform.ToWorld() * ToParent() : ToParent();
    isPlaced = true;
    return world;
}

void Transform::SetSink(float depth, float factor) {
    if (depth == sinkDepth && factor == sinkFactor) return;
    // The old state is taken out of the count and the new one added, so replacing one sink by
    // another leaves the count as it is. The destructor takes out the last one.
    sunkCount -= HasSink();
    sinkDepth = depth;
    sinkFactor = factor;
    sunkCount += HasSink();
    // The place in the world stays the same, but Changes() has to grow so that drawing code can
    // notice the sink.
    Invalidate();
}

bool Transform::IsSunk() const {
    for (const Object* each = &object; each; each = each->Parent())
        if (each->transform.HasSink()) return true;
    return false;
}

const Mat4& Transform::Drawn() const {
    if (sunkCount == 0 || !IsSunk()) return ToWorld();
    ToWorld();  // sets isPlaced, without which Invalidate() ignores the next change
    const Object* parent = object.Parent();
    drawn = parent ? parent->transform.Drawn() * ToParent() : ToParent();
    // Scales about the centre of the rectangle, wherever the pivot is.
    const Vec3 middle(Rect().Center(), 0);
    // Read from the last step to the first: move the centre to the origin, scale, move back and
    // down. With the centre at the origin, a depth of 6 and a factor of 0.9, the corner (100, 50)
    // goes to (90, 39). An object that is sunk only through a parent has depth 0 and factor 1,
    // which changes nothing here.
    drawn = glm::translate(drawn, middle - Vec3(0, sinkDepth, 0));
    drawn = glm::scale(drawn, Vec3(sinkFactor, sinkFactor, 1));
    drawn = glm::translate(drawn, -middle);
    return drawn;
}

Vec3 Transform::ToLocal(Vec3 point) const {
    const glm::mat3 axes(ToWorld());
    const Vec3 offset = point - WorldPosition();
    if (std::abs(glm::determinant(axes)) > 1e-18f) return glm::inverse(axes) * offset;
    // An axis scaled to zero must not spoil the others.
    Vec3 local(0);
    // Projects the offset onto each axis and divides by its squared length. For an axis of length
    // 2 and an offset of 6 along it, that is 12 / 4 = 3.
    for (int i = 0; i < 3; ++i)
        if (const float square = glm::dot(axes[i], axes[i]); square > 1e-12f)
            local[i] = glm::dot(offset, axes[i]) / square;
    return local;
}

void Transform::SetWorldPosition(Vec3 position) {
    const Object* parent = object.Parent();
    SetPosition(parent ? parent->transform.ToLocal(position) : position);
}

// Multiplies only the rotations, without scales and animation offsets, so the result is a pure
// rotation even where a scale is zero.
Mat4 Transform::WorldTurn() const {
    const Object* parent = object.Parent();
    return parent ? parent->transform.WorldTurn() * TurnBy(angles) : TurnBy(angles);
}

Vec3 Transform::WorldAngles() const {
    const Vec3 turned = AnglesOf(WorldTurn());
    return {InTurn(turned.x), InTurn(turned.y), InTurn(turned.z)};
}

void Transform::SetWorldAngles(Vec3 degrees) {
    const Object* parent = object.Parent();
    // The transpose of a rotation is its inverse, so this removes the parent's turn. Under a
    // parent turned by 90 about y, a wanted 120 becomes 30.
    SetAngles(parent ? AnglesOf(glm::transpose(parent->transform.WorldTurn()) * TurnBy(degrees)) : degrees);
}

Vec3 Transform::WorldScale() const {
    const Mat4& matrix = ToWorld();
    // Lengths have no sign, so a mirrored axis also gives a positive factor. Scales of running
    // animations are included, as they are in ToWorld().
    return {glm::length(Vec3(matrix[0])), glm::length(Vec3(matrix[1])), glm::length(Vec3(matrix[2]))};
}

}  // namespace engine
