#pragma once
#include "engine/core/describe.h"
#include "engine/scene/component.h"
#include "watersort/watersort.h"

namespace watersort {

/// Stands where the banner will be and takes its size, to see whether a screen leaves room for it.
class BannerTest : public Component {
    void Started() override;
};
DESCRIBE(BannerTest)

}  // namespace watersort
