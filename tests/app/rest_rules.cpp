/*
 * Judges the app at moments when nothing should be happening. Check looks at flags of the engine
 * and the framework, lets the driver run 30 frames to see whether widgets are still being rebuilt,
 * and then searches the event log. CheckGarden compares the number of components with the smallest
 * one that the same RestRules object has met, so its verdict depends on earlier visits.
 * ExpectReadableSaves stands apart from both and sends the saves of the running managers through a
 * round trip.
 */
#include "tests/app/rest_rules.h"

#include "common/statistics/game_statistics.h"
#include "engine/application/application.h"
#include "engine/application/renderer.h"
#include "engine/platform/files.h"
#include "engine/scene/world.h"
#include "engine/ui/input_block.h"
#include "framework/data/data_manager_pool.h"
#include "framework/pause/game_frame_mono.h"
#include "framework/pause/pause_hold.h"

#include <gtest/gtest.h>
#include <malloc.h>

#include <algorithm>
#include <climits>

namespace app {

using namespace engine;
using namespace framework;

namespace {
/// Returns the smallest number of widgets that were rebuilt in one of several frames.
int FewestRebuiltWidgets(Driver& driver) {
    Renderer& renderer = Renderer::Instance();
    // The flag is off just for the measurement; its former value comes back below, so the check
    // leaves the renderer as it was.
    const bool wasIdle = std::exchange(renderer.isIdle, false);
    int fewest = INT_MAX;
    for (int i = 0; i < 30; ++i) {
        driver.RunFrames(1);
        // The minimum ignores single busy frames: 29 frames with 400 widgets and one with 10 still
        // give 10. A high result means that not one of the 30 frames was quiet.
        fewest = std::min(fewest, renderer.LastFrame().rebuiltWidgets);
    }
    renderer.isIdle = wasIdle;
    return fewest;
}

size_t CountComponents() {
    size_t count = 0;
    for (const Object* top : World::Instance().TopObjects()) count += top->GetAll<Component>().size();
    return count;
}
}  // namespace

void RestRules::Check(Driver& driver) {
    constexpr int mostThatMove = 50;
    EXPECT_FALSE(InputBlock::IsOn()) << "input is still blocked";
    EXPECT_TRUE(Application::Instance().timeScale == 1 || PauseHold::IsOn())
        << "the game time has stopped without a reason";
    EXPECT_EQ(GameFrameMono::Instance().CurPauseState() == PauseState::Pause, PauseHold::IsOn())
        << "sounds depend on the pause state, so it must match the stopped time";
    EXPECT_LT(FewestRebuiltWidgets(driver), mostThatMove) << "each frame rebuilds widgets although nothing happens";
    // A log that can't be read counts as empty and passes.
    const std::string events = Files::Read(Files::DataFolder() + "/events.log").value_or("");
    EXPECT_EQ(events.find("上报不合规"), events.npos) << "the statistics refused a report about a level";
}

void RestRules::CheckGarden() {
    constexpr size_t most = 20;  // pages of the platform, and the cover between two scenes
    const size_t components = CountComponents();
    // Lowering the minimum before comparing makes the first visit its own baseline, and keeps
    // SIZE_MAX + 20 from wrapping round. If the fewest were 300, then 320 components pass and 321
    // fail.
    fewestComponents = std::min(fewestComponents, components);
    EXPECT_LE(components, fewestComponents + most) << "components of the games were left over";
    constexpr size_t mostBytes = 64 << 20;  // images and glyphs stay cached for the next game
    EXPECT_LE(mallinfo2().uordblks, mostBytes) << "the games did not free their memory";
}

// Saves first, so that the text reflects what the manager holds now, then reads that text back,
// saves again and compares both texts. A field that is lost or altered in reading shows up as a
// difference.
void ExpectReadableSaves() {
    for (DataManagerBase* manager : DataManagerPool::Instance().Managers()) {
        if (dynamic_cast<common::GameStatisticsManager*>(manager)) continue;  // changes each time it is read
        manager->OnSave();
        const std::string saved = manager->ReadLocalData();
        const bool isPurseEmpty = saved.find(R"("coinNum":0,)") != saved.npos;  // reading the save refills it
        if (saved.empty() || isPurseEmpty) continue;
        manager->UpdateDataCallBack(saved);
        manager->OnSave();
        EXPECT_EQ(manager->ReadLocalData(), saved) << manager->DataKey() << " changed when it was read";
    }
}

}  // namespace app
