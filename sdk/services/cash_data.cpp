#include "sdk/services/cash_data.h"

#include "engine/core/clock.h"
#include "engine/core/json.h"
#include "engine/core/random.h"
#include "framework/files/file_manager.h"
#include "framework/files/game_path.h"

namespace sdk {

namespace {
std::string Path() { return GamePath::Instance().UserDataPath + "GlobalCashData.txt"; }
}  // namespace

CashDataUtility::CashDataUtility() {
    if (const std::optional<std::string> text = FileManager::ReadFile(Path())) {
        std::string reason = "it is no object";
        if (std::optional<GlobalCashData> read = ReadRecord<GlobalCashData>(*text, &reason))
            SDKGlobalCashData = std::move(*read);
        else
            FileManager::SetAside(Path(), reason);
    }
    if (!SDKGlobalCashData.dev_id.empty()) return;
    Random& random = Random::Shared();
    SDKGlobalCashData.dev_id = fmt::format("{:016x}{:016x}{}", random(), random(), Clock::WallTime());
    SaveGlobalCashData();
}

void CashDataUtility::SaveGlobalCashData() const { FileManager::SaveFile(Path(), ToJson(SDKGlobalCashData).dump()); }

}  // namespace sdk
