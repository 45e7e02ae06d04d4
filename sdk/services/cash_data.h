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

/// What the bridge remembers of one game.
struct CashData {
    std::vector<GuideCashData> StartguideCount, CompleteguideCount;
    std::vector<std::string> OnceReportKeys;  ///< events that are told once, and were
    std::vector<std::string> OnceReportEvent, EventReportQueue, EventReportFailQueue;  ///< only the files have them

    /// The guide's entry in one of the lists, which gets one when there is none.
    static GuideCashData& GetGuideCashData(int guideId, std::vector<GuideCashData>& list);
};
DESCRIBE(CashData, StartguideCount, CompleteguideCount, OnceReportKeys, OnceReportEvent, EventReportQueue,
         EventReportFailQueue)

/// What it remembers of all games.
struct GlobalCashData {
    std::vector<std::string> GameIsplayed;
    std::string lastGameName;
    std::string dev_id;  ///< drawn once for this installation
};
DESCRIBE(GlobalCashData, GameIsplayed, lastGameName, dev_id)

/// Keeps both in readable files beside the player's data.
class CashDataUtility : public Single<CashDataUtility> {
public:
    /// Draws the number of the installation when there is none yet.
    CashDataUtility();

    CashData SDKCashData;
    GlobalCashData SDKGlobalCashData;

    /// A game has started, and its record is the one that counts.
    void LoadCashData();
    void SaveCashData() const;
    void SaveGlobalCashData() const;

    /// True when the game tells this event for the first time.
    bool MarkReported(std::string_view event);

private:
    std::string game;  ///< whose record it is
};

}  // namespace sdk
