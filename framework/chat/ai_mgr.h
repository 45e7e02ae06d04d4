#pragma once
#include "engine/core/session.h"
#include "framework/chat/ai_chat.h"

#include <vector>

namespace framework {

/// Keeps chats alive after the screen that started them has closed.
class AIMgr : public Single<AIMgr> {
public:
    AIChat& CreateAIChat() { return *chats.emplace_back(new AIChat()); }
    /// Deletes a chat and cancels its unanswered questions.
    void CloseChat(const AIChat& chat) {
        std::erase_if(chats, [&](const Owned<AIChat>& each) { return each.get() == &chat; });
    }

private:
    std::vector<Owned<AIChat>> chats;
};

}  // namespace framework
