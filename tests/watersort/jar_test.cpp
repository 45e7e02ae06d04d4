/*
 * Fills the coin jar through its screens and a video reward, has it paid out once, and checks that
 * a repeated emptying adds nothing.
 */
#include "tests/watersort/visits.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/jar/jar_videos.h"
#include "watersort/player/jar/save_port.h"

namespace watersort {
namespace {

using Jar = Visits;

TEST_F(Jar, ItsCoinsArePaidOnce) {
    Begin(18);
    SavePort::CheckUnlockSavePort();
    ASSERT_TRUE(ComesUp("SavePortUnlockPopUI/btnOK"));
    Press("SavePortUnlockPopUI/btnOK");
    // Leaves room for exactly one video's share, so the reward collected next brings the jar to
    // savePortFillV.
    SavePort::AddSavePortCoin(Setting().savePortFillV - Setting().AddSavePortByAD);
    Press("btnSavePort");
    Press("SavePortUI/btnAddCoinAD");
    Press("HostVideo/btnCollect");
    EXPECT_TRUE(Screen().IsShown("SavePortUI/objFill"));
    const int coins = Coins();
    Press("SavePortUI/btnBuyFillAD");
    Press("HostVideo/btnCollect");
    // A second emptying by hand.
    JarVideos::Instance().OnEmpty(true);
    EXPECT_EQ(Coins(), coins + Setting().savePortFillV);
    EXPECT_EQ(SavePort::CurSavePortCoinNum(), 0);
}

}  // namespace
}  // namespace watersort
