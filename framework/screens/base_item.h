#pragma once
#include "framework/screens/ui_object.h"

namespace framework {

/// A row, cell or other small view that a screen shows several times. The code that creates it also owns it.
class BaseItem : public UIObject {
public:
    /// Binds the view to a copy of an element of the screen's template.
    void Instantiate(const Object& model, Object& parent) { BindObject(model.Copy(&parent)); }
    /// Binds the view to an existing object.
    void InstantiateNoNewItem(Object& object) { BindObject(object); }

    virtual void Refresh() {}
    /// Also destroys the object.
    void Dispose() override {
        if (sceneObject) sceneObject->Destroy();
        UIObject::Dispose();
    }
};

}  // namespace framework
