/*
 * Runs FileManager, LocalFileStore and the helpers for paths, text and versions, the file tests
 * against real files in the fixture's temporary folder. Saving may return before the file is on
 * the disk, so several tests move, read or delete a file right after saving it and expect the
 * result as if it had been written. Failures show as false, an empty result or nullopt rather than
 * as exceptions.
 */
#include "engine/platform/file_writer.h"
#include "framework/files/file_manager.h"
#include "framework/files/game_path.h"
#include "framework/files/local_file_store.h"
#include "framework/tools/file_path_helper.h"
#include "framework/tools/string_tools.h"
#include "tests/framework/game_test.h"

#include <fstream>

namespace framework {
namespace {

using testing::ElementsAre;
using testing::Optional;
using PlayersFiles = GameTest;

TEST_F(PlayersFiles, CanBeMovedBeforeTheyAreWritten) {
    const std::string a = folder + "/a.txt", b = folder + "/deep/down/b.TXT", c = folder + "/deep/c.png";
    FileManager::SaveFile(a, "rose");
    EXPECT_TRUE(FileManager::MoveFile(a, b));
    EXPECT_TRUE(FileManager::CopyFile(b, c));
    // Moving and copying have created the folders on the way. The list is sorted by path, c.png
    // before down, and the ending txt also finds TXT.
    EXPECT_THAT(FileManager::GetAllFiles(folder), ElementsAre(c, b));
    EXPECT_THAT(FileManager::GetAllFiles(folder, "txt"), ElementsAre(b));
    EXPECT_EQ(FileManager::ReadFile(c), "rose");

    EXPECT_FALSE(FileManager::CopyFile(a, c));
    EXPECT_FALSE(FileManager::MoveFile(a, c));
    EXPECT_EQ(FileManager::ReadFile(c), "rose") << "copying a missing file must not change the target";
    EXPECT_THAT(FileManager::GetAllFiles(a), ElementsAre());

    FileManager::SaveFile(b, "tulip");
    // The file may still be waiting to be written; a late write must not bring it back.
    FileManager::DelFile(b);
    // The answer is false because c.png remains, yet the empty folder down inside is gone
    // afterwards.
    EXPECT_FALSE(FileManager::RemoveEmptyDirectory(folder + "/deep")) << "the folder still contains a file";
    EXPECT_THAT(FileManager::GetAllFiles(folder), ElementsAre(c));
    EXPECT_FALSE(Files::Exists(folder + "/deep/down"));
    EXPECT_FALSE(FileManager::RemoveEmptyDirectory(c));
    EXPECT_TRUE(Files::Exists(c)) << "this is a file, not a folder";
    FileManager::DelFile(c);
    EXPECT_TRUE(FileManager::RemoveEmptyDirectory(folder + "/deep"));
}

TEST_F(PlayersFiles, AreListedByFolderAndEnding) {
    const std::string top = folder + "/art", deep = top + "/deep", a = top + "/a.txt", b = top + "/b.PNG",
                      c = deep + "/c.png", d = deep + "/d.txt", e = top + "/e";
    for (const std::string& path : {d, b, e, c, a}) FileManager::SaveFile(path, "rose");

    // GetSubFiles stays in the folder itself and compares endings exactly; the GetAll functions go
    // down into subfolders and ignore case. An empty ending stands for files without one, here e.
    EXPECT_THAT(FileManager::GetSubFiles(top, "txt"), ElementsAre(a));
    EXPECT_THAT(FileManager::GetSubFiles(top, "png"), ElementsAre()) << "the extension is case-sensitive here";
    EXPECT_THAT(FileManager::GetSubFiles(top, ""), ElementsAre(e));
    EXPECT_THAT(FileManager::GetSubFilesExcept(top, "txt"), ElementsAre(b, e));
    EXPECT_THAT(FileManager::GetAllFiles(top, "PNG"), ElementsAre(b, c));
    EXPECT_THAT(FileManager::GetAllFilesExcept(top, "png"), ElementsAre(a, b, d, e));
    EXPECT_THAT(FileManager::GetAllFilesIncludeList(top, {"TXT", ""}), ElementsAre(a, d, e));
    EXPECT_THAT(FileManager::GetAllFilesExceptList(top, {"TXT", ""}), ElementsAre(b, c));
    EXPECT_THAT(FileManager::GetSubFolders(top), ElementsAre(deep));
    EXPECT_THAT(FileManager::GetSubFolders(deep), ElementsAre());
    EXPECT_THAT(FileManager::GetSubFiles(a, "txt"), ElementsAre()) << "this is a file, not a folder";
}

TEST_F(PlayersFiles, MoveAndLeaveWithTheirFolder) {
    const std::string old = folder + "/old", fresh = folder + "/far/away", rose = "/deep/rose";
    FileManager::SaveFile(old + rose, "red");
    // An empty target folder is accepted; once it holds a file, the second move is refused and
    // both sides stay as they were.
    FileManager::MakeFolder(fresh);
    EXPECT_TRUE(FileManager::MoveFolder(old, fresh));
    EXPECT_FALSE(FileManager::IsDirectoryExists(old));
    EXPECT_EQ(FileManager::ReadFile(fresh + rose), "red");

    FileManager::SaveFile(old + rose, "white");
    EXPECT_FALSE(FileManager::MoveFolder(old, fresh)) << "the target folder isn't empty";
    EXPECT_EQ(FileManager::ReadFile(old + rose), "white");
    EXPECT_EQ(FileManager::ReadFile(fresh + rose), "red");

    FileManager::SaveFile(old + rose, "yellow");
    FileManager::DelFolder(old);
    EXPECT_FALSE(FileManager::IsDirectoryExists(old)) << "files that were still being written must be deleted too";
    FileManager::DelFolder(fresh + rose);
    EXPECT_TRUE(FileManager::IsFileExists(fresh + rose)) << "this is a file, not a folder";
}

TEST_F(PlayersFiles, HoldLines) {
    const std::string path = folder + "/deep/lines.txt";
    // For a missing file ReadAllLines gives nullopt, while GetFileSize gives 0, the same as for a
    // file with nothing in it.
    EXPECT_EQ(FileManager::ReadAllLines(path), std::nullopt);
    EXPECT_EQ(FileManager::GetFileSize(path), 0);
    FileManager::SaveLine(path, "rose");
    FileManager::SaveLine(path, "");
    FileManager::SaveLine(path, "tulip");
    // Each line gets a newline, the empty one too: 5 + 1 + 6 = 12.
    EXPECT_EQ(FileManager::GetFileSize(path), 12);
    EXPECT_THAT(FileManager::ReadAllLines(path), Optional(ElementsAre("rose", "", "tulip")));
    FileManager::SaveAllLines(path, {"lily", "iris"});
    EXPECT_EQ(FileManager::ReadFile(path), "lily\niris\n");
    // Both kinds of line end are taken off, and a last line without one still counts.
    FileManager::SaveFile(path, "from\r\nelsewhere");
    EXPECT_THAT(FileManager::ReadAllLines(path), Optional(ElementsAre("from", "elsewhere")));
    FileManager::DelFile(path);
    {
        const FileWriter::Together together;  // as while a game is saved
        for (const std::string line : {"rose", "tulip"}) FileManager::SaveLine(path, line);
    }
    EXPECT_THAT(FileManager::ReadAllLines(path), Optional(ElementsAre("rose", "tulip")));
}

TEST_F(PlayersFiles, AreReadUnderTheKeyThatWroteThem) {
    using enum LocalFileStore::Key;
    const std::string path = folder + "/rose.txt";
    EXPECT_EQ(LocalFileStore::ReadGameData(path, File), "");
    LocalFileStore::SaveGameData(path, "red", File);
    EXPECT_EQ(LocalFileStore::ReadGameData(path, File), "red");
    // A wrong key gives the same empty text as a missing file, so the result alone can't tell the
    // two apart.
    EXPECT_EQ(LocalFileStore::ReadGameData(path), "") << "the default is the key of saves, not of files";
}

TEST_F(PlayersFiles, AreNotWrittenWithoutAFolder) {
    std::filesystem::remove_all(folder);
    // An ordinary file now has the folder's name, so nothing can be created below it. The stream
    // is a temporary and closes at the end of the statement, before Restart.
    std::ofstream(folder) << "in the way";
    Restart();
    const GamePath& path = GamePath::Instance();
    EXPECT_GE(log.Count("can't create the folder", Severity::Error), 1);
    FileManager::SaveFile(path.UserDataPath + "rose", "red");
    FileManager::Finish();
    EXPECT_FALSE(FileManager::IsSaved(path.UserDataPath + "rose"))
        << "the game must continue, and know that nothing was saved";
}

TEST(Paths, FallIntoNameAndEnding) {
    // The ending begins after the last dot of the last part of the path, so the dot in art.old
    // doesn't count and rose.tar.gz loses only gz. Both kinds of slash separate parts.
    const struct {
        std::string_view path, name, ending, rest;
    } cases[] = {
        {"art/rose.png", "rose.png", "png", "art/rose"},
        {"C:\\art\\rose.png", "rose.png", "png", "C:\\art\\rose"},
        {"art.old/rose", "rose", "", "art.old/rose"},
        {"rose.tar.gz", "rose.tar.gz", "gz", "rose.tar"},
        {"art/", "", "", "art/"},
        {"", "", "", ""},
    };
    for (const auto& [path, name, ending, rest] : cases) {
        EXPECT_EQ(FilePathHelper::GetFileName(path), name) << path;
        EXPECT_EQ(FilePathHelper::GetExName(path), ending) << path;
        EXPECT_EQ(FilePathHelper::RemoveExName(path), rest) << path;
    }
}

TEST(Strings, AreSearchedByPattern) {
    using Tools = StringTools;
    EXPECT_EQ(Tools::GetFirstMatch("level 12, star 3", "[0-9]+"), "12");
    EXPECT_EQ(Tools::GetFirstMatch("none", "[0-9]+"), "");
    EXPECT_THAT(Tools::GetAllMatchs("level 12, star 3", "[0-9]+"), ElementsAre("12", "3"));
    EXPECT_THAT(Tools::GetAllMatchs("none", "[0-9]+"), ElementsAre());
    EXPECT_THAT(Tools::Split("a, b;c", "[,;] *"), ElementsAre("a", "b", "c"));
    EXPECT_EQ(Tools::Replace("a\r\nb\nc", "\r?\n", ""), "abc");

    // The number is the index of the separator to cut at, counted from 0: 1 is the second comma,
    // which leaves a,b. An index past the end cuts at the last comma, and text without one stays
    // whole.
    EXPECT_EQ(Tools::SubstringIndexOf("a,b,c,d", ',', 1), "a,b");
    EXPECT_EQ(Tools::SubstringIndexOf("a,b,c,d", ',', 5), "a,b,c");
    EXPECT_EQ(Tools::SubstringIndexOf("abc", ',', 1), "abc");
    EXPECT_EQ(Tools::SubstringIndexOf("", ',', 0), "");

    // The values are UTF-16 units: the rose lies above FFFF and takes a surrogate pair, D83C and
    // DF39.
    EXPECT_THAT(Tools::String2Unicodes("a你🌹"), ElementsAre('a', 0x4F60, 0xD83C, 0xDF39));
}

TEST(Versions, AreComparedPartByPart) {
    const struct {
        std::string_view remote, local;
        bool isNewer;
    } cases[] = {{"1.2.10", "1.2.9", true}, {"1.2", "1.2.0", false}, {"1.2.0.1", "1.2", true}, {"1.9", "2.0", false},
                 {"0.1", "", true},         {"beta", "0.1", false},  {"", "1", false}};
    for (const auto& [remote, local, isNewer] : cases)
        EXPECT_EQ(StringTools::isNeedUpdata(remote, local), isNewer) << remote << " " << local;
}

}  // namespace
}  // namespace framework
