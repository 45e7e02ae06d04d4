#pragma once
#include "engine/core/describe.h"
#include "engine/core/session.h"
#include "engine/core/task.h"
#include "sdk/sdk.h"

#include <string>
#include <string_view>
#include <vector>

namespace sdk {

/// The addresses of a game's service for one purpose, for tests.
struct DomainConfig {
    std::string id;
    std::string GN;  ///< game
    std::string BN;  ///< purpose
    std::string D, TD, RD;
};
DESCRIBE(DomainConfig, id, GN, BN, D, TD, RD)

enum class DType { RD = 1, TD, RTD };

/// Where services are reached while test domains are switched on. The table lies where the setting "domains.address"
/// says.
class DomainTable : public Single<DomainTable> {
public:
    void LoadDomainConfig();
    /// Of several rows the last one counts; empty without one.
    std::string GetDomain(std::string_view game, DType type, std::string_view purpose) const;

private:
    Task<> Read(std::string address);
    std::vector<DomainConfig> rows;
    TaskScope tasks;
};

}  // namespace sdk
