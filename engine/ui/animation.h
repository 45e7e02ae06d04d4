#pragma once
#include "engine/motion/clip.h"
#include "engine/motion/tween.h"

namespace engine {

/// Plays clips on its object and the objects in it. Code can move the same objects at the same time, because it never
/// sees the offsets that a clip adds.
class Animation : public Component {
public:
    std::string clip;  ///< name of the clip to play if no other is named
    float speed = 1;
    bool playsWhenShown = false;
    bool onRealTime = false;  ///< also plays while the game's time stands still

    /// Plays a clip from the beginning, in place of the current one.
    void Play(std::string_view name = {});
    /// Plays a clip after the current one and all queued ones have ended.
    void Queue(std::string_view name = {});
    /// Ends all clips and puts everything back to rest.
    void Stop();
    /// Shows the clip frozen at a fraction of its length, until something is played or stopped.
    void Sample(float share, std::string_view name = {});

    bool IsPlaying() const { return running.IsRunning(); }
    /// Returns how many seconds a clip takes at the current speed. Without a name, this is the component's own clip.
    float Length(std::string_view name = {}) const;

protected:
    void Enabled() override;
    void Disabled() override;

private:
    struct Part {
        Ref<Object> object;
        const Clip::Element* element;
        float restingAlpha = -1, shownAlpha = -1;
    };
    ClipPtr Find(std::string_view name) const;
    void Take(ClipPtr newClip);
    void Rest();
    void Show(float seconds);
    void End();

    ClipPtr taken;
    std::vector<Part> parts;
    std::vector<std::string> waiting;
    Tween running;
};
DESCRIBE(Animation, clip, speed, playsWhenShown, onRealTime)

}  // namespace engine
