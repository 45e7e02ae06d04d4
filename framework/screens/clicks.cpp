/*
 * Announces a clicked button to the whole program by message, with the button as its value.
 */
#include "framework/screens/clicks.h"

#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"

namespace framework {

void detail::SendClicked(const Ref<Button>& button) {
    MsgDispatcher::SendMessage(GlobalEventType::UIButtonClick, button.Get());
}

}  // namespace framework
