/*
 * Plays the game with random input and checks it from outside. Begin first puts the player into a
 * random state, Move then sends swipes or delegates to the village, and Watch and AtRest do the
 * checking. While the village is the current part, these three pass their work on to the
 * InTheVillage object. Two members carry state between calls: the books hold the last snapshot,
 * against which Watch balances gold and level, and the switches hold the random settings, which
 * Watch puts back after a new start.
 */
#pragma once
#include "engine/platform/files.h"
#include "engine/ui/alpha_group.h"
#include "framework/settings/global_data.h"
#include "parking/base/screens/pop_up.h"
#include "parking/base/screens/yard_pause.h"
#include "parking/base/tables/constant_config.h"
#include "parking/base/tables/setting_config.h"
#include "parking/extras/challenges/challenge_mode.h"
#include "parking/extras/sign_in/sign_in.h"
#include "parking/level/play/game_parts.h"
#include "parking/player/lessons/guide_data.h"
#include "parking/player/progress/challenge_unlocks.h"
#include "parking/player/skins/skin_data.h"
#include "parking/player/strength/hearts.h"
#include "tests/common/playground.h"
#include "tests/parking/game.h"
#include "tests/parking/in_the_village.h"

#include <SDL_keycode.h>

namespace parking {

/// Describes the courtyard, and the village behind it, to the restless player.
class Playground : public common::Playground {
public:
    // Four of these names, btn_home, btn_city, btn_skipLevel and restart, also occur in the lists
    // of AnyWish, so a wish can name a button that is shunned here.
    Playground() { shunned = {"btn_home", "btn_city", "btnHome", "btn_skipLevel", "restart"}; }

    // Sets up level, gold, hearts, challenges and skins before StartCurrentLevel, so that the
    // level starts with them in place. The same random source drives every choice.
    void Begin(Driver& driver, Random& chance) override {
        driver.RunUntil(Game::IsReady, 30);
        Lessons().FinishAll();  // until then the village can't be left
        // One run in three starts at a level from 1 to 15, the others at 16 to 320, so the early
        // levels are met far more often than an even draw would allow.
        Levels().Jump(chance.Int(1, 3) == 1 ? chance.Int(1, 15) : chance.Int(16, 320));
        if (chance.Int(1, 4) > 1) Player().AddGold(chance.Int(50, 9000), "test");
        for (int used = chance.Int(0, Hearts::most); used > 0; --used) Strength::Use();
        WinChallenges(chance);
        OwnSkins(chance);
        Switch(chance);
        const bool lovesVillage = chance.Int(1, 3) == 1;
        if (lovesVillage) village.Begin(driver, chance);
        LevelControl::Instance().StartCurrentLevel();
        // An empty snapshot has no yard. The next Watch that finds one sees a changed yard and
        // returns before it balances anything, so the gold given above isn't reported as
        // unexplained.
        books = {};
        driver.Run(1);
        loved = lovesVillage ? village.loved : AnyWish(chance);
        // Half of the runs that love the village also begin there; the others have to find the way
        // from the levels.
        if (lovesVillage && chance.Int(0, 1)) GameParts::Instance().Change(GamePart::Village);
    }

