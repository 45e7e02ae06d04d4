#pragma once
#include "engine/core/args.h"
#include "engine/core/describe.h"
#include "framework/controllers/control_base.h"
#include "framework/data/record_manager.h"
#include "watersort/base/tools/normal_time_helper.h"

#include <cstdint>

namespace watersort {

struct ThreeRatioUIData {
    int curTimeCount = 0;      ///< seconds that are left of the tripled pour speed
    int64_t lastTimeSpan = 0;  ///< timestamp in ms at which the tripled speed was interrupted; 0: not interrupted
    bool isUnlock = false;
    int curRatio = 1;  ///< pour speed that the player has chosen in the settings: 1 to 3 times the normal one
};
DESCRIBE(ThreeRatioUIData, curTimeCount, lastTimeSpan, isUnlock, curRatio)

class ThreeRatioUIManager : public RecordManager<ThreeRatioUIData> {
public:
    ThreeRatioUIManager() : RecordManager("ThreeRatioUIManager") {}
};

/// The pour speed. In some variants the player chooses it in the settings. In others a video triples it for some
/// minutes, which also pass while the game is closed.
class ThreeRatioUIControl : public ControlBase<ThreeRatioUIControl>, public IControl {
public:
    void OnInit() override;
    void OnDispose() override;

    /// Returns the current factor for the speed of pours.
    int Factor() const;
    int CurRatio() const { return Data().curRatio; }
    /// Sets and saves the pour speed that the player has chosen: 1 to 3 times the normal one.
    void OpenThreeRatio(int ratio);

    // ---- the boost

    bool IsUnlock() const;
    /// Unlocks the offer to triple the speed if the player has passed SettingConfig::ThreeRatioUnlockLevel.
    void CheckUnlockThreeRatioModel();
    int CurTimeCount() const { return Data().curTimeCount; }
    void AddTimeCount(int seconds);

private:
    ThreeRatioUIData& Data() const;
    void OnGamePause(const Args* args);
    void Tick();
    void Pause();
    void Resume();
    void Apply();

    NormalTimeHelper secondTimer{TimeType::EverySec};
};

}  // namespace watersort
