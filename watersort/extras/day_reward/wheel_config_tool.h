#pragma once
#include "engine/core/describe.h"
#include "framework/updates/kept_component.h"
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// A stretch in which a wheel changes its speed.
struct SpedData {
    float t = 0;         ///< seconds
    float rotValue = 0;  ///< degrees that it turns
};
DESCRIBE(SpedData, t, rotValue)

/// How the daily wheel turns in a variant of the game, or for who tries it out, in place of what the settings say.
class WheelConfigTool : public Component, public KeptComponent<WheelConfigTool> {
public:
    static constexpr std::string_view ObjectName = "WheelConfigTool";

    bool isUseConfig = false;
    std::vector<SpedData> wheelAddSpeValue;  ///< it gathers speed
    int wheelTempSped = 540;                 ///< degrees per second, before it slows down
    int wheelTempSpedT = 1;                  ///< seconds until it has that speed
};
DESCRIBE(WheelConfigTool, isUseConfig, wheelAddSpeValue, wheelTempSped, wheelTempSpedT)

}  // namespace watersort
