#pragma once
#include "engine/core/describe.h"
#include "engine/core/session.h"
#include "sdk/sdk.h"

#include <string>
#include <vector>

namespace sdk {

/// How often a guide was begun or finished.
struct GuideCashData {
    int guideId = 0, count = 0;
};
DESCRIBE(GuideCashData, guideId, count)

/// Saved data of the SDK for one game.
struct CashData {
    std::vector<GuideCashData> StartguideCount, CompleteguideCount;
    std::vector<std::string> OnceReportKeys;  ///< one-time events that have already been reported
    std::vector<std::string> OnceReportEvent, EventReportQueue, EventReportFailQueue;  ///< unused, but in saved files

    /// Returns the guide's entry in the list, which is added if it is missing.
    static GuideCashData& GetGuideCashData(int guideId, std::vector<GuideCashData>& list);
};
DESCRIBE(CashData, StartguideCount, CompleteguideCount, OnceReportKeys, OnceReportEvent, EventReportQueue,
         EventReportFailQueue)

/// Saved data of the SDK for all games together.
struct GlobalCashData {
    std::vector<std::string> GameIsplayed;
    std::string lastGameName;
    std::string dev_id;  ///< random id, generated once per installation
};
DESCRIBE(GlobalCashData, GameIsplayed, lastGameName, dev_id)

/// Keeps the SDK's saved data in readable files beside the player's data: one for the running game, one for all games.
class CashDataUtility : public Single<CashDataUtility> {
public:
    /// Reads the data for all games, and generates the random id of this installation if there is none yet.
    CashDataUtility();

    CashData SDKCashData;
    GlobalCashData SDKGlobalCashData;

    /// Loads the record of the game that has just started.
    void LoadCashData();
    void SaveCashData() const;
    void SaveGlobalCashData() const;

    /// Marks an event of the running game as reported. Returns false if it already was.
    bool MarkReported(std::string_view event);

private:
    std::string game;  ///< the game that SDKCashData belongs to
};

}  // namespace sdk
