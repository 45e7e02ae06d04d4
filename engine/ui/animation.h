#pragma once
#include "engine/motion/clip.h"
#include "engine/motion/tween.h"

namespace engine {

/// Plays clips on its object and what lies in it. Code may move the same objects meanwhile: it never sees what a clip
/// adds.
class Animation : public Component {
public:
    std::string clip;  ///< the one that is meant when no other is named
    float speed = 1;
    bool playsWhenShown = false;
    bool onRealTime = false;  ///< also while the game's time stands still

    /// From its start, in place of what plays now.
    void Play(std::string_view name = {});
    /// Once what plays now and what waits already has ended.
    void Queue(std::string_view name = {});
    /// Ends all, with everything at rest.
    void Stop();
    /// Stands still at a share of the clip's length, until something is played or stopped.
    void Sample(float share, std::string_view name = {});

    bool IsPlaying() const { return running.IsRunning(); }
    /// In seconds, at the present speed.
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
