#pragma once
#include "engine/core/delegate.h"
#include "engine/core/session.h"
#include "sdk/bridge/operations.h"
#include "sdk/bridge/payload.h"

#include <optional>
#include <string>
#include <utility>

namespace sdk {

/// How the platform has classified this installation for A/B tests.
struct ChannelInfo {
    std::string chnlAzb, chnlAb, chnlFlag, chnlCountry;
};

/// Facts about the application and its sales channel, and online parameters:
///
///     const std::string value = AppInfoManager::GetOnlineConfigParams("EnShare");   // empty: not configured
///
/// Online parameters aren't cached: each call asks the platform. Callers provide their own defaults.
class AppInfoManager : public Tracked, public Single<AppInfoManager>, public AppInfoOperations {
public:
    AppInfoManager();

    /// Returns the store that the application comes from, 1 to 6 or 0 if unknown, and the number of the sales channel
    /// within that store.
    std::pair<int, int> GetAppChannel_Override() const;
    /// Returns how the platform has classified this installation for A/B tests. The platform is asked only once.
    const ChannelInfo& GetChannelInfoStatic_Override();

    /// Passes a two-letter country code to the callback, determined online or else from the device. Only the most
    /// recent callback is called.
    void GetOnlineOsCountryCode_Override(Delegate<void(const std::string&)> callback);

    /// Tells the platform the id of the running game. An id outside 3000 to 5000 is also sent, but logged and shown as
    /// an error.
    void SetGameId(int gameId) const;

    /// A random id that the application has generated for this installation.
    const std::string& Dev_ID() const;

private:
    void OnCountryCode(const Payload& data);

    Delegate<void(const std::string&)> countryCallback;
    std::optional<ChannelInfo> channelInfo;
};

}  // namespace sdk
