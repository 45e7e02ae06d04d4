/*
 * Shows clips as offsets and opacity on an object and the objects in it. Take() looks up the
 * elements of a clip and keeps them in `parts`, then a tween hands the time within the clip to
 * Show() until End() starts the next queued name. Rest() undoes what Show() did, so it runs before
 * another clip is taken.
 */
#include "engine/ui/animation.h"

#include "engine/core/console.h"
#include "engine/ui/alpha_group.h"
#include "engine/ui/graphic.h"

namespace engine {

namespace {
Object* FindElement(Object& animated, const Clip::Element& element) {
    // Child numbers count from 1, so 3 means Child(2). With 0 the name decides.
    if (element.child > 0) return element.child <= animated.ChildCount() ? &animated.Child(element.child - 1) : nullptr;
    return element.name.empty() ? &animated : animated.FindBelow(element.name);
}

float AlphaOf(const Object& object) {
    // The group comes before the graphic here and in SetAlphaOf(), so both use the same value.
    if (const AlphaGroup* group = object.Get<AlphaGroup>()) return group->alpha;
    const Graphic* graphic = object.Get<Graphic>();
    return graphic ? graphic->Alpha() : 1;
}

void SetAlphaOf(Object& object, float alpha) {
    if (AlphaGroup* group = object.Get<AlphaGroup>())
        group->alpha = alpha;
    else if (Graphic* graphic = object.Get<Graphic>())
        graphic->SetAlpha(alpha);
}
}  // namespace

ClipPtr Animation::Find(std::string_view name) const { return Clips::Instance().Get(name.empty() ? clip : name); }

float Animation::Length(std::string_view name) const { return Find(name)->seconds / speed; }

void Animation::Play(std::string_view name) {
    Take(Find(name));
    Show(0);
    // The tween runs over the seconds of the clip, and `speed` changes only its duration: 2
    // seconds at speed 4 pass in half a second.
    running = Change(*this, 0, taken->seconds, taken->seconds / speed, [this](float seconds) { Show(seconds); });
    running.Eased(Ease::Linear).Then(Bind<&Animation::End>(this));
    if (taken->repeats) running.Restart();
    if (onRealTime) running.OnRealTime();
}

void Animation::Queue(std::string_view name) {
    if (!IsPlaying()) return Play(name);
    waiting.emplace_back(name);
}

void Animation::Stop() {
    waiting.clear();
    KillTween(running);
    Rest();
}

void Animation::Sample(float share, std::string_view name) {
    waiting.clear();
    const ClipPtr sampled = Find(name);
    // Sampling the same clip again keeps the parts and their resting alpha. A running tween has to
    // go, or it would overwrite the frozen picture.
    if (sampled != taken || IsPlaying()) Take(sampled);
    Show(share * sampled->seconds);
}

void Animation::Enabled() {
    if (playsWhenShown) Play();
}

void Animation::Disabled() { Stop(); }

void Animation::Take(ClipPtr newClip) {
    KillTween(running);
    Rest();
    taken = std::move(newClip);
    for (const Clip::Element& element : taken->elements) {
        if (Object* found = FindElement(object, element))
            parts.push_back({found, &element});
        else
            Console::Warning("'{}' has no element '{}', which its animation clip should move", object.name,
                             element.name);
    }
}

void Animation::Rest() {
    for (const Part& part : parts) {
        Object* moved = part.object.Get();
        if (!moved) continue;
        moved->transform.ClearAnimationOffset();
        // An alpha that the game has set since the last Show() is kept. A part that was never
        // shown has -1 here and is left alone.
        if (part.element->Moves(Clip::Alpha) && AlphaOf(*moved) == part.shownAlpha)
            SetAlphaOf(*moved, part.restingAlpha);
    }
    parts.clear();
    taken = nullptr;
}

void Animation::Show(float seconds) {
    for (Part& part : parts) {
        Object* moved = part.object.Get();
        if (!moved) continue;
        const auto at = [&](Clip::Value value) { return part.element->At(value, seconds); };
        moved->transform.SetAnimationOffset(
            {{at(Clip::X), at(Clip::Y), 0}, {0, 0, at(Clip::Angle)}, {at(Clip::ScaleX), at(Clip::ScaleY), 1}});
        if (!part.element->Moves(Clip::Alpha)) continue;
        // If the alpha differs from the one shown last, the game has changed it, and the clip builds on the new value.
        if (const float present = AlphaOf(*moved); present != part.shownAlpha) part.restingAlpha = present;
        // With a resting alpha of .8 and .5 in the clip, .4 is shown.
        SetAlphaOf(*moved, part.restingAlpha * at(Clip::Alpha));
        part.shownAlpha = AlphaOf(*moved);
    }
}

void Animation::End() {
    if (taken->stays) {
        for (const Part& part : parts)
            if (Object* moved = part.object.Get()) moved->transform.KeepAnimationOffset();
        // Without parts, a later Rest() can't take back the offsets that were just kept.
        parts.clear();
        taken = nullptr;
    }
    if (waiting.empty()) return;
    // Play() gets a view of the name, so the string has to outlive its place in the queue.
    const std::string next = std::move(waiting.front());
    waiting.erase(waiting.begin());
    Play(next);
}

}  // namespace engine
