/*
 * Answers the games' requests about codes from two sources: the platform file says which codes
 * exist and when they apply, and the installation remembers which ones are used. Looking up and
 * checking record nothing; only Use() marks a code, as its last step.
 */
#include "sdk/host/redeem_desk.h"

#include "engine/core/clock.h"
#include "engine/core/json.h"

#include <algorithm>
#include <map>

namespace sdk {

namespace {
std::string Grant(const std::string& message) { return Json{{"code", 1}, {"msg", message}}.dump(); }
std::string Refuse(std::string_view reason) { return Json{{"code", 0}, {"msg", reason}}.dump(); }

/// Whether the code is valid now. Dates without a time include the whole first and last day.
bool IsInForce(const RedeemCode& code) {
    const std::tm local = Clock::ToLocal(Clock::WallTime());
    char text[sizeof "2027-01-31 23:59:59"];
    const std::string_view now(text, std::strftime(text, sizeof text, "%F %T", &local));
    // Compares text, with the current time cut to the length of each limit: the end 2027-01-31
    // still holds at 23:59:59, and 2027-01-31 18:00 holds until 18:00:59. A limit of length 0
    // passes. This needs dates with leading zeros.
    return now.substr(0, code.startDate.size()) >= code.startDate && now.substr(0, code.endDate.size()) <= code.endDate;
}
}  // namespace

std::string RedeemDesk::List() const {
    std::map<int, std::string> names;  // several codes may belong to the same activity
    for (const RedeemCode& each : file.RedeemCodes())
        if (IsInForce(each)) names.try_emplace(each.id, each.name);
    Json list = Json::array();
    for (const auto& [id, name] : names) list.push_back({{"id", id}, {"name", name}});
    return Grant(list.dump());
}

// The id is compared as text, so "07" doesn't match 7.
std::string RedeemDesk::CodeFor(std::string_view id) const {
    for (const RedeemCode& each : file.RedeemCodes())
        if (std::to_string(each.id) == id && IsInForce(each) && !installation.IsRedeemed(each.code))
            return Grant(each.code);
    return Refuse("unknown");
}

// The pointer leads into the platform file's own list, so callers must finish with it before they
// ask the file for anything else.
const RedeemCode* RedeemDesk::Find(std::string_view code) const {
    const std::vector<RedeemCode>& codes = file.RedeemCodes();  // called once: each call may read the file again
    const auto found = std::ranges::find(codes, code, &RedeemCode::code);
    return code.empty() || found == codes.end() ? nullptr : &*found;
}

std::string RedeemDesk::Check(std::string_view code) const {
    const RedeemCode* found = Find(code);
    if (!found) return Refuse("unknown");
    if (!IsInForce(*found)) return Refuse("out of date");
    return installation.IsRedeemed(found->code) ? Refuse("used") : Grant(ToJson(*found).dump());
}

std::string RedeemDesk::Use(std::string_view id, std::string_view code) {
    const RedeemCode* found = Find(code);
    if (!found || std::to_string(found->id) != id) return Refuse("unknown");
    if (!IsInForce(*found)) return Refuse("out of date");
    return installation.Redeem(found->code) ? Grant("") : Refuse("used");
}

}  // namespace sdk
