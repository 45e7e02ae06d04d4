#pragma once
#include "common/widgets/fly_coin_anima.h"
#include "framework/screens/base_ui.h"
#include "watersort/base/screens/normal_effect.h"
#include "watersort/base/screens/pooled_item.h"
#include "watersort/player/rewards/com_reward_data.h"

#include <optional>
#include <vector>

namespace watersort {

/// A card that lies on its face until it is turned over.
class GiftCardItem : public PooledItem {
public:
    void ShowBack();
    /// Sets the drawing order among the other cards and the shade that covers them at the end.
    void SetOrder(int order) const;
    void TurnOver(const ComRewardData& reward, Delegate<void()> onTurned = {});
    void Recycle() override;
    bool isTurned = false;

private:
    void ShowFace(bool isFace) const;
    NormalEffect sparkles{1007};
};

/// The nine cards of the day. After the player's last card, the others show what was missed.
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
