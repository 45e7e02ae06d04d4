/*
 * Checks that the platform shows one banner while isDue allows it and at least one active object
 * has asked for it. Requests are kept per object, so the end of one leaves the others in force.
 */
#include "common/widgets/banner.h"

#include "tests/sdk/sdk_test.h"

namespace common {
namespace {

using Strip = SdkTest;

TEST_F(Strip, IsShownWhileAScreenNeedsIt) {
    int level = 1;
    Banner& banner = Banner::Instance();
    banner.isDue = [&] { return level >= 2; };
    Object &board = Object::Create("board"), &popUp = Object::Create("popUp");
    banner.ShowWith(&board);
    EXPECT_EQ(platform->banners, 0);
    EXPECT_EQ(banner.Share(), 0);
    ++level;
    banner.ShowWith(&board);
    EXPECT_EQ(platform->banners, 1);
    banner.ShowWith(&popUp);
    popUp.Destroy();
    EXPECT_EQ(platform->banners, 1) << "the board is still open and needs the banner";
    banner.ShowWith(&board, false);
    EXPECT_EQ(platform->banners, 0);
    banner.ShowWith(&board);
    // Hiding the board suspends its request without dropping it, so activating the board brings
    // the banner back without another ShowWith.
    board.SetActive(false);
    EXPECT_EQ(platform->banners, 0);
    board.SetActive(true);
    EXPECT_EQ(platform->banners, 1);
    board.Destroy();
    EXPECT_EQ(platform->banners, 0);
}

}  // namespace
}  // namespace common
