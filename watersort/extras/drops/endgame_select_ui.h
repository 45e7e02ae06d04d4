#pragma once
#include "watersort/base/screens/utility_pop_ui_base.h"
#include "watersort/extras/drops/endgame_level_item.h"

#include <vector>

namespace watersort {

/// Pop-up with the levels of the last drops. The first try of each level is free, another one costs a video.
class EndgameSelectUI : public UtilityPopUIBase {
    void InitializeComponent() override { obj = Get("obj"); }
    void OnCreate() override;
    void AfterOpenAnim() override;

    Task<> LoadLevels();
    void ScrollToSelected() const;
    void Select(int level);
    void RefreshSelect() const;
    void StartGuide() const;
    void Start();
    void OnVideo(bool isWatched);

    std::vector<Owned<EndgameLevelItem>> rows;
};

}  // namespace watersort
