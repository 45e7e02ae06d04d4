#pragma once
#include "engine/core/describe.h"
#include "framework/controllers/control_base.h"
#include "framework/data/record_manager.h"

namespace example {

using namespace framework;

/// What the player has earned.
struct Purse {
    int gold = 10;
    int flowers = 0;
};
DESCRIBE(Purse, gold, flowers)

class PurseDataManager : public RecordManager<Purse> {
public:
    PurseDataManager() : RecordManager("PurseDataManager") {}
};

/// The rules: a flower costs gold and grows by itself, a watered one earns some.
class GardenControl : public ControlBase<GardenControl>, public IControl {
public:
    static constexpr int price = 5, reward = 2;

    bool Plant();
    void Water();
    const Purse& State() const;
};

/// Lists everything and shows the menu.
void OpenGame();

}  // namespace example
