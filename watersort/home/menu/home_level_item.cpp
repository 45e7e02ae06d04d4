#include "watersort/home/menu/home_level_item.h"

#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "watersort/base/screens/utility_helper.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tools/lists.h"
#include "watersort/home/menu/home_menu_ui_ctrl.h"
#include "watersort/player/events/activity_level_factory.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/path/normal_level_control.h"

#include <algorithm>

namespace watersort {

namespace {

constexpr Color lockColor{.373f, .380f, .455f, 1};

/// How a level with something special to it is marked.
struct Special {
    DiffType type;
    std::string_view tag, words, glow;
};
constexpr Special specials[] = {
    {DiffType::Diff, "level-tag-hard", "Home_Diff01", "objDiffEff"},
    {DiffType::SuperDiff, "level-tag-very-hard", "Home_Diff02", "objSuperDiffEff"},
    {DiffType::Mask, "level-tag-hidden", "Home_Diff03", "objMaskEff"},
    {DiffType::MutliCups, "level-tag-great", "Home_Diff04", "objMutliDiffEff"},
    {DiffType::FifWater, "level-tag-five", "Home_Diff05", "objFifWaterEff"},
    {DiffType::Stick, "level-tag-sticks", "Home_Diff06", "objFifWaterEff"},
};

LevelShowState StateOf(int level, int reached) {
    if (level == reached) return LevelShowState::UnlockNoCom;
    return level < reached ? LevelShowState::Com : LevelShowState::Lock;
}

DiffType DiffOf(int level) {
    const CurProcessData& process = Features();
    const LevelConfig* config = NormalLevelControl::Instance().GetRealLvConfig(level);
    const auto type = config ? DiffType(config->Difficult) : DiffType::Plain;
    if (type == DiffType::Mask && !process.isOpenWaterMask) return DiffType::Plain;
    return type == DiffType::SuperDiff && process.isMergeDiffLvFlag ? DiffType::Diff : type;
}

}  // namespace

void HomeLevelItem::InitializeComponent() {
    imgLock = Get<ActivieCtrlMono>("imgLock");
    objSelectFlag = Get<ActivieCtrlMono>("objSelectFlag");
    objDifficult = Get<ActivieCtrlMono>("objDifficult");
    levelBg = Get<Image>("Img_LevelBG");
    diffBg = Get<Image>("Img_DiffBg");
    levelNum = Get<Text>("txt_LevelNum");
    difficult = Get<Text>("txt_difficult");
    objOnceComFlg = Get("objOnceComFlg");
    objOnceComEff = Get("objOnceComEff");
}

void HomeLevelItem::OnCreate() {
    UtilityHelper::ChangeFont(sceneObject);
    AddClick(sceneObject, Bind<&HomeLevelItem::Choose>(this));
}

void HomeLevelItem::Choose() {
    if (Features().isOpenSelectLevel && state != LevelShowState::Lock) onChosen();
}

void HomeLevelItem::RefreshShowIndex(int newLevel) {
    level = newLevel;
    levelNum->SetWords(std::to_string(level));
    RefreshDiffFlag(DiffOf(level));
    ShowOnceFlg(Has(LevelControl::Instance().Data().oncePassLvs, level));
    Refresh();
}

void HomeLevelItem::Refresh() {
    const HomeMenuUICtrl& home = HomeMenuUICtrl::Instance();
    const LevelShowState newState = StateOf(level, home.shownMaxLevel);
    if (newState != state) RefreshShow(newState);
    const bool isSelected = level == std::min(home.curSelectLevelIndex, home.shownMaxLevel);
    if (isSelected != objSelectFlag->IsActive()) objSelectFlag->SetActive(isSelected);
    RefreshSpecialFlag();
}

/// Events that begin or end at this level.
void HomeLevelItem::RefreshSpecialFlag() {
    const ActivityLevelFactory& events = ActivityLevelFactory::Instance();
    const auto begins = [&](const ActivityLevelCtrl& event) {
        return !event.IsInActivity() && event.StartLevelIndex() == level;
    };
    const auto ends = [&](const ActivityLevelCtrl& event) {
        return event.IsInActivity() && event.EndLevelIndex() == level;
    };
    const auto show = [this](std::string_view mark, bool isShown) { Get<ActivieCtrlMono>(mark)->SetActive(isShown); };
    const bool hasKey = ends(*events.treasureLevelCtrl);
    show("Img_OpenCompete", begins(*events.raceLevelCtrl));
    show("Img_EndCompete", ends(*events.raceLevelCtrl));
    show("Img_box", begins(*events.treasureLevelCtrl));
    show("Img_Key", hasKey);
    show("imgT", hasKey);
    show("Img_gift", events.giftLevelCtrl->StartLevelIndex() == level);
}

void HomeLevelItem::RefreshShow(LevelShowState newState) {
    state = newState;
    const bool isLocked = state == LevelShowState::Lock;
    imgLock->SetActive(isLocked);
    levelNum->SetColor(isLocked ? lockColor : Color());
    SetSprite(levelBg, isLocked ? "level-locked" : state == LevelShowState::Com ? "level-done" : "level-now");
}

void HomeLevelItem::RefreshDiffFlag(DiffType type) {
    for (const Special& each : specials) Get(each.glow)->SetActive(false);
    const auto special = std::ranges::find(specials, type, &Special::type);
    objDifficult->SetActive(special != std::end(specials));
    if (special == std::end(specials)) return;
    SetSprite(diffBg, special->tag);
    difficult->SetWords(LangModule::Get(special->words));
    Get(special->glow)->SetActive(true);
}

void HomeLevelItem::ShowOnceFlg(bool show) const { objOnceComEff->SetActive(show); }

}  // namespace watersort
