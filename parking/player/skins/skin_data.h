#pragma once
#include "engine/core/handlers.h"
#include "parking/player/record/list_manager.h"
#include "parking/player/skins/skin_mall_config.h"

#include <optional>

namespace parking {

enum class SkinStatus { Locked, Owned, ReadyForVideo };

struct GameSkinData {
    int skin_id = 0;
    int get_status = 0;     ///< a SkinStatus
    int RP_status = 0;      ///< 1: the player has seen that it is new
    int cur_unlocking = 0;  ///< 1: this courtyard is being earned
    SkinStatus Status() const { return SkinStatus(get_status); }
};
DESCRIBE(GameSkinData, skin_id, get_status, RP_status, cur_unlocking)

/// The skins that the player owns, and the courtyard that is being earned.
class SkinDataManager : public ListManager<GameSkinData, &GameSkinData::skin_id> {
public:
    SkinDataManager() : ListManager("SkinDataManager") {}

    /// Completes the data of new players and old saves. Requires the player's record and the tables.
    void Prepare();

    SkinStatus StatusOf(int skin) const { return Get(skin).Status(); }
    /// Also true for free skins, which may have no record.
    bool IsOwned(int skin) const;
    void SetStatus(int skin, SkinStatus status);
    /// Called when the player has got a new skin. See GainSkin.
    Handlers<> onGained;

    /// Returns the courtyard that is being earned by levels, or std::nullopt if none is left.
    std::optional<int> Earning() const;
    /// If the shares suffice for the courtyard that is being earned, makes it ready, resets the shares to 0 and chooses
    /// the next courtyard.
    void Collect(int& shares);
    /// Chooses a courtyard to earn if there is none. Call it after the owned skins have changed.
    void ChooseEarning();

    bool IsUnlockAll() const;
    /// Whether no courtyard is left that can be earned by levels.
    bool CheckAllEnvSkinLevelUnlock() const;
    /// Returns the skins that can be unlocked by a video, sorted by number.
    std::vector<int> ReturnEnvSkinNeedAdUnlock() const;

    /// Whether the shop's page of this type has something new. Without a type: whether any page has, or the player can
    /// afford a surprise.
    bool HasNews(SkinType type) const;
    bool HasNews() const;
    /// Returns the price of the next surprise, or std::nullopt if the player owns all cars that are sold for gold.
    std::optional<int> SurprisePrice() const;

private:
    bool IsNew(const SkinMallConfig& skin) const;
};

inline SkinDataManager& Skins() { return DataManagerPool::Of<SkinDataManager>(); }

}  // namespace parking
