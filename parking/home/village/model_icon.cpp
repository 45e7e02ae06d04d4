#include "parking/home/village/model_icon.h"

#include "engine/ui/model_image.h"

namespace parking {

void ShowModel(const Ref<Object>& place, const std::string& model) {
    if (!place) return;
    Object* icon = place->Find("model");
    if (!icon) {
        place->Get<RawImage>()->SetAlpha(0);  // it only keeps the place
        icon = &Object::Create("model", place.Get());
        icon->transform.FillParent();
        icon->Add<ModelImage>().SetTurn(225);
    }
    icon->Get<ModelImage>()->SetModel(model);
}

}  // namespace parking
