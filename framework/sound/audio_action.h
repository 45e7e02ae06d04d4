#pragma once
#include "engine/scene/object.h"
#include "engine/sound/mixer.h"
#include "framework/sound/audio_data.h"

namespace framework {

/// One sound that plays as its row says.
class AudioAction {
public:
    /// Begins so many seconds into the file, if that is more than the row says.
    AudioAction(const AudioData& row, float from, bool mayLoop);
    /// What is heard still fades.
    ~AudioAction();
    AudioAction(const AudioAction&) = delete;

    static AudioActionType WayOf(const AudioData& row);
    bool Loops() const { return loops; }

    const int guid;  ///< never comes twice
    const int id;
    const VoiceType kind;

    /// It comes from a thing of the scene and ends with it.
    void ComeFrom(Object& thing);

    float Place() const { return voice.Position(); }  ///< seconds into the file
    /// False once it is over.
    bool Step();
    /// It is over when it has faded, if that is its way, and else at once.
    void Stop();
    void Pause(bool paused);
    bool IsPlaying() const { return voice.IsPlaying(); }
    /// It plays on unheard.
    void Mute(bool muted);
    /// That of its kind has changed.
    void SetVolume(float newSetting);

private:
    bool IsEnding() const { return overAt >= 0; }
    bool Fades() const { return way == AudioActionType::Fade || way == AudioActionType::LoopFade; }
    /// From 0 to 1: where it stands between its fades.
    float Level() const;
    void RefreshVolume() const;
    void FollowSource() const;

    const AudioActionType way;
    const bool loops, isEverywhere;
    const float begin, volume;
    float end;  ///< seconds into the file, like the begin
    float setting;
    bool isMuted = false;
    double overAt = -1;
    Voice voice;
    Ref<Object> source;
    bool hasSource = false;
};

}  // namespace framework
