/*
 * Packs small content folders into a pack file and reads the result back through the engine, so
 * that writer and reader are tested together. Each test gets a temporary folder with a tiny valid
 * game, changes or adds some files and runs packer::Packing. The tests then look at names,
 * pictures, models and texts in the pack, at the counts of freshly packed files and pictures, or
 * at the reported faults. Several tests pack repeatedly into the same file, as the packer is
 * expected to reuse earlier results and to leave the pack alone when nothing has changed or the
 * input is broken.
 */
#include "engine/content/content.h"
#include "engine/core/json.h"
#include "engine/models/model.h"
#include "engine/platform/temporary_folder.h"
#include "engine/render/png.h"
#include "tools/packer/hull.h"
#include "tools/packer/packing.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>

using namespace testing;
namespace fs = std::filesystem;

namespace {

// One plain colour makes each pixel predictable, including those repeated around the edge. The
// slices differ in width and height so that mixed up sides would be noticed.
constexpr std::string_view coin = R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 6" data-slice="2 1 2 1">
  <rect width="8" height="6" fill="#FF0000"/>
</svg>)";
// With a detail of 2 the image keeps its size of 4 by 4 but takes 8 by 8 pixels in the pack.
constexpr std::string_view leaf = R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 4" data-detail="2"/>)";

/// A small content folder that can be packed.
class PackerTest : public Test {
protected:
    // Must stay the first member: members are initialised in the order of their declaration, and
    // the paths below are built from this one.
    const engine::TemporaryFolder temporary;
    const fs::path root = temporary.path;
    const fs::path folder = root / "content/common";
    const std::string pack = root / "content.pack";

    void SetUp() override { WriteContent(); }
    // Kept apart from SetUp so that a test can rebuild the valid content after removing the
    // folder. The files depend on each other: sprites.json and HomeUI need the coin, the style
    // gets its image from the button that uses it, and the German texts lack one key on purpose.
    void WriteContent() const {
        Write("art/common/coin.svg", coin);
        Write("art/common/leaf.svg", leaf);
        Write("sound/synth", "#!/bin/sh");
        Write("sprites.json", R"({"PublickBK/jb_d": "coin"})");
        Write("ui/styles.xml", R"(<Styles><Button name="main"><Image sprite="$icon"/></Button></Styles>)");
        Write("ui/MainMenu/HomeUI.xml", "<Rect>\n  <Button style=\"main\" icon=\"coin\"/>\n</Rect>");
        Write("tables/ItemConfig.json", R"({"Datas": [{"ItemID": 1}, {"ItemID": 2}]})");
        Write("tables/README.md", "not for the game");
        Write("texts/en.json", "{\n  \"Play\": \"Play\",\n  \"Sdk_And\": \"and\"\n}");
        Write("texts/de.json", "{\"Play\": \"Spielen\"}");
    }

    // Paths start at the folder of the common content, so "../garden/..." writes into another
    // game. The stream is a temporary object and closes at the end of its statement, so the file
    // is complete before anything is packed.
    void Write(const fs::path& path, std::string_view text) const {
        fs::create_directories((folder / path).parent_path());
        std::ofstream(folder / path, std::ios::binary) << text;
    }
    // Creates a new Packing for each run, so that whatever is reused must come from the disk and
    // not from memory. The counts are copied out because the object ends with this call; the
    // returned list is empty if all went well.
    std::vector<std::string> Pack() {
        packer::Packing packing(root / "content", "common", pack, root / "sound");
        packing.Run();
        freshFiles = packing.freshFiles;
        freshPictures = packing.freshPictures;
        return packing.Faults();
    }

    // Counts of the latest call of Pack. Tests that run their own Packing read the counts from
    // that object.
    int freshFiles = 0, freshPictures = 0;
};

