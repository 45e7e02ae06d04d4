#pragma once
#include "engine/core/task.h"
#include "engine/scene/object.h"
#include "engine/scene/outlet.h"
#include "framework/class_name.h"

#include <exception>
#include <initializer_list>
#include <string>
#include <string_view>

namespace framework {

/// Finds the named elements of an object made from a template, for code that isn't a view.
class OutletObjects {
public:
    explicit OutletObjects(Object* object);

    /// Returns the element of that name. Logs a warning and returns nullptr if there is none.
    Object* GetObject(std::string_view name) const;
    template <class T>
    T* GetComponen(std::string_view name) const {
        Object* found = GetObject(name);
        return found ? found->Get<T>() : nullptr;
    }

private:
    std::string objectName;
    Ref<UIOutlet> outlet;
};

/// A view: the code for one object of the scene, which finds its elements by their names in the template. When it is
/// bound to its object, these functions are called in this order:
///
///   InitializeComponent          binds the widgets, and nothing else
///   Initialize
///   VisibleBefore, VisibleImp    with the visibility set so far
///   InitializeSkin
///   OnCreate                     sets up texts, listeners and buttons
///
/// If one of them throws, for example because the template lacks a widget, the error is logged and the next one is
/// called.
class UIObject : public Tracked {
public:
    void BindObject(Object& object);
    /// Ends the view's tasks and releases its object without destroying it.
    virtual void Dispose();

    /// Whether the view has been bound to an object, which may be gone since.
    bool isInstance = false;

    /// Hides the view with a scale of 0, so that its components keep running. Can be called before it has an object.
    void SetVisible(bool visible);
    bool IsVisible() const { return isVisible; }

    /// Returns the element of that name in the template. Logs an error and returns nullptr if there is none.
    Ref<Object> Get(std::string_view name) const;
    /// Returns the component of that type on a named element, or nullptr.
    template <class T>
    Ref<T> Get(std::string_view name) const {
        const Ref<Object> found = Get(name);
        return found ? found->Get<T>() : nullptr;
    }
    /// Returns a component of the child at this path below `parent` (by default the view's object), or nullptr. For
    /// elements that have no name in the template.
    template <class T>
    Ref<T> GetComponen(std::string_view path, const Object* parent = nullptr) const {
        const Object* child = FindChild(path, parent, ClassName<T>());
        return child ? child->Get<T>() : nullptr;
    }

    /// Hides all named elements. ShowObject then shows those that a page needs.
    void HideAllObject();
    static void ShowObject(std::initializer_list<Ref<Object>> elements);

    Ref<Object> sceneObject;
    /// Runs tasks that end with the view.
    TaskScope tasks;

protected:
    virtual void InitializeComponent() {}
    virtual void Initialize() {}
    virtual void VisibleBefore(bool visible) {}
    virtual void VisibleImp(bool visible);
    virtual void InitializeSkin() {}
    virtual void OnCreate() {}

    template <class Step>
    void Try(const Step& step) {
        try {
            step();
        } catch (const std::exception& error) {
            Report(error);
        }
    }

    void Report(const std::exception& error) const;

private:
    const Object* FindChild(std::string_view path, const Object* parent, const std::string& wanted) const;

    Ref<UIOutlet> outlet;
    bool isVisible = true;
};

}  // namespace framework
