#pragma once
#include "common/base/single_class.h"
#include "engine/core/handlers.h"
#include "parking/home/village/area_view.h"

#include <map>
#include <vector>

namespace parking {

/// Shows the houses, decorations and signs at the places of the village, and handles taps on them.
class Places : public SingleClass<Places> {
public:
    /// Called when the player enters the village. Updates the places, and moves the camera to the next house that could
    /// be built.
    void Enter();

    void LookAt(int area);
    void LookAway();
    /// Zooms out again after the player has seen the new house grow.
    void LookAwayLater() { tasks.Run(&Places::WaitAndLookAway, this); }
    /// Opens the shop for the decorations of a place.
    void OpenShop(int area);
    /// Returns the decoration that the signs of a place suggest, or 0. At most one place without a house and one with a
    /// house have a suggestion.
    int SuggestedAt(int area) const;

    /// Returns the place where the player last saw a decoration that they couldn't afford, or 0.
    int UnaffordableArea() const { return unaffordableArea; }
    void SetUnaffordableArea(int area);
    Handlers<> onUnaffordable;

    /// The elements of screens that lie over the village. Signs that they cover are hidden.
    std::vector<Ref<Object>> covers;
    void HideCoveredSigns();

    /// Called when the player has collected gold, with the point on the screen where it was.
    Handlers<Vec2> onCollected;

private:
    void Build();
    void Refresh();
    Task<> ShowNextHouse();
    Task<> WaitAndLookAway();
    void OnChanged(int area);
    void OnBuilt(int area) { Suggest(); }
    void OnOffers() { Suggest(); }
    void OnTap(float x, float y);
    void Suggest();
    void AddPieces(int area, bool isNew);

    std::map<int, Owned<AreaView>> views;
    std::map<int, std::vector<int>> shown;  ///< houses and decorations in the scene, by place
    int unaffordableArea = 0;
    std::map<int, int> suggested;  ///< decorations that signs suggest, by place
    TaskScope tasks;
};

}  // namespace parking
