#pragma once
#include "sorting/player/coins/item_manager.h"
#include "tests/common/playground.h"
#include "tests/sorting/game.h"

namespace sorting {

/// The potting shed, for the restless player.
class Playground : public common::Playground {
public:
    void Begin(Driver& driver, Random& chance) override {}
    std::string Move(Driver& driver, Random& chance) override { return ""; }
    void AtRest(Driver& driver) override {}
    std::map<std::string, std::string> Kept() override {
        return {{"coins", fmt::to_string(ItemManager::Instance().GetGoldCount())},
                {"level", fmt::to_string(Progress().CurrentLevel)}};
    }
};

}  // namespace sorting
