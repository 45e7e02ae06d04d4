#pragma once
#include "common/base/single_class.h"
#include "engine/core/delegate.h"
#include "framework/data/record_manager.h"
#include "watersort/extras/basket/basket_config.h"
#include "watersort/home/menu/home_entry.h"
#include "watersort/player/rewards/com_reward_data.h"

#include <cstdint>
#include <vector>

namespace watersort {

/// The offers of props that a player has had, as they are saved.
struct SpecialGiftUIData {
    SpecialGiftConfig specialGiftConfig_coin, specialGiftConfig_Ad;  ///< drawn once for each player
    int64_t startTimeSpan = 0;                                       ///< when the last one began, in milliseconds
    int startLevel = 0;                                              ///< brings the next one
    int rePlayTime = 0, triedLevel = 0;                              ///< setbacks, and in which level
    int helpedLevel = 0;                                             ///< there they have brought one already
    bool isStart = false;
    bool isSellOut1 = false, isSellOut2 = false;
};
DESCRIBE(SpecialGiftUIData, specialGiftConfig_coin, specialGiftConfig_Ad, startTimeSpan, startLevel, rePlayTime,
         triedLevel, helpedLevel, isStart, isSellOut1, isSellOut2)

class SpecialGiftUIManager : public RecordManager<SpecialGiftUIData> {
public:
    SpecialGiftUIManager() : RecordManager("SpecialGiftUIManager") {}
};

enum class SpecialGiftType { coinGift = 1, AdGift };

/// The gardener's basket: for some hours props are offered, some for coins and some for a video. It comes every so many
/// levels, or earlier to who is stuck.
class SpecialGiftUIControl : public SingleClass<SpecialGiftUIControl> {
public:
    SpecialGiftUIControl();

    /// The player is home: the next one may be due.
    void CheckActivity();
    /// One runs, and something is left in it.
    bool IsStart() const { return CurTimeCount() > 0; }
    /// Seconds that are left of it.
    int CurTimeCount() const;

    std::vector<ComRewardData> PropsOf(SpecialGiftType type) const;
    int GiftPrice() const;
    bool IsSellOut(SpecialGiftType type) const;

    /// False without enough coins, or when it was taken already.
    bool BuyCoinGift();
    /// It pays also when the screen is gone by then, or the time is over.
    void OnAdVideo(bool isWatched);
    Delegate<void()> onAdGift;

private:
    static SpecialGiftUIData& Data();
    static const SpecialGiftConfig& RowOf(SpecialGiftType type);
    void OnSetback();
    bool IsDue() const;
    void Start();
    void Give(SpecialGiftType type);
};

/// Leads to the basket.
class SpecialGiftEntry : public HomeEntry {
public:
    SpecialGiftEntry() : HomeEntry({.button = "btnSpecialGift", .words = "texGiftBagTime"}) {}

    bool IsShown() override { return SpecialGiftUIControl::Instance().IsStart(); }
    std::string Words() override;
    void OnPressed() override;
};

}  // namespace watersort
