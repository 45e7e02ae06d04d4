/*
 * Ties a view to the scene object that shows it and finds the elements listed in the object's
 * UIOutlet. BindObject stores the references and then runs the set-up methods of the view in a
 * fixed order; Dispose cancels its tasks and drops the references. If the object is destroyed
 * first, its ViewEnd component ends what the view has left running.
 */
#include "framework/screens/ui_object.h"

#include "engine/motion/tween.h"
#include "framework/log/c_log.h"
#include "framework/spare/visibility.h"

#include <utility>
#include <vector>

namespace framework {

namespace {
/// Returns the entry even if its element is gone, so that callers can tell this from a wrong name.
const UIOutlet::Entry* Find(const UIOutlet* outlet, std::string_view name) {
    if (!outlet) return nullptr;
    for (const UIOutlet::Entry& entry : outlet->entries)
        if (entry.Name == name) return &entry;
    return nullptr;
}

/// Ends the tasks and tweens of the views on an object when the object is destroyed.
class ViewEnd : public Component {
public:
    void Add(UIObject& view) {
        // Drops views that are gone or now belong to another object. The view itself is removed
        // too, so binding it twice to the same object leaves one entry.
        std::erase_if(views, [&](const Ref<UIObject>& each) { return !IsHere(each) || each == &view; });
        views.emplace_back(&view);
    }

private:
    bool IsHere(const Ref<UIObject>& view) const {
        // A view without an object, as Dispose leaves it, still counts, so whatever it has started
        // since then ends with this object. A view bound to another object is left alone.
        return view && (!view->sceneObject || view->sceneObject == &object);
    }
    void Destroyed() override {
        for (const Ref<UIObject>& view : std::exchange(views, {})) {
            if (!IsHere(view)) continue;
            view->tasks.Cancel();
            StopTweensOf(*view.Get());
        }
    }
    std::vector<Ref<UIObject>> views;
};

std::string Missing(std::string_view name) { return "未找到SceneObject对象,请在UIOutlet中设置:" + std::string(name); }
}  // namespace

OutletObjects::OutletObjects(Object* object) {
    if (!object) return;
    objectName = object->name;
    outlet = object->Get<UIOutlet>();
    if (!outlet) CLog::Warning("[" + objectName + "]对象未挂载Outlet组件");
}

Object* OutletObjects::GetObject(std::string_view name) const {
    // A listed element that is gone gives nullptr without a warning; only a name that isn't listed
    // is logged.
    if (const auto* entry = Find(outlet.Get(), name)) return entry->Object.Get();
    CLog::Warning("在[" + objectName + "]" + Missing(name));
    return nullptr;
}

void UIObject::BindObject(Object& object) {
    sceneObject = &object;
    object.transform.SetScale(1);
    outlet = object.Get<UIOutlet>();
    object.SetActive(true);
    // Comes before the set-up methods, so that the tasks and tweens they start are already tied to
    // the object.
    object.GetOrAdd<ViewEnd>().Add(*this);
    // Set before the view's own code runs, so that UIModule::Refresh already works when called
    // from there.
    isInstance = true;
    Try([this] { InitializeComponent(); });
    Try([this] { Initialize(); });
    // Applies a visibility that was chosen before there was an object; until now it was only
    // stored.
    Try([this] { SetVisible(isVisible); });
    Try([this] { InitializeSkin(); });
    Try([this] { OnCreate(); });
}

void UIObject::Report(const std::exception& error) const {
    CLog::Error(fmt::format("a method of {} failed: {}", ClassName(ClassOf(*this)), error.what()));
}

void UIObject::Dispose() {
    tasks.Cancel();
    sceneObject = nullptr;
    outlet = nullptr;
}

void UIObject::SetVisible(bool visible) {
    // Runs while `isVisible` still has the old value, so the two can be compared.
    VisibleBefore(visible);
    VisibleImp(visible);
    isVisible = visible;
}

void UIObject::VisibleImp(bool visible) {
    if (sceneObject) framework::SetVisible(*sceneObject.Get(), visible);
}

void UIObject::HideAllObject() {
    if (!outlet) return;
    for (const UIOutlet::Entry& entry : outlet->entries)
        if (entry.Object) framework::SetVisible(*entry.Object.Get(), false);
}

void UIObject::ShowObject(std::initializer_list<Ref<Object>> elements) {
    for (const Ref<Object>& element : elements)
        if (element) framework::SetVisible(*element.Get(), true);
}

Ref<Object> UIObject::Get(std::string_view name) const {
    if (const auto* entry = Find(outlet.Get(), name)) return entry->Object;
    CLog::Error(Missing(name));
    return nullptr;
}

const Object* UIObject::FindChild(std::string_view path, const Object* parent, const std::string& wanted) const {
    // Without a parent the search starts at the view's own object. If that is missing too, the
    // error names an empty parent.
    if (!parent) parent = sceneObject.Get();
    const Object* child = parent ? parent->Find(path) : nullptr;
    if (!child)
        CLog::Error(
            fmt::format("父对象[{}],子路径[{}]下未找到[{}]类型的对象", parent ? parent->name : "", path, wanted));
    return child;
}

}  // namespace framework
