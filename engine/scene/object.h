#pragma once
#include "engine/scene/component.h"
#include "engine/scene/component_kind.h"
#include "engine/scene/transform.h"

#include <memory>
#include <ranges>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

enum class Keep { LocalPlace, WorldPlace };
enum class Hidden { Included, Skipped };

/// Interface for a component that lays out the children of its object, or fits the object to the size of its content.
/// Arrange() runs inside the call that adds, removes, shows, hides or resizes a child, or resizes the object.
class Arranger {
public:
    virtual ~Arranger() = default;
    virtual void Arrange() = 0;
    /// Whether it also sets the sizes of the children. They then ask it to arrange them instead of resizing themselves.
    virtual bool SizesChildren() const { return false; }
    /// Whether a parent that sizes its children also arranges the content of this object.
    virtual bool IsArrangedByParent() const { return false; }
};

/// An object in the scene: a name, a place, children, and the components that give it behaviour. Later children are
/// drawn above earlier ones and are hit first.
class Object final : public Tracked {
public:
    /// Creates an active object. Without a parent it becomes a top-level object of the current scene.
    static Object& Create(std::string name, Object* parent = nullptr);
    /// Creates an object outside the scene, where no component ever runs. Templates are such objects.
    static Owned<Object> CreateLoose(std::string name);
    ~Object() override;

    std::string name;
    Transform transform{*this};

    // ---- the tree

    Object* Parent() const { return parent && !parent->isTop ? parent : nullptr; }
    void SetParent(Object* newParent, Keep keep = Keep::LocalPlace);
    /// Moves the object to another parent, with position 0, no rotation and scale 1.
    void PutInto(Object& newParent);

    int ChildCount() const { return int(children.size()); }
    Object& Child(int index) const { return *children[index]; }
    auto Children() const {
        return children | std::views::transform([](const auto& child) { return child.get(); });
    }

    int SiblingIndex() const;
    /// Moves the object to this place among its siblings. An index beyond the ends means the first or last place.
    void SetSiblingIndex(int index);
    void MoveToFront() { SetSiblingIndex(INT32_MAX); }
    void MoveToBack() { SetSiblingIndex(0); }

    /// Finds an object by name or path ("Panel/btnExit") through its direct children, including hidden ones. Returns
    /// nullptr if there is none.
    Object* Find(std::string_view path) const;
    /// Finds the first object of that name at any depth, in tree order.
    Object* FindBelow(std::string_view name) const;
    bool IsBelow(const Object& other) const;

    // ---- active or not

    /// Whether the object itself is active, regardless of its parents.
    bool IsActive() const { return isActive; }
    void SetActive(bool active);
    /// Whether the object and all its parents are active and in the scene.
    bool IsActiveInScene() const;

    // ---- components

    template <class T>
    T& Add() {
        return static_cast<T&>(Add(KindOf<T>()));
    }
    Component& Add(const ComponentKind& kind);

    /// Returns the object's first component of type T (its class, a base class or an interface), or nullptr.
    template <class T>
    T* Get() const {
        for (const auto& component : components)
            if (T* found = dynamic_cast<T*>(component.get())) return found;
        return nullptr;
    }
    template <class T>
    T& GetOrAdd() {
        T* found = Get<T>();
        return found ? *found : Add<T>();
    }
    /// Returns the component of type T of this object or of the nearest parent that has one, or nullptr.
    template <class T>
    T* GetAbove() const {
        for (const Object* each = this; each; each = each->parent)
            if (T* found = each->Get<T>()) return found;
        return nullptr;
    }
    /// Returns all components of type T of this object and everything below it, in tree order.
    template <class T>
    std::vector<T*> GetAll(Hidden hidden = Hidden::Included) const {
        std::vector<T*> found;
        Visit(hidden, [&](const Object& each) {
            for (const auto& component : each.components)
                if (T* match = dynamic_cast<T*>(component.get())) found.push_back(match);
        });
        return found;
    }
    template <class T>
    T* GetFirst(Hidden hidden = Hidden::Included) const {
        const std::vector<T*> all = GetAll<T>(hidden);
        return all.empty() ? nullptr : all.front();
    }
    const std::vector<Owned<Component>>& Components() const { return components; }
    /// Removes the component immediately, after calling its Disabled and Destroyed.
    void Remove(Component& component);

    // ---- copying, destruction, layout

    /// Makes a deep copy under a parent. References between the copied objects point into the copy. The components of
    /// an inactive copy get their Created call when it is activated.
    Object& Copy(Object* newParent, bool active = true) const;

    /// Takes the object out of the tree and invalidates all references to it. Its memory is freed at the end of the
    /// frame, so that its own running code can finish.
    void Destroy();
    /// Destroys the object and frees its memory immediately. Only for objects whose code is not running.
    void DestroyNow();

    /// Grows whenever the order or number of the things that canvases show may have changed. Models don't count.
    static inline uint64_t orderChanges = 0;

    /// A number from 0 to 31 that decides which cameras and rays see the object.
    int layer = 0;
    void SetLayerBelow(int newLayer);

    /// Lays out the children again if the object has an Arranger. Widgets call it when their content has changed size.
    void ArrangeContent();
    /// Lays out the children again, and everything below whose size depends on that of this object.
    void ArrangeResized();
    Arranger* GetArranger() const { return arranger; }
    /// Suspends all layout while it exists. When the outermost one ends, its object and everything below are laid out.
    class ArrangeLater;

private:
    friend class World;
    friend class Component;
    Object() = default;

    template <class Function>
    void Visit(Hidden hidden, const Function& function) const {
        function(*this);
        for (const auto& child : children)
            if (hidden == Hidden::Included || child->isActive) child->Visit(hidden, function);
    }
    Owned<Object> Detach();
    void CopyInto(Object& copy, CopyMap& copies) const;
    /// Starts or stops every component here and below, depending on whether its object is active in the scene.
    void Refresh();
    void ArrangeBelow();
    void End();
    void VanishBelow();

    Object* parent = nullptr;
    std::vector<Owned<Object>> children;
    std::vector<Owned<Component>> components;
    Arranger* arranger = nullptr;
    bool isActive = true, isArranging = false, isEnding = false;
    bool isTop = false;   ///< the root object of the world, above all others
    bool isKept = false;  ///< survives the change of scenes
};

class Object::ArrangeLater {
public:
    explicit ArrangeLater(Object& object);
    ~ArrangeLater();
    ArrangeLater(const ArrangeLater&) = delete;

private:
    friend class Object;
    static inline int living = 0;
    Ref<Object> object;
};

}  // namespace engine
