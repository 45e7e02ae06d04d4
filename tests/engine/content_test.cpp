/*
 * Builds a small pack in a temporary folder and reads it back through Content: names, shared
 * textures, damaged files, changes of game and loading in the background. The fixture writes an
 * intact pack before each test, and the damage tests change its bytes before they open it. Tasks
 * advance when NextStep is called, so a test decides how much time passes. Console messages are
 * recorded from the start, because the number of messages is part of what is promised.
 */
#include "engine/content/content.h"

#include "engine/content/pack.h"
#include "engine/core/console.h"
#include "engine/platform/temporary_folder.h"
#include "tests/no_threads.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>
#include <iterator>
#include <thread>

using namespace engine;
using namespace testing;
using namespace std::chrono_literals;

namespace {

/// A pack with one page of two pictures, a large picture, and a template that shows them all.
class ContentTest : public Test {
protected:
    // Declared before path, which is built from it.
    const TemporaryFolder folder;
    const std::string path = folder.path + "/content.pack";

    void SetUp() override {
        PackWriter writer;
        PackIndex index;
        index.pages = {{"common", 8, 8, {}, {{"coin", 0, 0, 2, 3, {}}, {"panel", 4, 4, 4, 4, {1, 2, 1, 1}}}},
                       {"meadow", 4, 4, {}, {{"meadow", 0, 0, 4, 4, {}}}}};
        // Add returns where a block is stored, and the index has to know this before it is
        // written. The pages go in first and the files after them, an order that the test of
        // damaged packs relies on.
        for (PackedPage& page : index.pages) page.block = writer.Add(Blank(page.width), 0);
        index.files = {{"ui/MainMenu/HomeUI", writer.Add("<Rect/>", 0), {"coin", "meadow"}},
                       {"ui/styles", writer.Add("<Styles/>", 0), {}},
                       {"sound/bell", writer.Add("ding", 0), {}}};
        // Further names for things that are already there: the first leads to a file, the second
        // to a picture.
        index.otherNames = {{"HomeUI", "ui/MainMenu/HomeUI"}, {"PublickBK/jb_d", "coin"}};
        ASSERT_TRUE(writer.Write(path, index));
    }

    static std::string Blank(int side) {
        return PackWriter::Compress({side, side, 4, std::vector<uint8_t>(size_t(side * side * 4))});
    }

    std::string Bytes() const {
        std::ifstream file(path, std::ios::binary);
        return std::string(std::istreambuf_iterator<char>(file), {});
    }
    void Replace(std::string_view bytes) const { std::ofstream(path, std::ios::binary) << bytes; }

    // Passes a sixtieth of a second and resumes the waiting tasks, without an application around
    // it. 180 calls are 3 seconds.
    static void NextStep() {
        Frame::Current().Begin(1 / 60., 1 / 60.);
        Frame::Current().StepTasks();
    }

