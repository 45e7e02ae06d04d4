/*
 * Runs the screen after a won balm level. OnCreate books the win and fills the box with the
 * earlier balms; OpenLater lets the new one fly in and shows the first buttons. A choice there
 * sends coins flying, after which the screen closes, unless the box is full. Then the box flies
 * away once both the balm and the coins have arrived, and a second round of buttons offers the
 * coins of the box. Both rounds share ShowButtons, Leave and the coin flight, and flags record
 * which steps are done.
 */
#include "watersort/extras/balms/game_settle_lipstick_ui.h"

#include "common/widgets/watched_videos.h"
#include "engine/scene/template.h"
#include "engine/ui/alpha_group.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "watersort/base/screens/utility_helper.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/seconds.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/levels/game_reports.h"
#include "watersort/player/levels/level_control.h"

#include <fmt/format.h>

#include <algorithm>

namespace watersort {

namespace {
constexpr Vec2 drawnSize{128, 440};  ///< of a balm's image
std::string Gain(int coins) { return fmt::format("+{}", coins); }
}  // namespace

void GameSettle_LipstickUI::InitializeComponent() { imgLipStickBox = Get("imgLipStickBox"); }

void GameSettle_LipstickUI::OnCreate() {
    GameReports::ReportLevelSucceed();
    AudioCtrl::CloseBgAudio();
    AudioCtrl::PlayAudio(AudioDefine::passLevelSound);
    if (const MainFunUI* level = MainFunUICtrl::Instance().View()) level->PlayEndShow();

    // Takes the balance before the win is booked. OnCoinsFlown later runs the display up to the
    // balance of that moment.
    coins.Show(Get<Text>("texCoinSum"), Purse::CurCoinNum());
    won = LipstickLevelControl::Instance().BookLevel();
    const int ratio = std::max(Setting().lipstickLevelCoinR, 1);
    // The label shows all shares, but the video adds one less: for 10 coins and a ratio of 3 it
    // says "+30" and the video adds 20.
    levelButtons.coins = (ratio - 1) * won.coins;
    boxButtons.coins = won.boxCoins;
    Get<Text>("texCoinNum")->SetWords(Gain(won.coins));
    Get<Text>("texCoinNumCom")->SetWords(Gain(won.boxCoins));
    Get<Text>("texRatioCoin")->SetWords(Gain(ratio * won.coins));
    Get<Text>("texRatio")->SetWords(LangModule::GetFormat("GameSettleUI_Get", {std::to_string(ratio)}));
    // ShowButtons reveals these one after the other, in either round.
    for (const ButtonGroup& buttons : {levelButtons, boxButtons})
        for (const std::string_view button : {buttons.offer, buttons.plain}) Get(button)->SetActive(false);

    coinFlight.emplace(*Get("objCoinFly").Get(), *Get("imgCoinIcon").Get(),
                       Bind<&GameSettle_LipstickUI::OnCoinsFlown>(this));
    // Needs the booked result, and has to precede MakeLipstick, which uses the slot size.
    LayoutSlots();
    // Stops before the new balm: for slot 4, balms 1 to 3 are already in the box and the fourth
    // flies in.
    for (int number = 1; number < won.slot; ++number)
        MakeLipstick(number).transform.SetAnchoredPosition(slotPositions[size_t(number - 1)]);
}

// The buttons don't wait for the balm, so the coins may arrive before or after it.
void GameSettle_LipstickUI::OpenLater() {
    FlyNewLipstick();
    tasks.Run(&GameSettle_LipstickUI::ShowButtons, this, levelButtons);
}

// `flying` holds the flight of either the balm or the box. Stopping it keeps its steps from
// running on a closing screen.
void GameSettle_LipstickUI::CloseBefore() { KillTween(flying); }

// ---- the box

void GameSettle_LipstickUI::LayoutSlots() {
    constexpr float edge = 60, floor = 18;
    const Vec2 box = imgLipStickBox->transform.Size();
    // At least as many slots as the number of the new balm, so that its position exists, and at
    // least 1 for the division below.
    const int slots = std::max({won.slots, won.slot, 1});
    // In a box 860 wide, 10 slots are 80 wide each and the balms 275 high. With 5 slots the width
    // would be 160 and is limited to 128.
    const float width = std::min((box.x - edge) / float(slots), drawnSize.x);
    slotSize = {width, width * drawnSize.y / drawnSize.x};
    // Shifts the positions so that they count from the middle of the box. The balms stand 18 above
    // its lower edge.
    for (const float middle : UtilityHelper::GetMidLayoutPosHor(slots, width, box.x - edge))
        slotPositions.push_back({middle + edge / 2 - box.x / 2, slotSize.y / 2 - box.y / 2 + floor});
}

Object& GameSettle_LipstickUI::MakeLipstick(int number) {
    constexpr int pictures = 6;
    Object& balm = Template::Get("prefabs/FlyLipstick").Instantiate(imgLipStickBox.Get());
    balm.MoveToBack();  // so that the front of the box covers it
    balm.transform.SetSize(slotSize);
    const Ref<Image> picture = balm.Child(0).Get<Image>();
    // The six pictures repeat: balm 6 gets number 6, and balm 7 gets number 1 again.
    SetSpriteNow(picture, fmt::format("mvx_kh{}", (number - 1) % pictures + 1), "Lipstick");
    return balm;
}

/// The balm flies in an arc and comes down into the box from above.
void GameSettle_LipstickUI::FlyNewLipstick() {
    newLipstick = &MakeLipstick(won.slot);
    // The balm is already a child of the box, so reading the position back below gives the start
    // in the same coordinates as the slots.
    newLipstick->transform.SetWorldPosition(Get("objFlyStartPoint")->transform.WorldPosition());
    const Vec2 from = newLipstick->transform.AnchoredPosition(), to = slotPositions[size_t(won.slot - 1)];
    const float seconds = ToSeconds(Setting().lipstickFlyAnimT);
    flying = Change(*newLipstick.Get(), 0, 1, seconds,
                    [=, balm = newLipstick](float share) {
                        // A cubic Bezier curve. Its control points are the start, and the point above the slot at the
                        // same height.
                        const float left = 1 - share;
                        const float x = left * left * left * from.x + 3 * left * left * share * from.x +
                                        (3 * left * share * share + share * share * share) * to.x;
                        // Halfway through, the balm has covered half of the distance sideways but
                        // only an eighth of the height, so most of the descent comes at the end.
                        const float y =
                            (left * left * left + 3 * left * left * share + 3 * left * share * share) * from.y +
                            share * share * share * to.y;
                        balm->transform.SetAnchoredPosition({x, y});
                    })
                 .Eased(Ease::Linear)
                 .Then(Bind<&GameSettle_LipstickUI::OnLipstickArrived>(this));
}

void GameSettle_LipstickUI::OnLipstickArrived() {
    AudioCtrl::PlayAudio(AudioDefine::comOneCupSound);
    newLipstick->Child(1).SetActive(true);
    isLipstickThere = true;
    FlyBoxWhenReady();
}

// Called when the balm lands and when the first coins have flown; the later call starts the box.
// The exchange comes last in the condition, so `isBoxGone` is set only when the box really leaves.
void GameSettle_LipstickUI::FlyBoxWhenReady() {
    if (!won.IsBoxFull() || !isLipstickThere || !areCoinsFlown || std::exchange(isBoxGone, true)) return;
    constexpr float small = .5f;
    Get(levelButtons.group)->SetActive(false);
    const Vec2 from = imgLipStickBox->transform.AnchoredPosition();
    const Vec2 way = Get("objBoxRect")->transform.AnchoredPosition() - from;
    const float seconds = ToSeconds(Setting().lipstickBoxFlyAnimT);
    flying = Change(*this, 1, small, seconds,
                    [=, this](float scale) {
                        imgLipStickBox->transform.SetScale(scale);
                        // Derives the distance from the scale: 1 is the start, 0.75 is halfway and
                        // 0.5 is the target.
                        imgLipStickBox->transform.SetAnchoredPosition(from + way * ((1 - scale) / (1 - small)));
                    })
                 .Eased(Ease::InOutQuart)
                 .Then(Bind<&GameSettle_LipstickUI::OnBoxArrived>(this));
}

void GameSettle_LipstickUI::OnBoxArrived() {
    AudioCtrl::PlayAudio(AudioDefine::passLevelSound);
    // Leave was used up by the first round and would ignore the buttons of the second.
    isLeaving = false;
    Get(boxButtons.group)->SetActive(true);
    tasks.Run(&GameSettle_LipstickUI::ShowButtons, this, boxButtons);
}

// ---- buttons

Task<> GameSettle_LipstickUI::ShowButtons(ButtonGroup buttons) {
    const Ref<UIVideoBtn> video = Get<UIVideoBtn>(buttons.video);
    // Blocks the whole group during the video, so that the plain button can't be pressed
    // meanwhile. OnVideo unblocks it, even if the video was not watched to the end.
    video->clickEvent.Add({this, [this, buttons](bool canPlay) {
                               if (canPlay) Get<AlphaGroup>(buttons.group)->usable = false;
                           }});
    // The reward is added here, while OnVideo only takes care of the screen. The plain button adds
    // nothing to the purse.
    AddWatched(video, *this, [coins = buttons.coins](const Ref<GameSettle_LipstickUI>&) { Purse::AddCoin(coins); });
    video->playCallbacks.Add({this, [this, buttons](bool isWatched) { OnVideo(buttons, isWatched); }});
    AddClick(Get<Button>(buttons.plain), Delegate<void()>(this, [this, buttons] { Leave(buttons, buttons.coin); }));
    co_await RealSeconds(ToSeconds(Setting().lipModelBtnDelyT));
    Get(buttons.offer)->SetActive(true);
    // Counts from the appearance of the offer, so the plain button comes after the sum of both
    // delays.
    co_await RealSeconds(ToSeconds(Setting().lipstickNormalBtnS));
    Get(buttons.plain)->SetActive(true);
}

void GameSettle_LipstickUI::OnVideo(ButtonGroup buttons, bool isWatched) {
    Get<AlphaGroup>(buttons.group)->usable = true;
    if (isWatched) Leave(buttons, buttons.video);
}

void GameSettle_LipstickUI::Leave(ButtonGroup buttons, std::string_view coinSource) {
    // Only the first choice in a round counts, so the coins fly once.
    if (std::exchange(isLeaving, true)) return;
    Get<AlphaGroup>(buttons.group)->usable = false;
    Get("objCoinFly")->transform.SetWorldPosition(Get(coinSource)->transform.WorldPosition());
    coinFlight->StartFlyCoin();
}

void GameSettle_LipstickUI::OnCoinsFlown() {
    AudioCtrl::PlayAudio(AudioDefine::coinsSound);
    coins.RunTo(Purse::CurCoinNum());
    // Without a full box, the first flight of coins ends the screen and play goes on. With one,
    // the first flight leads to the box, and the second, when the box is gone, leads home.
    if (isBoxGone || !won.IsBoxFull()) {
        LevelControl::Instance().ExitModel(isBoxGone ? LevelExit::Home : LevelExit::PlayOn);
        return CloseSelf();
    }
    areCoinsFlown = true;
    FlyBoxWhenReady();
}

}  // namespace watersort