    /// Sends off one or several cars in quick succession. If a window is open, closes it in half of the cases instead.
    std::string Move(Driver& driver, Random& chance) override {
        // The village has its own moves, so nothing below runs while it is the current part.
        if (IsInVillage()) return village.Move(driver, chance);
        if (HasWindow() && chance.Int(0, 1)) {
            driver.Press(SDLK_ESCAPE);
            return "back to the cars";
        }
        // Collects a description of each swipe. It stays empty if the yard can't be played or the
        // chosen car is beyond reach.
        std::string moves;
        // Half of the calls send one car, the others up to 10. The part is checked before each
        // swipe, because the frames run in between can bring the change to the village.
        for (int left = chance.Int(0, 1) ? 1 : chance.Int(2, 10); left > 0 && !IsInVillage(); --left) {
            // Fetched anew for each swipe, since frames have run since the last one and the yard
            // may be another or none.
            const GameManager* yard = GameManager::Instance();
            if (!yard || !yard->CanPlay()) break;
            const Swipe swipe = AnySwipe(*yard->Rules(), chance);
            // AnySwipe may pick a car in any state. The comparison relies on the order of the
            // enumerators: all states after AtRoad are too late for a swipe.
            if (yard->Rules()->StateOf(swipe.car) > Traffic::State::AtRoad) break;
            Drag(driver, swipe);
            // With 0 to 40 frames between swipes, the next one often comes while earlier cars are
            // still driving.
            driver.RunFrames(chance.Int(0, 40));
            moves += fmt::format("car {} {}  ", swipe.car, swipe.way > 0 ? "on" : "back");
        }
        return moves;
    }

    /// Checks that each change of the gold has a reason and the right amount, and that each level was won or skipped
    /// for a video.
    void Watch() override {
        // The snapshot is replaced before any return below, so the next call compares with this
        // moment even if nothing is checked now.
        const Books before = std::exchange(books, Books::Now());
        if (before.yard != books.yard && switches) Setting() = *switches;  // a new start has reloaded the tables
        if (IsInVillage()) return village.Watch();
        // Gold is balanced only within one yard and one part of the game. Across a change, the
        // prize and level of the old snapshot would not fit the new one.
        if (before.yard != books.yard || before.part != books.part) return;
        const bool isWin = books.isWon && !before.isWon;
        // Gold that was spent must reappear as spending: buying for 300 gives -300 + 300 = 0. A
        // win with a prize of 20 gives 20 here, and the next line takes it off again.
        int sum = books.gold - before.gold + books.spent - before.spent;
        // The prize comes from the earlier snapshot, because the new one may already name the
        // prize of the following level.
        if (isWin) sum -= before.prize;
        // The gift is also the earlier one, for the same reason: once it is taken, the new
        // snapshot describes the next day.
        if (books.lastGift != before.lastGift) sum -= before.gift;
        // A video may pay gold but need not, so its amount is forgiven only if exactly that much
        // is left over. Any other remainder still fails.
        if (before.isVideo && sum == ValueOf(Constant::VideoGold)) sum = 0;
        EXPECT_EQ(sum, 0) << "the gold has changed without a reason";
        for (const char* result : {"pym_GameComplete_01UI", "GameChallengeSuccessUI"})
            isTold |= UIModule::GetUI(result) != nullptr;
        // Reset after the search above, so a result found in the same call as the win doesn't
        // count yet; it has to be found in a later one.
        if (isWin) isTold = false;
        if (before.isWon && !books.isWon) EXPECT_TRUE(isTold) << "the level was won, but no result was shown";
        // The level may change only by one step up, and only together with a win or after a video.
        if (books.level != before.level)
            EXPECT_TRUE(books.level == before.level + 1 && (isWin || before.isVideo)) << "from level " << before.level;
    }

    // Checks what must hold once the game has settled. The checks of the bare yard are left out
    // while a window is open; those of results and records apply in both cases.
    void AtRest(Driver& driver) override {
        if (IsInVillage()) return village.AtRest(driver);
        const bool isNormal = LevelControl::Instance().IsNormal(), hasEnded = Game::Yard().HasEnded();
        // Exactly one of the two holds: a normal level or a challenge.
        EXPECT_NE(isNormal, CurrentChallenge().IsPlayed());
        // The village closes the buttons of a won level. They return with the next one, maybe after an offer.
        const bool hasButtons = UIModule::GetUI("pym_GamePlayUI") != nullptr;
        // A challenge must not have these buttons at all. A normal level must have them, except
        // after its end.
        EXPECT_TRUE(isNormal ? hasButtons || hasEnded : !hasButtons) << "the buttons belong to another mode";
        // The challenge screen is there exactly as long as a challenge runs, and gone once it has
        // ended.
        EXPECT_EQ(UIModule::GetUI("GameChallengePlayUI") != nullptr, !isNormal && !hasEnded);
        ExpectResult(driver);
        if (!HasWindow()) ExpectYard(driver);
        ExpectRecords(driver);
        if (const BaseUI* shop = UIModule::GetUI("SkinMall_01UI")) ExpectShop(*shop);
    }

