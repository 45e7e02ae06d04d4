/*
 * Keeps the tree of scene objects, in which each parent owns its children, and passes changes on
 * to components, World and layout. A change of parent or activity ends in Refresh, which has World
 * create, start or stop the components below. Destruction stops and ends them, invalidates
 * references, and hands the memory to World. Component code may change the tree during these
 * calls, so the loops around it hold weak references and test the state again.
 */
#include "engine/scene/object.h"

#include "engine/scene/world.h"

#include <algorithm>
#include <cassert>

namespace engine {

namespace {
/// Returns weak references to all elements, for loops whose calls may move or destroy some of them.
template <class T>
std::vector<Ref<T>> RefsTo(const std::vector<Owned<T>>& all) {
    std::vector<Ref<T>> refs;
    refs.reserve(all.size());
    for (const Owned<T>& each : all) refs.emplace_back(each.get());
    return refs;
}
}  // namespace

Object& Object::Create(std::string name, Object* parent) {
    // No components exist yet, so there is nothing to start; Add does that later.
    if (!parent) parent = World::Instance().top.get();
    Object& made = *parent->children.emplace_back(CreateLoose(std::move(name)));
    made.parent = parent;
    return made;
}

Owned<Object> Object::CreateLoose(std::string name) {
    Owned<Object> made(new Object());
    made->name = std::move(name);
    return made;
}

Object::~Object() = default;

// ---- the tree

Owned<Object> Object::Detach() {
    // Needs a parent. The owner is moved out before the erase, which would otherwise delete this
    // object. The parent is cleared before the old siblings are laid out again without it.
    auto& siblings = parent->children;
    const auto place = std::ranges::find(siblings, this, &Owned<Object>::get);
    Owned<Object> self = std::move(*place);
    siblings.erase(place);
    Object* before = std::exchange(parent, nullptr);
    before->ArrangeContent();
    return self;
}

void Object::SetParent(Object* newParent, Keep keep) {
    if (!newParent) newParent = World::Instance().top.get();
    if (newParent == parent) return;
    assert(parent && "an object outside the scene can only be copied into it, not moved");
    // IsBelow also counts the object itself, so this refuses both itself and its descendants as
    // parent, which would close a loop in the tree.
    if (newParent->IsBelow(*this)) return;

    // Read before the move, because world values depend on the old parents.
    const Vec3 place = transform.WorldPosition(), turn = transform.WorldAngles(), size = transform.WorldScale();
    Owned<Object> self = Detach();
    parent = newParent;
    newParent->children.push_back(std::move(self));
    ++orderChanges;
    transform.Invalidate();
    if (keep == Keep::WorldPlace) {
        transform.SetWorldPosition(place);
        transform.SetWorldAngles(turn);
        // Corrects the local scale by the ratio of wanted to present world scale. With a local and
        // world scale of 2 and a new parent of scale 4, the world scale becomes 8, so the local
        // one becomes 2 * 2 / 8 = 0.5. Axes at zero or below keep their local scale, which also
        // avoids a division by zero.
        const Vec3 now = transform.WorldScale();
        Vec3 scale = transform.Scale();
        for (int i = 0; i < 3; ++i)
            if (now[i] > 0) scale[i] *= size[i] / now[i];
        transform.SetScale(scale);
    }
    // The new parent may be active where the old one was not, or the reverse.
    Refresh();
    newParent->ArrangeContent();
}

void Object::PutInto(Object& newParent) {
    SetParent(&newParent);
    transform.SetAnchoredPosition(Vec2(0));
    // Keeps the x and y that follow from the anchored position and clears only the depth.
    transform.SetPosition(Vec3(Vec2(transform.Position()), 0));
    transform.SetAngles(Vec3(0));
    transform.SetScale(1);
}

int Object::SiblingIndex() const {
    if (!parent) return 0;
    return int(std::ranges::find(parent->children, this, &Owned<Object>::get) - parent->children.begin());
}

void Object::SetSiblingIndex(int index) {
    if (!parent) return;
    auto& siblings = parent->children;
    // The list holds at least this object, so the upper bound is never negative.
    const int from = SiblingIndex(), to = std::clamp(index, 0, int(siblings.size()) - 1);
    if (from == to) return;
    // Rotating shifts the objects in between by one place and keeps their order. In A B C D,
    // moving B from 1 to 3 gives A C D B, and moving D from 3 to 1 gives A D B C.
    const auto begin = siblings.begin();
    if (from < to)
        std::rotate(begin + from, begin + from + 1, begin + to + 1);
    else
        std::rotate(begin + to, begin + from, begin + from + 1);
    ++orderChanges;
    parent->ArrangeContent();
}

Object* Object::Find(std::string_view path) const {
    // Names need not be unique: if the rest of the path is not found below one match, the search
    // goes on with the next child of that name.
    const size_t slash = path.find('/');
    for (const auto& child : children)
        if (child->name == path.substr(0, slash)) {
            Object* found = slash == std::string_view::npos ? child.get() : child->Find(path.substr(slash + 1));
            if (found) return found;
        }
    return nullptr;
}

Object* Object::FindBelow(std::string_view wanted) const {
    // Goes depth first, so a match deep below an earlier child comes before a later direct child.
    // The object itself is not tested.
    for (const auto& child : children) {
        if (child->name == wanted) return child.get();
        if (Object* found = child->FindBelow(wanted)) return found;
    }
    return nullptr;
}

bool Object::IsBelow(const Object& other) const {
    for (const Object* each = this; each; each = each->parent)
        if (each == &other) return true;
    return false;
}

void Object::SetLayerBelow(int newLayer) {
    layer = newLayer;
    ++orderChanges;  // different cameras see it now
    for (const auto& child : children) child->SetLayerBelow(newLayer);
}

// ---- active or not

bool Object::IsActiveInScene() const {
    const Object* each = this;
    // Ends at the top object, or at null for an object outside the scene, which is therefore never
    // active. One hidden or ending parent is enough to make everything below inactive.
    for (; each && !each->isTop; each = each->parent)
        if (!each->isActive || each->isEnding) return false;
    return each;
}

void Object::SetActive(bool active) {
    if (active == isActive) return;
    isActive = active;
    if (!parent) return;
    Refresh();
    // Component code run by Refresh may have destroyed this object and so cleared its parent.
    if (parent) parent->ArrangeContent();
}

void Object::Refresh() {
    World& world = World::Instance();
    // Components that these calls add start running by themselves.
    const std::vector<Ref<Component>> present = RefsTo(components);
    // All components are created before the first one runs, so one that starts can rely on the
    // others here. Each step asks for the activity anew, because the previous call may have hidden
    // the object.
    for (const Ref<Component>& each : present)
        if (each && IsActiveInScene()) world.Create(*each.Get());
    for (const Ref<Component>& each : present)
        if (each) world.Run(*each.Get(), IsActiveInScene());
    for (const Ref<Object>& child : RefsTo(children))
        if (child) child->Refresh();
}

// ---- components

Component& Object::Add(const ComponentKind& kind) {
    // Names this object as the one under construction while make() runs. Restoring the outer value
    // keeps this right when a constructor adds components to another object.
    Object* outer = std::exchange(Component::making, this);
    Component& made = *components.emplace_back(kind.make());
    Component::making = outer;
    made.kind = &kind;
    if (Arranger* found = dynamic_cast<Arranger*>(&made)) arranger = found;
    // In a hidden or loose object the component waits for a later Refresh.
    if (!IsActiveInScene()) return made;
    World::Instance().Create(made);
    World::Instance().Run(made, IsActiveInScene());
    return made;
}

void Object::Remove(Component& component) {
    const auto place = std::ranges::find(components, &component, &Owned<Component>::get);
    if (place == components.end()) return;
    if (dynamic_cast<Arranger*>(&component) == arranger) arranger = nullptr;
    // Taken from the list before End, so code called from there no longer finds it through Get. It
    // is buried rather than freed, since its own code may be what is running.
    Owned<Component> removed = std::move(*place);
    components.erase(place);
    World::Instance().End(*removed);
    removed->Vanish();
    removed->tasks.Close();
    World::Instance().buriedComponents.push_back(std::move(removed));
}

// ---- copying and destruction

Object& Object::Copy(Object* newParent, bool active) const {
    // The whole copy is built outside the scene first, so none of its components run yet. Fields
    // follow once every pair of original and copy is known, so that a reference to a later object
    // can be mapped too.
    Owned<Object> made = CreateLoose(name);
    CopyMap copies;
    CopyInto(*made, copies);
    for (const auto& [original, copy] : copies.Pairs())
        for (size_t i = 0; i < original->components.size(); ++i) {
            const Component& from = *original->components[i];
            if (from.kind->copyFields) from.kind->copyFields(from, *copy->components[i], copies);
            copy->components[i]->CopyFrom(from, copies);
        }
    // Replaces the flag of the copied root only; the children keep theirs.
    made->isActive = active;
    if (!newParent) newParent = World::Instance().top.get();
    made->parent = newParent;
    Object& copy = *newParent->children.emplace_back(std::move(made));
    // A new parent can give the copy another size, so its content is laid out before its
    // components start.
    if (copy.transform.Size() != transform.Size()) copy.ArrangeResized();
    copy.Refresh();
    newParent->ArrangeContent();
    return copy;
}

void Object::CopyInto(Object& copy, CopyMap& copies) const {
    copies.Add(*this, copy);
    copy.transform.CopyFrom(transform);
    copy.isActive = isActive;
    copy.layer = layer;
    // The same order as in the original lets Copy match components by index.
    for (const auto& component : components) copy.Add(*component->kind).isEnabled = component->isEnabled;
    for (const auto& child : children) {
        Object& childCopy = *copy.children.emplace_back(CreateLoose(child->name));
        childCopy.parent = &copy;
        child->CopyInto(childCopy, copies);
    }
}

void Object::End() {
    // Children end before their parent and later ones before earlier ones. The parent test skips
    // those that an earlier call moved elsewhere.
    for (const Ref<Object>& child : RefsTo(children) | std::views::reverse)
        if (child && child->parent == this) child->End();
    for (const Ref<Component>& component : RefsTo(components) | std::views::reverse)
        if (component) World::Instance().End(*component.Get());
}

void Object::VanishBelow() {
    Vanish();
    for (const auto& component : components) {
        component->Vanish();
        component->tasks.Close();
    }
    for (const auto& child : children) child->VanishBelow();
}

void Object::Destroy() {
    if (!parent || isEnding) return;  // outside the scene, or already being destroyed
    // Set first, so that IsActiveInScene is false for everything below and a nested Destroy
    // returns at once.
    isEnding = true;
    Refresh();  // stops everything, as if it were hidden; children that this moves elsewhere survive
    // Must precede VanishBelow, because End reaches children and components through weak
    // references.
    End();
    VanishBelow();
    World::Instance().buriedObjects.push_back(Detach());
}

void Object::DestroyNow() {
    Destroy();
    auto& buried = World::Instance().buriedObjects;
    // Also frees an object that was destroyed earlier and is still buried. The object is gone
    // after this line.
    std::erase_if(buried, [this](const Owned<Object>& each) { return each.get() == this; });
}

// ---- layout

void Object::ArrangeContent() {
    // The flag stops endless recursion when Arrange resizes a child that asks its parent for
    // layout again.
    if (!arranger || isArranging || ArrangeLater::living > 0) return;
    isArranging = true;
    arranger->Arrange();
    isArranging = false;
}

void Object::ArrangeResized() {
    if (ArrangeLater::living > 0) return;
    ArrangeContent();
    // Other children do not depend on the size of this object.
    for (const auto& child : children)
        if (child->arranger || child->transform.IsStretched()) child->ArrangeResized();
}

void Object::ArrangeBelow() {
    // The parent, visited first, has already arranged this content while sizing its children.
    const bool isLeftToParent =
        arranger && arranger->IsArrangedByParent() && parent && parent->arranger && parent->arranger->SizesChildren();
    if (!isLeftToParent) ArrangeContent();
    for (const auto& child : children) child->ArrangeBelow();
}

Object::ArrangeLater::ArrangeLater(Object& object) : object(&object) { ++living; }

Object::ArrangeLater::~ArrangeLater() {
    // With two alive, the first to end only lowers the count to 1; the last one lays out its
    // object, if that still exists.
    if (--living == 0 && object) object->ArrangeBelow();
}

}  // namespace engine
