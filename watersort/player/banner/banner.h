#pragma once
#include "common/base/single_class.h"
#include "engine/scene/transform.h"
#include "watersort/watersort.h"

namespace watersort {

/// The strip of ads on the lower edge. Screens leave room for it once the player has come far enough.
class Banner : public SingleClass<Banner> {
public:
    Banner() : height(FullHeight()) {}

    int firstLevel = 0;
    /// The player has come that far.
    bool IsDue() const;
    void Show() const;
    void Hide() const;

    static float FullHeight();
    float height;  ///< in units of the screens
    /// What screens have to leave free.
    float Room() const { return IsDue() ? height : 0; }
    /// Puts a bar so much above it, and tells how much higher it reaches now.
    float PutAbove(Transform& bar, float offset) const;
};

}  // namespace watersort
