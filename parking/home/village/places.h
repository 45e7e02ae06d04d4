#pragma once
#include "common/base/single_class.h"
#include "engine/core/handlers.h"
#include "parking/home/village/area_view.h"

#include <map>
#include <vector>

namespace parking {

/// Shows what stands in the places of the village, with their signs, and handles taps on them.
class Places : public SingleClass<Places> {
public:
    /// Updates the places when the player enters the village, and shows what could be built next.
    void Enter();

    void LookAt(int area);
    void LookAway();
    /// Calls LookAway after the player has seen the new house grow.
    void LookAwayLater() { tasks.Run(&Places::WaitAndLookAway, this); }
    /// Opens the pieces on offer for a place.
    void OpenShop(int area);
    /// Returns the piece that is suggested for a place, or 0. At most one place without a house and one with a house
    /// have a suggestion.
    int SuggestedAt(int area) const;

    /// The place where the player last saw something too expensive; 0: none.
    int UnaffordableArea() const { return unaffordableArea; }
    void SetUnaffordableArea(int area);
    Handlers<> onUnaffordable;

    /// The elements of screens that lie over the village. Signs that they cover are hidden.
    std::vector<Ref<Object>> covers;
    void HideCoveredSigns();

    /// Called when gold was collected, with its point on the screen.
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
    std::map<int, std::vector<int>> shown;  ///< pieces in the scene, by place
    int unaffordableArea = 0;
    std::map<int, int> suggested;  ///< pieces by place
    TaskScope tasks;
};

}  // namespace parking
