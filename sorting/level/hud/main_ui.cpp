/*
 * Keeps the level's screen in step with the board and passes taps on to the level, move and guide
 * controls. OnCreate() binds messages to handlers; Refresh() works out the score and the tools
 * afresh from the current state, so it can be called after any change. LevelStart() puts panel and
 * tools out of sight, the first Refresh() with open doors brings the score panel in, and
 * LevelEnd() sends it away. The plain and the video buttons share the static Tidy() and
 * UseStorage(), which do the work and refresh the screen through UIModule.
 */
#include "sorting/level/hud/main_ui.h"

#include "common/widgets/banner.h"
#include "common/widgets/watched_videos.h"
#include "engine/ui/canvas.h"
#include "engine/ui/looks.h"
#include "engine/ui/pointer.h"
#include "framework/input/input_manager.h"
#include "framework/language/lang_module.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"
#include "framework/tools/random_helper.h"
#include "sorting/global_event_type.h"
#include "sorting/level/flow/level_control.h"
#include "sorting/level/hud/useful_tools.h"
#include "sorting/player/coins/item_manager.h"
#include "sorting/player/reports/report_control.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>

namespace sorting {

namespace {

// Also serves as a flag: Refresh() slides the panel in only if it stands exactly here.
constexpr float panelAway = -330;

LevelControl& Levels() { return LevelControl::Instance(); }
GuideControl& Guide() { return GuideControl::Instance(); }

}  // namespace

void MainUI::InitializeComponent() {
    for (const std::string_view name : toolButtons) tools[std::string(name)] = ToolButton(*Get(name).Get());
    starPanel = Get("ScroeStars");
    rewardPanel = Get("ScoreSlider2");
    progressSlider = Get<Slider>("ScoreSlider2");
    imgTips = Get("imgTips");
    tidyPrice = Get("TidyByGoldTip");
    for (int i = 0; i < 3; ++i) starFills[i] = Get<Image>("starFill" + std::to_string(i + 1));
    txtGetGodNum = Get<Text>("txtGetGodNum");
    txtRewardNum = Get<Text>("txtRewardNum");
    state = Get<StateComponent>("State");
}

void MainUI::OnCreate() {
    const auto listen = [this](std::string_view message, void (MainUI::*answer)()) {
        MsgDispatcher::AddEventListener(message, {this, [this, answer](const Args*) { (this->*answer)(); }});
    };
    MoveControl& moves = Moves();
    for (Handlers<>* change : {&moves.onGridOpened, &moves.onGridClosed, &moves.onBasketChosen, &moves.onRecallSwitched,
                               &moves.onPut, &moves.onTakenBack})
        change->Add(Bind<&MainUI::Refresh>(this));
    for (const auto change :
         {GlobalEventType::ClickFridge, GlobalEventType::OnGuideUpdate, GlobalEventType::MoneyChange})
        listen(change, &MainUI::Refresh);
    // Has to exist before its methods are bound below and before LevelStart() calls SetMask().
    Object& marks = Object::Create("basketMask", sceneObject.Get());
    marks.transform.FillParent();
    basketMask = &marks.Add<BasketMask>();
    for (const auto change : {GlobalEventType::OpenUI, GlobalEventType::CloseUI})
        listen(change, &MainUI::RefreshBanner);
    moves.onWrongBasket.Add(Bind<&MainUI::PointAtBaskets>(this));
    moves.onOtherGridTapped.Add({this, [this] { tools["btnCloseGrid"].Nudge(); }});  // must be pressed first
    moves.onBasketChosen.Add(Bind<&BasketMask::ShowChosen>(basketMask.Get()));
    moves.onGridClosed.Add(Bind<&BasketMask::UnselectBasketTipByType>(basketMask.Get()));
    listen(GlobalEventType::SetTips, &MainUI::ShowTips);
    moves.onPut.Add(Bind<&MainUI::ShowRewardTip>(this));
    moves.onTakenBack.Add(Bind<&MainUI::OnTakenBack>(this));
    listen(GlobalEventType::LevelLoadFinish, &MainUI::LevelStart);
    listen(GlobalEventType::Success, &MainUI::LevelEnd);
    // Covers a level that was built before this screen began to listen. Without a level, it hides
    // the screen until LevelLoadFinish arrives.
    LevelStart();
}

void MainUI::OpenLater() {
    const auto click = [this](const char* name, Delegate<void()> action) { AddClick(Get<Button>(name), action); };
    click("btnReStart", Bind<&MainUI::OnRestartClick>(this));
    click("btnNextLevel", Bind<&MainUI::OnNextLevelClick>(this));
    click("btnCloseGrid", Bind<&MainUI::OnCloseGridClick>(this));
    click("btnRecall", Bind<&MainUI::OnRecallClick>(this));
    click("btnTidy", Bind<&MainUI::OnTidyClick>(this));
    click("btnStorage", Bind<&MainUI::OnStorageClick>(this));
    AddWatched(Get<UIVideoBtn>("btnNextLevelByAD"), *this, [](const Ref<MainUI>&) { Levels().LevelSuccess(); });
    // The compartment may no longer be open when the video ends, and Tidy() dereferences it
    // without a test. This way takes no coins, unlike OnTidyClick().
    AddWatched(Get<UIVideoBtn>("btnTidyAD"), *this, [](const Ref<MainUI>&) {
        if (Moves().curGridEntity) Tidy();
    });
    AddWatched(Get<UIVideoBtn>("btnStorageAD"), *this, [](const Ref<MainUI>&) { UseStorage(); });
}

// ---- the course of a level

void MainUI::LevelStart() {
    if (!Moves().Board()) return SetVisible(false);  // there is no level yet
    const bool isReward = Moves().Board()->score.isReward;
    starPanel->SetActive(!isReward);
    rewardPanel->SetActive(isReward);
    scorePanel = isReward ? rewardPanel : starPanel;
    // The delayed move from LevelEnd() could still be waiting, and would pull the new level's
    // panel out again.
    StopTweensOf(*scorePanel.Get());
    scorePanel->transform.SetAnchoredPosition({panelAway, scorePanel->transform.AnchoredPosition().y});
    imgTips->SetActive(false);
    txtRewardNum->object.SetActive(false);
    for (auto& [name, tool] : tools) tool.Show(false, false);
    basketMask->SetMask();
    MakeRoomForBanner();
    SetVisible(true);
    Refresh();
}

/// Makes room for a banner at the lower edge.
void MainUI::MakeRoomForBanner() {
    const float share = Banner::Instance().Share();
    SceneObjFinder::Instance().covered = share;
    constexpr float toolsBelowMiddle = 470;  // raises the tools as much as the floor between closet and baskets
    // Something anchored to the middle rises by half the offset. With a parent height of 1920 and
    // a share of .1, the offset is .1 * 2860 = 286, so the tools rise by 143, a tenth of their
    // distance from the top, 960 + 470.
    const float height = sceneObject->Parent()->transform.Height() + 2 * toolsBelowMiddle;
    sceneObject->transform.SetOffsets({0, share * height}, Vec2(0));
    RefreshBanner();
}

/// Shows the banner only during a level, while no other full screen is open.
void MainUI::RefreshBanner() {
    const bool isPlaying = Levels().levelState == LevelControl::LevelState::inGame && !Levels().IsGameOver();
    Banner::Instance().ShowWith(sceneObject, isPlaying && IsTop());
}

// Screens that aren't listed, such as RestartUI, leave the banner on while they are open.
bool MainUI::IsTop() {
    const auto isOpen = [](const char* screen) { return UIModule::GetUI(screen) != nullptr; };
    return isOpen("MainUI") && std::ranges::none_of(std::array{"ShopUI", "SettleUI", "LevelUI", "HandBookUI"}, isOpen);
}

void MainUI::PointAtBaskets() {
    if (Moves().curGridEntity) basketMask->SelectBasketTipByType(Moves().curGridEntity->content.type);
}

void MainUI::LevelEnd() {
    for (auto& [name, tool] : tools) tool.Show(false);
    MoveXTo(*scorePanel.Get(), panelAway, .4f).After(1);
    RefreshBanner();
}

void MainUI::Refresh() {
    if (!isInstance || !Moves().Board() || !Moves().isOpenFridge) return;
    // Once the slide has begun, x differs from panelAway, so further calls don't restart it. After
    // the level's end the panel must stay away, although messages such as MoneyChange can still
    // arrive.
    if (scorePanel->transform.AnchoredPosition().x == panelAway && !Levels().IsGameOver())
        MoveXTo(*scorePanel.Get(), 0, .3f).Eased(Ease::OutBack);
    RefreshScoreView();
    RefreshTools();
}

void MainUI::RefreshScoreView() {
    constexpr float seconds = .2f;
    const LevelScore& score = Moves().Board()->score;
    if (score.isReward) {
        txtGetGodNum->SetWords(std::to_string(score.placed));
        // Avoids a division by zero if there is nothing to place. With 12 placed of 48, the slider
        // goes to .25.
        const float value = score.all > 0 ? float(score.placed) / float(score.all) : 0;
        // Another thing can be put away within the .2 seconds; the newest value then replaces the
        // running change.
        StopTweensOf(*progressSlider.Get());
        Change(*progressSlider.Get(), progressSlider->Value(), value, seconds,
               [slider = progressSlider](float each) { slider->SetValue(each); });
        return;
    }
    state->SetState("star" + std::to_string(score.Stars()));
    for (int i = 0; i < 3; ++i) {
        Object& fill = starFills[i]->object;
        StopTweensOf(fill);
        FillTo(fill, score.StarFill(i + 1), seconds);
    }
}

// ---- the tools

/// Shows each tool exactly while it is useful.
void MainUI::RefreshTools() {
    // LevelEnd() has hidden the tools, and a later message must not bring them back.
    if (Levels().IsGameOver()) return;
    const std::set<std::string_view> useful = UsefulTools();
    for (auto& [name, tool] : tools) {
        const auto video = Get<UIVideoBtn>(name);
        // A tool with a video appears only if a video can be shown, but once visible it stays as
        // long as it is useful. For tools without a UIVideoBtn, usefulness alone decides.
        tool.Show(useful.contains(name) && (!video || tool.IsShown() || video->CheckCanShowVideo()));
    }
    Get("objRecallOn")->SetActive(Moves().IsRecallState);
    tidyPrice->SetActive(Guide().Step() != GuideStep::ClickTidy);
}

void MainUI::OnRestartClick() { UIModule::Open("RestartUI"); }

void MainUI::OnNextLevelClick() {
    // Has to come before LevelSuccess(): the guide sets its step to None on the Success message,
    // and Done() would then no longer complete the lesson.
    Guide().Done(GuideStep::NextLevel);
    Levels().LevelSuccess();
}

void MainUI::OnCloseGridClick() {
    if (!Guide().AllowsClosing()) return;
    Moves().SetGridEntityDeselect();
    if (const ItemGroupEntity* basket = Moves().Board()->row.FindFilled()) Moves().Board()->row.SetItemCenter(*basket);
    Guide().Done(GuideStep::CloseGride);
}

void MainUI::OnRecallClick() {
    // In RecallSlider the switch has to stay on until a swipe ends the step. IsTooNew() drops a
    // tap that follows the last switch too quickly and would undo it.
    if (Guide().Step() == GuideStep::RecallSlider || PointerEvents::Instance().IsTooNew(recallSwitched)) return;
    recallSwitched = Frame::Current().realTime;
    Moves().SetRecall(!Moves().IsRecallState);
    isRecallUnused = Moves().IsRecallState;
    Guide().Done(GuideStep::Recall);
}

/// Counts the tool as used when it takes something out, not when it is only switched on and off.
void MainUI::OnTakenBack() {
    // The exchange clears the mark, so taking out three things after switching the tool on once
    // counts as one use.
    if (std::exchange(isRecallUnused, false)) ReportControl::Report_item_use(0);
}

void MainUI::OnTidyClick() {
    const bool isLesson = Guide().Step() == GuideStep::ClickTidy;
    // The coins are taken first; if AddGoldCount() returns false, nothing is tidied or reported.
    // The lesson's tidying is free.
    if (!isLesson && !ItemManager::Instance().AddGoldCount(-tidyPriceGold)) return;
    Tidy();
    Guide().Done(GuideStep::ClickTidy);
}

void MainUI::Tidy() {
    ReportControl::Report_item_use(ReportControl::tidying);
    Moves().Board()->Tidy(*Moves().curGridEntity.Get());
    UIModule::Refresh<MainUI>();
}

void MainUI::OnStorageClick() {
    UseStorage();
    // Moves on even if UseStorage() added no box, so the lesson can't get stuck here.
    Guide().Done(GuideStep::ClickStorage);
}

void MainUI::UseStorage() {
    if (!Moves().Board() || !Moves().Board()->AddStorage()) return;
    ReportControl::Report_item_use(ReportControl::storageBox);
    DataManagerPool::Instance().SaveSoon();
    UIModule::Refresh<MainUI>();
}

// ---- praise

void MainUI::ShowTips() {
    static const std::vector<std::string> names = {"Good",    "Great",    "Magnificent", "Nice",
                                                   "Perfect", "Terrific", "Awesome"};
    constexpr float rise = 90, seconds = .5f, size = .7f;
    constexpr Vec2 place{0, 560};  // above the compartment, where it hides nothing
    // Gives sprite names such as mvk_yx_Good2 in Chinese and mvk_yx_Good otherwise.
    const std::string chinese = LangModule::LangType() == ELangType::ZH_CN ? "2" : "";
    SetSpriteNow(imgTips->Get<Image>(), "mvk_yx_" + RandomHelper::Pick(names) + chinese, "InspiringUI", true);
    // One picture serves all praise, so the tweens of an earlier one must stop, or they would move
    // and hide the new one. The whole show takes a second: .5 to grow to .7 and .5 to rise by 90.
    StopTweensOf(*imgTips.Get());
    imgTips->transform.SetAnchoredPosition(place);
    imgTips->transform.SetScale(0);
    imgTips->SetActive(true);
    ScaleTo(*imgTips.Get(), size, seconds).Eased(Ease::OutBack);
    MoveTo(*imgTips.Get(), place + Vec2(0, rise), seconds).After(seconds).Then({this, [this] {
                                                                                    imgTips->SetActive(false);
                                                                                }});
}

/// In a treasure level, shows above the finger what a thing is worth.
void MainUI::ShowRewardTip() {
    const ClosetBoard& board = *Moves().Board();
    if (!board.score.isReward || board.lastPut->prize <= 0) return;
    Object& tip = txtRewardNum->object;
    const InputManager& input = InputManager::Instance();
    StopTweensOf(tip);
    txtRewardNum->SetWords(fmt::format("+{}", board.lastPut->prize));
    tip.SetActive(true);
    tip.transform.SetAnchors(Vec2(.5f), Vec2(.5f));
    const Vec2 place = Canvas::ToRect(*tip.Parent(), {input.MouseX(), input.MouseY()});
    tip.transform.SetAnchoredPosition(place);
    // The text is reused, and an earlier tip has been faded towards 0.
    txtRewardNum->SetAlpha(1);
    // Afterwards the tip is transparent but still active, until LevelStart() switches it off.
    FadeTo(tip, 0, 1.2f);
    MoveYTo(tip, place.y + 200, 1);
}

}  // namespace sorting
