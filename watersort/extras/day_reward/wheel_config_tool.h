#pragma once
#include "engine/core/describe.h"
#include "framework/updates/singleton_component.h"
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// A phase in which a wheel changes its speed.
struct SpedData {
    float t = 0;         ///< seconds
    float rotValue = 0;  ///< degrees that the wheel turns meanwhile
};
DESCRIBE(SpedData, t, rotValue)

/// Replaces the settings for the rotation of the daily wheel, in a variant of the game or for experiments.
class WheelConfigTool : public Component, public SingletonComponent<WheelConfigTool> {
public:
    static constexpr std::string_view ObjectName = "WheelConfigTool";

    bool isUseConfig = false;
    std::vector<SpedData> wheelAddSpeValue;  ///< phases in which the wheel speeds up
    int wheelTempSped = 540;                 ///< degrees per second, before it slows down
    int wheelTempSpedT = 1;                  ///< seconds until it has that speed
};
DESCRIBE(WheelConfigTool, isUseConfig, wheelAddSpeValue, wheelTempSped, wheelTempSpedT)

}  // namespace watersort
