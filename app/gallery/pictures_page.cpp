/*
 * Demonstrates pictures: resizing, filling, fading, special materials and turning masks. Created
 * connects the sliders, gives four images their materials and starts the turning. It also keeps
 * the material of "imgHole", because LateStep goes on updating the centre in it.
 */
#include "app/gallery/page.h"
#include "app/gallery/pages.h"
#include "engine/motion/tween.h"
#include "engine/ui/alpha_group.h"
#include "engine/ui/canvas.h"
#include "engine/ui/image.h"

namespace app {

using namespace engine;

namespace {

class PicturesPage : public Page {
private:
    void Created() override {
        OnSlide("sliderWidth", [this](float width) {
            for (const char* name : {"imgPanel", "imgTiles", "imgButton"}) Find(name).transform.SetWidth(width);
            constexpr float tile = 65;
            RawImage& tiles = Find<RawImage>("imgTiles");
            // The window is measured in tiles of 65 units, so a width of 260 gives 4 tiles across.
            // It is computed after the new width is set, since it depends on the size.
            tiles.SetWindow({{0, 0}, tiles.transform.Size() / tile});
        });
        OnSlide("sliderFill", [this](float fill) {
            for (const char* name : {"fillUp", "fillDown", "fillRight", "fillSliced"}) Find<Image>(name).SetFill(fill);
        });
        OnSlide("sliderAlpha", [this](float alpha) { Find<AlphaGroup>("group").alpha = alpha; });

        Draw("imgGrey", {"grey"});
        Draw("imgLight", {"light"});
        Draw("imgFlash", {"flash"});
        hole = Draw("imgHole", {"hole", {{"GuideCircle", Vec4(1)}, {"_R", Vec4(44)}}});
        // Linear easing keeps the speed at 30 degrees per second, and 360 looks the same as 0, so
        // the restart shows no jump.
        for (const char* name : {"turningA", "turningB", "turningMask"})
            TurnTo(Find(name), {0, 0, 360}, 12).Eased(Ease::Linear).Restart();
    }

    void LateStep(float) override {
        const Object& picture = Find("imgHole");
        const Object& canvas = Canvas::RootOf(object)->object;
        // The centre is given in the root canvas's coordinates, hence the way through world space.
        // Created must have set `hole` before this runs.
        hole->values["_Center"] = Vec4(canvas.transform.ToLocal(picture.transform.WorldPosition()), 0);
    }

    // Returns the same material object that the image was given, so that a caller can change its
    // values later.
    MaterialPtr Draw(std::string_view name, Material material) {
        auto shared = std::make_shared<Material>(std::move(material));
        Find<Image>(name).SetMaterial(shared);
        return shared;
    }

    MaterialPtr hole;
};

}  // namespace

void BeginPicturesPage(Object& page) { page.Add<PicturesPage>(); }

}  // namespace app
