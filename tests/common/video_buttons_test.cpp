/*
 * Taps video buttons on a platform that plays its videos at once, and counts clicks, rewards,
 * toasts and reported events. The fixture supplies the table rows that a button looks up by its
 * videoID, and it owns the listener of the callbacks, so rewards can arrive after a button is
 * gone. Frames have to run between a tap and its reward, and about 300 more before another video
 * may start.
 */
#include "common/widgets/watched_videos.h"
#include "engine/physics/box.h"
#include "engine/platform/window.h"
#include "framework/input/input_manager.h"
#include "framework/tables/config_read.h"
#include "tests/sdk/sdk_test.h"

namespace common {
namespace {

// Answers each request with the same two rows, whatever name is asked for. They differ in videFlag
// and showType, so row 1 shows its button at once and row 2 waits for a check.
struct Rows : ResourcesInfo {
    Rows() : ResourcesInfo("data/config") {}
    std::optional<std::string> LoadText(std::string_view) const override {
        return R"([{"id":1,"videFlag":0,"showType":1,"AudioId":-1,"Video_param1":"","Video_param2":"","ReportLable":"gift"},
                   {"id":2,"videFlag":1,"showType":0,"AudioId":-1,"Video_param1":"","Video_param2":"","ReportLable":""}])";
    }
};

/// The platform always has a video, which is watched to its end in a moment.
class VideoButtons : public SdkTest {
protected:
    VideoButtons() {
        ConfigRead::Instance().configRes = &rows;
        AppSetting::Instance().IsVersionPackage = true;
    }

    // The object is inactive while its parts are put together, so that the button wakes up with
    // its videoID and callbacks in place. The frame that follows lets it start before a test looks
    // at it.
    UIVideoBtn& Make(int id) {
        Object& object = Object::Create("Button");
        object.SetActive(false);
        object.Add<Button>().clicked.Add({&listener, [this] { ++clicks; }});
        UIVideoBtn& button = object.Add<UIVideoBtn>();
        button.videoID = id;
        // A video that wasn't watched adds 0, so rewards counts the successful ones.
        button.playCallbacks.Add({&listener, [this](bool isWatched) { rewards += isWatched; }});
        object.SetActive(true);
        RunFrames();
        return button;
    }
    static void Tap(UIVideoBtn& button) { PointerEvents::Send(button.object, PointerKind::Click, {}); }

    Rows rows;
    Tracked listener;
    int clicks = 0, rewards = 0;
};

TEST_F(VideoButtons, PayAlsoWhenTheirScreenIsGone) {
    UIVideoBtn& button = Make(1);
    EXPECT_EQ(button.State, BtnState::Active);
    Tap(button);
    Tap(button);
    EXPECT_EQ(clicks, 1) << "the second tap of a double tap doesn't count";
    EXPECT_TRUE(platform->toasts.empty());
    // The reward callback is bound to the fixture's listener and not to the button, so it must
    // still come after this.
    button.object.Destroy();
    RunFrames(60);
    EXPECT_EQ(rewards, 1);
    EXPECT_EQ(platform->TakeEvents(""), "video_show video_click video_play video_success");

    UIVideoBtn& other = Make(1);
    Tap(other);
    EXPECT_EQ(clicks, 1) << "another video can't start so soon";
    EXPECT_EQ(platform->toasts.size(), 1u) << "the player is told why no video starts";
    RunFrames(300);
    Tap(other);
    EXPECT_EQ(clicks, 2);
}

TEST_F(VideoButtons, PayNothingAfterTheirGameWasLeft) {
    Tap(Make(1));
    // The events below still run up to video_success: the video itself ends well, and just the
    // reward is withheld.
    GameSingles::Instance().DropAll();
    RunFrames(60);
    EXPECT_EQ(rewards, 0);
    EXPECT_EQ(platform->TakeEvents(""), "video_show video_click video_play video_success");
}

TEST_F(VideoButtons, GiveTheirRewardAlsoWithoutTheirView) {
    struct View : Tracked {};
    for (const bool stays : {true, false}) {
        Owned<View> view(new View());
        int brought = 0;
        bool isSeen = false;
        UIVideoBtn& button = Make(1);
        // The callback must come in both rounds. When the view was deleted first, it gets an empty
        // reference, which it has to test before use.
        AddWatched(Ref(&button), *view, [&](const Ref<View>& self) {
            ++brought;
            isSeen = bool(self);
        });
        Tap(button);
        if (!stays) view.reset();
        // This also outlasts the pause between two videos, without which the tap of the second
        // round would be refused.
        RunFrames(600);
        EXPECT_EQ(brought, 1);
        EXPECT_EQ(isSeen, stays);
    }
}

TEST_F(VideoButtons, PlayNothingWhileNoVideoIsReady) {
    UIVideoBtn& button = Make(1);
    button.SetButtonState(BtnState::ActiveNotClick);
    // Starts as true, so that a false below proves that the callback came.
    bool wasReady = true;
    button.clickEvent.Add({&listener, [&](bool isReady) { wasReady = isReady; }});
    Tap(button);
    RunFrames(60);
    EXPECT_FALSE(wasReady);
    EXPECT_EQ(rewards, 0);
}

TEST_F(VideoButtons, StayHiddenUntilTheGameChecksTheirCondition) {
    UIVideoBtn& button = Make(2);
    EXPECT_FALSE(button.object.IsActive());
    EXPECT_TRUE(button.CheckCanShowVideo());
    EXPECT_TRUE(button.object.IsActive());
    EXPECT_FALSE(Make(7).object.IsActive()) << "the table has no row 7";
}

TEST_F(VideoButtons, CanBeObjectsInTheScene) {
    Object::Create("Camera").Add<Camera>();
    for (const int id : {1, 2}) {
        Object& lock = Object::Create("Lock");
        lock.SetActive(false);
        lock.transform.SetPosition({0, 0, 3});
        lock.Add<Box>();
        auto& button = lock.Add<ModelVideoBtn>();
        button.videoID = id;
        int presses = 0;
        button.clickEvent.Add({&listener, [&](bool) { ++presses; }});
        lock.SetActive(true);
        EXPECT_TRUE(button.CheckCanShowVideo());
        RunFrames();
        const Vec2 middle = Window::Instance().Size() / 2.f;
        // The lock stands straight ahead at the middle of the view, so a click on the middle of
        // the window must find its box.
        InputManager::Instance().onClick(middle.x, middle.y);
        EXPECT_EQ(presses, 1) << "with row " << id;
        lock.Destroy();
        RunFrames(300);
    }
}

}  // namespace
}  // namespace common
