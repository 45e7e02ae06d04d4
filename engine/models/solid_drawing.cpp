#include "engine/models/solid_drawing.h"

#include "engine/render/graphics_card.h"
#include "engine/scene/camera.h"
#include "engine/scene/object.h"

#include <GLES3/gl3.h>
#include <SDL_video.h>
#include <glm/gtc/matrix_transform.hpp>

#include <algorithm>
#include <climits>
#include <utility>

namespace engine {

namespace {
constexpr int shadowSize = 2048;
constexpr float glassOpacity = .45f;
constexpr int largePicture = 700'000;  ///< pixels; from then on a flight is drawn at half the size

constexpr char depthVertex[] = R"(#version 300 es
layout(location = 0) in vec3 place;
uniform mat4 view;
void main() { gl_Position = view * vec4(place, 1); }
)";
constexpr char depthFragment[] = "#version 300 es\nvoid main() {}\n";

constexpr char showVertex[] = R"(#version 300 es
void main() { gl_Position = vec4(gl_VertexID == 1 ? 3 : -1, gl_VertexID == 2 ? 3 : -1, 0, 1); }
)";
constexpr char showFragment[] = R"(#version 300 es
precision mediump float;
uniform sampler2D picture;
out vec4 result;
void main() { result = texelFetch(picture, ivec2(gl_FragCoord.xy), 0); }
)";

bool Sees(const Camera& camera, int layer) { return layer != PlacedSolids::apart && camera.Sees(layer); }

bool HasPictures() {
    return std::ranges::any_of(PlacedSolids::Instance().Items(), [](const PlacedSolids::Item& item) {
        return std::ranges::find(item.runs, ModelSurface::Picture, &PlacedSolids::Run::surface) != item.runs.end();
    });
}

/// What its shadow is drawn from.
ModelSurface ShadowOf(const PlacedSolids::Item& item) {
    const bool hasBody =
        item.solid->hasPlainShadow && !item.runs.empty() && item.runs.back().surface == ModelSurface::Body;
    return hasBody ? ModelSurface::Body : ModelSurface::Palette;
}

void Cut(Area area) { glScissor(area.left, area.bottom, area.right - area.left, area.top - area.bottom); }
}  // namespace

SolidDrawing::~SolidDrawing() { Rest(); }

void SolidDrawing::Rest() {
    pictures.clear();
    shadows.Release();
    coarse.Release();
    smooth.Release();
    lit = {};
}

const std::vector<Area>& SolidDrawing::Prepare(int width, int height) {
    const Area whole{0, 0, width, height};
    figures = {};
    changed.clear();
    PlacedSolids& solids = PlacedSolids::Instance();
    solids.Refresh();
    if (solids.IsEmpty()) {
        if (!pictures.empty()) changed = {whole};
        solids.ForgetChanges();
        if (shadows.Frame() || !pictures.empty()) Rest();
        return changed;
    }
    if (fineShare == 0) fineShare = HasGraphicsCard() ? 1 : .12f;
    FollowSun();
    const size_t before = pictures.size();
    FollowCameras(width, height);
    if (pictures.size() != before) changed = {whole};
    for (const PlacedSolids::Change& change : solids.Changes())
        if (change.layer != PlacedSolids::apart) Spoil(change);
    DrawShadows();
    for (auto& [camera, picture] : pictures) Redraw(*camera, picture);
    for (ModelView* view : views) view->Draw(*this, isForgotten);
    solids.ForgetChanges();
    isForgotten = false;
    glDisable(GL_SCISSOR_TEST);
    glDisable(GL_CULL_FACE);
    glDisable(GL_DEPTH_TEST);
    return changed;
}

bool SolidDrawing::HasChanged(const Object& model) const {
    return std::ranges::any_of(PlacedSolids::Instance().Changes(),
                               [&](const PlacedSolids::Change& change) { return change.top == &model; });
}

void SolidDrawing::ForgetPictures() {
    isForgotten = true;
    shadows.SpoilAll();
    for (auto& [_, picture] : pictures) picture.SpoilAll();
}

