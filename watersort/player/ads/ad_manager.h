#pragma once
#include "framework/data/record_manager.h"
#include "watersort/watersort.h"

namespace watersort {

/// The counters for the rules of interstitials.
struct ADData {
    int lastShowCupInsertADT = 0;  ///< ms since the last timed interstitial; -1000: none yet
    int culLevelNumHaveGS = 0;     ///< level ends since the last interstitial at a level end; -1: none yet
    int culLevelNumHaveStart = 0;  ///< level starts since the last interstitial for completed tubes
    int culComCupNum = 0;          ///< completed tubes since the last interstitial in an endless run
};
DESCRIBE(ADData, lastShowCupInsertADT, culLevelNumHaveGS, culLevelNumHaveStart, culComCupNum)

/// Saves the counters for the rules of interstitials, and the time since the last timed one.
class ADManager : public RecordManager<ADData> {
public:
    ADManager() : RecordManager("ADManager") {}
    void UpdateDataCallBack(const std::string& text) override;
    void OnSave() override;

    double lastSpT = -1;  ///< seconds since the last timed interstitial; -1: none yet

private:
    ADData NewRecord() const override { return {.lastShowCupInsertADT = -1000, .culLevelNumHaveGS = -1}; }
};

}  // namespace watersort