TEST_F(PackerTest, AGameFindsItsOwnRoomFirst) {
    // Has the name of the common leaf.svg apart from the capital letter. Between a game and the
    // common content this is no fault: the image of the game wins, here with the coin's 8 by 6.
    Write("../garden/art/beds/Leaf.svg", coin);
    Write("../garden/ui/HomeUI.xml", "<Rect><Image sprite=\"coin\"/></Rect>");
    Write("../garden/texts/en.json", R"({"Play": "Dig"})");
    packer::Packing packing(root / "content", "garden", pack, root / "sound");
    ASSERT_TRUE(packing.Run()) << packing.Faults().front();
    engine::Content content(pack);
    EXPECT_EQ(content.GetSprite("leaf")->size, engine::Vec2(8, 6)) << "the image of the game";
    EXPECT_EQ(content.GetSprite("PublickBK/jb_d")->name, "coin") << "the image that all games share";
    EXPECT_EQ(content.Read("HomeUI"), "<Rect><Image sprite=\"coin\"/></Rect>");
    // Texts are merged key by key: "Play" comes from the game, "Sdk_And" remains from the common
    // texts.
    EXPECT_EQ(content.Read("texts/en"), R"({"Play":"Dig","Sdk_And":"and"})");
}

TEST_F(PackerTest, ASecondLayoutHasTheNamesOfTheFirst) {
    Write("ui/MainMenu_IOS/HomeUI.xml", "<Rect><Image sprite=\"leaf\"/></Rect>");
    ASSERT_THAT(Pack(), IsEmpty());
    const engine::Content content(pack);
    // The short name stays with the first layout, and the second one is reached by its path.
    // Elsewhere two layouts of the same name are a fault.
    EXPECT_THAT(*content.Read("HomeUI"), HasSubstr("coin"));
    EXPECT_THAT(*content.Read("ui/MainMenu_IOS/HomeUI"), HasSubstr("leaf"));
}

TEST_F(PackerTest, APictureMayBeAPng) {
    // Two pixels side by side with four channels each, one red and one fully transparent.
    ASSERT_TRUE(engine::SavePng({2, 1, 4, {255, 0, 0, 255, 0, 0, 0, 0}}, folder / "art/common/pot.png"));
    Write("ui/PotUI.xml", "<Image sprite=\"pot\"/>");
    ASSERT_THAT(Pack(), IsEmpty());
    EXPECT_EQ(engine::Content(pack).GetSprite("pot")->size, engine::Vec2(2, 1));
}

/// Returns a model file with a triangle on a part that is a child of another.
std::string MakeGlb() {
    std::string data;
    // Appends the bytes of each number as they lie in memory, so the type of an argument decides
    // its size: 0.f and uint32_t take four bytes each. glTF expects the lowest byte first, as the
    // usual machines store it.
    const auto add = [&](auto... numbers) {
        (data.append(reinterpret_cast<const char*>(&numbers), sizeof numbers), ...);
    };
    // Nine floats take 36 bytes, which is the offset of the normals below. Normals add 36, texture
    // coordinates 24 and colours 48, giving the offsets 72, 96 and 144. A change to any of these
    // blocks must be repeated in the bufferViews.
    add(0.f, 0.f, 0.f, 1.f, 0.f, 0.f, 0.f, 0.f, 2.f);  // places
    for (int i = 0; i < 3; ++i) add(0.f, 0.f, 1.f);    // normals
    for (int i = 0; i < 3; ++i) add(.5f, .5f);
    for (int i = 0; i < 3; ++i) add(1.f, 1.f, 1.f, 1.f);
    add(uint32_t(0), uint32_t(1), uint32_t(2));
    // The child comes before its parent in the list of nodes, so that the packer has to bring them
    // into order.
    const std::string description = R"({
      "scenes": [{"nodes": [1]}],
      "nodes": [{"name": "lid", "mesh": 0, "translation": [0, 1, 3]}, {"name": "pot", "children": [0]}],
      "meshes": [{"primitives": [{"attributes": {"POSITION": 0, "NORMAL": 1, "TEXCOORD_0": 2, "COLOR_0": 3},
                                  "indices": 4, "material": 0}]}],
      "materials": [{"name": "glass"}],
      "accessors": [{"bufferView": 0, "componentType": 5126, "count": 3},
                    {"bufferView": 1, "componentType": 5126, "count": 3},
                    {"bufferView": 2, "componentType": 5126, "count": 3},
                    {"bufferView": 3, "componentType": 5126, "count": 3},
                    {"bufferView": 4, "componentType": 5125, "count": 3}],
      "bufferViews": [{}, {"byteOffset": 36}, {"byteOffset": 72}, {"byteOffset": 96}, {"byteOffset": 144}]})";
    const auto number = [](size_t value) {
        const auto small = uint32_t(value);
        return std::string(reinterpret_cast<const char*>(&small), sizeof small);
    };
    // The total length counts 12 bytes of file header and two chunk headers of 8 bytes, which
    // makes 28. The explicit length of 4 keeps the zero byte after BIN, which would otherwise end
    // the string.
    return "glTF" + number(2) + number(28 + description.size() + data.size()) + number(description.size()) + "JSON" +
           description + number(data.size()) + std::string("BIN\0", 4) + data;
}

