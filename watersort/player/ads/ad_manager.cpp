/*
 * Converts the time since the last timed interstitial between the saved whole milliseconds and the
 * seconds used in the game.
 */
#include "watersort/player/ads/ad_manager.h"

#include <algorithm>
#include <climits>

namespace watersort {

void ADManager::UpdateDataCallBack(const std::string& text) {
    RecordManager::UpdateDataCallBack(text);
    // The base class has to read the record first, because `data` is the source here.
    lastSpT = data.lastShowCupInsertADT / 1000.;
}

void ADManager::OnSave() {
    // Capped at about 24.8 days, since converting a larger double to int is undefined. The mark -1
    // becomes -1000 and is restored exactly.
    data.lastShowCupInsertADT = int(std::min(lastSpT * 1000, double(INT_MAX)));
    RecordManager::OnSave();
}

}  // namespace watersort
