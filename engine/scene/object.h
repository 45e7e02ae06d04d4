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

/// Whoever lays out the children of its object, or gives the object the size of its content: asked in the very call
/// that shows, hides, adds or resizes something of it.
class Arranger {
public:
    virtual ~Arranger() = default;
    virtual void Arrange() = 0;
    /// Whether it also decides how large its children are. Those that change then leave it to him.
    virtual bool SizesChildren() const { return false; }
    /// Whether such a parent also has its own children placed.
    virtual bool IsArrangedByParent() const { return false; }
};

/// A thing in the scene: a name, a place, children, and the components that make it something. Later children are drawn
/// above earlier ones and are hit first.
class Object final : public Tracked {
public:
    /// A new active object; without a parent it stands at the top of the present scene.
    static Object& Create(std::string name, Object* parent = nullptr);
    /// One that is in no scene: what lies in it never runs. Templates are kept like that and copied into the scene.
    static Owned<Object> CreateLoose(std::string name);
    ~Object() override;

    std::string name;
    Transform transform{*this};

    // ---- the tree

    Object* Parent() const { return parent && !parent->isTop ? parent : nullptr; }
    void SetParent(Object* newParent, Keep keep = Keep::LocalPlace);
    /// Position 0, no turn, scale 1 under that parent.
    void PutInto(Object& newParent);

    int ChildCount() const { return int(children.size()); }
    Object& Child(int index) const { return *children[index]; }
    auto Children() const {
        return children | std::views::transform([](const auto& child) { return child.get(); });
    }

    int SiblingIndex() const;
    /// Beyond the ends it means the first or last place.
    void SetSiblingIndex(int index);
    void MoveToFront() { SetSiblingIndex(INT32_MAX); }
    void MoveToBack() { SetSiblingIndex(0); }

    /// By name or path ("Panel/btnExit"), step by step through direct children, hidden ones too.
    Object* Find(std::string_view path) const;
    /// The first of that name anywhere below, in order of the tree.
    Object* FindBelow(std::string_view name) const;
    bool IsBelow(const Object& other) const;

    // ---- shown or not

    /// Its own switch.
    bool IsActive() const { return isActive; }
    void SetActive(bool active);
    /// Active with all above it.
    bool IsActiveInScene() const;

    // ---- components

    template <class T>
    T& Add() {
        return static_cast<T&>(Add(KindOf<T>()));
    }
    Component& Add(const ComponentKind& kind);

    /// The first component that is a T, by class, base class or interface.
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
    /// On this object or the nearest one above it.
    template <class T>
    T* GetAbove() const {
        for (const Object* each = this; each; each = each->parent)
            if (T* found = each->Get<T>()) return found;
        return nullptr;
    }
    /// On this object and below, in order of the tree.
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
    /// At once, with its last calls.
    void Remove(Component& component);

    // ---- the rest

    /// A deep copy under a parent. References between its parts point into the copy. Components of an inactive copy
    /// begin their life when it is activated.
    Object& Copy(Object* newParent, bool active = true) const;

    /// From now on it is out of the tree and gone for every Ref; its memory goes at the end of the frame, so that code
    /// of its own may still run to its end.
    void Destroy();
    /// For objects that run no code at the moment.
    void DestroyNow();

    /// Grows whenever the order or number of what canvases show may have changed anywhere. Models come and go without.
    static inline uint64_t orderChanges = 0;

    /// For cameras and rays: which of them see it.
    int layer = 0;
    void SetLayerBelow(int newLayer);

    /// Lays out its children again if somebody does that here. Widgets call it when their own size follows content.
    void ArrangeContent();
    /// The same, and for everything below whose size depends on that of this object.
    void ArrangeResized();
    Arranger* GetArranger() const { return arranger; }
    /// While one lives nothing is arranged; at its end everything below the object is, from the inside out.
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
    /// Lets every component here and below begin or stop to run as the scene now asks for.
    void Refresh();
    void ArrangeBelow();
    void End();
    void VanishBelow();

    Object* parent = nullptr;
    std::vector<Owned<Object>> children;
    std::vector<Owned<Component>> components;
    Arranger* arranger = nullptr;
    bool isActive = true, isArranging = false, isEnding = false;
    bool isTop = false;   ///< the world's own object, above all others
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
