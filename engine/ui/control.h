#pragma once
#include "engine/ui/pointer.h"

namespace engine {

/// Something to be used by hand. When it cannot be used, it greys with all that lies on it.
class Control : public Component, public PointerHandler {
public:
    bool IsUsable() const { return isUsable; }
    void SetUsable(bool usable);
    /// Usable, and no alpha group around it forbids it.
    bool CanBeUsed() const;

protected:
    void CopyFrom(const Component& source, const CopyMap& copies) override;

private:
    bool isUsable = true;
};

/// Draws everything below that has no material of its own in shades of grey, or in colour again.
void SetGrey(Object& object, bool isGrey);

}  // namespace engine