    // Starts with the entries of the village and adds those of the levels. Hearts get an entry
    // only when they are full, so a missing key means that some were used.
    std::map<std::string, std::string> Kept() override {
        std::map<std::string, std::string> kept = village.Kept();
        kept["gold"] = std::to_string(Player().GetGold());
        kept["level"] = std::to_string(CurrentLevel());
        kept["challenges"] = Tools::Json::ToJson(Challenges().Rows());
        kept["skins"] = Tools::Json::ToJson(Skins().Rows());
        // Missing hearts grow back meanwhile.
        if (Player().data.challengeStrength == Hearts::most) kept["hearts"] = "all";
        return kept;
    }

    bool HasWindow() const override { return WindowCount() > 0; }

private:
    static bool IsInVillage() { return GameParts::Instance().Current() == GamePart::Village; }
    // Counts the open screens that derive from PopUp; for others the cast gives null, which counts
    // as false.
    static int WindowCount() {
        return int(
            std::ranges::count_if(UIModule::UIList(), [](BaseUI* screen) { return dynamic_cast<PopUp*>(screen); }));
    }

    /// Returns mostly a swipe of the solution. Otherwise it is any swipe, often of a car that is already driving.
    static Swipe AnySwipe(const Traffic& rules, Random& chance) {
        // The solution is worked out anew at each call and only its first swipe is used, since the
        // yard has changed by the next call. It is empty if no solution was found, and one call in
        // eight ignores it.
        const std::vector<Swipe> way = Solve(rules.YardWithParkedCars());
        if (!way.empty() && chance.Int(1, 8) > 1) return way[0];
        const int count = rules.Cells().CarCount(), any = chance.Int(0, count - 1);
        // Looks for the first car that drives but hasn't got past the road's edge. Three times in
        // four it is sent on the way it already goes, otherwise it has to turn round.
        for (int car = 0; car < count; ++car)
            if (rules.StateOf(car) > Traffic::State::Parked && rules.StateOf(car) <= Traffic::State::AtRoad)
                return {car, chance.Int(1, 4) > 1 ? rules.WayOf(car) : -rules.WayOf(car)};
        return {any, chance.Int(0, 1) ? 1 : -1};
    }

    // ---- progress and preferences

    static void WinChallenges(Random& chance) {
        // Half of the players have won up to 12 challenges, the others up to 150. The wins run
        // from 1 without a gap, and about a third of them are also won in the hard mode.
        const int won = chance.Int(0, 1) ? chance.Int(0, 12) : chance.Int(0, 150);
        constexpr auto success = int(ChallengeStatus::ChallengeSuccess);
        for (int id = 1; id <= won; ++id)
            Challenges().Save(
                {.challengeID = id, .status = success, .status_hard = chance.Int(1, 3) == 1 ? success : 0});
    }

    /// Gives the player some skins. Sometimes all courtyards are earned, since only then they are lent.
    static void OwnSkins(Random& chance) {
        // Drawn once for the whole table: either every earned courtyard is handed out in this run,
        // or each has the same chance as other skins.
        const bool hasEarnedAll = chance.Int(1, 3) == 1;
        for (const SkinMallConfig& skin : TableOf<SkinMallConfig>()) {
            const bool isEarned = skin.Type() == SkinType::Courtyard && skin.Way() == SkinWay::Shares;
            // Owned skins are passed over, so their status can't fall back to ReadyForVideo. The
            // rest are given one time in three, apart from earned courtyards when all of them are
            // due.
            if (Skins().IsOwned(skin.skin_id) || (!(isEarned && hasEarnedAll) && chance.Int(1, 3) > 1)) continue;
            const bool isReady = isEarned && chance.Int(1, 4) > 1;
            Skins().SetStatus(skin.skin_id, isReady ? SkinStatus::ReadyForVideo : SkinStatus::Owned);
        }
        // Has to follow the loop, because the skin to earn next depends on which ones are already
        // given.
        Skins().ChooseEarning();
        // Progress stays below the condition: if a skin needs 30 wins, 0 to 29 are set, so at
        // least one is still to come. Without a skin to earn, the count is left alone.
        if (const std::optional<int> skin = Skins().Earning())
            Levels().data.CumulativeFinish =
                chance.Int(0, TableOf<SkinMallConfig>().Find(*skin)->skin_unlock_condition - 1);
        Player().data.tryOut_passLevelTimes = chance.Int(1, 5);
    }

