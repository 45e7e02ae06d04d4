/*
 * Checks basic engine parts one at a time: records in JSON, enum names, arguments, callbacks,
 * console, session, clock, chance, text and tasks. Small local types stand in for those of a game.
 * The task tests share a diary whose coroutines append words to one string while simulated frames
 * drive them, so that string shows what ran and in which order. The session test works alike, with
 * a string that destructors write to.
 */
#include "engine/core/args.h"
#include "engine/core/clock.h"
#include "engine/core/console.h"
#include "engine/core/handlers.h"
#include "engine/core/json.h"
#include "engine/core/names_in_code.h"
#include "engine/core/random.h"
#include "engine/core/session.h"
#include "engine/core/strings.h"
#include "engine/core/task.h"

#include <gtest/gtest.h>

#include <atomic>
#include <thread>

using namespace engine;

namespace {

enum class Taste { Sweet, Sour };
// The enumerators are 0 and 2, which leaves 1 as a valid number without a name.
enum class Road { Left = 0, Right = 2 };
constexpr auto NamesOf(Road) { return NamesInCode<Road>(); }

struct Fruit {
    std::string name;
    int weight = 3;
    Taste taste = Taste::Sweet;
    // Unset and empty are two states here: an unset list is left out of the written JSON, while
    // "[]" is read as an empty list.
    std::optional<std::vector<int>> seeds;
    std::map<int, std::string> shops;
};
DESCRIBE(Fruit, name, weight, taste, seeds, shops)

struct Animal : Tracked {};
struct Dog : Animal {
    int barks = 0;
    void Bark() { ++barks; }
};

TEST(Json, ReadsAndWritesByDescription) {
    const auto fruit =
        ReadRecord<Fruit>(R"({"name":"fig","weight":"heavy","taste":1,"colour":"blue","shops":{"7":"old town"}})");
    ASSERT_TRUE(fruit);
    EXPECT_EQ(fruit->name, "fig");
    EXPECT_EQ(fruit->weight, 3) << "a value of the wrong type is ignored, and the default stays";
    EXPECT_EQ(fruit->taste, Taste::Sour);
    EXPECT_EQ(fruit->shops.at(7), "old town");
    // Members come out in the order of the description. The unset seeds and the unknown "colour"
    // do not appear.
    EXPECT_EQ(ToJson(*fruit).dump(), R"({"name":"fig","weight":3,"taste":1,"shops":{"7":"old town"}})");

    EXPECT_EQ(ReadRecord<Fruit>(R"({"seeds":[]})")->seeds, std::vector<int>())
        << "an empty list differs from a missing one";
    EXPECT_FALSE(ReadRecord<Fruit>("{\"name\":"));
    EXPECT_FALSE(ReadRecord<Fruit>("[]"));
    // The brackets are balanced, so the text must be refused for its depth and not for a missing
    // end.
    EXPECT_FALSE(ParseJson(std::string(200'000, '[') + std::string(200'000, ']')))
        << "recursive code could not process such deep nesting";
}

TEST(EnumNames, ComeFromTheCode) {
    EXPECT_EQ(NamesOf(Road()).size(), 2u);
    EXPECT_EQ(ToName(Road::Right), "Right");
    EXPECT_EQ(ToName(Road(1)), "") << "a number without an enumerator has no name";
    EXPECT_EQ(FromName<Road>("Left"), Road::Left);
}

TEST(Args, AreReadByTypeAndPlace) {
    auto dog = std::make_unique<Dog>();
    // The places are 0 for the text, 1 for null, 2 for the number, 3 for the taste and 4 for the
    // dog. A read without a place looks for an argument of a fitting type, so the int is found
    // behind two others.
    const Args args("home", nullptr, 5, Taste::Sour, dog.get());
    EXPECT_EQ(args.Get<std::string>(), "home");
    EXPECT_EQ(args.Get<int>(), 5);
    EXPECT_EQ(args.Get<Taste>(), Taste::Sour);
    EXPECT_EQ(args.Get<Animal*>(), dog.get());
    EXPECT_EQ(args.Get<int>(1), 0) << "a null argument is read as the default value";
    EXPECT_EQ(args.Get<int>(9), 0);
    EXPECT_THROW(args.Get<int>(0), std::invalid_argument);
    // The arguments do not own the dog. Once it is destroyed, its place must read as null and not
    // as a dangling pointer.
    dog.reset();
    EXPECT_EQ(args.Get<Dog*>(4), nullptr);
}

TEST(Handlers, FollowChangesMadeWhileTheyRun) {
    Dog first, second;
    Handlers<> bell;
    bell.Add(Bind<&Dog::Bark>(&first));
    // Runs second of five. It takes away one of the two equal callbacks that are still to come,
    // and the callback it adds has to wait for the next call.
    bell.Add({&first, [&] {
                  bell.Remove(Bind<&Dog::Bark>(&second));
                  bell.Add(Bind<&Dog::Bark>(&first));
              }});
    bell.Add({&first, [] { throw std::runtime_error("no voice"); }});
    bell.Add(Bind<&Dog::Bark>(&second));
    bell.Add(Bind<&Dog::Bark>(&second));
    bell();
    EXPECT_EQ(second.barks, 1)
        << "one of the two equal callbacks was removed, and the one that threw did not stop the other";
    EXPECT_EQ(first.barks, 1);
    // The first dog barks through its original callback and through the one added during the first
    // call, so 1 becomes 3. The callback added now is again too late to count.
    bell();
    EXPECT_EQ(first.barks, 3);
}

TEST(Handlers, MayBeDestroyedByTheirOwnCall) {
    Dog dog;
    auto bell = std::make_unique<Handlers<>>();
    // The first ring calls the bell again from within, and the second ring destroys it. Both calls
    // then return into a bell that is gone, and neither may go on to the dog. After the reset, the
    // lambda touches nothing more.
    bell->Add({&dog, [&, rings = 0]() mutable {
                   if (++rings == 1)
                       (*bell)();
                   else
                       bell.reset();
               }});
    bell->Add(Bind<&Dog::Bark>(&dog));
    (*bell)();
    EXPECT_EQ(dog.barks, 0);
}

std::string ended;
struct Inner : Single<Inner> {
    ~Inner() { ended += "inner "; }
};
struct Outer : Single<Outer> {
    // Fetching the inner object here completes it before the outer one, so the reverse order must
    // end the outer one first.
    Outer() { Inner::Instance(); }
    ~Outer() { ended += "outer "; }
};

TEST(Console, PrintsLinesOfAnyLengthWithoutTheirColours) {
    testing::internal::CaptureStderr();
    // The filled-in text begins like a tag but never closes, so it has to be printed as it is,
    // while the complete tags around "ripe" vanish.
    Console::Error("<color=#FF0000>ripe</color> {}", "<color" + std::string(300'000, 'a'));
    const std::string printed = testing::internal::GetCapturedStderr();
    EXPECT_TRUE(printed.starts_with("error: ripe <coloraaa")) << printed.substr(0, 40);
}

TEST(Console, WaitsForARunningCallWhenAListenerStops) {
    std::atomic<bool> isCalled = false, hasHeard = false;
    const int listener = Console::Listen([&](const Console::Line&) {
        isCalled = true;
        isCalled.notify_all();
        // Keeps the call running long enough that a return from StopListening before its end would
        // find hasHeard still false.
        std::this_thread::sleep_for(std::chrono::milliseconds(50));
        hasHeard = true;
    });
    // Declared after the flags, so the thread is joined before they are destroyed.
    const std::jthread other([] { Console::Info("a line"); });
    isCalled.wait(false);
    Console::StopListening(listener);
    EXPECT_TRUE(hasHeard);
}

TEST(Session, EndsInReverseOrder) {
    ended.clear();
    {
        Session session;
        Outer::Instance();
    }
    EXPECT_EQ(ended, "outer inner ");
}

TEST(Clock, CanBeSetAndAdvanced) {
    const double before = Clock::SteadyTime();
    // In tm, months count from 0 and years from 1900, so this is 31 January 2024. One day of 86400
    // seconds later it is February, month 1.
    Clock::Set(Clock::FromLocal({.tm_mday = 31, .tm_mon = 0, .tm_year = 124}));
    Clock::Advance(86400);
    EXPECT_EQ(Clock::ToLocal(Clock::WallTime()).tm_mon, 1);
    EXPECT_GE(Clock::SteadyTime(), before + 86400);
    const double set = Clock::SteadyTime();
    // Going back to the real clock must not let the steady time fall behind what was already read.
    Clock::Release();
    EXPECT_GE(Clock::SteadyTime(), set);
}

TEST(Random, DealsTheSameFromTheSameSeed) {
    Random a(7), b(7);
    for (int i = 0; i < 1000; ++i) {
        const int value = a.Int(-2, 3);
        EXPECT_EQ(value, b.Int(-2, 3));
        // Both bounds belong to the range, so Int(5, 5) has just one possible result.
        EXPECT_TRUE(value >= -2 && value <= 3);
    }
    EXPECT_EQ(a.Int(5, 5), 5);
}

TEST(Text, ReadsNumbersAndFillsPlaces) {
    EXPECT_EQ(ParseNumber<int>(" +12 "), 12);
    EXPECT_EQ(ParseNumber<int>("12a"), std::nullopt);
    EXPECT_EQ(ParseNumber<int>("99999999999"), std::nullopt);
    EXPECT_EQ(ParseNumber<double>("1.5"), 1.5);
    EXPECT_EQ(ToText(12.0), "12");
    // Place {2} has no value and {x} is no number, so both stay in the text unchanged.
    EXPECT_EQ(Fill("{1} of {0}, {2} {x}", {"8", "3"}), "3 of 8, {2} {x}");
    EXPECT_TRUE(EqualsIgnoringCase("UI/MainMenu", "ui/mainmenu"));
}

/// Tasks write here how far they have come.
struct Diary {
    std::string text;
    Signal bell;
    TaskScope scope, other;

    // The word is taken by value because the coroutine still needs it after the caller's argument
    // is gone.
    Task<> Wait(double seconds, std::string word) {
        co_await Seconds(seconds);
        text += word + " ";
    }
    Task<int> Count() {
        co_await bell;
        co_return 3;
    }
    Task<> AskForCount() { text += std::to_string(co_await Count()) + " "; }
    // Cancels the scope it runs in itself. The code goes on up to the next co_await, so
    // "cancelled" is written and "never" is not.
    Task<> CancelAll() {
        co_await NextFrame();
        scope.Cancel();
        text += "cancelled ";
        co_await NextFrame();
        text += "never ";
    }
    Task<> CancelLater() {
        co_await NextFrame();
        scope.Cancel();
    }
    Task<> WaitForTheEnd() {
        co_await CancelLater();
        text += "never ";
    }
    // Can fail in two ways: through its own throw once the condition holds, or through a condition
    // that throws while it is being asked.
    Task<> FailAfterwards(std::function<bool()> condition) {
        co_await Until(std::move(condition));
        throw std::runtime_error("no such flower");
    }

    // Plays frames of 0.02 seconds without a window, so a wait of .1 seconds takes about 5 of
    // them.
    void RunFrames(int count) {
        for (int i = 0; i < count; ++i) {
            Frame::Current().Begin(0.02, 0.02);
            Frame::Current().StepTasks();
            Frame::Current().EndFrame();
        }
    }
};

TEST(Task, WaitsAnswersAndEndsWithItsScope) {
    Diary diary;
    diary.scope.Run(&Diary::Wait, &diary, .2, "late");
    diary.other.Run(&Diary::AskForCount, &diary);
    // Four frames make 0.08 seconds, too few for the wait of .2, and the bell has not been told
    // yet.
    diary.RunFrames(4);
    EXPECT_EQ(diary.text, "");
    diary.bell.Tell();
    diary.RunFrames(1);
    EXPECT_EQ(diary.text, "3 ");
    diary.RunFrames(10);
    EXPECT_EQ(diary.text, "3 late ");

    diary.text.clear();
    diary.scope.Run(&Diary::Wait, &diary, .1, "cut off");
    diary.scope.Run(&Diary::CancelAll, &diary);
    diary.other.Run(&Diary::Wait, &diary, .1, "other");
    diary.RunFrames(6);
    // Even a wait of 0 seconds needs a frame to go on, so closing the scope at once drops this
    // task. The one after it comes to a closed scope and does not run either.
    diary.scope.Run(&Diary::Wait, &diary, 0., "again");
    diary.scope.Close();
    diary.scope.Run(&Diary::Wait, &diary, 0., "closed");
    diary.RunFrames(2);
    EXPECT_EQ(diary.text, "cancelled other ");

    Diary waiting;
    waiting.scope.Run(&Diary::WaitForTheEnd, &waiting);
    waiting.RunFrames(2);
    EXPECT_EQ(waiting.text, "") << "a task ends when the task it waits for is cancelled";
}

TEST(Task, AFailureIsLoggedOnceAndEndsOnlyItsTask) {
    ConsoleRecord record;
    Diary diary;
    diary.scope.Run(&Diary::FailAfterwards, &diary, [] { return true; });
    // Throws when asked for the third time, so the failure comes from the condition and not from
    // the task's own code.
    diary.scope.Run(&Diary::FailAfterwards, &diary, [frames = 0]() mutable {
        if (++frames > 2) throw std::runtime_error("nobody to ask");
        return false;
    });
    diary.scope.Run(&Diary::Wait, &diary, .1, "late");
    diary.RunFrames(10);
    EXPECT_EQ(record.Count("no such flower", Severity::Exception), 1);
    EXPECT_EQ(record.Count("nobody to ask", Severity::Exception), 1);
    EXPECT_EQ(diary.text, "late ");
}

}  // namespace
