#pragma once
#include "engine/core/describe.h"
#include "engine/core/session.h"
#include "sdk/sdk.h"

#include <string>
#include <vector>

namespace sdk {

/// What the bridge remembers of all games.
struct GlobalCashData {
    std::vector<std::string> GameIsplayed;
    std::string lastGameName;
    std::string dev_id;  ///< drawn once for this installation
};
DESCRIBE(GlobalCashData, GameIsplayed, lastGameName, dev_id)

class CashDataUtility : public Single<CashDataUtility> {
public:
    /// Reads the file, and draws the number of the installation when there is none yet.
    CashDataUtility();

    GlobalCashData SDKGlobalCashData;
    void SaveGlobalCashData() const;
};

}  // namespace sdk