    // Changes the live settings in place and keeps a copy of the outcome for Watch.
    void Switch(Random& chance) {
        SettingConfig& setting = Setting();
        if (chance.Int(0, 1)) setting.InterstLevel = 10;
        setting.tryOut_passLevelNum = chance.Int(1, 20);
        setting.tryOut_totalTimes = chance.Int(1, 5);
        setting.tryOut_giveUpTimes = chance.Int(1, 2);
        InTheVillage::Switch(setting, chance);
        // Copied after the village has made its changes too, so that restoring the copy brings
        // back both sets.
        switches = setting;
        static constexpr std::string_view countries[] = {"", "br", "id"};
        // In half of the runs a platform file is written. Doubled braces stand for single ones in
        // the format, so "br" gives {"ads": true, "country": "br"}.
        if (chance.Int(0, 1))
            Files::Write(Files::DataFolder() + "/platform.json",
                         fmt::format(R"({{"ads": true, "country": "{}"}})", countries[chance.Int(0, 2)]));
    }

    /// Returns buttons that lead to one of the windows, and on from there.
    static std::vector<std::string_view> AnyWish(Random& chance) {
        // The views point to string literals, which outlive every copy of these lists.
        static const std::vector<std::string_view> wishes[] = {
            {"btn_challenge", "btn_buy"},
            {"btn_hard", "btn_challenge"},
            {"btn_challenge", "btn_challenge_again_fail", "btn_challenge_again_success"},
            {"btn_challenge", "btn_add_strength", "btn_video_getGold"},
            {"btn_skinMall", "btn_buy"},
            {"btn_skinMall", "btn_env", "btn_click"},
            {"btn_pause", "btn_Setting"},
            {"btn_skipLevel", "btn_adGetSkin"},
            {"btnTryOut", "btnTryGet"},
            {"restart", "btn_tips"},
            {"btn_city"},
            {"btn_home"},
        };
        return wishes[chance.Int(0, int(std::size(wishes)) - 1)];
    }

    // ---- checks

    static void ExpectResult(Driver& driver) {
        // The first check goes one way only: an ended yard needs a window, but a window doesn't
        // need an ended yard.
        const bool hasEnded = Game::Yard().HasEnded();
        EXPECT_TRUE(!hasEnded || WindowCount() > 0) << "the yard has ended, but no result is shown";
        int results = 0;
        // A std::string rather than a literal, so that the path of a button can be joined with +
        // below.
        for (const std::string screen :
             {"pym_GameComplete_01UI", "GameLevelFailUI", "GameChallengeSuccessUI", "GameChallengeFailUI"}) {
            if (!UIModule::GetUI(screen)) continue;
            EXPECT_TRUE(hasEnded) << screen << " is open, but the yard has not ended";
            EXPECT_EQ(++results, 1) << "two results are open";
            const auto leadsOn = [&](const char* button) { return driver.IsShown(screen + "/" + button); };
            constexpr const char* waysOn[] = {"btn_continue", "btn_continue01", "btn_tryAgain", "btnNext", "btn_Con"};
            // With a second window open, the result may be covered, so its buttons are checked
            // only when it is the sole window.
            EXPECT_TRUE(WindowCount() > 1 || std::ranges::any_of(waysOn, leadsOn))
                << screen << " has no button to continue";
        }
    }

