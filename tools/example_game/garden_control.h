#pragma once
#include "common/tables/table.h"
#include "engine/core/describe.h"
#include "framework/controllers/control_base.h"
#include "framework/data/record_manager.h"

#include <string>

namespace example {

using namespace common;

/// A row of the table of this name.
struct FlowerConfig {
    int id = 0;
    std::string name;  ///< key of its translated text
    std::string colour;
    int price = 0, honey = 0;  ///< in gems
    int UniqueID() const { return id; }
};
DESCRIBE(FlowerConfig, id, name, colour, price, honey)

/// The saved progress.
struct Garden {
    int gems = 10;
    std::vector<int> flowers;  ///< their ids
};
DESCRIBE(Garden, gems, flowers)

class GardenManager : public RecordManager<Garden> {
public:
    GardenManager() : RecordManager("GardenManager") {}
};

/// The rules: a flower costs gems, and gives some whenever it is watered.
class GardenControl : public ControlBase<GardenControl>, public IControl {
public:
    Garden& Saved() const;
    /// Returns false if there aren't enough gems.
    bool Plant(const FlowerConfig& flower);
    void Water();
};

}  // namespace example
