/*
 * Plays a music clip with controls for pausing, volume and position, and offers buttons for short
 * sound effects. Play starts or resumes the voice `music`, while Step copies its position to the
 * slider and the time text. The slider also sets the position, so `isFollowing` separates its two
 * uses. Disabled stops the music.
 */
#include "app/gallery/page.h"
#include "app/gallery/pages.h"
#include "engine/content/content.h"
#include "engine/core/strings.h"
#include "engine/scene/template.h"
#include "engine/sound/mixer.h"
#include "engine/ui/image.h"

#include <fmt/format.h>

namespace app {

using namespace engine;

namespace {

constexpr int shownEffects = 18;

class SoundPage : public Page {
private:
    void Created() override {
        clip = Mixer::Instance().Load("sound/dusk");
        OnClick("btnPlay", [this] { music.IsPlaying() ? music.Pause() : Play(); });
        OnSlide("sliderVolume", [this](float volume) { music.SetVolume(volume); });
        Slider& time = Find<Slider>("sliderTime");
        // The range is the length of the clip, so the slider's value can be used directly as a
        // position in seconds.
        time.SetRange(0, clip->Seconds());
        time.changed.Add({this, [this](float seconds) {
                              if (!isFollowing) music.SetPosition(seconds);
                          }});
        AddEffects();
    }

    void Play() {
        // A paused voice is still alive and continues where it was. Otherwise a new one starts
        // from the clip.
        if (music.IsAlive()) return music.Resume();
        // The volume is read from the slider again, because its first call came before there was a
        // voice playing.
        music = Mixer::Instance().Play(clip, {.volume = Find<Slider>("sliderVolume").Value(), .loops = true});
    }

    void AddEffects() {
        int count = 0;
        for (const std::string& name : Content::Instance().NamesBelow("sound")) {
            if (name == "sound/sounds") continue;  // the table of all sounds
            const SoundClipPtr effect = Mixer::Instance().Load(name);
            // The length is known only after loading. Empty clips and those over 5 seconds are
            // passed over; exactly 5 is still shown.
            if (const float length = effect->Seconds(); length == 0 || length > 5) continue;
            // With the lines below, "sound/ui/soft_tap.ogg" becomes "soft tap". A name without a
            // slash or a dot also works, as the whole of it is then taken.
            const std::string_view word = std::string_view(name).substr(name.rfind('/') + 1);
            const std::string text = fmt::format(
                R"(<Button sprite="btn-secondary" corners="even" w="290" h="120"><Text style="on-teal" size="34" text="{}" y="6" w="250" h="50" align="center" fit="yes"/></Button>)",
                ReplaceAll(std::string(word.substr(0, word.rfind('.'))), "_", " "));
            Object& button = Template::FromText(text, "Effect")->Instantiate(&Find("effects"));
            button.Get<Button>()->clicked.Add({this, [effect] { Mixer::Instance().Play(effect); }});
            if (++count == shownEffects) return;
        }
    }

    void Step(float) override {
        // The fraction is cut off, so 125.9 seconds are shown as 2:05.
        const int seconds = int(music.Position());
        Show("textTime", fmt::format("{}:{:02}", seconds / 60, seconds % 60));
        // Setting the slider's value calls its `changed` handlers. Without the flag the music
        // would be set back to its own position in every step.
        isFollowing = true;
        if (music.IsPlaying()) Find<Slider>("sliderTime").SetValue(music.Position());
        isFollowing = false;
        Find<Image>("imgPlay").SetAlpha(music.IsPlaying() ? .5f : 1);
    }

    // The music loops, so it would not end by itself.
    void Disabled() override { music.Stop(.3f); }

    SoundClipPtr clip;
    Voice music;
    bool isFollowing = false;  ///< the slider is moved by the music, not by hand
};

}  // namespace

void BeginSoundPage(Object& page) { page.Add<SoundPage>(); }

}  // namespace app