    /// Checks a yard that no window covers.
    static void ExpectYard(Driver& driver) {
        const GameManager& yard = Game::Yard();
        EXPECT_FALSE(YardPause::IsOn()) << "the yard is paused without a reason";
        EXPECT_TRUE(yard.IsAtRest()) << "cars wait for each other forever";
        ExpectCars();
        // A challenge has its own limits and screen. It returns early, as the level number and the
        // buttons checked further down belong to normal levels.
        if (CurrentChallenge().IsPlayed()) {
            const ChallengeLimits& limits = CurrentChallenge().Limits();
            EXPECT_FALSE(limits.Exhausted()) << "the time or the swipes are used up, but the challenge has not ended";
            EXPECT_NE(driver.TextOf("challengeStepText").find(std::to_string(limits.steps)), std::string::npos);
            EXPECT_TRUE(driver.IsShown("GameChallengePlayUI/btn_cancel"));
            return;
        }
        EXPECT_EQ(yard.Layout(), LayoutOf(CurrentLevel()));
        // The number has at least two digits: level 7 must end in "07", level 123 in "123".
        EXPECT_TRUE(driver.TextOf("pym_GamePlayUI/level").ends_with(fmt::format("{:02}", CurrentLevel())));
        const Object* buttons = driver.Find("pym_GamePlayUI/contentCanvasGroup");
        EXPECT_TRUE(buttons && buttons->Get<AlphaGroup>()->alpha == 1) << "the buttons are not visible";
        const int level = CurrentLevel();
        // The red dots and the door must agree with the records in both directions: shown when
        // there is a reason, hidden when there is none.
        EXPECT_EQ(driver.IsShown("redp_challenge"), ChallengeUnlocks::HasAffordable(level, Player().GetGold()));
        EXPECT_EQ(driver.IsShown("skinMallRp"), Skins().HasNews());
        EXPECT_EQ(driver.IsShown("btn_city"), VillageDoor::IsOpenAt(level));
    }

    /// Checks that parked cars are displayed where the rules have them, upright and in full size, and that all others
    /// are gone.
    static void ExpectCars() {
        const Traffic& rules = *Game::Yard().Rules();
        // Relies on the views being in the order of the car numbers in the rules, so the index is
        // counted along by hand.
        for (int car = 0; const Owned<CarView>& view : Game::Yard().Cars()) {
            SCOPED_TRACE(fmt::format("car {}", car));
            const Transform& seen = view->object->transform;
            const bool isParked = rules.StateOf(car) == Traffic::State::Parked;
            EXPECT_EQ(view->object->IsActive(), isParked);
            if (isParked) {
                const Transform& body = view->object->Child(0).transform;
                // Places are compared with a small tolerance, since they result from
                // floating-point movement, while the scale must be exactly 1.
                EXPECT_LT(distance(seen.Position(), OnGround(rules.PoseOf(car).place, Courtyard::floor)), .01f);
                EXPECT_EQ(seen.Scale(), Vec3(1));
                // The model inside the car has its own offset and angles. Both must be back at
                // zero, which one sum of lengths covers.
                EXPECT_LT(length(body.Position()) + length(body.Angles()), .01f)
                    << "the car is not in its place in the model";
            }
            ++car;
        }
    }

    /// Checks that exactly one skin is marked as chosen.
    static void ExpectShop(const BaseUI& shop) {
        int marks = 0;
        // Each visible btn_click adds 1 if the sel_img under its parent is active, so the sum is
        // the number of marked skins.
        for (const Button* each : shop.sceneObject->GetAll<Button>(Hidden::Skipped))
            if (each->object.name == "btn_click") marks += each->object.Parent()->FindBelow("sel_img")->IsActive();
        EXPECT_EQ(marks, 1);
    }

