#pragma once
#include "framework/screens/ui_object.h"

namespace framework {

/// A row, cell or other small view of which a screen shows many. Whoever makes it keeps it.
class BaseItem : public UIObject {
public:
    /// Copies an element of the screen's own template.
    void Instantiate(const Object& model, Object& parent) { BindObject(model.Copy(&parent)); }
    /// Takes an object that is there already.
    void InstantiateNoNewItem(Object& object) { BindObject(object); }

    virtual void Refresh() {}
    /// With its object.
    void Dispose() override {
        if (sceneObject) sceneObject->Destroy();
        UIObject::Dispose();
    }
};

}  // namespace framework
