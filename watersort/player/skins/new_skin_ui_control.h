#pragma once
#include "common/widgets/single_class.h"
#include "framework/data/record_manager.h"
#include "watersort/player/skins/new_skin_control.h"

#include <cstdint>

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
    /// Of the page that is shown, or was last.
    SkinUIPageType curShowSkinType = SkinUIPageType::CupSkinPage;

    /// None for kinds that this build doesn't have.
    static NewSkinControl* KindOf(SkinUIPageType page);
    static NewSkinControl* KindOf(SkinType type);

    bool IsUnlockAllCoinSkin() const;
    /// The first one on which coins buy something.
    SkinUIPageType PageWithOffers() const;
    int CurUnlockSkinNum() const;

    /// Says with "RrfreshSkinRedPointShow" whether the player can afford a skin.
    void CheckSkinUnlockRedPoint() const;

    /// Until the next video for coins, in seconds.
    int CurTimeCount() const;
    void AddTimeCount(int seconds);
};

}  // namespace watersort