void SolidDrawing::FollowSun() {
    const Sun* sun = Sun::Shining();
    const Light now = sun ? static_cast<const Light&>(*sun) : Light();
    Bounds all;
    for (const PlacedSolids::Item& item : PlacedSolids::Instance().Items())
        if (item.solid && item.throwsShadow) all.Add(item.box);
    if (all.IsEmpty()) all.Add(Vec3(0));
    Bounds both = lit;
    both.Add(all);
    const bool isLarger = both.min != lit.min || both.max != lit.max;
    const bool isFarSmaller = glm::length(all.max - all.min) < .5f * glm::length(lit.max - lit.min);
    if (now == light && !isLarger && !isFarSmaller) return;
    light = now;
    // With some air, so that things may move without a new map each time.
    lit = isFarSmaller ? all : both;
    const Vec3 air = (lit.max - lit.min) * .1f + .1f;
    lit = {lit.min - air, lit.max + air};

    const Vec3 middle = (lit.min + lit.max) * .5f;
    const Mat4 turn = glm::lookAtLH(middle + glm::normalize(light.toward), middle, Vec3(0, 1, .01f));
    Bounds seen;
    for (int i = 0; i < 8; ++i) seen.Add(Vec3(turn * Vec4(lit.Corner(i), 1)));
    texel = std::max(seen.max.x - seen.min.x, seen.max.y - seen.min.y) / shadowSize;
    shadows.Fit(KeptPicture::Kind::Depths, shadowSize, shadowSize);
    shadows.view = glm::orthoLH_NO(seen.min.x, seen.max.x, seen.min.y, seen.max.y, seen.min.z, seen.max.z) * turn;
    shadows.SpoilAll();
    for (auto& [_, picture] : pictures) picture.SpoilAll();
}

void SolidDrawing::FollowCameras(int width, int height) {
    const auto& cameras = Camera::ByDepth();
    std::erase_if(pictures, [&](const auto& each) { return std::ranges::find(cameras, each.first) == cameras.end(); });
    uint32_t layers = 0;
    for (const PlacedSolids::Item& item : PlacedSolids::Instance().Items())
        if (item.solid && item.layer != PlacedSolids::apart) layers |= 1u << item.layer;
    // Smaller steps can't be seen. Without a graphics card those wait, too, that are hardly seen.
    const float leastPixels = fineShare < 1 ? .75f : .5f;
    float leastMove = 1e9f;
    for (const Camera* camera : cameras) {
        if (!(camera->SeenLayers() & layers)) {
            pictures.erase(camera);
            continue;
        }
        KeptPicture& picture = pictures[camera];
        picture.Fit(KeptPicture::Kind::Colors, width, height);
        picture.SetView(camera->ViewProjection());
        picture.SetSight(camera->SeenLayers(), camera->Clears() ? camera->background : Color{0, 0, 0, 0});
        const float pixel = camera->orthographic ? 2 * camera->size / float(height) : 0;
        leastMove = std::min(leastMove, leastPixels * pixel);
    }
    PlacedSolids::Instance().leastMove = pictures.empty() ? 0 : leastMove;
}

void SolidDrawing::Spoil(const PlacedSolids::Change& change) {
    if (change.throwsShadow) shadows.Spoil(shadows.PlaceOf(change.box));
    // Where its shadow ends.
    const Vec3 toward = glm::normalize(light.toward);
    const float height = std::max(change.box.max.y - light.lowest, change.box.max.y - change.box.min.y);
    const float way = height / std::max(toward.y, .1f);
    const Bounds shadow{change.box.min - toward * way, change.box.max - toward * way};
    for (auto& [camera, picture] : pictures) {
        if (!Sees(*camera, change.layer) && !change.throwsShadow) continue;
        const Area place = picture.PlaceOf(change.box);
        picture.Spoil(change.throwsShadow ? place.With(picture.PlaceOf(shadow)) : place);
    }
}

