/*
 * Writes the content of a small game into a folder of its own and drives the resource modules over
 * it: loading, downloading, unloading and the handling of faults. VersionMondule reads the list of
 * files, AssetbundleModule the manifest with the dependencies, and ResourcesModule answers the
 * requests, so the tests start them in this order. Requests are usually answered some frames
 * later, so a test asks through a Waiter, runs frames and then looks at what the Waiter has noted.
 * The pond tests do without a list and take their content from an opened pack.
 */
#include "engine/content/content.h"
#include "engine/content/pack.h"
#include "engine/core/strings.h"
#include "engine/kinds.h"
#include "framework/files/local_file_store.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/packages/game_packages.h"
#include "framework/platform/platform_services.h"
#include "framework/resources/asset_bundle_manager.h"
#include "framework/resources/asset_bundle_module.h"
#include "framework/resources/load_helper.h"
#include "framework/resources/version_mondule.h"
#include "framework/settings/app_setting.h"
#include "framework/tools/md5.h"
#include "framework/transfers/download_manager.h"
#include "tests/framework/game_test.h"
#include "tests/web_server.h"

namespace framework {
namespace {

/// A game whose content comes in separate files: a template that needs another one, a table, and the list of
/// dependencies.
class Bundles : public GameTest {
protected:
    // Goes into the first line of the list and into the encryption of the bundles. The two must
    // agree, or the bundles can't be deciphered.
    static constexpr const char* key = "fern";

    // The shared pack has a table Prices with "[1]", the bundle data/config.bnd one with "[2]", so
    // the text that a test gets tells where it was found.
    void SetUp() override {
        RegisterEngineKinds();
        std::filesystem::create_directories(folder + "/Linux/Garden");
        Files::Write(folder + "/content.pack", PackOf("tables/Prices", "[1]"));
        Content::Instance().Open(folder + "/content.pack");
        AppSetting::Instance().MineGameName = "Garden";
    }

    // Returns the bytes of a pack with a single file. The pack is built in one.pack, which each
    // call overwrites and which stays on the disk afterwards; WriteBundles has a use for that.
    std::string PackOf(const std::string& name, std::string text) const {
        PackWriter writer;
        PackIndex index;
        index.files = {{name, writer.Add(std::move(text), 0), {}}};
        const std::string path = folder + "/one.pack";
        EXPECT_TRUE(writer.Write(path, index));
        return *Files::Read(path);
    }

    // Writes four bundles and the list that names them. A line of the list has the bundle's name,
    // its file, a checksum and the size; the manifest is listed under the name of the game and
    // says that the bed needs the flower.
    void WriteBundles(bool isEnciphered) const {
        const struct {
            std::string name, file, content, text;
        } bundles[] = {
            {"Garden", "m", "AssetBundleManifest", R"({"prefabs/bed.prefab.bnd": ["prefabs/flower.prefab.bnd"]})"},
            {"prefabs/bed.prefab.bnd", "b", "Prefabs/Bed", R"(<Rect><Include template="Prefabs/Flower"/></Rect>)"},
            {"prefabs/flower.prefab.bnd", "f", "Prefabs/Flower", R"(<Rect name="petal"/>)"},
            {"data/config.bnd", "c", "tables/Garden/Prices", "[2]"},
        };
        // The key, if there is one, is the fourth field of the first line, hence the empty third
        // field.
        std::string list = isEnciphered ? "7|data||" + std::string(key) + "\n" : "7|data\n";
        // The film is no bundle: it is stored as it is, even if the bundles are enciphered. Its
        // size 4 is the length of "film".
        list += "films/spring.mp4|s|md5|4\n";
        Files::Write(folder + "/Linux/Garden/s", "film");
        for (const auto& bundle : bundles) {
            std::string bytes = PackOf(bundle.content, bundle.text);
            // Must happen before the line for the list is made, because the size given there is
            // that of the enciphered file.
            if (isEnciphered) bytes = LocalFileStore::EncryptAssetBundle(bundle.name, bytes, key);
            Files::Write(folder + "/Linux/Garden/" + bundle.file, bytes);
            list += fmt::format("{}|{}|md5|{}\n", bundle.name, bundle.file, bytes.size());
        }
        // From Linux/Garden, the path ../../one.pack leads to the file that PackOf left behind. It
        // exists, so a refusal to load it can't be put down to a missing file. The last line has
        // too few fields and must not spoil the rest of the list.
        Files::Write(folder + "/Linux/Garden/ABFiles.txt",
                     list + "prefabs/far.prefab.bnd|../../one.pack|md5|1\nshort|line\n");
    }

