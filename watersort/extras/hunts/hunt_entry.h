#pragma once
#include "engine/ui/animation.h"
#include "watersort/home/menu/home_entry.h"

namespace watersort {

/// The button on the home screen that shows the box of a running treasure hunt. A key that the player has won flies to
/// it. It hops while there are enough keys to open a box.
class HuntEntry : public HomeEntry {
public:
    HuntEntry() : HomeEntry({.button = "btnTreasureBox", .words = "texTreasureTime"}) {}

    bool IsShown() override;
    std::string Words() override;
    void OnHomeOpened(Object& button) override;
    void OnPressed() override;

private:
    Task<> FlyKey(Ref<Object> button);

    int keyLevel = 0;  ///< the last level whose key has flown to the button
    Ref<Animation> hopping;
    TaskScope tasks;
};

}  // namespace watersort
