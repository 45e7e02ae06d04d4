#pragma once
#include "engine/core/handlers.h"
#include "engine/ui/control.h"

namespace engine {

/// Lets the player set a value by dragging. Its first child is an image that is filled up to the value, its second
/// child is the knob.
class Slider : public Control {
public:
    /// Called when the player or code changes the value.
    Handlers<float> changed;

    float Value() const { return value; }
    /// Clamps the value to the range, and rounds it if only whole numbers are allowed.
    void SetValue(float newValue);
    /// Returns where the value lies in its range, from 0 to 1.
    float Share() const;

    void SetRange(float least, float most, bool onlyWhole = false);

    bool Handles(PointerKind kind) const override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override;

protected:
    void Created() override { ShowValue(); }
    void CopyFrom(const Component& source, const CopyMap& copies) override;

private:
    float Allowed(float wanted) const;
    void ShowValue();

    float min = 0, max = 1, value = 0;
    bool isWhole = false;
};

}  // namespace engine
