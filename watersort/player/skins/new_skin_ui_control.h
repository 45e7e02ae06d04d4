#pragma once
#include "common/base/single_class.h"
#include "framework/data/record_manager.h"
#include "watersort/player/skins/new_skin_control.h"

#include <cstdint>
#include <functional>
#include <string>
#include <vector>

namespace watersort {

/// The pages of the skin screen.
enum class SkinUIPageType { CupSkinPage = 1, ComEffSkinPage, BgSkinPage, HeadSkinPage };

/// The saved time until the player can get coins for a video again.
struct NewSkinUIData {
    int curTimeCount = 0;          ///< remaining seconds
    int64_t lastExitTimeSpan = 0;  ///< time at which the remaining seconds were counted, in ms

    bool operator==(const NewSkinUIData&) const = default;
};
DESCRIBE(NewSkinUIData, curTimeCount, lastExitTimeSpan)

class NewSkinUIManager : public RecordManager<NewSkinUIData> {
public:
    NewSkinUIManager() : RecordManager("NewSkinUIManager") {}
};

/// Manages the skins of all kinds: the open page, what can be bought, and the video for coins.
class NewSkinUIControl : public SingleClass<NewSkinUIControl> {
public:
    NewSkinUIControl();

    /// The page that the skin screen shows, or with which it opens.
    SkinUIPageType curShowSkinType = SkinUIPageType::CupSkinPage;

    static NewSkinControl* KindOf(SkinType type);
    /// Returns the kinds of skins on a page, or an empty list if this build does not have the page. Heads and their
    /// frames share a page.
    static std::vector<SkinType> KindsOn(SkinUIPageType page);

    bool IsUnlockAllCoinSkin() const;
    /// Returns the first page on which skins can be bought.
    SkinUIPageType PageWithOffers() const;
    int CurUnlockSkinNum() const;

    /// Returns the kind of the next random skin that can be bought on a page, or nullptr if the player has all.
    static NewSkinControl* NextKindToBuy(SkinUIPageType page);

    /// Called when the skin that can be bought on the current page may have changed.
    Handlers<> onOfferShown;

    /// Whether the player has enough coins for the next skin on a page.
    static bool CanAfford(SkinUIPageType page);

    /// Returns the description of a task, for skins that are won by completing it. Set by TaskControl.
    std::function<std::string(int task)> describeTask;
    std::string HowToWin(const NewSkinConfig& skin) const;

    /// Tells the screens whether the player can afford a skin, with the message "RrfreshSkinRedPointShow".
    void CheckSkinUnlockRedPoint() const;

    /// Returns the number of seconds until the next video for coins.
    int CurTimeCount() const;
    void AddTimeCount(int seconds);
    /// Pays the coins for a watched video, even if the skin screen was closed meanwhile.
    void OnCoinVideo(bool isWatched);
    Handlers<> onVideoPaid;

private:
    void DrawNextKind();

    int nextKindIndex = 0;  ///< chooses the kind of a page's next skin in advance, so that its price can be shown
};

}  // namespace watersort
