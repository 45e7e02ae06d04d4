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
    int cur_unlocking = 0;  ///< 1: the player is earning this courtyard skin
    SkinStatus Status() const { return SkinStatus(get_status); }
};
DESCRIBE(GameSkinData, skin_id, get_status, RP_status, cur_unlocking)

/// The skins that the player owns, and the courtyard skin that they are earning by completing levels.
class SkinDataManager : public ListManager<GameSkinData, &GameSkinData::skin_id> {
public:
    SkinDataManager() : ListManager("SkinDataManager") {}

    /// Adds what is missing in the data of new players and old saves, such as the default skins. The player's record
    /// and the tables must be loaded.
    void Prepare();

    SkinStatus StatusOf(int skin) const { return Get(skin).Status(); }
    /// Whether the player can use a skin. Also true for free skins, which may have no record.
    bool IsOwned(int skin) const;
    void SetStatus(int skin, SkinStatus status);
    /// Called when the player has got a new skin. See GainSkin.
    Handlers<> onGained;

    /// Returns the courtyard skin that the player is earning by completing levels, or std::nullopt if none is left.
    std::optional<int> Earning() const;
    /// Called with the points that the player has collected by completing levels. If they are enough for the courtyard
    /// skin that is being earned, offers it for a video, resets the points to 0 and chooses the next skin.
    void Collect(int& shares);
    /// Chooses the next courtyard skin to earn if there is none. Call it after the owned skins have changed.
    void ChooseEarning();

    bool IsUnlockAll() const;
    /// Whether no courtyard skin is left that can be earned by completing levels.
    bool CheckAllEnvSkinLevelUnlock() const;
    /// Returns the skins that can be unlocked by a video, sorted by number.
    std::vector<int> ReturnEnvSkinNeedAdUnlock() const;

    /// Whether the shop has something new on the page for this type of skin. Without a type: on any page, or the player
    /// can afford a random car.
    bool HasNews(SkinType type) const;
    bool HasNews() const;
    /// Returns the price in gold of the next random car, or std::nullopt if the player owns all cars that are sold for
    /// gold.
    std::optional<int> SurprisePrice() const;

private:
    bool IsNew(const SkinMallConfig& skin) const;
};

inline SkinDataManager& Skins() { return DataManagerPool::Of<SkinDataManager>(); }

}  // namespace parking
