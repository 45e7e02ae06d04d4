#pragma once
#include "engine/render/target.h"
#include "engine/ui/canvas_drawing.h"

#include <cstdint>
#include <vector>

namespace engine {

/// Caches images of the background: what lies below widgets that change, area by area. While a button pulsates, the
/// images behind it are copied, not drawn, which is many times faster without a graphics card.
class BackgroundCache {
public:
    using Height = CanvasDrawing::Height;

    /// Call this before drawing a frame into `picture`. Clears the cache if the image has another size than before.
    void Fit(const Target& picture);
    void Release();

    /// Copies the cached background of an area into the image, unless it contains anything above `most` in the drawing
    /// order. Returns the height up to which the area is drawn, or Height() if nothing was copied.
    Height Lay(const Area& place, Height most);
    /// Caches what the image shows in this area as its background: everything below `height` in the drawing order.
    void Keep(const Area& place, Height height);
    /// Deletes every cached background that contains this batch or a later one, because those batches have changed.
    void ForgetAbove(int batch) {
        std::erase_if(parts, [&](const Part& part) { return part.height.batch > batch; });
    }
    void ForgetAll() { parts.clear(); }

private:
    struct Part {
        Area place;
        Height height;
        int lastUse;  ///< the last frame in which an area of about this size was copied from it
    };
    void Copy(const Area& place, uint32_t from, uint32_t to) const;

    std::vector<Part> parts;
    int frames = 0;
    uint32_t picture = 0;  ///< framebuffer of the image that is drawn into
    Target kept;
};

}  // namespace engine