TEST_F(PackerTest, AModelStandsInTheWorldOfTheGame) {
    Write("models/Thing/pot.glb", MakeGlb());
    ASSERT_THAT(Pack(), IsEmpty());
    engine::ModelFile model;
    ASSERT_TRUE(model.Read(*engine::Content(pack).Read("models/Thing/pot")));
    ASSERT_EQ(model.parts.size(), 2u);
    EXPECT_EQ(model.parts[0].name, "pot") << "parents come first";
    const engine::ModelPart& lid = model.parts[1];
    EXPECT_EQ(lid.parent, 0);
    EXPECT_THAT(lid.place, ElementsAre(0, 1, -3)) << "z must point away from the viewer";
    EXPECT_EQ(lid.pieces.at(0).surface, engine::ModelSurface::Glass);
    // Looks a corner up through the indices, as drawing does, so the order of the corners is
    // tested as well.
    const auto place = [&](size_t corner) { return model.corners.at(model.indices.at(corner)).place; };
    // Turning z round mirrors the triangle and would make its front the back. Exchanging two
    // corners makes up for that: (0,0,0), (1,0,0), (0,0,2) becomes (0,0,0), (0,0,-2), (1,0,0).
    EXPECT_EQ(place(1), engine::Vec3(0, 0, -2)) << "the front of a triangle must stay the front";
    EXPECT_EQ(place(2), engine::Vec3(1, 0, 0));
}

TEST(Hull, IsAConvexBodyAroundThePoints) {
    // The eight corners of a cube, one point in its middle and two on its sides. The three extra
    // points must not become corners of the body.
    const std::vector<engine::Vec3> cube{{0, 0, 0}, {1, 1, 0}, {1, 0, 1},     {0, 1, 1},     {.5f, .5f, .5f}, {1, 1, 1},
                                         {1, 0, 0}, {0, 1, 0}, {.5f, .5f, 0}, {.2f, 1, .7f}, {0, 0, 1}};
    const auto faces = packer::Hull(cube, .001f);
    // Six sides of two triangles each.
    EXPECT_EQ(faces.size(), 12u);
    for (const engine::ModelTriangle& face : faces) {
        const engine::Vec3 corner = cube[face[0]];
        // Points away from the body if the corners of the face are in the right order. No point
        // may then lie in front of the face, apart from rounding errors, which proves both the
        // order and the convex shape.
        const engine::Vec3 outwards = glm::cross(cube[face[1]] - corner, cube[face[2]] - corner);
        for (const engine::Vec3& point : cube) EXPECT_LE(glm::dot(outwards, point - corner), 1e-5f);
    }
    // Four points in one plane enclose no space, so there are no faces.
    EXPECT_THAT(packer::Hull(std::vector<engine::Vec3>{{0, 0, 0}, {1, 0, 0}, {1, 1, 0}, {0, 1, 0}}, .001f), IsEmpty());
}