    ConsoleRecord console;
};

TEST_F(ContentTest, NamesIgnoreCase) {
    Content content(path);
    EXPECT_EQ(content.Read("UI/mainmenu/HOMEUI"), "<Rect/>");
    EXPECT_EQ(content.Read("homeui"), "<Rect/>");
    EXPECT_EQ(content.GetSprite("publickbk/JB_D"), content.GetSprite("Coin"));
    // The names keep the spelling of the pack, and the short name HomeUI isn't listed.
    EXPECT_THAT(content.NamesBelow("UI"), ElementsAre("ui/MainMenu/HomeUI", "ui/styles"));
    // Read stays silent about a missing file, as the empty console shows. Require is the one that
    // logs it.
    EXPECT_EQ(content.Read("ui/nothing"), std::nullopt);
    EXPECT_THAT(console.Lines(), IsEmpty());
}

TEST_F(ContentTest, PicturesShareATextureUntilNoneIsUsed) {
    Content content(path);
    SpritePtr coin = content.GetSprite("coin"), panel = content.GetSprite("panel");
    // A weak pointer, so that the test itself doesn't keep the texture alive. The two sprites
    // alone do, and it goes with the second one.
    const std::weak_ptr<Texture> texture = coin->texture;
    EXPECT_EQ(coin->texture, panel->texture);
    EXPECT_EQ(coin->size, Vec2(2, 3));
    EXPECT_EQ(panel->slices, Vec4(1, 2, 1, 1));
    EXPECT_EQ(content.GetTexture("panel")->Width(), 4)
        << "as a texture, the image has its own size instead of that of the page";
    coin = nullptr;
    EXPECT_FALSE(texture.expired());
    panel = nullptr;
    EXPECT_TRUE(texture.expired());
}

TEST_F(ContentTest, PicturesAddedByCodeAreFoundByName) {
    Content content(path);
    const auto photo = std::make_shared<Sprite>("Photo", content.GetTexture("meadow"));
    content.Add(photo);
    EXPECT_EQ(content.GetSprite("photo"), photo);
    EXPECT_THAT(console.Lines(), IsEmpty());
}

TEST_F(ContentTest, AMissingPictureIsLoggedOnceAndReplaced) {
    Content content(path);
    for (int i = 0; i < 3; ++i) {
        const SpritePtr sprite = content.GetSprite("unicorn");
        EXPECT_GT(sprite->size.x, 0);
        EXPECT_TRUE(sprite->texture);
    }
    EXPECT_EQ(console.Count("unicorn"), 1);
}

TEST_F(ContentTest, DamageIsLoggedByNameAndNeverCrashes) {
    const std::string sound = Bytes();
    std::string damaged = sound;
    damaged[damaged.rfind("ding")] = '?';
    // The last byte in front of the first file belongs to the last page, since SetUp adds its
    // blocks in that order. Flipping a bit changes the byte whatever its value was.
    damaged[damaged.rfind("<Rect/>") - 1] ^= 1;  // the meadow
    Replace(damaged);
    {
        Content content(path);
        EXPECT_EQ(content.Require("sound/bell"), std::nullopt);
        const TexturePtr meadow = content.GetSprite("meadow")->texture;
        meadow->Fetch();
        EXPECT_TRUE(meadow->IsWhole()) << "a placeholder replaces the damaged texture";
        EXPECT_EQ(content.GetSprite("coin")->size, Vec2(2, 3)) << "the other images still work";
        EXPECT_EQ(console.Count("bell is damaged"), 1);
        EXPECT_EQ(console.Count("meadow is damaged"), 1);
        EXPECT_EQ(content.Require("ui/nothing"), std::nullopt);
        EXPECT_EQ(console.Count("ui/nothing is missing"), 1);
        EXPECT_EQ(console.Lines().size(), 3u) << "each fault is logged once";
    }
    // Cuts the pack off after 0, 7, 14 and so on bytes. Whatever is lost, opening it must leave an
    // empty content that still hands out a replacement picture.
    for (size_t size = 0; size < sound.size(); size += 7) {
        Replace(std::string_view(sound).substr(0, size));
        Content content(path);
        EXPECT_FALSE(content.Has("coin")) << size;
        EXPECT_TRUE(content.GetSprite("coin"));
    }
    std::filesystem::remove(path);
    Content content(path);
    EXPECT_EQ(console.Count(path + " is missing"), 1);
}

TEST_F(ContentTest, AGameWithADamagedTemplateIsNotEntered) {
    const Session session;
    std::string damaged = Bytes();
    damaged[damaged.rfind("<Rect/>")] = '?';
    // Both packs get the same damaged bytes, while content.pack stays intact for the repair
    // further down.
    for (const char* game : {"common", "shed"}) std::ofstream(folder.path + "/" + game + ".pack") << damaged;
    Content content(folder.path + "/common.pack");
    EXPECT_FALSE(content.Has("coin"));
    // Asked twice, but the damage may be logged once.
    for (int i = 0; i < 2; ++i) EXPECT_FALSE(content.CanEnter("shed"));
    EXPECT_EQ(console.Count("shed.pack is damaged: ui/MainMenu/HomeUI"), 1);

    EXPECT_TRUE(content.CanEnter("content"));
    content.Enter("common");
    EXPECT_TRUE(content.Has("coin")) << "the shared content is always available";
    std::filesystem::copy(path, folder.path + "/shed.pack", std::filesystem::copy_options::overwrite_existing);
    // Two files written shortly after each other can carry the same time. A second of difference
    // makes sure that the new pack can be told from the old one.
    std::filesystem::last_write_time(folder.path + "/shed.pack", std::filesystem::file_time_type::clock::now() + 1s);
    EXPECT_TRUE(content.CanEnter("shed")) << "the repaired pack is noticed";
}

TEST_F(ContentTest, PreparedPicturesAreDroppedWithTheirGame) {
    const Session session;
    PackWriter writer;
    PackIndex index;
    index.pages = {{"lawn", 8, 8, writer.Add(Blank(8), 0), {{"lawn", 0, 0, 8, 8, {}}}, writer.Add(Blank(4), 0)}};
    ASSERT_TRUE(writer.Write(folder.path + "/yard.pack", index));
    Content content(folder.path + "/yard.pack");
    TaskScope scope;
    bool isReady = false;
    scope.Run([&]() -> Task<> { isReady = co_await content.Prepare("lawn"); });
    while (!isReady) NextStep();
    // Held weakly, so that content is the one that keeps the texture. No step runs between the
    // next two checks, so it is the change of game that drops it and not the passing of time.
    const std::weak_ptr<Texture> lawn = content.GetTexture("lawn");
    EXPECT_FALSE(lawn.expired()) << "a prepared texture is kept for a moment, so that it can be shown";
    content.Enter("content");
    EXPECT_TRUE(lawn.expired());
}

TEST_F(ContentTest, PreparingAnswersInALaterFrameAndKeepsThePictures) {
    Content content(path);
    std::vector<std::string> answers;
    // The name is taken by value, because the task goes on after the call has returned and a
    // reference could then point to nothing.
    const auto prepare = [&](std::string name) -> Task<> {
        const bool isThere = co_await content.Prepare(name);
        answers.push_back(name + (isThere ? " yes" : " no"));
    };
    // Declared after the variables that its tasks use, so it is destroyed before them and no task
    // can outlive what it refers to.
    TaskScope scope;
    NextStep();
    scope.Run(prepare, std::string("HomeUI"));
    scope.Run(prepare, std::string("coin"));
    scope.Run(prepare, std::string("nothing"));
    EXPECT_THAT(answers, IsEmpty()) << "the answer must not arrive within the call";
    // Gives loading threads a millisecond per step. The limit of 500 turns an answer that never
    // comes into a failed check instead of an endless loop.
    for (int i = 0; i < 500 && answers.size() < 3; ++i) {
        NextStep();
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    // The order of the answers is left open, since a picture may be ready before a template with
    // two pictures.
    EXPECT_THAT(answers, UnorderedElementsAre("HomeUI yes", "coin yes", "nothing no"));
    EXPECT_EQ(console.Count("nothing is missing"), 1);

    // Nobody asked for the meadow by name. It was loaded because the index lists it as a picture
    // of HomeUI.
    EXPECT_TRUE(content.IsLoaded("meadow")) << "prepared textures are kept for a moment, so that they can be shown";
    for (int i = 0; i < 180; ++i) NextStep();
    // After 3 seconds without use, the texture is let go, so the next request has to load it
    // again.
    EXPECT_FALSE(content.IsLoaded("meadow"));

    const NoThreads busy;
    scope.Run(prepare, std::string("meadow"));
    // Unlike above, there is no pause here: the steps themselves must do the loading, within ten
    // of them.
    for (int i = 0; i < 10; ++i) NextStep();
    EXPECT_EQ(answers.back(), "meadow yes") << "loading also works without a free thread";
}

}  // namespace
