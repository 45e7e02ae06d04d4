/*
 * Checks what the engine does with the system around it: files, settings, the lock on the data
 * folder, pointer input and the place of the window. Tests of files use the fixture DataFolder,
 * which points Files to a temporary folder for the length of one test. Trouble is brought about
 * for real, by killing a writing process, limiting the size of files or cutting off their text.
 * Two tests fork, and their child processes must end without returning into the test program.
 */
#include "engine/core/console.h"
#include "engine/core/json.h"
#include "engine/platform/file_writer.h"
#include "engine/platform/files.h"
#include "engine/platform/folder_lock.h"
#include "engine/platform/input.h"
#include "engine/platform/settings.h"
#include "engine/platform/temporary_folder.h"
#include "engine/platform/window_place.h"
#include "tests/no_threads.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>

using namespace engine;
namespace fs = std::filesystem;

namespace {

class DataFolder : public testing::Test {
protected:
    DataFolder() { Files::SetDataFolder(device.path); }
    // Runs before the member device is destroyed, so Files doesn't refer to the temporary folder
    // any longer when that goes away.
    ~DataFolder() override { Files::SetDataFolder(""); }
    static std::string In(const std::string& name) { return Files::DataFolder() + "/" + name; }

    const TemporaryFolder device;
};

TEST_F(DataFolder, AKilledWriterLeavesTheOldOrTheNewFile) {
    const std::string path = In("deep/er/save.json");
    // They differ in both letter and length, so a mixed or shortened file equals neither.
    const std::string versions[] = {std::string(300'000, 'a'), std::string(500'000, 'b')};
    ASSERT_TRUE(Files::Write(path, versions[0]));
    for (int round = 0; round < 20; ++round) {
        // The child writes in an endless loop and thus can't go on with the tests; only the signal
        // ends it.
        const pid_t writer = fork();
        if (writer == 0)
            for (int i = 0;; ++i) Files::Write(path, versions[i % 2]);
        // The wait grows from 500 to 13,800 microseconds, so the writer is hit at different
        // moments of its work.
        usleep(useconds_t(500 + round * 700));
        kill(writer, SIGKILL);
        // Once this returns, the writer is gone and can't change the file while it is read.
        waitpid(writer, nullptr, 0);
        const auto left = Files::Read(path);
        ASSERT_TRUE(left && (*left == versions[0] || *left == versions[1])) << "after round " << round;
    }
}

TEST_F(DataFolder, NothingOfAGroupChangesOnAFullDisk) {
    Session session;
    for (const char* name : {"progress", "level"}) Files::Write(In(name), "old");
    rlimit usual{};
    getrlimit(RLIMIT_FSIZE, &usual);
    // Files may grow to 100 bytes, so writing 1000 fails as on a full disk. Only the soft limit is
    // lowered, because a process without privileges couldn't raise the hard one again.
    const rlimit full{100, usual.rlim_max};
    // By default this signal ends the process; ignored, it lets the write return an error instead.
    const auto before = std::signal(SIGXFSZ, SIG_IGN);
    setrlimit(RLIMIT_FSIZE, &full);
    {
        const FileWriter::Together together;
        FileWriter::Instance().Write(In("progress"), std::string(1000, 'x'));
        // Removing needs no space and would succeed alone, but it must not happen since the write
        // in the same group fails.
        FileWriter::Instance().Remove(In("level"));
    }
    // Must come before the limit is lifted, or the write might be carried out without it.
    FileWriter::Instance().Finish();
    setrlimit(RLIMIT_FSIZE, &usual);
    std::signal(SIGXFSZ, before);
    for (const char* name : {"progress", "level"}) EXPECT_EQ(Files::Read(In(name)), "old") << name;
    FileWriter::Instance().Remove(In("level"));
    FileWriter::Instance().Finish();
    EXPECT_FALSE(Files::Exists(In("level")));
}

TEST_F(DataFolder, IsWrittenAlsoWithoutAThreadForIt) {
    Session session;
    const NoThreads busy;
    // Both go to the same file, so the order of the writes must be kept for the newer text to win.
    for (const char* text : {"old", "new"}) FileWriter::Instance().Write(In("progress"), text);
    FileWriter::Instance().Finish();
    EXPECT_EQ(Files::Read(In("progress")), "new");
}

TEST_F(DataFolder, BelongsToOneApplication) {
    FolderLock first;
    ASSERT_TRUE(first.Take(device.path));
    EXPECT_FALSE(FolderLock::WasWanted());
    const pid_t other = fork();
    // The child's exit code is 1 if it got the folder and 0 if not. _exit leaves at once, without
    // the cleanup that belongs to the parent.
    if (other == 0) _exit(FolderLock().Take(device.path));
    int answer = -1;
    waitpid(other, &answer, 0);
    EXPECT_EQ(answer, 0) << "a second process can't take the folder";
    EXPECT_TRUE(FolderLock::WasWanted()) << "the first process is notified";
    // Asking takes the notice away, so one attempt is reported once.
    EXPECT_FALSE(FolderLock::WasWanted());
}

TEST_F(DataFolder, MissingAndUnreadableAreToldApart) {
    Files::Trouble trouble;
    ConsoleRecord log;
    EXPECT_FALSE(Files::Read(In("nothing"), &trouble));
    EXPECT_EQ(trouble, Files::Trouble::Missing);
    EXPECT_EQ(log.Count("nothing"), 0);

    fs::create_directory(In("folder"));
    EXPECT_FALSE(Files::Read(In("folder"), &trouble));
    EXPECT_EQ(trouble, Files::Trouble::Unreadable);
    EXPECT_EQ(log.Count(In("folder"), Severity::Error), 1);
    EXPECT_FALSE(Files::Write(In("folder"), "x")) << "a folder must not be replaced by a file";
    // The one entry is the folder created above.
    EXPECT_EQ(std::distance(fs::directory_iterator(Files::DataFolder()), {}), 1) << "no temporary file may be left";
}

TEST_F(DataFolder, SettingsOutliveTheSession) {
    {
        Session session;
        Settings::Instance().Set("volume", .5);
        // The last byte isn't valid UTF-8, which must not keep the settings from being saved.
        Settings::Instance().Set("name", "Zoë \xff");
        EXPECT_TRUE(Settings::Instance().Save());
    }
    Session session;
    EXPECT_EQ(Settings::Instance().Get("volume", 1.), .5);
    EXPECT_EQ(Settings::Instance().Get("volume", std::string("loud")), "loud")
        << "a setting of another type is ignored";
    EXPECT_TRUE(Settings::Instance().Has("name"));
    EXPECT_EQ(Settings::Instance().Get("missing", 3), 3);
}

TEST_F(DataFolder, DamagedSettingsAreSetAside) {
    Files::Write(In("settings.json"), "{\"volume\": 0.");
    ConsoleRecord log;
    Session session;
    EXPECT_EQ(Settings::Instance().Get("volume", 1.), 1);
    EXPECT_EQ(log.Count("settings.json.damaged", Severity::Error), 1);
    EXPECT_TRUE(Settings::Instance().Save());
    int kept = 0;
    // Save has written a new settings.json, so the damaged text must be found in exactly one other
    // file.
    for (const auto& file : fs::directory_iterator(Files::DataFolder()))
        kept += Files::Read(file.path().string()) == "{\"volume\": 0.";
    EXPECT_EQ(kept, 1);
}

TEST(Files, LieWhereTheDesktopSays) {
    setenv("XDG_DATA_HOME", "/somewhere", 1);
    EXPECT_EQ(Files::UsualDataFolder("garden"), "/somewhere/garden");
    // A relative path is ignored, as the XDG rules demand, and the default below the home folder
    // is used.
    setenv("XDG_DATA_HOME", "not/absolute", 1);
    setenv("HOME", "/home/me", 1);
    EXPECT_EQ(Files::UsualDataFolder("garden"), "/home/me/.local/share/garden");
    unsetenv("XDG_DATA_HOME");
}

std::vector<TouchPhase> PhasesOf(Input& input, int frames) {
    std::vector<TouchPhase> phases;
    for (int i = 0; i < frames; ++i) {
        // Each call begins a new frame, and a frame without touches adds nothing to the list.
        input.BeginFrame();
        for (const Touch& touch : input.touches) phases.push_back(touch.phase);
    }
    return phases;
}

TEST(Input, ShowsEveryPressEvenIfItWasShorterThanAFrame) {
    using enum TouchPhase;
    Session session;
    Input& input = Input::Instance();
    // Both presses are over before the first frame begins. They are spread over four frames, one
    // phase in each, and the fifth has no touch.
    for (int i = 0; i < 2; ++i) {
        input.MovePointer({10, 20});
        input.PressPointer(true);
        input.MovePointer({30, 20});
        input.PressPointer(false);
    }
    EXPECT_THAT(PhasesOf(input, 5), testing::ElementsAre(Began, Ended, Began, Ended));

    input.PressPointer(true);
    EXPECT_THAT(PhasesOf(input, 2), testing::ElementsAre(Began, Stationary));
    input.Forget();
    EXPECT_THAT(PhasesOf(input, 2), testing::ElementsAre(Cancelled))
        << "the touch is cancelled when the window loses the pointer";
}

TEST(WindowPlace, FitsItsScreenAndComesBack) {
    const auto isWhole = [](const WindowPlace& place, const WindowPlace::Room& room) {
        const int left = place.x - room.x, above = place.y - room.y;
        return left >= 0 && above >= 0 && left + place.width <= room.width && above + place.height <= room.height;
    };
    // Besides plain screens there is one whose top 27 pixels are taken and one that lies to the
    // right of another, so places must count from the corner of the room and not from 0.
    const WindowPlace::Room rooms[] = {
        {0, 0, 1366, 768}, {0, 27, 1920, 1053}, {1920, 0, 3840, 2160}, {0, 0, 1080, 1920}, {0, 0, 800, 480}};
    for (const WindowPlace::Room& room : rooms) {
        const WindowPlace first = WindowPlace::In(room);
        EXPECT_TRUE(isWhole(first, room)) << room.width;
        // The space between the lower edges of window and room.
        const int below = room.y + room.height - first.y - first.height;
        EXPECT_GE(below, room.height / 20) << "there must be space for the title bar";
        EXPECT_NEAR(float(first.height) / float(first.width), 16 / 9.f, .01f);
    }
    // Fits into rooms[1] as it is: its right edge is at 1600 of 1920 and its lower edge at 650 of
    // 1080. The room of 800 by 480 is smaller than it, so there it must shrink.
    const WindowPlace last{700, 50, 900, 600, false};
    const WindowPlace same = last.MovedInto(rooms[1]);
    EXPECT_EQ(ToJson(same), ToJson(last));
    for (const WindowPlace::Room& room : rooms) EXPECT_TRUE(isWhole(last.MovedInto(room), room)) << room.width;
    // A place without a size can't be moved sensibly and is replaced by the one for a first start.
    EXPECT_EQ(ToJson(WindowPlace{.width = 0, .height = 0}.MovedInto(rooms[1])), ToJson(WindowPlace::In(rooms[1])));
}

}  // namespace
