/*
 * Draws the depths of everything that casts shadows, as seen from the sun, into a square map that
 * is kept between frames. Follow has to come first in a frame, since it sets the light and the
 * view by which Invalidate finds places in the map. Draw then redraws the outdated areas and
 * clears their list.
 */
#include "engine/models/shadow_map.h"

#include "engine/models/placed_solids.h"

#include <GLES3/gl3.h>
#include <glm/gtc/matrix_transform.hpp>

#include <algorithm>

namespace engine {

namespace {
constexpr int side = 2048;

constexpr char shadowVertexText[] = R"(#version 300 es
layout(location = 0) in vec3 place;
uniform mat4 view;
void main() { gl_Position = view * vec4(place, 1); }
)";
constexpr char shadowFragmentText[] = "#version 300 es\nvoid main() {}\n";

/// Returns the surface from which the shadow of a solid is drawn.
ModelSurface SurfaceForShadow(const PlacedSolids::Item& item) {
    // Only the last run is looked at, so this relies on a hull being last among the runs of an
    // item. Without one, the palette surfaces cast the shadow.
    const bool hasBody =
        item.solid->hasPlainShadow && !item.runs.empty() && item.runs.back().surface == ModelSurface::Body;
    return hasBody ? ModelSurface::Body : ModelSurface::Palette;
}
}  // namespace

void ShadowMap::Release() {
    map.Release();
    lit = {};
}

void ShadowMap::Invalidate(const Bounds& box) { map.Invalidate(map.PlaceOf(box)); }

Bounds ShadowMap::ShadowOf(const Bounds& box) const {
    const Vec3 toward = glm::normalize(light.toward);
    const float height = std::max(box.max.y - light.lowest, box.max.y - box.min.y);
    // Going down by the height along the light takes height / toward.y: for a height of 3 and
    // toward.y = .6 that is 5. The lower limit of .1 keeps the way finite when the sun is at the
    // horizon, at 10 times the height.
    const float way = height / std::max(toward.y, .1f);
    return {box.min - toward * way, box.max - toward * way};
}

bool ShadowMap::Follow() {
    const Sun* sun = Sun::Shining();
    const Light now = sun ? static_cast<const Light&>(*sun) : Light();
    Bounds all;
    for (const PlacedSolids::Item& item : PlacedSolids::Instance().Items())
        if (item.solid && item.throwsShadow) all.Add(item.box);
    if (all.IsEmpty()) all.Add(Vec3(0));
    Bounds both = lit;
    both.Add(all);
    const bool isLarger = both.min != lit.min || both.max != lit.max;
    // The covered box normally only grows. It shrinks once its diagonal is more than twice that of
    // the objects, because texels would be wasted on empty space.
    const bool isFarSmaller = glm::length(all.max - all.min) < .5f * glm::length(lit.max - lit.min);
    if (now == light && !isLarger && !isFarSmaller) return false;
    light = now;
    // With a margin, so that things can move without a new map each time.
    lit = isFarSmaller ? all : both;
    const Vec3 air = (lit.max - lit.min) * .1f + .1f;
    lit = {lit.min - air, lit.max + air};

    const Vec3 middle = (lit.min + lit.max) * .5f;
    // The up vector leans a little, because lookAtLH can't build a rotation if it is parallel to
    // the light, as with a sun straight above.
    const Mat4 turn = glm::lookAtLH(middle + glm::normalize(light.toward), middle, Vec3(0, 1, .01f));
    Bounds seen;
    for (int i = 0; i < 8; ++i) seen.Add(Vec3(turn * Vec4(lit.Corner(i), 1)));
    // The longer side decides, as both sides have the same number of texels. An extent of 40 units
    // gives 40 / 2048, about .02.
    texel = std::max(seen.max.x - seen.min.x, seen.max.y - seen.min.y) / side;
    map.Fit(KeptPicture::Kind::Depths, side, side);
    map.view = glm::orthoLH_NO(seen.min.x, seen.max.x, seen.min.y, seen.max.y, seen.min.z, seen.max.z) * turn;
    map.InvalidateAll();
    return true;
}

void ShadowMap::Begin() {
    if (!shader) shader = std::make_unique<Shader>("of shadows", shadowVertexText, shadowFragmentText);
    glEnable(GL_SCISSOR_TEST);
    glEnable(GL_DEPTH_TEST);
    glDepthFunc(GL_LEQUAL);
    glDepthMask(true);
    glDisable(GL_CULL_FACE);
    glDisable(GL_BLEND);
    glEnable(GL_POLYGON_OFFSET_FILL);
    // Pushes the depths slightly away from the light, so that lit surfaces don't shade themselves
    // through rounding.
    glPolygonOffset(1.5f, 2);
    glFrontFace(GL_CW);
    shader->Use();
}

void ShadowMap::Try() {
    KeptPicture tried;
    tried.Fit(KeptPicture::Kind::Depths, 2, 2);
    Begin();
    glScissor(0, 0, 1, 1);
    glClear(GL_DEPTH_BUFFER_BIT);
    // Uses an empty set of its own and a tiny map, so neither the real solids nor the kept map are
    // touched.
    PlacedSolids().DrawNothing(false);
    glDisable(GL_POLYGON_OFFSET_FILL);
}

void ShadowMap::Draw() {
    if (map.outdated.empty()) return;
    map.Bind(GL_FRAMEBUFFER);
    glViewport(0, 0, side, side);
    Begin();
    glUniformMatrix4fv(shader->PlaceOf("view"), 1, false, &map.view[0].x);
    PlacedSolids& solids = PlacedSolids::Instance();
    solids.Use(false);
    // The scissor limits clearing and drawing to the area. So everything that touches it has to be
    // drawn again, not only what has changed.
    for (const Area& area : map.outdated) {
        glScissor(area.left, area.bottom, area.right - area.left, area.top - area.bottom);
        glClear(GL_DEPTH_BUFFER_BIT);
        // One pass per surface, because hulls need a different culling state. Runs are gathered
        // first and then drawn together.
        const auto draw = [&](ModelSurface surface) {
            for (const PlacedSolids::Item& item : solids.Items()) {
                if (!item.solid || !item.throwsShadow || SurfaceForShadow(item) != surface) continue;
                if (!map.PlaceOf(item.box).Meets(area)) continue;
                for (const PlacedSolids::Run& run : item.runs)
                    if (run.surface == surface && map.PlaceOf(run.box).Meets(area)) solids.Gather(run);
            }
            solids.DrawGathered();
        };
        draw(ModelSurface::Palette);
        // Draws only the far side of the hull, so that it shades the ground but not the model inside it.
        glEnable(GL_CULL_FACE);
        glCullFace(GL_FRONT);
        draw(ModelSurface::Body);
        glCullFace(GL_BACK);
        glDisable(GL_CULL_FACE);
    }
    map.outdated.clear();
    glDisable(GL_POLYGON_OFFSET_FILL);
}

}  // namespace engine
