#pragma once
#include "engine/scene/object.h"
#include "parking/parking.h"
#include "sdk/ads/feed_ads.h"

namespace parking {

/// An ad that the platform draws into an element of a screen. It is removed when this object is destroyed.
class FeedAd {
public:
    FeedAd() = default;
    FeedAd(const FeedAd&) = delete;
    ~FeedAd() { Remove(); }

    void Show(const Ref<Object>& newHolder) {
        constexpr int scene = 2;
        if (!newHolder) return;
        holder = newHolder;
        holder->SetActive(true);
        FeedAds::Instance().SetInformationFlowUIColor(54, 106, 102, 255, 185, 95, 255, 255, 255);
        id = FeedAds::Instance().ShowInformationFlowNew(*holder.Get(), scene);
        if (id < 0) holder->SetActive(false);
    }
    void Remove() {
        if (holder) holder->SetActive(false);
        if (id >= 0) FeedAds::Instance().RemoveInformationFlow(id);
        id = -1;
    }

private:
    Ref<Object> holder;
    int id = -1;
};

}  // namespace parking
