/*
 * Sends a question to a chat-completions service and passes the text of the first choice to the
 * callback. Ask checks the configured address and starts Exchange, which builds the request, waits
 * for the answer and replies. Each question goes out as a single user message, so the model sees
 * nothing of earlier ones.
 */
#include "framework/chat/ai_chat.h"

#include "engine/core/console.h"
#include "engine/core/json.h"
#include "engine/platform/private_address.h"
#include "engine/platform/settings.h"
#include "framework/transfers/web_request_manager.h"

namespace framework {

struct MessagesData {
    std::string role, content;
};
DESCRIBE(MessagesData, role, content)

struct AIPostData {
    std::vector<MessagesData> messages;
};
DESCRIBE(AIPostData, messages)

struct CompletionChoice {
    MessagesData message;
};
DESCRIBE(CompletionChoice, message)

struct AIRespondData {
    std::vector<CompletionChoice> choices;
};
DESCRIBE(AIRespondData, choices)

void AIChat::Ask(std::string question, Reply reply) {
    std::string address = Settings::Instance().Get<std::string>("chat.address", "");
    if (address.empty()) return;
    // Must come before Exchange, which sends the key along in a header.
    if (!IsPrivateAddress(address)) return Console::Error("chat.address must begin with https://");
    tasks.Run(&AIChat::Exchange, this, std::move(address), std::move(question), std::move(reply));
}

Task<> AIChat::Exchange(std::string address, std::string question, Reply reply) {
    const std::string key = Settings::Instance().Get<std::string>("chat.key", "");
    const AIPostData post{{{"user", std::move(question)}}};
    // The `replace` handler substitutes invalid UTF-8 in the question, where the default would
    // throw. Redirections are not followed, so the key goes to the configured address only. The
    // limit is 1 << 20, or 1048576, bytes.
    const WebAnswer answer = co_await WebRequestManager::Instance().Ask(
        {.address = std::move(address),
         .body = ToJson(post).dump(-1, ' ', false, Json::error_handler_t::replace),
         .headers = {{"Content-Type", "application/json"}, {"Authorization", "Bearer " + key}},
         .largest = 1 << 20,
         .followsRedirections = false});
    if (!answer.IsGood()) {
        reply("<color=#FF0500>[AI:]错误[" + answer.error + "]</color>");
        co_return;
    }
    const auto data = ReadRecord<AIRespondData>(answer.body);
    if (!data || data->choices.empty()) {
        Console::Warning("解析服务器数据错误：no answer in {} bytes", answer.body.size());
        co_return;
    }
    reply(data->choices.front().message.content);
}

}  // namespace framework
