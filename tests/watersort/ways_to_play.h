#pragma once
#include "common/start/games.h"
#include "engine/ui/image.h"
#include "framework/json/json.h"
#include "tests/watersort/side_modes.h"
#include "watersort/base/tools/today.h"
#include "watersort/extras/balms/lipstick_level_control.h"
#include "watersort/extras/basket/special_gift_control.h"
#include "watersort/extras/dailies/dairly_level_control.h"
#include "watersort/extras/dailies/every_chall_level_ctrl.h"
#include "watersort/extras/endless/endless_forms.h"
#include "watersort/extras/festivals/festival.h"
#include "watersort/extras/hunts/hunt.h"
#include "watersort/extras/races/contest.h"
#include "watersort/extras/races/race_data.h"
#include "watersort/extras/seasons/online_level_ctrl.h"
#include "watersort/player/skins/new_skin_manager.h"

#include <algorithm>
#include <set>

namespace watersort {

/// Describes a side mode or an event to the restless player. Each new one needs a line in `waysToPlay`.
struct WayToPlay {
    LevelModelType mode;      ///< None for an event
    std::string_view button;  ///< opens it
    /// Checks what must hold when everything has come to rest. `isPlayed`: its board is shown, and nothing covers it.
    void (*rule)(bool isPlayed);
    /// Returns the seconds until it is available. nullptr: it always is.
    int (*wait)() = nullptr;
    /// Chooses a level and starts it. nullptr: there is nothing to choose, and the mode is entered directly.
    void (*play)() = nullptr;
};

namespace rules {

template <class Values>
void ExpectOnce(const Values& values, std::string_view what) {
    EXPECT_EQ(std::set(values.begin(), values.end()).size(), values.size()) << what;
}

/// A stuck run without a clock can be shuffled a few times; one with a clock is shuffled automatically.
inline void Endless(bool isPlayed) {
    if (!isPlayed) return;
    EXPECT_FALSE(EndlessMode::Instance().IsOver()) << "the run has ended, but no result is shown";
    const EndlessLevelControl* run = EndlessLevelControl::Running();
    const bool isStuck = !FirstUsefulMove(CupCtrl::Instance().Tubes(), CupCtrl::Instance().IsTapReady());
    EXPECT_FALSE(isStuck && (!run || run->CurRestartTimes() == 0)) << "the run continues although no pour is possible";
}

/// Each stick shows the beads that it holds, in their order.
inline void Sticks(bool isPlayed) {
    if (!isPlayed) return;
    for (const auto& stick : CupCtrl::Instance().Cups()) {
        const Tube& tube = CupCtrl::Instance().TubeOf(*stick);
        std::map<float, std::string> shown;  // by height
        for (const auto& bead : stick->View().Get("objPicks")->Children())
            shown[bead->transform.AnchoredPosition().y] = bead->FindBelow("Img")->Get<Image>()->GetSprite()->name;
        std::vector<std::string> seen, held;
        for (const auto& [height, bead] : shown) seen.push_back(bead);
        for (const Unit& unit : tube.units)
            held.push_back(fmt::format("bead-{:02}{}", unit.colour, tube.IsFilled() ? "-done" : ""));
        EXPECT_EQ(seen, held) << "stick " << stick->Index();
    }
}

inline void Balms(bool isPlayed) {
    const LipstickLevelControl& series = LipstickLevelControl::Instance();
    if (isPlayed) EXPECT_TRUE(series.IsAlreadyStart()) << "the series continues although it has ended";
}

inline void Drops(bool) {
    const EndgameLevelData& drops = DataManagerPool::Of<EndgameLevelManager>().data;
    std::vector<int> all = drops.alreadyComLevelIndexs;
    all.insert(all.end(), drops.alreadyUnlockLevelIndexs.begin(), drops.alreadyUnlockLevelIndexs.end());
    ExpectOnce(all, "one of the last drops is won and still to be won");
}

inline void PlayDrop() {
    EndgameLevelControl::Instance().SelectNext();
    EndgameLevelControl::Instance().EnterModel();
}

inline void Flowers(bool isPlayed) {
    const FlowerDays& days = DataManagerPool::Of<EveryChallManager>().data;
    EXPECT_EQ(days.curLevelIndex, days.curComLevelIndex + !days.IsDone()) << "a flower was skipped";
    if (isPlayed) EXPECT_FALSE(days.IsDone()) << "a finished flower is played again";
}

inline void DailyRun(bool isPlayed) {
    if (isPlayed)
        EXPECT_FALSE(DairlyLevelControl::Instance().LevelIsCom()) << "the run continues although it has ended";
}

inline int UntilDailyRun() {
    DairlyLevelControl& run = DairlyLevelControl::Instance();
    return run.Refresh() == DairlyState::Run ? 0 : run.CurTimeDown() + 1;
}

inline void PlayToday() { TrophyLevelCtrl::Instance().Play(Today()); }
inline void Trophies(bool) {
    ExpectOnce(DataManagerPool::Of<TrophyLevelManager>().data.alreadyComDataInfos, "a day is won twice");
}

inline void Seasons(bool) {
    const OnlineALevelData& season = DataManagerPool::Of<OnlineALevelManager>().data;
    ExpectOnce(season.curComLevelIndexs, "a piece of a picture is won twice");
    const auto chapters = OnlineALevelCtrl::Instance().Chapters();
    const auto pictures = std::ranges::count_if(season.getMvpuzzleRecord, [&](const std::string& picture) {
        return SeasonPicture::Read(picture).acticityNameKey == season.curActivityNameKey;
    });
    EXPECT_GE(pictures, std::ranges::count_if(chapters, &OnlineALevelCtrl::Chapter::IsCom))
        << "a finished picture is missing in the collection";
}

/// Each of the two levels of a festival can be won once, and then unlocks its skin.
template <Festival& (*festival)()>
void Festivals(bool isPlayed) {
    const std::vector<int>& skins = Setting().*festival().kind.skins;
    const NewSkinData& tubes = DataManagerPool::Of<CupSkinManager>().data;
    const NewSkinData& backgrounds = DataManagerPool::Of<BgSkinManager>().data;
    EXPECT_EQ(std::ranges::count(tubes.curUnlockSkinIds, skins[0]), festival().IsWon(true));
    EXPECT_EQ(std::ranges::count(backgrounds.curUnlockSkinIds, skins[1]), festival().IsWon(false));
    if (isPlayed) EXPECT_FALSE(festival().IsWon(festival().isCupLevel)) << "a level that was won is played again";
}
template <Festival& (*festival)()>
int UntilFestival() {
    return festival().CurPhase() == Festival::Phase::Running ? 0 : festival().NoticeTime();
}

inline int UntilSeason() {
    const bool isRunning = OnlineALevelCtrl::Instance().RefreshSeason() == Season::Phase::Running;
    return isRunning ? 0 : OnlineALevelCtrl::Instance().SecondsLeft();
}

inline void Races(bool) {
    const Contest* contest = Contest::Current();
    if (!contest || !contest->IsInActivity()) return;
    EXPECT_EQ(std::ranges::count_if(contest->Racers(), &RaceJointData::isPlayer), 1);
    const bool isOnPath = contest->activityLevelType == ActivityLevelType::RaceLevel;
    EXPECT_FALSE(isOnPath && ReachedLevel() > contest->EndLevelIndex()) << "the race continues behind its finish";
}

inline void Hunts(bool) {
    const Hunt* hunt = Hunt::Current();
    EXPECT_GE(hunt->HaveKeyNum(), 0);
    EXPECT_GE(hunt->CurTimeCount(), 0);
}

inline void Basket(bool) {
    const SpecialGiftUIControl& basket = SpecialGiftUIControl::Instance();
    const bool isEmpty = basket.IsSellOut(SpecialGiftType::coinGift) && basket.IsSellOut(SpecialGiftType::AdGift);
    EXPECT_FALSE(basket.IsStart() && isEmpty) << "an empty basket is offered";
}

}  // namespace rules

inline constexpr WayToPlay waysToPlay[] = {
    {LevelModelType::EndlessTimeLevel, "btnEndLessModel", rules::Endless},
    {LevelModelType::EndlessTimeLevel, "btnEndLessLevelModel", rules::Endless},
    {LevelModelType::StickLevel, "btnStickLevelModel", rules::Sticks},
    {LevelModelType::LipstickLevel, "btnEnterLipModel", rules::Balms},
    {LevelModelType::EndgameLevel, "btnEndgameLevelModel", rules::Drops, nullptr, rules::PlayDrop},
    {LevelModelType::EveryChallLevel, "btnNEveryChallModel", rules::Flowers},
    {LevelModelType::DairlyChallLevel, "btnDairlyModel", rules::DailyRun, rules::UntilDailyRun},
    {LevelModelType::TrophyChallLevel, "btnNThropyChallModel", rules::Trophies, nullptr, rules::PlayToday},
    {LevelModelType::OnlineTimeLevel, "btnOnlineLevelModel", rules::Seasons, rules::UntilSeason},
    {LevelModelType::NewYearLevel, "btnNewYear", rules::Festivals<Festival::NewYear>,
     rules::UntilFestival<Festival::NewYear>},
    {LevelModelType::ValentineLevel, "btnValentine", rules::Festivals<Festival::Valentine>,
     rules::UntilFestival<Festival::Valentine>},
    {LevelModelType::None, "objCompetition", rules::Races},
    {LevelModelType::None, "btnTreasureBox", rules::Hunts},
    {LevelModelType::None, "btnSpecialGift", rules::Basket},
};

/// Unlocks a mode for the player. Returns whether the current feature switches include it.
inline bool TryUnlock(const WayToPlay& way) {
    auto* mode = dynamic_cast<SideMode*>(LevelControl::Instance().Mode(way.mode));
    if (!mode) return true;
    mode->Unlock();
    const auto isItsDoor = [&](const auto& entry) { return entry->names.button == way.button && entry->IsShown(); };
    return std::ranges::any_of(HomeEntryList::Instance().All(), isItsDoor);
}

/// Chooses the mode or event that the restless player likes best, and makes it available: the player has come far
/// enough for all of them, and the clock moves to its days.
inline const WayToPlay& ChooseFavourite(Random& chance) {
    LevelData& data = LevelControl::Instance().Data();
    data.curleveIndex = data.curMaxLevelIndex = std::max(data.curMaxLevelIndex, Setting().lipstickLevelUnlockLv);
    constexpr int day = 86'400;
    for (;;) {
        const WayToPlay& way = waysToPlay[chance.Int(0, int(std::size(waysToPlay)) - 1)];
        if (way.wait) Clock::Advance(way.wait() + chance.Int(0, 5) * day);
        if (TryUnlock(way)) return way;
    }
}
/// Returns the names of the button that opens the mode, and of those that lead on from there.
inline std::vector<std::string_view> ButtonsTo(const WayToPlay& way) {
    return {way.button, "btnChallengCup", "btnChallengBg", "btnStart"};
}
inline void GoStraightInto(const WayToPlay& way) {
    auto* mode = dynamic_cast<SideMode*>(LevelControl::Instance().Mode(way.mode));
    if (way.play)
        way.play();
    else if (mode)
        mode->EnterModel();
}

/// Registers the game with the other row of feature switches.
inline void RegisterAlternativeGame() {
    RegisterGame();
    Scenes::Register("MineGameMain", BuildAlternativeScene);
}

/// Checks the rules of all side modes and events. Called when everything has come to rest.
inline void CheckWaysToPlay(bool isCovered) {
    const LevelControl& levels = LevelControl::Instance();
    const bool isBoardThere = !isCovered && levels.CurMode() && !MainFunUICtrl::Instance().IsFullMask();
    for (const WayToPlay& way : waysToPlay) way.rule(isBoardThere && levels.CurLevelModelType == way.mode);
}

/// Adds the level that is being played, and its board, to what must be the same after another start. The names contain
/// the day, because a new day may end the mode.
inline void KeepLevel(std::map<std::string, std::string>& kept) {
    const LevelControl& levels = LevelControl::Instance();
    const LevelMode* mode = levels.CurMode();
    const SavedBoard* board = mode ? mode->KeptBoard() : nullptr;
    const LipstickLevelData& balms = DataManagerPool::Of<LipstickLevelManager>().data;
    const bool isOfYesterday = levels.CurLevelModelType == LevelModelType::LipstickLevel &&
                               !IsToday(balms.getDayLimitTimeSpam_Min, balms.getDayLimitTimeSpam_Max);
    const bool isEnding = levels.IsLevelCom() || isOfYesterday || (levels.Endless() && levels.Endless()->IsOver());
    if (mode && (!board || board->level == 0 || isEnding)) return;
    const std::string today = std::to_string(Today());
    kept["way to play on day " + today] = ToName(levels.CurLevelModelType);
    if (board) kept["its board on day " + today] = fmt::to_string(fmt::join(board->levelDataStr, " "));
}

/// Returns the saved data that changes when a side mode or an event pays coins. See Playground::PaidProgress().
inline std::string PaidSideProgress() {
    const auto write = []<class... Managers>() {
        return (Tools::Json::ToJson(DataManagerPool::Of<Managers>().data) + ...);
    };
    return write.operator()<StickLevelManager, LipstickLevelManager, EndgameLevelManager, EveryChallManager,
                            DairlyLevelManager, TrophyLevelManager, OnlineALevelManager, EndlessLevelManager,
                            EndLessTLevelManager, NewYearLevelManager, ValentineDayLevelManager, RaceLevelManager,
                            ChampionshipManger, TreasureLevelManager, NTreasureLevelManager, EvDayRewardMgr>();
}

/// Checks that an endless run pays what is due, and only once, when its end screen opens.
class RunPay {
public:
    void Watch() {
        const auto isOpen = [](const BaseUI* screen) { return screen && screen->isInstance; };
        const bool isShown = isOpen(UIModule::GetUI("EndLessEndUI")) || isOpen(UIModule::GetUI("GameSettle_EndLessUI"));
        if (isShown && !wasShown) EXPECT_EQ(Purse::CurCoinNum() - coins, due) << "the run has not paid what was due";
        wasShown = isShown;
        coins = Purse::CurCoinNum();
        due = Due();
    }

private:
    static int Due() {
        const EndlessLevelData& run = DataManagerPool::Of<EndlessLevelManager>().data;
        const EndLessTLevelData& timed = DataManagerPool::Of<EndLessTLevelManager>().data;
        if (EndlessLevelControl::Running()) return run.isInLevel ? run.culComCups * Setting().endlessLevelLimTCoinP : 0;
        return timed.isInLevel ? timed.culComCups * Setting().endlessLevelCoinP
                               : timed.culComCupNum * Setting().endlessEndCoinP;
    }

    bool wasShown = false;
    int coins = 0, due = 0;
};

}  // namespace watersort
