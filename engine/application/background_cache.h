#pragma once
#include "engine/render/target.h"
#include "engine/ui/canvas_drawing.h"

#include <cstdint>
#include <vector>

namespace engine {

/// Keeps images of the background: everything that lies below the things that change, area by area. While a button
/// pulsates, the images behind it are copied, not drawn. Without a graphics card that is many times faster.
class BackgroundCache {
public:
    using Height = CanvasDrawing::Height;

    /// Prepares for the next frame of that picture.
    void Fit(const Target& picture);
    void Release();

    /// Copies the background of a place into the picture, if it is no higher than `most`. Returns its height, or 0 if
    /// nothing was copied.
    Height Lay(const Area& place, Height most);
    /// Keeps what the picture shows at that place: everything below that height.
    void Keep(const Area& place, Height height);
    /// Forgets every background whose height is above this batch. The batches from there on are no longer the same.
    void ForgetAbove(int batch) {
        std::erase_if(parts, [&](const Part& part) { return part.height.batch > batch; });
    }
    void ForgetAll() { parts.clear(); }

private:
    struct Part {
        Area place;
        Height height;
        int lastUse;  ///< the last frame in which something of about this size used it
    };
    void Copy(const Area& place, uint32_t from, uint32_t to) const;

    std::vector<Part> parts;
    int frames = 0;
    uint32_t picture = 0;  ///< its framebuffer
    Target kept;
};

}  // namespace engine
