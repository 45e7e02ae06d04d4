/*
 * Loads sounds by lower-case name, sharing clips that are still in use.
 */
#include "engine/content/content.h"
#include "engine/core/console.h"
#include "engine/core/text.h"
#include "engine/sound/sound_clip.h"

namespace engine {

SoundClipPtr Mixer::Load(std::string_view contentName) {
    const std::string name = ToLower(contentName);
    if (const auto found = missing.find(name); found != missing.end()) return found->second;
    // Holds no ownership: once nobody uses the clip, this gives null and the file is read again.
    if (SoundClipPtr clip = loaded[name].lock()) return clip;

    std::optional<std::string> bytes = Content::Instance().Read(name);
    if (!bytes) Console::Error("sound '{}' is missing", contentName);
    SoundClipPtr clip = bytes ? SoundClip::FromBytes(std::move(*bytes), contentName) : std::make_shared<SoundClip>();
    // Clips without sound are owned here, so their error is not repeated.
    if (clip->frames == 0)
        missing[name] = clip;
    else
        loaded[name] = clip;
    return clip;
}

}  // namespace engine
