#pragma once
#include "engine/models/rough_squares.h"
#include "engine/render/area.h"

#include <cstdint>
#include <vector>

namespace engine {

/// An image that is kept between frames, together with the areas of it that are outdated.
class KeptPicture {
public:
    enum class Kind { Colors, Depths };

    KeptPicture() = default;
    ~KeptPicture() { Release(); }
    KeptPicture(const KeptPicture&) = delete;
    KeptPicture& operator=(const KeptPicture&) = delete;

    void Fit(Kind kind, int newWidth, int newHeight);
    void Release();
    void Bind(uint32_t target) const;
    uint32_t Frame() const { return frame; }
    uint32_t Texture() const { return texture; }
    Area Whole() const { return {0, 0, width, height}; }

    Area PlaceOf(const Bounds& box) const { return engine::PlaceOf(box, view, Whole()); }
    void Invalidate(Area area);
    void InvalidateAll();
    /// Changes the view. If an orthographic view has only shifted, the part that is still visible is moved.
    void SetView(const Mat4& newView);
    /// Sets the visible layers and the background colour. If one of them has changed, the whole image is outdated.
    void SetSight(uint32_t newLayers, Color newBackground);

    bool isBlank = true;  ///< nothing was drawn into it yet
    Mat4 view{0};
    std::vector<Area> outdated;  ///< areas to be redrawn
    RoughSquares rough;
    int crowdedFrames = 0;  ///< frames for which all that moves is still drawn in quick quality

private:
    void MakeFrame();
    void Shift(int x, int y);

    Kind kind = Kind::Colors;
    int width = 0, height = 0;
    uint32_t frame = 0, texture = 0, depths = 0;
    uint32_t spareFrame = 0, spareTexture = 0;  ///< the previous image, reused for the next shift
    uint32_t layers = 0;
    Color background;
};

}  // namespace engine
