#pragma once
#include "engine/core/describe.h"
#include "sdk/sdk.h"

#include <optional>
#include <string>
#include <string_view>

namespace sdk {

/// What the platform says of the player who is logged in. Passwords and numbers of devices are not kept.
struct LoginUserData {
    std::string userId, userName, nickName, icon, phone, age, gender, email, type, openId, unionId, qq_vipLevel,
        qq_yellowVipLevel, city, province, country, lon, lat, app_version, app_name, plat, ext;

    /// From the platform's "{userId=7, city=Ulm}". The first value of a name counts; a value holds no comma.
    static std::optional<LoginUserData> Parse(std::string_view userInfo);

    // ---- on the device, under a key of this installation

    static std::optional<LoginUserData> Load();
    void Save() const;
    static void Forget();
};
DESCRIBE(LoginUserData, userId, userName, nickName, icon, phone, age, gender, email, type, openId, unionId, qq_vipLevel,
         qq_yellowVipLevel, city, province, country, lon, lat, app_version, app_name, plat, ext)

}  // namespace sdk
