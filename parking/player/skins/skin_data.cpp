/*
 * Joins the saved skin records with the shop table by skin number: the records hold each skin's
 * status, the table how it is unlocked and at what condition. Prepare completes the loaded data.
 * After that, Collect moves a courtyard from Locked to ReadyForVideo, and ChooseEarning marks the
 * next one. Questions about ownership, news and prices are worked out anew from both sources on
 * each call.
 */
#include "parking/player/skins/skin_data.h"

#include "framework/tools/random_helper.h"
#include "parking/player/progress/challenge_data.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/record/user_data.h"
#include "parking/player/skins/wardrobe.h"
#include "sdk/services/app_info_manager.h"

namespace parking {

namespace {

/// Whether this is one of the first versions, whose players got the first car of the shop for free.
bool IsFirstEdition(std::string_view version) {
    constexpr std::string_view editions[] = {"1.301", "1.201", "1.101", "1.401", "1.501", "1.601",
                                             "1.701", "1.801", "1.811", "1.821", "1.831", "1.842"};
    // A listed number may stand anywhere in the version, so 1.301.2 matches 1.301 as well.
    return std::ranges::any_of(editions,
                               [&](std::string_view edition) { return version.find(edition) != version.npos; });
}

bool IsEarned(const SkinMallConfig& skin) {
    return skin.Type() == SkinType::Courtyard && skin.Way() == SkinWay::Shares;
}

}  // namespace

void SkinDataManager::Prepare() {
    constexpr int firstCar = 1000;
    SkinMallConfig* first = TableOf<SkinMallConfig>().Find(firstCar);
    // This alters the loaded table row and not the player's record: IsOwned is then true through
    // SkinWay::Free, and SurprisePrice doesn't count the car among those sold for gold.
    if (first && !AppInfoManager::IsInstallVersion() && IsFirstEdition(AppInfoManager::GetInstallVersion()))
        first->skin_unlock_tp = int(SkinWay::Free);
    for (const SkinType type : Wardrobe::types) {
        const int defaultSkin = Wardrobe::DefaultSkin(type);
        if (StatusOf(defaultSkin) != SkinStatus::Owned) SetStatus(defaultSkin, SkinStatus::Owned);
        if (!TableOf<SkinMallConfig>().Find(Wardrobe::Worn(type))) Wardrobe::Reset(type);
    }
    // The default skins are Owned by now, so a default courtyard can't be drawn as the one to
    // earn.
    ChooseEarning();
}

bool SkinDataManager::IsOwned(int skin) const {
    const SkinMallConfig* row = TableOf<SkinMallConfig>().Find(skin);
    return StatusOf(skin) == SkinStatus::Owned || (row && row->Way() == SkinWay::Free);
}

void SkinDataManager::SetStatus(int skin, SkinStatus status) {
    // This is a copy, so the changes reach the list only through Save. RP_status keeps its value.
    GameSkinData record = Get(skin);
    record.get_status = int(status);
    if (status != SkinStatus::Locked) record.cur_unlocking = 0;
    Save(record);
}

// ---- the courtyard that is being earned

std::optional<int> SkinDataManager::Earning() const {
    for (const GameSkinData& record : Rows()) {
        const SkinMallConfig* skin = TableOf<SkinMallConfig>().Find(record.skin_id);
        // A mark on a skin that is no longer Locked, or no longer unlocked by points, is ignored,
        // so that ChooseEarning can pick another one.
        if (skin && IsEarned(*skin) && record.Status() == SkinStatus::Locked && record.cur_unlocking == 1)
            return record.skin_id;
    }
    return std::nullopt;
}

void SkinDataManager::ChooseEarning() {
    if (Earning()) return;
    std::vector<int> locked;
    for (const SkinMallConfig& skin : TableOf<SkinMallConfig>())
        if (IsEarned(skin) && StatusOf(skin.skin_id) == SkinStatus::Locked) locked.push_back(skin.skin_id);
    if (locked.empty()) return;
    GameSkinData record = Get(RandomHelper::Pick(locked));
    record.cur_unlocking = 1;
    Save(record);
}

void SkinDataManager::Collect(int& shares) {
    const std::optional<int> skin = Earning();
    // Earning only returns skins that have a table row, so the result of Find needs no check.
    if (!skin || shares < TableOf<SkinMallConfig>().Find(*skin)->skin_unlock_condition) return;
    // Points beyond the condition are dropped: with a condition of 20, 23 points also become 0.
    shares = 0;
    // The status must change before the next choice. While the skin is Locked and marked, Earning
    // still returns it and ChooseEarning would stop at once.
    SetStatus(*skin, SkinStatus::ReadyForVideo);
    ChooseEarning();
}

bool SkinDataManager::CheckAllEnvSkinLevelUnlock() const {
    // ReadyForVideo no longer counts as left, so this can be true while courtyards still wait for
    // their video.
    return std::ranges::none_of(TableOf<SkinMallConfig>(), [&](const SkinMallConfig& skin) {
        return IsEarned(skin) && StatusOf(skin.skin_id) == SkinStatus::Locked;
    });
}

std::vector<int> SkinDataManager::ReturnEnvSkinNeedAdUnlock() const {
    std::vector<int> ready;
    for (const GameSkinData& record : Rows())
        if (record.Status() == SkinStatus::ReadyForVideo) ready.push_back(record.skin_id);
    std::ranges::sort(ready);
    return ready;
}

// ---- what is new

bool SkinDataManager::IsUnlockAll() const {
    return std::ranges::all_of(TableOf<SkinMallConfig>(),
                               [&](const SkinMallConfig& skin) { return IsOwned(skin.skin_id); });
}

bool SkinDataManager::IsNew(const SkinMallConfig& skin) const {
    const GameSkinData record = Get(skin.skin_id);
    const bool isUnseen = record.RP_status == 0;
    switch (skin.Way()) {
        case SkinWay::Gold: return record.Status() == SkinStatus::Owned && isUnseen;
        // With a condition of 10, the skin is new from current level 11 on, until RP_status is
        // set.
        case SkinWay::Level: return CurrentLevel() - 1 >= skin.skin_unlock_condition && isUnseen;
        case SkinWay::Challenges: return Challenges().SuccessCount() >= skin.skin_unlock_condition && isUnseen;
        // RP_status plays no part here: the skin stays new until its status changes.
        case SkinWay::Shares: return record.Status() == SkinStatus::ReadyForVideo;
        default: return false;
    }
}

bool SkinDataManager::HasNews(SkinType type) const {
    return std::ranges::any_of(TableOf<SkinMallConfig>(),
                               [&](const SkinMallConfig& skin) { return skin.Type() == type && IsNew(skin); });
}

bool SkinDataManager::HasNews() const {
    const std::optional<int> price = SurprisePrice();
    return (price && Player().GetGold() >= *price) ||
           std::ranges::any_of(TableOf<SkinMallConfig>(), [&](const SkinMallConfig& skin) { return IsNew(skin); });
}

std::optional<int> SkinDataManager::SurprisePrice() const {
    int owned = 0, left = 0;
    for (const SkinMallConfig& skin : TableOf<SkinMallConfig>())
        if (skin.Type() == SkinType::Car && skin.Way() == SkinWay::Gold) ++(IsOwned(skin.skin_id) ? owned : left);
    // The rows are numbered by purchase: with 3 such cars owned, row 4 holds the next price.
    // Without that row there is no price, even if cars are left.
    const SkinMallUnlockGoldConfig* price = TableOf<SkinMallUnlockGoldConfig>().Find(owned + 1);
    return left > 0 && price ? std::optional(price->unlock_gold) : std::nullopt;
}

}  // namespace parking
