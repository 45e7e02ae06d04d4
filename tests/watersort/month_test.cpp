/*
 * Plays three hundred levels through the game's controllers and checks the player's coins against
 * a ledger kept beside them. The loop wins a level, comes home, deals with gifts, a contest and a
 * hunt, and after every tenth win runs the daily errands before the clock jumps to the next
 * morning. Steps that announce coins add them to `told` once, even where the step is tried twice,
 * so a double payment shows up as a difference. The ledger is compared after each reopening and at
 * the end.
 */
#include "common/tables/table.h"
#include "engine/core/clock.h"
#include "engine/core/random.h"
#include "engine/platform/temporary_folder.h"
#include "framework/data/data_manager_pool.h"
#include "tests/watersort/game.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/basket/special_gift_control.h"
#include "watersort/extras/day_reward/day_cards.h"
#include "watersort/extras/day_reward/day_wheel.h"
#include "watersort/extras/festivals/festival.h"
#include "watersort/extras/gifts/gift_level_ctrl.h"
#include "watersort/extras/hunts/n_treasure_level_ctrl.h"
#include "watersort/extras/hunts/treasure_level_ctrl.h"
#include "watersort/extras/jar/jar_videos.h"
#include "watersort/extras/races/championship_ctrl.h"
#include "watersort/extras/races/race_level_ctrl.h"
#include "watersort/home/presents/gift_get_ui_ctrl.h"
#include "watersort/home/settlement/game_settle_ui_ctrl.h"
#include "watersort/player/events/activity_level_factory.h"
#include "watersort/player/items/prop_data.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/jar/save_port.h"
#include "watersort/player/notices/home_pop_ups.h"
#include "watersort/player/tasks/task_control.h"

#include <map>
#include <optional>

namespace watersort {
namespace {

constexpr int64_t minute = 60'000, hour = 60 * minute, day = 24 * hour;

/// Plays a player's first thirty days without screens, ten levels a day. Each event is missed once, lost once, and then
/// won. In the second half of the month championships replace the races, and the hunt for a key replaces that for three
/// boxes. Now and then the game is closed and opened again.
class Month : public testing::Test, public Tracked {
protected:
    static constexpr int levels = 300, levelsADay = 10;

    void Begin(int64_t time) {
        game.emplace(1, device.path, false, time);
        for (const ItemConfig& prop : TableOf<ItemConfig>()) PropStock(prop.ItemType)->isUnlock = true;
        // The ledger starts from what the new player already owns, so later checks compare totals
        // and not gains.
        told = Purse::CurCoinNum();
    }

    static LevelControl& Levels() { return LevelControl::Instance(); }
    static int Level() { return Levels().CurMaxLevelIndex(); }
    static int64_t Day() { return Clock::WallTime() / day; }
    // With 300 levels this turns true at level 151.
    static bool IsSecondHalf() { return Level() > levels / 2; }

    // Moves the clock in one jump and then gives each event a single OnSecond, even if the jump is
    // a day long. An event has to take the elapsed time from the clock, not from the number of
    // ticks.
    static void Pass(int64_t time) {
        Clock::Advance(double(time) / 1000);
        for (const auto& event : ActivityLevelFactory::Instance().Events()) event->OnSecond();
    }

    void WinLevel() {
        Levels().CurLevelModelType = LevelModelType::NormalModel;
        Levels().TakeLevelConfig();
        // Ten levels at 3 minutes fill half an hour. While a race is to be lost, `isSlow`
        // stretches each level to a whole day, so the calendar runs further than the thirty days
        // of play.
        Pass(isSlow ? day : 3 * minute);
        // The coins are read before the settlement, while the level just played is still the
        // current one.
        told += Levels().CurPassLvCoin();
        GameSettleUICtrl::Instance().GameSettleInit();
    }

    static void SeeWhatWaits() {
        while (HomePopUps::Instance().IsWaiting()) HomePopUps::Instance().TakeNext();
    }

    // Sets the switches before the pop-ups and the start check run, so both see the half of the
    // month that the level is in.
    void ComeHome() {
        CurProcessData& features = ProcessControl::Instance().curProcessData;
        features.isOpenChampionship = IsSecondHalf();
        features.isOpenNTreasure = !IsSecondHalf();
        SeeWhatWaits();
        ActivityLevelFactory::Instance().CheckStartActivityLevel();
    }

