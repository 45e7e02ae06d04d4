/*
 * Draws one flower of the path for whichever level is assigned to it. RefreshShowIndex() takes the
 * new level and sets its number, difficulty marks and first-try flag, then calls Refresh().
 * Refresh() covers what depends on progress: it reads the reached and selected level from
 * HomeMenuUICtrl and asks the open events for their marks. Because a flower is reused, marks of
 * the previous level are switched off before new ones are shown.
 */
#include "watersort/home/menu/home_level_item.h"

#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "watersort/base/switches/adjust_tool.h"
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

/// The marks of a special level.
struct Special {
    DiffType type;
    // `tag` is a sprite name, `words` a key for LangModule, and `glow` an object in the template.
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

// With 7 reached, level 6 is Com, 7 is UnlockNoCom and 8 is Lock.
LevelShowState StateOf(int level, int reached) {
    if (level == reached) return LevelShowState::UnlockNoCom;
    return level < reached ? LevelShowState::Com : LevelShowState::Lock;
}

// A level without a config counts as Plain. Mask falls back to Plain while isOpenWaterMask is off,
// and SuperDiff becomes Diff while isMergeDiffLvFlag is on.
DiffType DiffOf(int level) {
    const CurProcessData& process = Features();
    const LevelConfig* config = NormalLevelControl::Instance().GetRealLvConfig(level);
    const auto type = config ? DiffType(config->Difficult) : DiffType::Plain;
    if (type == DiffType::Mask && !process.isOpenWaterMask) return DiffType::Plain;
    return type == DiffType::SuperDiff && process.isMergeDiffLvFlag ? DiffType::Diff : type;
}

}  // namespace

float HomeLevelItem::Height() { return AdjustToolMono::Instance().isOpenIOS_CSK ? 216 : 280; }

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

void HomeLevelItem::OnCreate() { AddClick(sceneObject, Bind<&HomeLevelItem::Choose>(this)); }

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
    // A new flower starts with None, which StateOf() never returns, so its first call always
    // draws. Later calls skip the sprites unless the state changes.
    if (newState != state) RefreshShow(newState);
    // The selection can't run ahead of the shown progress: with level 8 selected and 7 shown as
    // reached, flower 7 is marked until shownMaxLevel becomes 8.
    const bool isSelected = level == std::min(home.curSelectLevelIndex, home.shownMaxLevel);
    if (isSelected != objSelectFlag->IsActive()) objSelectFlag->SetActive(isSelected);
    RefreshSpecialFlag();
}

/// Shows the marks of events that begin or end at this level.
void HomeLevelItem::RefreshSpecialFlag() {
    for (const std::string_view mark : {"Img_OpenCompete", "Img_EndCompete", "Img_box", "Img_Key", "imgT", "Img_gift"})
        Get<ActivieCtrlMono>(mark)->SetActive(false);
    for (const auto& event : ActivityLevelFactory::Instance().Events())
        for (const PathMark& mark : event->IsOpen() ? event->MarksAt(level) : std::vector<PathMark>()) {
            Get<ActivieCtrlMono>(mark.name)->SetActive(true);
            // All marks share this text, so the last one with words wins.
            if (!mark.words.empty()) Get<Text>("txt_LevelTime")->SetWords(mark.words);
        }
}

void HomeLevelItem::RefreshShow(LevelShowState newState) {
    state = newState;
    const bool isLocked = state == LevelShowState::Lock;
    imgLock->SetActive(isLocked);
    levelNum->SetColor(isLocked ? lockColor : Color());
    SetSprite(levelBg, isLocked ? "level-locked" : state == LevelShowState::Com ? "level-done" : "level-now");
}

void HomeLevelItem::RefreshDiffFlag(DiffType type) {
    // Hidden in a pass of their own, since FifWater and Stick share a glow: hiding and showing in
    // one loop would switch it off again for FifWater.
    for (const Special& each : specials) Get(each.glow)->SetActive(false);
    const auto special = std::ranges::find(specials, type, &Special::type);
    objDifficult->SetActive(special != std::end(specials));
    // Types without an entry, such as Plain, need neither tag nor glow.
    if (special == std::end(specials)) return;
    SetSprite(diffBg, special->tag);
    difficult->SetWords(LangModule::Get(special->words));
    Get(special->glow)->SetActive(true);
}

void HomeLevelItem::ShowOnceFlg(bool show) const { objOnceComEff->SetActive(show); }

}  // namespace watersort
