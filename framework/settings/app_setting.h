#pragma once
#include "engine/core/names_in_code.h"
#include "engine/core/session.h"
#include "framework/framework.h"

#include <string>

namespace framework {

enum class EReleasePlatform { None, RPAndroid, RPGoogle, RPIOS, RPWebGL, RPWebGL_WX, RPWebGL_DY };
constexpr auto NamesOf(EReleasePlatform) { return NamesInCode<EReleasePlatform>(); }

/// What holds for the whole application while it runs.
class AppSetting : public Single<AppSetting> {
public:
    static constexpr int BundleOffset = 512;  ///< bytes in front of a bundle that mean nothing

    std::string MineGameName;  ///< the running game; names its folder
    std::string mineGameModelName = "None";
    int GameId = 0;

    bool IsGameColletion = false;   ///< several games in one application
    bool IsVersionPackage = false;  ///< a build for review: nothing of the developers shows
    bool IsIgnoreSDK = false;       ///< the platform isn't there
    EReleasePlatform EPlatformType = EReleasePlatform::RPAndroid;

    std::string appBuildTestApkVer;  ///< of a build for testers

    // ---- found when the screen is adapted

    bool IsPortrait = false;
    bool isHeightCtrWidthFixedWidth = true;
    bool IsBangs = false;  ///< the screen has a notch
    float BangsPixel = 0;
};

}  // namespace framework
