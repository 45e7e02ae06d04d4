#pragma once
#include "engine/core/describe.h"
#include "engine/core/session.h"
#include "engine/core/task.h"
#include "sdk/sdk.h"

#include <string>
#include <string_view>
#include <vector>

namespace sdk {

/// Table row with the test addresses of a game's service for one purpose.
struct DomainConfig {
    std::string id;
    std::string GN;  ///< name of the game
    std::string BN;  ///< purpose of the service
    std::string D, TD, RD;
};
DESCRIBE(DomainConfig, id, GN, BN, D, TD, RD)

enum class DType { RD = 1, TD, RTD };

/// Addresses of services while test domains are switched on. The table is downloaded from the address in the setting
/// "domains.address".
class DomainTable : public Single<DomainTable> {
public:
    void LoadDomainConfig();
    /// Returns the address of the last matching row, or an empty string if there is none.
    std::string GetDomain(std::string_view game, DType type, std::string_view purpose) const;

private:
    Task<> Read(std::string address);
    std::vector<DomainConfig> rows;
    TaskScope tasks;
};

}  // namespace sdk
