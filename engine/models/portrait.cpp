/*
 * Builds the matrix that shows one model in an image of its own. ViewOf joins the boxes of the
 * model's items, turns them by pitch and turn around their middle, measures how much room that
 * takes on the screen, and fits an orthographic view around it. Spin is separate because whoever
 * lights the portrait has to undo the same rotation.
 */
#include "engine/models/portrait.h"

#include "engine/models/placed_solids.h"

#include <glm/gtc/matrix_transform.hpp>

#include <algorithm>
#include <cmath>

namespace engine {

Mat4 Portrait::Spin() const { return glm::rotate(Mat4(1), glm::radians(turn), Vec3(0, 1, 0)); }

std::optional<Mat4> Portrait::ViewOf(const Object& model, float ratio) const {
    const PlacedSolids& solids = PlacedSolids::Instance();
    const std::vector<const PlacedSolids::Item*> items = solids.ItemsApart(model);
    Bounds box;
    for (const PlacedSolids::Item* item : items) box.Add(item->box);
    if (box.IsEmpty()) return std::nullopt;

    // The model stands still: camera and light go around it.
    const Vec3 middle = (box.min + box.max) * .5f, size = box.max - box.min;
    const Mat4 turned =
        glm::rotate(Mat4(1), -glm::radians(pitch), Vec3(1, 0, 0)) * Spin() * glm::translate(Mat4(1), -middle);
    Bounds seen;
    if (turns) {
        // The half diagonal of the footprint is the radius that the model sweeps when it turns, so
        // the size stays the same for each value of turn. A box of 6 x 4 x 8 gives around = 5.
        const float around = glm::length(Vec2(size.x, size.z)) * .5f, lean = glm::radians(pitch);
        const Vec3 reach(around, size.y * .5f * std::cos(lean) + around * std::sin(lean), 0);
        seen = {-reach, reach};
    } else {
        for (const PlacedSolids::Item* item : items)
            for (const PlacedSolids::Corner& corner : solids.CornersOf(*item))
                seen.Add(Vec3(turned * Vec4(corner.place, 1)));
    }
    const float depth = glm::length(size) + glm::length(shift);
    const Vec3 center = (seen.min + seen.max) * .5f, reach = (seen.max - seen.min) * .5f;
    // Half the visible height. A wide model is limited by its width: a reach of 4 x 1 at ratio 2
    // needs max(1, 2) = 2. The 2 % keep its edge off the border.
    const float half = std::max(reach.y, reach.x / ratio) * 1.02f / scale;
    // Top and bottom are swapped, because textures begin with their upper row.
    return glm::orthoLH_NO(center.x - half * ratio, center.x + half * ratio, center.y + half, center.y - half, -depth,
                           depth) *
           turned * glm::translate(Mat4(1), shift);
}

}  // namespace engine
