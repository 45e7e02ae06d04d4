#include "watersort/base/switches/process_control.h"

#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "sdk/services/app_info_manager.h"
#include "watersort/base/tables/config_mgr.h"

namespace watersort {

namespace {
constexpr int processInForce = 2001;

/// The value of the column that holds; empty when neither does.
template <class Value>
Value Choose(ComConfigNameType column, const Value& first, const Value& second) {
    if (column == ComConfigNameType::Param_01) return first;
    return column == ComConfigNameType::Param_02 ? second : Value();
}
int* Choose(ComConfigNameType column, int& first, int& second) { return Choose(column, &first, &second); }
}  // namespace

CurProcessData ReadProcess(const ProcessDyConfig& row) {
    const bool isInSet = row.isOpenThreeRatioInSet == 1, isInMainFun = row.isOpenThreeRatio == 1;
    return {
        .isOpenThreeRatioInSet = isInSet,
        .isOpenThreeRatioInMainFun = isInMainFun,
        .isOpenThreeRatioCtrl = isInSet || isInMainFun,
        .isOpenDairlyModel = row.isOpenDairlyModel == 1,
        .isOpenNewYearActivity = row.isOpenNewYearActivity == 1,
        .isOpenValentineActivity = row.isOpenValentineActivity == 1,
        .isOpenSelectLevel = row.isOpenSelectLv == 1,
        .isOpenWaterMask = row.isOpenWaterMask == 1,
        .isOpenNewUserFirstEnter = row.isNewUseFirstEnter == 1,
        .isMergeDiffLvFlag = row.isMergetDiffLv == 1,
        .isUseNewTimeInRul = row.isUseNewTimeInRul == 1,
        .isOpenArchieve = row.isOpenArchieve == 1,
        .isOpenEndlessModel = row.endlessModelType != CurEndlessType(),
        .isOpenChampionship = row.isOpenChampionship == 1,
        .isOpenNewPop = row.isOpenNewPop == 1,
        .isOpenDeadReplay = row.isOpenDeadReplay == 1,
        .isOpenRestartPop = row.isOpenRestartPop == 1,
        .isOpenSpecialGift = row.isOpenSpecialGift == 1,
        .isOpenNTreasure = row.isOpenNTreasure == 1,
        .isOpenNEveryChall = row.isOpenNEveryChall == 1,
        .isShowRank = row.isShowRank == 1,
        .isOpenOnTimelevel = row.isOpenOnTimelevel == 1,
        .isOpenTrophyChall = row.isOpenTrophyChall == 1,
        .isOpenTrophyChall_N = row.IsOpenTrophyChall_N == 1,
        .isAddBubbyEff = row.isAddBubbyEff == 1,
        .isAddRearrItem = row.isAddRearrItem == 1,
        .openQuickPassLv = row.openQuickPassLv == 1,
        .isOpenDragPush = row.isOpenDragPush == 1,
        .isUseNewWarterWave = row.IsUseNewWarterWave == 1,
        .isUseReTap = row.IsUseReTap == 1,
        .isUseNewResReaIcon = row.IsUseNewResReaIcon == 1,
        .isOpenSkipLevel = row.IsOpenSkipLevel == 1,
        .tipItemUsePop = row.TipItemUsePop == 1,
        .isOpenEndgameLevelModel = row.IsOpenEndgameLevelModel == 1,
        .isAddStickModelInL = row.isAddStickModelInL == 1,
        .isOpenStickLevelModel = row.isOpenStickLevelModel == 1,
        .isOpenLipstickM = row.isOpenLipstickM == 1,
        .isOpenShinmingLevel = row.isOpenShinmingLevel == 1,
    };
}

void ProcessControl::InitChannelData() {
    const auto& info = sdk::AppInfoManager::Instance();
    channelInfo = info.GetAppChannel_Override();
    platform = AppSetting::Instance().EPlatformType;
    CLog::Log(fmt::format("当前渠道id:{}", info.GetAppChannelId()));

    const ProcessDyConfig* row = ConfigMgr::Instance().dicProcessDy.Find(processInForce);
    if (!row) return CLog::Error(fmt::format("ProcessDyConfig has no row {}", processInForce));
    curDyProcessConfig = *row;
    if (!IsGooglePlatform()) curDyProcessConfig.isRemoveHomeUI = 0;
    curProcessData = ReadProcess(curDyProcessConfig);
    CLog::Log(fmt::format("当前发布平台为：{} 流程为：{}", int(platform), row->ProcessID));
}

std::string ProcessControl::ExitGameBtnNameInSet() const { return LangModule::Get(curDyProcessConfig.exitBtnNameKey); }
std::string_view ProcessControl::RearrIconName() const {
    return curProcessData.isUseNewResReaIcon ? "mvx_yx_zxpx02" : "mvx_yx_zxpx01";
}
std::string_view ProcessControl::RestartIconName() const {
    return curProcessData.isUseNewResReaIcon ? "mvx_zz" : "mvx_yx_cz";
}

int ProcessControl::GetSkinRawIndex(int skin) const {
    const NewSkinConfig* row = ConfigMgr::Instance().dicNewSkin.Find(skin);
    return row ? Choose(curDyProcessConfig.skinRawIndex, row->rawIndex01, row->rawIndex02) : 0;
}
int ProcessControl::GetSkinUnlockParam(int skin) const {
    const NewSkinConfig* row = ConfigMgr::Instance().dicNewSkin.Find(skin);
    return row ? Choose(curDyProcessConfig.skinUnLockParam, row->unlockParam01, row->unlockParam02) : 0;
}
int ProcessControl::GetSkinIsDefaultSkin(int skin) const {
    const NewSkinConfig* row = ConfigMgr::Instance().dicNewSkin.Find(skin);
    return row ? Choose(curDyProcessConfig.isDefaultSkin, row->isDefaultSkin01, row->isDefaultSkin02) : 0;
}
// The column is that of the places on the page: the tables keep both choices equal.
void ProcessControl::SetIsDefaultSkin(NewSkinConfig& skin, int value) const {
    if (int* column = Choose(curDyProcessConfig.skinRawIndex, skin.isDefaultSkin01, skin.isDefaultSkin02))
        *column = value;
}
void ProcessControl::SetOffSkinRawIndex(NewSkinConfig& skin, int offset) const {
    if (int* column = Choose(curDyProcessConfig.skinRawIndex, skin.rawIndex01, skin.rawIndex02)) *column += offset;
}
int ProcessControl::GetItemRawIndex(const ItemConfig& item) const {
    return Choose(curDyProcessConfig.ItemRawIndex, item.rawIndex01, item.rawIndex02);
}
std::string ProcessControl::GetIsOpenOnline(const OnlineValueConfig& parameter) const {
    return Choose(curDyProcessConfig.isOpenOnline, parameter.isOpenOnline01, parameter.isOpenOnline02);
}

}  // namespace watersort
