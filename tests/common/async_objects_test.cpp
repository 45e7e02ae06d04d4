/*
 * Checks content that arrives some frames after it is asked for: scene copies that are recycled,
 * nodes that show a copy while enabled, groups of resources that wake a waiting task, and a sound
 * with limited overlap. The tests share one seat, under which copies appear as children, and an
 * owner that is handed over with the callbacks. A first load needs frames to pass, so a check
 * before RunFrames or RunUntil sees the state while loading, and a copy that appears without a
 * frame in between must be a reused one.
 */
#include "common/spare/async_objects.h"
#include "common/spare/res_loader_group.h"
#include "common/spare/sound_mixing.h"
#include "engine/content/content.h"
#include "engine/kinds.h"
#include "tests/framework/game_test.h"

namespace common {
namespace {

class AsyncObjects : public GameTest {
protected:
    static constexpr std::string_view path = "Prefabs/objRewardMvPuzzle";
    AsyncObjects() {
        RegisterEngineKinds();
        Content::Instance().Enter("watersort");
    }

    Object& seat = Object::Create("Seat");
    Tracked owner;
};

TEST_F(AsyncObjects, ACopyIsLoadedLaterAndReused) {
    AsyncSceneObject& shown = seat.Add<AsyncSceneObject>();
    std::vector<Object*> copies;
    const AsyncSceneObject::Shown note(&owner, [&](Object& copy) { copies.push_back(&copy); });
    shown.Setup(path, note);
    EXPECT_EQ(seat.ChildCount(), 0);
    ASSERT_TRUE(RunUntil([&] { return copies.size() == 1; }));
    EXPECT_TRUE(seat.Child(0).IsActive());
    // The path differs from the first one in case alone and still counts as the same template, so
    // the callback does not run again.
    shown.Setup("prefabs/OBJREWARDMVPUZZLE", note);
    EXPECT_EQ(copies.size(), 1) << "this template is already shown";

    AsyncSceneObject::RecycleChildren(seat);
    EXPECT_EQ(seat.ChildCount(), 0);
    // No callback is passed here, yet copies grows to 2: the one given to the first Setup stays in
    // force after the children are recycled.
    shown.Setup(path);
    ASSERT_EQ(copies.size(), 2) << "a free copy is reused immediately";
    EXPECT_EQ(copies[0], copies[1]);

    shown.Recycle();
    seat.Add<AsyncSceneObject>().Setup("Prefabs/missing");
    // The next Setup replaces this request before it finishes. After five frames the seat holds
    // one child, from the last path.
    shown.Setup("Prefabs/missing too");
    shown.Setup(path);
    RunFrames(5);
    EXPECT_EQ(seat.ChildCount(), 1);
    shown.Setup("");
    EXPECT_EQ(seat.ChildCount(), 0);
    EXPECT_EQ(log.Count("资源路径为空错误", Severity::Error), 1);

    // A failed load is not remembered as final. Each Setup tries again and logs again, so the
    // count is 1 after the first round and 2 after the second.
    for (int tries = 1; tries <= 2; ++tries) {
        shown.Setup("Prefabs/not yet there");
        RunFrames(5);
        EXPECT_EQ(log.Count("not yet there", Severity::Error), tries);
    }
}

TEST_F(AsyncObjects, ANodeShowsItsCopyWhileItIsEnabled) {
    AsyncEffectNode& node = seat.Add<AsyncEffectNode>();
    node.LoadPath = path;
    node.OriLocalPos = {7, 0, 0};
    node.SetEnabled(false);
    node.SetEnabled(true);
    // The node is disabled while its load may still be under way. The late result must not put a
    // copy under the seat.
    node.SetEnabled(false);
    RunFrames(5);
    EXPECT_EQ(seat.ChildCount(), 0);
    node.SetEnabled(true);
    ASSERT_TRUE(RunUntil([&] { return seat.ChildCount() == 1; }));
    EXPECT_EQ(seat.Child(0).transform.Position().x, 7);
    // The seat's copy has to survive the seat, because the next seat expects to get it without
    // running a frame.
    seat.Destroy();
    RunFrames(2);

    Object& next = Object::Create("Next seat");
    // The seat is inactive while the node is added, so LoadPath is already set when the node is
    // first enabled.
    next.SetActive(false);
    next.Add<AsyncEffectNode>().LoadPath = path;
    next.SetActive(true);
    ASSERT_EQ(next.ChildCount(), 1) << "the copy is free again";
    for (const Component* each : next.Child(0).GetAll<Component>(Hidden::Skipped))
        EXPECT_TRUE(each->IsRunning()) << "the reused copy works like a new one";
}

TEST_F(AsyncObjects, AGroupIsCompleteWhenAllItsPartsAre) {
    ResLoaderGroup group;
    std::vector<float> progress;
    group.onCompleteProgress = {&owner, [&](float share) { progress.push_back(share); }};
    bool isComplete = false;
    TaskScope tasks;
    const auto wait = [&]() -> Task<> {
        co_await group.SetUpWaitComplete();
        isComplete = true;
    };
    tasks.Run(wait);
    EXPECT_TRUE(isComplete) << "without resources there is nothing to wait for";

    isComplete = false;
    // Two of the four names differ in case alone and count as one resource, which leaves three
    // steps of progress: 1/3, 2/3 and 1. The missing resource also counts as finished, or the wait
    // would never end.
    for (const std::string_view name : {"Prefabs/objRewardMvPuzzle.prefab", "prefabs/OBJREWARDMVPUZZLE.prefab",
                                        "Prefabs/missing.prefab", "Prefabs/btnChapterNode.prefab"})
        group.Add(name);
    tasks.Run(wait);
    EXPECT_FALSE(isComplete);
    EXPECT_FALSE(group.GetResourcesInfo("Prefabs/btnChapterNode.prefab")) << "it is still loading";
    ASSERT_TRUE(RunUntil([&] { return isComplete; }));
    EXPECT_THAT(progress, testing::ElementsAre(1 / 3.f, 2 / 3.f, 1));
    EXPECT_TRUE(group.GetResourcesInfo("PREFABS/btnChapterNode.prefab")->Instantiate(&seat));
    EXPECT_FALSE(group.GetResourcesInfo("Prefabs/missing.prefab"));
}

TEST_F(AsyncObjects, DeletingAGroupEndsTheWaitForIt) {
    auto group = std::make_unique<ResLoaderGroup>();
    group->Add("Prefabs/btnChapterNode.prefab");
    bool isOver = false;
    TaskScope tasks;
    tasks.Run([&]() -> Task<> {
        co_await group->SetUpWaitComplete();
        isOver = true;
    });
    // The task is still waiting at this point. Deleting the group has to resume it, otherwise
    // isOver would stay false.
    group.reset();
    RunFrames(5);
    EXPECT_TRUE(isOver);
}

TEST_F(AsyncObjects, AShortSoundOverlapsItselfOnlyAFewTimes) {
    SoundMixing& petals = seat.Add<SoundMixing>();
    const auto play = [&](int times) {
        int heard = 0;
        for (; times > 0; --times) heard += petals.PlaySound();
        return heard;
    };
    // Three of four plays in the same frame are heard. After 10 frames the limit still holds, and
    // after 19 frames in all three more can start.
    EXPECT_EQ(play(4), 3);
    RunFrames(10);
    EXPECT_EQ(play(1), 0);
    RunFrames(9);
    EXPECT_EQ(play(4), 3);
}

}  // namespace
}  // namespace common
