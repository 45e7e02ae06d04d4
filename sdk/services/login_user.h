#pragma once
#include "engine/core/describe.h"
#include "sdk/sdk.h"

#include <optional>
#include <string>
#include <string_view>

namespace sdk {

/// The platform's data about the logged-in player. Passwords and device ids are not kept.
struct LoginUserData {
    std::string userId, userName, nickName, icon, phone, age, gender, email, type, openId, unionId, qq_vipLevel,
        qq_yellowVipLevel, city, province, country, lon, lat, app_version, app_name, plat, ext;

    /// Parses the platform's format "{userId=7, city=Ulm}". If a name occurs twice, its first value counts. Values
    /// can't contain commas.
    static std::optional<LoginUserData> Parse(std::string_view userInfo);

    // ---- saved on the device, encrypted with a key of this installation

    static std::optional<LoginUserData> Load();
    void Save() const;
    static void Forget();
};
DESCRIBE(LoginUserData, userId, userName, nickName, icon, phone, age, gender, email, type, openId, unionId, qq_vipLevel,
         qq_yellowVipLevel, city, province, country, lon, lat, app_version, app_name, plat, ext)

}  // namespace sdk
