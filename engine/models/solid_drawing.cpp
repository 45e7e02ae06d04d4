/*
 * Keeps a picture of the solids for each camera that can see some, and redraws only its outdated
 * areas. Prepare does the work of a frame: shadow map and pictures follow the light and the
 * cameras, recorded changes become outdated areas, then shadows and after them pictures are drawn.
 * Show lays a finished picture into the framebuffer that is bound for drawing. On slow machines
 * changes first appear in quick quality and are refined later within a budget of pixels. DrawApart
 * draws single models into textures, and Try runs through the combinations from AllWays with
 * nothing visible.
 */
#include "engine/models/solid_drawing.h"

#include "engine/platform/process.h"
#include "engine/render/graphics_card.h"
#include "engine/scene/camera.h"
#include "engine/scene/object.h"

#include <GLES3/gl3.h>
#include <SDL_video.h>

#include <algorithm>
#include <climits>
#include <optional>
#include <utility>

namespace engine {

namespace {
constexpr float glassOpacity = .45f;
constexpr float quickCost = .4f;       ///< time to draw an area in quick quality, as a fraction of that in fine quality
constexpr int calmFrames = 30;         ///< what was drawn quickly is refined once nothing has moved there for so long
constexpr float leastRefined = .5f;    ///< least part of each frame's share for refining, however much moves
constexpr int largePicture = 700'000;  ///< pixels; larger images are drawn at half size while the whole view changes

// Drivers that draw on the CPU have a much faster path for upright rectangles that only show a texture.
constexpr char showVertex[] = R"(#version 300 es
out highp vec2 uv;
void main() {
    uv = vec2(gl_VertexID == 1 || gl_VertexID == 2, gl_VertexID >= 2);
    gl_Position = vec4(uv * 2. - 1., 0, 1);
}
)";
constexpr char showFragment[] = R"(#version 300 es
precision highp float;
uniform highp sampler2D picture;
in vec2 uv;
out vec4 result;
void main() { result = texture(picture, uv); }
)";

/// Without a graphics card, each processor has time to draw about 3 % of a large image per frame in fine quality. Up to
/// four are counted.
float FineShareOfThisMachine() { return HasGraphicsCard() ? 1 : .03f * float(std::clamp(ProcessorCount(), 1, 4)); }

// Models in the layer `apart` have images of their own, so they are hidden even from a camera
// whose mask would include them.
bool Sees(const Camera& camera, int layer) { return layer != PlacedSolids::apart && camera.Sees(layer); }

bool HasPictures() {
    return std::ranges::any_of(PlacedSolids::Instance().Items(), [](const PlacedSolids::Item& item) {
        return std::ranges::find(item.runs, ModelSurface::Picture, &PlacedSolids::Run::surface) != item.runs.end();
    });
}

/// A framebuffer for drawing into a texture, without a depth buffer.
class ColorFrame {
public:
    // Leaves the new framebuffer bound, so drawing can follow at once.
    explicit ColorFrame(uint32_t texture) {
        glGenFramebuffers(1, &frame);
        glBindFramebuffer(GL_FRAMEBUFFER, frame);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
    }
    ~ColorFrame() { glDeleteFramebuffers(1, &frame); }
    ColorFrame(const ColorFrame&) = delete;

    uint32_t frame = 0;
};

void Cut(Area area) { glScissor(area.left, area.bottom, area.right - area.left, area.top - area.bottom); }
}  // namespace

SolidDrawing::~SolidDrawing() { Rest(); }

// The shaders stay, so that drawing can begin again without compiling them.
void SolidDrawing::Rest() {
    pictures.clear();
    shadows.Release();
    coarse.Release();
    smooth.Release();
}

