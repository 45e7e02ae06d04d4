#pragma once
#include "common/common.h"
#include "engine/core/handlers.h"

#include <type_traits>

namespace common {

/// From now on only this handler is called.
template <class... Args>
void AddRemoveListener(Handlers<Args...>& event, std::type_identity_t<Delegate<void(Args...)>> handler) {
    event.Clear();
    event.Add(std::move(handler));
}

}  // namespace common
