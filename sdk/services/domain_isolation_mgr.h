#pragma once
#include "engine/core/describe.h"
#include "engine/core/session.h"
#include "sdk/sdk.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace sdk {

/// The servers that a build uses, from its file "Domain": one for each purpose of each game, and those that all share.
struct GameDonmainInfo {
    struct Domain {
        std::string biz, domain;
    };
    struct Game {
        std::string game_key;
        std::vector<Domain> domains;
    };
    struct Publisher {
        std::string keyword, name, domain;
    };

    Publisher publish;
    std::vector<Game> game;
    std::map<std::string, Domain> sdk;
};
DESCRIBE(GameDonmainInfo::Domain, biz, domain)
DESCRIBE(GameDonmainInfo::Game, game_key, domains)
DESCRIBE(GameDonmainInfo::Publisher, keyword, name, domain)
DESCRIBE(GameDonmainInfo, publish, game, sdk)

class DomainIsolationMgr : public Single<DomainIsolationMgr> {
public:
    DomainIsolationMgr();

    /// Empty, with a line, when the build names none. Without a purpose it is "default".
    std::string GetGameDonmain(std::string_view game, std::string_view purpose = "") const;
    std::string GetSDKDomain(std::string_view purpose) const;
    /// Where the publisher's privacy policy lies.
    const std::string& GetPubliish() const { return info.publish.domain; }

private:
    GameDonmainInfo info;
};

}  // namespace sdk
