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

/// Saved state of the gardener's basket, which offers props for a limited time.
struct SpecialGiftUIData {
    int curTimeCount = 0;                                            ///< seconds left until the current offer ends
    int64_t lastTimeSpan = 0;                                        ///< when curTimeCount was last updated, in ms
    int64_t startTimeSpan = 0;                                       ///< when the last basket was first offered, in ms
    int rePlayTime = 0;                                              ///< failed or abandoned tries of the newest level
    SpecialGiftConfig specialGiftConfig_coin, specialGiftConfig_Ad;  ///< the basket's contents, drawn once per player
    int startLevel = 0;                                              ///< the level at which the next basket is offered
    int startLimitLevel = 0;                                         ///< stuck players get a basket from this level on
    bool isStart = false;
    bool isSellOut1 = false, isSellOut2 = false;
    bool isActiveLevel = false;  ///< the player already got a basket for being stuck in the newest level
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

    /// Offers the next basket if it is due. Called when the player comes to the home screen, and when a new day begins
    /// there.
    void CheckActivity();
    /// Whether a basket is offered and something is left in it.
    bool IsStart() const { return CurTimeCount() > 0; }
    /// Returns the seconds for which the basket is still offered, or 0 if there is none.
    int CurTimeCount() const;

    std::vector<ComRewardData> PropsOf(SpecialGiftType type) const;
    int GiftPrice() const;
    bool IsSellOut(SpecialGiftType type) const;

    /// Buys the props that the basket offers for coins. Returns false if the player has too few coins or has already
    /// bought them.
    bool BuyCoinGift();
    /// Called when the basket's video has ended. If it was watched, gives the player the props, even if the screen is
    /// closed or the time is over.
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

/// The button on the home screen that opens the gardener's basket, visible while one is offered.
class SpecialGiftEntry : public HomeEntry {
public:
    SpecialGiftEntry() : HomeEntry({.button = "btnSpecialGift", .words = "texGiftBagTime"}) {}

    bool IsShown() override { return SpecialGiftUIControl::Instance().IsStart(); }
    std::string Words() override;
    void OnPressed() override;
};

}  // namespace watersort
