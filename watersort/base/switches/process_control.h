#pragma once
#include "common/base/single_class.h"
#include "framework/settings/app_setting.h"
#include "watersort/base/switches/features.h"

#include <string>
#include <string_view>
#include <utility>

namespace watersort {

/// The features that run. Each is a line in the list FLOW of content/watersort/tables/make, and known here after that
/// has run; two follow from others.
struct CurProcessData : ProcessSwitches {
    bool isOpenThreeRatioCtrl = false;  ///< in the settings or in a level
    bool isOpenEndlessModel = false;    ///< in one of its forms
};
CurProcessData ReadProcess(const ProcessDyConfig& row);

/// Decides which features, modes and variants this build has.
class ProcessControl : public SingleClass<ProcessControl> {
public:
    /// Puts the row 2001 of the table in force. Called when the tables are read.
    void InitChannelData();

    CurProcessData curProcessData;
    ProcessDyConfig curDyProcessConfig;  ///< may be changed here; the table stays as it was

    EReleasePlatform platform = EReleasePlatform::None;
    bool IsGooglePlatform() const { return platform == EReleasePlatform::RPGoogle; }
    std::pair<int, int> channelInfo;  ///< the shop that sold the application, and its number there

    /// Racers wear picture frames in place of flags.
    bool RaceModelNeedFrame() const { return !curProcessData.isShowRank; }
    float CupSpeedRatioBase() const { return float(curDyProcessConfig.cupBaseSpRatio) / 100; }
    std::string ExitGameBtnNameInSet() const;
    std::string_view RearrIconName() const;
    std::string_view RestartIconName() const;

    /// The fixed value that goes before an online parameter; empty when there is none.
    std::string GetIsOpenOnline(const OnlineValueConfig& parameter) const;

private:
    void ApplyLevelListControl();
};

/// The features that run: `if (Features().isOpenSkipLevel) ...`
inline const CurProcessData& Features() { return ProcessControl::Instance().curProcessData; }

}  // namespace watersort
