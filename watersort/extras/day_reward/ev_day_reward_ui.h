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
    void LieDown();
    /// Among the others, and the shade that falls on them in the end.
    void SetOrder(int order) const;
    void TurnOver(const ComRewardData& reward, Delegate<void()> onTurned = {});
    void Recycle() override;
    bool isTurned = false;

private:
    void ShowFace(bool isFace) const;
    NormalEffect sparkles{1007};
};

/// Nine cards of the day. When the player has taken his, the others show what he has missed.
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
