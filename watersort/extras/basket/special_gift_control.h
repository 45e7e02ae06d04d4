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

/// Saved state of the gardener's baskets.
struct SpecialGiftUIData {
    int curTimeCount = 0;                                            ///< seconds left of the current basket
    int64_t lastTimeSpan = 0;                                        ///< when they were last counted, in ms
    int64_t startTimeSpan = 0;                                       ///< when the last basket began, in ms
    int rePlayTime = 0;                                              ///< setbacks in the newest level
    SpecialGiftConfig specialGiftConfig_coin, specialGiftConfig_Ad;  ///< drawn once for each player
    int startLevel = 0;                                              ///< the level that brings the next basket
    int startLimitLevel = 0;                                         ///< the first level whose setbacks bring a basket
    bool isStart = false;
    bool isSellOut1 = false, isSellOut2 = false;
    bool isActiveLevel = false;  ///< setbacks have already brought a basket in the newest level
};
DESCRIBE(SpecialGiftUIData, curTimeCount, lastTimeSpan, startTimeSpan, rePlayTime, specialGiftConfig_coin,
         specialGiftConfig_Ad, startLevel, startLimitLevel, isStart, isSellOut1, isSellOut2, isActiveLevel)

class SpecialGiftUIManager : public RecordManager<SpecialGiftUIData> {
public:
    SpecialGiftUIManager() : RecordManager("SpecialGiftUIManager") {}
};

enum class SpecialGiftType { coinGift = 1, AdGift };

/// The gardener's basket: for some hours, props are offered for coins and for a video. A basket comes after a number of
/// levels, or earlier if the player is stuck.
class SpecialGiftUIControl : public SingleClass<SpecialGiftUIControl> {
public:
    SpecialGiftUIControl();

    /// Offers the next basket if it is due. Called when the player comes home.
    void CheckActivity();
    /// Whether a basket is offered and something is left in it.
    bool IsStart() const { return CurTimeCount() > 0; }
    /// Returns the seconds for which the basket is still offered, or 0.
    int CurTimeCount() const;

    std::vector<ComRewardData> PropsOf(SpecialGiftType type) const;
    int GiftPrice() const;
    bool IsSellOut(SpecialGiftType type) const;

    /// Returns false if the player has too few coins or has already bought the props.
    bool BuyCoinGift();
    /// Gives the player the props for a watched video, even if the screen is closed or the time is over.
    void OnAdVideo(bool isWatched);
    Delegate<void()> onAdGift;

private:
    static SpecialGiftUIData& Data();
    static const SpecialGiftConfig& RowOf(SpecialGiftType type);
    void OnSetback();
    void OnLevelBooked();
    static bool IsPauseOver();
    void Start();
    void Give(SpecialGiftType type);
};

/// The button at home that opens the basket.
class SpecialGiftEntry : public HomeEntry {
public:
    SpecialGiftEntry() : HomeEntry({.button = "btnSpecialGift", .words = "texGiftBagTime"}) {}

    bool IsShown() override { return SpecialGiftUIControl::Instance().IsStart(); }
    std::string Words() override;
    void OnPressed() override;
};

}  // namespace watersort
