#pragma once
#include "common/base/single_class.h"
#include "framework/settings/app_setting.h"
#include "watersort/base/switches/features.h"

#include <string>
#include <string_view>
#include <utility>

namespace watersort {

/// The features that are switched on. To add one, write a line in the list FLOW of content/watersort/tables/make and
/// run that program. The two fields of this struct are calculated from other switches.
struct CurProcessData : ProcessSwitches {
    bool isOpenThreeRatioCtrl = false;  ///< the pour speed can be changed, in the settings or in a level
    bool isOpenEndlessModel = false;    ///< the build has one of the two endless modes
};
CurProcessData ReadProcess(const ProcessDyConfig& row);

/// Decides which features, modes and variants this build has.
class ProcessControl : public SingleClass<ProcessControl> {
public:
    /// Applies row 2001 of ProcessDyConfig. Called when the tables have been read.
    void InitChannelData();

    CurProcessData curProcessData;
    ProcessDyConfig curDyProcessConfig;  ///< the active row of ProcessDyConfig: a copy, which can be changed

    EReleasePlatform platform = EReleasePlatform::None;
    bool IsGooglePlatform() const { return platform == EReleasePlatform::RPGoogle; }
    std::pair<int, int> channelInfo;  ///< the store that the application comes from, and the sales channel within it

    /// Whether the heads in races have different frames. Otherwise all have the same one.
    bool RaceModelNeedFrame() const { return !curProcessData.isShowRank; }
    float CupSpeedRatioBase() const { return float(curDyProcessConfig.cupBaseSpRatio) / 100; }
    std::string ExitGameBtnNameInSet() const;
    std::string_view RearrIconName() const;
    std::string_view RestartIconName() const;

    /// Returns the fixed value that overrides an online parameter, or an empty string.
    std::string GetIsOpenOnline(const OnlineValueConfig& parameter) const;

private:
    void ApplyLevelListControl();
};

/// The features that are switched on: `if (Features().isOpenSkipLevel) ...`
inline const CurProcessData& Features() { return ProcessControl::Instance().curProcessData; }

}  // namespace watersort