    // Reopens the game in about one of 150 calls. The test makes four calls per level and one more
    // each evening, about 1,230 in all, so roughly eight reopenings can be expected where at least
    // four are demanded.
    void ReopenSometimes() {
        if (chance.Int(1, 150) > 1) return;
        game->driver.RunFrames(1);
        const int64_t now = Clock::WallTime();
        const int level = Level();
        // The running game ends before its successor opens on the same folder, so the coins have
        // to come back from what was saved there.
        game.reset();
        game.emplace(level, device.path, false, now);
        // A failed ASSERT leaves just this function. The loop of the test stops because it asks
        // HasFatalFailure.
        ASSERT_EQ(Level(), level);
        ASSERT_EQ(Purse::CurCoinNum(), told)
            << "coins were lost, paid twice, or paid by an event that this test doesn't add to `told`; level " << level;
        ComeHome();
        ++reopenings;
    }

    // ---- how the player takes part in events

    enum class Outcome { Miss, Lose, Win };
    // `offer` starts at -1, which is neither a level nor a day here, so the first real offer
    // counts as new.
    struct EventHistory {
        int64_t offer = -1;  ///< level or day of the last offer
        int offers = 0;
        int won = 0, lost = 0;
        Outcome outcome = Outcome::Miss;
    };
    // Chooses by the number of earlier offers: the first is missed, the second lost, the third and
    // later ones won. Asking again about the same offer changes nothing. If a race is offered at
    // levels 20, 30 and 40, the answers are Miss, Lose and Win, however often each level is asked
    // about.
    Outcome OutcomeFor(EventHistory& history, int64_t offer) {
        if (std::exchange(history.offer, offer) != offer)
            history.outcome = Outcome(std::min(history.offers++, int(Outcome::Win)));
        return history.outcome;
    }

    void Tell(ItemType type, int amount) { told += type == ItemType::Coin ? amount : 0; }

    /// Opens a gift twice, like a double tap.
    void OpenGift(GiftGetType type) {
        GiftGetUICtrl::Instance().Prepare(type);
        // The announced rewards are counted once, before Open is called twice. If the second call
        // paid again, the purse would hold more than `told`.
        for (const ComRewardData& reward : GiftGetUICtrl::Instance().Rewards())
            Tell(reward.RewardType, reward.RewardNum);
        GiftGetUICtrl::Instance().Open();
        GiftGetUICtrl::Instance().Open();
    }

    // Settles a finished contest first, then decides about the next one. OutcomeFor is asked only
    // when a contest is on offer and none is running, because each new offer it sees moves the
    // player on from missing to losing to winning.
    void Compete() {
        Contest& contest = *Contest::Current();
        EventHistory& history = histories[IsSecondHalf() ? "championship" : "race"];
        if (const auto result = contest.TakeResult()) {
            told += result->coins;
            ++(result->coins > 0 ? history.won : history.lost);
            isSlow = false;
        }
        const auto* championship = dynamic_cast<ChampionshipCtrl*>(&contest);
        const bool isOffered =
            championship ? championship->CurShowTimeCount() > 0 : contest.StartLevelIndex() == Level();
        if (contest.IsInActivity() || !isOffered) return;
        // A championship is offered by the day and a race by the level, so a championship that was
        // missed stays missed until the day changes.
        const Outcome outcome = OutcomeFor(history, championship ? Day() : Level());
        if (outcome == Outcome::Miss) return;
        contest.UpdateRaceInfo();
        contest.StartActivity();
        if (outcome == Outcome::Win) return;
        // To lose, the player lets a day pass at once in a championship, but plays one level a day
        // in a race until its result has been taken.
        if (championship)
            Pass(day);
        else
            isSlow = true;
    }

