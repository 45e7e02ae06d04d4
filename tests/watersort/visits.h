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

/// Visits home again and again. Levels are won without being played, and the clock can be moved.
class Visits : public testing::Test, public Tracked {
protected:
    void Begin(int level) {
        game.emplace(level, device.path, false);
        Levels().Data().curMaxLevelIndex = Levels().Data().curleveIndex = level;
        Visit();
    }
    /// Closes the game, which saves everything, and opens it again at home.
    void Reopen(double later = 0) {
        const int level = Level();
        game.reset();
        game.emplace(level, device.path, false);
        Clock::Advance(later);  // every start resets the clock
        Visit();
    }

    static LevelControl& Levels() { return LevelControl::Instance(); }
    static int Level() { return Levels().CurMaxLevelIndex(); }
    static int Coins() { return Purse::CurCoinNum(); }
    Driver& Screen() { return game->driver; }

    /// Goes home, and gives the first pop-up time to open.
    void Visit(bool hasRisen = false) {
        if (!Levels().CurMode()) Levels().PlayLevel(Level());
        Levels().ExitModel(LevelExit::Home, hasRisen);
        ASSERT_TRUE(Screen().RunUntil([] { return UIModule::GetUI<HomeMenuUI>() && Home().IsReady(); }));
        Screen().Run(1.5);
    }
    static HomeMenuUI& Home() { return *UIModule::GetUI<HomeMenuUI>(); }

    /// Closes everything but home, also what opens meanwhile. Drops unopened presents, which would return forever.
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

    /// Closes everything that has opened, wins the current level and goes home.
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
    /// Returns whether that screen is among the pop-ups that open one after the other. Closes those before it.
    bool OpensAtHome(std::string_view screen) {
        do
            if (Screen().RunUntil([&] { return Screen().IsShown(screen); }, 1)) return true;
        while (CloseInFront());
        return false;
    }
    /// Visits home several times until that screen opens, because a level may bring other pop-ups at the same time.
    testing::AssertionResult ComesUp(std::string_view screen) {
        for (int visit = 0; visit < 4; ++visit) {
            if (OpensAtHome(screen)) return testing::AssertionSuccess();
            Visit();
        }
        return testing::AssertionFailure() << screen << " is not shown";
    }
    void Press(std::string_view button) {
        EXPECT_TRUE(Screen().RunUntil([&] { return Screen().IsShown(button) && Screen().Tap(button); })) << button;
        Screen().Run(.5);
    }

    const TemporaryFolder device;
    std::optional<Game> game;
};

}  // namespace watersort
