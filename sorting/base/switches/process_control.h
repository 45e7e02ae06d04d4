#pragma once
#include "common/base/single_class.h"
#include "common/start/ab_test.h"
#include "engine/core/describe.h"
#include "sorting/sorting.h"

namespace sorting {

/// The row of ChannelProcedureConfig that a platform uses, for each test group.
struct ChannelConfig {
    int id = 0;
    int noAB = 0, channelA = 0, channelB = 0, channelC = 0;

    int UniqueID() const { return id; }
};
DESCRIBE(ChannelConfig, id, noAB, channelA, channelB, channelC)

/// Feature switches; 1 is on.
struct ChannelProcedureConfig {
    int id = 0;
    int IsFridge = 0, InsertRule = 0, IsAddSliding = 0, IsNewMoveRule = 0, IsNewEntityPos = 0, IsNewGuideStep = 0;
    int IsNewShopRule = 0, IsLockGrid = 0, IsDrawDirectly = 0, IsNextBtnDelay = 0;

    int UniqueID() const { return id; }
};
DESCRIBE(ChannelProcedureConfig, id, IsFridge, InsertRule, IsAddSliding, IsNewMoveRule, IsNewEntityPos, IsNewGuideStep,
         IsNewShopRule, IsLockGrid, IsDrawDirectly, IsNextBtnDelay)

/// Players are divided into groups to compare variants of the game.
enum class TestGroup { None = -1, A, B, C };

/// Decides which variant of the game the player gets.
class ProcessControl : public SingleClass<ProcessControl> {
public:
    ProcessControl();
    void Choose(TestGroup group);

    /// Three short lessons replace the long one, and the player ends the first level with a button.
    bool IsNewGuideStep() const { return row.IsNewGuideStep == 1; }
    /// New looks are tried on first and offered afterwards.
    bool IsNewShopRule() const { return row.IsNewShopRule == 1; }
    /// Hard closets have a locked spare drawer.
    bool IsLockGrid() const { return row.IsLockGrid == 1; }
    /// Surprise offers in the shop already spin before they are bought.
    bool IsDrawDirectly() const { return row.IsDrawDirectly == 1; }
    /// If the player can watch a video for more coins, the button without a video appears later.
    bool IsNextBtnDelay() const { return row.IsNextBtnDelay == 1; }

private:
    ChannelProcedureConfig row;
};

}  // namespace sorting
