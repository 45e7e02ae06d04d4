#pragma once
#include "framework/screens/ui_object.h"
#include "watersort/extras/dailies/dairly_level_item.h"

#include <vector>

namespace watersort {

/// The bar that finished days or levels fill, with a box at each stage.
class DayBar : public UIObject {
public:
    void Load(StageTrack& newTrack);
    void Refresh() const;
    /// Only one box says what is in it; 0: none does.
    void CloseOthers(int stage) const;

private:
    Task<> LoadItems();

    StageTrack* track = nullptr;  ///< a mode of the running game
    std::vector<Owned<DairlyLevelItem>> items;
};

}  // namespace watersort
