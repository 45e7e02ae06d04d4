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

    /// Arranges the road, the gate and the surroundings around a yard of this size.
    void Fit(const Ground& newGround);
    /// Changes the surroundings, the light and the roads to a skin. Afterwards YardThings::Dress must be called for the
    /// things in the yard.
    void Dress(const SkinMallConfig& skin);
    /// Moves the camera to the position that the table LevelCameraConfig has for this yard. Logs an error if there is
    /// none.
    void PlaceCamera(int layout);
    /// Moves the camera from a close view to its usual position within two seconds.
    Tween FlyIn();

    const PalettePtr& Palette() const { return palette; }
    /// Returns the name of a wall's model for the current skin.
    std::string WallModel(const std::string& name) const;

    /// Opens the barrier at the gate. It closes by itself two seconds after the last call.
    void OpenBarrier();

    Ref<Camera> camera;
    /// The parent of the cars and things in the yard.
    Ref<Object> yard;

private:
    struct Road {
        Object* object;
        int picture;  ///< number of the texture for this piece of the road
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
    float closesIn = 0;  ///< seconds until the barrier closes; 0: it is closed
};

}  // namespace parking
