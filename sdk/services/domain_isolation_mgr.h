#pragma once
#include "engine/core/describe.h"
#include "engine/core/session.h"
#include "sdk/sdk.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace sdk {

/// Server addresses of a build, read from its file "Domain": one for each purpose of each game, and the shared ones.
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

    /// Returns the address of the server that a game uses for a purpose. If there is none, logs an error and returns an
    /// empty string. An empty purpose means "default".
    std::string GetGameDonmain(std::string_view game, std::string_view purpose = "") const;
    std::string GetSDKDomain(std::string_view purpose) const;
    /// Address of the publisher's privacy policy.
    const std::string& GetPubliish() const { return info.publish.domain; }

private:
    GameDonmainInfo info;
};

}  // namespace sdk
