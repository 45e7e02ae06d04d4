#include "framework/screens/clicks.h"

#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"

namespace framework {

void detail::AddButtonClick(Button& button, Delegate<void()> action) {
    button.clicked.Add(Delegate<void()>(&button, [button = Ref(&button), action = std::move(action)] {
        action();
        MsgDispatcher::SendMessage(GlobalEventType::UIButtonClick, button.Get());
    }));
}

}  // namespace framework
