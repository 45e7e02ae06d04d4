/*
 * Takes components through their lives, from Create() by way of Run() and Start() to End(), and
 * calls the hooks of those that run. Run() enters a component in the lists for its kind, but
 * Call() passes over it until Start() has marked it as started. Hooks may start or stop components
 * in the middle of a walk, so a list keeps its length until its outermost walk is over.
 */
#include "engine/scene/world.h"

#include "engine/core/guarded.h"

#include <algorithm>
#include <cassert>

namespace engine {

World::World() : top(Object::CreateLoose("World")) { top->isTop = true; }

World::~World() {
    while (top->ChildCount() > 0) top->Child(top->ChildCount() - 1).Destroy();
    // Must happen here, while the buried lists still exist for destructors that add to them.
    Bury();
}

Object* World::Find(std::string_view name) const { return top->FindBelow(name); }

void World::Keep(Object& object) {
    assert(!object.Parent() && "only top-level objects can be kept");
    object.isKept = true;
}

void World::Clear() {
    // Goes backwards and checks the index again, since destroying one object may remove others
    // too.
    for (int i = top->ChildCount() - 1; i >= 0; --i)
        if (i < top->ChildCount() && !top->Child(i).isKept) top->Child(i).Destroy();
}

void World::Create(Component& component) {
    if (component.life != Life::New) return;
    component.life = Life::Created;
    // Numbers rise with each creation, and Calls::Add() sorts by them.
    component.number = ++lastNumber;
    Guarded([&] { component.Created(); }, "Created() of '{}'", component.object.name);
}

void World::Run(Component& component, bool isShown) {
    const bool isAlive = component.life == Life::Created || component.life == Life::Started;
    const bool runs = isShown && component.isEnabled && isAlive;
    if (runs == component.isRunning) return;
    // Set before the hooks, so that a nested call with the same outcome returns above.
    component.isRunning = runs;
    const ComponentKind& kind = *component.kind;
    const auto change = runs ? &Calls::Add : &Calls::Remove;
    if (kind.steps) (steps.*change)(component);
    if (kind.fixedSteps) (fixedSteps.*change)(component);
    if (kind.lateSteps) (lateSteps.*change)(component);
    if (kind.watchesSize) (sizeWatchers.*change)(component);
    // A component stopped before Start() is still Created, so it is queued again when it next
    // runs.
    if (runs && component.life == Life::Created) notStarted.push_back(&component);
    if (runs) component.runningSince = Frame::Current().realTime;
    if (runs)
        Guarded([&] { component.Enabled(); }, "Enabled() of '{}'", component.object.name);
    else
        Guarded([&] { component.Disabled(); }, "Disabled() of '{}'", component.object.name);
}

void World::End(Component& component) {
    // The life ends first, so that nothing called from Disabled() can make the component run
    // again.
    const Life before = std::exchange(component.life, Life::Ended);
    Run(component, false);
    if (before == Life::Created || before == Life::Started)
        Guarded([&] { component.Destroyed(); }, "Destroyed() of '{}'", component.object.name);
}

void World::FixedStep(float seconds) {
    fixedSteps.Call([](Component& each, float time) { each.FixedStep(time); }, seconds);
}

void World::Start() {
    // Components that begin to run during these calls start in the same frame.
    for (size_t i = 0; i < notStarted.size(); ++i) {
        Component* component = notStarted[i].Get();
        // A component that was stopped and run again is queued twice. Its second entry is skipped
        // here, because it has already started.
        if (!component || !component->isRunning || component->life != Life::Created) continue;
        component->life = Life::Started;
        Guarded([&] { component->Started(); }, "Started() of '{}'", component->object.name);
    }
    notStarted.clear();
}

void World::Step(float seconds) {
    steps.Call([](Component& each, float time) { each.Step(time); }, seconds);
}

void World::LateStep(float seconds) {
    lateSteps.Call([](Component& each, float time) { each.LateStep(time); }, seconds);
}

void World::TellSizes() {
    sizeWatchers.Call([](Component& each, float) {
        const Vec2 size = each.transform.Size();
        if (size != std::exchange(each.knownSize, size)) each.SizeChanged();
    });
}

void World::Bury() {
    // Destructors may destroy further objects.
    while (!buriedObjects.empty() || !buriedComponents.empty()) {
        // Moves the list away before clearing it, so that destructors add to a fresh one.
        std::exchange(buriedObjects, {}).clear();
        std::exchange(buriedComponents, {}).clear();
    }
}

void World::Calls::Add(Component& component) {
    if (walks) return added.push_back(&component);
    const auto byNumber = [](const Component* a, const Component* b) { return a->number < b->number; };
    // With numbers 3 and 7 in the list, 5 goes between them.
    components.insert(std::ranges::upper_bound(components, &component, byNumber), &component);
}

void World::Calls::Remove(Component& component) {
    std::erase(added, &component);
    // Leaves a gap during a walk. Erasing would move the next component to the current index, and
    // the walk would miss it.
    if (walks)
        std::ranges::replace(components, &component, nullptr);
    else
        std::erase(components, &component);
}

void World::Calls::Call(void (*hook)(Component&, float), float seconds) {
    ++walks;
    for (size_t i = 0; i < components.size(); ++i)
        if (Component* component = components[i]; component && component->life == Life::Started)
            Guarded([&] { hook(*component, seconds); }, "a step of '{}'", component->object.name);
    // Inner walks leave gaps and additions alone, because the walks around them still rely on
    // their indices.
    if (--walks) return;
    std::erase(components, nullptr);
    for (Component* component : std::exchange(added, {})) Add(*component);
}

}  // namespace engine
