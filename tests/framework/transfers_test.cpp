/*
 * Runs downloads and web requests against a small local server and watches what the managers
 * report. Serve decides by path how the server behaves: it refuses, stays silent, holds an answer
 * back or breaks off halfway. The listener collects the download events, while the tests run
 * frames until a condition holds and then look at the events and at the files on disk. The flag
 * `isReleased` joins the two sides: setting it lets the waiting server lines go on. The last test
 * checks the speed counter alone, without a server.
 */
#include "framework/exception.h"
#include "framework/transfers/download_manager.h"
#include "framework/transfers/web_request_manager.h"
#include "tests/framework/game_test.h"
#include "tests/web_server.h"

#include <fstream>

namespace framework {
namespace {

class Transfers : public GameTest {
protected:
    Transfers() {
        DownloadManager& manager = DownloadManager::Instance();
        manager.DownloadStart.Add(Bind<&Listener::OnStart>(&listener));
        manager.DownloadSuccess.Add(Bind<&Listener::OnSuccess>(&listener));
        manager.DownloadFailure.Add(Bind<&Listener::OnFailure>(&listener));
    }
    // Runs before the members are destroyed, so lines still waiting for the flag can end before
    // `server` goes.
    ~Transfers() override { isReleased = true; }

    struct Listener : Tracked {
        void OnStart(const DownloadReport& report) { started.push_back(report.DownloadUri); }
        void OnSuccess(const DownloadReport& report) { arrived.push_back(report); }
        void OnFailure(const DownloadReport& report) {
            failed.push_back(report);
            // Adds the same download again from inside the failure event, so the manager must cope
            // with new work while it reports.
            if (triesAgain) DownloadManager::Instance().AddDownload(report.DownloadPath, report.DownloadUri);
        }
        std::vector<std::string> started;
        std::vector<DownloadReport> arrived, failed;
        bool triesAgain = false;
    } listener;

    std::string PathOf(const std::string& name) const { return folder + "/" + name; }
    // A download in progress collects its bytes under this name beside the target.
    std::string Partial(const std::string& name) const { return PathOf(name) + ".download"; }
    void Write(const std::string& name, std::string_view text) {
        // The folder has to exist first, because ofstream does not create one.
        std::filesystem::create_directories(std::filesystem::path(PathOf(name)).parent_path());
        std::ofstream(PathOf(name)) << text;
    }

