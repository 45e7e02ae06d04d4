#pragma once
#include "common/base/single_class.h"
#include "engine/core/handlers.h"
#include "parking/home/village/area_view.h"

#include <map>
#include <vector>

namespace parking {

/// What stands in the places of the village, with their signs, and what happens when the player taps one.
class Places : public SingleClass<Places> {
public:
    /// Shows what has happened while the player was elsewhere, and what he could build next.
    void Enter();

    void LookAt(int area);
    void LookAway();
    /// Once the player has seen his new house grow.
    void LookAwayLater() { tasks.Run(&Places::Admire, this); }
    /// What can be added to the house there.
    void OpenShop(int area);
    /// A piece that would suit this place; 0 when none is suggested. At most one place to build on and one that is
    /// built have one.
    int SuggestedAt(int area) const;

    /// Where the player last saw something that he couldn't pay; 0: nowhere.
    int WishAt() const { return wishAt; }
    void Wish(int area);
    Handlers<> onWish;

    /// What lies over the village: the signs make way for it.
    std::vector<Ref<Object>> covers;
    void MakeWay();

    /// Gold was fetched, from that point of the screen.
    Handlers<Vec2> onCollected;

private:
    void Build();
    void Refresh();
    Task<> ShowNextHouse();
    Task<> Admire();
    void OnChanged(int area);
    void OnBuilt(int area) { Suggest(); }
    void OnOffers() { Suggest(); }
    void OnTap(float x, float y);
    void Suggest();
    void AddPieces(int area, bool isNew);

    std::map<int, Owned<AreaView>> views;
    std::map<int, std::vector<int>> shown;  ///< pieces that stand there, by place
    int wishAt = 0;
    std::map<int, int> suggested;  ///< pieces by place
    TaskScope tasks;
};

}  // namespace parking
