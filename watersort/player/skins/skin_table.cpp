/*
 * Sorts the rows of the skin table into one list per kind and answers which skin is the default,
 * what a skin costs and which pictures generated gardeners use. The constructor fills the lists
 * first and looks for the defaults afterwards, because AddBackground can pass the default mark to
 * another row. The lists point to the rows of the table itself, so these must stay in place as
 * long as the lists are used. Which of two paired columns counts is looked up at each call.
 */
#include "watersort/player/skins/skin_table.h"

#include "common/tables/table.h"
#include "framework/log/c_log.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/process_config.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tools/lists.h"
#include "watersort/player/skins/skin_names.h"

#include <algorithm>

namespace watersort {

namespace {
const ProcessDyConfig& Columns() { return ProcessControl::Instance().curDyProcessConfig; }

/// The bead workshop is a background only in the variant for videos of the stick mode.
bool IsOfThisEdition(const NewSkinConfig& skin) {
    constexpr int workshop = 112;
    return skin.id != workshop || AdjustToolMono::Instance().isVideoStickModel;
}
}  // namespace

SkinTable::SkinTable() {
    for (NewSkinConfig& skin : TableOf<NewSkinConfig>()) {
        if (!IsOfThisEdition(skin)) continue;
        // The cast turns a negative kind into a huge number, so this one test catches both ends
        // before the kind is used as an index.
        if (size_t(skin.skinType) >= skins.size())
            CLog::Error(fmt::format("Error:读取皮肤配置错误：{}:{}", int(skin.skinType), skin.id));
        else if (skin.skinType == SkinType::bgSkin && !AdjustToolMono::Instance().isOpenIOS_CSK)
            AddBackground(skin);
        else
            skins[size_t(skin.skinType)].push_back(&skin);
    }
    FindDefaultSkins();
}

/// Leaves out the default background of the table, which belongs to the second layout, and makes the next one the
/// default.
void SkinTable::AddBackground(NewSkinConfig& skin) {
    // In the tables, positions and default skins use the same column, so this one decides for both.
    const bool isSecond = Columns().skinRawIndex == ComConfigNameType::Param_02;
    // Closes the gap of the background that is left out: position 2 becomes 1 and 3 becomes 2. The
    // row of the table itself is changed, so this may run only once per row.
    --(isSecond ? skin.rawIndex02 : skin.rawIndex01);
    // Has to come before the new mark is set, or the new default would be left out as well.
    if (IsDefaultSkin(skin)) return;
    if (GetSkinRawIndex(skin) == 1) (isSecond ? skin.isDefaultSkin02 : skin.isDefaultSkin01) = 1;
    skins[size_t(SkinType::bgSkin)].push_back(&skin);
}

void SkinTable::FindDefaultSkins() {
    for (size_t kind = 0; kind < skins.size(); ++kind) {
        // If several rows of a kind are marked, the first one in the table counts.
        const auto worn = std::ranges::find_if(skins[kind], [](const auto* skin) { return IsDefaultSkin(*skin); });
        if (worn != skins[kind].end())
            defaultSkins[kind] = (*worn)->id;
        else
            CLog::Error(fmt::format("Error：不存在默认皮肤配置:{}", ToName(SkinType(kind))));
    }
}

int SkinTable::GetSkinRawIndex(const NewSkinConfig& skin) {
    return Choose(Columns().skinRawIndex, skin.rawIndex01, skin.rawIndex02);
}
int SkinTable::GetSkinUnlockParam(const NewSkinConfig& skin) {
    return Choose(Columns().skinUnLockParam, skin.unlockParam01, skin.unlockParam02);
}
bool SkinTable::IsDefaultSkin(const NewSkinConfig& skin) {
    return Choose(Columns().isDefaultSkin, skin.isDefaultSkin01, skin.isDefaultSkin02) == 1;
}

std::vector<int> SkinTable::CoinPictures(SkinType kind) const {
    std::vector<int> pictures;
    for (const NewSkinConfig* skin : SkinsOf(kind))
        if (skin->unlockType == UnlockType::Coin) AddOnce(pictures, skin->resIndex);
    return pictures;
}

std::vector<std::string> SkinTable::GetAIHeadNames() const {
    std::vector<std::string> names;
    for (const int picture : CoinPictures(SkinType::headSkin)) names.push_back(HeadName(picture));
    return names;
}
std::string SkinTable::GetAIRandomHeadFrameName() const {
    const std::vector<int> pictures = CoinPictures(SkinType::headFramSkin);
    return pictures.empty() ? "" : HeadFrameName(RandomHelper::Pick(pictures));
}
std::string SkinTable::HeadFrameOf(std::string_view gardener) const {
    const std::vector<int> pictures = CoinPictures(SkinType::headFramSkin);
    // A hash of 17 with 5 pictures gives index 2. The number of pictures is part of the
    // calculation, so adding a frame for coins to the table can give a name another frame.
    return pictures.empty() ? "" : HeadFrameName(pictures[std::hash<std::string_view>()(gardener) % pictures.size()]);
}

}  // namespace watersort
