#pragma once
#include "sdk/host/installation.h"
#include "sdk/host/platform_file.h"

#include <string>
#include <string_view>

namespace sdk {

/// Redeems the codes of the platform file, each once per installation. The functions return the JSON that the games
/// receive: {"code": 1, "msg": ...}, or another code if the request is refused.
class RedeemDesk {
public:
    RedeemDesk(PlatformFile& file, Installation& installation) : file(file), installation(installation) {}

    /// Returns the ids and names of all activities that have valid codes.
    std::string List() const;
    /// Returns a code of the activity `id` that is valid and not redeemed yet.
    std::string CodeFor(std::string_view id) const;
    std::string Check(std::string_view code) const;
    std::string Use(std::string_view id, std::string_view code);

private:
    const RedeemCode* Find(std::string_view code) const;

    PlatformFile& file;
    Installation& installation;
};

}  // namespace sdk
