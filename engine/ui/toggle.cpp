/*
 * Keeps an on/off state and shows the sprite for it on the object's Image, both before `changed`
 * is called.
 */
#include "engine/ui/toggle.h"

namespace engine {

void Toggle::SetOn(bool on) {
    if (on == isOn) return;
    isOn = on;
    ShowState();
    changed(on);
}

void Toggle::SetSprites(SpritePtr on, SpritePtr off) {
    onSprite = std::move(on);
    offSprite = std::move(off);
    ShowState();
}

void Toggle::ShowState() {
    const SpritePtr& sprite = isOn ? onSprite : offSprite;
    if (Image* image = object.Get<Image>(); image && sprite) image->SetSprite(sprite);
}

// Copies the state and sprites, but not the handlers of `changed`.
void Toggle::CopyFrom(const Component& source, const CopyMap& copies) {
    Button::CopyFrom(source, copies);
    const Toggle& other = static_cast<const Toggle&>(source);
    isOn = other.isOn;
    onSprite = other.onSprite;
    offSprite = other.offSprite;
}

}  // namespace engine
