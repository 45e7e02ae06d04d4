#pragma once
#include "engine/core/session.h"
#include "framework/chat/ai_chat.h"

#include <vector>

namespace framework {

/// Keeps chats that go on when the screen that began them is closed.
class AIMgr : public Single<AIMgr> {
public:
    AIChat& CreateAIChat() { return *chats.emplace_back(new AIChat()); }
    /// With the questions that still wait for an answer.
    void CloseChat(const AIChat& chat) {
        std::erase_if(chats, [&](const Owned<AIChat>& each) { return each.get() == &chat; });
    }

private:
    std::vector<Owned<AIChat>> chats;
};

}  // namespace framework
