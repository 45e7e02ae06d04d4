#pragma once
#include "engine/ui/pointer.h"

namespace engine {

/// Base class of widgets that the player operates. While it is not usable, it and everything on it are grey.
class Control : public Component, public PointerHandler {
public:
    bool IsUsable() const { return isUsable; }
    void SetUsable(bool usable);
    /// Whether it is usable and no alpha group around it forbids that.
    bool CanBeUsed() const;

protected:
    void CopyFrom(const Component& source, const CopyMap& copies) override;

private:
    bool isUsable = true;
};

/// Draws everything below that has no material of its own in shades of grey, or in colour again.
void SetGrey(Object& object, bool isGrey);

}  // namespace engine
