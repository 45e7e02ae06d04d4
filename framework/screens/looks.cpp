/*
 * Changes the look of widgets by giving them one of the shared materials, and takes any look away
 * by setting no material at all, so no earlier look is remembered.
 */
#include "framework/screens/looks.h"

#include "engine/ui/image.h"

namespace framework {

namespace {
/// Shared materials, so that widgets with the same look are drawn together.
struct Looks : Single<Looks> {
    const MaterialPtr markGray = Make("mark-grey"), light = Make("light"), flash = Make("flash");

    static MaterialPtr Make(std::string shader) {
        return std::make_shared<Material>(Material{std::move(shader), {}, {}});
    }
};

template <class Kind>
void Draw(const Object& object, const MaterialPtr& look, bool isOn) {
    // Passing nullptr removes whatever look is set, even if it isn't the one in `look`.
    for (Kind* each : object.GetAll<Kind>()) each->SetMaterial(isOn ? look : nullptr);
}
}  // namespace

void SetGrayByUIMark(Object& object, bool isGray) { Draw<Graphic>(object, Looks::Instance().markGray, isGray); }

void SetLight(Object& object, bool isLit, float brightness) {
    const MaterialPtr& light = Looks::Instance().light;
    // Written only when switching on, so that switching one object off leaves the brightness of
    // the others.
    if (isLit) light->values["_Bright"] = Vec4(brightness);
    Draw<Image>(object, light, isLit);
}

void SetFlash(Object& object, bool isFlashing) { Draw<Image>(object, Looks::Instance().flash, isFlashing); }

}  // namespace framework
