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

/// The named elements of an object that was made from a template, for code that is no view.
class OutletObjects {
public:
    explicit OutletObjects(Object* object);

    /// None, with a line, when there is no such name.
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

/// A view: the code of one object of the scene, whose elements it knows by their names in the template. When it gets
/// its object, these are called in this order:
///
///   InitializeComponent          binds the widgets, and nothing else
///   Initialize
///   VisibleBefore, VisibleImp    with the visibility asked for so far
///   InitializeSkin
///   OnCreate                     gets going: texts, listeners, buttons
///
/// One that fails, because the template lacks a widget, is left with a line in the log, and the next one follows.
class UIObject : public Tracked {
public:
    void BindObject(Object& object);
    /// Ends its tasks and lets go of its object, which stays.
    virtual void Dispose();

    /// It has got its object, which may be gone by now.
    bool isInstance = false;

    /// Hidden by a scale of 0, so that what lies in it goes on running. May be asked for before there is an object.
    void SetVisible(bool visible);
    bool IsVisible() const { return isVisible; }

    /// None, with a line, when the template has no element of that name.
    Ref<Object> Get(std::string_view name) const;
    /// The component of that kind on the element, if it has one.
    template <class T>
    Ref<T> Get(std::string_view name) const {
        const Ref<Object> found = Get(name);
        return found ? found->Get<T>() : nullptr;
    }
    /// The same for what has no name of its own in the template: by its path below the view's object, or another one.
    template <class T>
    Ref<T> GetComponen(std::string_view path, const Object* parent = nullptr) const {
        const Object* child = FindChild(path, parent, ClassName<T>());
        return child ? child->Get<T>() : nullptr;
    }

    /// Hides every named element, and then those are shown that a page needs.
    void HideAllObject();
    static void ShowObject(std::initializer_list<Ref<Object>> elements);

    Ref<Object> sceneObject;
    /// End with the view.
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
