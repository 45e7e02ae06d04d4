#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/core/session.h"

#include <optional>
#include <string>
#include <vector>

namespace common {

/// The groups into which players are divided to compare versions: 0 to 25 for A to Z, -1 for none.
using ChannelID = int;

/// The test groups of a version of the application, and which of them replace the previous version's groups.
struct ABMappingData {
    struct Line {
        ChannelID from = -1, to = -1;
    };
    std::vector<ChannelID> currentABelements;
    std::vector<Line> mappingItemDatas;
};
DESCRIBE(ABMappingData::Line, from, to)
DESCRIBE(ABMappingData, currentABelements, mappingItemDatas)

/// The test group of this installation. It is determined once for each version.
class ABTestRunTime : public Single<ABTestRunTime> {
public:
    static ChannelID SetAB();

private:
    std::optional<ChannelID> channelID;
};

/// Returns the test group in this version for an installation that was in group `channel`, or -1 for none. `isUpdate`
/// tells whether that group was chosen by a previous version.
ChannelID SettleChannel(const ABMappingData& mapping, ChannelID channel, bool isUpdate);

}  // namespace common
