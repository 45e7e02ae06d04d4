/*
 * Stretches its object to the width of its parent, if there is one, and to the height stored in
 * Banner.
 */
#include "watersort/player/banner/banner_test.h"

#include "engine/scene/object.h"
#include "watersort/player/banner/banner.h"

namespace watersort {

void BannerTest::Started() {
    const float width = object.Parent() ? object.Parent()->transform.Width() : transform.Width();
    transform.SetSize({width, Banner::Instance().height});
    transform.SetAnchoredPosition(Vec2(0));
}

}  // namespace watersort
