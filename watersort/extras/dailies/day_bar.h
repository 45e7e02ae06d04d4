#pragma once
#include "framework/screens/ui_object.h"
#include "watersort/extras/dailies/dairly_level_item.h"

#include <vector>

namespace watersort {

/// A progress bar with a reward box at each stage. It shows the progress of any game mode that implements StageTrack.
class DayBar : public UIObject {
public:
    void Load(StageTrack& newTrack);
    void Refresh() const;
    /// Hides the contents of all boxes except that of `stage`. 0 hides those of all boxes.
    void CloseOthers(int stage) const;

private:
    Task<> LoadItems();

    StageTrack* track = nullptr;  ///< the game mode whose progress is shown
    std::vector<Owned<DairlyLevelItem>> items;
};

}  // namespace watersort
