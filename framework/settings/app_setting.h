#pragma once
#include "engine/core/names_in_code.h"
#include "engine/core/session.h"
#include "framework/framework.h"

#include <string>

namespace framework {

enum class EReleasePlatform { None, RPAndroid, RPGoogle, RPIOS, RPWebGL, RPWebGL_WX, RPWebGL_DY };
constexpr auto NamesOf(EReleasePlatform) { return NamesInCode<EReleasePlatform>(); }

/// Global settings of the running application; not saved.
class AppSetting : public Single<AppSetting> {
public:
    static constexpr int BundleOffset = 512;  ///< meaningless bytes at the start of an encrypted bundle

    std::string MineGameName;  ///< name of the running game, and of its folder
    std::string mineGameModelName = "None";
    int GameId = 0;

    bool IsGameColletion = false;   ///< true if the application contains several games
    bool IsVersionPackage = false;  ///< a build for review: hides everything meant for developers
    bool IsIgnoreSDK = false;       ///< true to run without the platform
    EReleasePlatform EPlatformType = EReleasePlatform::RPAndroid;

    std::string appBuildTestApkVer;  ///< build version shown in the debug windows

    // ---- set when the screen is adapted

    bool IsPortrait = false;
    bool isHeightCtrWidthFixedWidth = true;
    bool IsBangs = false;  ///< true if the screen has a notch
    float BangsPixel = 0;
};

}  // namespace framework
