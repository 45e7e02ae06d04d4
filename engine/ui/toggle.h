#pragma once
#include "engine/ui/button.h"
#include "engine/ui/image.h"

namespace engine {

/// A button that is on or off, and shows the state by its image.
class Toggle : public Button {
public:
    /// Called when the player or code changes the state.
    Handlers<bool> changed;

    bool IsOn() const { return isOn; }
    void SetOn(bool on);

    /// Sets the images for "on" and "off". If one is nullptr, the image doesn't change in that state.
    void SetSprites(SpritePtr on, SpritePtr off);

protected:
    void Pressed() override { SetOn(!isOn); }
    void CopyFrom(const Component& source, const CopyMap& copies) override;

private:
    void ShowState();

    bool isOn = false;
    SpritePtr onSprite, offSprite;
};

}  // namespace engine
