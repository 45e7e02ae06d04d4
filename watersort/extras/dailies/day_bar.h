#pragma once
#include "framework/screens/ui_object.h"
#include "watersort/extras/dailies/dairly_level_item.h"

#include <vector>

namespace watersort {

/// A bar that shows the progress of a StageTrack, with a box at each stage.
class DayBar : public UIObject {
public:
    void Load(StageTrack& newTrack);
    void Refresh() const;
    /// Hides the contents of all boxes but that of `stage`, or of all boxes if it is 0.
    void CloseOthers(int stage) const;

private:
    Task<> LoadItems();

    StageTrack* track = nullptr;  ///< a mode of the running game
    std::vector<Owned<DairlyLevelItem>> items;
};

}  // namespace watersort