void SolidDrawing::DrawShadows() {
    if (shadows.spoilt.empty()) return;
    if (!depthShader) depthShader = std::make_unique<Shader>("of shadows", depthVertex, depthFragment);
    shadows.Bind(GL_FRAMEBUFFER);
    glViewport(0, 0, shadowSize, shadowSize);
    glEnable(GL_SCISSOR_TEST);
    glEnable(GL_DEPTH_TEST);
    glDepthFunc(GL_LEQUAL);
    glDepthMask(true);
    glDisable(GL_CULL_FACE);
    glDisable(GL_BLEND);
    glEnable(GL_POLYGON_OFFSET_FILL);
    glPolygonOffset(1.5f, 2);
    glFrontFace(GL_CW);
    depthShader->Use();
    glUniformMatrix4fv(depthShader->PlaceOf("view"), 1, false, &shadows.view[0].x);
    PlacedSolids& solids = PlacedSolids::Instance();
    solids.Use(false);
    for (const Area& area : shadows.spoilt) {
        Cut(area);
        glClear(GL_DEPTH_BUFFER_BIT);
        const auto draw = [&](ModelSurface surface) {
            for (const PlacedSolids::Item& item : solids.Items()) {
                if (!item.solid || !item.throwsShadow || ShadowOf(item) != surface) continue;
                if (!shadows.PlaceOf(item.box).Meets(area)) continue;
                for (const PlacedSolids::Run& run : item.runs)
                    if (run.surface == surface && shadows.PlaceOf(run.box).Meets(area)) solids.Gather(run);
            }
            DrawGathered();
        };
        draw(ModelSurface::Palette);
        // Only the far side of a body, so that it shades the ground and not the model in it.
        glEnable(GL_CULL_FACE);
        glCullFace(GL_FRONT);
        draw(ModelSurface::Body);
        glCullFace(GL_BACK);
        glDisable(GL_CULL_FACE);
    }
    shadows.spoilt.clear();
    glDisable(GL_POLYGON_OFFSET_FILL);
}

void SolidDrawing::Redraw(const Camera& camera, KeptPicture& picture) {
    if (picture.spoilt.empty() && picture.rough.empty()) return;
    const float whole = float(picture.Whole().Size());
    int rest = isForgotten ? INT_MAX : int(whole * fineShare);
    for (const Area& area : picture.spoilt) rest -= area.Size();
    if (rest < 0) {
        DrawQuickly(camera, picture);
        for (const Area& area : picture.spoilt) {
            AddArea(changed, area);
            picture.rough.push_back(area);
        }
        if (picture.rough.size() > 16 || picture.spoilt.front() == picture.Whole()) picture.rough = {picture.Whole()};
        picture.spoilt.clear();
        return;
    }
    // What is left of this frame goes to places that were drawn quickly, strip by strip.
    while (!picture.rough.empty()) {
        Area& area = picture.rough.back();
        const int rows = rest / (area.right - area.left);
        if (rows <= 0) break;
        Area strip = area;
        strip.bottom = std::max(area.bottom, area.top - rows);
        picture.spoilt.push_back(strip);
        rest -= strip.Size();
        area.top = strip.bottom;
        if (area.IsEmpty()) picture.rough.pop_back();
    }
    // A scene comes in behind a cover. The quick way has to be ready before its camera first moves.
    if (!std::exchange(isQuickReady, true)) DrawQuickly(camera, picture);
    Draw(camera, picture, picture.spoilt, Care::Fine);
    for (const Area& area : picture.spoilt) AddArea(changed, area);
    picture.spoilt.clear();
}

void SolidDrawing::DrawQuickly(const Camera& camera, const KeptPicture& picture) {
    const Area whole = picture.Whole();
    if (whole.Size() < largePicture || picture.spoilt.front() != whole)
        return Draw(camera, picture, picture.spoilt, Care::Quick);
    coarse.Fit(KeptPicture::Kind::Colors, whole.right / 2, whole.top / 2);
    coarse.view = picture.view;
    const Area half = coarse.Whole();
    Draw(camera, coarse, {&half, 1}, Care::Quick);
    glDisable(GL_SCISSOR_TEST);
    coarse.Bind(GL_READ_FRAMEBUFFER);
    picture.Bind(GL_DRAW_FRAMEBUFFER);
    glBlitFramebuffer(0, 0, half.right, half.top, 0, 0, whole.right, whole.top, GL_COLOR_BUFFER_BIT, GL_LINEAR);
}

