#pragma once
#include "framework/pause/stand_still.h"
#include "tests/common/playground.h"
#include "tests/watersort/game.h"
#include "tests/watersort/promising_pour.h"
#include "watersort/level/speed/quick_pass.h"
#include "watersort/player/items/purse.h"

namespace watersort {

/// The glasshouse, for the restless player.
class Playground : public common::Playground {
public:
    void Begin(Driver& driver, Random& chance) override {
        LevelData& data = LevelControl::Instance().Data();
        data.curleveIndex = data.curMaxLevelIndex = chance.Int(5, 160);
        LevelControl::Instance().CheckModelUnlocks();
        LevelControl::Instance().ExitModel(LevelExit::Home);
        driver.Run(1);
    }
    std::string Move(Driver& driver, Random& chance) override {
        if (!driver.IsShown("cup0") || driver.IsShown("imgFullMask")) return "";
        const auto move = FirstUsefulMove(CupCtrl::Instance().Tubes(), CupCtrl::Instance().IsTapReady());
        if (!move) return "";
        driver.Tap(fmt::format("cup{}", move->from));
        driver.RunFrames(chance.Int(0, 8));
        if (driver.IsShown(fmt::format("cup{}", move->to))) driver.Tap(fmt::format("cup{}", move->to));
        return fmt::format("pour {} {}", move->from, move->to);
    }
    void AtRest(Driver& driver) override {}
    std::map<std::string, std::string> Kept() override {
        return {{"coins", fmt::to_string(Purse::CurCoinNum())},
                {"level", fmt::to_string(LevelControl::Instance().CurMaxLevelIndex())}};
    }
};

}  // namespace watersort
