#pragma once
#include "sdk/host/installation.h"
#include "sdk/host/platform_file.h"

#include <string>
#include <string_view>

namespace sdk {

/// Where codes are redeemed: those of the platform's file, each once on this installation. An answer is what the games
/// hear of: {"code": 1, "msg": ...}, and another code when it is refused.
class RedeemDesk {
public:
    RedeemDesk(PlatformFile& file, Installation& installation) : file(file), installation(installation) {}

    /// For which codes there are.
    std::string List() const;
    /// One that can still be used.
    std::string CodeFor(std::string_view id) const;
    std::string Check(std::string_view code) const;
    std::string Use(std::string_view id, std::string_view code);

private:
    const RedeemCode* Find(std::string_view code) const;

    PlatformFile& file;
    Installation& installation;
};

}  // namespace sdk
