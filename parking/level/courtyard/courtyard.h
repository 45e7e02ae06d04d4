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

/// Everything around the yard: the road with its gate, houses and trees, the light, and the camera over it all.
class Courtyard : public Component {
public:
    /// Roads, cars and walls stand at this height.
    static constexpr float floor = .2f;
    /// Cameras see the scene by this layer.
    static constexpr int layer = 1;

    /// Lays everything around a yard of that size.
    void Fit(const Ground& newGround);
    /// Season and hour. Things in the yard ask for theirs afterwards.
    void Dress(const SkinMallConfig& skin);
    /// The row of that layout.
    void PlaceCamera(int layout);
    /// From close by up to its place.
    Tween FlyIn();

    const PalettePtr& Palette() const { return palette; }
    /// A wall in the season's dress.
    std::string WallModel(const std::string& name) const;

    /// The barrier rises, and comes down some time after the last car.
    void OpenBarrier();

    Ref<Camera> camera;
    /// Where cars and things are put.
    Ref<Object> yard;

private:
    struct Road {
        Object* object;
        int picture;  ///< of the set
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
