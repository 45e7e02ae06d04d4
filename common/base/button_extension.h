#pragma once
#include "common/common.h"
#include "engine/core/handlers.h"

#include <type_traits>

namespace common {

/// Removes all handlers of the event and adds this one.
template <class... Args>
void AddRemoveListener(Handlers<Args...>& event, std::type_identity_t<Delegate<void(Args...)>> handler) {
    event.Clear();
    event.Add(std::move(handler));
}

}  // namespace common
