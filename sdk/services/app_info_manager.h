#pragma once
#include "engine/core/delegate.h"
#include "engine/core/session.h"
#include "sdk/bridge/operations.h"
#include "sdk/bridge/payload.h"

#include <optional>
#include <string>
#include <utility>

namespace sdk {

/// How the platform has sorted this installation for its trials.
struct ChannelInfo {
    std::string chnlAzb, chnlAb, chnlFlag, chnlCountry;
};

/// Facts about the application and its sales channel, and the online parameters:
///
///     const std::string value = AppInfoManager::GetOnlineConfigParams("EnShare");   // empty: not configured
///
/// The platform is asked again each time; every caller has a default of its own.
class AppInfoManager : public Tracked, public Single<AppInfoManager>, public AppInfoOperations {
public:
    AppInfoManager();

    /// The shop that sold the application, from 1 to 6 (0: none of those known), and its number there.
    std::pair<int, int> GetAppChannel_Override() const;
    /// Asked for once.
    const ChannelInfo& GetChannelInfoStatic_Override();

    /// Two letters, from the network or else from the device. The last one who asked is answered.
    void GetOnlineOsCountryCode_Override(Delegate<void(const std::string&)> callback);

    /// Ids outside 3000..5000 are an error, which is shown; they are set all the same.
    void SetGameId(int gameId) const;

    /// A number that the application has drawn for this installation.
    const std::string& Dev_ID() const;

private:
    void OnCountryCode(const Payload& data);

    Delegate<void(const std::string&)> countryCallback;
    std::optional<ChannelInfo> channelInfo;
};

}  // namespace sdk
