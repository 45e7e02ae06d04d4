/*
 * Turns widgets grey by swapping their material, and decides from a control's own flag and the
 * AlphaGroups around it whether it can be operated.
 */
#include "engine/ui/control.h"

#include "engine/ui/alpha_group.h"
#include "engine/ui/graphic.h"

namespace engine {

namespace {
/// One material for all grey widgets, so that they can be drawn together.
struct GreyMaterial : Single<GreyMaterial> {
    MaterialPtr material = std::make_shared<Material>(Material{"grey", {}, {}});
};
}  // namespace

void SetGrey(Object& object, bool isGrey) {
    const MaterialPtr& grey = GreyMaterial::Instance().material;
    // Only the default null material and the shared grey one are exchanged, so a repeated call
    // changes nothing.
    for (Graphic* graphic : object.GetAll<Graphic>())
        if (graphic->GetMaterial() == (isGrey ? nullptr : grey)) graphic->SetMaterial(isGrey ? grey : nullptr);
}

void Control::SetUsable(bool usable) {
    if (usable == isUsable) return;
    isUsable = usable;
    SetGrey(object, !usable);
}

bool Control::CanBeUsed() const {
    if (!isUsable) return false;
    // The walk starts at the object itself, so a group on the same object counts too; disabled
    // groups are passed over.
    for (const Object* each = &object; each; each = each->Parent())
        if (const auto* group = each->Get<AlphaGroup>(); group && group->IsEnabled() && !group->usable) return false;
    return true;
}

void Control::CopyFrom(const Component& source, const CopyMap&) {
    isUsable = static_cast<const Control&>(source).isUsable;
}

}  // namespace engine