const SolidShader& SolidDrawing::ShaderFor(bool hasPicture, Care care) {
    auto& shader = shaders[size_t(hasPicture) * 2 + size_t(care == Care::Fine)];
    if (!shader) shader = std::make_unique<SolidShader>(hasPicture, care);
    return *shader;
}

void SolidDrawing::Begin() const {
    glEnable(GL_DEPTH_TEST);
    glDepthFunc(GL_LEQUAL);
    glDepthMask(true);
    glEnable(GL_CULL_FACE);
    glFrontFace(GL_CW);
    glDisable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDisable(GL_STENCIL_TEST);
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, shadows.Texture());
}

void SolidDrawing::Draw(const Camera& camera, const KeptPicture& picture, std::span<const Area> areas, Care care) {
    Begin();
    const Color fresh = camera.Clears() ? camera.background : Color{0, 0, 0, 0};
    const auto prepare = [&](bool hasPicture) {
        const SolidShader& shader = ShaderFor(hasPicture, care);
        shader.Set(picture.view, light, shadows.view, texel);
        return &shader;
    };
    const SolidShader& plain = *prepare(false);
    const SolidShader* const pictured = HasPictures() ? prepare(true) : nullptr;  // a new one takes its time
    const auto draw = [&](Area area) {
        glClearColor(fresh.r * fresh.a, fresh.g * fresh.a, fresh.b * fresh.a, fresh.a);
        glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
        DrawRuns(camera, picture, area, ModelSurface::Palette, plain);
        glEnable(GL_BLEND);
        if (pictured) DrawRuns(camera, picture, area, ModelSurface::Picture, *pictured);
        glDepthMask(false);
        DrawRuns(camera, picture, area, ModelSurface::Glass, plain);
        glDepthMask(true);
        glDisable(GL_BLEND);
    };
    const Area whole = picture.Whole();
    for (const Area& area : areas)
        (care == Care::Fine ? figures.fine : figures.quick) += float(area.Size()) / float(whole.Size());
    if (care == Care::Fine) return smooth.Draw(areas, whole, picture.Frame(), draw);
    picture.Bind(GL_FRAMEBUFFER);
    glViewport(0, 0, whole.right, whole.top);
    glEnable(GL_SCISSOR_TEST);
    for (const Area& area : areas) {
        Cut(area);
        draw(area);
    }
}

void SolidDrawing::DrawRuns(const Camera& camera, const KeptPicture& picture, Area area, ModelSurface surface,
                            const SolidShader& shader) {
    PlacedSolids& solids = PlacedSolids::Instance();
    const bool hasPictures = surface == ModelSurface::Picture;
    const auto draw = [&](const PlacedSolids::Run* run) {
        if (!solids.HasGathered()) return;
        solids.Use(hasPictures);
        shader.Use(surface == ModelSurface::Glass ? glassOpacity : 1);
        if (run) {
            glActiveTexture(GL_TEXTURE1);
            run->picture->Fetch();
            if (run->repeats != Vec2(1)) run->picture->SetRepeats(true);
            glBindTexture(GL_TEXTURE_2D, run->picture->Id());
            shader.SetRepeats(run->repeats);
        }
        DrawGathered();
    };
    for (const PlacedSolids::Item& item : solids.Items()) {
        if (!item.solid || !Sees(camera, item.layer) || !picture.PlaceOf(item.box).Meets(area)) continue;
        for (const PlacedSolids::Run& run : item.runs) {
            if (run.surface != surface || !picture.PlaceOf(run.box).Meets(area)) continue;
            solids.Gather(run);
            if (hasPictures) draw(&run);
        }
    }
    draw(nullptr);
}

void SolidDrawing::DrawGathered() {
    const int count = PlacedSolids::Instance().DrawGathered();
    figures.triangles += count;
    figures.calls += count > 0;
}

