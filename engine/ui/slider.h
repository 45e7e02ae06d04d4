#pragma once
#include "engine/core/handlers.h"
#include "engine/ui/control.h"

namespace engine {

/// A value to be set by pulling. Its first child is a picture filled up to the value, its second one rides there.
class Slider : public Control {
public:
    /// Told by hand and by code.
    Handlers<float> changed;

    float Value() const { return value; }
    /// Comes to lie within the range, and on a whole number if it has to.
    void SetValue(float newValue);
    /// From 0 to 1, where the value lies in the range.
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
