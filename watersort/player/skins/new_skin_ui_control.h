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
    int64_t lastExitTimeSpan = 0;  ///< when they were counted, in ms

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

    /// The current page, or the first one when the screen opens.
    SkinUIPageType curShowSkinType = SkinUIPageType::CupSkinPage;

    static NewSkinControl* KindOf(SkinType type);
    /// Returns the kinds on a page; none if this build does not have the page. Heads and their frames share one.
    static std::vector<SkinType> KindsOn(SkinUIPageType page);

    bool IsUnlockAllCoinSkin() const;
    /// Returns the first page on which skins can be bought.
    SkinUIPageType PageWithOffers() const;
    int CurUnlockSkinNum() const;

    /// Returns the kind of the next random skin that can be bought on a page, or nullptr if the player has all.
    static NewSkinControl* NextKindToBuy(SkinUIPageType page);

    /// Called when the offer on the current page may have changed.
    Handlers<> onOfferShown;

    /// Whether the player has enough coins for the next skin on a page.
    static bool CanAfford(SkinUIPageType page);

    /// Returns what has to be done for a task that gives a skin. Set by TaskControl.
    std::function<std::string(int task)> describeTask;
    std::string HowToWin(const NewSkinConfig& skin) const;

    /// Sends "RrfreshSkinRedPointShow" with whether the player can afford a skin.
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
