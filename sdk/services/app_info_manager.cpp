/*
 * Answers questions about the sales channel, the test groups and the country of this installation,
 * on top of the platform's raw operations. Channel and groups are returned directly, while a
 * country code comes through a platform answer that the constructor subscribes to.
 */
#include "sdk/services/app_info_manager.h"

#include "engine/core/strings.h"
#include "framework/log/c_log.h"
#include "sdk/bridge/platform_answers.h"
#include "sdk/services/cash_data.h"

namespace sdk {

AppInfoManager::AppInfoManager() {
    PlatformAnswers::Listen("OnlineIsoCountryCodeCallback", Bind<&AppInfoManager::OnCountryCode>(this));
}

// The first shop name found in the channel decides, and the rest of the text is the number:
// "huawei12" gives {4, 12}. A rest that isn't a number counts as 0, so "vivo" gives {2, 0}.
std::pair<int, int> AppInfoManager::GetAppChannel_Override() const {
    constexpr std::string_view shops[] = {"oppo", "vivo", "xiaomi", "huawei", "google", "toutiao"};
    const std::string channel = GetAppChannel();
    for (int i = 0; i < int(std::size(shops)); ++i)
        if (channel.find(shops[i]) != std::string::npos)
            return {i + 1, ParseNumber<int32_t>(ReplaceAll(channel, shops[i], "")).value_or(0)};
    return {0, 0};
}

const ChannelInfo& AppInfoManager::GetChannelInfoStatic_Override() {
    if (!channelInfo) {
        const Payload info(GetChannelInfoStatic());
        channelInfo = {info.Text("chnlAzb"), info.Text("chnlAb"), info.Text("chnlFlag"), info.Text("chnlCountry")};
    }
    return *channelInfo;
}

void AppInfoManager::GetOnlineOsCountryCode_Override(Delegate<void(const std::string&)> callback) {
    countryCallback = std::move(callback);
    GetOnlineOsCountryCode();
}

void AppInfoManager::OnCountryCode(const Payload& data) {
    const std::string code = data.Text("result");
    // The copy keeps the running callback intact if it asks for the country again and so replaces
    // `countryCallback`.
    const Delegate<void(const std::string&)> callback = countryCallback;
    callback(code.empty() ? GetOsCountryCode() : code);
}

void AppInfoManager::SetGameId(int gameId) const {
    if (gameId < 3000 || gameId > 5000) {
        const std::string fault = fmt::format("GameID=[{}]错误", gameId);
        CLog::Error(fault);
        SDKToolOperations::ShowToast(fault);
    }
    AppInfoOperations::SetGameId(gameId);
}

const std::string& AppInfoManager::Dev_ID() const { return CashDataUtility::Instance().SDKGlobalCashData.dev_id; }

}  // namespace sdk
