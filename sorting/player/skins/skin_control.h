#pragma once
#include "engine/core/handlers.h"
#include "framework/controllers/control_base.h"
#include "framework/data/record_manager.h"
#include "sorting/player/progress/level_data.h"

#include <vector>

namespace sorting {

/// State of the offers between two levels: looks are tried on one time, and sold the next.
struct SkinModelData {
    std::vector<int> tryoutSkinList;  ///< the looks that were tried on last
    bool isTryout = true;
    bool hasShowTryout = false, hasShowShop = false;
    bool hasGetRandomScene = false;  ///< the player has bought a room; until then one is always offered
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
        Bargain,   ///< tried on in the last level
        Surprise,  ///< only revealed when it is bought
    };
    int skin = 0;
    Kind kind = Kind::Plain;
    int price = 0;
    bool isVideoOnly = false;  ///< can't be bought with coins
};

/// Decides which looks are shown before a level, and gives them to the player.
class SkinControl : public ControlBase<SkinControl>, public IControl {
public:
    void OnInit() override;

    enum class Offer { None, Tryout, Shop };
    /// Chooses what to offer before a level. Looks for a try-out are put on at once.
    Offer CheckTryoutAndShopSkin();
    /// Switches between try-out and shop after the newest level is won. Treasure levels and the first three levels
    /// change nothing.
    void SwitchTryoutState(bool wasReward);
    /// Allows other looks to be tried on when the newest level is restarted.
    void Clear();

    const std::vector<int>& TryoutSkinList() const;
    /// Returns up to three offers.
    std::vector<ShopOffer> ShopOffers() const;

    /// Gives the player a look, dress or room, and puts it on.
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
