#pragma once
#include "engine/core/describe.h"
#include "engine/scene/component.h"
#include "watersort/watersort.h"

namespace watersort {

/// Takes the place and the size of the ad banner, to test whether a screen leaves space for it.
class BannerTest : public Component {
    void Started() override;
};
DESCRIBE(BannerTest)

}  // namespace watersort
