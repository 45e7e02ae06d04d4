/*
 * Runs a screen with a countdown, a language switch and two sounds that can be turned on and off.
 * OnCreate connects the buttons and starts the countdown, which updates the shown time and finally
 * closes the screen. The remaining seconds are kept in a field, so that the text can be rebuilt at
 * any moment.
 */
#include "tools/example_game/evening_screen.h"

#include "framework/language/lang_module.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/sound/ui_audio_manager.h"
#include "framework/time/time_helper.h"
#include "framework/time/time_module.h"

#include <array>

namespace example {

namespace {
constexpr int musicSound = 1001, waterSound = 1002, clickSound = 1101;

/// Turns a sound that plays for ever on and off.
void Change(int& playing, int sound) {
    UIAudioManager& sounds = UIAudioManager::Instance();
    sounds.Play(clickSound);
    // A nonzero value identifies the running sound, and 0 means silence. The exchange hands over
    // the old value and leaves 0, so the next click starts the sound again.
    if (playing)
        sounds.StopParallelAudioByGUID(std::exchange(playing, 0));
    else
        playing = sounds.Play(sound);
}
}  // namespace

void EveningUI::InitializeComponent() {
    texTime = Get<Text>("texTime");
    texLanguage = Get<Text>("texLanguage");
    btnExit = Get<Button>("btnExit");
    btnLanguage = Get<Button>("btnLanguage");
    btnMusic = Get<Button>("btnMusic");
    btnPour = Get<Button>("btnPour");
}

void EveningUI::OnCreate() {
    AddClick(btnExit, Bind<&EveningUI::CloseSelf>(this));
    AddClick(btnLanguage, Bind<&EveningUI::ChangeLanguage>(this));
    AddClick(btnMusic, Bind<&EveningUI::ChangeMusic>(this));
    AddClick(btnPour, Bind<&EveningUI::ChangeWater>(this));
    GameFrameEntry::GetModule<TimeModule>().SetCountDown(secondsLeft, Bind<&EveningUI::End>(this),
                                                         Bind<&EveningUI::ShowTimeLeft>(this));
}

void EveningUI::Refresh() {
    ShowTimeLeft(0, secondsLeft);
    texLanguage->SetWords(std::string(ToName(LangModule::LangType())));
}

void EveningUI::CloseBefore() {
    // Nothing else here ends these sounds when the screen closes, as they don't stop by
    // themselves.
    for (const int sound : {music, water}) UIAudioManager::Instance().StopParallelAudioByGUID(sound);
}

void EveningUI::ChangeLanguage() {
    UIAudioManager::Instance().Play(clickSound);
    int next = int(LangModule::LangType());
    // Steps through the languages in a circle and passes over those not offered. With four
    // languages, 3 is followed by (3 + 1) % 4 = 0. The loop ends because it comes back to the
    // current language at the latest, provided that one is offered.
    do next = (next + 1) % int(NamesOf(ELangType()).size());
    while (!LangModule::IsOffered(ELangType(next)));
    LangModule::SetLangType(ELangType(next));
    // Writes both texts again in the new language, with the seconds stored last.
    Refresh();
}

void EveningUI::ChangeMusic() { Change(music, musicSound); }
void EveningUI::ChangeWater() { Change(water, waterSound); }

void EveningUI::ShowTimeLeft(int, int seconds) {
    secondsLeft = seconds;
    // 125 seconds are passed on as 2 minutes and 5 seconds.
    texTime->SetWords(LangModule::Get("EndlessTimeCount") + TimeHelper::ToMMSS(std::array{seconds / 60, seconds % 60}));
}

void EveningUI::End(int) { CloseSelf(); }

}  // namespace example
