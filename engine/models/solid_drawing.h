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

/// Draws models into a picture of its own.
class ModelView {
public:
    virtual ~ModelView() = default;
    virtual void Draw(SolidDrawing& drawing, bool isForgotten) = 0;
};

/// Draws the models. Each camera's picture of them is kept, as is the shadow map; only places where something has
/// changed are drawn again. So a car that drives costs about what it covers, and a still scene nothing.
class SolidDrawing : public Single<SolidDrawing> {
public:
    ~SolidDrawing();

    /// Once a frame, before the cameras draw. Tells where they will show something else than in the last one.
    const std::vector<Area>& Prepare(int width, int height);
    /// Draws everything anew in the next frame, and all of it finely.
    void ForgetPictures();
    /// Lays what the camera sees of the models in one area into the picture that is being drawn, which may have several
    /// samples a pixel. False when there is nothing to see.
    bool Show(const Camera& camera, const Area& area, bool hasSamples);
    bool Shows(const Camera& camera) const { return pictures.contains(&camera); }

    void Add(ModelView& view) { views.push_back(&view); }
    void Remove(ModelView& view) { std::erase(views, &view); }
    /// One of those on the layer PlacedSolids::apart has moved, or shows something else.
    bool HasChanged(const Object& model) const;
    void DrawApart(const Object& model, const Portrait& portrait, Texture& into);

    /// A way to draw models for which drivers write a program of its own when it is first used.
    struct Way {
        enum class Care {
            Shadow,
            LaidOver,  ///< a kept picture over what is there
            Laid,
            Stretched,
            Quick,
            Fine
        } care;
        ModelSurface surface = ModelSurface::Palette;
        bool repeats = false;
        int pictureWidth = 0, pictureHeight = 0;
    };
    static std::vector<Way> AllWays();
    /// Draws nothing in that way.
    void Try(const Way& way);

    /// Share of a picture that is drawn finely in one frame: with smooth edges and soft shadows. What is more is drawn
    /// quickly, and finely in the frames after that. A graphics card does all of it at once.
    float fineShare = 0;
    /// How much was drawn in the last frame, as a share of a picture, and how many triangles.
    struct Figures {
        float fine = 0, quick = 0;
        int triangles = 0, calls = 0;
    } figures;

private:
    using Care = SolidShader::Care;

    void FollowCameras(int width, int height);
    void Spoil(const PlacedSolids::Change& change);
    void Redraw(const Camera& camera, KeptPicture& picture);
    void DrawQuickly(const Camera& camera, const KeptPicture& picture);
    void Draw(const Camera& camera, const KeptPicture& picture, std::span<const Area> areas, Care care);
    void Begin() const;
    /// What was drawn before, once more, stretched over all that is bound.
    void Lay(const KeptPicture& picture, bool covers, int filter);
    void DrawRuns(const Camera& camera, const KeptPicture& picture, Area area, ModelSurface surface,
                  const SolidShader& shader);
    const SolidShader& ShaderFor(bool hasPicture, Care care);
    /// Gives back what scenes need, when there is none any more.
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