TEST_F(PackerTest, PackedContentCanBeRead) {
    ASSERT_THAT(Pack(), IsEmpty());
    engine::Content content(pack);
    EXPECT_EQ(content.GetSprite("PublickBK/jb_d")->size, engine::Vec2(8, 6));
    EXPECT_EQ(content.GetSprite("coin")->slices, engine::Vec4(2, 1, 2, 1));
    EXPECT_EQ(content.GetSprite("leaf")->size, engine::Vec2(4, 4));
    EXPECT_EQ(content.GetSprite("leaf")->area.size, engine::Vec2(8, 8));
    EXPECT_THAT(*content.Read("HomeUI"), HasSubstr("icon=\"coin\""));
    EXPECT_FALSE(content.Has("tables/README"));

    // This table has no file of its own in the folder; it is made from the texts, with a row for
    // each key and a column for each language. A missing translation is filled with the English
    // text.
    const auto texts = engine::ParseJson(*content.Read("tables/LanguageConfig"));
    EXPECT_EQ(texts->at("Datas").at(0).at("ge"), "Spielen");
    EXPECT_EQ(texts->at("Datas").at(1).at("ge"), "and") << "not translated yet";
    EXPECT_EQ(texts->at("Datas").at(0).size(), 24) << "languages without texts have a column as well";
    EXPECT_EQ(engine::ParseJson(*content.Read("Config/GFLanguageConfig"))->size(), 1);

    std::string reason;
    const auto opened = engine::Pack::Open(pack, reason);
    const engine::PackedPage& page = opened->Index().pages.at(0);
    const auto pixels = opened->Unpack(page);
    const auto& place = *std::ranges::find(page.pictures, "coin", &engine::PackedPicture::name);
    const auto at = [&](int x, int y) {
        // Rows of the page follow each other without gaps, with four bytes for each pixel.
        const uint8_t* texel = &pixels->data[size_t((place.y + y) * page.width + place.x + x) * 4];
        return std::vector<int>(texel, texel + 4);
    };
    EXPECT_THAT(at(0, 0), ElementsAre(255, 0, 0, 255));
    // The coin covers columns 0 to 7, so column 9 lies two pixels beyond its right edge. Without
    // the repeated edge, smoothing could mix in colours of a neighbouring picture.
    EXPECT_THAT(at(9, 5), ElementsAre(255, 0, 0, 255)) << "the edge of the image must be repeated around it";
    const auto& home = *std::ranges::find(opened->Index().files, "ui/MainMenu/HomeUI", &engine::PackedFile::name);
    // The layout names the coin as the icon of a button, and the style puts it into an image. The
    // list must contain it even so.
    EXPECT_THAT(home.pictures, ElementsAre("coin"));
}

TEST_F(PackerTest, PackingAgainPacksOnlyChanges) {
    Pack();
    const auto written = fs::last_write_time(pack);
    Pack();
    EXPECT_EQ(freshFiles + freshPictures, 0);
    // An unchanged time shows that the pack was not written again, not even with the same bytes.
    EXPECT_EQ(fs::last_write_time(pack), written);

    Write("tables/ItemConfig.json", R"({"Datas": []})");
    Pack();
    EXPECT_EQ(freshFiles, 1);
    EXPECT_EQ(freshPictures, 0);
    // Names are found regardless of upper and lower case.
    EXPECT_EQ(engine::Content(pack).Read("tables/itemconfig"), R"({"Datas": []})");
}

TEST_F(PackerTest, ASoundIsThereAsSoonAsItHasARecipe) {
    const auto listOf = [](std::string name) {
        return R"([{"game": "common", "id": 1, "file": ")" + name + R"(.wav", "kind": "effect"}])";
    };
    Write("sound/sounds.json", listOf("bell"));
    Write("sound/synth",
          "#!/bin/sh\nmkdir -p $2\necho ding > $2/gong.wav\necho '" + listOf("gong") + "' > ${0%/*}/sounds.json");
    // A file written by a stream may not be executed until it gets this permission.
    fs::permissions(folder / "sound/synth", fs::perms::owner_all);
    ASSERT_THAT(Pack(), IsEmpty());
    const engine::Content content(pack);
    EXPECT_TRUE(content.Has("sound/gong"));
    EXPECT_FALSE(content.Has("sound/bell"));
    EXPECT_THAT(*content.Read("tables/AudioConfig"), HasSubstr("sound/gong"));
    ASSERT_THAT(Pack(), IsEmpty());
    EXPECT_EQ(freshFiles, 0) << "the second run must have nothing to do";
}

