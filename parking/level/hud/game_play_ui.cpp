/*
 * Runs the screen that lies over a level: it connects the buttons, listens for events and keeps
 * the display up to date. OnCreate registers the clicks and listeners; Refresh then sets the
 * screen up for a level, and the events change it in between. Two mechanisms hide it
 * independently: covers counts the pop-ups above it and switches its visibility, while fading
 * changes only the opacity of the content when a level goes dark or light.
 */
#include "parking/level/hud/game_play_ui.h"

#include "common/widgets/ui_video_btn.h"
#include "common/widgets/watched_videos.h"
#include "engine/ui/alpha_group.h"
#include "engine/ui/looks.h"
#include "framework/language/lang_module.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/settings/saved_variable.h"
#include "parking/base/screens/overlays.h"
#include "parking/global_event_type.h"
#include "parking/level/hud/way_out.h"
#include "parking/level/play/level_control.h"
#include "parking/level/play/level_end_ads.h"
#include "parking/level/play/next_level.h"
#include "parking/level/play/village_door.h"
#include "parking/player/progress/challenge_unlocks.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/record/user_data.h"
#include "parking/player/skins/skin_data.h"

namespace parking {

namespace {
/// The last level that was entered. Players who return to it are offered help.
constexpr SavedVariable<int> enteredLevel{"FirstEnterLevel"};
}  // namespace

void GamePlayUI::InitializeComponent() {
    content = Get("contentCanvasGroup");
    btnVillage = Get("btn_city");
    tips = Get("objTipsAD");
    skip = Get("ObjSkipLevelAD");
    challengeNews = Get("redp_challenge");
    skinNews = Get("skinMallRp");
    villageNews = Get("redp_city");
    level = Get<Text>("level");
    animation = sceneObject->Get<Animation>();
}

void GamePlayUI::OnCreate() {
    // Shows the button only if its screen can be found; a click opens that screen by name. With
    // leadsAway the click goes through AddWayOut, which may show the result of a won level
    // instead.
    const auto opens = [this](std::string_view button, std::string screen, bool leadsAway = false) {
        Get(button)->SetActive(Screens::Find(screen));
        const Delegate<void()> open(this, [screen] { UIModule::Open(screen); });
        leadsAway ? AddWayOut(Get<Button>(button), open) : AddClick(Get<Button>(button), open);
    };
    opens("btn_Setting", "GameSettingUI");
    opens("btn_pause", "GamePauseUI");
    opens("btn_challenge", "GameChallengeMenu_01UI", true);
    opens("btn_skinMall", "SkinMall_01UI");
    AddWayOut(Get<Button>("restart"), Bind<&GamePlayUI::Restart>(this));
    AddWayOut(Get<Button>("btn_city"), Delegate<void()>(this, [] { VillageDoor::Instance().Enter(); }));
    AddWayOut(Get<Button>("btn_home"), Delegate<void()>(this, [] { GameFrameEntry::BackToGameGameMenu(); }));
    // The screen may be gone when the callback comes, so self is checked; the hint is given either
    // way, as long as there is a GameManager.
    AddWatched(Get<UIVideoBtn>("btn_tips"), *this, [](const Ref<GamePlayUI>& self) {
        if (self) self->tips->SetActive(false);
        if (GameManager* manager = GameManager::Instance()) manager->TipsGuide();
    });
    AddWatched(Get<UIVideoBtn>("btn_skipLevel"), *this,
               [](const Ref<GamePlayUI>&) { NextLevel::Instance().Leave(NextLevel::From::Skip); });

    MsgDispatcher::AddEventListener(GlobalEventType::UserGoldChange, Bind<&GamePlayUI::OnNews>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::TaskProgress, Bind<&GamePlayUI::OnNews>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::OnFullScreenUIOpen, Bind<&GamePlayUI::OnCovered>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::OnFullScreenUIClose, Bind<&GamePlayUI::OnUncovered>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::OnLevelLoadFinish, Bind<&GamePlayUI::OnDark>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::DoSceneLight, Bind<&GamePlayUI::OnLight>(this));
    if (GameManager* manager = GameManager::Instance()) manager->touch.onFirst.Add(Bind<&GamePlayUI::OnTouched>(this));
}

// ---- display

void GamePlayUI::Refresh() {
    shownLevel = CurrentLevel();
    level->SetWords(LangModule::GetFormat("1003", {fmt::format("{:02}", shownLevel)}));
    ShowHelp();
    // Must come before PlayClip, which chooses its clip by whether the village button is active.
    ShowNews();
    isPlaying = false;
    PlayClip("playui_initIn");
}

/// Offers help to players who return to a level.
void GamePlayUI::ShowHelp() {
    constexpr int firstWithHelp = 6;
    // Compares with the stored level before it is overwritten below; the other way round, every
    // level from 6 on would count as known. With 7 stored, level 8 gets no help at first, but does
    // when it is entered again.
    const bool isKnown = shownLevel >= firstWithHelp && enteredLevel.Get() >= shownLevel;
    tips->SetActive(isKnown);
    skip->SetActive(isKnown);
    enteredLevel.Set(shownLevel);
}

void GamePlayUI::ShowNews() {
    const bool isVillageOpen = VillageDoor::IsOpenAt(shownLevel);
    if (isVillageOpen) Player().data.isUnlockKelp = true;
    btnVillage->SetActive(isVillageOpen);
    challengeNews->SetActive(ChallengeUnlocks::HasAffordable(shownLevel, Player().GetGold()));
    skinNews->SetActive(Skins().HasNews());
    villageNews->SetActive(isVillageOpen && VillageDoor::Instance().HasNews());
}

void GamePlayUI::PlayClip(std::string_view name) {
    // While the village button is hidden, the variant of the clip with the ending AdUp is played,
    // such as playui_initInAdUp.
    if (animation) animation->Play(btnVillage->IsActive() ? std::string(name) : fmt::format("{}AdUp", name));
}

void GamePlayUI::OnTouched() {
    // The exchange lets only the first touch after a Refresh play the clip.
    if (!std::exchange(isPlaying, true)) PlayClip("playui_gamingState");
}

void GamePlayUI::SetCovers(int count) {
    // A close without a matching open must not push the count below zero: from -1, the next pop-up
    // would give 0 and leave this screen visible.
    covers = std::max(count, 0);
    SetVisible(covers == 0);
}

/// Fades out together with the yard. If a pop-up covers this screen, it is hidden at once, so that it doesn't appear
/// again when the pop-up closes.
void GamePlayUI::OnDark(const Args*) {
    KillTween(fading);
    if (covers > 0)
        content->Get<AlphaGroup>()->alpha = 0;
    else
        fading = FadeTo(*content.Get(), 0, SceneSwitchUI::seconds).OnRealTime();
}

void GamePlayUI::OnLight(const Args*) {
    KillTween(fading);
    fading = FadeTo(*content.Get(), 1, SceneSwitchUI::seconds).OnRealTime();
}

// ---- actions

void GamePlayUI::Restart() {
    // The ad control hears of a restart only if StartCurrentLevel reports success.
    if (LevelControl::Instance().StartCurrentLevel()) LevelEndAdsControl::Instance().OnRestart();
}

}  // namespace parking
