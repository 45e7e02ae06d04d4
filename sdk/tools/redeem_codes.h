#pragma once
#include "engine/core/handlers.h"
#include "engine/core/session.h"
#include "sdk/bridge/payload.h"

#include <optional>
#include <string>
#include <vector>

namespace sdk {

/// An activity for which codes can be redeemed.
struct CDKActivity {
    int id = 0;
    std::string name;
};

/// Data of a redeem code, such as its reward and the dates between which it is valid.
struct CDKInfo {
    int id = 0, rewardType = 0, status = 0;
    std::string codeType, createTime, dateType, deviceId, endDate, extraParam, name, startDate;
};

/// Results of the requests SDKToolOperations::Redeem...: each event passes the platform's result code, 1 for success,
/// and then the requested data.
class RedeemCodes : public Tracked, public Single<RedeemCodes> {
public:
    RedeemCodes();

    Handlers<int, const std::optional<std::vector<CDKActivity>>&> ActivitiesListed;
    Handlers<int, const std::string&> CodeMade;
    Handlers<int, const std::optional<CDKInfo>&> CodeChecked;
    Handlers<int, const std::string&> CodeUsed;

private:
    void OnActivities(const Payload& data);
    void OnMade(const Payload& data) { CodeMade(data.Number("code"), data.Text("msg")); }
    void OnChecked(const Payload& data);
    void OnUsed(const Payload& data) { CodeUsed(data.Number("code"), data.Text("msg")); }
};

}  // namespace sdk
