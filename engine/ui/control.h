#pragma once
#include "engine/ui/pointer.h"

namespace engine {

/// Base class of widgets that the player operates. While it is not usable, it and everything on it are grey.
class Control : public Component, public PointerHandler {
public:
    bool IsUsable() const { return isUsable; }
    void SetUsable(bool usable);
    /// Whether the player can operate it: it is usable, and no AlphaGroup around it forbids that.
    bool CanBeUsed() const;

protected:
    void CopyFrom(const Component& source, const CopyMap& copies) override;

private:
    bool isUsable = true;
};

/// Shows an object and everything below it in grey, or in colour again. Widgets with their own material don't change.
void SetGrey(Object& object, bool isGrey);

}  // namespace engine
