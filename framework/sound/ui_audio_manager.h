#pragma once
#include "framework/sound/audio_manager.h"

namespace framework {

/// Plays sounds by their number in the table:
///
///     UIAudioManager::Instance().Play(1101);
///     const int pouring = UIAudioManager::Instance().Play(1002, .2f * units);
///     UIAudioManager::Instance().StopParallelAudioByGUID(pouring);
class UIAudioManager : public Single<UIAudioManager> {
public:
    /// Plays a sound beside all others, starting `from` seconds into its file. Returns the guid with which it can be
    /// stopped, or 0 if nothing was started.
    int Play(int id, float from = 0) { return Node(parallel).Play(id, from); }
    void Play(AudioCompositeType type, const std::vector<int>& ids);

    /// Stops a sound. Returns its position in seconds, from which it can be continued later.
    float StopParallelAudioByGUID(int guid) { return Node(parallel).StopByGUID(guid); }
    void PauseParallelAudioByGUID(int guid, bool paused) {
        if (AudioAction* action = Node(parallel).Find(guid)) action->Pause(paused);
    }
    /// Stops all parallel sounds, or those of one type.
    void StopParallelNode(std::optional<VoiceType> kind = {}) { Node(parallel).Stop(kind); }
    void PauseParallerNode(bool paused) { Node(parallel).Pause(paused); }
    void StopParallelLoops(const std::vector<int>& exceptGuids) { Node(parallel).StopLoops(exceptGuids); }
    void StopSingleNode() { Node(single).Stop(); }
    void PauseAll(bool paused);
    void StopAll();

private:
    /// Returns the group of sounds, or a new one if the old one has ended with its game.
    template <class Composite>
    static Composite& Node(Ref<Composite>& known) {
        if (!known) known = &AudioManager::Instance().CreateNode<Composite>();
        return *known.Get();
    }

    Ref<AudioParallel> parallel;
    Ref<AudioSequence> sequence;
    Ref<AudioSingle> single;
};

}  // namespace framework
