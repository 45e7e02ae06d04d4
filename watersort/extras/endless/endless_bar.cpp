/*
 * Shows an endless run on the level screen: the count of completed tubes, the record and, in a
 * timed run, the clock. The constructor fills in the present state without animation and then
 * listens for three messages, each of which leads to one private method. ShowTubes() and
 * ShowClock() fetch the values anew and compare them with shownTubes and shownSeconds, so a
 * repeated message changes nothing on screen.
 */
#include "watersort/extras/endless/endless_bar.h"

#include "engine/ui/animation.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/messages/msg_dispatcher.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/extras/endless/endless_forms.h"

#include <fmt/format.h>

#include <algorithm>

namespace watersort {

EndlessBar::EndlessBar(EndlessMode& mode, Object& screen) : mode(mode) {
    BindObject(screen);
    shownTubes = mode.ComCups();
    Get("objShowComCupNum")->SetActive(true);
    Get("texEndlessT")->SetActive(EndLessTLevelControl::Running());
    const int best = mode.MaxComCupNum();
    Get<Text>("maxRecordText")
        ->SetWords(best > 0 ? LangModule::GetFormat("EndlessTip_MaxRecord", {std::to_string(best)}) : "");
    const Ref<Text> number = Get<Text>("texComCupNumBefore");
    number->SetWords(std::to_string(shownTubes));
    number->transform.SetAnchoredPosition({0, 0});
    Get<Text>("texComCupNumAfter")->SetWords("");  // removes the last number of the previous run
    if (EndLessTLevelControl::Running()) ShowClock();

    const auto listen = [this](std::string_view message, void (EndlessBar::*show)()) {
        // The methods look up parts of the screen, so a message that arrives when sceneObject is
        // gone is ignored.
        MsgDispatcher::AddEventListener(message, {this, [this, show](const Args*) {
                                                      if (sceneObject) (this->*show)();
                                                  }});
    };
    listen(EndlessEventType::RefreshComCupNumShowInEndless, &EndlessBar::ShowTubes);
    listen(EndlessEventType::BreakRecord, &EndlessBar::CrownRecord);
    listen(EndlessEventType::RefreshEndlessTimeCountShow, &EndlessBar::ShowClock);
}

EndlessBar::~EndlessBar() {
    // The glow is closed even if the bound object is gone. The parts below can be hidden only
    // while it exists.
    crownGlow.CloseEffect();
    if (!sceneObject) return;
    for (const std::string_view part : {"objShowComCupNum", "texEndlessT", "AddText", "breakRecord"})
        Get(part)->SetActive(false);
}

void EndlessBar::ShowTubes() {
    if (mode.ComCups() != shownTubes) RollTo(mode.ComCups());
}

/// The old number leaves upwards, or downwards when a step was undone.
void EndlessBar::RollTo(int tubes) {
    constexpr float seconds = .5f;
    const Ref<Text> before = Get<Text>("texComCupNumBefore"), after = Get<Text>("texComCupNumAfter");
    // From 3 to 4 with a height of 40, the old number moves from 0 to 40 and the new one from -40
    // to 0. From 4 back to 3, way is -40 and both move down.
    const float way = tubes > shownTubes ? before->transform.Height() : -before->transform.Height();
    before->SetWords(std::to_string(shownTubes));
    after->SetWords(std::to_string(tubes));
    // Must come before KillTween(), while the tween still counts as running. If 5 arrives while 3
    // rolls to 4, gainedFrom stays min(3, 4) = 3 and the gain reads +2.
    gainedFrom = rolling.IsRunning() ? std::min(gainedFrom, shownTubes) : shownTubes;
    KillTween(rolling);
    rolling = Change(*this, 0, way, seconds, [=](float height) {
        before->transform.SetAnchoredPosition({0, height});
        after->transform.SetAnchoredPosition({0, height - way});
    });
    if (tubes > shownTubes) ShowGain(tubes);
    shownTubes = tubes;
}

/// Shows the gain. Tubes completed while the number still rolls are added up.
void EndlessBar::ShowGain(int tubes) {
    const Ref<Animation> gain = Get<Animation>("AddText");
    Get<Text>("AddText")->SetWords(fmt::format("+{}", tubes - gainedFrom));
    gain->object.SetActive(true);
    gain->Play();
}

/// Plays a sound and an animation at the start of the last minute and in the last ten seconds.
void EndlessBar::ShowClock() {
    constexpr Color calm, warning(.98f, .51f, .44f);
    constexpr int minute = 60, end = 10;
    const int left = EndLessTLevelControl::Running()->SecondsLeft();
    // The message also comes for seconds that don't count. The number is then unchanged, and
    // returning here keeps the sound from playing again.
    if (left == std::exchange(shownSeconds, left)) return;
    const Ref<Text> clock = Get<Text>("texEndlessTv");
    clock->SetWords(GetMinSecStr(left, false));
    // True at 60, 59 and from 10 down to 0.
    const bool isLoud = left == minute || left == minute - 1 || left <= end;
    clock->SetColor(isLoud ? warning : calm);
    if (!isLoud) return;
    AudioCtrl::PlayAudio(AudioDefine::countDownSound);
    Get<Animation>("texEndlessT")->Play();
}

void EndlessBar::CrownRecord() {
    Get("breakRecord")->SetActive(true);
    Sequence way;
    way.Wait(Get<Animation>("breakRecord")->Length());
    // The glow waits for the full length of the animation. The image may be gone by then, hence
    // the check.
    way.Run(*this).Then({this, [this, crown = Get("breakRecordImg")] {
                             if (crown) crownGlow.PlayEffect({.parent = crown.Get()});
                         }});
}

}  // namespace watersort
