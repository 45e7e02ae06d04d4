/*
 * Stores copies of finished background areas in a second image as large as the picture, each at
 * its own coordinates, and lists which area is drawn up to which height. Fit() comes first in a
 * frame, then Lay() brings back what is stored, and Keep() stores what was newly drawn.
 * Overlapping areas with different heights would need the same pixels, so one of them has to give
 * way.
 */
#include "engine/application/background_cache.h"

#include <GLES3/gl3.h>

#include <algorithm>

namespace engine {

void BackgroundCache::Release() {
    parts.clear();
    kept.Release();
}

void BackgroundCache::Fit(const Target& newPicture) {
    picture = newPicture.Frame();
    ++frames;
    if (!kept.Fit(newPicture.Whole().right, newPicture.Whole().top)) return;
    parts.clear();
    glBindFramebuffer(GL_FRAMEBUFFER, picture);
}

void BackgroundCache::Copy(const Area& place, uint32_t from, uint32_t to) const {
    CopyArea(place, from, to);
    glBindFramebuffer(GL_FRAMEBUFFER, picture);
}

BackgroundCache::Height BackgroundCache::Lay(const Area& place, Height most) {
    std::erase_if(parts, [&](const Part& part) { return part.height > most && part.place.Meets(place); });
    const auto part =
        std::ranges::find_if(parts, [&](const Part& each) { return each.place.With(place) == each.place; });
    if (part == parts.end()) return {};
    // Use by something much smaller doesn't count: a part of 10000 pixels stays in use through an
    // area of 6000, but not through one of 5000.
    if (part->place.Size() < 2 * place.Size()) part->lastUse = frames;
    Copy(place, kept.Frame(), picture);
    return part->height;
}

void BackgroundCache::Keep(const Area& place, Height height) {
    const auto isOther = [&](const Part& part) { return part.height != height && part.place.Meets(place); };
    // The background of something small must not replace that of something large that moves around it.
    constexpr int fewFrames = 10;
    // In frame 100, a part last used in frame 91 still blocks the new one, but a part from frame
    // 90 doesn't.
    const auto isNeeded = [&](const Part& part) {
        return isOther(part) && part.place.Size() > 2 * place.Size() && part.lastUse > frames - fewFrames;
    };
    if (std::ranges::any_of(parts, isNeeded)) return;
    std::erase_if(parts, isOther);
    Copy(place, picture, kept.Frame());
    parts.push_back({place, height, frames});
}

}  // namespace engine