    void HuntForBoxes() {
        NTreasureLevelCtrl& hunt = *NTreasureLevelCtrl::Current();
        EventHistory& history = histories["boxes"];
        // Boxes are opened only in a hunt that is to be won. In one that is to be lost they stay
        // shut, and the hunt runs out of time.
        while (history.outcome == Outcome::Win && hunt.IsInActivity() && hunt.IsCanOpenBox()) {
            for (int box = NTreasureLevelCtrl::boxes - 1; box >= 0; --box) hunt.SelectBox(box);
            OpenGift(GiftGetType::TreaseBoxLevel);
        }
        ComeHome();
        // `isHunting` remembers the state of the last visit, so a hunt is counted once, on the
        // visit that first finds it ended. The result is read before OnLossSeen is called.
        if (std::exchange(isHunting, hunt.IsInActivity()) && !isHunting)
            ++(hunt.ActivityIsSucOver() ? history.won : history.lost);
        hunt.OnLossSeen();
        // The order of the conditions matters: OutcomeFor comes last, so a hunt that is running or
        // has no time left doesn't use up an offer.
        if (hunt.IsInActivity() || hunt.CurTimeCount() < 1 || OutcomeFor(history, Day()) == Outcome::Miss) return;
        hunt.StartActivity();
        isHunting = true;
    }

    void HuntForKey() {
        TreasureLevelCtrl& hunt = *TreasureLevelCtrl::Current();
        EventHistory& history = histories["key"];
        // A key in the saved data means that the hunt was won. It is spent on the gift before the
        // next hunt is considered.
        if (DataManagerPool::Of<TreasureLevelManager>().data.keyNum > 0) {
            OpenGift(GiftGetType::TreaseBoxLevel);
            ++history.won;
        }
        if (hunt.IsInActivity() && hunt.CurTimeCount() < 1) {
            ++history.lost;
            hunt.ResetLevel();
            hunt.InitStartTreasureLevel();
        }
        if (hunt.IsInActivity() || hunt.StartLevelIndex() != Level()) return;
        const Outcome outcome = OutcomeFor(history, Level());
        if (outcome == Outcome::Miss) return;
        hunt.InitStartTreasureLevel();
        // Two hours pass right after the start, so that the next visit finds the time used up and
        // counts a loss.
        if (outcome == Outcome::Lose) Pass(2 * hour);
    }

    void GoToTheFair(Festival& festival) {
        if (festival.CurPhase() != Festival::Phase::Running) return;
        for (const bool isCupLevel : {true, false}) {
            festival.isCupLevel = isCupLevel;
            festival.TakeSkin();
        }
        if (!festival.CheckIsCanGetLoadReward()) return;
        // The gift is looked up before it is taken, because the number of gifts already taken is
        // the index of the next one. The second tap must not bring another.
        const Festival::Gift gift = festival.Gifts()[size_t(festival.LoadGetRewardNum())];
        Tell(gift.type, gift.amount);
        for (int tap = 0; tap < 2; ++tap) festival.GetCurLoadReward(false);
    }

    /// Takes the daily reward: from a wheel on one day, from cards on the next, and none on the third.
    void TakePresentOfTheDay() {
        EvdayRewardModel& model = ProcessControl::Instance().curDyProcessConfig.evdayRewardModel;
        if (Day() % 3 == 0) return;
        // `model` is a reference into the settings, so this switches the kind of reward before
        // Greet is called.
        model = Day() % 3 == 1 ? EvdayRewardModel::EvDayWheelReward : EvdayRewardModel::EvDayCardReward;
        HomePopUps::Instance().Greet();
        if (model == EvdayRewardModel::EvDayWheelReward) {
            WheelEvDayRewardControl& wheel = WheelEvDayRewardControl::Instance();
            // Coins are added only when the wheel reports a petal, so a spin that it turns down
            // leaves `told` alone.
            wheel.onSpun = {this, [this, &wheel](int petal) {
                                const WheelEvAwardConfig won = wheel.Petals()[size_t(petal)];
                                Tell(won.itemType, won.num);
                            }};
            for (const bool isForVideo : {false, false, true, true, true}) wheel.Spin(isForVideo);
        } else {
            EvDayRewardCtrl& cards = EvDayRewardCtrl::Instance();
            // OnVideo comes after each pick and before Picks is read again, so a pick gained by a
            // video is used too.
            for (cards.Begin(); cards.Picks() > 0; cards.OnVideo(true)) {
                const ComRewardData card = cards.Pick();
                Tell(card.RewardType, card.RewardNum);
            }
        }
    }

    void EmptyJar() {
        if (!SavePort::SavePortIsFill()) return;
        // The content is read while the jar is still full, and counted once although OnEmpty is
        // called twice.
        told += SavePort::CurSavePortCoinNum();
        for (int video = 0; video < 2; ++video) JarVideos::Instance().OnEmpty(true);
        ++histories["jar"].won;
    }