    /// Opens content with an image, alone and in an atlas, a template that shows it, and a sound.
    void OpenPond() const {
        // The length is given because the sound contains zero bytes, at which a plain C string
        // would end.
        const std::string_view frog(
            "RIFF\x26\0\0\0WAVEfmt \x10\0\0\0\1\0\1\0\x40\x1f\0\0\x80\x3e\0\0\2\0\x10\0"
            "data\2\0\0\0\0\0",
            46);
        PackWriter writer;
        PackIndex index;
        // 2 by 2 pixels with 4 bytes each make the 16 bytes of the image.
        const PackedBlock pixels = writer.Add(PackWriter::Compress({2, 2, 4, std::vector<uint8_t>(16)}), 0);
        index.pages = {{"lily", 2, 2, pixels, {{"lily", 0, 0, 2, 2, {}}}}};
        index.otherNames = {{"Pond/lily", "lily"}};
        // The template is an empty <Rect/>. Its link to the image is the third field, and through
        // it loading the template loads "lily" too.
        index.files = {{"Prefabs/Pond", writer.Add("<Rect/>", 0), {"lily"}},
                       {"Sounds/frog", writer.Add(std::string(frog), 0), {}}};
        ASSERT_TRUE(writer.Write(folder + "/pond.pack", index));
        Content::Instance().Open(folder + "/pond.pack");
        // A failed ASSERT leaves just this function, not the test that called it.
        ASSERT_TRUE(Start<AssetbundleModule>() && Start<ResourcesModule>());
    }

    // Initializes a module and tells whether that worked. Joined with &&, the calls stop at the
    // first module that fails, so no later one starts without what it builds on. After a failure
    // it can be called again.
    template <class Module>
    static bool Start() {
        GameFrameEntry::Initialize(GameFrameEntry::GetModule<Module>());
        return GameFrameEntry::GetModule<Module>().IsInit;
    }

