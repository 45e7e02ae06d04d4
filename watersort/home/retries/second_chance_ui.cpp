#include "watersort/home/retries/second_chance_ui.h"

#include "framework/screens/clicks.h"
#include "watersort/home/retries/second_chance.h"

namespace watersort {

void SecondChanceUI::BindOffer(const Ref<Button>& coins, const Ref<UIVideoBtn>& video) {
    AddClick(coins, Bind<&SecondChanceUI::OnCoinGetClick>(this));
    // The help itself doesn't need the pop-up, which may be gone when the video ends.
    video->playCallbacks.Add(Bind<&SecondChance::OnVideo>(&SecondChance::Instance()));
    video->playCallbacks.Add(Bind<&SecondChanceUI::OnVideoResult>(this));
}

void SecondChanceUI::OnCoinGetClick() {
    if (SecondChance::Instance().Buy()) CloseSelf();
}

void SecondChanceUI::OnVideoResult(bool isWatched) {
    if (isWatched) CloseSelf();
}

}  // namespace watersort