// The result refers to a member that the next call clears.
const std::vector<Area>& SolidDrawing::Prepare(int width, int height) {
    const Area whole{0, 0, width, height};
    figures = {};
    changed.clear();
    PlacedSolids& solids = PlacedSolids::Instance();
    solids.drawn = {};
    solids.Refresh();
    // When the last solid goes, the whole image is reported as changed once, to remove what was
    // shown. In later frames there is nothing left to release.
    if (solids.IsEmpty()) {
        if (!pictures.empty()) changed = {whole};
        solids.ForgetChanges();
        if (shadows.Map().Frame() || !pictures.empty()) Rest();
        return changed;
    }
    if (fineShare == 0) fineShare = FineShareOfThisMachine();
    // Has to come before Invalidate, which needs the new light and the new view of the map. New
    // light affects every pixel, so all pictures are outdated.
    if (shadows.Follow())
        for (auto& [_, picture] : pictures) picture.InvalidateAll();
    const size_t before = pictures.size();
    // The pictures need their current views before changes are turned into places in them.
    FollowCameras(width, height);
    if (pictures.size() != before) changed = {whole};
    for (const PlacedSolids::Change& change : solids.Changes())
        if (change.layer != PlacedSolids::apart) Invalidate(change);
    // A new scene takes two frames: the first one draws all shadows, the second one all images.
    constexpr int manyCorners = 8000;
    // Pictures that are skipped here keep their outdated areas and are drawn in the next frame.
    // After ForgetPictures nothing is put off.
    const bool areShadowsEnough = solids.NewCorners() > manyCorners && fineShare < 1 && !isForgotten;
    shadows.Draw();
    if (!areShadowsEnough)
        for (auto& [camera, picture] : pictures) Redraw(*camera, picture);
    for (ModelView* view : views) view->Draw(*this, isForgotten);
    // Only now, because HasChanged still looks at the changes while the views are drawn.
    solids.ForgetChanges();
    isForgotten = false;
    figures.triangles = solids.drawn.triangles;
    figures.calls = solids.drawn.calls;
    glDisable(GL_SCISSOR_TEST);
    glDisable(GL_CULL_FACE);
    glDisable(GL_DEPTH_TEST);
    return changed;
}

bool SolidDrawing::HasChanged(const Object& model) const {
    return std::ranges::any_of(PlacedSolids::Instance().Changes(),
                               [&](const PlacedSolids::Change& change) { return change.top == &model; });
}

// Until the next Prepare has ended, the budget is that of a fast machine, so that everything is
// drawn in fine quality at once.
void SolidDrawing::ForgetPictures() {
    isForgotten = true;
    shadows.InvalidateAll();
    for (auto& [_, picture] : pictures) picture.InvalidateAll();
}

void SolidDrawing::FollowCameras(int width, int height) {
    const auto& cameras = Camera::ByDepth();
    std::erase_if(pictures, [&](const auto& each) { return std::ranges::find(cameras, each.first) == cameras.end(); });
    uint32_t layers = 0;
    for (const PlacedSolids::Item& item : PlacedSolids::Instance().Items())
        if (item.solid && item.layer != PlacedSolids::apart) layers |= 1u << item.layer;
    // Smaller movements are invisible. Without a graphics card, barely visible ones have to wait as well.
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
        // The size of a pixel in world units: with camera size 5 and 1000 rows it is .01, so
        // movements below .005 don't count on a fast machine. For a perspective camera it depends
        // on the distance, so 0 is used and each movement counts. The strictest camera decides for
        // all.
        const float pixel = camera->orthographic ? 2 * camera->size / float(height) : 0;
        leastMove = std::min(leastMove, leastPixels * pixel);
    }
    PlacedSolids::Instance().leastMove = pictures.empty() ? 0 : leastMove;
}

void SolidDrawing::Invalidate(const PlacedSolids::Change& change) {
    if (change.throwsShadow) shadows.Invalidate(change.box);
    const Bounds shadow = shadows.ShadowOf(change.box);
    for (auto& [camera, picture] : pictures) {
        // A camera that doesn't see the object itself may still see its shadow on something else.
        if (!Sees(*camera, change.layer) && !change.throwsShadow) continue;
        const Area place = picture.PlaceOf(change.box);
        // One area covers the object and the end of its shadow, and so also the way between them.
        picture.Invalidate(change.throwsShadow ? place.With(picture.PlaceOf(shadow)) : place);
    }
}

