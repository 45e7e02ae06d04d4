/*
 * Shows and hides objects by their scale, and deactivates the object of a ReleaseVerSwitch in
 * release versions.
 */
#include "framework/spare/visibility.h"

#include "framework/settings/global_data.h"

namespace framework {

void SetVisible(Object& object, bool visible) {
    object.SetActive(true);
    object.transform.SetScale(Vec3(visible ? 1.f : 0.f));
}

bool IsVisible(const Object& object) {
    const Vec3 scale = object.transform.Scale();
    // Compares the squared length, so scales shorter than 1e-5 count as hidden.
    return dot(scale, scale) >= 1e-10f;
}

void ReleaseVerSwitch::Started() { object.SetActive(!GlobalData::IsReleaseVersion()); }

}  // namespace framework
