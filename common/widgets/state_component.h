#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/object.h"

#include <string>
#include <string_view>
#include <vector>

namespace common {

/// Named states of a widget ("lock", "star2", "on"). Each shows some objects, hides others and leaves the rest:
///     <Add type="StateComponent">
///       <states Name="lock" shown="imgLock" hidden="imgStar1 imgStar2"/>
///     </Add>
class StateComponent : public Component {
public:
    struct State {
        std::string Name;
        std::vector<Ref<Object>> shown, hidden;
    };
    std::vector<State> states;

    /// Does nothing if there is no such state.
    void SetState(std::string_view name);
    /// Returns the name of the state that was set last, or an empty string if none was set.
    const std::string& GetState() const { return curState; }

private:
    std::string curState;
};
DESCRIBE(StateComponent::State, Name, shown, hidden)
DESCRIBE(StateComponent, states)

}  // namespace common
