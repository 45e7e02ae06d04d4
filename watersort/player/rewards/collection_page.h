#pragma once
#include "common/widgets/nor_slider_scroll_rect.h"
#include "framework/screens/ui_object.h"
#include "watersort/player/rewards/reward_year_item.h"

#include <string_view>
#include <vector>

namespace watersort {

/// The player's collection, with one side for the pictures of seasons and one for trophies.
class CollectionPage : public UIObject {
public:
    static bool IsThere();

    /// Loads the content on the first call.
    void Load();
    void Show(CollectionSide side);

private:
    using Side = CollectionSide;

    void InitializeComponent() override;
    void ShowSides();
    void OnTab(Side side);
    void OnSide(int side);
    Task<> LoadYears(Side side);

    Ref<NorSliderScrollRect> sides;
    std::vector<Owned<RewardYearItem>> years;
    bool isLoaded = false;
};

}  // namespace watersort
