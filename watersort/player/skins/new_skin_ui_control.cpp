#include "watersort/player/skins/new_skin_ui_control.h"

#include "common/widgets/utility_ways.h"
#include "framework/data/data_manager_pool.h"
#include "framework/messages/msg_dispatcher.h"
#include "watersort/global_event_type.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/skins/bg_skin_control.h"
#include "watersort/player/skins/cup_skin_control.h"
#include "watersort/player/skins/head_skin_control.h"

#include <algorithm>
#include <climits>

namespace watersort {

namespace {
constexpr SkinUIPageType allPages[] = {SkinUIPageType::CupSkinPage, SkinUIPageType::BgSkinPage,
                                       SkinUIPageType::HeadSkinPage, SkinUIPageType::ComEffSkinPage};

bool HasOffers(SkinUIPageType page) {
    const NewSkinControl* kind = NewSkinUIControl::KindOf(page);
    return kind && !kind->CoinSkins().empty();
}

NewSkinUIData& Pause() { return DataManagerPool::Of<NewSkinUIManager>().data; }
}  // namespace

NewSkinControl* NewSkinUIControl::KindOf(SkinUIPageType page) {
    if (page == SkinUIPageType::CupSkinPage) return &CupSkinControl::Instance();
    return page == SkinUIPageType::BgSkinPage ? &BgSkinControl::Instance() : nullptr;
}

NewSkinControl* NewSkinUIControl::KindOf(SkinType type) {
    switch (type) {
        case SkinType::cupSkin: return &CupSkinControl::Instance();
        case SkinType::bgSkin: return &BgSkinControl::Instance();
        case SkinType::headSkin: return &HeadSkinControl::Instance();
        case SkinType::headFramSkin: return &HeadFrameSkinControl::Instance();
        default: return nullptr;
    }
}

bool NewSkinUIControl::IsUnlockAllCoinSkin() const { return std::ranges::none_of(allPages, HasOffers); }

SkinUIPageType NewSkinUIControl::PageWithOffers() const {
    const auto page = std::ranges::find_if(allPages, HasOffers);
    return page == std::end(allPages) ? SkinUIPageType::CupSkinPage : *page;
}

int NewSkinUIControl::CurUnlockSkinNum() const {
    int count = 0;
    for (const SkinUIPageType page : allPages)
        if (const NewSkinControl* kind = KindOf(page)) count += kind->UnlockSkinNums();
    return count;
}

void NewSkinUIControl::CheckSkinUnlockRedPoint() const {
    int least = INT_MAX;
    for (const SkinUIPageType page : allPages)
        if (HasOffers(page)) least = std::min(least, KindOf(page)->UnlockCoinParam());
    const bool canAfford = Purse::CurCoinNum() >= least;
    MsgDispatcher::SendMessage(GlobalEventType::RrfreshSkinRedPointShow, canAfford);
}

// ---- the video

/// A clock that was set back does not make the pause longer.
int NewSkinUIControl::CurTimeCount() const {
    NewSkinUIData& pause = Pause();
    const int64_t now = UtilityWays::GetCurTimeSpan();
    pause.lastExitTimeSpan = std::min(pause.lastExitTimeSpan, now);
    const int64_t passed = (now - pause.lastExitTimeSpan) / 1000;
    if (passed >= pause.curTimeCount) pause.curTimeCount = 0;  // it is over, wherever the clock goes
    return int(std::max<int64_t>(pause.curTimeCount - passed, 0));
}

void NewSkinUIControl::AddTimeCount(int seconds) { Pause() = {std::max(seconds, 0), UtilityWays::GetCurTimeSpan()}; }

}  // namespace watersort
