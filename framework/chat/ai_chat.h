#pragma once
#include "engine/core/delegate.h"
#include "engine/core/task.h"
#include "framework/framework.h"

#include <string>

namespace framework {

/// Sends questions to a language model in the chat-completions format. The setting "chat.address" is the service's
/// address, "chat.key" its key. Without an address nothing is sent and no reply comes. Open questions are cancelled
/// with the chat.
class AIChat : public Tracked {
public:
    using Reply = Delegate<void(const std::string& text)>;

    /// Sends a question and calls back with the answer, or with a coloured error message if the request fails.
    void Ask(std::string question, Reply reply);

private:
    Task<> Exchange(std::string address, std::string question, Reply reply);

    TaskScope tasks;
};

}  // namespace framework
