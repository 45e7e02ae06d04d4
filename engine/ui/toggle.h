#pragma once
#include "engine/ui/button.h"
#include "engine/ui/image.h"

namespace engine {

/// A button that is on or off, and shows it by its picture.
class Toggle : public Button {
public:
    /// Told by hand and by code.
    Handlers<bool> changed;

    bool IsOn() const { return isOn; }
    void SetOn(bool on);

    /// The picture for "on" and for "off"; without one the present picture stays.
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
