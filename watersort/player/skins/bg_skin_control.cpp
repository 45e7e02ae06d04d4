/*
 * Loads the chosen background and derives from it what other elements adapt to. The skin's
 * typeParam gives the tone, the tone picks values from the settings, and these become an opacity
 * and a text colour. ShowOn() applies image and tone to a screen at once and after each change of
 * skin.
 */
#include "watersort/player/skins/bg_skin_control.h"

#include "framework/data/data_manager_pool.h"
#include "framework/resources/load_helper.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/skins/skin_names.h"

namespace watersort {

namespace {
/// Returns the value for a tone, or the last value if the list is too short.
template <class Value>
Value ForTone(const std::vector<Value>& values, BgColorAdjustType tone, Value otherwise) {
    // The empty case comes first, because size() - 1 would wrap around for it. A list with one
    // value gives it for every tone.
    return values.empty() ? otherwise : values[std::min(size_t(tone), values.size() - 1)];
}
}  // namespace

BgSkinControl::BgSkinControl() : NewSkinControl(SkinType::bgSkin, DataManagerPool::Of<BgSkinManager>().data) {}

void BgSkinControl::SetCurBgSprite(Delegate<void(ResourcesInfo&)> onLoaded) const {
    ResLoadHelper::LoadAsset(BgPath(CurResId()), std::move(onLoaded));
}

BgColorAdjustType BgSkinControl::ColorAdjustType() const {
    return CurSkinConfig().typeParam == 0 ? BgColorAdjustType::Soft : BgColorAdjustType::Dark;
}

float BgSkinControl::CupInsideAlpha() const {
    // Without values in the settings, 255 / 255 gives an opacity of 1.
    return float(ForTone(Setting().cupInsideAlphs, ColorAdjustType(), 255)) / 255;
}

Color BgSkinControl::TexCurColor() const {
    const std::string color = ForTone(Setting().bgColorAdjustV, ColorAdjustType(), std::string());
    return Color::Parse(color).value_or(Color());
}

void BgSkinControl::ShowOn(RawImage& backdrop, Object& screen) {
    const Delegate<void(ResourcesInfo&)> show(&backdrop, [this, &backdrop, &screen](ResourcesInfo& picture) {
        if (!picture.IsLoaded()) return;
        backdrop.SetTexture(picture.LoadTexture());
        // The tone is read when the image arrives, not when it was requested.
        for (BgSkinChange* each : screen.GetAll<BgSkinChange>()) each->ChangeSkin(ColorAdjustType());
    });
    AddRefreshSkinAction({&backdrop, [this, show] { SetCurBgSprite(show); }});
    SetCurBgSprite(show);
}

}  // namespace watersort
