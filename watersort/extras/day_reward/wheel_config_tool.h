#pragma once
#include "engine/core/describe.h"
#include "framework/updates/singleton_component.h"
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// A phase in which the daily wheel speeds up: how long it lasts, and how far the wheel turns in it.
struct SpedData {
    float t = 0;         ///< duration of the phase, in seconds
    float rotValue = 0;  ///< how far the wheel turns in this phase, in degrees
};
DESCRIBE(SpedData, t, rotValue)

/// Replaces the settings for the rotation of the daily wheel if isUseConfig is set, in a variant of the game or for
/// experiments.
class WheelConfigTool : public Component, public SingletonComponent<WheelConfigTool> {
public:
    static constexpr std::string_view ObjectName = "WheelConfigTool";

    bool isUseConfig = false;
    std::vector<SpedData> wheelAddSpeValue;  ///< phases in which the wheel speeds up
    int wheelTempSped = 540;                 ///< speed before the wheel slows down, in degrees per second
    int wheelTempSpedT = 1;                  ///< seconds from the last phase until wheelTempSped is reached
};
DESCRIBE(WheelConfigTool, isUseConfig, wheelAddSpeValue, wheelTempSped, wheelTempSpedT)

}  // namespace watersort
