#pragma once
#include "tests/common/playground.h"
#include "tests/parking/game.h"

namespace parking {

/// The courtyard and its village, for the restless player.
class Playground : public common::Playground {
public:
    void Begin(Driver& driver, Random& chance) override {}
    std::string Move(Driver& driver, Random& chance) override { return ""; }
    void AtRest(Driver& driver) override {}
    std::map<std::string, std::string> Kept() override {
        return {{"gold", fmt::to_string(Player().GetGold())}, {"level", fmt::to_string(CurrentLevel())}};
    }
};

}  // namespace parking
