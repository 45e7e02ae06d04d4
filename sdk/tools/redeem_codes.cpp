/*
 * Turns the platform's answers about redeem codes into typed events. The constructor subscribes
 * one handler for each kind of answer, so the object has to exist before an answer arrives. Each
 * handler reads the result code first and then raises its event with the data.
 */
#include "sdk/tools/redeem_codes.h"

#include "sdk/bridge/platform_answers.h"

namespace sdk {

RedeemCodes::RedeemCodes() {
    PlatformAnswers::Listen("redeemGetAllInfoCallback", Bind<&RedeemCodes::OnActivities>(this));
    PlatformAnswers::Listen("redeemGetCodeCallback", Bind<&RedeemCodes::OnMade>(this));
    PlatformAnswers::Listen("redeemVerifyCodeCallback", Bind<&RedeemCodes::OnChecked>(this));
    PlatformAnswers::Listen("redeemOffCodeCallback", Bind<&RedeemCodes::OnUsed>(this));
}

void RedeemCodes::OnActivities(const Payload& data) {
    const int code = data.Number("code");
    // Failures are passed on with the platform's code and no data, so listeners can tell a failed
    // request from an empty list.
    if (code != 1) return ActivitiesListed(code, std::nullopt);
    const std::optional<std::vector<Payload>> list = data.List("msg");
    // A success without a list is rejected and raises no event, so a listener that waits for one
    // hears nothing.
    if (!list) return PlatformAnswers::Reject("redeemGetAllInfoCallback", "it contains no list of activities");
    std::vector<CDKActivity> activities;
    for (const Payload& each : *list) activities.push_back({each.Number("id"), each.Text("name")});
    ActivitiesListed(code, activities);
}

void RedeemCodes::OnChecked(const Payload& data) {
    const int code = data.Number("code");
    // The details are read only after a success; for other codes listeners get the code alone.
    if (code != 1) return CodeChecked(code, std::nullopt);
    const Payload info = data.Object("msg");
    CodeChecked(code, CDKInfo{.id = info.Number("id"),
                              .rewardType = info.Number("rewardType"),
                              .status = info.Number("status"),
                              .codeType = info.Text("codeType"),
                              .createTime = info.Text("createTime"),
                              .dateType = info.Text("dateType"),
                              .deviceId = info.Text("deviceId"),
                              .endDate = info.Text("endDate"),
                              .extraParam = info.Text("extraParam"),
                              .name = info.Text("name"),
                              .startDate = info.Text("startDate")});
}

}  // namespace sdk