void SolidDrawing::DrawApart(const Object& model, Pose pose, Texture& into) {
    PlacedSolids& solids = PlacedSolids::Instance();
    const auto forEach = [&](const auto& call) {
        for (const PlacedSolids::Item& item : solids.Items())
            if (item.solid && item.layer == PlacedSolids::apart &&
                (&item.solid->object == &model || item.solid->object.IsBelow(model)))
                call(item);
    };
    Bounds box;
    forEach([&](const PlacedSolids::Item& item) { box.Add(item.box); });
    if (box.IsEmpty()) return;

    // The model stands still: camera and light go around it.
    const Vec3 middle = (box.min + box.max) * .5f, size = box.max - box.min;
    const Mat4 spin = glm::rotate(Mat4(1), glm::radians(pose.turn), Vec3(0, 1, 0));
    const Mat4 turned =
        glm::rotate(Mat4(1), -glm::radians(pose.pitch), Vec3(1, 0, 0)) * spin * glm::translate(Mat4(1), -middle);
    Bounds seen;
    if (pose.turns) {
        const float around = glm::length(Vec2(size.x, size.z)) * .5f, lean = glm::radians(pose.pitch);
        const Vec3 reach(around, size.y * .5f * std::cos(lean) + around * std::sin(lean), 0);
        seen = {-reach, reach};
    } else {
        forEach([&](const PlacedSolids::Item& item) {
            for (const PlacedSolids::Corner& corner : solids.CornersOf(item))
                seen.Add(Vec3(turned * Vec4(corner.place, 1)));
        });
    }
    const float ratio = float(into.Width()) / float(into.Height()), depth = glm::length(size);
    const Vec3 center = (seen.min + seen.max) * .5f, reach = (seen.max - seen.min) * .5f;
    const float half = std::max(reach.y, reach.x / ratio) * 1.02f;
    // Textures have their upper row first.
    const Mat4 view = glm::orthoLH_NO(center.x - half * ratio, center.x + half * ratio, center.y + half,
                                      center.y - half, -depth, depth) *
                      turned;
    Light own = light;
    own.toward = Vec3(glm::transpose(spin) * Vec4(Light().toward, 0));
    Mat4 toLight(0);  // a point that nothing shades
    toLight[3] = {0, 0, -1, 1};

    uint32_t frame = 0;
    glGenFramebuffers(1, &frame);
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, into.Id(), 0);
    Begin();
    glFrontFace(GL_CCW);
    const SolidShader& shader = ShaderFor(false, Care::Fine);
    shader.Set(view, own, toLight, 0);
    const Area area{0, 0, into.Width(), into.Height()};
    smooth.Draw({&area, 1}, area, frame, [&](Area) {
        glClearColor(0, 0, 0, 0);
        glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
        solids.Use(false);
        for (const ModelSurface surface : {ModelSurface::Palette, ModelSurface::Glass}) {
            forEach([&](const PlacedSolids::Item& item) {
                for (const PlacedSolids::Run& run : item.runs)
                    if (run.surface == surface) solids.Gather(run);
            });
            shader.Use(surface == ModelSurface::Glass ? glassOpacity : 1);
            DrawGathered();
            glEnable(GL_BLEND);
        }
        glDisable(GL_BLEND);
    });
    glDeleteFramebuffers(1, &frame);
    glBindTexture(GL_TEXTURE_2D, into.Id());
    glGenerateMipmap(GL_TEXTURE_2D);
}

void SolidDrawing::Show(const Camera& camera, const Area& area, bool hasSamples) {
    const auto found = pictures.find(&camera);
    if (found == pictures.end()) return;
    if (camera.Clears() && !hasSamples) {
        found->second.Bind(GL_READ_FRAMEBUFFER);
        glDisable(GL_SCISSOR_TEST);  // drivers copy quickly only without it
        glBlitFramebuffer(area.left, area.bottom, area.right, area.top, area.left, area.bottom, area.right, area.top,
                          GL_COLOR_BUFFER_BIT, GL_NEAREST);
        return glEnable(GL_SCISSOR_TEST);
    }
    if (!showShader) showShader = std::make_unique<Shader>("of kept pictures", showVertex, showFragment);
    if (camera.Clears())
        glDisable(GL_BLEND);
    else
        glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDisable(GL_DEPTH_TEST);
    showShader->Use();
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, found->second.Texture());
    PlacedSolids::Instance().Use(false);
    glDrawArrays(GL_TRIANGLES, 0, 3);
}

}  // namespace engine
