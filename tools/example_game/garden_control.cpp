/*
 * Spends gems on flowers and earns them back by watering, working on the saved garden itself, so a
 * change shows at once to whoever calls Saved.
 */
#include "tools/example_game/garden_control.h"

#include "framework/data/data_manager_pool.h"

namespace example {

Garden& GardenControl::Saved() const { return DataManagerPool::Of<GardenManager>().data; }

bool GardenControl::Plant(const FlowerConfig& flower) {
    Garden& garden = Saved();
    if (garden.gems < flower.price) return false;
    garden.gems -= flower.price;
    garden.flowers.push_back(flower.id);
    return true;
}

void GardenControl::Water() {
    // Ids repeat, once per planting: two flowers with honey 3 add 6 gems.
    for (const int id : Saved().flowers)
        if (const FlowerConfig* flower = TableOf<FlowerConfig>().Find(id)) Saved().gems += flower->honey;
}

}  // namespace example
