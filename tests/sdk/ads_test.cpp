/*
 * Checks how `AdsManager` pays for videos, times interstitials and blocks input meanwhile. A test
 * asks for an ad, lets frames pass where the request needs them to reach the platform, and sends
 * the platform's answer itself through `PlatformAnswers::Send`. The platform of the fixture
 * records what it was asked to show, while callbacks note what the game was told.
 */
#include "engine/ui/input_block.h"
#include "framework/messages/global_event_type.h"
#include "framework/pause/pause_hold.h"
#include "framework/settings/global_data.h"
#include "sdk/ads/ads_manager.h"
#include "tests/sdk/sdk_test.h"

namespace sdk {
namespace {

class Ads : public SdkTest {
protected:
    /// Returns the callback of a button, which records its result.
    AdsManager::VideoCallback Button(std::string name) {
        // `name` is copied into the callback, which runs after `Button` has returned. A watched
        // video is noted as "first+ ", any other result as "first- ".
        return {&owner, [this, name](const std::string&, bool isWatched) { told += name + (isWatched ? "+ " : "- "); }};
    }
    // Empties the record while returning it, so that the next check sees new results alone.
    std::string Told() { return std::exchange(told, {}); }

    Tracked owner;
    std::string told;
    AdsManager& ads = AdsManager::Instance();
};

TEST_F(Ads, AVideoPaysOnceAndOnlyTheOneWhoAskedForIt) {
    ads.ShowVide(VideFlag::Flag2, Button("first"));
    // The first request is still pending, so this one is refused at once.
    ads.ShowVide(VideFlag::Flag1, Button("second"));
    EXPECT_EQ(Told(), "second- ");
    EXPECT_EQ(platform->toasts.size(), 1u) << "the player must be told why no video starts";
    RunFrames(20);
    EXPECT_EQ(platform->videos, std::vector{1});
    EXPECT_TRUE(GlobalData::Instance().IsLookVideo);
    RunFrames(20, .5);
    ads.ShowVide(VideFlag::Flag1, Button("third"));
    EXPECT_EQ(Told(), "first- ") << "the first video counts as not watched, because its answer was lost";
    RunFrames(20);
    EXPECT_EQ(platform->videos, (std::vector{1, 0}));

    PlatformAnswers::Send("afterVideo", R"({"videoFlag":0,"result":"0"})");
    // Neither the repeated answer nor the unreadable one may pay again, since the request was
    // settled by the first.
    PlatformAnswers::Send("afterVideo", R"({"videoFlag":0,"result":"0"})");
    PlatformAnswers::Send("afterVideo", "nonsense");
    EXPECT_EQ(Told(), "third+ ");
    EXPECT_FALSE(GlobalData::Instance().IsLookVideo);
    EXPECT_EQ(log.Count("'afterVideo' is ignored"), 1);
}

TEST_F(Ads, OnlyAVideoThatWasWatchedToItsEndPays) {
    // The text "0" as `result` pays, as the test above shows. Here the number 1, the text "00", a
    // missing field and answers that are no object settle the request without pay.
    for (const std::string answer : {R"({"videoFlag":0,"result":1})", R"({"result":"00"})", "{}", "[0]", "0", ""}) {
        RunFrames(10, .5);
        ads.ShowVide(VideFlag::Flag1, Button("it"));
        RunFrames(20);
        PlatformAnswers::Send("afterVideo", answer);
        EXPECT_EQ(Told(), "it- ") << answer;
    }
    AppSetting::Instance().IsVersionPackage = true;
    RunFrames(10, .5);
    ads.ShowVide(VideFlag::Flag1, Button("gift"));
    RunFrames(20);
    EXPECT_EQ(Told(), "gift+ ") << "in a build without ads, the reward is paid without a video";
    // The six answers above each had a video, and the gift added none.
    EXPECT_EQ(platform->videos.size(), 6u);
}

TEST_F(Ads, InterstitialsWaitForTheirTimeAndAreCountedWhenTheyOpen) {
    int opened = 0, closed = 0;
    MsgDispatcher::AddEventListener(GlobalEventType::ShowInterst, {&owner, [&](const Args*) { ++opened; }});
    ads.InterstCloseCallBack.Add({&owner, [&] { ++closed; }});

    ads.SetFirstInterstTimes(60);
    // The limit itself counts as reached: 59 is too early and 60 is enough.
    platform->runningTime = 59;
    ads.ShowInterstNew("level", false);
    EXPECT_FALSE(ads.IsCanShowInters());
    EXPECT_TRUE(platform->interstitials.empty());

    platform->runningTime = 60;
    EXPECT_TRUE(ads.IsCanShowInters());
    EXPECT_EQ(opened, 0) << "a question must not show an ad";
    ads.ShowInterstNew("level", false);
    ads.ShowTimerInterst("timer", false);
    EXPECT_THAT(platform->interstitials, testing::ElementsAre("level 0", "timer 1"));
    PlatformAnswers::Send("showInterstitialResult", R"({"result":1})");
    // A repeated result or close message must not be counted again.
    PlatformAnswers::Send("showInterstitialResult", R"({"result":1})");
    PlatformAnswers::Send("showInterstitialClose");
    PlatformAnswers::Send("showInterstitialClose");
    EXPECT_EQ(opened, 1);
    EXPECT_EQ(closed, 1);

    ads.ShowInterstNew("level", false);
    PlatformAnswers::Send("showInterstitialResult", R"({"result":1})");
    ads.ShowTimerInterst("timer", false);
    PlatformAnswers::Send("showInterstitialResult", R"({"result":0})");
    PlatformAnswers::Send("showInterstitialClose");
    EXPECT_EQ(closed, 2) << "a refused interstitial must not affect the one that is open";
}

TEST_F(Ads, TheShortPauseBeforeAnAdEnds) {
    ads.ShowInterstNew("level", true);
    // Two requests overlap here, and both the input block and the pause must still be gone after
    // 31 frames.
    ads.ShowInterstNew("level", true);
    EXPECT_TRUE(InputBlock::IsOn());
    EXPECT_TRUE(PauseHold::IsOn());
    RunFrames(31);
    EXPECT_FALSE(InputBlock::IsOn());
    EXPECT_FALSE(PauseHold::IsOn());
}

TEST_F(Ads, NothingCanBePressedWhileAVideoOpens) {
    ads.ShowVide(VideFlag::Flag1, {});
    EXPECT_TRUE(InputBlock::IsOn());
    ads.ShowInterstNew("level", true);
    RunFrames(15);
    EXPECT_TRUE(InputBlock::IsOn()) << "input must stay blocked for the short pause";
    RunFrames(31);
    EXPECT_FALSE(InputBlock::IsOn());
}

}  // namespace
}  // namespace sdk
