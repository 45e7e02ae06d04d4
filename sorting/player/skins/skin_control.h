#pragma once
#include "engine/core/handlers.h"
#include "framework/controllers/control_base.h"
#include "framework/data/record_manager.h"
#include "sorting/player/progress/level_data.h"

#include <vector>

namespace sorting {

/// What is offered between two levels. One time looks are tried on, the next time they are for sale.
struct SkinModelData {
    std::vector<int> tryoutSkinList;  ///< those that were tried on last
    bool isTryout = true;
    bool hasShowTryout = false, hasShowShop = false;
    bool hasGetRandomScene = false;  ///< the player has bought a room: until then one is always offered
};
DESCRIBE(SkinModelData, tryoutSkinList, isTryout, hasShowTryout, hasShowShop, hasGetRandomScene)

class SkinDataManager : public RecordManager<SkinModelData> {
public:
    SkinDataManager() : RecordManager("SkinDataManager") {}
};

/// A row of the shop.
struct ShopOffer {
    enum class Kind {
        Plain,     ///< for its own price
        Bargain,   ///< it was tried on in the last level
        Surprise,  ///< seen when it is bought
    };
    int skin = 0;
    Kind kind = Kind::Plain;
    int price = 0;
    bool isVideoOnly = false;  ///< coins don't buy it
};

/// Decides which looks are shown before a level, and gives them to the player.
class SkinControl : public ControlBase<SkinControl>, public IControl {
public:
    void OnInit() override;

    enum class Offer { None, Tryout, Shop };
    /// Before a level. Those on trial are worn from now on.
    Offer CheckTryoutAndShopSkin();
    /// The newest level is won: the other one of the two comes next. A treasure level changes nothing in that.
    void SwitchTryoutState(bool wasReward);
    /// A level begins anew: looks that were on trial in it give way to others.
    void Clear();

    const std::vector<int>& TryoutSkinList() const;
    /// Up to three.
    std::vector<ShopOffer> ShopOffers() const;

    /// From now on the player has that look, and wears it.
    void Grant(int skin);
    Handlers<int> onGrant;
    void OnDispose() override { onGrant.Clear(); }
    static bool IsOwned(int skin);
    static SkinData& SkinOf(int group);

private:
    std::vector<int> MissingLooks(int group) const;
    std::vector<int> GroupsToTry() const;
    void BeginTryout(const std::vector<int>& groups);
    void BuildShopRandomList();
    std::vector<ShopOffer> PlainOffers() const;

    std::vector<int> surprises;  ///< in the order in which they are offered
};

}  // namespace sorting