// Spends a budget of pixels on one picture. With four processors the share is .12, so an image of
// 1,000,000 pixels has 120,000. If 200,000 are outdated, they are drawn quickly and count as
// 80,000. The remaining 40,000 are raised to half the budget, so 60,000 pixels of older rough
// squares can be refined in the same frame.
void SolidDrawing::Redraw(const Camera& camera, KeptPicture& picture) {
    if (picture.crowdedFrames > 0) --picture.crowdedFrames;
    if (picture.outdated.empty() && picture.rough.IsEmpty()) return;
    picture.isBlank = false;
    const Area whole = picture.Whole();
    const float share = isForgotten ? 1 : fineShare;
    const float budget = share * float(whole.Size());
    float rest = budget, size = 0;
    for (const Area& area : picture.outdated) size += float(area.Size());
    const bool isAllNew = !picture.outdated.empty() && picture.outdated.front() == whole;  // the camera has moved
    // Some frames change more than others. So the quality only rises again once all changes have fitted for a while.
    if (size > rest && !isAllNew) picture.crowdedFrames = 2 * calmFrames;
    const bool isQuick = share < 1 && (size > rest || picture.crowdedFrames > 0);
    // May become negative when the whole view is drawn quickly. Then Take only counts down and
    // returns no squares.
    rest -= isQuick ? size * quickCost : size;
    if (isQuick && size > 0) {
        DrawQuickly(camera, picture);
        for (const Area& area : picture.outdated) {
            AddArea(changed, area);
            // After a camera movement the squares don't wait, so refining begins in the first
            // frame in which the camera stands still.
            picture.rough.Add(area, isAllNew ? 0 : calmFrames);
        }
        picture.outdated.clear();
    }
    // The rest refines what stands still.
    if (!isAllNew) rest = std::max(rest, leastRefined * budget);
    // If the changes weren't drawn quickly, they are still in the list and share one fine pass
    // with the refined squares.
    for (const Area& area : picture.rough.Take(int(rest))) AddArea(picture.outdated, area);
    if (picture.outdated.empty()) return;
    Draw(camera, picture, picture.outdated, Quality::Fine);
    for (const Area& area : picture.outdated) AddArea(changed, area);
    picture.outdated.clear();
}

void SolidDrawing::DrawQuickly(const Camera& camera, const KeptPicture& picture) {
    const Area whole = picture.Whole();
    // The list mustn't be empty here. Half size is only used when all is new, since it replaces
    // the complete picture.
    if (whole.Size() < largePicture || picture.outdated.front() != whole)
        return Draw(camera, picture, picture.outdated, Quality::Quick);
    coarse.Fit(KeptPicture::Kind::Colors, whole.right / 2, whole.top / 2);
    // The view leads to clip space, which doesn't depend on the number of pixels, so it also fits
    // the smaller picture.
    coarse.view = picture.view;
    const Area half = coarse.Whole();
    Draw(camera, coarse, {&half, 1}, Quality::Quick);
    const ColorFrame colors(picture.Texture());
    glViewport(0, 0, whole.right, whole.top);
    glDisable(GL_SCISSOR_TEST);
    PlacedSolids::Instance().Use(false);
    Lay(coarse, true, GL_LINEAR);
}

// Draws into the current framebuffer, viewport and scissor, which the caller has to set.
void SolidDrawing::Lay(const KeptPicture& picture, bool covers, int filter) {
    if (!showShader) showShader = std::make_unique<Shader>("of kept pictures", showVertex, showFragment);
    if (covers)
        glDisable(GL_BLEND);
    else
        glEnable(GL_BLEND);
    // The colours of a picture are already multiplied by their opacity, so the source is added
    // without a factor.
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_CULL_FACE);
    showShader->Use();
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, picture.Texture());
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, filter);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, filter);
    // The vertex shader makes the corners (0,0), (1,0), (1,1) and (0,1) from the vertex number, so
    // no buffer is needed.
    glDrawArrays(GL_TRIANGLE_FAN, 0, 4);
}

const SolidShader& SolidDrawing::ShaderFor(bool hasPicture, Quality quality) {
    // Index 0 is plain and quick, 1 plain and fine, 2 with picture and quick, 3 with picture and
    // fine. Each is compiled at its first use.
    auto& shader = shaders[size_t(hasPicture) * 2 + size_t(quality == Quality::Fine)];
    if (!shader) shader = std::make_unique<SolidShader>(hasPicture, quality);
    return *shader;
}

// Sets all the state that the passes rely on, as other drawing may have changed it. The shadow map
// goes to texture unit 0, pictures to unit 1.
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
    glBindTexture(GL_TEXTURE_2D, shadows.Map().Texture());
}