    // Notes what a request brings. One Waiter may serve several requests: `answers` counts them
    // all, while `loaded` shows the latest one.
    struct Waiter : Tracked {
        void Take(ResourcesInfo& info) {
            ++answers;
            // A failed request is answered too, with an info that isn't loaded. The Ref doesn't
            // keep the bundle alive; it becomes empty when the bundle is unloaded, which the tests
            // use to see the unloading.
            loaded = info.IsLoaded() ? &info : nullptr;
            // Content without a template makes no object; the one from an earlier answer is then
            // kept.
            if (Object* made = info.Instantiate()) object = made;
        }
        ResourcesModule::LoadAssetCompleteHandler Handler() { return Bind<&Waiter::Take>(this); }
        int answers = 0;
        Ref<ResourcesInfo> loaded;
        Ref<Object> object;
    };
};

TEST_F(Bundles, AreReadAsTheyWereWritten) {
    for (const bool isEnciphered : {false, true}) {
        // gtest calls SetUp once for a test, so the second round has to set up the restarted game
        // by hand.
        Restart();
        SetUp();
        WriteBundles(isEnciphered);
        ASSERT_TRUE(Start<VersionMondule>() && Start<AssetbundleModule>() && Start<ResourcesModule>());
        Waiter bed, table, far;
        // Both spellings mean the same bundle, as names are found regardless of case. Two requests
        // for it get two answers, even when they wait for the same loading.
        ResLoadHelper::LoadPrefab("BED", bed.Handler());
        ResLoadHelper::LoadPrefab("Bed", bed.Handler());
        ResLoadHelper::LoadAsset("data/config", table.Handler());
        // This bundle is in the list, so the request gets as far as the path of its file and must
        // be refused there.
        ResLoadHelper::LoadPrefab("Far", far.Handler());
        EXPECT_EQ(bed.answers, 0) << "the answer must not arrive within the call";
        RunFrames(3);
        EXPECT_EQ(bed.answers, 2);
        ASSERT_TRUE(bed.object);
        EXPECT_TRUE(bed.object->FindBelow("petal")) << "the bundles it depends on must be loaded too";
        ASSERT_TRUE(table.loaded);
        // The bundle has the table as tables/Garden/Prices, the shared pack as tables/Prices; a
        // request for just "Prices" must try the folder of the game first.
        EXPECT_EQ(table.loaded->LoadText("Prices"), "[2]")
            << "the table of the game must be found before the shared one";
        EXPECT_EQ(far.answers, 1);
        EXPECT_FALSE(far.loaded) << "a bundle outside the folder must not be read";
        const AssetBundleManager& manager = AssetBundleManager::Instance();
        // GetRawAsset gives the path of a listed file, not its content, and an empty text for a
        // file that isn't listed.
        EXPECT_EQ(Files::Read(manager.GetRawAsset("films/spring.mp4")), "film");
        EXPECT_EQ(manager.GetRawAsset("films/autumn.mp4"), "");
        GameFrameEntry::Shutdown();
    }
}

TEST_F(Bundles, ComeInPackagesOfTheirOwn) {
    // Plays the platform's store: `path` is where the package of a game has been put, and `orders`
    // collects the downloads asked for.
    struct Store : PlatformServices {
        std::string AssetPackPath(std::string_view) override { return path; }
        void DownloadAssetPack(std::string_view game) override { orders += std::string(game) + " "; }
        std::string path, orders;
    };
    auto owned = std::make_unique<Store>();
    // Install takes the ownership, so the reference has to be taken before the move.
    Store& store = *owned;
    PlatformServices::Install(std::move(owned));
    GamePackages& packages = GamePackages::Instance();
    EXPECT_EQ(packages.GetGameAssetState("Garden"), GamePackages::State::Missing)
        << "the table of games has not been read yet";

    // Garden appears twice with different types. The first entry counts: if the second one
    // replaced it, Garden would be delivered with the application and never be Missing below.
    Files::Write(folder + "/content.pack", PackOf("GADConfig", R"([{"GameName":"Garden","GPAssetPackType":1},
        {"GameName":"Sorting"},{"GameName":"Garden","GPAssetPackType":0}])"));
    Content::Instance().Open(folder + "/content.pack");
    packages.Load();
    EXPECT_EQ(log.Count("重复的GameName=[Garden]"), 1);
    EXPECT_EQ(packages.GetGameAssetState("Sorting"), GamePackages::State::Ready)
        << "this game is delivered with the application";
    // Must not order anything, which shows in `orders` further down.
    packages.DownGameAsset("Sorting");
    EXPECT_EQ(packages.GetGameAssetState("Garden"), GamePackages::State::Missing);
    packages.DownGameAsset("Garden");
    // A download that is already running is ordered from the platform again, hence two entries in
    // `orders`.
    packages.DownGameAsset("Garden");
    EXPECT_EQ(store.orders, "Garden Garden ");
    EXPECT_EQ(packages.GetGameAssetState("Garden"), GamePackages::State::Downloading);
    EXPECT_FALSE(Start<VersionMondule>()) << "the game can't start without its content";
    // Nothing tells the packages that the download has ended. They ask the platform for the path,
    // so the next query sees the change, and a game that is Ready isn't ordered again.
    store.path = "/packs/garden";
    EXPECT_EQ(packages.GetGameAssetState("Garden"), GamePackages::State::Ready);
    packages.DownGameAsset("Garden");
    EXPECT_EQ(store.orders, "Garden Garden ");
}

TEST_F(Bundles, FaultsAreLoggedAndLoadingCanBeTriedAgain) {
    WriteBundles(false);
    // The good text is kept to repair the list later.
    const std::string list = folder + "/Linux/Garden/ABFiles.txt", text = *Files::Read(list);
    Files::Write(list, "");
    EXPECT_FALSE(Start<VersionMondule>());
    EXPECT_EQ(log.Count("ABFiles.txt", Severity::Error), 1);
    Files::Write(list, text);
    // The same module is initialized once more; the failure before must not have left anything
    // that hinders it.
    ASSERT_TRUE(Start<VersionMondule>());

    const std::string manifest = folder + "/Linux/Garden/m", flower = folder + "/Linux/Garden/f";
    const std::string whole = *Files::Read(manifest), wholeFlower = *Files::Read(flower);
    // Cuts the pack of the manifest to its first 40 bytes. Without the dependencies no bundle
    // could be loaded completely, so the module must refuse to start.
    Files::Write(manifest, whole.substr(0, 40));
    EXPECT_FALSE(Start<AssetbundleModule>());
    Files::Write(manifest, whole);
    ASSERT_TRUE(Start<AssetbundleModule>() && Start<ResourcesModule>());

    Waiter bed;
    // Only the flower is spoilt. The bed's own bundle is intact, but a damaged dependency must
    // fail the whole request, and the Waiter must still get its answer.
    Files::Write(flower, "wilted");
    ResLoadHelper::LoadPrefab("Bed", bed.Handler());
    RunFrames(3);
    EXPECT_EQ(bed.answers, 1);
    EXPECT_FALSE(bed.loaded);
    EXPECT_EQ(log.Count("prefabs/flower.prefab.bnd is damaged", Severity::Error), 1);
    Files::Write(flower, wholeFlower);
    // The failure must not be remembered: this request has to read the repaired file from the
    // disk.
    ResLoadHelper::LoadPrefab("Bed", bed.Handler());
    RunFrames(3);
    EXPECT_TRUE(bed.loaded);
}

TEST_F(Bundles, CanBeDownloadedLater) {
    // Read by the server's handler, which may run on another thread. It is declared before the
    // server, as are the bytes, so that both outlive it.
    std::atomic<bool> isHonest = false;
    WriteBundles(false);
    const std::string flower = folder + "/Linux/Garden/f", bytes = *Files::Read(flower),
                      list = folder + "/Linux/Garden/ABFiles.txt";
    // The download is compared with the checksum in the list, so the flower's line needs the real
    // one. Bundles on the disk load without a matching checksum.
    Files::Write(list, ReplaceAll(*Files::Read(list), "flower.prefab.bnd|f|md5", "flower.prefab.bnd|f|" + MD5(bytes)));
    Files::Remove(flower);
    const WebServer host([&](const WebCall& call, const WebServer::Line& line) {
        // The false answer has the right length, so the size can't give it away and the checksum
        // has to.
        line.Answer(call.path == "/garden/f" && isHonest ? bytes : std::string(bytes.size(), '?'));
    });
    ASSERT_TRUE(Start<VersionMondule>() && Start<AssetbundleModule>() && Start<ResourcesModule>());

    auto& resources = GameFrameEntry::GetModule<ResourcesModule>();
    const auto fetch = [&] { return resources.DownloadAsset("Prefabs/Flower.prefab"); };
    // Downloads the flower, waits for the end of the task and then loads the bed, which depends on
    // the flower. Returns whether the bed could be loaded, that is, whether a usable file has
    // arrived.
    const auto fetched = [&] {
        const int id = fetch();
        EXPECT_NE(id, -1);
        EXPECT_EQ(fetch(), id) << "the running download must be reused";
        EXPECT_TRUE(RunUntil([&] { return !DownloadManager::Instance().HaveDownTask(id); }));
        Waiter bed;
        ResLoadHelper::LoadPrefab("Bed", bed.Handler());
        EXPECT_TRUE(RunUntil([&] { return bed.answers == 1; }));
        return bool(bed.loaded);
    };
    EXPECT_EQ(fetch(), -1) << "there is no download address yet";
    // The name of the file in the list, here "f", is appended to this address, which therefore
    // ends with a slash.
    AssetBundleManager::Instance().BaseDownloadingURL = host.At("/garden/");
    EXPECT_EQ(resources.DownloadAsset("Prefabs/Bed.prefab"), -1) << "this bundle was delivered with the game";
    // The list doesn't know this name, so there is nothing to download.
    EXPECT_EQ(resources.DownloadAsset("Prefabs/Weed.prefab"), -1);
    EXPECT_FALSE(fetched()) << "the downloaded file doesn't match its checksum";
    isHonest = true;
    // What came with the failed download must not count as a local file, or the next fetch would
    // be refused.
    EXPECT_FALSE(resources.CheckLocalAssetHave("Prefabs/Flower.prefab"));
    EXPECT_TRUE(fetched());
    EXPECT_TRUE(resources.CheckLocalAssetHave("Prefabs/Flower.prefab"));
    // No second download once the file is there.
    EXPECT_EQ(fetch(), -1);
}

TEST_F(Bundles, StayAWhileAfterTheLastUser) {
    WriteBundles(false);
    ASSERT_TRUE(Start<VersionMondule>() && Start<AssetbundleModule>() && Start<ResourcesModule>());
    AssetBundleManager& manager = AssetBundleManager::Instance();
    Waiter bed;
    ResLoadHelper::LoadPrefab("Bed", bed.Handler());
    // The bundle has a user, so it outlasts these 70 steps, more than are needed below to unload
    // it without one.
    RunFrames(70, 1);
    const Ref<ResourcesInfo> first = bed.loaded;
    ASSERT_EQ(manager.GetDebugReport().size(), 1);
    EXPECT_EQ(manager.GetDebugReport()[0].users, 1);

    auto& resources = GameFrameEntry::GetModule<ResourcesModule>();
    resources.UnloadUnusedBundle("Prefabs/Bed.prefab");
    // The only user has gone with the first call, so this one finds nothing to release and is
    // logged.
    resources.UnloadUnusedBundle("Prefabs/Bed.prefab");
    EXPECT_EQ(log.Count("卸载资源失败，未找到资源"), 1);
    RunFrames(50, 1);
    EXPECT_TRUE(first);
    // Comes 50 steps after the release. The 20 steps that follow make 70 in all, so the new
    // request must have stopped the old countdown.
    ResLoadHelper::LoadPrefab("Bed", bed.Handler());
    RunFrames(20, 1);
    EXPECT_EQ(bed.loaded, first) << "the bundle was requested again before it was unloaded";
    manager.CloseAutoUnLoadAssetBundle = true;
    // The bundle is released after these 63 steps, not before. With unloading switched on again,
    // it must stay: the time counts from the release, not from the loading.
    RunFrames(63, 1);
    resources.UnloadUnusedBundle("Prefabs/Bed.prefab");
    manager.CloseAutoUnLoadAssetBundle = false;
    RunFrames(2, 1);
    EXPECT_TRUE(first) << "the bundle was used until a moment ago";
    manager.CloseAutoUnLoadAssetBundle = true;
    // The time goes on while unloading is switched off, but nothing is removed. When it is
    // switched on again, 2 + 63 + 2 = 67 steps have passed since the release, and the bundle goes.
    RunFrames(63, 1);
    EXPECT_TRUE(first);
    manager.CloseAutoUnLoadAssetBundle = false;
    RunFrames(2, 1);
    EXPECT_FALSE(first);
    EXPECT_TRUE(manager.GetDebugReport().empty());
}

TEST_F(Bundles, LoadTheirPicturesAgainOnTheNextVisit) {
    OpenPond();
    Waiter pond;
    // The bundle isn't given back between the visits, yet its image goes after a while. So the
    // second visit finds a known bundle without its image and must load that again.
    for (const int visit : {1, 2}) {
        ResLoadHelper::LoadPrefab("Pond", pond.Handler());
        RunFrames(3);
        EXPECT_EQ(pond.answers, visit);
        EXPECT_TRUE(Content::Instance().IsLoaded("lily")) << "visit " << visit;
        RunFrames(180);
        EXPECT_FALSE(Content::Instance().IsLoaded("lily")) << "an image that is not shown must be unloaded";
    }
}

TEST_F(Bundles, MayBeOnePictureOrOneSound) {
    OpenPond();
    SpritePtr lily, weed;
    SoundClipPtr frog;
    // Writes its results through references, so these variables are declared before the TaskScope
    // and destroyed after it.
    const auto load = [&]() -> Task<> {
        lily = co_await LoadHelper::LoadSpriteForAll("Ponds/lily.png");
        // There is no such image. The result is null, and the task must go on to the sound.
        weed = co_await LoadHelper::LoadSpriteForAll("Ponds/weed.png");
        frog = co_await LoadHelper::LoadSound("Sounds/frog.wav");
    };
    TaskScope tasks;
    tasks.Run(load);
    RunFrames(10);
    EXPECT_TRUE(lily);
    EXPECT_FALSE(weed);
    ASSERT_TRUE(frog);
    EXPECT_EQ(frog->frames, 1);
}

TEST_F(Bundles, AnAtlasCanBeUnloadedAtOnce) {
    OpenPond();
    auto& resources = GameFrameEntry::GetModule<ResourcesModule>();
    // GetBundleInfo wants the full name of the bundle in small letters, while LoadAsset takes the
    // path without .bnd and UnloadAtlasForce just the name of the atlas.
    constexpr std::string_view atlas = "uiatlas/pond.spriteatlas.bnd";
    Waiter pond;
    for (const int visit : {1, 2}) {
        ResLoadHelper::LoadAsset("UIAtlas/Pond.spriteatlas", pond.Handler());
        RunFrames(3);
        ASSERT_TRUE(pond.loaded) << "visit " << visit;
        EXPECT_TRUE(pond.loaded->LoadSprite("lily"));
        EXPECT_EQ(resources.GetBundleInfo(atlas), pond.loaded.Get());
        // Takes effect within the call, although the atlas was never given back; no frames run
        // before the checks. The second visit shows that it can be loaded again.
        resources.UnloadAtlasForce("Pond");
        EXPECT_FALSE(pond.loaded);
        EXPECT_EQ(resources.GetBundleInfo(atlas), nullptr);
    }
}

TEST(PatchManifest, TellsWhichBundlesOfAnotherListAreNewer) {
    // The line of moss has no version, so it takes that of the whole list, 3.
    const auto list = PatchManifest::Read("3|data\nfern|a|aa|10|7\nmoss|b|bb|20");
    ASSERT_TRUE(list);
    using enum PatchManifest::Ver;
    // The result tells how the other element stands to the list: fern has version 7 here, so 5 is
    // Older. A name that isn't listed is Newer. The checksum is compared under the same name only:
    // lily has the "aa" of fern and still isn't the same file, while another file name, as in the
    // first case, doesn't matter.
    const struct {
        PatchElement other;
        PatchManifest::Ver ver;
        bool isSameFile;
    } cases[] = {
        {{"fern", "x", "aa", 10, 5}, Older, true},
        {{"fern", "x", "ab", 10, 7}, Same, false},
        {{"moss", "b", "bb", 20, 4}, Newer, true},
        {{"lily", "c", "aa", 10, 1}, Newer, false},
    };
    for (const auto& [other, ver, isSameFile] : cases) {
        EXPECT_EQ(list->CheckVer(other), ver) << other.GetFileString();
        EXPECT_EQ(list->ContainsByMD5(other), isSameFile) << other.GetFileString();
    }
    EXPECT_EQ(list->Find("moss")->GetFileString(), "moss|b|bb|20|3");
}

TEST_F(Bundles, ArriveAlthoughAllIsUnloadedMeanwhile) {
    WriteBundles(false);
    ASSERT_TRUE(Start<VersionMondule>() && Start<AssetbundleModule>() && Start<ResourcesModule>());
    Waiter table, bed;
    ResLoadHelper::LoadAsset("data/config", table.Handler());
    ResLoadHelper::LoadPrefab("Bed", bed.Handler());
    // Unloading before every frame hits the loading at whatever stage it has reached. Bundles that
    // somebody waits for must survive it.
    for (int i = 0; i < 5; ++i) {
        AssetBundleManager::Instance().UnloadAll();
        RunFrames();
    }
    EXPECT_TRUE(table.loaded);
    EXPECT_TRUE(bed.loaded);
}

TEST_F(Bundles, AllButSomeCanBeUnloadedAtOnce) {
    WriteBundles(false);
    ASSERT_TRUE(Start<VersionMondule>() && Start<AssetbundleModule>() && Start<ResourcesModule>());
    auto& resources = GameFrameEntry::GetModule<ResourcesModule>();
    Waiter bed, flower, table;
    ResLoadHelper::LoadPrefab("Bed", bed.Handler());
    ResLoadHelper::LoadPrefab("Flower", flower.Handler());
    ResLoadHelper::LoadAsset("data/config", table.Handler());
    EXPECT_TRUE(resources.IsLoading());
    RunFrames(3);
    EXPECT_FALSE(resources.IsLoading());
    // The bed goes although it is in use. The flower stays as it is named here, and the table
    // stays without being named.
    resources.UnloadAllAssetBundle({"Prefabs/Flower.prefab"});
    EXPECT_FALSE(bed.loaded);
    EXPECT_TRUE(flower.loaded);
    EXPECT_TRUE(table.loaded);

    ResLoadHelper::LoadAssetNow("Prefabs/Flower.prefab", flower.Handler());
    EXPECT_EQ(flower.answers, 2) << "a loaded bundle must be returned within the call";
    // The bed has just been unloaded, so even this call can't answer at once: the count stays at 1
    // until frames have run.
    ResLoadHelper::LoadAssetNow("Prefabs/Bed.prefab", bed.Handler());
    EXPECT_EQ(bed.answers, 1);
    RunFrames(3);
    EXPECT_TRUE(bed.loaded);
}

}  // namespace
}  // namespace framework
