#pragma once
#include "engine/ui/animation.h"
#include "watersort/home/menu/home_entry.h"

namespace watersort {

/// The box at home while a hunt runs. Each won level sends its key there, and when there are enough of them it hops.
class HuntEntry : public HomeEntry {
public:
    HuntEntry() : HomeEntry({.button = "btnTreasureBox", .words = "texTreasureTime"}) {}

    bool IsShown() override;
    std::string Words() override;
    void OnHomeOpened(Object& button) override;
    void OnPressed() override;

private:
    Task<> FlyKey(Ref<Object> button);

    int keyLevel = 0;  ///< whose key has flown here
    Ref<Animation> hopping;
    TaskScope tasks;
};

}  // namespace watersort
