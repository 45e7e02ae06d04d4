#pragma once
#include "framework/screens/ui_object.h"

namespace framework {

/// A row, cell or other small view that a screen shows several times. The code that creates it also owns it.
class BaseItem : public UIObject {
public:
    /// Copies `model`, an element of the screen's template, and binds the view to the copy.
    void Instantiate(const Object& model, Object& parent) { BindObject(model.Copy(&parent)); }
    /// Binds the view to an existing object.
    void InstantiateNoNewItem(Object& object) { BindObject(object); }

    virtual void Refresh() {}
    /// Ends the view's tasks and destroys its object.
    void Dispose() override {
        if (sceneObject) sceneObject->Destroy();
        UIObject::Dispose();
    }
};

}  // namespace framework
