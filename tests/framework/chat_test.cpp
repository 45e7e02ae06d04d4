/*
 * Lets a local web server play the chat service and checks what AIChat passes on to its reader.
 * One test goes through the outcomes in turn: no address, a refused key, an unusable answer and a
 * good one.
 */
#include "engine/core/json.h"
#include "engine/platform/settings.h"
#include "framework/chat/ai_chat.h"
#include "tests/framework/game_test.h"
#include "tests/web_server.h"

namespace framework {
namespace {

class Chat : public GameTest {
protected:
    struct Reader : Tracked {
        void Read(const std::string& text) { texts.push_back(text); }
        std::vector<std::string> texts;
    } reader;
};

TEST_F(Chat, AnswersWhenThereIsAService) {
    WebServer server([](const WebCall& call, const WebServer::Line& line) {
        const Json asked = ParseJson(call.body).value_or(Json());
        const std::string question = asked["messages"][0]["content"];
        if (call.Header("Authorization") != "Bearer key") return void(line.Answer("", "401 No"));
        if (question == "nonsense") return void(line.Answer("{}"));
        // The nested braces make "choices" a list with one object, the form in which the answer is
        // looked for.
        line.Answer(Json{{"choices", {{{"message", {{"role", "assistant"}, {"content", question + "!"}}}}}}}.dump());
    });
    AIChat chat;
    const auto ask = [&](std::string question) { chat.Ask(std::move(question), Bind<&Reader::Read>(&reader)); };
    ask("nobody there");
    RunFrames(20);
    EXPECT_TRUE(reader.texts.empty());

    Settings::Instance().Set("chat.address", server.At("/chat"));
    // No key is set yet, so the server refuses. The reader gets the error as a text.
    ask("no key");
    EXPECT_TRUE(RunUntil([&] { return reader.texts.size() == 1; }));
    Settings::Instance().Set("chat.key", "key");
    // An answer without "choices" is logged and brings the reader nothing, so the final list has
    // just two texts.
    ask("nonsense");
    EXPECT_TRUE(RunUntil([&] { return log.Count("解析服务器数据错误") == 1; }));
    ask("Hello");
    EXPECT_TRUE(RunUntil([&] { return reader.texts.size() == 2; }));
    EXPECT_THAT(reader.texts, testing::ElementsAre(testing::HasSubstr("401"), "Hello!"));
}

}  // namespace
}  // namespace framework
