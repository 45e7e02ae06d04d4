#pragma once
#include "framework/data/record_manager.h"
#include "watersort/watersort.h"

namespace watersort {

/// What the rules of interstitials count.
struct ADData {
    int lastShowCupInsertADT = 0;  ///< ms since the last timed one; -1000: there was none yet
    int culLevelNumHaveGS = 0;     ///< level ends since the last one at a level end; -1: there was none yet
    int culLevelNumHaveStart = 0;  ///< level starts since the last one for completed tubes
    int culComCupNum = 0;          ///< tubes completed since the last one in an endless run
};
DESCRIBE(ADData, lastShowCupInsertADT, culLevelNumHaveGS, culLevelNumHaveStart, culComCupNum)

/// Keeps those counters, and the time since the last timed interstitial.
class ADManager : public RecordManager<ADData> {
public:
    ADManager() : RecordManager("ADManager") {}
    void UpdateDataCallBack(const std::string& text) override;
    void OnSave() override;

    double lastSpT = -1;  ///< seconds; -1: there was none yet

private:
    ADData NewRecord() const override { return {.lastShowCupInsertADT = -1000, .culLevelNumHaveGS = -1}; }
};

}  // namespace watersort