    // Compares every label that happens to be shown with the player's data; hidden ones are
    // skipped, as they may hold an old text.
    static void ExpectRecords(Driver& driver) {
        for (const char* name : {"gold_Text", "curGold_Text", "texCoinNum"})
            if (driver.IsShown(name)) EXPECT_EQ(driver.TextOf(name), std::to_string(Player().GetGold())) << name;
        for (const char* name : {"curStrength_Text", "strength_Text"})
            if (driver.IsShown(name)) EXPECT_EQ(driver.TextOf(name), std::to_string(Strength::Count())) << name;
        const UserData& player = Player().data;
        // The time for the next heart is set exactly while hearts are missing: full hearts with a
        // running clock fail as much as missing hearts without one.
        EXPECT_EQ(player.challengeStrength < Hearts::most, player.challengeStrengthRefreshTimeTK > 0);
        EXPECT_NE(player.tryOut_envSkin == 1, Skins().IsOwned(player.env_Skin))
            << "a courtyard must be either owned or on trial";
        // Either all courtyards are unlocked or one is being earned, never both and never neither.
        EXPECT_NE(Skins().CheckAllEnvSkinLevelUnlock(), Skins().Earning().has_value());
    }

    InTheVillage village;
    bool isTold = false;  ///< the result of the last win was shown
    // Empty until Begin has run; Watch restores nothing before that.
    std::optional<SettingConfig> switches;

    /// Everything on which the player's gold depends, with the rewards of the next win and the next gift.
    struct Books {
        // Tells one start of a level from the next: a different object means that old and new
        // numbers can't be compared.
        Ref<GameManager> yard;
        GamePart part = GamePart::Levels;
        int level = 0, gold = 0, spent = 0, prize = 0, gift = 0;
        bool isWon = false, isVideo = false;
        std::string lastGift;

        // Without a yard the result equals a default snapshot, so it differs from any snapshot
        // that has one.
        static Books Now() {
            GameManager* yard = GameManager::Instance();
            if (!yard) return {};
            const UserData& player = Player().data;
            return {.yard = yard,
                    .part = GameParts::Instance().Current(),
                    .level = CurrentLevel(),
                    .gold = player.gold,
                    .spent = Spent(),
                    .prize = Prize(),
                    .gift = SignIn::GiftOf(player.SignInDay % SignIn::days + 1),
                    .isWon = yard->IsWon(),
                    .isVideo = GlobalData::Instance().IsLookVideo,
                    .lastGift = player.SignDataStr};
        }
        // What a win would bring right now: the reward of the level, or for a challenge the prize
        // that depends on its record and on whether it is played in the hard mode.
        static int Prize() {
            const ChallengeMode& challenge = CurrentChallenge();
            if (!challenge.IsPlayed()) return ConfigOfLevel(CurrentLevel()).reward;
            return NextPrize(*TableOf<ChallengeLevelConfig>().Find(challenge.Id()), Challenges().Get(challenge.Id()),
                             challenge.IsHard());
        }
        /// Returns the gold that was spent on challenges and surprises.
        static int Spent() {
            // The sum is derived from what the player has, not logged. Challenges given by Begin
            // count as well, but they are in both snapshots and cancel out.
            int sum = 0, surprises = 0;
            for (const ChallengeLevelData& record : Challenges().Rows()) {
                const ChallengeLevelConfig& row = *TableOf<ChallengeLevelConfig>().Find(record.challengeID);
                sum += (record.status ? row.unlock_coin : 0) + (record.status_hard ? row.unlock_coin_hard : 0);
            }
            // The price follows the number of such cars, not the car itself. With rows of 100, 200
            // and 300, two owned cars count 300, and a third raises the sum to 600.
            for (const SkinMallConfig& skin : TableOf<SkinMallConfig>())
                if (skin.Type() == SkinType::Car && skin.Way() == SkinWay::Gold && Skins().IsOwned(skin.skin_id))
                    sum += TableOf<SkinMallUnlockGoldConfig>().Find(++surprises)->unlock_gold;
            return sum;
        }
    };
    Books books;
};

}  // namespace parking
