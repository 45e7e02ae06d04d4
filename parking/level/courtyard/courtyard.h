#pragma once
#include "engine/models/models.h"
#include "engine/models/sun.h"
#include "engine/motion/tween.h"
#include "engine/scene/camera.h"
#include "parking/base/yard/ground.h"
#include "parking/player/skins/skin_mall_config.h"

#include <map>
#include <vector>

namespace parking {

/// Everything around the yard: the road with its gate, houses and trees, the light and the camera.
class Courtyard : public Component {
public:
    /// Roads, cars and walls stand at this height.
    static constexpr float floor = .2f;
    /// The layer that the camera of the yard shows.
    static constexpr int layer = 1;

    /// Places everything around a yard of this size.
    void Fit(const Ground& newGround);
    /// Changes the surroundings, the light and the roads to a skin. Afterwards YardThings::Dress must be called for the
    /// things in the yard.
    void Dress(const SkinMallConfig& skin);
    /// Places the camera as the table says for this yard.
    void PlaceCamera(int layout);
    /// Lets the camera fly from close by to its place.
    Tween FlyIn();

    const PalettePtr& Palette() const { return palette; }
    /// Returns the name of a wall's model for the current skin.
    std::string WallModel(const std::string& name) const;

    /// Opens the barrier. It closes some time after the last call.
    void OpenBarrier();

    Ref<Camera> camera;
    /// The parent of the cars and things in the yard.
    Ref<Object> yard;

private:
    struct Road {
        Object* object;
        int picture;  ///< number of its texture in the set
        Vec2 repeats{1};
    };
    void Created() override;
    void Step(float seconds) override;
    void LateStep(float seconds) override;
    Object& AddFlat(std::string_view model);
    void PlaceRoads();
    void PlaceSurroundings();
    void ShowRoads();
    void SwingBarrier(float angle);

    Ground ground;
    Ref<Sun> sun;
    std::vector<Road> roads;
    std::string roadSet, season;
    Ref<Object> surroundings, gate, meadow;
    PalettePtr palette;
    int wallMesh = 0;
    Vec3 cameraPlace{0};
    Tween flight;
    float fieldOfView = 30, pitch = 65;
    float closesIn = 0;  ///< seconds; 0: closed
};

}  // namespace parking
