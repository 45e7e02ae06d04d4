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

/// Groups of countries, which differ in how often ads appear between levels.
enum class CountryGroup { Other, BYMN, AAY };
/// Returns the group of a country code such as "br": std::nullopt if the code is empty, and Other if it is unknown.
std::optional<CountryGroup> GroupOfCountry(std::string_view code);

/// Settings that depend on the distribution channel and the country.
class ProcessControl : public SingleClass<ProcessControl> {
public:
    ProcessControl();

    /// Sets curProcess to the variant of the game for this build's distribution channel. Called once, when the game
    /// starts.
    void InitProcess();
    /// Returns the variant of the game for a platform and a distribution channel. Channels 0 to 3 have a column of
    /// their own, all others use noAB. Returns the defaults if a row is missing.
    static ProcessConfig GetProcessConfig(int platform, int channel);

    ProcessConfig curProcess;
    CountryGroup countryGroup = CountryGroup::Other;

private:
    void OnCountryCode(const std::string& code);
};

}  // namespace parking
