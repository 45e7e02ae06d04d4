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
    int cur_unlocking = 0;  ///< 1: the courtyard that is being earned
    SkinStatus Status() const { return SkinStatus(get_status); }
};
DESCRIBE(GameSkinData, skin_id, get_status, RP_status, cur_unlocking)

/// Which skins the player owns, and which courtyard he is earning.
class SkinDataManager : public ListManager<GameSkinData, &GameSkinData::skin_id> {
public:
    SkinDataManager() : ListManager("SkinDataManager") {}

    /// Puts right what a new player or an old save lacks. Once the player's record and the tables are there.
    void Prepare();

    SkinStatus StatusOf(int skin) const { return Get(skin).Status(); }
    /// Also without a record, when it is everybody's.
    bool IsOwned(int skin) const;
    void SetStatus(int skin, SkinStatus status);
    /// The player has got another one. See GainSkin.
    Handlers<> onGained;

    /// The courtyard that is being earned by levels; none when all are.
    std::optional<int> Earning() const;
    /// The player has so many shares in it: at enough of them it is ready, and the next one begins from 0.
    void Collect(int& shares);
    /// After the owned skins have changed.
    void ChooseEarning();

    bool IsUnlockAll() const;
    /// No courtyard is left that levels could earn.
    bool CheckAllEnvSkinLevelUnlock() const;
    /// Those that wait for a video, by number.
    std::vector<int> ReturnEnvSkinNeedAdUnlock() const;

    /// Something new for the shop's page of this type; without a type, or something that the player can buy.
    bool HasNews(SkinType type) const;
    bool HasNews() const;
    /// Of the next surprise; none when all cars of that kind are owned.
    std::optional<int> SurprisePrice() const;

private:
    bool IsNew(const SkinMallConfig& skin) const;
};

inline SkinDataManager& Skins() { return DataManagerPool::Of<SkinDataManager>(); }

}  // namespace parking
