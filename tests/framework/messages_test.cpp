/*
 * Checks whom MsgDispatcher calls, and in which order. Listeners append their letter, and the
 * number of arguments if there are any, to one shared string, which Send empties before the
 * message and returns after it.
 */
#include "framework/messages/msg_dispatcher.h"
#include "tests/framework/game_test.h"

namespace framework {
namespace {

using Messages = GameTest;
std::string heard;

struct Listener : Tracked {
    explicit Listener(char name) : name(name) {}
    void Hear(const Args* args) {
        heard += name;
        if (args) heard += std::to_string(args->Count());
        // The action is taken out before it is called, so it runs once even though the same
        // listener may be called again by the same message.
        if (whenHeard) std::exchange(whenHeard, nullptr)();
    }
    MsgDispatcher::EventHandler Handler() { return Bind<&Listener::Hear>(this); }

    const char name;
    std::function<void()> whenHeard;
};

std::string Send(std::string_view name) {
    heard.clear();
    MsgDispatcher::SendMessage(name);
    return heard;
}

TEST_F(Messages, ReachThoseWhoListenedWhenTheyWereSent) {
    Listener a('a'), b('b'), late('c');
    auto gone = std::make_unique<Listener>('d');
    // The listener a is added twice and is therefore called twice: "abda".
    for (Listener* each : {&a, &b, gone.get(), &a}) MsgDispatcher::AddEventListener("X", each->Handler());
    EXPECT_EQ(Send("X"), "abda");

    // Runs during the first call of a. The list of that moment still holds b and the second a,
    // while d is deleted and c comes too late, hence "aba". Afterwards a, a and c are left.
    a.whenHeard = [&] {
        MsgDispatcher::RemoveEventListener("X", b.Handler());
        MsgDispatcher::AddEventListener("X", late.Handler());
        gone.reset();
    };
    EXPECT_EQ(Send("X"), "aba") << "during a message, removed listeners are still called, deleted and new ones are not";
    EXPECT_EQ(Send("X"), "aac");

    MsgDispatcher::RemoveEventListener("X", a.Handler());
    EXPECT_EQ(Send("X"), "ac") << "only one of two equal listeners is removed";
    a.whenHeard = [] { throw std::runtime_error("out of order"); };
    EXPECT_THROW(Send("X"), std::runtime_error);
    EXPECT_EQ(heard, "a") << "after an exception, the other listeners are not called";
}

TEST_F(Messages, BringNoListWithoutArguments) {
    Listener a('a');
    MsgDispatcher::AddEventListener("X", a.Handler());
    EXPECT_EQ(Send("X"), "a");
    heard.clear();
    MsgDispatcher::SendMessage("X", 1, "two");
    // Passes one argument more than SendMessage does, so the count is 3.
    MsgDispatcher::SendMessageGetKey("X", 1, "two");
    EXPECT_EQ(heard, "a2a3");
}

TEST_F(Messages, LastingListenersStayForTheNextGame) {
    Listener game('g'), service('s');
    MsgDispatcher::AddEventListener("X", game.Handler());
    MsgDispatcher::AddLastingListener("X", service.Handler());
    MsgDispatcher::AddEventListener("Y", game.Handler());
    // Drops the ordinary listeners of both names and keeps the lasting one.
    MsgDispatcher::ClearEvent();
    EXPECT_EQ(Send("X"), "s");
    EXPECT_FALSE(MsgDispatcher::HasEventListener("Y"));
}

}  // namespace
}  // namespace framework
