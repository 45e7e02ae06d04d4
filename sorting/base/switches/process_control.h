#pragma once
#include "common/base/single_class.h"
#include "common/start/ab_test.h"
#include "engine/core/describe.h"
#include "sorting/sorting.h"

namespace sorting {

/// Table row that assigns a row of ChannelProcedureConfig to each test group on a platform.
struct ChannelConfig {
    int id = 0;
    int noAB = 0, channelA = 0, channelB = 0, channelC = 0;

    int UniqueID() const { return id; }
};
DESCRIBE(ChannelConfig, id, noAB, channelA, channelB, channelC)

/// Table row with the feature switches of a variant of the game: 1 is on, 0 is off.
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

/// Tells which optional features are on for this player, depending on the platform and the player's test group.
class ProcessControl : public SingleClass<ProcessControl> {
public:
    ProcessControl();
    void Choose(TestGroup group);

    /// Whether the tutorial has three short lessons instead of a long one, and the player ends the first level with a
    /// button.
    bool IsNewGuideStep() const { return row.IsNewGuideStep == 1; }
    /// Whether players can try on new skins before the shop offers them.
    bool IsNewShopRule() const { return row.IsNewShopRule == 1; }
    /// Whether hard levels have a spare drawer that stays locked until the player watches a video.
    bool IsLockGrid() const { return row.IsLockGrid == 1; }
    /// Whether the pictures of surprise offers in the shop already spin before the player buys them.
    bool IsDrawDirectly() const { return row.IsDrawDirectly == 1; }
    /// Whether the result screen delays the button that claims the coins without a video.
    bool IsNextBtnDelay() const { return row.IsNextBtnDelay == 1; }

private:
    ChannelProcedureConfig row;
};

}  // namespace sorting