void SolidDrawing::Draw(const Camera& camera, const KeptPicture& picture, std::span<const Area> areas,
                        Quality quality) {
    Begin();
    const Color fresh = camera.Clears() ? camera.background : Color{0, 0, 0, 0};
    const auto prepare = [&](bool hasPicture) {
        const SolidShader& shader = ShaderFor(hasPicture, quality);
        shader.Set(picture.view, shadows.GetLight(), shadows.Map().view, shadows.Texel());
        return &shader;
    };
    const SolidShader& plain = *prepare(false);
    const SolidShader* const pictured = HasPictures() ? prepare(true) : nullptr;  // compiling takes time
    const auto draw = [&](Area area) {
        // Multiplied by the opacity, to suit the blending with GL_ONE. Red with opacity .5 is
        // cleared to (.5, 0, 0, .5).
        glClearColor(fresh.r * fresh.a, fresh.g * fresh.a, fresh.b * fresh.a, fresh.a);
        glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
        DrawRuns(camera, picture, area, ModelSurface::Palette, plain);
        glEnable(GL_BLEND);
        if (pictured) DrawRuns(camera, picture, area, ModelSurface::Picture, *pictured);
        // Glass is tested against the depths but doesn't write its own, so a pane doesn't hide
        // another one that is drawn after it.
        glDepthMask(false);
        DrawRuns(camera, picture, area, ModelSurface::Glass, plain);
        // Has to be on again before the next area, because glClear leaves the depths alone while
        // the mask is off.
        glDepthMask(true);
        glDisable(GL_BLEND);
    };
    const Area whole = picture.Whole();
    for (const Area& area : areas)
        (quality == Quality::Fine ? figures.fine : figures.quick) += float(area.Size()) / float(whole.Size());
    // SmoothStrips sets viewport and scissor for each strip and calls `draw` with the strip in
    // place of the area.
    if (quality == Quality::Fine) return smooth.Draw(areas, whole, picture.Frame(), draw);
    picture.Bind(GL_FRAMEBUFFER);
    glViewport(0, 0, whole.right, whole.top);
    glEnable(GL_SCISSOR_TEST);
    for (const Area& area : areas) {
        Cut(area);
        draw(area);
    }
}

// Palette and glass runs of all items are gathered and drawn together at the end. Runs with
// pictures are drawn one by one, because each may need another texture and other repeats; the last
// call then finds nothing gathered.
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
        solids.DrawGathered();
    };
    for (const PlacedSolids::Item& item : solids.Items()) {
        // The box of the item comes first, so that the runs of items elsewhere needn't be checked.
        if (!item.solid || !Sees(camera, item.layer) || !picture.PlaceOf(item.box).Meets(area)) continue;
        for (const PlacedSolids::Run& run : item.runs) {
            if (run.surface != surface || !picture.PlaceOf(run.box).Meets(area)) continue;
            solids.Gather(run);
            if (hasPictures) draw(&run);
        }
    }
    draw(nullptr);
}

void SolidDrawing::DrawApart(const Object& model, const Portrait& portrait, Texture& into) {
    const auto view = portrait.ViewOf(model, float(into.Width()) / float(into.Height()));
    // Without anything visible the texture keeps its content.
    if (!view) return;
    Light own = shadows.GetLight();
    // The view turns the model by Spin, so the light is turned back by the inverse, which for a
    // rotation is the transpose. Thus it comes from the same side of the image whatever the turn
    // is.
    own.toward = Vec3(glm::transpose(portrait.Spin()) * Vec4(Light().toward, 0));
    Mat4 toLight(0);  // maps every place to a point without shadow
    toLight[3] = {0, 0, -1, 1};

    const ColorFrame colors(into.Id());
    Begin();
    // The view of a portrait swaps top and bottom. That mirrors the triangles and reverses their
    // winding.
    glFrontFace(GL_CCW);
    const SolidShader& shader = ShaderFor(false, Quality::Fine);
    shader.Set(*view, own, toLight, 0);
    PlacedSolids& solids = PlacedSolids::Instance();
    const auto items = solids.ItemsApart(model);
    const Area area{0, 0, into.Width(), into.Height()};
    smooth.Draw({&area, 1}, area, colors.frame, [&](Area) {
        glClearColor(0, 0, 0, 0);
        glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
        solids.Use(false);
        for (const ModelSurface surface : {ModelSurface::Palette, ModelSurface::Glass}) {
            for (const PlacedSolids::Item* item : items)
                for (const PlacedSolids::Run& run : item->runs)
                    if (run.surface == surface) solids.Gather(run);
            shader.Use(surface == ModelSurface::Glass ? glassOpacity : 1);
            solids.DrawGathered();
            // The first pass, for the palette, is opaque; glass is then blended over it. Blending
            // is switched off again below, because the next strip starts with the opaque pass.
            glEnable(GL_BLEND);
        }
        glDisable(GL_BLEND);
    });
    glBindTexture(GL_TEXTURE_2D, into.Id());
    // Only the largest level was drawn, so the smaller ones have to be made from it again.
    glGenerateMipmap(GL_TEXTURE_2D);
}

