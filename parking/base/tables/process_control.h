#pragma once
#include "common/tables/table.h"
#include "parking/parking.h"

#include <string>

namespace parking {

struct ProcessConfig {
    int ProcessID = 0, isRoundCorner = 0;
    int UniqueID() const { return ProcessID; }
};
DESCRIBE(ProcessConfig, ProcessID, isRoundCorner)

struct ProcesChannelConfig {
    int ChannelID = 0, noAB = 0, channelA = 0, channelB = 0, channelC = 0, channelD = 0;
    int UniqueID() const { return ChannelID; }
};
DESCRIBE(ProcesChannelConfig, ChannelID, noAB, channelA, channelB, channelC, channelD)

/// How ads between levels are paced in a country.
enum class CountryGroup { Other, BYMN, AAY };
/// None for a code that says nothing.
std::optional<CountryGroup> GroupOfCountry(std::string_view code);

/// What differs by shop and country.
class ProcessControl : public SingleClass<ProcessControl> {
public:
    ProcessControl();

    /// Chooses the process of this build. Once, when the game starts.
    void InitProcess();
    /// Falls back on the first row.
    static ProcessConfig GetProcessConfig(int platform, int channel);

    ProcessConfig curProcess;
    CountryGroup countryGroup = CountryGroup::Other;

private:
    void OnCountryCode(const std::string& code);
};

}  // namespace parking
