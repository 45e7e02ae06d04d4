#pragma once
#include "engine/ui/canvas_drawing.h"

#include <cstdint>
#include <vector>

namespace engine {

/// What lies below the things that change, place by place. While a button breathes, the pictures behind it needn't be
/// drawn again and again: without a graphics card that takes many times as long as to copy them.
class Ground {
public:
    using Height = CanvasDrawing::Height;

    Ground() = default;
    ~Ground() { Release(); }
    Ground(const Ground&) = delete;
    Ground& operator=(const Ground&) = delete;

    /// For a picture of this size, which lies in that frame.
    void Fit(const Area& whole, uint32_t frame);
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
    Area size;
    uint32_t picture = 0, frame = 0, colors = 0;
};

}  // namespace engine