// Returns false if nothing was drawn: the camera has no picture, it hasn't been drawn yet, or no
// model lies within the area.
bool SolidDrawing::Show(const Camera& camera, const Area& area, bool hasSamples) {
    const auto found = pictures.find(&camera);
    if (found == pictures.end() || found->second.isBlank) return false;
    // OpenGL ES can't blit into a framebuffer with several samples, and a blit can't blend, so it
    // needs a camera that fills its background.
    if (camera.Clears() && !hasSamples && area == found->second.Whole()) {
        // The cheapest way, but it waits until all previous drawing has finished. So it isn't used for small areas.
        found->second.Bind(GL_READ_FRAMEBUFFER);
        glDisable(GL_SCISSOR_TEST);  // drivers copy quickly only without it
        glBlitFramebuffer(0, 0, area.right, area.top, 0, 0, area.right, area.top, GL_COLOR_BUFFER_BIT, GL_NEAREST);
        glEnable(GL_SCISSOR_TEST);
        return true;
    }
    Area filled = area;
    if (!camera.Clears()) {
        filled = {INT_MAX, INT_MAX, 0, 0};  // empty; outside the models the image is transparent
        for (const PlacedSolids::Item& item : PlacedSolids::Instance().Items())
            if (item.solid && Sees(camera, item.layer)) filled = filled.With(found->second.PlaceOf(item.box));
        filled = filled.CutTo(area);
        if (filled.IsEmpty()) return false;
    }
    Cut(filled);
    PlacedSolids::Instance().Use(false);
    // One texel belongs to one pixel here, so nothing has to be smoothed.
    Lay(found->second, camera.Clears(), GL_NEAREST);
    // Puts the scissor back to the full area, as it may have been narrowed to the models.
    Cut(area);
    return true;
}

// Lists 16 combinations: 4 for shadows and for laying pictures, and for each of the two qualities
// palette, glass and 4 kinds of picture.
std::vector<SolidDrawing::Way> SolidDrawing::AllWays() {
    std::vector<Way> ways{{Way::Pass::Shadow}, {Way::Pass::LaidOver}, {Way::Pass::Laid}, {Way::Pass::Stretched}};
    for (const Way::Pass pass : {Way::Pass::Quick, Way::Pass::Fine}) {
        ways.push_back({pass, ModelSurface::Palette});
        ways.push_back({pass, ModelSurface::Glass});
        // Drivers compile different programs for textures whose sides are powers of two.
        ways.push_back({pass, ModelSurface::Picture, false, 24, 24});
        for (const auto& [width, height] : {std::pair(32, 24), {24, 32}, {32, 32}})
            ways.push_back({pass, ModelSurface::Picture, true, width, height});
    }
    return ways;
}

// Draws with one combination into tiny targets, so that the driver prepares its program before it
// is needed. The state has to be the same as in real drawing, so changes to Draw, DrawRuns or Lay
// belong here too.
void SolidDrawing::Try(const Way& way) {
    if (way.pass == Way::Pass::Shadow) return shadows.Try();
    const bool hasPicture = way.surface == ModelSurface::Picture, isFine = way.pass == Way::Pass::Fine;
    constexpr int side = 24;
    KeptPicture map, picture;
    map.Fit(KeptPicture::Kind::Depths, 1, 1);
    picture.Fit(KeptPicture::Kind::Colors, side, side);
    // Relies on the order of the passes: those that lay a picture come before Quick.
    if (way.pass < Way::Pass::Quick) {
        Target target;
        target.Fit(side, side);
        return Lay(picture, way.pass != Way::Pass::LaidOver, way.pass == Way::Pass::Stretched ? GL_LINEAR : GL_NEAREST);
    }
    std::optional<Texture> texture;
    if (hasPicture) {
        const int width = way.pictureWidth, height = way.pictureHeight;
        glActiveTexture(GL_TEXTURE1);
        texture.emplace(Pixels{width, height, 4, std::vector<uint8_t>(size_t(width * height * 4))});
        texture->SetRepeats(way.repeats);
    }
    const SolidShader& shader = ShaderFor(hasPicture, isFine ? Quality::Fine : Quality::Quick);
    Begin();
    // Has to follow Begin, which binds the real shadow map. The tiny one takes its place, as the
    // real one may not exist yet.
    glBindTexture(GL_TEXTURE_2D, map.Texture());
    const Area place{0, 0, 1, 1};
    const auto draw = [&](Area) {
        glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
        // Follows the passes in Draw: all but the palette are blended, and glass writes no depths.
        if (way.surface != ModelSurface::Palette) glEnable(GL_BLEND);
        if (way.surface == ModelSurface::Glass) glDepthMask(false);
        shader.Use(1);
        PlacedSolids().DrawNothing(hasPicture);
        glDepthMask(true);
    };
    if (isFine) return SmoothStrips().Draw({&place, 1}, picture.Whole(), picture.Frame(), draw);
    glEnable(GL_SCISSOR_TEST);
    Cut(place);
    draw(place);
}

}  // namespace engine
