#pragma once
#include "engine/core/delegate.h"
#include "engine/core/task.h"
#include "framework/framework.h"

#include <string>

namespace framework {

/// Asks a language model that speaks the chat-completions format. The setting "chat.address" names the service,
/// "chat.key" is its key; without an address nothing is asked and nobody answers. Questions end with the chat.
class AIChat : public Tracked {
public:
    using Reply = Delegate<void(const std::string& text)>;

    /// The reply is the answer, or a coloured line that names the fault.
    void Ask(std::string question, Reply reply);

private:
    Task<> Exchange(std::string address, std::string question, Reply reply);

    TaskScope tasks;
};

}  // namespace framework
