#pragma once
#include "engine/core/args.h"
#include "engine/core/describe.h"
#include "framework/controllers/control_base.h"
#include "framework/data/record_manager.h"
#include "watersort/base/tools/normal_time_helper.h"

#include <cstdint>

namespace watersort {

struct ThreeRatioUIData {
    int curTimeCount = 0;      ///< seconds that are left of a boost
    int64_t lastTimeSpan = 0;  ///< when it was interrupted, in ms; 0: it is not
    bool isUnlock = false;
    int curRatio = 1;  ///< the factor that the player has chosen
};
DESCRIBE(ThreeRatioUIData, curTimeCount, lastTimeSpan, isUnlock, curRatio)

class ThreeRatioUIManager : public RecordManager<ThreeRatioUIData> {
public:
    ThreeRatioUIManager() : RecordManager("ThreeRatioUIManager") {}
};

/// How fast tubes pour. In some variants the player chooses it in the settings, in others a video makes it three times
/// as fast for some minutes, which also pass while the game is away.
class ThreeRatioUIControl : public ControlBase<ThreeRatioUIControl>, public IControl {
public:
    void OnInit() override;
    void OnDispose() override;

    /// What pours are to be multiplied by at the moment.
    int Factor() const;
    int CurRatio() const { return Data().curRatio; }
    /// The player chooses.
    void OpenThreeRatio(int ratio);

    // ---- the boost

    bool IsUnlock() const;
    /// The player may have come far enough.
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
