/*
 * Switches objects off and on for the first state with the given name; hiding comes first, so an
 * object in both lists ends up shown.
 */
#include "common/widgets/state_component.h"

#include <algorithm>

namespace common {

void StateComponent::SetState(std::string_view name) {
    const auto state = std::ranges::find(states, name, &State::Name);
    if (name.empty() || state == states.end()) return;
    curState = name;
    for (const Ref<Object>& each : state->hidden)
        if (each) each->SetActive(false);
    for (const Ref<Object>& each : state->shown)
        if (each) each->SetActive(true);
}

}  // namespace common
