#pragma once
#include "common/widgets/fly_coin_anima.h"
#include "framework/screens/base_ui.h"
#include "watersort/base/screens/normal_effect.h"
#include "watersort/base/screens/pooled_item.h"
#include "watersort/player/rewards/com_reward_data.h"

#include <optional>
#include <vector>

namespace watersort {

/// A reward card that lies face down until it is turned over.
class GiftCardItem : public PooledItem {
public:
    void ShowBack();
    /// Sets the drawing order of the card. At the end a shade covers the cards that weren't picked, but not those above
    /// it.
    void SetOrder(int order) const;
    void TurnOver(const ComRewardData& reward, Delegate<void()> onTurned = {});
    void Recycle() override;
    bool isTurned = false;

private:
    void ShowFace(bool isFace) const;
    NormalEffect sparkles{1007};
};

/// The screen with the nine cards of the day. After the player's last pick, the other cards are turned over too.
class EvDayRewardUI : public BaseUI {
public:
    EvDayRewardUI() : BaseUI(EUINode::UIAlert) {}

private:
    void OnCreate() override;
    void OpenLater() override;

    Task<> DealCards();
    void OnCardClick(GiftCardItem* card);
    void OfferMore(bool isOffered) const;
    void OnMorePicks();
    void ShowOthers();
    void OnDeclineClick();
    Task<> CollectLater();
    void Collect();

    std::vector<Owned<GiftCardItem>> cards;
    std::optional<FlyCoinAnima> coinFly;
    bool hasCoins = false;
};

}  // namespace watersort
