#pragma once
#include "engine/core/session.h"
#include "engine/models/kept_picture.h"
#include "engine/models/placed_solids.h"
#include "engine/models/portrait.h"
#include "engine/models/shadow_map.h"
#include "engine/models/smooth_strips.h"
#include "engine/models/solid_shader.h"

#include <array>
#include <map>
#include <memory>
#include <span>

namespace engine {

class Camera;
class SolidDrawing;

/// Interface for something that draws a model into an image of its own.
class ModelView {
public:
    virtual ~ModelView() = default;
    virtual void Draw(SolidDrawing& drawing, bool isForgotten) = 0;
};

/// Draws the models. The image of each camera and the shadow map are kept between frames, and only areas that have
/// changed are redrawn. So a moving car costs about as much as the area it covers, and a still scene costs nothing.
class SolidDrawing : public Single<SolidDrawing> {
public:
    ~SolidDrawing();

    /// Called once per frame, before the cameras draw. Returns the areas that look different from the last frame.
    const std::vector<Area>& Prepare(int width, int height);
    /// Makes the next frame redraw everything, all of it in fine quality.
    void ForgetPictures();
    /// Copies one area of the camera's image of the models into the current framebuffer. `hasSamples` says whether that
    /// has several samples per pixel. Returns false if there is nothing to see.
    bool Show(const Camera& camera, const Area& area, bool hasSamples);
    bool Shows(const Camera& camera) const { return pictures.contains(&camera); }

    void Add(ModelView& view) { views.push_back(&view); }
    void Remove(ModelView& view) { std::erase(views, &view); }
    /// Whether a model on the layer PlacedSolids::apart has moved or changed since the last frame.
    bool HasChanged(const Object& model) const;
    void DrawApart(const Object& model, const Portrait& portrait, Texture& into);

    /// Settings for drawing models, for which the graphics driver compiles a separate program when they are first used.
    struct Way {
        enum class Pass {
            Shadow,
            LaidOver,  ///< a cached image, blended over what is already drawn
            Laid,
            Stretched,
            Quick,
            Fine
        } pass;
        ModelSurface surface = ModelSurface::Palette;
        bool repeats = false;
        int pictureWidth = 0, pictureHeight = 0;
    };
    static std::vector<Way> AllWays();
    /// Draws something invisible with these settings, so that the driver compiles their program in advance.
    void Try(const Way& way);

    /// The fraction of an image that may be drawn per frame in fine quality, with smooth edges and soft shadows. While
    /// more than that changes, all that moves is drawn in quick quality, and refined where it has come to rest. It is 1
    /// with a graphics card, otherwise it depends on the number of processors. 0 until it is decided.
    float fineShare = 0;
    /// What was drawn in the last frame: areas as fractions of an image, triangles and draw calls.
    struct Figures {
        float fine = 0, quick = 0;
        int triangles = 0, calls = 0;
    } figures;

private:
    using Quality = SolidShader::Quality;

    void FollowCameras(int width, int height);
    void Invalidate(const PlacedSolids::Change& change);
    void Redraw(const Camera& camera, KeptPicture& picture);
    void DrawQuickly(const Camera& camera, const KeptPicture& picture);
    void Draw(const Camera& camera, const KeptPicture& picture, std::span<const Area> areas, Quality quality);
    void Begin() const;
    /// Draws a cached image over the whole viewport. With `covers` it replaces what is there, otherwise it is blended.
    void Lay(const KeptPicture& picture, bool covers, int filter);
    void DrawRuns(const Camera& camera, const KeptPicture& picture, Area area, ModelSurface surface,
                  const SolidShader& shader);
    const SolidShader& ShaderFor(bool hasPicture, Quality quality);
    /// Frees all images and buffers, once there are no models left.
    void Rest();

    std::map<const Camera*, KeptPicture> pictures;
    std::vector<ModelView*> views;
    ShadowMap shadows;
    KeptPicture coarse;
    std::vector<Area> changed;
    bool isForgotten = false;
    SmoothStrips smooth;
    std::array<std::unique_ptr<SolidShader>, 4> shaders;
    std::unique_ptr<Shader> showShader;
};

}  // namespace engine
