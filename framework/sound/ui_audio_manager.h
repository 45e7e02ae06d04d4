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
    /// Beside all others, and so many seconds into its file. Gives the number under which it can be stopped; 0 when
    /// nothing began.
    int Play(int id, float from = 0) { return Node(parallel).Play(id, from); }
    void Play(AudioCompositeType type, const std::vector<int>& ids);

    /// Gives how far it has come, in seconds: it can go on from there later.
    float StopParallelAudioByGUID(int guid) { return Node(parallel).StopByGUID(guid); }
    void PauseParallelAudioByGUID(int guid, bool paused) {
        if (AudioAction* action = Node(parallel).Find(guid)) action->Pause(paused);
    }
    /// All that play in parallel, or those of one kind.
    void StopParallelNode(std::optional<VoiceType> kind = {}) { Node(parallel).Stop(kind); }
    void PauseParallerNode(bool paused) { Node(parallel).Pause(paused); }
    void StopParallelLoops(const std::vector<int>& exceptGuids) { Node(parallel).StopLoops(exceptGuids); }
    void StopSingleNode() { Node(single).Stop(); }
    void PauseAll(bool paused);
    void StopAll();

private:
    /// Made anew when a game was left since.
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
