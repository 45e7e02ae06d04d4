/*
 * Spans the parent's width, or keeps its own width without a parent, and takes its height from the
 * banner.
 */
#include "watersort/base/screens/banner_test.h"

#include "common/widgets/banner.h"
#include "engine/scene/object.h"

namespace watersort {

void BannerTest::Started() {
    const float width = object.Parent() ? object.Parent()->transform.Width() : transform.Width();
    transform.SetSize({width, Banner::Instance().Height()});
    transform.SetAnchoredPosition(Vec2(0));
}

}  // namespace watersort
