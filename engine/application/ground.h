#pragma once
#include "engine/render/target.h"
#include "engine/ui/canvas_drawing.h"

#include <cstdint>
#include <vector>

namespace engine {

/// What lies below the things that change, place by place. While a button breathes, the pictures behind it needn't be
/// drawn again and again: without a graphics card that takes many times as long as to copy them.
class Ground {
public:
    using Height = CanvasDrawing::Height;

    /// For that picture.
    void Fit(const Target& picture);
    void Release();

    /// Copies the ground of a place into the picture, if it is no higher than that. Gives its height; 0 when there is
    /// none.
    Height Lay(const Area& place, Height most);
    /// The picture shows the ground of the place up to that height.
    void Keep(const Area& place, Height height);
    /// Only so many batches are those of the last frame.
    void ForgetAbove(int batch) {
        std::erase_if(parts, [&](const Part& part) { return part.height.batch > batch; });
    }
    void ForgetAll() { parts.clear(); }

private:
    struct Part {
        Area place;
        Height height;
        int lastUse;  ///< by something about as large
    };
    void Copy(const Area& place, uint32_t from, uint32_t to) const;

    std::vector<Part> parts;
    int frames = 0;
    uint32_t picture = 0;  ///< its frame
    Target kept;
};

}  // namespace engine
