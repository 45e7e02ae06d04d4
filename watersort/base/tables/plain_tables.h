/*
 * Declares three plain row types, each with a UniqueID() that returns the row's own key field and
 * a DESCRIBE line that names its fields in order of declaration.
 */
#pragma once
#include "engine/core/describe.h"
#include "watersort/watersort.h"

#include <string>
#include <vector>

namespace watersort {

// These three tables are part of the configuration, but the game doesn't use them.

struct ProcesChannelConfig {
    int ChannelID = 0;
    int channelA = 0, channelB = 0, channelC = 0, channelD = 0, channelE = 0;

    int UniqueID() const { return ChannelID; }
};
DESCRIBE(ProcesChannelConfig, ChannelID, channelA, channelB, channelC, channelD, channelE)

struct MLanguageImageConfig {
    std::string id;
    std::vector<std::string> zh_cn, zh_tw, en, ja, ko, ru, sp, fr, po, ge;

    // Returns a reference into the row, not a copy, so it must not outlive the row.
    const std::string& UniqueID() const { return id; }
};
DESCRIBE(MLanguageImageConfig, id, zh_cn, zh_tw, en, ja, ko, ru, sp, fr, po, ge)

struct UIMonitorConfigConfig {
    int id = 0, nodeId = 0;
    std::vector<double> offect, scale;
    std::vector<std::string> tipsEvent;
    std::string hintStyle;
    int hintType = 0;
    std::string monoType;

    // Gives 0 for a row whose id was never set, so such rows share one key.
    int UniqueID() const { return id; }
};
DESCRIBE(UIMonitorConfigConfig, id, nodeId, offect, scale, tipsEvent, hintStyle, hintType, monoType)

}  // namespace watersort
