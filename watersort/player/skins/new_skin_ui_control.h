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

/// How long the player has to wait until a video brings coins again, as it is saved.
struct NewSkinUIData {
    int curTimeCount = 0;          ///< seconds that were left
    int64_t lastExitTimeSpan = 0;  ///< when that was, in milliseconds

    bool operator==(const NewSkinUIData&) const = default;
};
DESCRIBE(NewSkinUIData, curTimeCount, lastExitTimeSpan)

class NewSkinUIManager : public RecordManager<NewSkinUIData> {
public:
    NewSkinUIManager() : RecordManager("NewSkinUIManager") {}
};

/// The skins of all kinds together: which page is open, what coins can buy, and the video that brings some.
class NewSkinUIControl : public SingleClass<NewSkinUIControl> {
public:
    NewSkinUIControl();

    /// The page that is shown, or will be first.
    SkinUIPageType curShowSkinType = SkinUIPageType::CupSkinPage;

    static NewSkinControl* KindOf(SkinType type);
    /// None for a page that there isn't. Heads and their frames share one.
    static std::vector<SkinType> KindsOn(SkinUIPageType page);

    bool IsUnlockAllCoinSkin() const;
    /// The first one on which coins buy something.
    SkinUIPageType PageWithOffers() const;
    int CurUnlockSkinNum() const;

    /// The kind from which the next surprise of a page comes: any that has some left. None when the player has all.
    static NewSkinControl* OfferOn(SkinUIPageType page);

    /// The page that is shown offers something else than before.
    Handlers<> onOfferShown;

    /// The player has the coins for the next surprise there.
    static bool CanAfford(SkinUIPageType page);

    /// What has to be done for a skin that tasks bring.
    std::function<std::string(int task)> describeTask;
    std::string HowToWin(const NewSkinConfig& skin) const;

    /// Says with "RrfreshSkinRedPointShow" whether the player can afford a skin.
    void CheckSkinUnlockRedPoint() const;

    /// Until the next video for coins, in seconds.
    int CurTimeCount() const;
    void AddTimeCount(int seconds);
    /// It pays, also when the skin screen is gone by then.
    void OnCoinVideo(bool isWatched);
    Handlers<> onVideoPaid;

private:
    void DrawSurprise();

    int surprise = 0;  ///< which kind of a page comes next, so that its price can be seen
};

}  // namespace watersort
