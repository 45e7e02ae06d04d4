#include "watersort/extras/sticks/pick_item.h"

#include "common/tables/table.h"
#include "framework/screens/pictures.h"
#include "framework/tools/random_helper.h"
#include "watersort/extras/sticks/stick_config.h"
#include "watersort/extras/sticks/visible_stick_parts.h"

#include <fmt/format.h>

namespace watersort {

namespace {
float RandomSize(const StickResConfig& look) {
    return look.rSizeRange.size() == 2 ? float(RandomHelper::Random(look.rSizeRange)) / 100 : 1;
}

/// Returns a random angle in degrees. If the table has a single value, it is the largest angle. Of several values, one
/// is used, to either side, or the angle is 0.
float RandomAngle(const StickResConfig& look) {
    const std::vector<int>& angles = look.rAngleRange;
    if (angles.empty()) return 0;
    if (angles.size() == 1) return float(RandomHelper::Random(-angles[0], angles[0]));
    return float(RandomHelper::Pick(angles) * RandomHelper::Random(-1, 1));
}
}  // namespace

void PickItem::InitializeComponent() {
    img = Get<Image>("Img");
    imgMask = Get("imgMask");
    moveReader = sceneObject->Get<BallMoveReader>();
}

void PickItem::SetData(const Unit& unit) {
    imgMask->SetActive(unit.isHidden);
    if (std::exchange(colorId, unit.colour) == unit.colour) return;
    SetSpriteCom(false);
    const StickResConfig* look = TableOf<StickResConfig>().Find(colorId);
    if (!look) return;
    const float size = RandomSize(*look);
    img->transform.SetAngle(RandomAngle(*look));
    img->transform.SetScale(size);
    VisibleStickParts::Choose(look->rStickInsertRange, look->rStickInsertValue)
        .ShowOver(*sceneObject.Get(), size * sceneObject->transform.Height());
}

void PickItem::SetSpriteCom(bool isCompleted) {
    SetSpriteNow(img, fmt::format("pickItem{}{:02}", isCompleted ? "Com" : "", colorId), "PickItem");
}

}  // namespace watersort
