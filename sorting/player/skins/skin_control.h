#pragma once
#include "engine/core/handlers.h"
#include "framework/controllers/control_base.h"
#include "framework/data/record_manager.h"
#include "sorting/player/progress/level_data.h"

#include <vector>

namespace sorting {

/// Saved state of the offers before levels, which alternate between skins to try on and skins to buy.
struct SkinModelData {
    std::vector<int> tryoutSkinList;  ///< ids of the skins that were tried on last
    bool isTryout = true;
    bool hasShowTryout = false, hasShowShop = false;
    bool hasGetRandomScene = false;  ///< the player has bought a room; until then one is always offered
};
DESCRIBE(SkinModelData, tryoutSkinList, isTryout, hasShowTryout, hasShowShop, hasGetRandomScene)

class SkinDataManager : public RecordManager<SkinModelData> {
public:
    SkinDataManager() : RecordManager("SkinDataManager") {}
};

/// An offer in the shop: a skin and its price.
struct ShopOffer {
    enum class Kind {
        Plain,     ///< a skin at its normal price
        Bargain,   ///< a skin that was tried on in the last level, at a discount
        Surprise,  ///< a skin that is only revealed when it is bought
    };
    int skin = 0;
    Kind kind = Kind::Plain;
    int price = 0;
    bool isVideoOnly = false;  ///< can't be bought with coins
};

/// Decides which new skins the player can try or buy before a level, and unlocks them.
class SkinControl : public ControlBase<SkinControl>, public IControl {
public:
    void OnInit() override;

    enum class Offer { None, Tryout, Shop };
    /// Decides whether to offer skins to try on, the shop or nothing before the current level. Skins to try on are
    /// applied immediately.
    Offer CheckTryoutAndShopSkin();
    /// Called when the player has won the newest level: switches between skins to try on and the shop for the next
    /// offer. Treasure levels and the first three levels don't switch.
    void SwitchTryoutState(bool wasReward);
    /// Allows other skins to be tried on if the player restarts the newest level.
    void Clear();

    const std::vector<int>& TryoutSkinList() const;
    /// Returns up to three offers for the shop.
    std::vector<ShopOffer> ShopOffers() const;

    /// Unlocks a skin of a thing, the closet or the room, and applies it. Does nothing if the player already owns it.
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

    std::vector<int> surprises;  ///< ids of the skins that the shop can offer, in this order
};

}  // namespace sorting