    void Serve(const WebCall& call, const WebServer::Line& line) {
        if (call.path == "/missing") line.Answer("nobody home", "404 No");
        if (call.path == "/range") line.Answer("", "416 No");
        // Gives no answer even after the release, unlike "/held".
        if (call.path == "/silent") line.WaitFor([&] { return isReleased.load(); });
        if (call.path == "/held" && line.WaitFor([&] { return isReleased.load(); })) line.Answer("held");
        if (call.path.starts_with("/quick")) line.Answer(call.path);
        if (call.path == "/kind") line.Answer(call.Header("Content-Type"));
        // Joins both spellings of the header, so a request that carried both would show, for
        // instance, "hello in enfr".
        if (call.path == "/greeting") line.Answer("hello in " + call.Header("lang") + call.Header("Lang"));
        if (call.path != "/large") return;
        // Announces the full length even when only half will follow, which is how the client can
        // tell that the line broke. Each call is answered from the first byte, so a retry must not
        // append this to the half it already has.
        line.Send(fmt::format("HTTP/1.1 200 OK\r\nContent-Length: {}\r\n\r\n", content.size()));
        // The counter makes the first call alone break off.
        const bool breaksOff = largeCalls++ == 0;
        for (size_t i = 0; i < content.size() / (breaksOff ? 2 : 1); i += 50'000) {
            line.Send(std::string_view(content).substr(i, 50'000));
            // Spreads the 20 pieces of a full answer over about 100 milliseconds, so that frames
            // run in between and a speed can be measured.
            std::this_thread::sleep_for(std::chrono::milliseconds(5));
        }
    }

    // Consecutive numbers written without gaps, so a lost, doubled or misplaced piece changes the
    // text. It comes to exactly 1,000,000 bytes, and half of it to ten pieces.
    const std::string content = [] {
        std::string text;
        for (int i = 0; text.size() < 1'000'000; ++i) text += std::to_string(i);
        return text;
    }();
    // Atomic, like `largeCalls`, because the server's lines use it while the test runs.
    std::atomic<bool> isReleased = false;
    std::atomic<int> largeCalls = 0;
    // Declared last so that the content, flag and counter exist before the first call and outlive
    // the server.
    WebServer server{[this](const WebCall& call, const WebServer::Line& line) { Serve(call, line); }};
};

TEST_F(Transfers, AFileSurvivesABrokenLineAndLandsComplete) {
    Write("art/town.pack", "the old town");
    listener.triesAgain = true;
    DownloadManager& manager = DownloadManager::Instance();
    EXPECT_EQ(manager.HaveDownTask(server.At("/large")), -1);
    const int id = manager.AddDownload(PathOf("art/town.pack"), server.At("/large"));
    EXPECT_EQ(manager.HaveDownTask(server.At("/large")), id);

    float fastest = 0;
    EXPECT_TRUE(RunUntil([&] {
        fastest = std::max(fastest, manager.CurrentSpeed());
        // Checked while the frames run: the old file must stay readable until the new one is
        // complete.
        if (listener.arrived.empty()) EXPECT_EQ(Files::Read(PathOf("art/town.pack")), "the old town");
        return !listener.arrived.empty();
    }));
    EXPECT_GT(fastest, 0);
    // One failure for the broken line, then the attempt added by the listener succeeds.
    ASSERT_EQ(listener.failed.size(), 1u);
    EXPECT_NE(listener.failed[0].ErrorMessage, "");
    EXPECT_EQ(listener.arrived[0].CurrentLength, int64_t(content.size()));
    EXPECT_EQ(Files::Read(PathOf("art/town.pack")), content);
    // The partial file is gone once its content has landed under the real name.
    EXPECT_FALSE(Files::Exists(Partial("art/town.pack")));
    EXPECT_EQ(manager.HaveDownTask(server.At("/large")), -1);
    // Enough time without any bytes for the measured speed to fall back to zero.
    RunFrames(11, 1);
    EXPECT_EQ(manager.CurrentSpeed(), 0);
}

TEST_F(Transfers, ShippedFilesComeTheSameWay) {
    Write("shipped/table", "rows");
    // A file address goes through the same queue and events as a web address.
    DownloadManager::Instance().AddDownload(PathOf("table"), "file://" + PathOf("shipped/table"));
    EXPECT_TRUE(RunUntil([&] { return !listener.arrived.empty(); }));
    EXPECT_EQ(Files::Read(PathOf("table")), "rows");
}

TEST_F(Transfers, EveryFailureIsReportedAndLeavesTheOldFile) {
    // A plain file of this name makes it impossible to create the folder for "taken/b" below.
    Write("taken", "");
    // A partial file is kept for a later attempt, except after 416: the server has refused the
    // range, so resuming from those bytes is no use. In the last case there is no folder to hold
    // one.
    const struct {
        std::string name, uri, reason;
        bool keepsPartial;
    } cases[] = {
        {"a", server.At("/missing"), "404", true},
        {"a", server.At("/range"), "416", false},
        {"a", "http://127.0.0.1:1/", "connect", true},
        {"taken/b", server.At("/quick"), "taken", false},
    };
    DownloadManager& manager = DownloadManager::Instance();
    Write("a", "old");
    for (const auto& each : cases) {
        // Cleared for each case, so that failed[0] belongs to the download just added.
        listener.failed.clear();
        manager.AddDownload(PathOf(each.name), each.uri);
        ASSERT_TRUE(RunUntil([&] { return !listener.failed.empty(); })) << each.uri;
        EXPECT_NE(listener.failed[0].ErrorMessage.find(each.reason), std::string::npos)
            << listener.failed[0].ErrorMessage;
        EXPECT_EQ(Files::Exists(Partial(each.name)), each.keepsPartial) << each.uri;
        EXPECT_EQ(manager.HaveDownTask(each.uri), -1);
    }
    listener.failed.clear();
    manager.AddDownload(PathOf("a"), server.At("/silent"));
    // The silent server is tolerated for 300 frames, and the next two bring the timeout.
    RunFrames(300, 1);
    EXPECT_TRUE(listener.failed.empty());
    RunFrames(2, 1);
    ASSERT_EQ(listener.failed.size(), 1u);
    EXPECT_EQ(listener.failed[0].ErrorMessage, "Timeout");
    // Neither the failed cases nor the timeout have touched the existing file.
    EXPECT_EQ(Files::Read(PathOf("a")), "old");
    EXPECT_THROW(manager.AddDownload("", "x"), GameFrameException);
    EXPECT_THROW(manager.AddDownload("x", ""), GameFrameException);
}

TEST_F(Transfers, TwoForOnePathComeOneAfterTheOther) {
    DownloadManager& manager = DownloadManager::Instance();
    manager.AddDownload(PathOf("a"), server.At("/held"));
    // Another spelling of the same path, which must be recognised as the same target. It waits for
    // the first, while "b" may overtake it.
    manager.AddDownload(PathOf("./a"), server.At("/quick"));
    manager.AddDownload(PathOf("b"), server.At("/quick/b"));
    EXPECT_TRUE(RunUntil([&] { return listener.arrived.size() == 1; }));
    // Gives the second download ample time to start wrongly before the list is checked.
    RunFrames(20);
    EXPECT_THAT(listener.started, testing::ElementsAre(server.At("/held"), server.At("/quick/b")));
    isReleased = true;
    EXPECT_TRUE(RunUntil([&] { return listener.arrived.size() == 3; }));
    // The download added later is also written later, so its content remains.
    EXPECT_EQ(Files::Read(PathOf("a")), "/quick");
}

TEST_F(Transfers, UrgentOnesGoFirstAndRemovedOnesAreForgotten) {
    DownloadManager& manager = DownloadManager::Instance();
    std::vector<int> held;
    // Occupies every agent with a download that never ends, so that whatever follows has to queue.
    for (int i = 0; i < TransferQueue().mostAgents; ++i)
        held.push_back(manager.AddDownload(PathOf("held" + std::to_string(i)), server.At("/silent")));
    // Lets the silent ones take their agents before more urgent ones are added; in one queue those
    // would go first.
    RunFrames(2);
    const int late = manager.AddDownload(PathOf("late"), server.At("/quick/late"));
    manager.AddDownload(PathOf("first"), server.At("/quick/first"), 5, Args("urgent"));
    const int last = manager.AddDownload(PathOf("last"), server.At("/quick/last"));
    // A waiting download can still be moved: 3 puts it behind "first" with 5, but ahead of the
    // default.
    manager.ChangeDownTaskPriority(last, 3);
    RunFrames(20);
    EXPECT_EQ(listener.started.size(), held.size());

    EXPECT_TRUE(manager.RemoveDownload(late));
    // The second removal finds nothing and says so without throwing.
    EXPECT_FALSE(manager.RemoveDownload(late));
    EXPECT_EQ(manager.HaveDownTask(server.At("/quick/late")), -1);
    // Removing a running download frees its agent. With one agent free the two waiting go one
    // after the other, in order of priority.
    EXPECT_TRUE(manager.RemoveDownload(held[0]));
    EXPECT_TRUE(RunUntil([&] { return listener.arrived.size() == 2; }));
    EXPECT_EQ(listener.arrived[0].DownloadUri, server.At("/quick/first"));
    // The arguments given to AddDownload come back with the report.
    EXPECT_EQ(listener.arrived[0].UserData.Get<std::string>(), "urgent");
    EXPECT_EQ(listener.arrived[1].DownloadUri, server.At("/quick/last"));
    manager.RemoveAllDownloads();
    RunFrames(5);
    EXPECT_TRUE(manager.GetAllDownloadInfos().empty());
    EXPECT_TRUE(listener.failed.empty()) << "removing a download must not be reported as a failure";
}

TEST_F(Transfers, AHandlerMayRemoveItsDownload) {
    DownloadManager& manager = DownloadManager::Instance();
    Listener other;
    manager.DownloadUpdate.Add(
        {&other, [&](const DownloadReport& report) { manager.RemoveDownload(report.SerialId); }});
    manager.AddDownload(PathOf("a"), server.At("/quick"));
    EXPECT_TRUE(RunUntil([&] { return manager.GetAllDownloadInfos().empty(); }));
    // Time for a late success or a file to turn up, if the removal had not taken hold.
    RunFrames(20);
    EXPECT_TRUE(listener.arrived.empty());
    EXPECT_FALSE(Files::Exists(PathOf("a")));
}

TEST_F(Transfers, ARequestIsCancelledWithItsTask) {
    WebRequestManager& manager = WebRequestManager::Instance();
    // Outlives the scope below, since the tasks write to it through a reference.
    std::string answered;
    {
        TaskScope tasks;
        // The path is taken by value because the coroutine goes on after the call that started it
        // has returned.
        const auto ask = [&](std::string path) -> Task<> {
            answered += (co_await manager.Ask({.address = server.At(path)})).body;
        };
        tasks.Run(ask, "/silent");
        tasks.Run(ask, "/quick");
        EXPECT_TRUE(RunUntil([&] { return answered == "/quick"; }));
        // The silent request is still listed; leaving the block ends its task and must withdraw
        // it.
        EXPECT_EQ(manager.GetAllWebRequestInfos().size(), 1u);
    }
    EXPECT_TRUE(manager.GetAllWebRequestInfos().empty());
}

TEST_F(Transfers, AHeaderForAllGoesWithRequestsThatHaveNoneOfTheirOwn) {
    WebRequestManager& manager = WebRequestManager::Instance();
    std::vector<std::string> answers;
    TaskScope tasks;
    const auto ask = [&]() -> Task<> {
        const std::string address = server.At("/greeting");
        manager.SetRequestHeader("lang", "de");
        // Setting a name again replaces its value, so the first answer has "en" alone.
        manager.SetRequestHeader("lang", "en");
        answers.push_back((co_await manager.Ask({.address = address})).body);
        // The request's own header wins although it is spelled with a capital: names are compared
        // without regard to case.
        answers.push_back((co_await manager.Ask({.address = address, .headers = {{"Lang", "fr"}}})).body);
        manager.ClearRequestHeader();
        answers.push_back((co_await manager.Ask({.address = address})).body);
        // A body sent without a type of its own is marked as JSON.
        answers.push_back((co_await manager.Ask({.address = server.At("/kind"), .body = "{}"})).body);
    };
    tasks.Run(ask);
    EXPECT_TRUE(RunUntil([&] { return answers.size() == 4; }));
    EXPECT_THAT(answers,
                testing::ElementsAre("hello in en", "hello in fr", "hello in ", "application/json;charset=UTF-8"));
}

TEST_F(Transfers, RequestsWaitForThoseUnderWay) {
    WebRequestManager& manager = WebRequestManager::Instance();
    // With one place the second request cannot start before the first is finished.
    manager.SetWorkingTaskCapacity(1);
    std::string answered;
    TaskScope tasks;
    const auto ask = [&](std::string path) -> Task<> {
        answered += (co_await manager.Ask({.address = server.At(path)})).body + " ";
    };
    tasks.Run(ask, "/held");
    tasks.Run(ask, "/quick");
    // "/quick" would be answered within these frames if it did not wait.
    RunFrames(20);
    EXPECT_EQ(answered, "");
    isReleased = true;
    EXPECT_TRUE(RunUntil([&] { return answered == "held /quick "; }));
}

TEST(DownloadCounter, MeasuresTheLastSeconds) {
    DownloadCounter counter(1, 10);
    counter.RecordDownloadedLength(4096);
    // A negative length must not lower the sum.
    counter.RecordDownloadedLength(-5);
    // 4096 bytes divided by the time so far: .5 seconds give 8192, one second 4096, two 2048,
    // three a third of 4096. The repeated values show that the speed is not worked out anew at
    // every half second.
    const float expected[] = {8192, 4096, 4096, 2048, 2048, 4096 / 3.f};
    for (const float speed : expected) {
        counter.Update(.5f);
        EXPECT_FLOAT_EQ(counter.CurrentSpeed(), speed);
    }
    // Fourteen more steps make ten seconds in all, the span of the counter, so the bytes no longer
    // count.
    for (int i = 0; i < 14; ++i) counter.Update(.5f);
    EXPECT_EQ(counter.CurrentSpeed(), 0);
    EXPECT_THROW(DownloadCounter(0, 10), GameFrameException);
}

}  // namespace
}  // namespace framework
