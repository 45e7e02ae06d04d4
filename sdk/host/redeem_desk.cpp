#include "sdk/host/redeem_desk.h"

#include "engine/core/json.h"

#include <algorithm>
#include <map>

namespace sdk {

namespace {
std::string Grant(const std::string& message) { return Json{{"code", 1}, {"msg", message}}.dump(); }
std::string Refuse(std::string_view reason) { return Json{{"code", 0}, {"msg", reason}}.dump(); }
}  // namespace

std::string RedeemDesk::List() const {
    std::map<int, std::string> names;  // several codes may be for the same
    for (const RedeemCode& each : file.RedeemCodes()) names.try_emplace(each.id, each.name);
    Json list = Json::array();
    for (const auto& [id, name] : names) list.push_back({{"id", id}, {"name", name}});
    return Grant(list.dump());
}

std::string RedeemDesk::CodeFor(std::string_view id) const {
    for (const RedeemCode& each : file.RedeemCodes())
        if (std::to_string(each.id) == id) return Grant(each.code);
    return Refuse("unknown");
}

const RedeemCode* RedeemDesk::Find(std::string_view code) const {
    const std::vector<RedeemCode>& codes = file.RedeemCodes();  // the next look may read them anew
    const auto found = std::ranges::find(codes, code, &RedeemCode::code);
    return code.empty() || found == codes.end() ? nullptr : &*found;
}

std::string RedeemDesk::Check(std::string_view code) const {
    const RedeemCode* found = Find(code);
    if (!found) return Refuse("unknown");
    return installation.IsRedeemed(found->code) ? Refuse("used") : Grant(ToJson(*found).dump());
}

std::string RedeemDesk::Use(std::string_view id, std::string_view code) {
    const RedeemCode* found = Find(code);
    if (!found || std::to_string(found->id) != id) return Refuse("unknown");
    return installation.Redeem(found->code) ? Grant("") : Refuse("used");
}

}  // namespace sdk
