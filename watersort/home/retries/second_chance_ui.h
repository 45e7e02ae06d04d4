#pragma once
#include "common/widgets/ui_video_btn.h"
#include "watersort/base/screens/utility_pop_ui_base.h"

namespace watersort {

/// Base class of pop-ups that offer a SecondChance. They close when the player takes it.
class SecondChanceUI : public UtilityPopUIBase {
protected:
    using UtilityPopUIBase::UtilityPopUIBase;

    /// Binds the two buttons with which the player takes the offer: one for coins, and one for a rewarded video.
    void BindOffer(const Ref<Button>& coins, const Ref<UIVideoBtn>& video);

private:
    void OnCoinGetClick();
    void OnVideoResult(bool isWatched);
};

}  // namespace watersort
