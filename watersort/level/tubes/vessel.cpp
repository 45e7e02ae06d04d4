/*
 * Moves a vessel through its states and its completion, while View() draws and the board supplies
 * the contents. ComeToRest() ends a movement, redraws the contents and may start the Complete()
 * coroutine. Sync() drops whatever runs and jumps to what the board contains. isCom holds the
 * completion shown last, so each change is handled once.
 */
#include "watersort/level/tubes/vessel.h"

#include "engine/ui/looks.h"
#include "framework/log/c_log.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/switches/process_control.h"

#include <fmt/format.h>

namespace watersort {

void Vessel::SetIndex(int newIndex) {
    index = newIndex;
    View().sceneObject->name = fmt::format("cup{}", index);
}

void Vessel::Stand(const CupLayout::Place& newPlace) {
    place = newPlace;
    View().Stand(place, board.Layout().scale);
}

void Vessel::Refuse() {
    if (!Features().isAddBubbyEff) return;
    if (IsIdle()) View().Shake();
    AudioCtrl::PlayAudio(AudioDefine::refusedSound);
    board.Vibrate();
}

void Vessel::Enter(CupState newState, int units) {
    // Indexed by CupState, so the entries must keep the order of the enum. Only the two with a
    // second placeholder print `units`.
    constexpr std::string_view lines[] = {"",
                                          "试管{}进入放下状态",
                                          "试管{}进入拿起状态",
                                          "试管{}进入空闲状态",
                                          "试管{}进入等待倒水状态",
                                          "试管{}进入准备倒水状态",
                                          "试管{}进入倒水状态:{}",
                                          "试管{}进入倒水完成试管归位状态",
                                          "试管{}进入等待收水状态(倒水管子未开始倒水时)",
                                          "试管{}进入收水状态:{}"};
    state = newState;
    CLog::LogByColor("00FF00", fmt::format(fmt::runtime(lines[size_t(state)]), index, units));
}

// The state changes first, because ShowContent() may only run while the vessel stands in its
// place.
void Vessel::ComeToRest() {
    Enter(CupState::CupIdel);
    View().SetOrder(0);
    ShowContent();
    ShowCompletion(false);
    board.OnCupRested(*this);
}

void Vessel::Sync() {
    // Cancelled first, so that a waiting Complete() can't resume and report a completion that no
    // longer holds.
    tasks.Cancel();
    state = CupState::CupIdel;
    isCompleting = isCom = false;
    Reset();
    ShowContent();
    ShowCompletion(true);
}

void Vessel::ShowCompletion(bool isAtOnce) {
    const bool isFilled = board.TubeOf(*this).IsFilled();
    if (isFilled == isCom) return;
    isCom = isFilled;
    // An endless board animates even during Sync(), since only Complete() leads to
    // OnCupCompleted().
    if (!isFilled || (isAtOnce && !board.IsEndless())) return View().ShowCompleted(isFilled);
    isCompleting = true;
    CLog::Log(fmt::format("{}:管子已满！！！", index));
    tasks.Run(&Vessel::Complete, this);
}

Task<> Vessel::Complete() {
    if (board.IsEndless())
        AudioCtrl::PlayAudio(AudioDefine::comOneCupSound);
    else
        AudioCtrl::PlayTubeDone(board.ComSoundHeight());
    board.Vibrate();
    View().PlayCompletion(board.ComEffectId());
    co_await Seconds(View().CompletionTime());
    if (board.IsEndless()) {
        constexpr float fading = .5f;
        FadeTo(*View().sceneObject.Get(), 0, fading);
        co_await Seconds(fading);
    }
    // Cleared before the board is told, so that completion no longer keeps IsAtRest() false inside
    // OnCupCompleted().
    isCompleting = false;
    board.OnCupCompleted(*this);
}

}  // namespace watersort
