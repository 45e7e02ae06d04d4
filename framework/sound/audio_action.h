#pragma once
#include "engine/scene/object.h"
#include "engine/sound/mixer.h"
#include "framework/sound/audio_data.h"

namespace framework {

/// One playing sound, with the settings of its table row.
class AudioAction {
public:
    /// Starts the sound `from` seconds into its file, or at the row's start time if that is later. Loops only if
    /// `mayLoop` is true.
    AudioAction(const AudioData& row, float from, bool mayLoop);
    /// Stops the sound, which may still fade out.
    ~AudioAction();
    AudioAction(const AudioAction&) = delete;

    static AudioActionType WayOf(const AudioData& row);
    bool Loops() const { return loops; }

    const int guid;  ///< identifies this playing sound; never reused
    const int id;
    const VoiceType kind;

    /// Plays the sound from an object of the scene, and ends it with the object.
    void ComeFrom(Object& thing);

    float Place() const { return voice.Position(); }  ///< current position in the file, in seconds
    /// Updates the sound. Returns false once it has ended.
    bool Step();
    /// Stops the sound. Sounds with fades end after fading out, others at once.
    void Stop();
    void Pause(bool paused);
    bool IsPlaying() const { return voice.IsPlaying(); }
    /// Silences the sound, which plays on, or makes it audible again.
    void Mute(bool muted);
    /// Applies a new volume setting for this type of sound.
    void SetVolume(float newSetting);

private:
    bool IsEnding() const { return overAt >= 0; }
    bool Fades() const { return way == AudioActionType::Fade || way == AudioActionType::LoopFade; }
    /// Returns the volume factor of the fades at the current position, from 0 to 1.
    float Level() const;
    void RefreshVolume() const;
    void FollowSource() const;

    const AudioActionType way;
    const bool loops, isEverywhere;
    const float begin, volume;
    float end;  ///< where the sound ends, in seconds into the file
    float setting;
    bool isMuted = false;
    double overAt = -1;
    Voice voice;
    Ref<Object> source;
    bool hasSource = false;
};

}  // namespace framework
