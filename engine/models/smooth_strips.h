#pragma once
#include "engine/render/shader.h"
#include "engine/render/target.h"

#include <algorithm>
#include <memory>
#include <span>
#include <vector>

namespace engine {

/// Draws with several samples per pixel for smooth edges. The areas to be drawn are cut into strips and packed side by
/// side, so that a small buffer is enough for images of any size and for many areas at once.
class SmoothStrips {
public:
    /// Calls `draw` for each strip of these areas of an image, and copies the results into the framebuffer `into`.
    template <class Function>
    void Draw(std::span<const Area> areas, Area whole, uint32_t into, const Function& draw) {
        Begin(whole.right);
        for (const Area& area : areas)
            for (Area strip = area; strip.bottom < area.top; strip.bottom = strip.top) {
                strip.top = std::min(strip.bottom + rows, area.top);
                if (!HasRoom(strip)) {
                    Bring(into);
                    Begin(whole.right);
                }
                Place(strip, whole);
                draw(strip);
            }
        Bring(into);
    }
    void Release();

private:
    static constexpr int rows = 256;
    struct Placed {
        Area strip;
        int left, bottom;  ///< where it lies in the buffer
    };

    void Begin(int leastWidth);
    bool HasRoom(Area strip);
    void Place(Area strip, Area whole);
    void Bring(uint32_t into);
    void Gather(uint32_t into);

    SampledTarget samples;
    std::unique_ptr<Shader> gathering;
    Target gathered;  ///< the samples merged into pixels, ready to be copied to their place
    int width = 0;
    std::vector<Placed> placed;
    int left = 0, bottom = 0, top = 0;  ///< next free place, and upper edge of the row that is being filled
};

}  // namespace engine
