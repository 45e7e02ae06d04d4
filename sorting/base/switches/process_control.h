#pragma once
#include "common/base/single_class.h"
#include "common/start/ab_test.h"
#include "engine/core/describe.h"
#include "sorting/sorting.h"

namespace sorting {

/// Which row of ChannelProcedureConfig is in force on a platform, by the player's test group.
struct ChannelConfig {
    int id = 0;
    int noAB = 0, channelA = 0, channelB = 0, channelC = 0;

    int UniqueID() const { return id; }
};
DESCRIBE(ChannelConfig, id, noAB, channelA, channelB, channelC)

/// The features that run; 1 is on.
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

    /// The lessons teach one thing each, and the first level ends by its button.
    bool IsNewGuideStep() const { return row.IsNewGuideStep == 1; }
    /// New looks are tried on first and offered afterwards.
    bool IsNewShopRule() const { return row.IsNewShopRule == 1; }
    /// Hard closets have a locked spare drawer.
    bool IsLockGrid() const { return row.IsLockGrid == 1; }
    /// Surprises spin in their row.
    bool IsDrawDirectly() const { return row.IsDrawDirectly == 1; }
    /// Where a video is offered, the plain button comes later.
    bool IsNextBtnDelay() const { return row.IsNextBtnDelay == 1; }

private:
    ChannelProcedureConfig row;
};

}  // namespace sorting