    void BuyBasket() {
        SeeWhatWaits();
        SpecialGiftUIControl& basket = SpecialGiftUIControl::Instance();
        basket.CheckActivity();
        if (!basket.IsStart() || !basket.BuyCoinGift()) return;
        told -= basket.GiftPrice();
        // A second purchase must be refused, since the price is taken from `told` only once.
        EXPECT_FALSE(basket.BuyCoinGift());
        ++histories["basket"].won;
    }

    void CollectTasks() {
        TaskControl& tasks = TaskControl::Instance();
        // The rows are gathered before anything is collected, so changes to the shown lists can't
        // disturb the loop. A box place may hold null, which is skipped below.
        std::vector<const TaskConfig*> rows;
        for (const int id : tasks.ShowItemList()) rows.push_back(TableOf<TaskConfig>().Find(id));
        for (int place = 0; place < TaskControl::shownBoxes; ++place) rows.push_back(tasks.ShownBox(place));
        for (const TaskConfig* task : rows) {
            if (!task || !tasks.Collect(*task, Vec3(0))) continue;
            for (size_t i = 0; i < task->taskRewadNums.size(); ++i)
                Tell(ItemType(task->taskRewardTypes[i]), task->taskRewadNums[i]);
            EXPECT_FALSE(tasks.Collect(*task, Vec3(0)));
            ++histories["tasks"].won;
        }
    }

    // Declared before `game`, so the folder outlives the game that saves into it.
    const TemporaryFolder device;
    std::optional<Game> game;
    Random chance{7};
    std::map<std::string, EventHistory> histories;
    int told = 0;  ///< the coins that the player should have, added up from the announced rewards
    int reopenings = 0;
    bool isSlow = false, isHunting = false;
};

TEST_F(Month, EveryEventIsMissedLostAndWonAndAllCoinsAddUp) {
    Begin(Driver::Options().time + 353 * day);  // 20 December
    // Level 1 is the first to be won and level 300 the last. The daily part runs when the player
    // reaches levels 10, 20 and so on up to 300, thirty times.
    while (Level() <= levels && !HasFatalFailure()) {
        WinLevel();
        ReopenSometimes();
        ComeHome();
        if (DataManagerPool::Of<GiftLevelManager>().data.giftNum > 0) {
            OpenGift(GiftGetType::GiftLevel);
            ++histories["gifts"].won;
        }
        ReopenSometimes();
        Compete();
        ReopenSometimes();
        IsSecondHalf() ? HuntForKey() : HuntForBoxes();
        ReopenSometimes();
        if (Level() % levelsADay > 0) continue;
        GoToTheFair(Festival::NewYear());
        TakePresentOfTheDay();
        EmptyJar();
        BuyBasket();
        CollectTasks();
        ReopenSometimes();
        // Moves on to 8 o'clock of the next day. From 8:30 that is a jump of 23.5 hours.
        Pass((Day() + 1) * day + 8 * hour - Clock::WallTime());
    }
    if (HasFatalFailure()) return;
    EXPECT_EQ(Purse::CurCoinNum(), told);
    EXPECT_GT(reopenings, 3);

    for (const std::string event : {"race", "championship", "boxes", "key"}) {
        const EventHistory& history = histories[event];
        // Six offers are the least that can satisfy these checks: one missed, one lost and four
        // won.
        EXPECT_GT(history.offers, 5) << event << ": the event must return, whether it was won or lost";
        EXPECT_GT(history.lost, 0) << event;
        EXPECT_GT(history.won, 3) << event << ": one session a day must be enough to win";
    }
    EXPECT_EQ(histories["gifts"].won, levels / levelsADay);
    for (const std::string present : {"jar", "basket", "tasks"}) EXPECT_GT(histories[present].won, 3) << present;

    const Festival &fair = Festival::NewYear(), &roses = Festival::Valentine();
    // Checked before the long absence, because the gifts could be taken only while the fair was
    // running.
    EXPECT_EQ(fair.LoadGetRewardNum(), int(fair.Gifts().size()));
    Pass(30 * day);  // the player is away during the festival of roses
    for (const Festival* festival : {&fair, &roses}) {
        EXPECT_EQ(festival->CurPhase(), Festival::Phase::Away);
        EXPECT_FALSE(festival->CheckIsCanGetLoadReward());
    }
}

}  // namespace
}  // namespace watersort
