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

/// The home screen. Opened with whether the player has just risen by a level, and the page to show.
class HomeMenuUI : public BaseUI {
public:
    void Refresh() override;

    /// The path is there, and everything can be pressed.
    bool IsReady() const { return isReady; }
    /// Shows what waits for the player, unless something else has his attention. `force`: also beside the path.
    void CheckShowPopUI(bool force);
    /// Counts up or down to the coins that the player has now.
    void RefreshCoinShow(const Args* args);
    /// Turns to what the player has collected.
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
    /// Who leaves home open overnight finds the new day's presents there.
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
