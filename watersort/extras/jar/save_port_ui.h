#pragma once
#include "common/widgets/fly_coin_anima.h"
#include "watersort/base/screens/utility_pop_ui_base.h"

#include <optional>

namespace watersort {

/// Pop-up of the coin jar. Shows its contents, and offers videos that add coins to it or empty it.
class SavePortUI : public UtilityPopUIBase {
public:
    void Refresh() override;

private:
    void InitializeComponent() override { obj = Get("obj"); }
    void OnCreate() override;
    void AfterOpenAnim() override;
    void CloseBefore() override;

    void RefreshFillShow();
    void ShowSparkles(bool isFull);
    void ShowCoins();
    void FlyCoins();

    std::optional<FlyCoinAnima> coinFly;
    int sparkles = 0;  ///< ID of the running effect on a full jar; 0: none
};

}  // namespace watersort
