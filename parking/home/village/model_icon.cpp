/*
 * Creates a child named "model" in the given element on the first call and reuses it on later
 * ones, changing only the model, scale and shift; a null element is ignored.
 */
#include "parking/home/village/model_icon.h"

#include "engine/ui/model_image.h"

namespace parking {

void ShowModel(const Ref<Object>& place, const DecorateConfig& piece) {
    if (!place) return;
    Object* icon = place->Find("model");
    if (!icon) {
        place->Get<RawImage>()->SetAlpha(0);  // it only reserves the space
        icon = &Object::Create("model", place.Get());
        icon->transform.FillParent();
        icon->Add<ModelImage>().portrait.turn = 225;
    }
    // The table counts in ten-thousandths: a scale of 12000 becomes 1.2.
    constexpr float fine = 10000;
    auto& image = *icon->Get<ModelImage>();
    image.SetModel("Decorate/" + piece.icon);
    const std::vector<int>& shift = piece.offect;
    image.portrait.scale = float(piece.scale) / fine;
    image.portrait.shift = shift.size() < 3 ? Vec3(0) : Vec3(shift[0], shift[1], shift[2]) / fine;
}

}  // namespace parking
