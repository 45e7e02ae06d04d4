/*
 * Shows the challenge menu, where challenges are bought and started, and the dialog that gives a
 * heart for a video. OnCreate makes a tab for each group of challenges, then ChooseMode decides
 * between the closed hard mode, the first few challenges and the groups. The open branches end in
 * ShowList, or in ShowClosedGroup for a group the player hasn't reached. Items read their saved
 * record when they are shown and write it back on a purchase or a first try. The menu closes
 * itself once a level has finished loading.
 */
#include "parking/extras/challenges/challenge_menu_ui.h"

#include "common/widgets/ui_video_btn.h"
#include "common/widgets/watched_videos.h"
#include "framework/language/lang_module.h"
#include "parking/base/reports/game_reports.h"
#include "parking/base/screens/clock.h"
#include "parking/base/screens/overlays.h"
#include "parking/extras/challenges/challenge_mode.h"
#include "parking/global_event_type.h"
#include "parking/level/play/level_control.h"
#include "parking/player/progress/challenge_unlocks.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/record/user_data.h"
#include "parking/player/strength/hearts.h"

#include <algorithm>

namespace parking {

namespace {

constexpr int groupSize = 100;

// The ids of the challenges have to run from 1 to this count without gaps, as the tabs look up
// their first row by id and use it unchecked.
int ChallengeCount() { return TableOf<ChallengeLevelConfig>().Count(); }
std::string Share(int part, int whole) { return fmt::format("{}/{}", part, whole); }
std::string Words(std::string_view key, int value) { return LangModule::GetFormat(key, {std::to_string(value)}); }

// Values outside 0 to 1 are clamped, so a player who is past the goal gets a full bar.
void FillBar(const Ref<Image>& bar, float share) {
    if (bar) bar->SetFill(std::clamp(share, 0.f, 1.f));
}

}  // namespace

// ---- one challenge

void ChallengeItem::OnCreate() {
    AddClick(Get<Button>("btn_buy"), Bind<&ChallengeItem::Buy>(this));
    AddClick(Get<Button>("btn_challenge"), Bind<&ChallengeItem::Play>(this));
    AddClick(Get<Button>("btn_challenge_again_success"), Bind<&ChallengeItem::PlayAgain>(this));
    AddClick(Get<Button>("btn_challenge_again_fail"), Bind<&ChallengeItem::PlayAgain>(this));
}

// The id and mode are kept for the buttons, whose handlers act on whatever this item showed last.
void ChallengeItem::Show(int newId, bool hard) {
    id = newId;
    isHard = hard;
    const ChallengeLevelConfig* row = TableOf<ChallengeLevelConfig>().Find(id);
    if (!row) return;
    const ChallengeLevelData record = Challenges().Get(id);
    // A hard challenge opens once the same challenge is won in normal mode. A normal one opens by
    // level: with a level_id of 30, it is locked at level 29 and open at level 30.
    const bool isOpen = isHard ? record.IsWon(false) : CurrentLevel() >= row->level_id;
    const auto status = ChallengeStatus(isHard ? record.status_hard : record.status);
    // The states of this element have to be named like the values of ChallengeStatus, plus "Lock".
    Get<StateComponent>("status")->SetState(isOpen ? ToName(status) : "Lock");
    Get<Text>("txt_challengeNumber")->SetWords(std::to_string(id));
    Get<Text>("lockDesc")->SetWords(isHard ? Words("1056", id) : Words("4001", row->level_id));
    Get<Text>("challenge_leftStep")
        ->SetWords(Words("1034", isHard ? record.success_leftStep_hard : record.success_leftStep));
    const Ref<Text> time = Get<Text>("challenge_left_time");
    time->object.SetActive(isHard);
    time->SetWords(Words("2034", record.success_left_time_hard));

    const int price = isHard ? row->unlock_coin_hard : row->unlock_coin;
    // This only changes the look of the button. It can still be clicked, and Buy then answers with
    // a message.
    const bool canPay = Player().GetGold() >= price;
    Get<Text>("buy_coin")->SetWords(std::to_string(price));
    SetSpriteNow(Get<Image>("btn_buy_bg"), canPay ? "qrn_ btn_lvda" : "qrn_tz_btn_huixiao btn", "Uitupian");
    Get("buy_gold_icon")->SetActive(canPay);
    Get("buy_gold_icon_gray")->SetActive(!canPay);
    // OnWon in ChallengeMode calls the same function on the saved record, so the menu announces
    // what a win will pay.
    const std::string prize = fmt::format("+{}", NextPrize(*row, record, isHard));
    for (const std::string_view text : {"txt_challengeReward", "txt_challengeReward_fail", "texPassNorCoin"})
        Get<Text>(text)->SetWords(prize);
}

// Changes the status of the current mode only; the other mode and the best results stay as they
// were saved.
void ChallengeItem::SetStatus(ChallengeStatus status) {
    ChallengeLevelData record = Challenges().Get(id);
    (isHard ? record.status_hard : record.status) = int(status);
    Challenges().Save(record);
}

void ChallengeItem::Buy() {
    const ChallengeLevelConfig& row = *TableOf<ChallengeLevelConfig>().Find(id);
    const int price = isHard ? row.unlock_coin_hard : row.unlock_coin;
    if (Player().GetGold() < price) return ShowMessage("1045");
    // The status is saved before the gold is spent, so a refresh of the list caused by the gold
    // event already finds the challenge unlocked.
    SetStatus(ChallengeStatus::FirstChallenge);
    Player().SpendGold(price, isHard ? "unlockchallenge_hard" : "unlockchallenge_normal");
}

/// Starts the challenge, which ends the level behind the menu.
bool ChallengeItem::Begin() {
    // A click while a yard is loading does nothing, and the level isn't reported as quit. The quit
    // is reported before Start, which reports the new challenge.
    if (LevelControl::Instance().IsLoading()) return false;
    GameReports::GameQuit();
    return CurrentChallenge().Start(id, isHard);
}

/// Starts the first try, which is free. It counts as lost until it is won.
void ChallengeItem::Play() {
    // The loss is saved only after the start has succeeded, so a refused start doesn't use up the
    // free try. Leaving midway keeps the loss; OnWon replaces it with a success.
    if (Begin()) SetStatus(ChallengeStatus::ChallengeFail);
}

void ChallengeItem::PlayAgain() {
    // The heart is checked first but used only after the start, so a refused start costs nothing.
    // The saved status isn't touched here: a challenge that was won stays won.
    if (Strength::Count() < 1) return ShowMessage("1040");
    if (Begin()) Strength::Use();
}

// ---- the tab for a hundred challenges

void ChallengeGroupItem::Show(bool isOpen, bool isChosen) {
    Get<Text>("title")->SetWords(LangModule::GetFormat("1003", {fmt::format("{}-{}", first, last)}));
    Get("lock_Img")->SetActive(!isOpen);
    Get("choose")->SetActive(isChosen);
    Get<Text>("title")->SetColor(isChosen ? Color() : *Color::Parse("#3D3C35"));
}

// ---- the menu

void GameChallengeMenuUI::InitializeComponent() {
    // The other methods use these fields without looking them up again, so they have to be set
    // before OnCreate calls ChooseMode.
    list = Get<DynamicList>("dynamicList");
    scroll = Get("ScrollView");
    groupScroll = Get("ScrollViewLevelGroup");
    gate = Get("firstTenLVRect");
    lockHard = Get("lockHard");
    lockNormal = Get("lockNormal");
    tabs = Get<StateComponent>("state");
}

void GameChallengeMenuUI::OnCreate() {
    MsgDispatcher::AddEventListener(GlobalEventType::UserGoldChange, Bind<&GameChallengeMenuUI::OnGoldChange>(this));
    // This is what closes the menu after an item has started a challenge, as the items don't close
    // it themselves.
    MsgDispatcher::AddEventListener(GlobalEventType::OnLevelLoadFinish,
                                    Delegate<void(const Args*)>(this, [this](const Args*) { CloseSelf(); }));
    AddClick(Get<Button>("btn_close"), Bind<&GameChallengeMenuUI::CloseSelf>(this));
    AddClick(Get<Button>("btn_normal"), Bind<&GameChallengeMenuUI::ChooseMode>(this), false);
    AddClick(Get<Button>("btn_hard"), Bind<&GameChallengeMenuUI::ChooseMode>(this), true);
    AddClick(Get<Button>("btn_add_strength"), Delegate<void()>(this, [] { UIModule::Show<GetMoreLivesUI>(); }));

    // The tab in the layout serves as a model: each group gets a copy under the same parent, and
    // the copy is switched on by itself.
    const Ref<Object> model = Get("ChallengeLVGroup_01Item");
    // With 250 challenges this makes the tabs 1-100, 101-200 and 201-250.
    for (int first = 1; first <= ChallengeCount(); first += groupSize) {
        ChallengeGroupItem& group = *groups.emplace_back(new ChallengeGroupItem());
        group.Instantiate(*model.Get(), *model->Parent());
        group.sceneObject->SetActive(true);
        group.first = first;
        group.last = std::min(first + groupSize - 1, ChallengeCount());
        AddClick(group.Get<Button>("btn_goto"), Bind<&GameChallengeMenuUI::ChooseGroup>(this), int(groups.size()) - 1);
    }
    // The first and last tab take up one tab's width together with the gaps, so five tabs of width
    // 200 in a width of 1000 start (1000 - 200) / 4 = 200 apart. A single tab gets 0, which avoids
    // a division by zero.
    const float gap =
        groups.size() < 2 ? 0 : (groupScroll->transform.Width() - model->transform.Width()) / float(groups.size() - 1);
    for (size_t i = 0; i < groups.size(); ++i)
        groups[i]->sceneObject->transform.SetAnchoredPosition({gap * float(i), 0});

    OnGoldChange(nullptr);
    ChooseMode(false);
    // ShowHearts never returns by itself; it runs until the task is stopped.
    tasks.Run(&GameChallengeMenuUI::ShowHearts, this);
}

void GameChallengeMenuUI::OnGoldChange(const Args*) {
    Get<Text>("curGold_Text")->SetWords(std::to_string(Player().GetGold()));
    list->Refresh();
}

// Polls the hearts, since they come back with time. It waits in real seconds because the menu
// holds a LevelPause while it is open.
Task<> GameChallengeMenuUI::ShowHearts() {
    for (;;) {
        const int left = Strength::SecondsToNext();
        Get<Text>("curStrength_Text")->SetWords(std::to_string(Strength::Count()));
        Get<Text>("curStrength_cold_Text")->SetWords(left > 0 ? ToClock(left) : LangModule::Get("1057"));
        co_await RealSeconds(1);
    }
}

// Sets the panels to a known state first; the branch below then switches on what it needs. The
// mode has to be stored before that, as ShowList reads it.
void GameChallengeMenuUI::ChooseMode(bool hard) {
    isHard = hard;
    tabs->SetState(isHard ? "sel_hard" : "sel_normal");
    const int won = ChallengeUnlocks::Won();
    const bool isClosed = isHard && !ChallengeUnlocks::IsHardOpen();
    lockHard->SetActive(isClosed);
    lockNormal->SetActive(false);
    scroll->SetActive(!isClosed);
    groupScroll->SetActive(false);
    if (isClosed) {
        FillBar(Get<Image>("hardFill"), float(won) / ChallengeUnlocks::forHard);
        Get<Text>("hard_lock_Text")->SetWords(Share(won, ChallengeUnlocks::forHard));
    } else if (!isHard && !ChallengeUnlocks::IsAllOpen()) {
        ShowFirstOnes();
    } else {
        ShowGroups();
    }
}

void GameChallengeMenuUI::ShowFirstOnes() {
    constexpr int first = ChallengeUnlocks::firstOnes;
    constexpr float gateHeight = 220;
    const int won = ChallengeUnlocks::Won(first);
    gate->SetActive(true);
    // Without the cast this would be a division of integers, which gives 0 until all are won. If 4
    // of 10 are won, the bar is at 0.4 and the text below names the 6 that are left.
    FillBar(Get<Image>("Fill"), float(won) / first);
    Get<Text>("firstTenSlider_txt")->SetWords(Share(won, first));
    Get<Text>("firstTen_tex")->SetWords(Words("1061", first - won));
    scroll->transform.SetHeight(scroll->Parent()->transform.Height());
    scroll->transform.SetAnchoredPosition({52, 0});
    // The list has one space more than it has rows. The last one, after the final row, makes room
    // for the gate, so this has to be set before ShowList.
    list->SpaceList.assign(first + 1, 0);
    list->SpaceList.back() = gateHeight;
    ShowList(1, first);
}

void GameChallengeMenuUI::ShowGroups() {
    constexpr float tabsHeight = 180;
    gate->SetActive(false);
    groupScroll->SetActive(true);
    // The list gives up the height of the tabs and moves down by as much: in a parent of height
    // 1000 it is 820 high and starts 180 below the top.
    scroll->transform.SetHeight(scroll->Parent()->transform.Height() - tabsHeight);
    scroll->transform.SetAnchoredPosition({52, -tabsHeight});
    // Removes the room for the gate that ShowFirstOnes may have left.
    list->SpaceList.clear();
    // Finds the last group whose first challenge the player has reached. If the groups start at
    // levels 1, 150 and 400, a player at level 200 gets index 1. The first group is the fallback.
    int open = 0;
    for (size_t i = 0; i < groups.size(); ++i)
        if (TableOf<ChallengeLevelConfig>().Find(groups[i]->first)->level_id <= CurrentLevel()) open = int(i);
    ChooseGroup(open);
}

void GameChallengeMenuUI::ChooseGroup(int index) {
    const auto isOpen = [&](const ChallengeGroupItem& group) {
        // The first group is open whatever its level_id says.
        return group.first == 1 || TableOf<ChallengeLevelConfig>().Find(group.first)->level_id <= CurrentLevel();
    };
    // All tabs are drawn again, as the one chosen before has to lose its mark.
    for (size_t i = 0; i < groups.size(); ++i) groups[i]->Show(isOpen(*groups[i]), int(i) == index);
    const ChallengeGroupItem& chosen = *groups[size_t(index)];
    if (isOpen(chosen))
        ShowList(chosen.first, chosen.last);
    else
        ShowClosedGroup(chosen.first);
}

void GameChallengeMenuUI::ShowList(int first, int last) {
    // Undoes ShowClosedGroup, which may have been shown for the tab before.
    lockNormal->SetActive(false);
    scroll->SetActive(true);
    list->Show<ChallengeItem>(last - first + 1,
                              [this, first](ChallengeItem& item, int index) { item.Show(first + index, isHard); });
    // Looks for the first challenge that isn't won, to scroll there. If 101 to 103 are won in the
    // group from 101, it stops at 104, which is index 3. The search ends at the last id, so the
    // check below tells whether that one is won too; if so, the list isn't moved.
    int next = first;
    while (next < last && Challenges().Get(next).IsWon(isHard)) ++next;
    if (!Challenges().Get(next).IsWon(isHard)) list->CenteredWithIndex(next - first);
}

void GameChallengeMenuUI::ShowClosedGroup(int first) {
    const int level = CurrentLevel(), needed = TableOf<ChallengeLevelConfig>().Find(first)->level_id;
    scroll->SetActive(false);
    lockNormal->SetActive(true);
    Get<Text>("normalLockTip")->SetWords(Words("4001", needed));
    FillBar(Get<Image>("normalFill"), float(level) / float(needed));
    Get<Text>("normal_lock_Text")->SetWords(Share(level, needed));
}

// ---- hearts

void GetMoreLivesUI::OnCreate() {
    AddClick(Get<Button>("btn_clickBg"), Bind<&GetMoreLivesUI::CloseSelf>(this));
    AddClick(Get<Button>("btn_close"), Bind<&GetMoreLivesUI::CloseSelf>(this));
    // The callback doesn't use the dialog, so the heart doesn't depend on the dialog still being
    // open.
    AddWatched(Get<UIVideoBtn>("btn_video_getGold"), *this, [](const Ref<GetMoreLivesUI>&) { Strength::Add(); });
    tasks.Run(&GetMoreLivesUI::ShowHearts, this);
}

// A heart from a video isn't announced to this dialog; it appears when the loop next reads the
// count.
Task<> GetMoreLivesUI::ShowHearts() {
    for (;;) {
        const int left = Strength::SecondsToNext();
        Get<Text>("strength_Text")->SetWords(std::to_string(Strength::Count()));
        Get<StateComponent>("State")->SetState(left > 0 ? "timer" : "full");
        Get<Text>("strength_Cold_Text")->SetWords(left > 0 ? ToClock(left) : LangModule::Get("1057"));
        co_await RealSeconds(.5);
    }
}

}  // namespace parking
