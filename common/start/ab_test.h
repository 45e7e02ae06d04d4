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

/// Which groups a version of the application has, and where those of the version before go on.
struct ABMappingData {
    struct Line {
        ChannelID from = -1, to = -1;
    };
    std::vector<ChannelID> currentABelements;
    std::vector<Line> mappingItemDatas;
};
DESCRIBE(ABMappingData::Line, from, to)
DESCRIBE(ABMappingData, currentABelements, mappingItemDatas)

/// The group of this installation. It is settled once for each version.
class ABTestRunTime : public Single<ABTestRunTime> {
public:
    static ChannelID SetAB();

private:
    std::optional<ChannelID> channelID;
};

/// Where somebody of this group belongs now.
ChannelID SettleChannel(const ABMappingData& mapping, ChannelID channel, bool isUpdate);

}  // namespace common
