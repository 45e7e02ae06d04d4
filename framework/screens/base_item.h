#pragma once
#include "framework/screens/ui_object.h"

#include <vector>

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

/// Shows a value in each row with `refresh(row, value)` and hides the rows that are left over. For values that are left
/// over it calls `create(value)`.
template <class Row, class Value, class Refresh, class Create>
void RefreshList(const std::vector<Row>& rows, const std::vector<Value>& values, const Refresh& refresh,
                 const Create& create) {
    for (size_t i = 0; i < rows.size(); ++i) {
        const bool isUsed = i < values.size();
        if (isUsed) refresh(*rows[i], values[i]);
        if (rows[i]->sceneObject) rows[i]->sceneObject->SetActive(isUsed);
    }
    for (size_t i = rows.size(); i < values.size(); ++i) create(values[i]);
}

}  // namespace framework
