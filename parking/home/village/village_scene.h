#pragma once
#include "engine/core/handlers.h"
#include "parking/home/village/god_view_camera.h"
#include "parking/home/village/patrols.h"

#include <map>
#include <vector>

namespace parking {

struct VillageCamera;
struct VillagePlace;

/// The scene of the village: lanes, trees, clouds and the places, read from the file scenes/KelpGameScene. It is
/// inactive while the player is elsewhere.
class VillageScene : public Component {
public:
    static constexpr int layer = 2;

    /// Returns the scene, which is created on the first call.
    static VillageScene& Instance();

    void Show(bool isShown);
    bool IsShown() const { return object.IsActive(); }

    const std::map<int, Ref<Object>>& Places() const { return places; }
    /// Returns the object that contains the signs of a place.
    Object& SignsOf(int place) const;

    void LookAt(int place);
    void LookAway() { camera->FocusOut(); }
    /// Moves the camera to a place, to show what the player could build there. The task ends on arrival.
    Task<> FlyTo(int place);

    Ref<GodViewCamera> camera;

    /// Whether most of the village is visible, as after entering it. Then there is no room for large signs.
    bool IsFar() const { return isFar; }
    Handlers<> onFarChanged;
    /// Called when the view of the camera has changed since the last frame.
    Handlers<> onLookedAround;

private:
    struct Cloud {
        Object* object;
        Vec3 drift;
    };
    void Created() override;
    void Step(float seconds) override;
    void LateStep(float seconds) override;
    void AddCamera(const VillageCamera& row);
    void AddPlace(const VillagePlace& row);
    void SizeSigns();
    void ShowBanner();
    void OnBuilt(int) { patrols.Refresh(); }

    std::map<int, Ref<Object>> places;
    std::vector<Cloud> clouds;
    Patrols patrols{object};
    bool isFar = true;
    float signSize = 1;
    Mat4 lastView{0};
    Ref<Camera> view, lifted;  ///< `lifted` draws the targets of the tutorial above the user interface
};

}  // namespace parking
