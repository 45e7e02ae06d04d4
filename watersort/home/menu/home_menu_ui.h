#pragma once
#include "common/widgets/activie_ctrl.h"
#include "common/widgets/fly_coin_anima.h"
#include "common/widgets/running_number.h"
#include "engine/ui/button.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/screens/base_ui.h"
#include "watersort/home/menu/home_entries.h"
#include "watersort/home/menu/home_pages.h"
#include "watersort/home/menu/home_path.h"
#include "watersort/player/rewards/collection.h"

#include <optional>

namespace watersort {

/// The home screen. Opened with two values: whether the player has just passed a new level of the path, and the page to
/// show.
class HomeMenuUI : public BaseUI {
public:
    void Refresh() override;

    /// Whether the path is loaded and everything can be pressed.
    bool IsReady() const { return isReady; }
    /// Shows the next guide or pop-up that waits for the player, unless something else is open. `force`: also on other
    /// pages than the path.
    void CheckShowPopUI(bool force);
    /// Called when the player's number of coins has changed. Lets the counter run to the new number.
    void RefreshCoinShow(const Args* args);
    /// Turns to the page with the player's collection.
    void ShowCollection(CollectionSide side);

    HomePath path;
    HomePages pages;
    HomeEntries entries;

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void OpenLater() override;
    void CloseBefore() override;

    void ShowReadyParts();
    /// Waits for the beginning of a new day while home is open, and then shows the offers of that day.
    Task<> GreetEachDay();

    void FlyCoins(Vec3 from);
    Task<> RingCoins();
    void CountCoins();

    void StartLevel();
    void OpenSettings();
    void OfferCoins();
    void RefreshCoinBtn();
    void OnPageTurned();
    void ShowDotOn(std::string_view name, std::string_view message);

    Ref<Button> btnStart, btnSetting, btnAddCoin;
    Ref<Object> imgIcon, objFlyCoins, imgfullMask;
    std::optional<FlyCoinAnima> coinFly;
    RunningNumber coins;
    bool isReady = false;
};

}  // namespace watersort
