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
    int curTimeCount = 0;                                            ///< seconds that are left of the present one
    int64_t lastTimeSpan = 0;                                        ///< when they were counted, in milliseconds
    int64_t startTimeSpan = 0;                                       ///< when the last one began
    int rePlayTime = 0;                                              ///< setbacks in the newest level
    SpecialGiftConfig specialGiftConfig_coin, specialGiftConfig_Ad;  ///< drawn once for each player
    int startLevel = 0;                                              ///< brings the next one
    int startLimitLevel = 0;                                         ///< from here on setbacks bring one as well
    bool isStart = false;
    bool isSellOut1 = false, isSellOut2 = false;
    bool isActiveLevel = false;  ///< they have, in the newest level
};
DESCRIBE(SpecialGiftUIData, curTimeCount, lastTimeSpan, startTimeSpan, rePlayTime, specialGiftConfig_coin,
         specialGiftConfig_Ad, startLevel, startLimitLevel, isStart, isSellOut1, isSellOut2, isActiveLevel)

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
    void OnLevelBooked();
    static bool HasRested();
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
