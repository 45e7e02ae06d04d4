#pragma once
#include "engine/core/clock.h"
#include "engine/platform/temporary_folder.h"
#include "framework/data/data_manager_pool.h"
#include "framework/screens/ui_module.h"
#include "tests/watersort/game.h"
#include "watersort/extras/day_reward/day_reward_data.h"
#include "watersort/extras/gifts/gift_level_ctrl.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/home/settlement/game_settle_ui_ctrl.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/notices/home_pop_ups.h"

#include <optional>

namespace watersort {

inline constexpr double minute = 60, hour = 3600, day = 86400;

/// A player who comes home again and again. His levels are won without being played, on a clock that can be moved.
class Visits : public testing::Test, public Tracked {
protected:
    void Begin(int level) {
        game.emplace(level, device.path, false);
        Levels().Data().curMaxLevelIndex = Levels().Data().curleveIndex = level;
        Visit();
    }
    /// The game is closed without a word, and opened again at home.
    void KillAndComeBack(double later = 0) {
        const int level = Level();
        game.reset();
        game.emplace(level, device.path, false);
        Clock::Advance(later);  // this device begins with the same day again
        Visit();
    }

    static LevelControl& Levels() { return LevelControl::Instance(); }
    static int Level() { return Levels().CurMaxLevelIndex(); }
    static int Coins() { return Purse::CurCoinNum(); }
    Driver& Screen() { return game->driver; }

    /// Comes home, and sees what waits there.
    void Visit(bool hasRisen = false) {
        if (!Levels().CurMode()) Levels().PlayLevel(Level());
        Levels().ExitModel(LevelExit::Home, hasRisen);
        ASSERT_TRUE(Screen().RunUntil([] { return UIModule::GetUI<HomeMenuUI>() && Home().IsReady(); }));
        Screen().Run(1.5);
    }
    static HomeMenuUI& Home() { return *UIModule::GetUI<HomeMenuUI>(); }

    /// Also what comes up then. Presents that were not opened would come again and again.
    void CloseAllButHome() {
        const HomePopUps& popUps = HomePopUps::Instance();
        do {
            if (UIModule::GetUI("GiftGetUI")) DataManagerPool::Of<GiftLevelManager>().data.giftNum = 0;
            if (UIModule::GetUI("WheelRewardUI")) DataManagerPool::Of<WheelEvDayRewardManager>().data.TakeToday();
            for (BaseUI* screen : UIModule::UIList())
                if (screen != &Home()) UIModule::Close(*screen);
            if (popUps.IsShowing() || popUps.IsWaiting()) Screen().Run(.3);
        } while (popUps.IsShowing());
    }

    /// Wins the present level and comes home. Anything that has come up is closed first.
    void WinLevel(double seconds = minute) {
        CloseAllButHome();
        Levels().PlayLevel(Level());
        Clock::Advance(seconds);
        Screen().Run(1.1);
        GameSettleUICtrl::Instance().GameSettleInit();
        Visit(true);
    }
    void WinLevels(int count, double seconds = minute) {
        for (int i = 0; i < count; ++i) WinLevel(seconds);
    }
    /// It is among what comes one after the other.
    bool IsTold(std::string_view screen) {
        do
            if (Screen().RunUntil([&] { return Screen().IsShown(screen); }, 1)) return true;
        while (CloseInFront());
        return false;
    }
    /// Also where levels bring something else at the same time.
    testing::AssertionResult ComesUp(std::string_view screen) {
        for (int visit = 0; visit < 4; ++visit) {
            if (IsTold(screen)) return testing::AssertionSuccess();
            Visit();
        }
        return testing::AssertionFailure() << screen << " does not come";
    }
    void Press(std::string_view button) {
        EXPECT_TRUE(Screen().RunUntil([&] { return Screen().IsShown(button) && Screen().Tap(button); })) << button;
        Screen().Run(.5);
    }

    const TemporaryFolder device;
    std::optional<Game> game;
};

}  // namespace watersort