TEST_F(PackerTest, PackingAgainRepairsADamagedPack) {
    Pack();
    const auto bytes = [&] {
        std::ifstream file(pack, std::ios::binary);
        return std::string(std::istreambuf_iterator<char>(file), {});
    };
    const std::string sound = bytes();
    std::string damaged = sound;
    // Flipping a single bit leaves the size as it was, so the damage shows in the content alone.
    damaged.back() ^= 1;  // in a picture
    std::ofstream(pack, std::ios::binary) << damaged;
    Pack();
    // Comparing all bytes also demands that the same input gives the same pack each time.
    EXPECT_EQ(bytes(), sound);
}

TEST_F(PackerTest, AGameReusesTheSharedContent) {
    Write("../garden/art/beds/rose.svg", coin);
    // The common pack has to be written before the garden is packed, as its pictures are reused
    // from there.
    packer::Packing shared(root / "content", "common", root / "common.pack", root / "sound");
    ASSERT_TRUE(shared.Run()) << shared.Faults().front();
    packer::Packing garden(root / "content", "garden", root / "garden.pack", root / "sound");
    ASSERT_TRUE(garden.Run()) << garden.Faults().front();
    // The pack of the garden is new, yet the rose is the one picture that had to be drawn; coin
    // and leaf were taken over.
    EXPECT_EQ(garden.freshPictures, 1);
    engine::Content content(root / "garden.pack");
    EXPECT_EQ(content.GetSprite("coin")->size, engine::Vec2(8, 6));
    EXPECT_TRUE(content.GetSprite("rose"));

    // Creates the folder of the game without anything in it that belongs in a pack.
    Write("../meadow/README.md", "");
    packer::Packing same(root / "content", "meadow", root / "meadow.pack", root / "sound");
    ASSERT_TRUE(same.Run()) << same.Faults().front();
    EXPECT_TRUE(fs::exists(root / "meadow.pack")) << "a game without own content must get a pack too";
}

