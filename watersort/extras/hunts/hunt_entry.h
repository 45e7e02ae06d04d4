#pragma once
#include "engine/ui/animation.h"
#include "watersort/home/menu/home_entry.h"

namespace watersort {

/// The button at home that shows the box of a running hunt. After a won level, its key flies there. The box hops while
/// there are enough keys to open it.
class HuntEntry : public HomeEntry {
public:
    HuntEntry() : HomeEntry({.button = "btnTreasureBox", .words = "texTreasureTime"}) {}

    bool IsShown() override;
    std::string Words() override;
    void OnHomeOpened(Object& button) override;
    void OnPressed() override;

private:
    Task<> FlyKey(Ref<Object> button);

    int keyLevel = 0;  ///< the last level whose key has flown here
    Ref<Animation> hopping;
    TaskScope tasks;
};

}  // namespace watersort
