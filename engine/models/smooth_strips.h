#pragma once
#include "engine/models/kept_picture.h"

#include <algorithm>

namespace engine {

/// Draws with several samples a pixel, which makes edges smooth. It goes strip by strip: so a small buffer serves
/// pictures of any size.
class SmoothStrips {
public:
    SmoothStrips() = default;
    ~SmoothStrips() { Release(); }
    SmoothStrips(const SmoothStrips&) = delete;
    SmoothStrips& operator=(const SmoothStrips&) = delete;

    /// Calls `draw` with each strip of an area of a whole picture and brings what it draws into that frame.
    template <class Function>
    void Draw(Area area, Area whole, uint32_t into, const Function& draw) {
        Area strip = area;
        for (; strip.bottom < area.top; strip.bottom = strip.top) {
            strip.top = std::min(strip.bottom + rows, area.top);
            Begin(strip, whole);
            draw(strip);
            Bring(strip, into);
        }
    }
    void Release();

private:
    static constexpr int rows = 256;

    void Begin(Area strip, Area whole);
    void Bring(Area strip, uint32_t into) const;
    void Fit(int newWidth);

    uint32_t frame = 0, colors = 0, depths = 0;  ///< with the samples
    uint32_t plainFrame = 0, plainColors = 0;    ///< gathered from them: these can be moved to their place
    int width = 0;
};

}  // namespace engine