TEST_F(PackerTest, BrokenInputIsNamedWithItsLineAndChangesNothing) {
    ASSERT_THAT(Pack(), IsEmpty());
    const auto written = fs::last_write_time(pack);
    struct Case {
        std::string path, text, fault;
    };
    const std::string glb = MakeGlb();
    // Exchanges the first match in the valid model. The new words must be as long as the old ones,
    // since the lengths in the headers are not adjusted and a different size would cause another
    // fault than the intended one. Words that do not occur make replace throw.
    const auto with = [&](std::string_view words, std::string_view others) {
        std::string changed = glb;
        return changed.replace(changed.find(words), words.size(), others);
    };
    // Each case adds or overwrites one file, and the expected text is a part of the message,
    // mostly with the path and the line counted from 1. Slices of 3 and 3, for example, do not fit
    // into a width of 4. The PNG header is given with its length of 24, because its zero bytes
    // would otherwise cut it short.
    const std::vector<Case> cases{
        {"art/common/bad.svg", "<svg viewBox=\"0 0 4 4\">\n<g>\n</svg>", "art/common/bad.svg:3: "},
        {"art/common/bad.svg", "<svg/>", "art/common/bad.svg:1: viewBox"},
        {"art/common/bad.svg", "<svg viewBox=\"0 0 4 4\" data-slice=\"3 0 3 0\"/>", "art/common/bad.svg:1: data-slice"},
        {"art/common/bad.svg", "<svg viewBox=\"0 0 4 4\">\n<g fill=\"url(#sky)\"/></svg>",
         "bad.svg:2: there is no element with the id \"sky\""},
        {"art/home/Coin.svg", std::string(coin),
         "art/home/Coin.svg:1: has the same name as common/art/common/coin.svg"},
        {"art/common/bad.png", "PNG", "art/common/bad.png:1: is not a PNG image"},
        {"art/common/bad.png", std::string("\x89PNG\r\n\x1a\n\0\0\0\rIHDR\0\0\0\4\0\0\0\4", 24),
         "art/common/bad.png:1: "},
        {"models/bad.glb", "glTF", "models/bad.glb:1: is not a binary glTF 2 file"},
        {"models/bad.glb", glb.substr(0, glb.size() - 1), "models/bad.glb:1: is cut off"},
        {"models/bad.glb", with("\"count\": 3", "\"count\":-1"), "models/bad.glb:1: is cut off"},
        {"models/bad.glb", with("1, \"componentType\": 5126, \"count\": 3", "1, \"componentType\": 5126, \"count\": 2"),
         "models/bad.glb:1: has vertices whose"},
        {"models/bad.glb", with("[0, 1, 3]", "[0, 1   ]"), "models/bad.glb:1: "},
        {"models/bad.glb", with("\"children\": [0]", "\"children\": [1]"),
         "models/bad.glb:1: has a part that contains itself"},
        {"ui/BadUI.xml", "<Rect>\n<Image>\n</Rect>", "ui/BadUI.xml:3: "},
        {"ui/BadUI.xml", "<Rect>\n<Image sprite=\"unicorn\"/></Rect>",
         "ui/BadUI.xml:2: sprite=\"unicorn\" is not an image"},
        {"ui/BadUI.xml", "<Rect>\n<Button style=\"main\" icon=\"unicorn\"/></Rect>",
         "ui/BadUI.xml:2: icon=\"unicorn\" is not an image"},
        {"ui/homeui.xml", "<Rect/>", "has the same name as"},
        {"sprites.json", "{\n\"A/b\": \"unicorn\"}", "sprites.json:2: \"unicorn\" is not an image"},
        {"tables/Bad.json", "{\n\"a\": 1,\n}", "tables/Bad.json:3: syntax error"},
        {"tables/Bad.json", "{\n\"a\": 1,\n\"a\": 2}", "tables/Bad.json:3: \"a\" exists twice"},
        {"texts/de.json", "{\n\"Play\": \"Spielen\",\n\"Sdk_And\": \" \"}", "texts/de.json:3: \"Sdk_And\" is empty"},
        {"texts/pl.json", "{\"Play\": \"Graj\"}", "texts/pl.json:1: the game can't offer a language of this name"},
        {"ProjectSetting.json", "{\"langLibrary\": 4}", "ProjectSetting.json:1: langLibrary must be 516 to offer"},
        {"ProjectSetting.json", "{\n\"langLibrary\": \"516\"}",
         "ProjectSetting.json:2: langLibrary must be 516 to offer"},
        {"ProjectSetting.json", "[516]", "ProjectSetting.json:1: langLibrary must be 516 to offer"},
        {"sound/sounds.json", "[{\"id\": 1, \"kind\": \"loop\"},\n{\"id\": 2, \"file\": \"sea.wav\"}]",
         "sound/sounds.json:2: kind must be"},
        {"fonts/families.xml", "<Fonts>\n<Font file=\"Unicorn.ttf\"/></Fonts>",
         "families.xml:2: font \"Unicorn.ttf\" is not installed"},
    };
    for (const Case& each : cases) {
        // Starts each case from the valid content, so that the broken file of the previous case
        // cannot cause the fault.
        fs::remove_all(folder);
        WriteContent();
        Write(each.path, each.text);
        // One broken file may lead to several messages, so it is enough that one of them contains
        // the expected text.
        EXPECT_THAT(Pack(), Contains(HasSubstr(each.fault))) << each.path << ": " << each.text;
        EXPECT_EQ(fs::last_write_time(pack), written);
    }
}

}  // namespace
