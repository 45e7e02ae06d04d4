/*
 * Loads and saves two records as JSON files: one for all games, read on construction, and one for
 * the running game, read by LoadCashData(). That call must come before the game's record is used
 * or saved, because it also sets which file is written.
 */
#include "sdk/services/cash_data.h"

#include "engine/core/clock.h"
#include "engine/core/json.h"
#include "engine/core/random.h"
#include "framework/files/game_path.h"
#include "framework/settings/app_setting.h"
#include "sdk/services/record_file.h"

#include <algorithm>

namespace sdk {

namespace {
std::string PathOf(std::string_view game) {
    return fmt::format("{}{}CashData.txt", GamePath::Instance().UserDataPath, game);
}
std::string GlobalPath() { return PathOf("Global"); }
}  // namespace

GuideCashData& CashData::GetGuideCashData(int guideId, std::vector<GuideCashData>& list) {
    const auto known = std::ranges::find(list, guideId, &GuideCashData::guideId);
    // A new entry starts with a count of 0. Adding one can move the list, so references returned
    // earlier for the same list may no longer be valid.
    return known == list.end() ? list.emplace_back(guideId) : *known;
}

CashDataUtility::CashDataUtility() {
    ReadRecordFile(GlobalPath(), SDKGlobalCashData);
    if (!SDKGlobalCashData.dev_id.empty()) return;
    Random& random = Random::Shared();
    SDKGlobalCashData.dev_id = fmt::format("{:016x}{:016x}{}", random(), random(), Clock::WallTime());
    // Saved at once, so that the next start finds this id instead of generating another.
    SaveGlobalCashData();
}

void CashDataUtility::LoadCashData() {
    game = AppSetting::Instance().MineGameName;
    // Reset first, so that nothing of the previous game remains if the new one has no file yet.
    SDKCashData = {};
    ReadRecordFile(PathOf(game), SDKCashData);
}

void CashDataUtility::SaveCashData() const { FileManager::SaveFile(PathOf(game), ToJson(SDKCashData).dump()); }
void CashDataUtility::SaveGlobalCashData() const {
    FileManager::SaveFile(GlobalPath(), ToJson(SDKGlobalCashData).dump());
}

bool CashDataUtility::MarkReported(std::string_view event) {
    std::vector<std::string>& reported = SDKCashData.OnceReportKeys;
    if (std::ranges::find(reported, event) != reported.end()) return false;
    reported.emplace_back(event);
    // Written before the caller learns that it may report, so a crash afterwards can't lead to a
    // second report.
    SaveCashData();
    return true;
}

}  // namespace sdk
