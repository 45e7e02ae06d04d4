#include "framework/files/file_manager.h"
#include "framework/files/game_path.h"
#include "framework/tools/file_path_helper.h"
#include "framework/tools/string_tools.h"
#include "tests/framework/game_test.h"

#include <fstream>

namespace framework {
namespace {

using testing::ElementsAre;
using PlayersFiles = GameTest;

TEST_F(PlayersFiles, CanBeMovedBeforeTheyAreWritten) {
    const std::string a = folder + "/a.txt", b = folder + "/deep/down/b.TXT", c = folder + "/deep/c.png";
    FileManager::SaveFile(a, "rose");
    EXPECT_TRUE(FileManager::MoveFile(a, b));
    EXPECT_TRUE(FileManager::CopyFile(b, c));
    EXPECT_THAT(FileManager::GetAllFiles(folder), ElementsAre(c, b));
    EXPECT_THAT(FileManager::GetAllFiles(folder, "txt"), ElementsAre(b));
    EXPECT_EQ(FileManager::ReadFile(c), "rose");

    EXPECT_FALSE(FileManager::CopyFile(a, c));
    EXPECT_FALSE(FileManager::MoveFile(a, c));
    EXPECT_EQ(FileManager::ReadFile(c), "rose") << "it isn't lost to one that isn't there";
    EXPECT_THAT(FileManager::GetAllFiles(a), ElementsAre());

    FileManager::SaveFile(b, "tulip");
    FileManager::DelFile(b);
    EXPECT_FALSE(FileManager::RemoveEmptyDirectory(folder + "/deep")) << "one file is left";
    EXPECT_THAT(FileManager::GetAllFiles(folder), ElementsAre(c));
    EXPECT_FALSE(Files::Exists(folder + "/deep/down"));
    EXPECT_FALSE(FileManager::RemoveEmptyDirectory(c));
    EXPECT_TRUE(Files::Exists(c)) << "it is no folder";
    FileManager::DelFile(c);
    EXPECT_TRUE(FileManager::RemoveEmptyDirectory(folder + "/deep"));
}

TEST_F(PlayersFiles, MayHaveNowhereToGo) {
    std::filesystem::remove_all(folder);
    std::ofstream(folder) << "in the way";
    Restart();
    const GamePath& path = GamePath::Instance();
    EXPECT_GE(log.Count("can't be made", Severity::Error), 1);
    FileManager::SaveFile(path.UserDataPath + "rose", "red");
    FileManager::Finish();
    EXPECT_FALSE(FileManager::IsSaved(path.UserDataPath + "rose")) << "the game goes on and knows it";
}

TEST(Paths, FallIntoNameAndEnding) {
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

    EXPECT_EQ(Tools::SubstringIndexOf("a,b,c,d", ',', 1), "a,b");
    EXPECT_EQ(Tools::SubstringIndexOf("a,b,c,d", ',', 5), "a,b,c");
    EXPECT_EQ(Tools::SubstringIndexOf("abc", ',', 1), "abc");
    EXPECT_EQ(Tools::SubstringIndexOf("", ',', 0), "");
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
